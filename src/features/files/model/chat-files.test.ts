/*
 * Covers the names that attachments are stored and played under, and the life of a composer file
 * from copy to deletion. The file tests write to the cache through the platform's files, and clean
 * up only what lies in the composer's folder.
 */
import { expect, test } from 'vitest';
import { fileAddress, fileName, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { copyIntoComposer, deleteComposerFile, describeFile } from './composer-files';
import { fileSegment, mediaFileName, storedExtension } from './file-names';

/**
 * Must name the same folder as the constant in composer-files, which isn't exported.
 */
const composerFolder = folderAddress(files.cache, 'chat-attachments');

// The long name is cut to 120 characters, 116 and the extension's 4, so the extension survives.
test.each([
  ['../my report.pdf', '__my_report.pdf', 'pdf'],
  ['photo.JPG', 'photo.JPG', 'JPG'],
  ['README', 'README', 'README'],
  ['ends in.', 'ends_in.', 'bin'],
  ['', 'file', 'bin'],
  [`${'x'.repeat(200)}.txt`, `${'x'.repeat(116)}.txt`, 'txt'],
])('the file %j is stored under a plain name', (name, segment, extension) => {
  expect(fileSegment(name)).toBe(segment);
  expect(storedExtension(name)).toBe(extension);
});

// A name's own extension wins over the type. U+202E reverses the text after it on screen and could
// disguise an extension, so it becomes an underscore, also when it comes from the type.
test.each([
  ['clip', 'video/quicktime', 'clip.mov'],
  ['notes.txt', 'video/mp4', 'notes.txt'],
  ['../図 1', 'image/png', '__図 1.png'],
  ['', 'unknown', 'file.bin'],
  ['bill\u202efdp.exe', 'unknown', 'bill_fdp.exe'],
  ['bill', 'application/x\u202efdp.apk', 'bill.x_fdp.apk'],
])('the attachment %j of type %s gets a name that players know', (name, mimeType, expected) => {
  expect(mediaFileName({ name, mimeType })).toBe(expected);
});

test('a composer file is a copy of its own, and goes with its folder', async () => {
  const source = fileAddress(files.cache, 'source.txt');
  files.writeText(source, 'text');
  const copy = await copyIntoComposer(source, 'a/b.txt');
  files.delete(source);
  expect([fileName(copy), files.readText(copy)]).toEqual(['a_b.txt', 'text']);
  const described = await describeFile(copy, { id: '1', name: 'a/b.txt', mimeType: 'text/plain' });
  expect(described).toMatchObject({ id: '1', size: 4, uri: copy });
  deleteComposerFile(copy);
  // The source is gone by now, so this copy fails, and the empty list below shows that it left no
  // folder behind.
  await expect(copyIntoComposer(source, 'gone.txt')).rejects.toThrow();
  expect(files.list(composerFolder)).toEqual([]);
});

test('no file outside the composer is deleted', () => {
  const other = fileAddress(files.cache, 'other.txt');
  files.writeText(other, '');
  deleteComposerFile(other);
  // Starts with the composer's folder, so only the check for '/../' keeps it from being deleted.
  deleteComposerFile(`${composerFolder}../other.txt`);
  expect(files.exists(other)).toBe(true);
});
