/*
 * Follows a sent file from the composer to its place among the media files, using the real file
 * functions and a mock only for the keep callback. The steps share one file on disk, so their
 * order matters: refused calls first, then the one that moves it, then the clean-up.
 */
import { expect, test, vi } from 'vitest';
import { sampleMessage } from '#/contracts/conversation/testing/sample-events';
import { isComposerFile, writeComposerText } from '#/features/files/model/composer-files';
import { deleteReceivedFiles, keepSentFile, mediaFile } from '#/features/files/model/media-files';
import type { ChatRowItem } from '#/features/message-content/model/chat-rows';
import { files } from '#/platform/files';
import { retainConfirmedAttachments } from './confirmed-files';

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
  // The first call has the wrong id, the second the right id on a row that is no message. Neither
  // may touch the file.
  expect([retain(row('message'), 'm2'), retain(row('context-reset'), 'm1')]).toEqual([
    false,
    false,
  ]);
  expect(isComposerFile(sent) && files.exists(sent)).toBe(true);

  expect(retain(row('message'), 'm1')).toBe(true);
  const uri = first && mediaFile('studio', first);
  // Two attachments meet one sent file. They are paired by index, so the second has no partner and
  // keep runs once.
  expect(keep.mock.calls).toEqual([
    ['file-1', { uri, name: 'same name.txt', mimeType: first?.mimeType, size: 4 }],
  ]);
  expect(files.readText(uri ?? '')).toBe('sent');
  expect(files.exists(sent)).toBe(false);
  // The file has already moved, so there is nothing left to keep.
  expect(second && keepSentFile('studio', second, { uri: sent, size: 4 })).toBeNull();
  deleteReceivedFiles();
  expect(files.exists(uri ?? '')).toBe(false);
});
