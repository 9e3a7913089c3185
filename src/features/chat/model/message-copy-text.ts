/*
 * Turns a message body into plain text for copying, in a chain of three replacements: card blocks,
 * then chat tags, then attachment references.
 */
import { expandChatTagReferences } from '#/contracts/conversation/chat-tags';
import { expandAttachmentReferences } from '#/features/message-content/model/attachment-references';
import { replaceChatCardBlocks } from '#/features/message-content/model/chat-cards-markdown';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';

/** The message as its reader would write it down. */
export function messageCopyText({
  body,
  attachments = [],
}: Pick<ChatMessageRow, 'body' | 'attachments'>): string {
  // A name from here wins over the one written in the body: f1 gives new.pdf where the text still
  // says old.pdf.
  const names = new Map(attachments.map(({ id, name }) => [id, name]));
  const text = expandChatTagReferences(replaceChatCardBlocks(body));
  return expandAttachmentReferences(text, ({ attachmentId }) => names.get(attachmentId)).trim();
}
