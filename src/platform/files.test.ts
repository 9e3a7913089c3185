/*
 * Holds `files` to its contract, together with the addresses and the digest that build on it. All
 * cases work in one folder that is made anew before each, so a listing shows just what the case
 * itself has written. Names go in through `fileAddress` and must come back unchanged from
 * `fileName` and `list`.
 */
import { beforeEach, expect, test } from 'vitest';
import { fileAddress, fileName, folderAddress, parentFolder, phoneAddress } from './file-addresses';
import { sha256OfFile } from './file-digest';
import { files } from './files';

const folder = folderAddress(files.cache, 'test');
const bytes = (...values: number[]) => new Uint8Array(values);

beforeEach(() => {
  // On the first run there is nothing to delete, which must not fail.
  files.delete(folder);
  files.createFolder(folder);
});

// The Japanese name has 124 bytes in UTF-8 but 372 characters when escaped, so a limit of 255 must
// not be applied to the escaped form.
test.each(['a b?#%.txt', 'https://x:1', `${'日本語の'.repeat(10)}/本`, '..x', 'a%2Fb', 'a∕1b'])(
  'the name %s is kept',
  (name) => {
    const address = fileAddress(folder, name);
    expect(fileName(address)).toBe(name);
    expect(parentFolder(address)).toBe(folder);
    files.writeText(address, name);
    expect(files.list(folder)).toEqual([{ name, address, isFolder: false }]);
  },
);

test('names that the phone refuses are made to fit, and names that leave the folder fail', () => {
  // 120 characters of three bytes and ".pdf" make 364 bytes. The cut has to fall between
  // characters and spare the ending.
  const long = fileName(fileAddress(folder, `${'名'.repeat(120)}.pdf`));
  expect(Buffer.byteLength(long)).toBeLessThanOrEqual(255);
  expect(long.endsWith('名.pdf')).toBe(true);
  // Half of a surrogate pair would make `encodeURIComponent` throw, so it is replaced first.
  expect(fileName(fileAddress(folder, '👍'.slice(0, 1)))).toBe('_');
  for (const name of ['', '.', '..']) expect(() => fileAddress(folder, name)).toThrow();
});

test('names that only look alike are files of their own', () => {
  // On a phone "a/b" is stored as "a∕1b", so a name that is already "a∕1b" has to become "a∕01b".
  // All are written before any is read, so that two names sharing a file would show.
  const names = ['a%2Fb', 'a/b', 'a∕0b', 'a∕1b', 'a∕b'];
  for (const name of names) files.writeText(fileAddress(folder, name), name);
  expect(names.map((name) => files.readText(fileAddress(folder, name)))).toEqual(names);
  expect(files.list(folder).map(({ name }) => name)).toEqual(expect.arrayContaining(names));
});

test('an escaped "/" in a name does not become a folder on the phone', () => {
  const onPhone = phoneAddress(fileAddress('file:///documents', 'https://x', 'messages.json'));
  expect(new URL(decodeURIComponent(onPhone)).pathname.split('/')).toHaveLength(4);
  expect(phoneAddress('content://media/document%2F1')).toBe('content://media/document%2F1');
  expect(phoneAddress('file:///picked/100%25.txt')).toBe('file:///picked/100%25.txt');
});

test('what is not there can not be read, written into or moved', async () => {
  const missing = fileAddress(folder, 'missing');
  const kept = fileAddress(folder, 'kept');
  files.writeText(kept, 'kept');
  expect(files.exists(missing)).toBe(false);
  expect(files.size(missing)).toBeNull();
  expect(files.modifiedAt(missing)).toBeNull();
  expect(() => files.readText(missing)).toThrow();
  expect(() => files.open(missing, 'write')).toThrow();
  expect(() => files.list(folderAddress(folder, 'missing'))).toThrow();
  expect(() => files.writeText(fileAddress(folder, 'missing', 'file'), '')).toThrow();
  // These failures must leave `kept` as it was, which is read back below.
  expect(() => files.move(missing, kept)).toThrow();
  await expect(files.copyAsync(missing, kept)).rejects.toThrow();
  await expect(sha256OfFile(missing)).rejects.toThrow('There is no such file.');
  // A move onto itself must not delete the file as its own target.
  files.move(kept, kept);
  expect(files.readText(kept)).toBe('kept');
  expect(() => files.delete(missing)).not.toThrow();
});

test('a move replaces the file at the new address', () => {
  const [next, current] = [fileAddress(folder, 'next'), fileAddress(folder, 'current')];
  // The longer old text would leave a tail if it were only written over.
  files.writeText(current, 'old and longer');
  files.writeText(next, 'new');
  files.move(next, current);
  expect(files.exists(next)).toBe(false);
  expect(files.readText(current)).toBe('new');
});

test('an open file is read and written at any offset', async () => {
  const file = fileAddress(folder, 'file');
  files.writeBytes(file, bytes(1, 2, 3));
  const open = files.open(file, 'write');
  // Writing at 2 replaces the 3 and makes the file four bytes long. Writing at 5 skips offset 4,
  // which is filled with 0. A read that asks for ten bytes from 4 gets the two that are left, and
  // one at the end gets none.
  open.write(2, bytes(9, 9));
  open.write(5, bytes(7));
  expect(open.read(4, 10)).toEqual(bytes(0, 7));
  expect(open.read(6, 10)).toEqual(bytes());
  open.close();
  expect(files.readBytes(file)).toEqual(bytes(1, 2, 9, 9, 0, 7));
  expect(await files.readBase64Async(file)).toBe('AQIJCQAH');
});

test('deleting a folder deletes what it holds, and no folder that only begins alike', () => {
  files.createFolder(folderAddress(folder, 'a', 'b'));
  // "ab" begins like "a", so comparing paths without the closing "/" would delete it too.
  files.createFolder(folderAddress(folder, 'ab'));
  files.writeText(fileAddress(folder, 'a', 'b', 'c'), '');
  files.delete(folderAddress(folder, 'a'));
  expect(files.exists(fileAddress(folder, 'a', 'b', 'c'))).toBe(false);
  expect(files.list(folder).map((entry) => entry.name)).toEqual(['ab']);
});

test.each([0, 3, 262_144, 700_000])('the digest of a file of %i bytes', async (size) => {
  const file = fileAddress(folder, 'file');
  // The array keeps each index modulo 256, so the bytes count from 0 to 255 over and over.
  const content = new Uint8Array(size).map((_, index) => index);
  files.writeBytes(file, content);
  const digest = await crypto.subtle.digest('SHA-256', content);
  expect(await sha256OfFile(file)).toBe(Buffer.from(digest).toString('hex'));
});
