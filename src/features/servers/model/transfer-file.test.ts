/*
 * Runs the picking of an archive against the `files` module, with the picker and the share sheet
 * replaced by spies. `picks` writes an entry into the cache and lets the picker answer with it, so
 * a test can then ask `files` whether the copy is gone. The spies sit on shared objects, which is
 * why they are taken back after each test.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { documentPicker } from '#/platform/document-picker';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { shareSheet } from '#/platform/share-sheet';
import { pickZipUpload, shareTransferFile } from './transfer-file';

afterEach(() => vi.restoreAllMocks());

/** The copy that the phone makes of what the user picks. */
function picks(name: string, size: number): string {
  const uri = fileAddress(files.cache, name);
  files.writeBytes(uri, new Uint8Array(size));
  // No size is given, so `pickZipUpload` has to ask `files.size`.
  vi.spyOn(documentPicker, 'pick').mockResolvedValue([{ uri, name }]);
  return uri;
}

test('an archive of the largest size is sent piece by piece, and its copy goes afterwards', async () => {
  const uri = picks('Studio.ZIP', 10);
  const upload = await pickZipUpload(10, 'Too large.');
  expect(upload?.file).toMatchObject({ name: 'Studio.ZIP', mimeType: 'application/zip', size: 10 });
  // From byte 8 of 10 two are left, though 100 are asked for.
  expect(await upload?.file.read(8, 100)).toHaveLength(2);
  upload?.release();
  // A second release must not throw.
  upload?.release();
  expect(files.exists(uri)).toBe(false);
});

test.each([
  ['no archive', 'notes.txt', 10, 'Choose a ZIP file that is not empty.'],
  ['an empty one', 'empty.zip', 0, 'Choose a ZIP file that is not empty.'],
  ['one that is too large', 'large.zip', 11, 'Too large.'],
])('%s is refused, and nothing stays behind', async (_, name, size, message) => {
  const uri = picks(name, size);
  await expect(pickZipUpload(10, 'Too large.')).rejects.toThrow(message);
  expect(files.exists(uri)).toBe(false);
});

test('a phone that can’t share files says so, and opens nothing', async () => {
  vi.spyOn(shareSheet, 'isAvailable').mockResolvedValue(false);
  const share = vi.spyOn(shareSheet, 'shareFile');
  await expect(shareTransferFile('file:///a.zip')).rejects.toThrow(
    'This phone can’t share the file.',
  );
  expect(share).not.toHaveBeenCalled();
});
