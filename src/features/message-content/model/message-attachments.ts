import { playableMediaKind } from '#/contracts/conversation/attachment-file-types';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import {
  isPendingAttachment,
  isTooLarge,
  isViewableImage,
} from '#/features/files/model/viewable-image';
import type { MessageFilesProps } from './content-types';

export type MessageAttachments = {
  /** The picture that the agent created, once there is one. */
  generated?: AttachmentSummary;
  /** Shown together; two at least. */
  gallery: readonly AttachmentSummary[];
  single: readonly AttachmentSummary[];
};

/** Sorts what a message carries by the views that show it. */
export function sortAttachments({
  message,
  mine,
  upload,
}: Pick<MessageFilesProps, 'message' | 'mine' | 'upload'>): MessageAttachments {
  const all = message.attachments ?? [];
  const [generated] = message.imageGeneration ? all : [];
  const others = generated ? all.slice(1) : all;
  const images = mine || upload ? [] : others.filter(isViewableImage);
  return images.length < 2
    ? { generated, gallery: [], single: others }
    : { generated, gallery: images, single: others.filter((each) => !isViewableImage(each)) };
}

export type AttachmentView = 'audio' | 'file' | 'image' | 'video';

/** How one attachment is shown: as a plain file as long as the server doesn't have it, or if it is too large. */
export function attachmentView(
  attachment: AttachmentSummary,
  isUploading: boolean,
): AttachmentView {
  if (isTooLarge(attachment)) return 'file';
  const media = playableMediaKind(attachment.mimeType);
  if (media && !isUploading && !isPendingAttachment(attachment)) return media;
  return attachment.kind;
}

/** The share of one file that has been sent, of files that are sent one after another. */
export function uploadProgressAt(index: number, completed: number, current: number): number {
  if (index !== completed) return index < completed ? 1 : 0;
  return Math.min(1, Math.max(0, current));
}
