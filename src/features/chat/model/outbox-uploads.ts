import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import type { PendingQueueItem } from '#/features/queue/model/queue-types';
import type { ChatUploadProgress } from './chat-types';
import type { ChatOutbox } from './use-chat-outbox';

type Outbox = Pick<ChatOutbox, 'store' | 'uploads' | 'rowOf'>;

/** The message that is on its way into the queue, as the pages of the queue show it. */
export function enqueuingItem(
  { store, uploads, rowOf }: Outbox,
  message: OutboxMessage | null,
): PendingQueueItem | null {
  if (!message) return null;
  const { clientMessageId, files, state } = message;
  const completed = uploads.get(clientMessageId)?.completed ?? 0;
  return {
    message: rowOf(message),
    // Once the server has the message, nothing is told of its files any more.
    progress: state === 'sent' ? files.length : completed,
    total: files.length,
    cancel: () => store.cancelUpload(clientMessageId),
  };
}

/** How far the files of the message are that is on its way. */
export function uploadProgress({
  store,
  sending,
  uploads,
  rowOf,
}: Outbox & Pick<ChatOutbox, 'sending'>): ChatUploadProgress | undefined {
  const upload = sending && uploads.get(sending.clientMessageId);
  if (!upload) return undefined;
  const { clientMessageId } = sending;
  return {
    ...upload,
    messageId: rowOf(sending).id,
    cancel: () => store.cancelUpload(clientMessageId),
  };
}
