import { textError } from '#/i18n/text-error';
import { fileAddress, folderAddress, parentFolder } from '#/platform/file-addresses';
import { sha256OfFile } from '#/platform/file-digest';
import { files } from '#/platform/files';
import { random } from '#/platform/random';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import {
  IMAGE_HEADER_BYTES,
  type ImageDimensions,
  imageDimensionsFromBytes,
} from '#/shared/pictures/image-dimensions';
import { fileSourceFromUri } from '#/team-client/files/file-source';
import type { FileSource } from '#/team-client/peer/remote-peer-types';
import { fileSegment } from './file-names';
import type { LocalAttachment } from './local-attachment';

// A message has its own copies of its files, whatever becomes of those that the user chose. Each copy
// lies in a folder of its own, so that it can keep its name.

const composerFolder = folderAddress(files.cache, 'chat-attachments');
let isEmptied = false;

/** Deletes what composers had when the app ended: nobody knows those files any more. */
export function deleteLostComposerFiles(): void {
  if (!isEmptied) deleteQuietly(composerFolder);
  isEmptied = true;
}

/** Gives the address of the new file; nothing stays behind when it can't be written. */
async function newComposerFile(
  name: string,
  write: (uri: string) => Promise<void> | void,
): Promise<string> {
  deleteLostComposerFiles();
  const folder = folderAddress(composerFolder, random.uuid());
  files.createFolder(folder);
  const uri = fileAddress(folder, fileSegment(name));
  try {
    await write(uri);
    return uri;
  } catch (error) {
    deleteComposerFile(uri);
    throw error;
  }
}

/** The phone may have deleted a file since the user chose it. What it says then is not for users. */
function checkFile(uri: string): void {
  if (!uri.startsWith('file:') || files.exists(uri)) return;
  throw textError('mobile.chat.attachment.damaged');
}

export async function copyIntoComposer(sourceUri: string, name: string): Promise<string> {
  checkFile(sourceUri);
  return newComposerFile(name, (uri) => files.copyAsync(sourceUri, uri));
}

export function writeComposerText(name: string, text: string): Promise<string> {
  return newComposerFile(name, (uri) => files.writeText(uri, text));
}

export function isComposerFile(uri: string): boolean {
  return uri.startsWith(composerFolder) && !uri.includes('/../');
}

/** Leaves any other file alone, and never fails. */
export function deleteComposerFile(uri: string): void {
  if (!isComposerFile(uri)) return;
  const folder = parentFolder(uri);
  deleteQuietly(folder === composerFolder ? uri : folder);
}

/** What the outbox needs to know of a composer file. */
export async function describeFile(
  uri: string,
  described: Pick<LocalAttachment, 'id' | 'name' | 'mimeType'>,
): Promise<LocalAttachment> {
  const { id, name, mimeType } = described;
  const { size } = fileSourceFromUri(files, uri, name, mimeType);
  const dimensions = mimeType.startsWith('image/') ? await imageDimensionsOfFile(uri, size) : null;
  const sha256 = await sha256OfFile(uri);
  return { id, name, mimeType, size, uri, sha256, ...(dimensions && { dimensions }) };
}

export async function imageDimensionsOfFile(
  uri: string,
  size: number,
): Promise<ImageDimensions | null> {
  try {
    const file = files.open(uri, 'read');
    try {
      return imageDimensionsFromBytes(file.read(0, Math.min(IMAGE_HEADER_BYTES, size)));
    } finally {
      file.close();
    }
  } catch {
    // The image is then shown without a size known beforehand.
    return null;
  }
}

export async function attachmentUploadSource(attachment: LocalAttachment): Promise<FileSource> {
  const { uri, name, mimeType, size } = attachment;
  checkFile(uri);
  const sha256 = attachment.sha256 || (await sha256OfFile(uri));
  return fileSourceFromUri(files, uri, name, mimeType, { size, sha256 });
}
