import { supportLog, supportLogValue } from '#/base/support-log';
import { shareExtension } from '#/native/share-extension';
import { fileAddress, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { APP_GROUP_ID } from '#/platform/storage-keys';
import { createHandOver } from '#/shared/lib/hand-over';
import { dovikShare } from './dovik-share';

// What the app has given to the phone's share sheet: agents as shortcuts on Android; on iOS the share extension's
// session, its directory of agents, and chats that the phone suggests.

export const shortcutPictures = (): string => folderAddress(files.cache, 'share-shortcut-avatars');

/** Null where the phone has no folder that the extension can read. */
export function extensionFiles(): { directory: string; pictures: string } | null {
  const folder = files.sharedFolder(APP_GROUP_ID);
  if (folder === null) return null;
  return {
    directory: fileAddress(folder, 'share-extension.json'),
    pictures: folderAddress(folder, 'share-extension-avatars'),
  };
}

export const hasShareExtension = (): boolean =>
  shareExtension !== null || extensionFiles() !== null;

export const shortcutList = createHandOver('Share shortcuts not saved');
export const extensionSession = createHandOver('Share extension session not saved');

type Extension = {
  /** Chats are suggested only while an account is signed in. */
  hasSession: boolean;
  /** The text of the directory as it was last written. */
  directory: string | null;
  /** By conversation id, the address of the agent's picture. */
  pictures: ReadonlyMap<string, string>;
};

const NOTHING: Extension = { hasSession: false, directory: null, pictures: new Map() };

export const extension: Extension = { ...NOTHING };

export function logFailure(failure: string, error: unknown): void {
  supportLog.add('warn', 'app', `${failure}: ${supportLogValue(error)}`);
}

/** For a step whose failure leaves the next ones to be done. */
export function tryOrLog(failure: string, step: () => void): void {
  try {
    step();
  } catch (error) {
    logFailure(failure, error);
  }
}

export function removeShareShortcuts(): void {
  shortcutList.forget();
  // Shortcuts that stay behind lead to the share screen, where nothing of their account is.
  dovikShare.removeAllShortcuts().catch(() => {});
  try {
    files.delete(shortcutPictures());
  } catch {
    // The phone empties its cache itself.
  }
}

export function resetShareExtension(): void {
  Object.assign(extension, NOTHING);
  extensionSession.forget();
  tryOrLog('Share extension data not removed', () => {
    const shared = extensionFiles();
    if (!shared) return;
    files.delete(shared.directory);
    files.delete(shared.pictures);
  });
  shareExtension
    ?.setSession(null)
    .catch((error) => logFailure('Share extension session not removed', error));
  // Those suggestions lead to the share screen too.
  shareExtension?.forget(null).catch(() => {});
}
