/*
 * Joins an agent's loaded queue, the state of its edit and the replies it waits for into the one
 * value that the chat and the pages above it use. The queue is read through the query cache;
 * changes go through steps that are kept per chat outside this hook, look into the same cache
 * entry and have it loaded again through `reload`. Each render also works out whether the edit has
 * a step due, and an effect then settles it.
 */
import { type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';
import { useEffect, useState } from 'react';
import { useStore } from 'zustand';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import {
  isQueuedAgentReply,
  type QueueDelivery,
  type QueueSnapshot,
} from '#/contracts/conversation/queue-deliveries';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { uploadAgentFile } from '#/features/files/api/upload-chat-file';
import { useAgentWaits } from '#/features/workspace/model/live/use-live-workspace';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useAgentViewOnly } from '#/features/workspace/model/servers/use-agent-view-only';
import {
  useMobileWorkspaceReader,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceValue } from '#/features/workspace/model/workspace-value-types';
import { useText } from '#/i18n/text-bundle';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { appForeground } from '#/shared/lib/app-foreground';
import { awaitingReplies, exchangeMessages } from './awaiting-replies';
import { giveBackEdit } from './give-back-edit';
import { dueQueueStep, queueDeparture } from './queue-edit';
import { restoredQueueAttachments } from './queue-edit-files';
import { queueEditKey } from './queue-edit-storage';
import { orderedQueue } from './queue-order';
import { createQueueSteps } from './queue-steps';
import type { ChatQueue, QueueServer } from './queue-types';
import { useHiddenReplies, useQueuedChats } from './queued-chats';

/**
 * Shared constants keep the same identity between renders; a new `[]` as default would count as a
 * change wherever values are compared by reference.
 */
const NO_MESSAGES: readonly ConversationMessage[] = [];
const NO_DELIVERIES: readonly QueueDelivery[] = [];

/** What waits for an agent, and for whom the agent waits itself. Stands once for each open chat. */
export function useChatQueue(
  agentId: string,
  serverId: string,
  online: boolean,
  activeTurnId: string | null,
  messages = NO_MESSAGES,
): ChatQueue {
  const { t, errorMessage } = useText();
  const workspace = useMobileWorkspaceReader();
  const canEdit = useMobileWorkspaceSelector(({ canEditQueue }) => canEditQueue(serverId));
  // Offline, nothing is fetched, but what the cache holds is still shown. A failure is reported at
  // once instead of after retries, and each mount loads again even if the cache is fresh.
  const queue = useQuery({
    queryKey: queryKeys.chatQueue(serverId, agentId),
    queryFn: () => workspace().loadQueue(agentId, serverId),
    enabled: online,
    retry: false,
    refetchOnMount: 'always',
  });
  // The empty list is for display only. The edit checks below get `queue.data?.deliveries`, so
  // that "not loaded yet" stays distinct from "nothing waits".
  const { deliveries = NO_DELIVERIES } = queue.data ?? {};
  const loadFailure = queue.error && errorMessage(queue.error, t('mobile.chat.queue.loadFailed'));

  const { steps, reload } = useQueueSteps(agentId, serverId);
  // An error of the steps goes first; the load failure shows only while theirs is undefined.
  const { edit, confirmed, busy, progress, error = loadFailure } = useStore(steps.store);
  const departure = edit && queueDeparture(edit.delivery, queue.data?.deliveries, messages);

  // The pages that edit a message lie above the chat.
  const isAtRest = [useIsFocused(), online, !useAgentViewOnly(serverId, agentId)].every(Boolean);
  const due = isAtRest ? dueQueueStep(edit, queue.data?.deliveries) : null;
  // Settling starts from an effect that depends on `due` alone, yet has to pass on the departure
  // of the latest render.
  const settle = useLatestCallback(() =>
    steps.settle((late) => giveBackEdit({ agentId, serverId }, late, departure)),
  );
  useEffect(() => {
    if (due) void settle();
  }, [due]);

  // Sorted once and then split in two, so the user's messages and the agents' replies each keep
  // the order of the whole queue.
  const inOrder = orderedQueue(deliveries);
  const replies = inOrder.filter(isQueuedAgentReply);
  const { waiting, hideWaiting } = useWaiting(serverId, online, messages, replies);

  // A query that is disabled and has no data also counts as pending, so `loading` asks for
  // `online` too; otherwise an offline chat would seem to load without end. While a save is
  // pending or a step is running, a departure is not reported in `editUnavailable`, although
  // `held` is already undefined.
  return {
    chatId: `${serverId}:${agentId}`,
    agentId,
    serverId,
    online,
    activeTurnId: activeTurnId ?? undefined,
    deliveries,
    queued: inOrder.filter((delivery) => !isQueuedAgentReply(delivery)),
    replies,
    waiting,
    loading: online && queue.isPending,
    hasFailed: queue.isError,
    error: error ?? undefined,
    canEdit,
    edit,
    held: departure ? undefined : edit?.delivery,
    confirmed,
    busy,
    progress,
    editUnavailable: edit?.pendingSave || busy ? undefined : departure,
    attachments: edit ? restoredQueueAttachments(edit.editId, edit.addedAttachments) : [],
    attachmentSupport: () => workspace().attachmentSupport(serverId),
    // Clears the steps' error first, as it would otherwise hide how the new load turns out.
    refresh() {
      steps.clearError();
      reload();
    },
    remove: steps.remove,
    steer: steps.steer,
    moveFirst: steps.moveFirst,
    begin: steps.begin,
    changeText: steps.changeText,
    removeAttachment: steps.removeAttachment,
    changeAttachments: steps.changeAttachments,
    save: steps.save,
    cancelUpload: steps.cancelUpload,
    cancelEdit: steps.cancelEdit,
    discardFinishedEdit: steps.end,
    hideWaiting,
  };
}

/** The same ones as long as the account is signed in. */
function useQueueSteps(agentId: string, serverId: string) {
  const { session } = useMobileSession();
  const workspace = useMobileWorkspaceReader();
  const queryClient = useQueryClient();
  const { stepsOf, isShown } = useQueuedChats();
  const chatId = `${serverId}:${agentId}`;
  const reload = () =>
    void queryClient.invalidateQueries({ queryKey: queryKeys.chatQueue(serverId, agentId) });
  // The initializer runs on mount only: a mounted hook keeps its steps even if `agentId` or
  // `serverId` changes, so another chat needs a mount of its own. New steps are created only if
  // the chat has none yet.
  const [steps] = useState(() =>
    stepsOf(chatId, () =>
      createQueueSteps(
        queueEditKey(session?.user.id, serverId, agentId),
        queueServer(workspace, queryClient, agentId, serverId),
        { reload, isShown: () => isShown(chatId) },
      ),
    ),
  );
  useEffect(() => {
    // In the background, the phone may end the app at any moment.
    const stopListening = appForeground.subscribe(steps.flush);
    // A screen can close while the app stays in the foreground, so the text is flushed here as
    // well.
    return () => {
      stopListening();
      steps.flush();
    };
  }, [steps]);
  return { steps, reload };
}

function useWaiting(
  serverId: string,
  online: boolean,
  messages: readonly ConversationMessage[],
  replies: readonly QueueDelivery[],
): Pick<ChatQueue, 'waiting' | 'hideWaiting'> {
  const [exchanges, setExchanges] = useState(NO_MESSAGES);
  const latest = exchangeMessages(messages, exchanges);
  // Sets state while rendering, which makes React render again at once. `exchangeMessages`
  // therefore has to return the very array it was given when nothing is new, or this would never
  // come to rest.
  if (latest !== exchanges) setExchanges(latest);
  const waits = useAgentWaits(serverId, online);
  const { hiddenReplyIds, hideReplies } = useHiddenReplies();
  // Hiding takes effect only on replies that are finished or failed: a hidden id in state
  // 'working' is still listed and drops out once it is 'replied'.
  const waiting = awaitingReplies(latest, replies, waits).filter(
    ({ id, state }) => !hiddenReplyIds.has(id) || state === 'asked' || state === 'working',
  );
  return { waiting, hideWaiting: () => hideReplies(waiting.map(({ id }) => id)) };
}

/**
 * Takes the reader and not its value, because the steps can outlive the render that made them;
 * each call asks for the workspace of that moment.
 */
function queueServer(
  workspace: () => WorkspaceValue,
  queryClient: QueryClient,
  agentId: string,
  serverId: string,
): QueueServer {
  // Has to be the key that `useChatQueue` queries with, or `now` would not see the deliveries on
  // the screen.
  const queryKey = queryKeys.chatQueue(serverId, agentId);
  return {
    // Answers from memory without a request. A conversation that is not in the store gives null as
    // its turn, which makes `steer` do nothing.
    now() {
      const { servers, conversationStore } = workspace();
      return {
        isOnline: showsOnline(servers.find(({ id }) => id === serverId)),
        activeTurnId: conversationStore(serverId).get(agentId)?.activeTurnId ?? null,
        deliveries: queryClient.getQueryData<QueueSnapshot>(queryKey)?.deliveries,
      };
    },
    // Goes past the query cache and does not write to it, so the screen shows the result only
    // after a `reload`.
    load: () => workspace().loadQueue(agentId, serverId),
    loadMessages: async () => (await workspace().loadConversation(agentId, serverId)).messages,
    edit: (request) => workspace().editQueue(agentId, serverId, request),
    cancel: (change) => workspace().changeQueue(agentId, serverId, 'cancel', change),
    steer: (change) => workspace().changeQueue(agentId, serverId, 'steer', change),
    reorder: (change) => workspace().changeQueue(agentId, serverId, 'reorder', change),
    upload: (file, signal) => uploadAgentFile(workspace, { agentId, serverId }, file, { signal }),
    discard: (draftId) => workspace().discardAttachment(agentId, draftId, serverId),
  };
}
