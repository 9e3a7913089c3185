import { expect, test, vi } from 'vitest';
import { sampleMessage } from '#/contracts/conversation/testing/sample-events';
import { retainConfirmedAttachments } from '#/features/chat/model/confirmed-files';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { fileAddress, fileName, folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import {
  copyIntoComposer,
  deleteComposerFile,
  describeFile,
  isComposerFile,
  writeComposerText,
} from './composer-files';
import { fileSegment, mediaFileName, storedExtension } from './file-names';
import { deleteReceivedFiles, keepSentFile, mediaFile } from './media-files';

const composerFolder = folderAddress(files.cache, 'chat-attachments');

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

test.each([
  ['clip', 'video/quicktime', 'clip.mov'],
  ['notes.txt', 'video/mp4', 'notes.txt'],
  ['../図 1', 'image/png', '__図 1.png'],
  ['', 'unknown', 'file.bin'],
  ['bill\u202efdp.exe', 'unknown', 'bill_fdp.exe'],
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
  await expect(copyIntoComposer(source, 'gone.txt')).rejects.toThrow();
  expect(files.list(composerFolder)).toEqual([]);
});

test('no file outside the composer is deleted', () => {
  const other = fileAddress(files.cache, 'other.txt');
  files.writeText(other, '');
  deleteComposerFile(other);
  deleteComposerFile(`${composerFolder}../other.txt`);
  expect(files.exists(other)).toBe(true);
});

test('the server has what was sent: the phone keeps its copies under the ids of the server', async () => {
  const [first, second] = [1, 2].map((id) => ({
    ...sampleMessage.voiceRecording,
    id: `file-${id}`,
    name: 'same name.txt',
  }));
  const row = (kind: 'message' | 'context-reset') =>
    [{ kind, id: 'm1', attachments: [first, second] }] as unknown as ChatRowItem[];
  const sent = await writeComposerText('x.txt', 'sent');
  const keep = vi.fn();
  const retain = (rows: ChatRowItem[], id: string) =>
    retainConfirmedAttachments(rows, id, [{ uri: sent, size: 4 }], 'studio', keep);
  expect([retain(row('message'), 'm2'), retain(row('context-reset'), 'm1')]).toEqual([
    false,
    false,
  ]);
  expect(isComposerFile(sent) && files.exists(sent)).toBe(true);

  expect(retain(row('message'), 'm1')).toBe(true);
  const uri = first && mediaFile('studio', first);
  expect(keep.mock.calls).toEqual([
    ['file-1', { uri, name: 'same name.txt', mimeType: first?.mimeType, size: 4 }],
  ]);
  expect(files.readText(uri ?? '')).toBe('sent');
  expect(files.list(composerFolder)).toEqual([]);
  expect(second && keepSentFile('studio', second, { uri: sent, size: 4 })).toBeNull();
  deleteReceivedFiles();
  expect(files.exists(uri ?? '')).toBe(false);
});
