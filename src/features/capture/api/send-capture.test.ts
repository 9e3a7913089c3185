/*
 * Checks how a note with two files is sent to three agents: each gets separate files, and a failed
 * copy sends nothing. The tests work on the real file store and count what lies in the attachment
 * folder, so each starts with that folder deleted.
 */
import { beforeEach, expect, test, vi } from 'vitest';
import { describeFile, writeComposerText } from '#/features/files/model/composer-files';
import type { OutboxStore } from '#/features/outbox/model/outbox-store';
import { folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { sendCapture } from './send-capture';

const copies = folderAddress(files.cache, 'chat-attachments');
const AGENTS = ['mira', 'otto', 'lea'].map((id) => ({ id, serverId: 'studio' }));

beforeEach(() => {
  vi.restoreAllMocks();
  files.delete(copies);
});

async function note() {
  const items = await Promise.all(
    ['a.txt', 'b.txt'].map(async (name) =>
      describeFile(await writeComposerText(name, name), { id: name, name, mimeType: 'text/plain' }),
    ),
  );
  return { items, clear: vi.fn() };
}

test('each agent gets files of its own, all of which are there before the first message', async () => {
  const added: { agentId: string; uris: string[]; copies: number }[] = [];
  const outbox: Pick<OutboxStore, 'add'> = {
    add(target, draft) {
      const agentId = 'agentId' in target ? target.agentId : '';
      const uris = draft.files.map(({ uri }) => uri);
      // Counted during the call, to show that the copying was over by then.
      added.push({ agentId, uris, copies: files.list(copies).length });
      return {} as ReturnType<OutboxStore['add']>;
    },
  };
  await sendCapture(outbox, AGENTS, 'Look', await note());
  expect(added.map(({ agentId }) => agentId)).toEqual(['mira', 'otto', 'lea']);
  // Two files for each of three agents: the note's own two and four copies.
  expect(new Set(added.flatMap(({ uris }) => uris)).size).toBe(6);
  expect(added.map((message) => message.copies)).toEqual([6, 6, 6]);
});

test('when a file can’t be copied, nothing goes out, and the note keeps what it had', async () => {
  const add = vi.fn();
  const attachments = await note();
  // Kept before the spy replaces it, or the mock would call itself.
  const copy = files.copyAsync;
  // Four copies are needed; the third one throws.
  let left = 2;
  vi.spyOn(files, 'copyAsync').mockImplementation(async (from, to) => {
    left -= 1;
    if (left < 0) throw new Error('ENOSPC');
    await copy(from, to);
  });
  await expect(sendCapture({ add }, AGENTS, 'Look', attachments)).rejects.toThrow('ENOSPC');
  expect(add).not.toHaveBeenCalled();
  expect(attachments.clear).not.toHaveBeenCalled();
  // Only the note's own two files remain: the two finished copies were deleted again.
  expect(files.list(copies)).toHaveLength(2);
});
