/*
 * Tests how files of a chat message reach the server, from the whole batch down to the parts of
 * one encrypted file. The first tests pass plain functions to uploadChatAttachments and look at
 * what is discarded after trouble. Then come the rules for size, encryption and parts. The last
 * ones run uploadChatFile against a fake native module and a fake server; beforeEach fills that
 * module anew, and its progress and stop are shared through variables.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { ONLINE_UPLOADS_CAPABILITY } from '#/contracts/team-protocol/features/conversation/online-uploads-v1';
import type { DovikUpload, UploadProgressEvent } from '#/native/dovik-upload';
import { files } from '#/platform/files';
import { ChatUploadCancelledError } from '../model/chat-upload-cancelled-error';
import { encryptedSize, planUploadParts } from './online-upload-ticket';
import { uploadChatAttachments } from './upload-chat-attachments';

/**
 * vi.mock is moved above the imports, so what its factory uses has to be hoisted too. The object
 * stays the same throughout; beforeEach only replaces its members.
 */
const native = vi.hoisted(() => ({ module: {} as DovikUpload }));
vi.mock('#/native/dovik-upload', () => ({ dovikUpload: native.module }));
const { attachmentByteLimit, uploadChatFile, usesOnlineUpload } = await import(
  './upload-chat-file'
);

const MB = 1024 * 1024;

// The last two columns are the files whose upload was started and those that were discarded. When
// "c" fails, only "a" and "b" are there to discard. When the answer is lost, the message may have
// been stored with its files, so none is discarded.
test.each([
  ['the user cancels after the second file', 'cancelled', ['a', 'b'], ['a', 'b']],
  ['the third file can not be sent', 'failed', ['a', 'b', 'c'], ['a', 'b']],
  ['the server refuses the message', 'refused', ['a', 'b', 'c'], ['a', 'b', 'c']],
  ['the answer is lost', 'lost', ['a', 'b', 'c'], []],
])('when %s, the server keeps no file in vain', async (_, trouble, uploaded, discarded) => {
  const cancellation = new AbortController();
  const upload = vi.fn(async (id: string) => {
    if (trouble === 'failed' && id === 'c') throw new Error(trouble);
    return { id };
  });
  // Rejects each time, to show that a failed clean-up neither hides the first error nor stops the
  // next discard.
  const discard = vi.fn((_id: string) => Promise.reject(new Error('discard')));
  const outcome = uploadChatAttachments(['a', 'b', 'c'], {
    upload,
    discard,
    send: () => Promise.reject(new Error(trouble)),
    mayBeStored: (error) => String(error).includes('lost'),
    signal: cancellation.signal,
    progress: (count) => {
      if (trouble === 'cancelled' && count === 2) cancellation.abort();
    },
  });
  await expect(outcome).rejects.toThrow(trouble);
  expect(upload.mock.calls.map(([id]) => id)).toEqual(uploaded);
  expect(discard.mock.calls.map(([id]) => id)).toEqual(discarded);
});

test('a cancel does not wait for the file that is on its way', async () => {
  const cancellation = new AbortController();
  let arrive = (_draft: { id: string }) => {};
  // The promise runs its function at once, so arrive is the real resolve before the upload starts.
  const arrival = new Promise<{ id: string }>((resolve) => {
    arrive = resolve;
  });
  const discard = vi.fn(async () => {});
  const outcome = uploadChatAttachments(['a'], {
    upload: () => arrival,
    discard,
    send: () => Promise.reject(new Error('sent')),
    mayBeStored: () => false,
    signal: cancellation.signal,
  });
  cancellation.abort();
  await expect(outcome).rejects.toThrow(ChatUploadCancelledError);
  // Nothing has arrived yet that could be discarded. The file is discarded once its upload ends
  // after all.
  expect(discard).not.toHaveBeenCalled();
  arrive({ id: 'a' });
  await vi.waitFor(() => expect(discard).toHaveBeenCalledWith('a'));
});

test('only a large file takes the way over the web, and only where both ends know it', () => {
  const capable = [ONLINE_UPLOADS_CAPABILITY];
  // Exactly 10 MB still goes the plain way. One byte more goes over the web, if the server has the
  // capability and the last argument is true.
  expect([
    usesOnlineUpload(10 * MB, capable, true),
    usesOnlineUpload(10 * MB + 1, capable, true),
    usesOnlineUpload(10 * MB + 1, capable, false),
    usesOnlineUpload(10 * MB + 1, [], true),
  ]).toEqual([false, true, false, false]);
  expect(attachmentByteLimit(capable, true)).toBe(100 * MB);
  expect(attachmentByteLimit(capable, false)).toBe(10 * MB);
});

// One chunk adds 33 bytes and two add 49, so each further chunk costs 16. An empty file still
// counts as one chunk.
test.each([
  [0, 33],
  [1, 34],
  [1000, 1033],
  [1001, 1050],
])('a file of %i bytes in chunks of 1000 has %i when encrypted', (size, expected) => {
  expect(encryptedSize(size, 1000)).toBe(expected);
});

test('the parts of a file follow their numbers, without a gap', () => {
  const upload = (...numbers: number[]) => ({
    kind: 'multipart' as const,
    partSizeBytes: 8 * MB,
    parts: numbers.map((partNumber) => ({ partNumber, url: `https://store.test/${partNumber}` })),
  });
  // The links come out of order. 20 MB in parts of 8 MB make 8, 8 and 4, so the fourth link is
  // left over.
  const parts = planUploadParts(upload(3, 1, 2, 4), 20 * MB);
  expect(parts.map(({ url, offset, length }) => [url.at(-1), offset / MB, length / MB])).toEqual([
    ['1', 0, 8],
    ['2', 8, 8],
    ['3', 16, 4],
  ]);
  // Three links would be enough in number, but number 3 is missing.
  expect(() => planUploadParts(upload(1, 2, 4), 20 * MB)).toThrow('the links that the file needs');
});

const size = 20 * MB;
const file = {
  id: '1',
  name: 'film.mp4',
  mimeType: '',
  size,
  uri: 'file:///documents/https%3A%2F%2Fx/film.mp4',
  sha256: '',
};
const ciphertextBytes = encryptedSize(size, MB);
/**
 * A valid ticket for the file above; the tests at the end spoil one field of it at a time.
 */
const ticket = {
  fileId: '0123456789abcdef'.repeat(2),
  key: '',
  expiresAt: 0,
  dataKey: 'k'.repeat(43),
  chunkSizeBytes: MB,
  ciphertextBytes,
  usage: { usedBytes: 0, limitBytes: 0 },
  upload: { kind: 'single', url: 'https://store.test/1', headers: { 'x-token': 'a' } },
};

/**
 * Set by the fake module and by a test, so that events and errors can be sent from outside the
 * code under test.
 */
let progress: (event: UploadProgressEvent) => void = () => {};
let stop: (error: unknown) => void = () => {};

beforeEach(() => {
  vi.useFakeTimers();
  Object.assign(native.module, {
    encryptToFile: vi.fn(async (taskId: string, _source: string, target: string) => {
      // Leaves a real file behind, or else the checks for leftovers would prove nothing.
      files.writeText(target, 'encrypted');
      progress({ taskId, phase: 'encrypt', bytes: 1, total: 2 });
      // Belongs to another task and must not move the progress of this one.
      progress({ taskId: 'another', phase: 'send', bytes: 1, total: 1 });
      return { ciphertextBytes, plainBytes: size, sha256: 'digest' };
    }),
    putParts: vi.fn(async (taskId: string) => {
      // A total of 0 must not lead to a division by zero, and the encrypt event after it comes too
      // late to count.
      progress({ taskId, phase: 'send', bytes: 0, total: 0 });
      progress({ taskId, phase: 'encrypt', bytes: 1, total: 2 });
      progress({ taskId, phase: 'send', bytes: 1, total: 2 });
      return [{ partNumber: 1, etag: 'e' }];
    }),
    cancel: vi.fn(() => stop(Object.assign(new Error(), { code: 'ERR_UPLOAD_CANCELLED' }))),
    release: vi.fn(),
    addListener: (_event: string, listener: typeof progress) => {
      progress = listener;
      return { remove: () => {} };
    },
  });
});
afterEach(() => vi.useRealTimers());

function uploadTo(answers: Record<string, unknown>, signal?: AbortSignal) {
  const requests: [string, unknown][] = [];
  const fractions: number[] = [];
  const draft = uploadChatFile(
    file,
    {
      capabilities: [ONLINE_UPLOADS_CAPABILITY],
      // Answers by the last part of the route, such as "begin". A request is noted before its
      // answer is decoded, so it is on record even if decoding throws.
      async sendRequest(route, decode, body) {
        const name = route.slice(route.lastIndexOf('/') + 1);
        requests.push([name, body]);
        return decode(answers[name]);
      },
    },
    () => Promise.reject(new Error('the plain way')),
    { onProgress: (fraction) => fractions.push(fraction), signal },
  );
  return { draft, requests, fractions };
}

const leftovers = () => files.list(`${files.cache}online-upload/`);

test('a large file is encrypted, stored and named to the server', async () => {
  const answers = { begin: ticket, finalize: { id: 'draft-1', name: 'film.mp4', size } };
  const { draft, requests, fractions } = uploadTo(answers);
  expect(await draft).toEqual({ id: 'draft-1' });
  // The fake returns a part with an etag, yet none is named to the server, as the ticket asks for
  // a single upload.
  expect(requests).toEqual([
    ['begin', { sizeBytes: size }],
    [
      'finalize',
      {
        fileId: ticket.fileId,
        name: 'film.mp4',
        mimeType: 'application/octet-stream',
        sizeBytes: size,
        ciphertextBytes,
        ciphertextSha256: 'digest',
        parts: [],
      },
    ],
  ]);
  // Encryption takes the first 15 percent: half of it gives 0.075. Half of the sending gives 0.15
  // + 0.85 × 0.5 = 0.575.
  expect(fractions.map((fraction) => fraction.toFixed(3))).toEqual([
    '0.075',
    '0.150',
    '0.575',
    '1.000',
  ]);
  expect(leftovers()).toEqual([]);
});

test('a cancel reaches an upload that stands still', async () => {
  const cancellation = new AbortController();
  // Stays open until the fake cancel calls stop, like an upload that no longer moves.
  vi.mocked(native.module.putParts).mockImplementation(
    () =>
      new Promise((_, reject) => {
        stop = reject;
      }),
  );
  const { draft, requests } = uploadTo({ begin: ticket }, cancellation.signal);
  // Attached before the clock moves on, so that the rejection is never unhandled.
  const outcome = expect(draft).rejects.toThrow(ChatUploadCancelledError);
  // A minute without progress must not cancel anything by itself; only the signal does.
  await vi.advanceTimersByTimeAsync(60_000);
  expect(native.module.cancel).not.toHaveBeenCalled();
  cancellation.abort();
  await vi.advanceTimersByTimeAsync(1000);
  await outcome;
  // The server is told last, so that it can drop the file that was begun.
  expect(requests.at(-1)).toEqual(['abort', { fileId: ticket.fileId }]);
  expect(native.module.release).toHaveBeenCalledOnce();
  expect(leftovers()).toEqual([]);
});

// The last row gives the size of the plain file, which can't be right, as encryption adds bytes.
test.each([
  [{ fileId: ticket.fileId.slice(1) }, 'an invalid upload ticket (Error: not a valid string).'],
  [{ dataKey: 'k'.repeat(44) }, 'an invalid upload ticket (Error: not a valid string).'],
  [{ upload: { ...ticket.upload, url: 'http://store.test' } }, '(Error: not a valid string).'],
  [{ upload: { kind: 'post' } }, '(Error: unknown upload kind).'],
  [{ ciphertextBytes: size }, 'The server expects a different size for this file.'],
])('nothing is sent with a ticket of %j', async (wrong, message) => {
  const { draft } = uploadTo({ begin: { ...ticket, ...wrong } });
  await expect(draft).rejects.toThrow(message);
  // The ticket is checked before the costly work on the file begins.
  expect(native.module.encryptToFile).not.toHaveBeenCalled();
});
