import {
  AVATAR_MIME_TYPES,
  avatarFileExtension,
  isAvatarMimeType,
} from '#/contracts/agents/avatar-images';
import { remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import { base64ToBytes } from '#/contracts/values/base64';
import { fileAddress, fileName, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { deleteQuietly } from '#/shared/lib/delete-quietly';

// The photos of agents, in a folder for each server and agent. The address that a server gives for a photo
// carries its version, which tells whether the file is still the right one.

const MAX_BYTES = 20 * 1024 * 1024;

const DATA_ADDRESS = /^data:([a-z/]+);base64,(.+)$/;
const PLAIN_NAME = /^[A-Za-z0-9_-][A-Za-z0-9._-]{0,127}$/;

const root = () => folderAddress(files.cache, 'agent-avatars-v1');
const agentFolder = (serverId: string, agentId: string) =>
  folderAddress(root(), nameFor(serverId), nameFor(agentId));

/** What is no plain name gets the fingerprint of the whole, so that no two ids share a folder. */
function nameFor(text: string): string {
  if (PLAIN_NAME.test(text)) return text;
  const readable = text
    .slice(0, 64)
    .replace(/[^A-Za-z0-9._-]/g, '_')
    .replace(/^\.+/, '_');
  return `${readable}~${remoteHostFingerprint(text)}`;
}

/** Null for an address without a version: its photo may change unseen, and is not kept. */
function versionOf(avatarUrl: string): string | null {
  return new URL(avatarUrl).searchParams.get('v') || null;
}

/** The address of the photo on the phone; null when it has to be fetched. */
export function savedAgentAvatar(
  serverId: string,
  agentId: string,
  avatarUrl: string,
): string | null {
  try {
    const version = versionOf(avatarUrl);
    if (version === null) return null;
    const folder = agentFolder(serverId, agentId);
    const addresses = AVATAR_MIME_TYPES.map((type) =>
      fileAddress(folder, `${nameFor(version)}.${avatarFileExtension(type)}`),
    );
    return addresses.find((address) => files.exists(address)) ?? null;
  } catch {
    return null;
  }
}

/** Gives the address to show the photo from: that of the saved file, or else the photo's own. */
export function saveAgentAvatar(
  serverId: string,
  agentId: string,
  avatarUrl: string,
  dataUrl: string,
): string {
  const version = versionOf(avatarUrl);
  const [, type, base64 = ''] = DATA_ADDRESS.exec(dataUrl) ?? [];
  if (version === null || !isAvatarMimeType(type)) return dataUrl;
  try {
    const folder = agentFolder(serverId, agentId);
    const address = fileAddress(folder, `${nameFor(version)}.${avatarFileExtension(type)}`);
    // A browser would take a file that is written anew from the screens that show it.
    if (files.exists(address)) return address;
    const bytes = base64ToBytes(base64);
    files.createFolder(folder);
    files.writeBytes(`${address}.tmp`, bytes);
    files.move(`${address}.tmp`, address);
    for (const entry of files.list(folder)) {
      if (entry.address !== address) files.delete(entry.address);
    }
    makeRoom(bytes.length);
    return address;
  } catch {
    return dataUrl;
  }
}

/** At least what the cache holds; null until it is counted. Counting looks at every file. */
let cachedBytes: number | null = null;

function makeRoom(added: number): void {
  cachedBytes = cachedBytes === null ? null : cachedBytes + added;
  if (cachedBytes !== null && cachedBytes <= MAX_BYTES) return;
  const photos = filesBelow(root())
    .map((address) => ({
      address,
      size: files.size(address) ?? 0,
      modifiedAt: files.modifiedAt(address) ?? 0,
    }))
    .sort((a, b) => a.modifiedAt - b.modifiedAt);
  let total = photos.reduce((sum, { size }) => sum + size, 0);
  for (const { address, size } of photos) {
    if (total <= MAX_BYTES) break;
    files.delete(address);
    total -= size;
  }
  cachedBytes = total;
}

function filesBelow(folder: string): string[] {
  return files
    .list(folder)
    .flatMap(({ address, isFolder }) => (isFolder ? filesBelow(address) : [address]));
}

/** For what cannot open the phone's files. */
export async function agentAvatarDataUrl(address: string): Promise<string> {
  if (address.startsWith('data:')) return address;
  const name = fileName(address);
  const type = AVATAR_MIME_TYPES.find((each) => name.endsWith(`.${avatarFileExtension(each)}`));
  if (type === undefined) throw new Error('The agent avatar has an unknown type.');
  return `data:${type};base64,${await files.readBase64Async(address)}`;
}

export function deleteServerAvatars(serverId: string): void {
  deleteQuietly(folderAddress(root(), nameFor(serverId)));
}

export function deleteAgentAvatars(): void {
  deleteQuietly(root());
}
