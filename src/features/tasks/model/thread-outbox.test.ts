import { expect, test, vi } from 'vitest';
import { fileAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';

test('messages that had not arrived are there again after a restart, with their files', async () => {
  const uri = fileAddress(files.cache, 'boat.png');
  const file = { id: 'a', name: 'boat.png', mimeType: 'image/png', size: 4, uri, sha256: 'abc' };
  files.writeText(uri, 'boat');
  const message = { clientMessageId: 'm', text: 'A boat', files: [file], timesSaid: 1 };
  vi.doMock('#/platform/files', () => ({ files }));
  const startApp = async () => {
    vi.resetModules();
    const { threadMessages, forgetThreadMessages } = await import('./thread-outbox');
    return { ...threadMessages('', 'user', 'host 1', 'mira', 'thread'), forgetThreadMessages };
  };
  const before = await startApp();
  before.setState([{ ...message, isOnItsWay: true }], true);
  const copy = fileAddress(files.documents, 'threads', 'm', 'abc');
  await vi.waitFor(() => expect(files.exists(copy)).toBe(true));

  const after = await startApp();
  const left = { ...message, files: [{ ...file, uri: copy }], isOnItsWay: false };
  await vi.waitFor(() => expect(after.getState()).toEqual([left]));
  await after.forgetThreadMessages('user', 'host');
  expect(after.getState()).toEqual([left]);
  await after.forgetThreadMessages('user', 'host 1');
  await vi.waitFor(() => expect(files.exists(copy)).toBe(false));
  const last = await startApp();
  await last.forgetThreadMessages('nobody', 'nowhere');
  expect(last.getState()).toEqual([]);
});
