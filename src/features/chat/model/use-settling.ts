import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { queueReceiptMessages } from '#/features/queue/model/queue-order';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type {
  ConversationWindow,
  WorkspaceAgent,
} from '#/features/workspace/model/workspace-types';
import { retainConfirmedAttachments } from './confirmed-files';
import type { ChatOutbox } from './use-chat-outbox';
import type { ChatRows } from './use-chat-rows';

/** By then, the server has told everybody of a message that it has. */
const NEWS_MS = 60_000;

/** Lets the outbox forget what the server has, and keeps the files of it for the chat. */
export function useSettling(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  conversation: ConversationWindow | undefined,
  { store, messages }: ChatOutbox,
  { serverRows, confirmed }: ChatRows,
  deliveries: readonly QueueDelivery[],
): void {
  const queryClient = useQueryClient();
  const { conversationStore } = useMobileWorkspaceActions();
  useEffect(() => {
    if (!messages.some(({ messageId }) => messageId !== null)) return;
    const rows = [...serverRows, ...queueReceiptMessages(deliveries)];
    for (const message of confirmed) {
      retainConfirmedAttachments(
        rows,
        message.messageId ?? '',
        store.readFiles(message),
        serverId,
        (attachmentId, { uri }) =>
          queryClient.setQueryData(queryKeys.chatMediaFile(serverId, attachmentId), uri),
      );
    }
    // So many messages have come since that their places are on older pages.
    const known = new Set([...(conversation?.messages ?? []), ...deliveries].map(({ id }) => id));
    const isBygone = ({ messageId, createdAt }: (typeof messages)[number]) =>
      messageId !== null &&
      !known.has(messageId) &&
      Date.now() - Date.parse(createdAt) > NEWS_MS &&
      conversationStore(serverId).isUpToDate(agentId);
    const settled = [...confirmed, ...messages.filter(isBygone)];
    store.settle(settled.map(({ clientMessageId }) => clientMessageId));
  }, [
    agentId,
    serverId,
    conversation,
    store,
    messages,
    serverRows,
    confirmed,
    deliveries,
    conversationStore,
    queryClient,
  ]);
}
