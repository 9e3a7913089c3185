/*
 * Runs the download sink, its pruning and the two kinds of file source against real files in a
 * temporary folder. `files` and `addresses` put Node's file calls behind the types that the code
 * under test expects, with file URLs as addresses. Each test gets a new cache folder, which is
 * deleted with its contents afterwards. `open` is a mock around the real call, so a test can count
 * openings or let one of them fail.
 */
import {
  closeSync,
  existsSync,
  mkdirSync,
  mkdtempSync,
  openSync,
  readdirSync,
  readFileSync,
  readSync,
  rmSync,
  statSync,
  utimesSync,
  writeFileSync,
  writeSync,
} from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';
import { fileURLToPath, pathToFileURL } from 'node:url';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { createCacheFileSink, pruneDownloads } from './cache-file-sink';
import { fileSourceFromBase64, fileSourceFromUri } from './file-source';
import type { LocalAddresses, LocalFiles } from './local-files';

let cache = '';
beforeEach(() => {
  cache = `${pathToFileURL(mkdtempSync(join(tmpdir(), 'files-')))}/`;
});
afterEach(() => {
  rmSync(fileURLToPath(cache), { recursive: true });
});

/**
 * Adds no separator after `folder`, which therefore has to end in "/". Encoding keeps a name that
 * holds "/" or "%" within one segment.
 */
const address = (folder: string, ...names: readonly string[]) =>
  folder + names.map(encodeURIComponent).join('/');
const addresses: LocalAddresses = {
  fileAddress: address,
  folderAddress: (folder, ...names) => `${address(folder, ...names)}/`,
};

/** The real files of this machine. */
const files = {
  // A getter, because `storage` is built once while `cache` changes before each test; a plain
  // property would keep the value from loading time.
  get cache() {
    return cache;
  },
  exists: (uri) => existsSync(fileURLToPath(uri)),
  list: (folder) =>
    readdirSync(fileURLToPath(folder), { withFileTypes: true }).map((entry) => {
      const isFolder = entry.isDirectory();
      // The closing "/" lets a listed folder be passed straight back to `list` or `address`.
      return { isFolder, address: address(folder, entry.name) + (isFolder ? '/' : '') };
    }),
  size: (uri) => statSync(fileURLToPath(uri)).size,
  modifiedAt: (uri) => statSync(fileURLToPath(uri)).mtimeMs,
  writeBytes: (uri, bytes) => writeFileSync(fileURLToPath(uri), bytes),
  open: vi.fn<LocalFiles['open']>((uri, mode) => {
    // 'r+' neither creates nor empties a file, so whoever opens one for writing must have created
    // it first.
    const file = openSync(fileURLToPath(uri), mode === 'read' ? 'r' : 'r+');
    return {
      read(offset, length) {
        const bytes = new Uint8Array(length);
        // Cuts the buffer to what was really read: 4 bytes asked from offset 8 of a 10-byte file
        // give 2.
        return bytes.subarray(0, readSync(file, bytes, 0, length, offset));
      },
      write: (offset, bytes) => void writeSync(file, bytes, 0, bytes.length, offset),
      close: () => closeSync(file),
    };
  }),
  createFolder: (folder) => void mkdirSync(fileURLToPath(folder), { recursive: true }),
  delete: (uri) => rmSync(fileURLToPath(uri), { recursive: true }),
} satisfies LocalFiles;

const storage = { files, addresses };
const record = { name: 'a.txt', mimeType: 'text/plain', size: 5 };
const bytes = (text: string) => new TextEncoder().encode(text);

test('a file is read piece by piece, in the order asked, and closed at its end', async () => {
  const uri = address(cache, 'digits');
  files.writeBytes(uri, bytes('0123456789'));
  const source = fileSourceFromUri(files, uri, 'digits', 'text/plain', { maxBytes: 20 });
  expect(source).toMatchObject({ size: 10, maxBytes: 20 });
  // All three reads are asked for before any is awaited. The second one reaches the end and closes
  // the file, so the third has to open it again: two openings in all.
  const pieces = await Promise.all([source.read(0, 3), source.read(8, 4), source.read(2, 1)]);
  expect(pieces.map((piece) => new TextDecoder().decode(piece))).toEqual(['012', '89', '2']);
  expect(files.open).toHaveBeenCalledTimes(2);

  files.open.mockImplementationOnce(() => {
    throw new Error('Locked.');
  });
  // Reads the last byte and so closes the file again, which makes the next read the one that meets
  // the failing `open`. The read after that succeeds, so a failed opening is not remembered.
  await source.read(9, 1);
  await expect(source.read(0, 1)).rejects.toThrow('Locked.');
  expect(await source.read(0, 1)).toEqual(bytes('0'));
});

test('base64 is read as the bytes that it stands for', async () => {
  const source = fileSourceFromBase64({ name: 'a', mimeType: 'text/plain', base64: 'aGVsbG8=' });
  expect(source.size).toBe(5);
  expect(await source.read(3, 10)).toEqual(bytes('lo'));
  expect(() => fileSourceFromBase64({ name: 'a', mimeType: '', base64: '!' })).toThrow();
});

// The cut keeps the extension: 116 letters and ".pdf" make 120 characters. In the last case the
// bytes decide: 83 signs of 3 bytes and ".pdf" are 253, while one more sign would make 256.
test.each([
  ['a.txt', 'a.txt'],
  ['../a:b.txt', '.._a_b.txt'],
  ['..', 'file'],
  ['', 'file'],
  ['bill\u202efdp.exe', 'bill_fdp.exe'],
  ['a'.repeat(200), 'a'.repeat(120)],
  [`${'a'.repeat(200)}.pdf`, `${'a'.repeat(116)}.pdf`],
  // 255 bytes, more than which no phone takes.
  [`${'名'.repeat(110)}.pdf`, `${'名'.repeat(83)}.pdf`],
])('a download named %j is kept as %j', async (name, stored) => {
  const sink = createCacheFileSink(storage);
  await sink.open({ ...record, name });
  // The end is written before the beginning, so each piece must land at its own offset.
  await sink.write(3, bytes('lo'));
  await sink.write(0, bytes('hel'));
  const uri = await sink.complete();
  expect(uri.startsWith(`${cache}downloads/`)).toBe(true);
  expect(uri.slice(uri.lastIndexOf('/') + 1)).toBe(encodeURIComponent(stored));
  expect(readFileSync(fileURLToPath(uri), 'utf8')).toBe('hello');
  // The result keeps the name as it was sent; only the address holds the changed one.
  expect(sink.result()).toEqual({ ...record, name, uri });
  await expect(sink.write(0, bytes('x'))).rejects.toThrow('The download is not open.');
});

test('an aborted download leaves no file and no result', async () => {
  const sink = createCacheFileSink(storage);
  await expect(sink.complete()).rejects.toThrow('The download is not open.');
  await sink.open(record);
  await sink.abort();
  expect(sink.result()).toBeNull();
  // The folder made for the download may stay, but must be empty. Without any folder this passes
  // undefined on, and the check fails.
  const [folder] = files.list(`${cache}downloads/`);
  expect(folder && files.list(folder.address)).toEqual([]);
});

test('only old downloads are removed', async () => {
  // The cache is new here, so pruning has to cope with a missing downloads folder.
  pruneDownloads(storage);
  const HOUR_S = 3600;
  let kept = '';
  for (const hours of [1, 25]) {
    const sink = createCacheFileSink(storage);
    await sink.open(record);
    const uri = await sink.complete();
    const time = Date.now() / 1000 - hours * HOUR_S;
    // Only the file is made older, not its folder, so a fresh folder must not save an old file.
    utimesSync(fileURLToPath(uri), time, time);
    if (hours === 1) kept = uri;
  }
  files.createFolder(`${cache}downloads/empty/`);
  pruneDownloads(storage);
  const folders = files.list(`${cache}downloads/`);
  expect(folders.flatMap((folder) => files.list(folder.address))).toEqual([
    { isFolder: false, address: kept },
  ]);
  // The folder of the old file and the empty one are gone too, not just the file.
  expect(folders).toHaveLength(1);
});
