import { supportLog } from '#/base/support-log';
import { ONLINE_UPLOAD_FOLDER } from '#/features/files/api/online-upload';
import { folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { dovikShare } from './dovik-share';
import { incomingShareCacheFolder, shareItemsFolder, waitingShareFolders } from './incoming-share';
import { sharesToDelete } from './share-cleanup';
import { useShareQueue } from './share-queue';
import { SHARE_MAX_AGE_MS } from './share-rules';

type Sweep = {
  /** Also those that are new. */
  all?: boolean;
  keep?: ReadonlySet<string>;
};

const FOLDERS: readonly (() => string | null)[] = [
  shareItemsFolder,
  incomingShareCacheFolder,
  () => folderAddress(files.cache, ONLINE_UPLOAD_FOLDER),
];

/** The names under which the share that waits for its user is kept. */
export function pendingShareFolders(): Set<string> {
  const { pending } = useShareQueue.getState().queue;
  if (!pending) return new Set();
  return new Set(pending.id === null ? waitingShareFolders() : [pending.id]);
}

/** Deletes what shares and uploads have left behind. It never fails: the next sweep takes what stays. */
export async function sweepShareCopies({ all = false, keep = new Set() }: Sweep = {}) {
  const maxAgeMs = all ? 0 : SHARE_MAX_AGE_MS;
  let count = await dovikShare.sweepShares(maxAgeMs, [...keep]).catch(() => 0);
  for (const folderOf of FOLDERS) {
    try {
      const folder = folderOf();
      if (folder === null || !files.exists(folder)) continue;
      const entries = files.list(folder);
      const copies = entries.map(({ name, address }) => ({
        name,
        modifiedAt: files.modifiedAt(address),
      }));
      const old = new Set(sharesToDelete(copies, { now: Date.now(), keep, maxAgeMs }));
      for (const { name, address } of entries) {
        if (!old.has(name)) continue;
        files.delete(address);
        count += 1;
      }
    } catch {
      // The other folders are swept all the same.
    }
  }
  if (count > 0) supportLog.add('info', 'app', `Share sweep removed ${count} old share copies.`);
}
