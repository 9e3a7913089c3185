/*
 * Once the chat rows name outbox messages as confirmed, hands the files of each on to the cache of
 * chat media and then settles those messages in the outbox store. The effect runs again when the
 * rows, the confirmed messages or the deliveries change.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import { queueReceiptMessages } from '#/features/queue/model/queue-order';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { retainConfirmedAttachments } from './confirmed-files';
import type { ChatOutbox } from './use-chat-outbox';
import type { ChatRows } from './use-chat-rows';

/** Lets the outbox forget what the server has, and keeps the files of it for the chat. */
export function useSettling(
  { serverId }: Pick<WorkspaceAgent, 'serverId'>,
  { store }: ChatOutbox,
  { serverRows, confirmed }: ChatRows,
  deliveries: readonly QueueDelivery[],
): void {
  const queryClient = useQueryClient();
  useEffect(() => {
    if (confirmed.length === 0) return;
    const rows = [...serverRows, ...queueReceiptMessages(deliveries)];
    for (const message of confirmed) {
      // The local address lands under the key that useMediaFile reads, where it never goes stale,
      // so a file just sent need not be downloaded again.
      retainConfirmedAttachments(
        rows,
        message.messageId ?? '',
        store.readFiles(message),
        serverId,
        (attachmentId, { uri }) =>
          queryClient.setQueryData(queryKeys.chatMediaFile(serverId, attachmentId), uri),
      );
    }
    // Has to follow the loop, which still reads the files of these messages from the same store.
    store.settle(confirmed.map(({ clientMessageId }) => clientMessageId));
  }, [serverId, store, serverRows, confirmed, deliveries, queryClient]);
}
