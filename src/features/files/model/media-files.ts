import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import { fileAddress, folderAddress, parentFolder } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import { mediaFileName } from './file-names';
import { rememberImageDimensions } from './image-size-cache';
import type { LocalAttachment } from './local-attachment';

// The phone's copies of attachments that servers have. They last until the app starts again.

/** A file under the server's name and type, as the chat can show it. */
export type KeptFile = { uri: string; name: string; mimeType: string; size: number };

type NamedAttachment = Pick<AttachmentSummary, 'id' | 'name' | 'mimeType'>;

export type SentFile = Pick<LocalAttachment, 'uri' | 'size' | 'dimensions'>;

const mediaFolder = folderAddress(files.cache, 'chat-media');

const MEDIA_FOLDERS = ['chat-media', 'chat-videos'];
let isEmptied = false;

function deleteFolders(names: readonly string[]): void {
  for (const name of names) deleteQuietly(folderAddress(files.cache, name));
}

/** Deletes all that servers have sent as files. */
export function deleteReceivedFiles(): void {
  deleteFolders([...MEDIA_FOLDERS, 'downloads']);
}

/** Where the copy of an attachment belongs; there may be none yet. */
export function mediaFile(serverId: string, attachment: NamedAttachment): string {
  if (!isEmptied) deleteFolders(MEDIA_FOLDERS);
  isEmptied = true;
  return fileAddress(mediaFolder, serverId, attachment.id, mediaFileName(attachment));
}

/** Moves a download, or a file that only a message held, to its place as an attachment. */
export function moveToMedia(from: string, uri: string): void {
  files.createFolder(parentFolder(uri));
  files.move(from, uri);
}

/** Keeps the phone's own copy of a file that a server now has; null when there is none to keep. */
export function keepSentFile(
  serverId: string,
  attachment: NamedAttachment,
  local: SentFile,
): KeptFile | null {
  // Its picture keeps the frame in which it was sent.
  if (local.dimensions) rememberImageDimensions(serverId, attachment.id, local.dimensions);
  try {
    if (!files.exists(local.uri)) return null;
    const uri = mediaFile(serverId, attachment);
    moveToMedia(local.uri, uri);
    return { uri, name: attachment.name, mimeType: attachment.mimeType, size: local.size };
  } catch {
    // It is downloaded when it is to be shown.
    return null;
  }
}
