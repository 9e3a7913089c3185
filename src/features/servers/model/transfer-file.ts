import { currentText } from '#/i18n/text-bundle';
import { textError } from '#/i18n/text-error';
import { documentPicker } from '#/platform/document-picker';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import type { PickedFile } from '#/platform/picked-file';
import { random } from '#/platform/random';
import { shareSheet } from '#/platform/share-sheet';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import { sourceText } from '#/source-texts/source-text';
import { fileSourceFromUri } from '#/team-client/files/file-source';
import type { FileSource } from '#/team-client/peer/remote-peer-types';

const ZIP = 'application/zip';
/** Some phones know an archive only by one of the others. */
const ZIP_TYPES = [ZIP, 'application/x-zip-compressed', 'application/octet-stream'];

export type ZipUpload = {
  /** Read piece by piece while it is sent: an archive may be larger than what the phone can hold. */
  file: FileSource;
  /** Deletes the phone's copy. To be called once the upload has ended, whichever way. */
  release(): void;
};

/**
 * Lets the user pick a zip archive; null after a change of mind. What is no archive, or larger than `maxBytes`,
 * fails with an English text that `errorMessage` translates.
 */
export async function pickZipUpload(maxBytes: number, tooLarge: string): Promise<ZipUpload | null> {
  const [picked] = await documentPicker.pick({ multiple: false, types: ZIP_TYPES });
  if (!picked) return null;
  const { uri, name } = picked;
  try {
    const size = picked.size ?? files.size(uri) ?? 0;
    if (!name.toLowerCase().endsWith('.zip') || size === 0) {
      throw new Error(sourceText('error.import.chooseZip'));
    }
    if (size > maxBytes) throw new Error(tooLarge);
    const copy = await fileOf(picked);
    return {
      file: fileSourceFromUri(files, copy, name, ZIP, { size }),
      release: () => deleteQuietly(copy),
    };
  } catch (error) {
    deleteQuietly(uri);
    throw error;
  }
}

/** A browser gives the page's own address of what was picked, which can't be read piece by piece. */
async function fileOf({ uri }: PickedFile): Promise<string> {
  if (uri.startsWith('file:')) return uri;
  const copy = fileAddress(files.cache, `${random.uuid()}.zip`);
  await files.copyAsync(uri, copy);
  deleteQuietly(uri);
  return copy;
}

export type KeptFile = { uri: string; release(): void };

/** Keeps a downloaded archive until it is released. */
export const keepTransferFile = ({ uri }: { uri: string }): KeptFile => ({
  uri,
  release: () => deleteQuietly(uri),
});

/** Settles once the phone's share sheet is closed. It opens only while the user still waits for it. */
export async function shareTransferFile(address: string, isAwaited?: () => boolean): Promise<void> {
  if (!(await shareSheet.isAvailable())) {
    throw textError('mobile.server.transfer.sharingUnavailable');
  }
  await shareSheet.shareFile({
    address,
    mimeType: ZIP,
    typeIdentifier: 'public.zip-archive',
    title: currentText().t('mobile.server.transfer.export'),
    isAwaited,
  });
}
