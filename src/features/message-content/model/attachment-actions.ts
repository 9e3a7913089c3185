import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { textError } from '#/i18n/text-error';
import { fileName } from '#/platform/file-addresses';
import { shareSheet } from '#/platform/share-sheet';

type FileType = Pick<AttachmentSummary, 'mimeType'>;

// Both ask the phone first: nobody waits for a download that leads nowhere.

export async function shareAttachment(
  { mimeType }: FileType,
  localFile: () => Promise<string>,
  isAwaited?: () => boolean,
): Promise<void> {
  if (!(await shareSheet.isAvailable())) {
    throw textError('mobile.chat.attachment.sharingUnavailable');
  }
  const address = await localFile();
  // The server's own name for it may be made to mislead.
  await shareSheet.shareFile({ address, mimeType, title: fileName(address), isAwaited });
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
