import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type {
  ConversationWindow,
  WorkspaceAgent,
} from '#/features/workspace/model/workspace-types';
import type { ChatRowItem } from './chat-types';
import { retainConfirmedAttachments } from './media-files';
import type { ChatOutbox } from './use-chat-outbox';

/** By then, the host has told everybody of a message that it has. */
const NEWS_MS = 60_000;

/** Lets the outbox forget what the host has, and keeps the files of it for the chat. */
export function useSettling(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  { store, messages }: ChatOutbox,
  conversation: ConversationWindow | undefined,
  rows: readonly ChatRowItem[],
): void {
  const queryClient = useQueryClient();
  const { conversationStore } = useMobileWorkspaceActions();
  useEffect(() => {
    const isUpToDate = conversationStore(serverId).isUpToDate(agentId);
    const settled = messages.filter(({ clientMessageId, messageId, createdAt }) => {
      if (messageId === null) return false;
      const isShown = retainConfirmedAttachments(
        rows,
        messageId,
        store.filesInMemory(clientMessageId),
        serverId,
        (attachmentId, { uri }) =>
          queryClient.setQueryData(queryKeys.chatMediaFile(serverId, attachmentId), uri),
      );
      if (isShown) return true;
      // So many messages have come since that its place is on an older page.
      const isHeld = conversation?.messages.some(({ id }) => id === messageId);
      return isUpToDate && !isHeld && Date.now() - Date.parse(createdAt) > NEWS_MS;
    });
    if (settled.length > 0) store.settle(settled.map(({ clientMessageId }) => clientMessageId));
  }, [agentId, serverId, store, messages, conversation, rows, conversationStore, queryClient]);
}
