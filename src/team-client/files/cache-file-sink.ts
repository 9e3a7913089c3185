import { shortFileName } from '#/base/file-names';
import type { DownloadSink } from '../peer/remote-peer-types';
import type { LocalAddresses, LocalFile, LocalFiles } from './local-files';

type FileRecord = Parameters<DownloadSink['open']>[0];
export type DownloadedFile = FileRecord & { uri: string };

export type CacheFileSink = DownloadSink & {
  /** Null until the download is complete. */
  result(): DownloadedFile | null;
};

type Storage = { files: LocalFiles; addresses: LocalAddresses };

const DAY_MS = 86_400_000;
const NAME_LENGTH = 120;

const downloadFolder = ({ files, addresses }: Storage) =>
  addresses.folderAddress(files.cache, 'downloads');

/**
 * The name comes from a host: it must neither lead out of its folder nor be one the device refuses, nor turn itself
 * around, as a program does that wants to pass for a picture.
 */
function safeFileName(name: string): string {
  const safe = name.replace(
    /[/\\?%*:|"<>\u0000-\u001f\u007f-\u009f\u202a-\u202e\u2066-\u2069]/g,
    '_',
  );
  return safe === '' || safe === '.' || safe === '..' ? 'file' : shortFileName(safe, NAME_LENGTH);
}

/** Writes a download piece by piece into a fresh folder of the app's cache. */
export function createCacheFileSink(storage: Storage): CacheFileSink {
  const { files, addresses } = storage;
  let record: FileRecord | null = null;
  let uri: string | null = null;
  let file: LocalFile | null = null;
  let result: DownloadedFile | null = null;

  function close(): void {
    const open = file;
    file = null;
    open?.close();
  }

  return {
    async open(opened) {
      record = opened;
      const folder = addresses.folderAddress(downloadFolder(storage), crypto.randomUUID());
      files.createFolder(folder);
      const address = addresses.fileAddress(folder, safeFileName(opened.name));
      files.writeBytes(address, new Uint8Array());
      uri = address;
      file = files.open(address, 'write');
    },
    async write(offset, bytes) {
      if (file === null) throw notOpen();
      file.write(offset, bytes);
    },
    async complete() {
      close();
      if (uri === null || record === null) throw notOpen();
      result = { uri, ...record };
      return uri;
    },
    async abort() {
      const address = uri;
      uri = null;
      try {
        close();
        if (address !== null) files.delete(address);
      } catch {
        // `pruneDownloads` removes what is left.
      }
    },
    result: () => result,
  };
}

function notOpen(): Error {
  return new Error('The download is not open.');
}

/** Removes the folders of downloads that nobody wrote to for so long. */
export function pruneDownloads(storage: Storage, maxAgeMs = DAY_MS): void {
  const { files } = storage;
  try {
    const downloads = downloadFolder(storage);
    if (!files.exists(downloads)) return;
    for (const { address, isFolder } of files.list(downloads)) {
      if (!isFolder) continue;
      const times = files
        .list(address)
        .map((entry) => (entry.isFolder ? 0 : (files.modifiedAt(entry.address) ?? 0)));
      if (Date.now() - Math.max(0, ...times) > maxAgeMs) files.delete(address);
    }
  } catch {
    // Old downloads do no harm; the next start tries again.
  }
}
