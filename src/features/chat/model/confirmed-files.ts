import { type KeptFile, keepSentFile, type SentFile } from '#/features/files/model/media-files';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';

/** Whether the server's copy of a sent message is among the rows; its files are then kept. */
export function retainConfirmedAttachments(
  rows: readonly ChatRowItem[],
  messageId: string,
  sentFiles: readonly SentFile[],
  serverId: string,
  keep: (attachmentId: string, file: KeptFile) => void,
): boolean {
  const row = rows.find(({ id }) => id === messageId);
  if (row?.kind !== 'message') return false;
  for (const [index, attachment] of (row.attachments ?? []).entries()) {
    const sent = sentFiles[index];
    const kept = sent && keepSentFile(serverId, attachment, sent);
    if (kept) keep(attachment.id, kept);
  }
  return true;
}
