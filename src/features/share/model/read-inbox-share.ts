/*
 * Turns a waiting share into an InboxShare by one of two roads. Where the dovikShare bridge is
 * available, the share is looked up by its id, and phone photos among its files are made readable
 * in a folder of their own. Otherwise the payloads are taken from the incoming share, and the size
 * caps are applied here. Both roads log counts and lengths but no content, and both hand back a
 * discard function through which the caller gives up the copies.
 */
import { supportLog } from '#/base/support-log';
import { attachmentMimeTypeForName } from '#/contracts/conversation/attachment-file-types';
import type { PendingShareItem } from '#/native/dovik-share';
import { folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import { dovikShare } from './dovik-share';
import {
  discardIncomingShare,
  type IncomingFile,
  incomingShareCacheFolder,
  takeIncomingShare,
} from './incoming-share';
import { clearStoredShare, hasNewerShare, type WaitingShare } from './share-queue';
import { applyShareCaps, inferMime, shareMessageText, shortcutAgentId } from './share-rules';
import { shortcutServer } from './share-shortcuts';
import type { InboxShare, ShareItem } from './share-types';
import { isPhonePhoto, readablePhoto } from './shared-photos';

/** What waits, with copies of its files. Null where the phone does not have it any more. */
export async function readInboxShare(share: WaitingShare | null): Promise<InboxShare | null> {
  if (!share) return null;
  if (!dovikShare.available) return readPayloads(share);
  // Without an id there is nothing to ask the bridge for, so this ends in null like a share that
  // is gone.
  return share.id === null ? null : readStored(share.id);
}

async function readStored(id: string): Promise<InboxShare | null> {
  const stored = await dovikShare.getPendingShare(id);
  if (!stored) return null;
  const { text, subject = null, shortcutId = null } = stored;
  const ready = stored.items.filter(({ state }) => state === 'ready').length;
  const count = `${stored.items.length} file(s), ${ready} ready`;
  supportLog.add('info', 'app', `Share received: ${count}, text ${text.length} chars.`);
  // Named after the share's id, so that discard can delete the folder without knowing which photos
  // went into it.
  const photos = folderAddress(incomingShareCacheFolder(), id);
  const suggestedAgentId = shortcutAgentId(shortcutId);
  return {
    id,
    text: shareMessageText(text, subject),
    items: await readItems(stored.items, photos),
    suggestedAgentId,
    suggestedServerId: suggestedAgentId === null ? null : shortcutServer(),
    async discard() {
      deleteQuietly(photos);
      await clearStoredShare(id);
    },
  };
}

/** The folder is made where photos have to be converted. */
async function readItems(items: readonly PendingShareItem[], photos: string): Promise<ShareItem[]> {
  // Gathered from all items before the loop, so that a photo's new name can also be checked
  // against files that come later.
  const taken = new Set(items.map(({ name }) => name));
  const read: ShareItem[] = [];
  for (const { state, path, name, mime, size } of items) {
    // A negative size means that it is not known, and becomes null.
    const item = { state, uri: null, name, mimeType: mime, size: size >= 0 ? size : null };
    // Files that are not ready keep their place in the list but get no address; ready files other
    // than phone photos are used where they lie.
    if (state !== 'ready' || !isPhonePhoto(name)) {
      read.push({ ...item, uri: state === 'ready' ? path : null });
      continue;
    }
    files.createFolder(photos);
    const photo = await readablePhoto({ ...item, uri: path }, photos, taken);
    // A changed name may bring another extension, so the type then follows the new name; otherwise
    // the type that came with the item stays.
    const mimeType = photo.name === name ? mime : attachmentMimeTypeForName(photo.name);
    read.push({ state, mimeType, ...photo });
  }
  return read;
}

async function readPayloads(share: WaitingShare): Promise<InboxShare> {
  // The callback turns true as soon as a share with a higher number has been noted, even while
  // this one is still being taken.
  const incoming = await takeIncomingShare(() => hasNewerShare(share));
  const { text, folder } = incoming;
  const count = `${incoming.files.length} file(s)`;
  supportLog.add('info', 'app', `Share received: ${count}, text ${text.length} chars.`);
  // The verdicts are matched to the files by position, so both lists must keep the same order.
  const caps = applyShareCaps(incoming.files.map(({ size }) => size));
  return {
    id: folder,
    text,
    items: incoming.files.map((file, place) => payloadItem(file, caps[place] === 'ok')),
    ...chatOf(share.agent),
    discard: async () => discardIncomingShare(incoming),
  };
}

/**
 * A file without an address counts as unreadable even if it is also over the caps. A file that
 * does not fit loses its address, so nothing later can pick it up by mistake.
 */
function payloadItem({ uri, name, size }: IncomingFile, fits: boolean): ShareItem {
  const mimeType = inferMime(null, attachmentMimeTypeForName(name), name);
  if (uri === null) return { state: 'unreadable', uri, name, mimeType, size };
  if (!fits) return { state: 'too-large', uri: null, name, mimeType, size };
  return { state: 'ready', uri, name, mimeType, size };
}

/** Of a conversation id: a server's, "/" and an agent's. */
function chatOf(
  conversationId: string | null,
): Pick<InboxShare, 'suggestedAgentId' | 'suggestedServerId'> {
  // "studio/ada" gives the server "studio" and the agent "ada". Only the first slash divides, so
  // "a/b/c" gives "a" and "b/c". "/ada" leaves the server null, and "studio/" or null does not
  // match, which leaves both null.
  const [, serverId = null, agentId = null] = /^([^/]*)\/(.+)$/.exec(conversationId ?? '') ?? [];
  return { suggestedAgentId: agentId, suggestedServerId: serverId || null };
}
