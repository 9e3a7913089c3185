/*
 * Runs the CSV reader on files written to the cache, with the picker replaced. Whatever the
 * outcome, each case also checks that the copy is gone.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { documentPicker } from '#/platform/document-picker';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { readPickedCsv } from './read-picked-csv';

afterEach(() => vi.restoreAllMocks());

/**
 * Written out instead of imported: the cases exactly at the limit and one letter above it fail if
 * the contract's limit changes.
 */
const LIMIT = 262_144;

/** The copy that the phone makes of what the user picks. */
function picks(text: string): string {
  const uri = fileAddress(files.cache, 'logins.csv');
  files.writeText(uri, text);
  // No size is given, so the reader has to ask `files` for it.
  vi.spyOn(documentPicker, 'pick').mockResolvedValue([{ uri, name: 'logins.csv' }]);
  return uri;
}

// The letter takes three bytes in UTF-8, so with the mark the largest file has exactly 3 × 262,144
// + 3 bytes.
test.each([
  ['an empty file', '', ''],
  ['a file with a mark before its first name', '\uFEFFurl,password', 'url,password'],
  ['the largest file in the longest letters', `\uFEFF${'界'.repeat(LIMIT)}`, '界'.repeat(LIMIT)],
])('%s is read, and its copy goes', async (_, text, csv) => {
  const uri = picks(text);
  expect(await readPickedCsv('Studio')).toBe(csv);
  expect(files.exists(uri)).toBe(false);
});

// The first file passes the check of bytes and is refused by its length after one read; the second
// is one byte over and is never read.
test.each([
  ['one letter too many', 'a'.repeat(LIMIT + 1), 1],
  ['a file that can’t fit', 'a'.repeat(3 * LIMIT + 4), 0],
])('%s is refused, and the copy goes', async (_, text, reads) => {
  const uri = picks(text);
  const read = vi.spyOn(files, 'readTextAsync');
  await expect(readPickedCsv('Studio')).rejects.toThrow('too large for Studio');
  expect(read).toHaveBeenCalledTimes(reads);
  expect(files.exists(uri)).toBe(false);
});

test('a file in other letters than UTF-8 is refused, for its passwords would be damaged', async () => {
  const uri = picks('');
  // One byte a letter, so ü becomes 0xFC, which is not valid UTF-8 and is decoded to the
  // replacement character.
  files.writeBytes(
    uri,
    Uint8Array.from('jürgen,Größe9', (letter) => letter.charCodeAt(0)),
  );
  await expect(readPickedCsv('Studio')).rejects.toThrow('CSV UTF-8');
  expect(files.exists(uri)).toBe(false);
});

test('a file that can’t be read says so, and its copy goes', async () => {
  const uri = picks('url,password');
  // The expected sentence shows that the error with the path is replaced, not passed on.
  vi.spyOn(files, 'readTextAsync').mockRejectedValue(new Error('/private/logins.csv'));
  await expect(readPickedCsv('Studio')).rejects.toThrow('Could not read this file.');
  expect(files.exists(uri)).toBe(false);
});
