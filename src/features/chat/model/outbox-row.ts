/*
 * Gives a message from the outbox the shape of a chat row, files included, so that a list can draw
 * it like the server's rows. The row carries no createdAt, so whoever orders or compares rows by
 * time must cope without one.
 */
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import { outboxRowId } from '#/features/outbox/model/outbox-messages';
import type { OutboxFile, OutboxMessage } from '#/features/outbox/model/outbox-types';

/** The optimistic row of an unsent message: it stands in the chat until the server's own comes. */
export function outboxChatMessage(
  message: OutboxMessage,
  previewUri: (file: OutboxFile) => string | null,
): ChatMessageRow {
  const attachmentOf = (file: OutboxFile): AttachmentSummary => {
    const { id, name, mimeType, size } = file;
    // The kind and the preview both hang on this: previewUri is asked for images alone, and may
    // still give null.
    const isImage = mimeType.startsWith('image/');
    return {
      id,
      name,
      mimeType,
      size,
      kind: isImage ? 'image' : 'file',
      previewKind: 'none',
      previewUrl: isImage ? previewUri(file) : null,
    };
  };
  return {
    id: outboxRowId(message),
    kind: 'message',
    author: 'user',
    body: message.text,
    streaming: false,
    replyToMessageId: message.replyToMessageId,
    attachments: message.files.map(attachmentOf),
  };
}
