/*
 * Flattens the attachments of message rows into one list, in row order and then in the order
 * within each message. Duplicates are kept.
 */
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { isViewableImage } from '#/features/files/model/viewable-image';
import type { ChatRowItem } from './chat-rows';

/** All that the image viewer pages through in a conversation. */
export function viewableImages(rows: readonly ChatRowItem[]): AttachmentSummary[] {
  const images: AttachmentSummary[] = [];
  for (const row of rows) {
    if (row.kind !== 'message' || !row.attachments) continue;
    images.push(...row.attachments.filter(isViewableImage));
  }
  return images;
}
