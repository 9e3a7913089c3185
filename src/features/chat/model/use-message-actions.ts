/*
 * Works out what can be done with one chat message and holds the message whose actions are open.
 * Opening builds a target whose callbacks are undefined where an action is not possible. A
 * reaction goes through a change runner, together with a check that reloads the conversation to
 * see whether the change has happened. Both need a row's id translated into the server's id first.
 */
import { useState } from 'react';
import { Keyboard } from 'react-native';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import { canReadAloud } from '#/features/voice/model/read-aloud';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { createChangeRunner } from '#/shared/lib/change-runner';
import type { MessageActionTarget, MessageAliases } from './chat-types';
import { messageCopyText } from './message-copy-text';

/** The server's id of the message that a row shows; null while the server has none. */
export function serverMessageId(rowId: string, aliases: MessageAliases): string | null {
  // The aliases lead from a server id to a row id, so this searches by value. With h7 leading to
  // outbox:3, the row outbox:3 gives h7; without that entry it gives null, while a row m5 gives m5
  // itself.
  for (const [hostId, alias] of aliases) if (alias === rowId) return hostId;
  return rowId.startsWith('outbox:') ? null : rowId;
}

type Offers = {
  /** Absent where the user may only read. */
  reply?(message: ChatMessageRow): void;
  /** Absent where nothing can be done with a selected text. */
  select?(message: ChatMessageRow): void;
  selectedId?: string;
};

/** What can be done with one message, and the message whose actions are open. */
export function useMessageActions(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  aliases: MessageAliases,
  { reply, select, selectedId }: Offers,
) {
  const { conversationStore, loadConversation, setMessageReaction } = useMobileWorkspaceActions();
  // Kept in state so that the same runner serves every render.
  const [reactions] = useState(() => createChangeRunner(() => {}));
  const [target, setTarget] = useState<MessageActionTarget>();

  async function hasReaction(messageId: string, emoji?: string): Promise<boolean> {
    await loadConversation(agentId, serverId, true);
    const { messages = [] } = conversationStore(serverId).get(agentId) ?? {};
    const message = messages.find(({ id }) => id === messageId);
    const own = message?.reactions?.find(({ actor }) => actor.kind === 'user');
    // A message that can't be found counts as not changed. Without a user's entry in the list, the
    // message's single reaction decides; null becomes undefined, so that a removed reaction equals
    // an absent emoji.
    return message !== undefined && (own?.emoji ?? message.reaction ?? undefined) === emoji;
  }

  async function react({ id }: ChatMessageRow, emoji?: string): Promise<void> {
    const messageId = serverMessageId(id, aliases);
    if (messageId === null) throw new Error('The host does not know this message yet.');
    const outcome = await reactions.run(
      () => setMessageReaction(agentId, serverId, messageId, emoji ?? null),
      { about: messageId, hasHappened: () => hasReaction(messageId, emoji) },
    );
    // An outcome that is an object carries the error, which is thrown on to whoever called
    // onReact.
    if (typeof outcome === 'object') throw outcome.error;
  }

  return {
    target,
    close: () => setTarget(undefined),
    react,
    open(message: ChatMessageRow) {
      Keyboard.dismiss();
      const isKnown = serverMessageId(message.id, aliases) !== null;
      setTarget({
        serverId,
        message,
        copyText: messageCopyText(message),
        onReact: isKnown ? (emoji) => react(message, emoji) : undefined,
        onReply: reply && isKnown ? () => reply(message) : undefined,
        onSelectText: select && /\S/.test(message.body) ? () => select(message) : undefined,
        selecting: message.id === selectedId,
        readAloud: canReadAloud && message.author === 'agent',
      });
    },
  };
}
