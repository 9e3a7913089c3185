import { randomUUID } from 'node:crypto';
import { mkdirSync, rmSync, truncateSync, writeFileSync } from 'node:fs';
import { basename, join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import {
  pendingShare,
  SHARES,
  type SharedThing,
  type ShareName,
  shareId,
} from '../../sample/shares';
import type { PlayModule } from '../native-side';
import type { PhoneMemory } from '../phone-memory';
import type { PhoneSystem } from '../phone-system';

/** One shared thing, as iPhones list it. */
export type SharedPayload = {
  value: string;
  shareType: 'text' | 'url' | 'image' | 'file';
  mimeType: string;
};

/** Each file lies in a folder of its own. One that is damaged has an address, and is not there. */
function placeFile(folder: string, { name, size, read }: SharedThing): string {
  const own = join(folder, randomUUID());
  mkdirSync(own, { recursive: true });
  const path = join(own, name);
  if (read || size) writeFileSync(path, read?.() ?? '');
  // It takes no room on the disk.
  if (size) truncateSync(path, size);
  return pathToFileURL(path).href;
}

function payloadsOf(name: ShareName, folder: string): SharedPayload[] {
  const { text, things }: { text: string; things: readonly SharedThing[] } = SHARES[name];
  const texts: SharedPayload[] = text
    ? [{ value: text, shareType: /^https:/.test(text) ? 'url' : 'text', mimeType: 'text/plain' }]
    : [];
  const files = things.map(
    (thing): SharedPayload => ({
      value: placeFile(folder, thing),
      shareType: thing.mime.startsWith('image/') ? 'image' : 'file',
      mimeType: thing.mime,
    }),
  );
  return [...texts, ...files];
}

type Picked = { hostId: string; agentId: string };

/** Keeps a sample for the app as the phone does, and gives the link that tells the app. */
export function receiveShare(
  system: PhoneSystem,
  memory: PhoneMemory,
  name: ShareName,
  agent?: Picked,
): string {
  if (system === 'ios') {
    memory.sharedPayloads = payloadsOf(name, join(memory.folder, 'shared', 'share-items'));
    const query = agent && new URLSearchParams({ agent: `${agent.hostId}/${agent.agentId}` });
    return ['vosel-bot://share', query].filter(Boolean).join('?');
  }
  const id = shareId(name, agent?.agentId);
  const folder = join(memory.folder, 'pending-shares', id);
  const share = pendingShare(id, (thing) => placeFile(folder, thing));
  if (share) memory.pendingShares.set(id, share);
  return `vosel-bot://share?${new URLSearchParams({ id })}`;
}

export function removeShare(memory: PhoneMemory, id: string): void {
  memory.pendingShares.delete(id);
  rmSync(join(memory.folder, 'pending-shares', id), { recursive: true, force: true });
}

/** Hands files to other apps, and on iPhones gets what they share. */
export const sharing: PlayModule = ({ memory, network }) => ({
  shareAsync: (url: string) => void memory.handedOut.push(url),
  getSharedPayloads: () => memory.sharedPayloads,
  /** Fails as a whole when a link leads nowhere. */
  getResolvedSharedPayloadsAsync: () =>
    Promise.all(
      memory.sharedPayloads.map(async (payload) => {
        if (payload.shareType !== 'url') return payload;
        const { headers } = await network.fetch(payload.value, {});
        const contentMimeType = headers.get('content-type') ?? '';
        const content = { contentUri: payload.value, contentMimeType, contentSize: -1 };
        const contentType = contentMimeType.startsWith('image/') ? 'image' : 'website';
        return { ...payload, ...content, contentType, originalName: basename(payload.value) };
      }),
    ),
  clearSharedPayloads() {
    for (const { value } of memory.sharedPayloads) {
      if (value.startsWith('file:')) rmSync(fileURLToPath(value), { force: true });
    }
    memory.sharedPayloads = [];
  },
});
