/*
 * Builds the lower end of an agent's chat: open requests, notes, errors and the composer. The
 * conversation and its outbox come in through `chat`, while the draft, attachments, reply and turn
 * come through `actions`, and the component wires both into `ChatFooter` and the `ChatComposer`
 * inside it. The two helpers at the end only pick text keys or nothing, and the component turns a
 * key into text.
 */
import { router } from 'expo-router';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import { useAgentMentionSkills } from '#/features/agents/model/use-agent-mention-skills';
import { useBrowserView } from '#/features/browser/model/use-browser-feature';
import { ChatComposer } from '#/features/composer/components/chat-composer';
import { useChatRequests } from '#/features/requests/model/use-chat-requests';
import type { ComposerVoice } from '#/features/voice/model/composer-voice';
import { useServerAwayText } from '#/features/workspace/model/servers/use-server-away-text';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { useComposerInset } from '#/shared/lib/use-composer-inset';
import type { AgentChat } from '../model/use-agent-chat';
import type { AgentChatActions } from '../model/use-agent-chat-actions';
import type { ChatHistory } from '../model/use-chat-history';
import { ChatFooter } from './chat-footer';

type Props = {
  agent: WorkspaceAgent;
  chat: AgentChat;
  actions: AgentChatActions;
  voice: ComposerVoice;
  canSend: boolean;
};

/** Where the user writes to the agent, and what there is to say about that. */
export function AgentChatFooter({ agent, chat, actions, voice, canSend }: Props) {
  const { t } = useText();
  const awayText = useServerAwayText(agent.serverId);
  const bottomInset = useComposerInset();
  const { history, outbox } = chat;
  // This is a text key or undefined. `awayText` is called further down only when there is a key,
  // so no note appears while the server can be reached.
  const note = offlineNote(history, voice, actions);
  // The agent and the tab come from the request, but the server comes from this chat's agent,
  // because an agent id alone does not say which server is meant.
  const openBrowser = ({ agentId, tabId }: BrowserTakeoverRequest) =>
    router.push({
      pathname: '/browser/[agentId]',
      params: { agentId, serverId: agent.serverId, tabId },
    });
  const placeholder = composerPlaceholder(actions);
  // A storage failure matters only while the outbox holds something that could be lost. With
  // `storageFailed` set and no messages, no error shows. A `failureMessage` from the actions takes
  // precedence over this one.
  const isUnsaved = outbox.storageFailed && outbox.messages.length > 0;
  return (
    <ChatFooter
      {...useChatRequests(agent, chat.list, history.isOnline, canSend)}
      openBrowser={useBrowserView(agent.serverId) ? openBrowser : undefined}
      queue={chat.queueChip}
      selection={actions.selection}
      offlineNote={note && awayText(note)}
      error={actions.failureMessage ?? (isUnsaved ? t('mobile.chat.outbox.saveFailed') : undefined)}
      notice={canSend ? undefined : t('mobile.chat.viewOnly')}
      isVoiceOpen={voice.open}
      bottomInset={bottomInset}
      composer={
        <ChatComposer
          draft={actions.draft}
          onChangeDraft={(text) => actions.draft.setState({ text })}
          agentName={agent.name}
          mentionAgents={chat.agents.filter(({ id }) => id !== agent.id)}
          bottomInset={bottomInset}
          mentionSkills={useAgentMentionSkills(agent.id, agent.serverId, history.isOnline)}
          placeholder={placeholder && t(placeholder)}
          disabled={!canSend}
          attachments={actions.attachments}
          focusVersion={actions.focusVersion}
          handoffFocusVersion={actions.handoffFocusVersion}
          onSend={actions.sendMessage}
          onStop={actions.turn.stop}
          stopping={actions.turn.isStopping}
          sendRetryVersion={actions.sendRetryVersion}
          replyTarget={actions.replyTarget}
          onCancelReply={actions.cancelReply}
          replyFocusVersion={actions.replyFocusVersion}
          voice={voice}
        />
      }
    />
  );
}

/** Not for the moment in which the app starts: the messages would move. */
function offlineNote(
  { isAway, conversation }: ChatHistory,
  { open, bar }: ComposerVoice,
  { question }: AgentChatActions,
) {
  // A conversation with the agent tells it by itself. So does a question, whose answer does not wait as messages do.
  if (!isAway || (open && bar) || question.isAnsweredInChat) return undefined;
  // The promise to send later is made only when the conversation is loaded and voice is closed.
  // Voice open without its bar, or a conversation still undefined, gives the plain waiting text
  // instead.
  return conversation && !open
    ? 'mobile.chat.outbox.sendsWhenOnline'
    : 'mobile.chat.history.waiting';
}

/** Else the composer has its own. */
function composerPlaceholder({ question, selection }: AgentChatActions) {
  // An open question comes before a selection, since what is typed then is its answer. With
  // neither, the falsy `selection` is returned and passed on untranslated.
  if (question.isAnsweredInChat) return 'mobile.chat.question.answerPlaceholder';
  return selection && 'mobile.chat.selection.describe';
}
