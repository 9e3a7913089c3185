/*
 * Each call of createEarlyMessages stands for another run or tab, with a randomly named file of
 * its own in the shared folder. Forgetting may delete only what that run has read or written
 * itself.
 */
import { expect, test } from 'vitest';
import { folderAddress } from '#/platform/file-addresses';
import { files } from '#/platform/files';
import { mira } from '../testing/scripted-outbox';
import { createEarlyMessages } from './early-messages';
import { createOutboxMessage } from './outbox-messages';

const folder = folderAddress(files.documents ?? '', 'early');
const said = (text: string) => ({
  version: 1,
  messages: [
    createOutboxMessage(text, mira, { text, replyToMessageId: null, files: [] }, '2030-01-01'),
  ],
});
const left = () =>
  createEarlyMessages(folder)
    .read()
    .map(({ text }) => text);

test('the run that has taken over what was left leaves what another tab has written since', async () => {
  await createEarlyMessages(folder).save(said('before'));
  const first = createEarlyMessages(folder);
  // Reading is what makes the first file known, so that forgetting deletes it.
  expect(first.read()).toHaveLength(1);
  await createEarlyMessages(folder).save(said('meanwhile'));
  first.forget();
  expect(left()).toEqual(['meanwhile']);
});
