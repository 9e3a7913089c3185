/*
 * Checks that unsent thread messages outlive a restart and that delivered ones do not return. A
 * restart is a fresh import of the module over the same file system, so only what was written to
 * disk carries over.
 */
import { expect, test, vi } from 'vitest';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';

async function startApp() {
  // The reset clears the module's own state, while the mock hands every new import the same
  // `files` object, which plays the disk.
  vi.doMock('#/platform/files', () => ({ files }));
  vi.resetModules();
  const { threadMessages, forgetThreadMessages } = await import('./thread-outbox');
  return { ...threadMessages('', 'user', 'host 1', 'mira', 'thread'), forgetThreadMessages };
}

test('messages that had not arrived are there again after a restart, with their files', async () => {
  const uri = fileAddress(files.cache, 'boat.png');
  // The size must equal the 4 bytes of "boat": on loading, a file whose copy has another size is
  // dropped.
  const file = { id: 'a', name: 'boat.png', mimeType: 'image/png', size: 4, uri, sha256: 'abc' };
  files.writeText(uri, 'boat');
  const message = { clientMessageId: 'm', text: 'A boat', files: [file], timesSaid: 1 };
  const before = await startApp();
  before.setState([{ ...message, isOnItsWay: true }], true);
  const copy = fileAddress(files.documents, 'threads', 'm', 'abc');
  await vi.waitFor(() => expect(files.exists(copy)).toBe(true));

  const after = await startApp();
  const left = { ...message, files: [{ ...file, uri: copy }], isOnItsWay: false };
  await vi.waitFor(() => expect(after.getState()).toEqual([left]));
  // "host" is only the beginning of "host 1", so nothing may be forgotten: ids must match as a
  // whole.
  await after.forgetThreadMessages('user', 'host');
  expect(after.getState()).toEqual([left]);
  await after.forgetThreadMessages('user', 'host 1');
  await vi.waitFor(() => expect(files.exists(copy)).toBe(false));
  const last = await startApp();
  // Forgetting a place that doesn't exist changes nothing but waits for the load. Without it, the
  // empty list could merely mean that nothing had been read yet.
  await last.forgetThreadMessages('nobody', 'nowhere');
  expect(last.getState()).toEqual([]);
});

test('a message that has arrived does not come back, though the disk was full by then', async () => {
  const unsent = fileAddress(files.documents, 'threads', 'unsent.json');
  const { setState } = await startApp();
  setState([{ clientMessageId: 'n', text: 'Hi', files: [], timesSaid: 0, isOnItsWay: true }], true);
  // The message must be on disk first, or its absence after the restart would prove nothing.
  await vi.waitFor(() => expect(files.readText(unsent)).toContain('Hi'));
  const full = vi.spyOn(files, 'writeText').mockImplementation(() => {
    throw new Error('No space left.');
  });
  setState([], true);
  await vi.waitFor(() => expect(full).toHaveBeenCalled());
  const after = await startApp();
  await after.forgetThreadMessages('nobody', 'nowhere');
  expect(after.getState()).toEqual([]);
});
