import type { AvatarHue } from '#/contracts/agents/avatar-values';
import { folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { APP_GROUP_ID } from '#/platform/storage-keys';
import { deleteQuietly } from '#/shared/lib/delete-quietly';
import { type PictureSource, savePicture, savePictureInTurn } from '#/shared/pictures/save-picture';
import { renderQuobaAvatar } from '#/ui/avatars/render-quoba-avatar';
import type { LiveActivityMood } from '../model/live-activity-view';

// The pictures that the lock screen shows, also while the app does not run.

/** In pixels. */
const SIZE = 108;

/** Null where the app shares none with its extensions. */
export function pictureFolder(): string | null {
  const shared = files.sharedFolder(APP_GROUP_ID);
  return shared && folderAddress(shared, 'live-activity-avatars');
}

/** The bytes of a PNG. */
export function renderQuoba(
  seed: string,
  hue: AvatarHue | null,
  mood: LiveActivityMood,
): Uint8Array {
  return renderQuobaAvatar(seed, hue, mood === 'failed' ? 'idle' : mood, SIZE);
}

/** Gives the name of the file, or null when the phone can't keep it. One that is there stays as it is. */
export function saveAvatar(source: PictureSource): string | null {
  try {
    const folder = pictureFolder();
    if (folder === null) return null;
    savePicture(folder, source);
    return source.name;
  } catch {
    return null;
  }
}

/** The same for one of many, which nobody looks at yet. */
export async function prepareAvatar(
  source: PictureSource,
  isWanted: () => boolean,
): Promise<string | null> {
  try {
    const folder = pictureFolder();
    return folder && (await savePictureInTurn(folder, source, isWanted)) && source.name;
  } catch {
    return null;
  }
}

/** Deletes all others. */
export function removeAvatars(keep: ReadonlySet<string | null>): void {
  const folder = pictureFolder();
  if (folder === null || !files.exists(folder)) return;
  for (const { name, address } of files.list(folder)) {
    if (!keep.has(name)) deleteQuietly(address);
  }
}
