import { Directory, File, FileMode, Paths } from 'expo-file-system';
import { fileAddress, folderAddress, nameFromPhone, phoneAddress } from './file-addresses';

export type FolderEntry = { name: string; address: string; isFolder: boolean };

export type OpenFile = {
  /** From `offset` at most `length` bytes; fewer where the file ends. */
  read(offset: number, length: number): Uint8Array<ArrayBuffer>;
  write(offset: number, bytes: Uint8Array): void;
  close(): void;
};

/**
 * The app's files by their addresses ("file:///…"), which `file-addresses` builds. The address of a
 * folder ends in "/". What can't be done fails with the phone's error.
 */
export type Files = {
  /** In a browser the files of earlier visits are there only after this; on phones at once. */
  ready: Promise<void>;
  /** A folder that stays. */
  documents: string;
  /** A folder that the phone may empty when it runs out of space. */
  cache: string;
  /** The folder shared with the app's extensions, or null where the phone has none. */
  sharedFolder(groupId: string): string | null;

  exists(address: string): boolean;
  list(folder: string): FolderEntry[];
  /** In bytes; null when there is no such file. */
  size(file: string): number | null;
  /** In milliseconds since 1970; null when there is nothing at the address or its time is unknown. */
  modifiedAt(address: string): number | null;

  readText(file: string): string;
  readBytes(file: string): Uint8Array<ArrayBuffer>;
  readTextAsync(file: string): Promise<string>;
  readBase64Async(file: string): Promise<string>;
  /** Writes replace the file. Its folder must exist. */
  writeText(file: string, text: string): void;
  writeBytes(file: string, bytes: Uint8Array): void;
  /** The file must exist. */
  open(file: string, mode: 'read' | 'write'): OpenFile;

  /** Makes missing parents too; an existing folder stays as it is. */
  createFolder(folder: string): void;
  /** Moves a file, replacing one at its new address. */
  move(from: string, to: string): void;
  /** Copies one of the app's own files, replacing one at the new address. */
  copy(from: string, to: string): void;
  /** Copies a file, also one that another app has shared, replacing one at the new address. */
  copyAsync(from: string, to: string): Promise<void>;
  /** Deletes a file, or a folder with all that it holds. Nothing happens when it doesn't exist. */
  delete(address: string): void;
  /** Fails when the disk has no room for the latest changes. Only a browser tells so late. */
  saved(): Promise<void>;

  /**
   * The address under which an image, a player or a web page can show the file. In a browser it is part
   * of the app's own origin: what came from outside may be opened as a page only in a sandboxed frame.
   */
  viewAddress(file: string, mimeType?: string): string;
};

const file = (address: string) => new File(phoneAddress(address));
const folder = (address: string) => new Directory(phoneAddress(address));
const entry = (address: string) => (address.endsWith('/') ? folder(address) : file(address));

/** Android makes a missing file, or finds nothing in a missing folder, and a move deletes its target first. */
function existing<Item extends File | Directory>(item: Item): Item {
  if (!item.exists) throw new Error('There is no such file or folder.');
  return item;
}

export const files: Files = {
  ready: Promise.resolve(),
  documents: Paths.document.uri,
  cache: Paths.cache.uri,
  sharedFolder: (groupId) => Paths.appleSharedContainers[groupId]?.uri ?? null,

  exists: (address) => entry(address).exists,
  list: (address) =>
    existing(folder(address))
      .list()
      .map((item) => {
        const isFolder = item instanceof Directory;
        const name = nameFromPhone(item.uri);
        return {
          name,
          isFolder,
          address: (isFolder ? folderAddress : fileAddress)(address, name),
        };
      }),
  size: (address) => file(address).info().size ?? null,
  modifiedAt: (address) => entry(address).info().modificationTime ?? null,

  readText: (address) => file(address).textSync(),
  readBytes: (address) => new Uint8Array(file(address).bytesSync()),
  readTextAsync: async (address) => file(address).text(),
  readBase64Async: async (address) => file(address).base64(),
  writeText: (address, text) => file(address).write(text),
  writeBytes: (address, bytes) => file(address).write(bytes),
  open(address, mode) {
    const handle = existing(file(address)).open(
      mode === 'read' ? FileMode.ReadOnly : FileMode.ReadWrite,
    );
    return {
      read(offset, length) {
        handle.offset = offset;
        return handle.readBytes(length);
      },
      write(offset, bytes) {
        handle.offset = offset;
        handle.writeBytes(bytes);
      },
      close: () => handle.close(),
    };
  },

  createFolder: (address) => folder(address).create({ intermediates: true, idempotent: true }),
  move(from, to) {
    if (from === to) return;
    existing(file(from)).moveSync(file(to), { overwrite: true });
  },
  copy(from, to) {
    if (from === to) return;
    existing(file(from)).copySync(file(to), { overwrite: true });
  },
  async copyAsync(from, to) {
    if (from === to) return;
    await existing(file(from)).copy(file(to), { overwrite: true });
  },
  delete(address) {
    const item = entry(address);
    if (item.exists) item.delete();
  },
  saved: async () => {},

  viewAddress: (address) => phoneAddress(address),
};
