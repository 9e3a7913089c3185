/*
 * Puts together the screen of one task thread: the message list above, the footer with the
 * composer below, both lifted by the keyboard. Nearly all data and actions come from the `task`
 * model; this code adds the scroll position, dictation and what depends on the server's presence.
 * Typed and dictated text take the same path through `sendBy`, which scrolls to the end after a
 * successful send. Voice state is created at the top because the list and the footer both depend
 * on it.
 */
import type { LegendListRef } from '@legendapp/list/react-native';
import { router, useIsFocused } from 'expo-router';
import { type ReactNode, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import { useBrowserView } from '#/features/browser/model/use-browser-feature';
import { ChatComposer } from '#/features/composer/components/chat-composer';
import { useChatRequests } from '#/features/requests/model/use-chat-requests';
import { type ComposerVoice, dictationVoice } from '#/features/voice/model/composer-voice';
import { useVoiceMode } from '#/features/voice/model/use-voice-mode';
import { useServerAwayText } from '#/features/workspace/model/servers/use-server-away-text';
import { useServerInView } from '#/features/workspace/model/servers/use-server-in-view';
import { useServerPresence } from '#/features/workspace/model/servers/use-server-presence';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { AboveKeyboard } from '#/platform/soft-keyboard';
import { joinLines } from '#/shared/lib/join-lines';
import { useAppActive } from '#/shared/lib/use-app-active';
import { useComposerInset } from '#/shared/lib/use-composer-inset';
import { Screen } from '#/ui/blocks/screen-frame';
import type { TaskThreadModel } from '../model/task-thread-types';
import { useAtLatest } from '../model/use-at-latest';
import { scrollToEnd } from '../model/use-scroll-to-latest';
import { ChatFooter } from './chat-footer';
import { ChatMessageList } from './chat-message-list';

const styles = StyleSheet.create({ fill: { flex: 1 } });

type Props = {
  agent: WorkspaceAgent;
  header: ReactNode;
  task: TaskThreadModel;
  /** Stands below the messages. */
  notes: ReactNode;
};

/** One thread of an agent, beside the main conversation. */
export function TaskChat({ agent, header, task, notes }: Props) {
  const { messages, historyState, questionForm } = task;
  useServerInView(agent.serverId);
  const listRef = useRef<LegendListRef>(null);
  // `seesLatest` decides below whether the list gets a scroll handler. It gets none while the
  // latest message is in view, the thread is empty or voice is open.
  const { seesLatest, onAtLatestChange } = useAtLatest(historyState === 'ready', false);
  const allAgents = useMobileWorkspaceSelector(({ agents }) => agents);
  // Only agents on the same server take part in this thread. The selector hands out the whole
  // list, and the filter makes a new array at each render.
  const agents = allAgents.filter(({ serverId }) => serverId === agent.serverId);

  const scrollToLatest = () => void scrollToEnd(listRef);
  // Turns a way of sending into a handler that scrolls down only once the send resolves to true.
  // On false the list stays where the user was reading. It is made once for typed and once for
  // dictated text, so both behave alike.
  const sendBy = (way: (text: string) => Promise<boolean>) => async (text: string) => {
    if (await way(text)) scrollToLatest();
  };
  const voice = useThreadDictation(task, sendBy(task.sendDictated));
  return (
    <Screen header={header} scroll={false}>
      <AboveKeyboard>
        <View style={styles.fill}>
          <ChatMessageList
            target={agent}
            listRef={listRef}
            agents={agents}
            messages={messages}
            historyState={historyState}
            onRetryHistory={task.retryHistory}
            online={task.online}
            canSend={task.canSend}
            appActive={useAppActive()}
            activity={task.activity}
            activeTurnId={task.activeTurnId}
            sending={task.sending}
            awaitingTurn={task.awaitingTurn}
            turnSummaries={task.turnSummaries}
            onOpenTurn={task.openTurn}
            questionForm={questionForm.messageId ? questionForm : undefined}
            activityAccessory={notes}
            approvals={task.approvals}
            browserRequests={task.browserRequests}
            onAtLatestChange={onAtLatestChange}
            onScrollToLatest={
              seesLatest || messages.length === 0 || voice.open ? undefined : scrollToLatest
            }
          />
        </View>
        <TaskChatFooter
          agent={agent}
          agents={agents}
          task={task}
          voice={voice}
          onSend={sendBy(task.send)}
        />
      </AboveKeyboard>
    </Screen>
  );
}

/**
 * Connects voice input to the thread: `onSend` takes dictated text that is to be sent, `keep` puts
 * text into the draft instead.
 */
function useThreadDictation(
  { online, canSend, closedNote, draft }: TaskThreadModel,
  onSend: (text: string) => void,
): ComposerVoice {
  const { t } = useText();
  const focused = useIsFocused();
  // Kept apart from `enabled`, since voice mode needs both. In a closed thread that is online and
  // can send, `sendable` is true but `enabled` is false; the same holds while another screen has
  // the focus.
  const sendable = online && canSend;
  const enabled = focused && sendable && !closedNote;
  // Reads the draft at the moment of the update, not at render, so words typed in the meantime are
  // kept and the dictated text is joined to them.
  const keep = (text: string) => draft.setState((now) => ({ text: joinLines(now.text, text) }));
  return dictationVoice(useVoiceMode({ focused, enabled, sendable, onSend, keep }), t);
}

/**
 * `voice` and `onSend` are handed down rather than made again, so the footer and the list see the
 * same voice state.
 */
type FooterProps = Omit<Props, 'header' | 'notes'> & {
  agents: readonly WorkspaceAgent[];
  voice: ComposerVoice;
  onSend: (text: string) => void;
};

function TaskChatFooter({ agent, agents, task, voice, onSend }: FooterProps) {
  const { serverId, name } = agent;
  const bottomInset = useComposerInset();
  // Only the state 'away' brings the offline note, and not in a closed thread, whose `closedNote`
  // is passed as the notice instead.
  const isAway = useServerPresence(serverId) === 'away';
  const awayText = useServerAwayText(serverId);
  // The agent and the tab come from the request, the server from the thread. The handler is passed
  // on only if `useBrowserView` gives a truthy result for that server.
  const openBrowser = ({ agentId, tabId }: BrowserTakeoverRequest) =>
    router.push({ pathname: '/browser/[agentId]', params: { agentId, serverId, tabId } });
  // The hooks among these props run at every render, so they must not move behind a condition. The
  // composer is given the other agents to mention, without the thread's own, and `sendingWaits` is
  // set while the thread cannot send.
  return (
    <ChatFooter
      {...useChatRequests(agent, task, task.online, task.canSend)}
      openBrowser={useBrowserView(serverId) ? openBrowser : undefined}
      offlineNote={isAway && !task.closedNote ? awayText('mobile.chat.history.waiting') : undefined}
      error={task.sendError}
      notice={task.closedNote}
      isVoiceOpen={voice.open}
      bottomInset={bottomInset}
      composer={
        <ChatComposer
          agentName={name}
          placeholder={task.placeholder}
          mentionAgents={agents.filter(({ id }) => id !== agent.id)}
          bottomInset={bottomInset}
          disabled={task.composerDisabled}
          sendingWaits={!task.canSend}
          draft={task.draft}
          onChangeDraft={task.setDraft}
          onSend={onSend}
          onStop={task.stop}
          stopping={task.stopping}
          attachments={task.attachments}
          sendRetryVersion={task.sendRetryVersion}
          focusVersion={task.focusVersion}
          replyFocusVersion={0}
          onCancelReply={cancelNothing}
          voice={voice}
        />
      }
    />
  );
}

/** A thread has no replies to single messages. */
const cancelNothing = () => {};
