/*
 * Keeps files and folders in one map, keyed by the spelling that `pathOf` gives an address.
 * Whole-file writes, copies and moves go through `writeBytes`, which checks the folder and puts in
 * a new entry. An opened file changes its entry in place instead and reports that on `close`.
 * Whoever saves the entries reads them with `stored` when `changed` names a path, and puts them
 * back with `restore`; these two take the map's own keys.
 */
import { bytesToBase64 } from '#/contracts/values/base64';
import { fileAddress, fileName, folderAddress, parentFolder } from './file-addresses';
import type { Files } from './files';

/** A file, or a folder when it has no bytes. */
export type StoredEntry = { bytes: Uint8Array<ArrayBuffer> | null; modifiedAt: number };

/** Room for more bytes than the file has, so that a file written piece by piece is rarely copied. */
type MemoryFile = { buffer: Uint8Array<ArrayBuffer>; size: number; modifiedAt: number };
/**
 * The null is what marks a folder. An empty file still has a buffer, of length 0.
 */
type MemoryFolder = { buffer: null; modifiedAt: number };

type MemoryFileSystem = Pick<
  Files,
  | 'exists'
  | 'list'
  | 'size'
  | 'modifiedAt'
  | 'readText'
  | 'readBytes'
  | 'readTextAsync'
  | 'readBase64Async'
  | 'writeText'
  | 'writeBytes'
  | 'open'
  | 'createFolder'
  | 'move'
  | 'copy'
  | 'copyAsync'
  | 'delete'
> & {
  /** An entry as it is to be saved; null when there is none. */
  stored(path: string): StoredEntry | null;
  /** Brings back a saved entry. */
  restore(path: string, entry: StoredEntry): void;
};

/** One spelling for all addresses of the same place, without a "/" at the end. */
export function pathOf(address: string): string {
  const { protocol, pathname } = new URL(address);
  if (protocol !== 'file:') throw new Error('This is not the address of a file.');
  const names = pathname.split('/').filter((name) => name !== '');
  return ['file://', ...names.map((name) => encodeURIComponent(decodeURIComponent(name)))].join(
    '/',
  );
}

/**
 * A file system that behaves as a phone's does: a file needs its folder, and what isn't there can't
 * be read. `changed` hears of every path whose entry is to be saved again.
 */
export function createMemoryFiles(changed: (path: string) => void): MemoryFileSystem {
  const entries = new Map<string, MemoryFile | MemoryFolder>();

  function put(path: string, entry: MemoryFile | MemoryFolder): void {
    entries.set(path, entry);
    changed(path);
  }

  function fileAt(address: string): MemoryFile {
    const entry = entries.get(pathOf(address));
    if (!entry?.buffer) throw new Error(`There is no file "${fileName(address)}".`);
    return entry;
  }

  function writeBytes(address: string, bytes: Uint8Array): void {
    const path = pathOf(address);
    const parent = entries.get(pathOf(parentFolder(path)));
    // A missing parent gives undefined here and a file gives its bytes; only a folder gives null.
    if (parent?.buffer !== null) throw new Error(`"${fileName(address)}" has no folder.`);
    if (entries.get(path)?.buffer === null) throw new Error(`"${fileName(address)}" is a folder.`);
    // A folder's time changes when it gets a new name, not when a file in it is overwritten.
    if (!entries.has(path)) parent.modifiedAt = Date.now();
    put(path, { buffer: new Uint8Array(bytes), size: bytes.length, modifiedAt: Date.now() });
  }

  const readBytes = (address: string) => {
    const { buffer, size } = fileAt(address);
    // Leaves out the spare room behind the file's end, and gives the caller a copy.
    return buffer.slice(0, size);
  };
  const readText = (address: string) => new TextDecoder().decode(readBytes(address));

  function remove(address: string): void {
    const path = pathOf(address);
    for (const each of [...entries.keys()]) {
      if (each !== path && !each.startsWith(`${path}/`)) continue;
      entries.delete(each);
      changed(each);
    }
  }

  return {
    exists: (address) => {
      const entry = entries.get(pathOf(address));
      // The address has to fit the kind: a folder exists only with a "/" at the end, a file only
      // without.
      return entry !== undefined && (entry.buffer === null) === address.endsWith('/');
    },
    list(folder) {
      const path = pathOf(folder);
      if (entries.get(path)?.buffer !== null) throw new Error(`There is no folder "${folder}".`);
      return [...entries]
        .filter(([each]) => each !== path && parentFolder(each) === `${path}/`)
        .map(([each, { buffer }]) => {
          const name = fileName(each);
          const isFolder = buffer === null;
          return {
            name,
            isFolder,
            address: (isFolder ? folderAddress : fileAddress)(folder, name),
          };
        });
    },
    size: (address) => {
      const entry = entries.get(pathOf(address));
      return entry?.buffer ? entry.size : null;
    },
    modifiedAt: (address) => entries.get(pathOf(address))?.modifiedAt ?? null,

    readText,
    readBytes,
    // Being async, it rejects for a missing file, where `readText` throws.
    readTextAsync: async (address) => readText(address),
    readBase64Async: async (address) => bytesToBase64(readBytes(address)),
    writeText: (address, text) => writeBytes(address, new TextEncoder().encode(text)),
    writeBytes,
    open(address) {
      const file = fileAt(address);
      let written = false;
      return {
        // Stops at the file's end: with a size of 10, reading 4 bytes from 8 gives 2, and reading
        // from 12 gives none.
        read: (offset, length) => file.buffer.slice(offset, Math.min(offset + length, file.size)),
        write(offset, bytes) {
          const end = offset + bytes.length;
          if (end > file.buffer.length) {
            // Doubling keeps appends cheap: 10 bytes added to a full buffer of 100 make one of
            // 200, so the next 90 need no copy. For an empty file, twice 0 is 0 and `end` decides.
            const larger = new Uint8Array(Math.max(end, file.buffer.length * 2));
            larger.set(file.buffer);
            file.buffer = larger;
          }
          file.buffer.set(bytes, offset);
          // Writing in the middle leaves the size as it is.
          file.size = Math.max(file.size, end);
          file.modifiedAt = Date.now();
          written = true;
        },
        close() {
          // Many writes are reported once, and a second `close` reports nothing.
          if (written) changed(pathOf(address));
          written = false;
        },
      };
    },

    createFolder(folder) {
      const path = pathOf(folder);
      const names = path.slice('file:///'.length).split('/');
      for (let depth = 1; depth <= names.length; depth += 1) {
        const each = `file:///${names.slice(0, depth).join('/')}`;
        const entry = entries.get(each);
        if (entry?.buffer) throw new Error(`"${fileName(each)}" is a file.`);
        if (!entry) put(each, { buffer: null, modifiedAt: Date.now() });
      }
    },
    move(from, to) {
      // Otherwise the file would be written onto itself and then removed.
      if (pathOf(from) === pathOf(to)) return;
      // Reading fails for a folder, so only files move. The source goes last and survives a write
      // that fails.
      writeBytes(to, readBytes(from));
      remove(from);
    },
    copy: (from, to) => writeBytes(to, readBytes(from)),
    copyAsync: async (from, to) => writeBytes(to, readBytes(from)),
    delete: remove,

    stored(path) {
      const entry = entries.get(path);
      if (!entry) return null;
      const { buffer, modifiedAt } = entry;
      // A copy, so that later writes to an open file don't reach into what is being saved.
      return { bytes: buffer ? buffer.slice(0, entry.size) : null, modifiedAt };
    },
    restore(path, { bytes, modifiedAt }) {
      // Doesn't call `changed`, since the entry is saved already, and asks for no parent, so
      // entries may come in any order. The bytes are kept without a copy: the caller must not
      // change them afterwards.
      entries.set(
        path,
        bytes ? { buffer: bytes, size: bytes.length, modifiedAt } : { buffer: null, modifiedAt },
      );
    },
  };
}
