import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { textError } from '#/i18n/text-error';
import { shareSheet } from '#/platform/share-sheet';

type FileType = Pick<AttachmentSummary, 'name' | 'mimeType'>;

// Both ask the phone first: nobody waits for a download that leads nowhere.

export async function shareAttachment(
  { name, mimeType }: FileType,
  localFile: () => Promise<string>,
  isAwaited?: () => boolean,
): Promise<void> {
  if (!(await shareSheet.isAvailable())) {
    throw textError('mobile.chat.attachment.sharingUnavailable');
  }
  await shareSheet.shareFile({ address: await localFile(), mimeType, title: name, isAwaited });
}

export async function saveAttachmentToPhotos(
  { mimeType }: FileType,
  localFile: () => Promise<string>,
): Promise<void> {
  const { photoAlbum } = await import('#/platform/photo-album');
  if (!(await photoAlbum.requestAccess())) {
    throw textError('mobile.chat.attachment.photosPermission');
  }
  await photoAlbum.add({ address: await localFile(), mimeType });
}
