import { attachmentFileExtension } from '#/contracts/conversation/attachment-file-types';
import { fileAddress, fileName, folderAddress, parentFolder } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { random } from '#/platform/random';
import { type LinkedPicture, type SharePayload, sharePayloads } from '#/platform/share-payloads';
import { APP_GROUP_ID } from '#/platform/storage-keys';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import { pause } from '#/shared/lib/pause';
import { MOBILE_ATTACHMENT_BYTES } from '#/team-client/files/file-sender';
import { dovikShare } from './dovik-share';
import { concreteMime, extensionForMime, sanitizeShareName, uniqueShareName } from './share-rules';
import { readablePhoto, type SharedFile } from './shared-photos';

// iPhones hand over what was shared as a list of payloads. The app takes it into a folder of its own.

/** The share extension puts files into folders in this one. */
const EXTENSION_FOLDER = 'share-items';
const PICTURE_TYPES = /^image\/(jpeg|png|gif|webp|avif|heic|heif)$/;
/** The link itself is worth sending where its server takes longer to say what it leads to. */
const LINK_PATIENCE_MS = 5000;

/** Without an address, the phone could not hand it over. */
export type IncomingFile = Omit<SharedFile, 'uri'> & { uri: string | null };

export type IncomingShare = {
  text: string;
  files: readonly IncomingFile[];
  /** Holds the files until the share is discarded. */
  folder: string;
};

export const incomingShareCacheFolder = (): string => folderAddress(files.cache, 'incoming-share');

/** What the share extension has left; null on phones without one. */
export function shareItemsFolder(): string | null {
  const shared = dovikShare.available ? null : files.sharedFolder(APP_GROUP_ID);
  return shared && folderAddress(shared, EXTENSION_FOLDER);
}

function waitingPayloads(): SharePayload[] {
  try {
    return sharePayloads.list();
  } catch {
    return [];
  }
}

function clearPayloads(): void {
  try {
    sharePayloads.clear();
  } catch {
    // The next share replaces them.
  }
}

/** Any other address is that of a file in another app, which may only be read. */
const isCopy = (address: string) => address.startsWith('file:');

const fileSources = (payloads: readonly SharePayload[]) =>
  payloads.filter(({ kind }) => kind === 'file').map(({ value }) => value);

/** The folders of the extension in which these files lie. */
function extensionFolders(sources: readonly string[]): Set<string> {
  const folders = sources.map(parentFolder);
  return new Set(
    folders.filter((folder) => parentFolder(folder).endsWith(`/${EXTENSION_FOLDER}/`)),
  );
}

export const hasIncomingShare = (): boolean => waitingPayloads().length > 0;

/** The folders of files that still wait, which no sweep may take. */
export const waitingShareFolders = (): string[] =>
  Array.from(extensionFolders(fileSources(waitingPayloads())), fileName);

export function discardWaitingShare(): void {
  const sources = fileSources(waitingPayloads()).filter(isCopy);
  clearPayloads();
  for (const address of [...sources, ...extensionFolders(sources)]) deleteQuietly(address);
}

export const discardIncomingShare = ({ folder }: Pick<IncomingShare, 'folder'>): void =>
  deleteQuietly(folder);

/** Takes all that waits. A newer share may come meanwhile: its payloads stay for whoever takes it. */
export async function takeIncomingShare(hasNewer: () => boolean): Promise<IncomingShare> {
  const payloads = waitingPayloads();
  const sources = fileSources(payloads);
  const folder = folderAddress(incomingShareCacheFolder(), random.uuid());
  files.createFolder(folder);
  const taken = new Set<string>();
  const shared: IncomingFile[] = [];
  for (const source of sources) shared.push(await takeFile(source, folder, taken));
  for (const emptied of extensionFolders(sources)) deleteQuietly(emptied);
  const pictures = await takeLinkedPictures(payloads, folder, taken);
  // This deletes the files of every share, so it comes last.
  const isUnchanged = JSON.stringify(waitingPayloads()) === JSON.stringify(payloads);
  if (isUnchanged && !hasNewer()) clearPayloads();
  return {
    text: textOf(payloads.filter(({ value }) => !pictures.has(value))),
    files: [...shared, ...pictures.values()],
    folder,
  };
}

function textOf(payloads: readonly SharePayload[]): string {
  const texts = payloads.filter(({ kind }) => kind !== 'file').map(({ value }) => value.trim());
  return [...new Set(texts)].filter(Boolean).join('\n');
}

function nameOf(address: string): string {
  try {
    return fileName(address);
  } catch {
    return address.slice(address.lastIndexOf('/') + 1);
  }
}

async function bring(source: string, uri: string): Promise<void> {
  if (isCopy(source)) {
    try {
      files.move(source, uri);
      return;
    } catch {
      // It may still be read.
    }
  }
  await files.copyAsync(source, uri);
}

async function takeFile(source: string, folder: string, taken: Set<string>): Promise<IncomingFile> {
  const name = uniqueShareName(sanitizeShareName(nameOf(source)), taken);
  taken.add(name);
  const uri = fileAddress(folder, name);
  try {
    await bring(source, uri);
    return await readablePhoto({ uri, name, size: files.size(uri) }, folder, taken);
  } catch {
    return { uri: null, name, size: null };
  }
}

const isSmallPicture = ({ mimeType, size }: LinkedPicture) =>
  PICTURE_TYPES.test(concreteMime(mimeType) ?? '') && (size ?? -1) <= MOBILE_ATTACHMENT_BYTES;

/** The pictures to which shared links lead, by their links. Where that fails, the link stays a text. */
async function takeLinkedPictures(
  payloads: readonly SharePayload[],
  folder: string,
  taken: Set<string>,
): Promise<Map<string, SharedFile>> {
  const pictures = new Map<string, SharedFile>();
  const links = new Set(payloads.filter(({ kind }) => kind === 'link').map(({ value }) => value));
  if (links.size === 0) return pictures;
  const found = await Promise.race([
    sharePayloads.linkedPictures().catch(() => []),
    pause(LINK_PATIENCE_MS).then(() => []),
  ]);
  for (const picture of found) {
    if (!links.delete(picture.link) || !isSmallPicture(picture)) continue;
    const name = uniqueShareName(sanitizeShareName(pictureName(picture)), taken);
    const uri = fileAddress(folder, name);
    try {
      await sharePayloads.download(picture.address, uri, MOBILE_ATTACHMENT_BYTES);
    } catch {
      continue;
    }
    taken.add(name);
    const file = { uri, name, size: files.size(uri) };
    pictures.set(picture.link, await readablePhoto(file, folder, taken));
  }
  return pictures;
}

/** The server's own name for the picture, with the extension of what it is. */
function pictureName({ name, mimeType }: LinkedPicture): string {
  const plain = name.replace(/[/\\]/g, '_');
  const extension = extensionForMime(mimeType) ?? '';
  const own = attachmentFileExtension(plain);
  if (own === extension || (own === 'jpeg' && extension === 'jpg')) return plain;
  return `${plain.replace(/\.[^.]*$/, '') || 'image'}.${extension}`;
}
