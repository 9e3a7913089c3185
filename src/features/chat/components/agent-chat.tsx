import type { LegendListRef } from '@legendapp/list/react-native';
import { router, useIsFocused } from 'expo-router';
import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAgentViewOnly } from '#/features/servers/model/use-agent-view-only';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import {
  useApprovalRequests,
  useBrowserRequests,
  useTurnStepLines,
} from '#/features/workspace/model/live/use-live-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { AboveKeyboard } from '#/platform/soft-keyboard';
import { Screen } from '#/ui';
import { chatRowIndex } from '../model/chat-row-lists';
import { useAgentChatActions } from '../model/use-agent-chat-actions';
import { useAppActive } from '../model/use-app-active';
import { useAtLatest } from '../model/use-at-latest';
import { useAwaitingTurn } from '../model/use-awaiting-turn';
import { type ChatHistory, useChatHistory } from '../model/use-chat-history';
import { type ChatOutbox, useChatOutbox } from '../model/use-chat-outbox';
import { useChatRows } from '../model/use-chat-rows';
import { useConversationActivity } from '../model/use-conversation-activity';
import { useConversationVisit } from '../model/use-conversation-visit';
import { useOpenChat } from '../model/use-open-chat';
import { useReadMarking } from '../model/use-read-marking';
import { useScrollToLatest } from '../model/use-scroll-to-latest';
import { useSettling } from '../model/use-settling';
import { useTurnSummaries } from '../model/use-turn-summaries';
import { ChannelWorkRow } from './channel-work-row';
import { ChatMessageList } from './chat-message-list';
import { MessageActionSheet } from './message-action-sheet';
import { PlainFooter } from './plain-footer';
import { ScrollToLatestButton } from './scroll-to-latest-button';

const styles = StyleSheet.create({ fill: { flex: 1 } });

const NO_QUEUE = { deliveries: [], isBusy: false };

type Props = { agent: WorkspaceAgent; header: ReactNode; focusMessageId?: string | null };

/** The main conversation with an agent. */
export function AgentChat({ agent, header, focusMessageId = null }: Props) {
  const { id: agentId, serverId } = agent;
  const { loadOlderMessages } = useMobileWorkspaceActions();
  const { t } = useText();
  const listRef = useRef<LegendListRef>(null);
  const history = useChatHistory(agent, focusMessageId);
  const { conversation, isOnline } = history;
  const outbox = useChatOutbox(agent);
  const chat = useChatRows(agent, conversation, outbox, NO_QUEUE);
  const { rows, hostRows } = chat;
  useSettling(agent, outbox, conversation, hostRows);

  // What the user writes without a network shows, even where nothing was saved.
  const historyState = !isOnline && rows.length > 0 ? 'ready' : history.state;
  const isAppActive = useAppActive();
  const isFocused = useIsFocused();
  const [isAtLatest, tellAtLatest] = useAtLatest(
    historyState === 'ready',
    history.focusMessageId !== null,
  );
  const { sending } = outbox;
  const isSending = sending !== undefined && !chat.withCopy.has(sending.clientMessageId);
  useOpenChat(agent);
  useConversationVisit(conversation !== undefined, history.hasFailed);
  useReadMarking(
    agent,
    conversation,
    isFocused && isAppActive && isAtLatest && isOnline && !isSending,
  );

  const activeTurnId = conversation?.activeTurnId ?? null;
  const { activity, channelWork } = useConversationActivity(agent, conversation);
  const isAwaitingTurn = useAwaitingTurn(
    outbox.messages.findLast(({ messageId }) => messageId !== null)?.clientMessageId,
    activity !== undefined || activeTurnId !== null,
    rows,
  );
  const isOfChat = (request: { agentId: string; threadId?: string | null }) =>
    request.agentId === agentId &&
    (!conversation?.threadId || request.threadId === conversation.threadId);

  const dropLostFocus = useEffectEvent(() => {
    history.endFocus();
    if (conversation?.detached) history.loadLatest().catch(() => {});
  });
  const isFocusLost =
    history.focusMessageId !== null && chatRowIndex(rows, history.focusMessageId) < 0;
  useEffect(() => {
    if (isFocusLost) dropLostFocus();
  }, [isFocusLost]);

  const scrollToLatest = useScrollToLatest(listRef, history);
  const isViewOnly = useAgentViewOnly(serverId, agentId);
  const actions = useAgentChatActions({
    agent,
    rows,
    aliases: chat.remembered.aliases,
    outbox,
    withCopy: chat.withCopy,
    activeTurnId,
    isOnline,
    canSend: !isViewOnly,
    scrollToLatest,
  });
  const { messageActions } = actions;
  const note = offlineNote(history);
  const isUnsaved = outbox.storageFailed && outbox.messages.length > 0;

  return (
    <Screen header={header} scroll={false}>
      <AboveKeyboard>
        <View style={styles.fill}>
          <ChatMessageList
            target={agent}
            listRef={listRef}
            agents={useHostAgents(serverId)}
            messages={rows}
            messageAliases={chat.remembered.aliases}
            referenceMessages={chat.referenceRows}
            historyState={historyState}
            onRetryHistory={history.load}
            hasOlder={conversation?.pageInfo.hasOlder}
            olderLoading={conversation?.olderLoading}
            olderError={conversation?.olderError}
            onLoadOlder={() => loadOlderMessages(agentId, serverId)}
            online={isOnline}
            canSend={isOnline && !isViewOnly}
            appActive={isAppActive}
            activity={activity}
            activeTurnId={activeTurnId}
            sending={isSending}
            awaitingTurn={isAwaitingTurn}
            turnSummaries={useTurnSummaries(
              conversation?.messages ?? [],
              activeTurnId,
              useTurnStepLines(serverId),
            )}
            onOpenTurn={(turnId) =>
              router.push({ pathname: '/turn-thinking', params: { agentId, serverId, turnId } })
            }
            activityAccessory={
              channelWork && <ChannelWorkRow {...channelWork} serverId={serverId} />
            }
            approvals={useApprovalRequests(serverId).filter(isOfChat)}
            browserRequests={useBrowserRequests(serverId).filter(isOfChat)}
            showStarter={
              actions.isStarterOpen &&
              isOnline &&
              !isViewOnly &&
              conversation !== undefined &&
              !activity &&
              hostRows.length === 0
            }
            onDismissStarter={actions.dismissStarter}
            onSelectStarter={actions.sendMessage}
            upload={uploadProgress(outbox)}
            outboxStatuses={actions.outboxStatuses}
            onOpenActions={messageActions.open}
            onReact={messageActions.react}
            focusMessageId={history.focusMessageId}
            onFocusPlaced={history.endFocus}
            onAtLatestChange={tellAtLatest}
          />
          {rows.length > 0 && (conversation?.detached || !isAtLatest) && (
            <ScrollToLatestButton onPress={scrollToLatest} />
          )}
        </View>
        <PlainFooter
          agentName={agent.name}
          notice={isViewOnly ? t('mobile.chat.viewOnly') : undefined}
          offlineNote={note && t(note)}
          error={
            actions.failureMessage ?? (isUnsaved ? t('mobile.chat.outbox.saveFailed') : undefined)
          }
          draft={actions.draft}
          onChangeDraft={actions.setDraft}
          onSend={actions.sendMessage}
          onStop={actions.turn.stop}
          isStopping={actions.turn.isStopping}
        />
      </AboveKeyboard>
      <MessageActionSheet target={messageActions.target} onClose={messageActions.close} />
    </Screen>
  );
}

/** Not for the moment in which the app starts: the messages would move. */
function offlineNote({ isOnline, isConnecting, conversation }: ChatHistory) {
  if (isOnline || isConnecting) return undefined;
  return conversation ? 'mobile.chat.outbox.sendsWhenOnline' : 'mobile.chat.history.waiting';
}

/** How far the files of the message are that is on its way. */
function uploadProgress({ store, sending, uploads, rowOf }: ChatOutbox) {
  const upload = sending && uploads.get(sending.clientMessageId);
  if (!upload) return undefined;
  const { clientMessageId } = sending;
  return {
    ...upload,
    messageId: rowOf(sending).id,
    cancel: () => store.cancelUpload(clientMessageId),
  };
}

function useHostAgents(serverId: string): readonly WorkspaceAgent[] {
  const agents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  return agents.filter((agent) => agent.serverId === serverId);
}
