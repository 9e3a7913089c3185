/*
 * Checks how a saved outbox is read, first as plain values and then through the storage on a disk.
 * The table varies one valid message, or what surrounds it, and compares what is left: a flaw may
 * cost a digest, a message or the whole outbox. The last test follows one account's folder from
 * nothing saved to a broken text that is put aside.
 */
import { expect, test } from 'vitest';
import { files } from '#/platform/files';
import { mira } from '../testing/scripted-outbox';
import { createOutboxFiles } from './outbox-files';
import { createOutboxMessage } from './outbox-messages';
import { decodePersistedOutbox } from './persisted-outbox';

const photo = {
  id: 'mobile-draft-attachment-1-0',
  name: 'a.png',
  mimeType: 'image/png',
  size: 1,
  sha256: 'a'.repeat(64),
  fileName: '0-1.png',
  dimensions: { width: 2, height: 1 },
};
const message = {
  ...createOutboxMessage(
    '1',
    mira,
    { text: 'Hi', replyToMessageId: null, files: [] },
    '2030-01-01',
  ),
  files: [photo],
};
const { sha256, ...photoWithoutDigest } = photo;
/**
 * Reads back equal to `message`, because a missing `stopped` is taken as false.
 */
const { stopped, ...olderMessage } = message;
const outbox = (...messages: object[]) => ({ version: 1, messages });

test.each([
  ['a later version', { version: 2, messages: [message] }, { messages: [], dropped: true }],
  ['a message from before it could be stopped', outbox(olderMessage), outboxOf(message)],
  [
    'a damaged digest',
    outbox({ ...message, files: [{ ...photo, sha256: 'A' }] }),
    outboxOf({ ...message, files: [photoWithoutDigest] }),
  ],
  [
    'a file that would lie elsewhere',
    outbox(message, { ...message, files: [{ ...photo, fileName: 'a../b' }] }),
    { messages: [message], dropped: true },
  ],
  [
    'a channel without a word on who is meant',
    outbox({ ...message, target: { kind: 'channel', serverId: '1', channelId: '2' } }),
    { messages: [], dropped: true },
  ],
  [
    'members that nobody knows',
    outbox({ ...message, target: { ...mira, is: 'new' }, is: 'new' }),
    outboxOf(message),
  ],
])('reads %s', (_, saved, expected) => {
  // `toEqual` treats a missing member and an undefined one alike.
  expect(decodePersistedOutbox(saved)).toEqual(expected);
});

function outboxOf(...messages: object[]) {
  return { messages, dropped: false };
}

test('what can not be read is put aside, and files that no message has go', async () => {
  const storage = createOutboxFiles('https://account.test:ada');
  const folder = `${files.documents}outbox/${encodeURIComponent('https://account.test:ada')}/`;
  files.createFolder(`${folder}files/lost/`);
  // Nothing saved yet is an empty outbox, not a dropped one.
  expect(await storage?.load()).toEqual({ messages: [], dropped: false });
  expect(files.exists(`${folder}files/lost/`)).toBe(false);

  // Ends halfway, so it is no JSON: this time the empty list comes with `dropped`.
  files.writeText(`${folder}messages.json`, '{"version":1,');
  expect(await storage?.load()).toEqual({ messages: [], dropped: true });
  await storage?.keepUnreadable();
  expect(files.list(folder).map(({ name }) => name)).toEqual(
    expect.arrayContaining([expect.stringMatching(/^messages\.unreadable-\d+\.json$/)]),
  );
  // An id becomes part of a path, and this one would lead out of the folder.
  expect(() => storage?.fileUri('../1', photo)).toThrow('Invalid outbox message id.');
});
