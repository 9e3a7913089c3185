/*
 * Joins what the server has of a conversation with what the user has sent since, and derives from
 * it all that the chat shows. History comes first, as its active turn feeds the queue; the queue's
 * deliveries and the outbox then make the rows, on which the later hooks build. Some hooks are
 * called only for their effects, such as marking the chat as read or giving up a focus that has no
 * row. The result holds the props of the message list under `list`, and beside it what the rest of
 * the chat needs, including `useAgentChatActions`.
 */
import { router } from 'expo-router';
import { useEffect } from 'react';
import { useScreenSeen } from '#/features/app-lock/model/use-screen-seen';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { useSeenNotifications } from '#/features/notifications/model/use-seen-notifications';
import { outboxRowId } from '#/features/outbox/model/outbox-messages';
import { queueRowsWithHeldEdit } from '#/features/queue/model/queue-order';
import { usePublishedQueuedChat } from '#/features/queue/model/queued-chats';
import { useChatQueue } from '#/features/queue/model/use-chat-queue';
import {
  useApprovalRequests,
  useBrowserRequests,
  useTurnStepLines,
} from '#/features/workspace/model/live/use-live-workspace';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type {
  ConversationWindow,
  WorkspaceAgent,
} from '#/features/workspace/model/workspace-types';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { useAppActive } from '#/shared/lib/use-app-active';
import { chatRowIndex } from './chat-row-lists';
import type { ChatMessageListProps } from './chat-types';
import { enqueuingItem, uploadProgress } from './outbox-uploads';
import { useAtLatest } from './use-at-latest';
import { useAwaitingTurn } from './use-awaiting-turn';
import { type ChatHistory, useChatHistory } from './use-chat-history';
import { useChatOutbox } from './use-chat-outbox';
import { useChatRows } from './use-chat-rows';
import { useConversationActivity } from './use-conversation-activity';
import { useConversationVisit } from './use-conversation-visit';
import { useLostMessages } from './use-lost-messages';
import { useOpenChat } from './use-open-chat';
import { useReadMarking } from './use-read-marking';
import { useSettling } from './use-settling';
import { useTurnSummaries } from './use-turn-summaries';

/**
 * One shared array, because a new `[]` in each render would look like changed messages to whatever
 * compares them by reference.
 */
const NO_MESSAGES: ConversationWindow['messages'] = [];

export type AgentChat = ReturnType<typeof useAgentChat>;

/** The conversation with an agent as its chat shows it, kept loaded, live and marked as read. */
export function useAgentChat(agent: WorkspaceAgent, focusMessageId: string | null) {
  const { id: agentId, serverId } = agent;
  const { loadOlderMessages } = useMobileWorkspaceActions();
  const history = useChatHistory(agent, focusMessageId);
  const { conversation, isOnline } = history;
  const outbox = useChatOutbox(agent);
  // Null both when no turn is open and when the conversation has not loaded, so null alone does
  // not prove that the agent is idle.
  const activeTurnId = conversation?.activeTurnId ?? null;
  const queue = useChatQueue(agentId, serverId, isOnline, activeTurnId, conversation?.messages);
  const { deliveries, queued, replies } = queue;
  // Waiting messages and replies make the agent busy even between turns: with no active turn, one
  // queued message and no replies, the sum is 1 and this is true.
  const isBusy = activeTurnId !== null || queued.length + replies.length > 0;
  const chat = useChatRows(agent, conversation, outbox, { deliveries, isBusy, isOnline });
  const { rows, serverRows, withCopy, remembered } = chat;
  const enqueuing = enqueuingItem(outbox, chat.enqueuing);
  usePublishedQueuedChat(queue.chatId, queue, enqueuing);
  useSettling(agent, outbox, chat, deliveries);
  useLostMessages(agent, history, outbox, deliveries);
  useLostFocus(history, rows);

  // What the user writes shows, even while nothing else does.
  const historyState = !conversation && rows.length > 0 ? 'ready' : history.state;
  const appActive = useAppActive();
  // Until the list is ready, both flags are false. Then they start as true, or as false if the
  // chat was opened at a certain message, and follow what the list reports.
  const { isAtLatest, seesLatest, onAtLatestChange } = useAtLatest(
    historyState === 'ready',
    history.focusMessageId !== null,
  );
  const { sending: onItsWay } = outbox;
  // A message on its way no longer counts as sending once it is in `withCopy`, although the outbox
  // may still name it.
  const sending = onItsWay !== undefined && !withCopy.has(onItsWay);
  useOpenChat(agent);
  const isSeen = useScreenSeen();
  useConversationVisit(conversation !== undefined, history.hasFailed || history.isAway);
  // The flag needs all four at once: the screen is seen, the list is at the latest message, the
  // server is online and nothing is being sent. Scrolled up or offline, it stays false.
  useReadMarking(agent, conversation, isSeen && isAtLatest && isOnline && !sending);

  const { activity, channelWork, waitingThread } = useConversationActivity(agent, conversation);
  // Searches from the end for the newest message that has a server id and is not remembered as
  // sent to a busy agent. If the last one has no id yet but the one before it does, the earlier
  // one is taken. Any activity or open turn ends the waiting.
  const awaitingTurn = useAwaitingTurn(
    outbox.messages.findLast(
      (message) => message.messageId !== null && !remembered.toBusyAgent.get(outboxRowId(message)),
    )?.clientMessageId,
    activity !== undefined || activeTurnId !== null,
    rows,
  );
  const turnSummaries = useTurnSummaries(
    conversation?.messages ?? NO_MESSAGES,
    activeTurnId,
    useTurnStepLines(serverId),
  );
  const threadId = conversation?.threadId;
  // Until the conversation has loaded, what waits elsewhere would flash up here. One that can't be read hides nothing.
  const showsRequests = conversation !== undefined || history.hasFailed;
  // While the thread is unknown, as after a failed load, the agent's id alone decides. Once it is
  // known, the thread has to match as well, so a request without one is left out.
  const isOfChat = (request: { agentId: string; threadId?: string | null }) =>
    showsRequests && request.agentId === agentId && (!threadId || request.threadId === threadId);

  // A target without a thread is matched by agent alone. `isOfChat` would turn it down as soon as
  // the chat's own thread is known.
  useSeenNotifications(serverId, isSeen && isOnline && conversation !== undefined, (target) =>
    target.threadId === null ? target.agentId === agentId : isOfChat(target),
  );

  // The chip counts only queued rows that are in `inQueue`, after the held edit is worked in, plus
  // one for a message still being enqueued: two such rows and one on its way give 3.
  // `isAwayFromLatest` is false for an empty chat, and true for a detached one with rows, wherever
  // the list stands.
  return {
    history,
    outbox,
    queue,
    queueChip: {
      chatId: queue.chatId,
      count:
        queueRowsWithHeldEdit(
          queued.filter(({ id }) => chat.inQueue.has(id)),
          queue.held,
        ).length + (enqueuing ? 1 : 0),
      error: queue.hasFailed,
      waiting: queue.waiting.length > 0,
    },
    channelWork,
    waitingThread,
    withCopy,
    /** What the server has, without what the user has sent since. */
    serverRows,
    isAwayFromLatest: rows.length > 0 && (conversation?.detached || !seesLatest),
    agents: useHostAgents(serverId),
    /** What the list of messages takes. */
    list: {
      messages: rows,
      messageAliases: remembered.aliases,
      referenceMessages: chat.referenceRows,
      historyState,
      onRetryHistory: history.load,
      ...olderMessages(history, () => loadOlderMessages(agentId, serverId)),
      online: isOnline,
      appActive,
      activity,
      activeTurnId,
      sending,
      awaitingTurn,
      turnSummaries,
      // Only ids go into the route, not the turn's messages or steps.
      onOpenTurn: (turnId: string) =>
        router.push({ pathname: '/turn-thinking', params: { agentId, serverId, turnId } }),
      approvals: useApprovalRequests(serverId).filter(isOfChat),
      browserRequests: useBrowserRequests(serverId).filter(isOfChat),
      upload: uploadProgress(outbox),
      focusMessageId: history.focusMessageId,
      onFocusPlaced: history.endFocus,
      onAtLatestChange,
      isOlderPart: conversation?.detached,
    },
  };
}

/** Until the conversation is there, all of it is older than what the user has written since. */
function olderMessages(
  { conversation, isOnline, hasFailed, load }: ChatHistory,
  loadOlder: () => void,
): Pick<ChatMessageListProps, 'hasOlder' | 'olderLoading' | 'olderError' | 'onLoadOlder'> {
  // Asking for older messages here starts the first load again, so `history.load` stands in for
  // paging. Online, this shows as loading until it fails; offline, there is nothing older to ask
  // for and nothing loading.
  if (!conversation) {
    const olderLoading = isOnline && !hasFailed;
    return { hasOlder: isOnline, olderLoading, olderError: hasFailed, onLoadOlder: load };
  }
  const { pageInfo, olderLoading, olderError } = conversation;
  return { hasOlder: pageInfo.hasOlder, olderLoading, olderError, onLoadOlder: loadOlder };
}

/** Some messages have no row of their own: then the chat opens as ever. */
function useLostFocus(history: ChatHistory, rows: readonly ChatRowItem[]): void {
  const { focusMessageId } = history;
  // A negative index means that no row stands for the message.
  const isLost = focusMessageId !== null && chatRowIndex(rows, focusMessageId) < 0;
  // The effect below depends on `isLost` alone, so the callback has to see the latest `history` by
  // itself.
  const drop = useLatestCallback(() => {
    history.endFocus();
    // A detached conversation was loaded around the focus and lacks the latest messages, so
    // dropping the focus alone would leave the user in an older part. A failed load is swallowed
    // here, as nothing awaits it.
    if (history.conversation?.detached) history.loadLatest().catch(() => {});
  });
  useEffect(() => {
    if (isLost) drop();
  }, [isLost]);
}

function useHostAgents(serverId: string): readonly WorkspaceAgent[] {
  // Selects the whole list and filters outside. A filter within the selector would give a new
  // array each time it ran, which a comparison by reference takes for a change.
  const agents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  return agents.filter((agent) => agent.serverId === serverId);
}
