import { useMemo } from 'react';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useOutbox } from '#/features/outbox/components/outbox-provider';
import {
  outboxChatKey,
  outboxChatMessage,
  outboxTargetKey,
} from '#/features/outbox/model/outbox-messages';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import type {
  ConversationWindow,
  WorkspaceAgent,
} from '#/features/workspace/model/workspace-types';
import { projectChatMessages } from './chat-messages';
import { presentChatMessages } from './chat-row-lists';
import type { ChatRowItem } from './chat-types';

/** What the chat with an agent shows: what its host has, and what the user has sent since. */
export function useChatRows(
  { id, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  conversation: ConversationWindow | undefined,
): readonly ChatRowItem[] {
  const { session } = useMobileSession();
  const membershipId = useMobileWorkspaceSelector(
    ({ servers }) => servers.find((server) => server.id === serverId)?.membershipId,
  );
  const { store, snapshot } = useOutbox();
  const rows = useMemo(
    () => projectChatMessages(conversation?.messages ?? [], membershipId, session?.user.id),
    [conversation?.messages, membershipId, session?.user.id],
  );
  const key = outboxChatKey({ kind: 'agent', serverId, id });
  const entries = snapshot.messages
    .filter(({ target }) => outboxTargetKey(target) === key)
    .map((message) => ({
      message: outboxChatMessage(message, (file) => store.previewUri(message, file)),
      baseline: null,
      serverId: message.messageId,
    }));
  return presentChatMessages(rows, entries, new Map());
}
