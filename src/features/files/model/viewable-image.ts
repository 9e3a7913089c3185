import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { MOBILE_ATTACHMENT_BYTES } from '#/team-client/files/file-sender';

/** The server doesn't have the file yet: only the phone does. */
export function isPendingAttachment({ id }: Pick<AttachmentSummary, 'id'>): boolean {
  return id.startsWith('mobile-draft-attachment-');
}

/** A phone doesn't load larger files. */
export function isTooLarge({ size }: Pick<AttachmentSummary, 'size'>): boolean {
  return size > MOBILE_ATTACHMENT_BYTES;
}

/** Whether the image viewer can show it. */
export function isViewableImage(
  attachment: Pick<AttachmentSummary, 'id' | 'kind' | 'size'>,
): boolean {
  return attachment.kind === 'image' && !isTooLarge(attachment) && !isPendingAttachment(attachment);
}

/** Stands for a picture where there is none. Its file is never asked for. */
export const noImage = (id: string, name: string): AttachmentSummary => ({
  id,
  name,
  size: 0,
  kind: 'image',
  mimeType: 'image/png',
  previewKind: 'image',
  previewUrl: null,
});
