import { useState } from 'react';
import { Keyboard } from 'react-native';
import { createStore } from 'zustand';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import type { ChatMessageRow, OutboxRowStatus } from './chat-types';
import type { AgentChat } from './use-agent-chat';
import { useFailureNote } from './use-failure-note';
import { hostMessageId, useMessageActions } from './use-message-actions';
import { useTurnStop } from './use-turn-stop';
import { useUnsentEdits } from './use-unsent-edits';

export type AgentChatActions = ReturnType<typeof useAgentChatActions>;

/** What the user does in the chat with an agent. */
export function useAgentChatActions(
  agent: WorkspaceAgent,
  chat: AgentChat,
  canSend: boolean,
  scrollToLatest: () => Promise<void>,
) {
  const { id: agentId, serverId } = agent;
  const { outbox, list } = chat;
  const { messages: rows, messageAliases: aliases } = list;
  const { t } = useText();
  // Outside the drawn state: a letter typed redraws the composer, and nothing else.
  const [draft] = useState(() => createStore(() => ({ text: '' })));
  const [replyTarget, setReplyTarget] = useState<ChatMessageRow | null>(null);
  const [replyFocusVersion, setReplyFocusVersion] = useState(0);
  const [sendRetryVersion, setSendRetryVersion] = useState(0);
  const [isStarterOpen, setStarterOpen] = useState(true);
  const failure = useFailureNote(agent);
  const turn = useTurnStop(agent, list.activeTurnId, (error) =>
    failure.fail(error, t('mobile.chat.composer.stopFailed')),
  );

  const edits = useUnsentEdits(outbox, {
    restore({ text, replyToMessageId }) {
      const { text: later } = draft.getState();
      if (text) draft.setState({ text: later ? `${text}\n${later}` : text });
      const source = rows.find(
        (row) => row.kind === 'message' && hostMessageId(row.id, aliases) === replyToMessageId,
      );
      if (source?.kind === 'message') setReplyTarget((target) => target ?? source);
      setSendRetryVersion((version) => version + 1);
    },
    fail: (error) => failure.fail(error, t('mobile.chat.outbox.editFailed')),
  });

  const messageActions = useMessageActions(agent, aliases, {
    reply(message) {
      setReplyTarget(message);
      setReplyFocusVersion((version) => version + 1);
    },
  });

  function deliver(text: string, replyToMessageId: string | null, replaced: string[]): void {
    failure.clear();
    Keyboard.dismiss();
    haptics.impact('light');
    setStarterOpen(false);
    outbox.store.add(
      { kind: 'agent', serverId, agentId },
      { text, replyToMessageId, files: [] },
      replaced,
    );
    void scrollToLatest();
  }

  function sendMessage(draftText: string): void {
    const text = draftText.trim();
    if (!canSend || text === '') return;
    draft.setState({ text: '' });
    setReplyTarget(null);
    deliver(text, replyTarget && hostMessageId(replyTarget.id, aliases), edits.take());
  }

  return {
    draft,
    replyTarget,
    cancelReply: () => setReplyTarget(null),
    replyFocusVersion,
    sendRetryVersion,
    sendMessage,
    turn,
    failureMessage: failure.message,
    messageActions,
    isStarterOpen,
    dismissStarter: () => setStarterOpen(false),
    outboxStatuses: outboxStatuses(chat, edits.edit),
  };
}

/** By row, what keeps each message from its host. */
function outboxStatuses(
  { outbox, withCopy, list }: AgentChat,
  edit: (clientMessageId: string) => Promise<void>,
): ReadonlyMap<string, OutboxRowStatus> {
  const { store, messages, rowOf } = outbox;
  const lastWaiting = messages.findLast(({ state }) => state === 'waiting');
  return new Map(
    messages.flatMap((message) => {
      const { clientMessageId: id, state } = message;
      // The next answer of the host will confirm it.
      const isConfirmedSoon = state === 'waiting' && withCopy.has(id);
      if ((state !== 'waiting' && state !== 'failed') || isConfirmedSoon) return [];
      const status: OutboxRowStatus = {
        message,
        online: list.online,
        showStatus: state === 'failed' || message === lastWaiting,
        retry: () => store.retry(id),
        edit: () => edit(id),
        cancel: () => store.cancel(id),
      };
      return [[rowOf(message).id, status]];
    }),
  );
}
