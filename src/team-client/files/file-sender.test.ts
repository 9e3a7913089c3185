/*
 * Exercises the upload side of the file protocol against an in-memory host, without a real
 * channel. The helper records what the sender hands over and can answer the opening frame at once,
 * so the order of frames shows how far an upload came. The tests cover hashing and chunking, size
 * limits, the ways an upload can be ended from outside, and the time limit. Those that need the
 * clock replace only the timeout functions, and wait for a known state before they advance it or
 * end the upload.
 */
import { createHash } from 'node:crypto';
import * as Effect from 'effect/Effect';
import { afterEach, expect, test, vi } from 'vitest';
import { decodeTeamProtocolV2FileChunk } from '#/contracts/team-protocol/frames/file-chunks';
import { sourceText } from '#/source-texts/source-text';
import type { FileSource, RemoteFileUpload } from '../peer/remote-peer-types';
import { createRemoteFileSender } from './file-sender';
import { fileSourceFromBytes } from './file-source';

afterEach(() => {
  vi.useRealTimers();
});

const MB = 1024 * 1024;
/**
 * Has the length of a SHA-256 in hex. The sender passes a given digest on unchecked, so sources
 * that carry it are read for their content alone.
 */
const DIGEST = 'a'.repeat(64);

/** A sender, and a host that accepts every file unless it is told to wait. */
function startSender({ accepts = true } = {}) {
  const sent: (string | Uint8Array)[] = [];
  let ids = 0;
  let isFull = false;
  const sender = createRemoteFileSender(
    (data) =>
      Effect.suspend(() => {
        // A send that never finishes stands for a channel without room; only a stop from outside
        // can end the upload then.
        if (isFull) return Effect.never;
        sent.push(data);
        // The answer arrives while the opening frame is still being sent. That works because the
        // sender notes its transfer id before it sends, and the acceptance is kept until it is
        // awaited.
        if (accepts && String(data).includes('"file-open"'))
          receive('file-ack', { receivedThrough: 0 });
        return Effect.void;
      }),
    () => `transfer-${++ids}`,
    () => createHash('sha256'),
  );
  const receive = (type: string, members: object) =>
    sender.receive(JSON.stringify({ version: 2, type, transferId: `transfer-${ids}`, ...members }));
  const upload = (source: FileSource | RemoteFileUpload, onQueued?: (sent: number) => void) =>
    Effect.runPromise(sender.upload(source, onQueued));
  // Control frames are shown by their type, chunks by their length in bytes.
  const types = () =>
    sent.map((data) => (typeof data === 'string' ? JSON.parse(data).type : data.length));
  return {
    sender,
    sent,
    upload,
    types,
    receive,
    fill: () => {
      isFull = true;
    },
  };
}

/**
 * Claims any size while holding a single byte, which is enough where the size is judged before
 * anything is read. A test that needs more content passes its own `read`.
 */
const sized = (size: number, members: Partial<FileSource> = {}): FileSource => ({
  ...fileSourceFromBytes('a', 'text/plain', new Uint8Array(1), DIGEST),
  size,
  ...members,
});

test('a file is hashed and sent without ever being in memory as a whole', async () => {
  const { sent, upload, types } = startSender();
  // The odd 7 bytes leave a short last piece, and the period of 251 keeps pieces at round offsets
  // from being alike, so a misplaced one would change the digest.
  const content = new Uint8Array(3 * MB + 7).map((_, index) => index % 251);
  const sha256 = createHash('sha256').update(content).digest('hex');
  const size = content.length;
  let queued = 0;
  let mostHeld = 0;
  const source: FileSource = {
    name: 'a',
    mimeType: 'text/plain',
    size,
    async read(offset, length) {
      // The distance from what the channel has taken to the end of what is being read.
      mostHeld = Math.max(mostHeld, offset + length - queued);
      return content.subarray(offset, offset + length);
    },
  };
  await upload(source);
  expect(JSON.parse(String(sent[0]))).toMatchObject({ type: 'file-open', size, sha256 });
  expect(types().at(-1)).toBe('file-complete');
  const received = createHash('sha256');
  let end = 0;
  for (const data of sent.slice(1, -1)) {
    const { offset, bytes } = decodeTeamProtocolV2FileChunk(data as Uint8Array);
    expect(offset).toBe(end);
    end += bytes.length;
    received.update(bytes);
  }
  expect(received.digest('hex')).toBe(sha256);

  // Only now, without the reading for the digest, does it show what is held.
  mostHeld = 0;
  await upload({ ...source, sha256 }, (sentThrough) => {
    queued = sentThrough;
  });
  expect(mostHeld).toBeLessThanOrEqual(983_040);
});

test('an empty file has no content to send', async () => {
  const { upload, types } = startSender();
  await upload({ name: 'a', mimeType: 'text/plain', base64: '' });
  expect(types()).toEqual(['file-open', 'file-complete']);
});

// Each size is just past its limit. For the text, a cap of 10,485,760 bytes allows ceil(10,485,760
// / 3) * 4 = 13,981,016 characters, and this one has one more. A limit of 200 MB does not help the
// third, as the smaller of it and the protocol's own applies.
test.each<[string, FileSource | RemoteFileUpload]>([
  ['an ordinary file', sized(10 * MB + 1)],
  ['a file with a limit of its own', sized(11, { maxBytes: 10 })],
  ['any file', sized(100 * MB + 1, { maxBytes: 200 * MB })],
  ['a text in base64', { name: 'a', mimeType: 'text/plain', base64: 'A'.repeat(13_981_017) }],
])('%s can be too large', async (_, source) => {
  const { sent, upload } = startSender();
  await expect(upload(source)).rejects.toThrow(sourceText('error.remote.attachmentTooLarge'));
  expect(sent).toEqual([]);
});

test('a source that gives too little ends the transfer on both sides', async () => {
  const { upload, types } = startSender();
  await expect(upload(sized(2))).rejects.toThrow(sourceText('error.remote.operationFailed'));
  expect(types()).toEqual(['file-open', 'file-cancel']);
});

type World = ReturnType<typeof startSender>;

// The last column is what the host is sent after the opening frame: only a stop by the user is
// announced to it.
test.each<[string, (world: World) => unknown, Parameters<typeof sourceText>[0], string[]]>([
  [
    'the host refuses it',
    ({ receive }) => receive('file-cancel', { reason: 'No.' }),
    'error.remote.attachmentRejected',
    [],
  ],
  [
    'the user stops it',
    ({ sender }) => Effect.runPromise(sender.cancelUpload()),
    'error.remote.uploadCancelled',
    ['file-cancel'],
  ],
  [
    'the connection closes',
    ({ sender }) => sender.cancel(),
    'error.remote.attachmentConnectionClosed',
    [],
  ],
  [
    'it takes too long',
    () => vi.advanceTimersByTimeAsync(60_000),
    'error.remote.uploadTimeout',
    [],
  ],
])('an upload ends at once when %s, and makes room for the next', async (_, end, key, told) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const world = startSender({ accepts: false });
  const { upload, types, receive } = world;
  const failed = expect(upload(sized(1))).rejects.toThrow(sourceText(key));
  await vi.waitFor(() => expect(types()).toEqual(['file-open']));
  await expect(upload(sized(1))).rejects.toThrow(sourceText('error.remote.attachmentBusy'));
  await end(world);
  await failed;
  expect(types().slice(1)).toEqual(told);
  // A time limit left running would show here.
  expect(vi.getTimerCount()).toBe(0);

  const next = upload(sized(1));
  await vi.waitFor(() => expect(types().at(-1)).toBe('file-open'));
  receive('file-ack', { receivedThrough: 0 });
  // The upload that was turned away as busy took no id, so this is the second.
  expect(await next).toBe('transfer-2');
});

test('an upload that waits for a full channel can be stopped too', async () => {
  const { upload, receive, fill } = startSender();
  const read = vi.fn(async () => {
    fill();
    return new Uint8Array(1);
  });
  const failed = expect(upload(sized(1, { read }))).rejects.toThrow(
    sourceText('error.remote.attachmentRejected'),
  );
  await vi.waitFor(() => expect(read).toHaveBeenCalled());
  // Gives the upload time to get from the read to the send that is stuck.
  await new Promise((resolve) => setImmediate(resolve));
  receive('file-cancel', { reason: 'No.' });
  await failed;
});

// The first chunk is meant to leave exactly this much. One byte over 4 MB keeps the time limit
// running, and it is the minimum of 60,000 ms, since about 4.06 MB at 256 bytes per ms would need
// less. At 4 MB the limit is stopped.
test.each([
  ['has to go on', 4 * MB + 1, 'over'],
  ['may take its time for the last 4 MB', 4 * MB, 'on its way'],
])('a slow upload %s', async (_, left, expected) => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
  const { sender, upload, fill } = startSender();
  const source = sized(left + 60 * 1024, { read: async (_, length) => new Uint8Array(length) });
  const isStuck = vi.fn(fill);
  const ended = upload(source, isStuck).catch(() => 'over');
  await vi.waitFor(() => expect(isStuck).toHaveBeenCalled());
  await vi.advanceTimersByTimeAsync(60_000);
  // An upload that has already ended wins the race; otherwise the plain text does.
  expect(await Promise.race([ended, 'on its way'])).toBe(expected);
  sender.cancel();
  await ended;
});
