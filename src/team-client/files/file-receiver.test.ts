/*
 * Plays a host that sends files to the receiver, and a caller that requests them with `take`.
 * Frames go in through `receive`, as JSON text or as encoded chunks; what the receiver sends back
 * is parsed into `replies`. The two sides meet by transfer id, and either may come first. Every
 * test builds its own receiver, and several end by counting pending timers to show that nothing is
 * left waiting.
 */
import { createHash } from 'node:crypto';
import { setFlagsFromString } from 'node:v8';
import { runInNewContext } from 'node:vm';
import * as Effect from 'effect/Effect';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { encodeTeamProtocolV2FileChunk } from '#/contracts/team-protocol/frames/file-chunks';
import { sourceText } from '#/source-texts/source-text';
import type { DownloadSink } from '../peer/remote-peer-types';
import { createRemoteFileReceiver } from './file-receiver';
import { createScriptDigest } from './running-digest';

// Only timeouts are faked, so promises still settle by themselves and `getTimerCount` counts
// nothing but pending timeouts.
beforeEach(() => {
  vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout'] });
});

afterEach(() => {
  vi.useRealTimers();
});

const MB = 1024 * 1024;
const CONTENT = new TextEncoder().encode('hello, world');
const SHA256 = createHash('sha256').update(CONTENT).digest('hex');
const FILE = { name: 'a.txt', mimeType: 'text/plain', size: CONTENT.length };
const NOT_ACTIVE = 'The attachment download is no longer active.';

function startReceiver() {
  const replies: Record<string, unknown>[] = [];
  const receiver = createRemoteFileReceiver(
    (data) => Effect.sync(() => void replies.push(JSON.parse(String(data)))),
    createScriptDigest,
  );
  const receive = (data: string | ArrayBuffer) => Effect.runPromise(receiver.receive(data));
  const frame = (type: string, members: object = {}) =>
    receive(JSON.stringify({ version: 2, type, transferId: 't', ...members }));
  const open = (members: object = {}) =>
    frame('file-open', { ...FILE, sha256: SHA256, ...members });
  // Cuts the piece out of CONTENT, whose 12 bytes split at 7 into "hello, " and "world". Without
  // `end` the piece runs to the end of the content.
  const chunk = (start: number, end?: number) =>
    receive(
      encodeTeamProtocolV2FileChunk({
        transferId: 't',
        offset: start,
        bytes: CONTENT.subarray(start, end),
      }).buffer,
    );
  const take = (sink?: DownloadSink, transferId = 't') =>
    Effect.runPromise(receiver.take(transferId, sink));
  return { receiver, replies, frame, open, chunk, take };
}

/** A sink that notes what happens to it. */
function startSink(failure?: 'open' | 'write' | 'complete') {
  const steps: string[] = [];
  // The step is noted before it throws, so a failing step shows up in `steps` as well.
  const step = (name: string, detail = '') => {
    steps.push(`${name}${detail}`);
    if (name === failure) throw new Error('The disk is full.');
  };
  const sink: DownloadSink = {
    open: async ({ name, size }) => step('open', ` ${name} ${size}`),
    write: async (offset, bytes) => step('write', ` ${offset} ${new TextDecoder().decode(bytes)}`),
    complete: async () => {
      step('complete');
      return 'file:///a.txt';
    },
    abort: async () => step('abort'),
  };
  return { sink, steps };
}

// The number is the index in `arrival` before which the request is made. At 2, the opening and the
// first seven bytes are already in. At 4 everything has arrived, and the sink gets the pieces
// joined into one write.
test.each([
  ['before the file', 0, ['write 0 hello, ', 'write 7 world']],
  ['while it arrives', 2, ['write 0 hello, ', 'write 7 world']],
  ['after it', 4, ['write 0 hello, world']],
])('a request that comes %s gets the whole file', async (_, position, writes) => {
  const { replies, frame, open, chunk, take } = startReceiver();
  const { sink, steps } = startSink();
  const arrival = [() => open(), () => chunk(0, 7), () => chunk(7), () => frame('file-complete')];
  let taken: Promise<unknown> | null = null;
  // The empty step at the end adds an index 4, without which the request "after it" would never be
  // made.
  for (const [index, step] of [...arrival, async () => {}].entries()) {
    if (index === position) taken = take(sink);
    await step();
  }
  expect(await taken).toEqual({ ...FILE, uri: 'file:///a.txt' });
  expect(steps).toEqual(['open a.txt 12', ...writes, 'complete']);
  // The opening is acknowledged with 0 and each chunk with the end of its bytes; the final
  // `file-complete` gets no reply.
  expect(replies.map(({ receivedThrough }) => receivedThrough)).toEqual([0, 7, 12]);
  expect(vi.getTimerCount()).toBe(0);
});

test('without a sink, the file comes as text', async () => {
  const { frame, open, chunk, take } = startReceiver();
  await open();
  await chunk(0, 5);
  await chunk(5);
  await frame('file-complete');
  const { name, mimeType } = FILE;
  expect(await take()).toEqual({ name, mimeType, base64: btoa('hello, world') });
});

type World = ReturnType<typeof startReceiver>;
const INVALID_CHUNK = 'The host sent an invalid attachment chunk.';

const REPEATED = 'The host repeated an attachment transfer.';
const INCOMPLETE = sourceText('error.remote.downloadIncomplete');
const DAMAGED = sourceText('error.remote.downloadDamaged');
const CLOSED = sourceText('error.remote.attachmentConnectionClosed');

// The connection ends with the breach. A request that only heard of that would ask for the same file again.
test.each<[string, object, (world: World) => Promise<unknown>, string, string]>([
  ['repeats bytes', {}, ({ chunk }) => chunk(0, 5), INVALID_CHUNK, DAMAGED],
  ['leaves bytes out', {}, ({ chunk }) => chunk(6), INVALID_CHUNK, DAMAGED],
  ['has grown meanwhile', { size: 11 }, ({ chunk }) => chunk(5), INVALID_CHUNK, DAMAGED],
  ['ends too early', {}, ({ frame }) => frame('file-complete'), INCOMPLETE, INCOMPLETE],
  ['has another digest', { size: 5 }, ({ frame }) => frame('file-complete'), DAMAGED, DAMAGED],
  ['is offered twice', {}, ({ open }) => open(), REPEATED, CLOSED],
])('a file that %s breaks the protocol', async (_, file, step, breach, failure) => {
  const world = startReceiver();
  const { sink, steps } = startSink();
  // The size in a row's members decides what breaks. With 11, five bytes and then seven make 12,
  // one too many. With 5, the first chunk fills the file, but the digest is still that of all 12
  // bytes.
  await world.open(file);
  // The expectation is attached before the breach, so the request's rejection has a handler
  // whenever it comes.
  const taken = expect(world.take(sink)).rejects.toThrow(failure);
  await world.chunk(0, 5);
  await expect(step(world)).rejects.toThrow(breach);
  // Ends what is still open, as a closed connection would. The repeated offer is the one row whose
  // request fails with the message for that.
  world.receiver.clear();
  await taken;
  expect(steps.at(-1)).toBe('abort');
  expect(vi.getTimerCount()).toBe(0);
});

test('only so much is taken in at once, unless a request has allowed it', async () => {
  const { receiver, replies, open, take } = startReceiver();
  // Each offer needs a transfer id of its own, as a repeated one breaks the protocol. A last reply
  // other than `file-ack` counts as refused.
  const isAdmitted = async (transferId: string, size: number) => {
    await open({ transferId, size });
    return replies.at(-1)?.type === 'file-ack';
  };
  expect(await isAdmitted('large', 10 * MB + 1)).toBe(false);
  // Without an allowance, one byte over 10 MB was too much. The allowance reaches exactly 20 MB,
  // is not used up by the refused larger offer, and serves a single file.
  const withdraw = receiver.allow(20 * MB, FILE.mimeType);
  expect(await isAdmitted('larger', 20 * MB + 1)).toBe(false);
  expect(await isAdmitted('allowed', 20 * MB)).toBe(true);
  expect(await isAdmitted('allowed-once', 20 * MB)).toBe(false);
  withdraw();
  receiver.allow(20 * MB, FILE.mimeType)();
  expect(await isAdmitted('withdrawn', 20 * MB)).toBe(false);

  // While the 20 MB of "allowed" are still open, two files of 10 MB fit in, but then not even one
  // more byte.
  expect(await isAdmitted('first', 10 * MB)).toBe(true);
  expect(await isAdmitted('second', 10 * MB)).toBe(true);
  expect(await isAdmitted('third', 1)).toBe(false);
  // The reason for a refusal is kept, so a request that comes later learns whether the file was
  // too large or there were too many.
  await expect(take(undefined, 'large')).rejects.toThrow(
    sourceText('error.remote.downloadTooLarge'),
  );
  await expect(take(undefined, 'third')).rejects.toThrow(
    sourceText('error.remote.tooManyDownloads'),
  );
});

test('a file that is larger than any may be is refused, and the connection lasts', async () => {
  const { receiver, replies, open, take } = startReceiver();
  receiver.allow(100 * MB, FILE.mimeType);
  const taken = expect(take()).rejects.toThrow(sourceText('error.remote.downloadTooLarge'));
  await open({ size: 100 * MB + 1 });
  await taken;
  expect(replies.map(({ type }) => type)).toEqual(['file-cancel']);
  // A negative size makes the frame itself invalid, so `receive` rejects, whereas the oversized
  // file above was only answered with a cancel.
  await expect(open({ size: -1 })).rejects.toThrow('Invalid Team protocol v2 file frame.');
});

test('ten small files come at once, and not one more', async () => {
  const { replies, open } = startReceiver();
  for (let index = 0; index < 11; index++) await open({ transferId: `t${index}` });
  expect(replies.map(({ type }) => type)).toEqual([...Array(10).fill('file-ack'), 'file-cancel']);
});

test.each(['open', 'write', 'complete'] as const)(
  'a sink that fails to %s fails the request and is cleaned up',
  async (failure) => {
    const { replies, frame, open, chunk, take } = startReceiver();
    const { sink, steps } = startSink(failure);
    await open();
    const taken = expect(take(sink)).rejects.toThrow('The disk is full.');
    await chunk(0, 5);
    // Moves no time forward, but lets the sink's pending promises run, so that its failure is
    // known before the next chunk.
    await vi.advanceTimersByTimeAsync(0);
    await chunk(5);
    await frame('file-complete');
    await taken;
    expect(steps.filter((step) => step === 'abort')).toHaveLength(1);
    // A sink that fails to open or write ends the transfer, and the second chunk is turned away.
    // One that fails only on completion has had both chunks acknowledged, so the last reply
    // carries no reason.
    expect(replies.at(-1)?.reason).toBe(failure === 'complete' ? undefined : NOT_ACTIVE);
    expect(vi.getTimerCount()).toBe(0);
  },
);

test('a request waits for 60 s after the last progress', async () => {
  const { replies, frame, open, chunk, take } = startReceiver();
  const { sink, steps } = startSink();
  let error = '';
  const taken = take(sink).catch(({ message }) => {
    error = message;
  });
  // Stops 1 ms short of the limit each time: the opening and then the chunk start the 60 s anew.
  await vi.advanceTimersByTimeAsync(59_999);
  await open();
  await vi.advanceTimersByTimeAsync(59_999);
  await chunk(0, 5);
  // The host's cancel aborts the sink at once but does not fail the request, which goes on waiting
  // until its time is up.
  await frame('file-cancel', { reason: 'Gone.' });
  expect(steps.at(-1)).toBe('abort');
  await chunk(5);
  expect(replies.at(-1)?.reason).toBe(NOT_ACTIVE);
  await vi.advanceTimersByTimeAsync(59_999);
  expect(error).toBe('');
  await vi.advanceTimersByTimeAsync(1);
  await taken;
  expect(error).toBe(sourceText('error.remote.downloadTimeout'));
});

test('a second request for a file, and an eleventh that waits, are turned away', async () => {
  const { receiver, take } = startReceiver();
  const waiting = Array.from({ length: 10 }, (_, index) => take(undefined, `t-${index}`));
  // Handles the ten rejections before `clear` causes them.
  const outcomes = Promise.allSettled(waiting);
  const tooMany = sourceText('error.remote.tooManyDownloads');
  await expect(take(undefined, 't-0')).rejects.toThrow(tooMany);
  await expect(take(undefined, 't-10')).rejects.toThrow(tooMany);
  receiver.clear();
  expect((await outcomes).every(({ status }) => status === 'rejected')).toBe(true);
  expect(vi.getTimerCount()).toBe(0);
});

test('a host that offers files without end leaves no more behind than requests can ask for', async () => {
  const { open, take } = startReceiver();
  for (let index = 0; index < 100; index++) await open({ transferId: `t${index}`, size: 11 * MB });
  // All 100 offers exceed 10 MB and are refused, yet only ten timers remain; the last offer is
  // among those whose reason is still known.
  expect(vi.getTimerCount()).toBe(10);
  await expect(take(undefined, 't99')).rejects.toThrow(sourceText('error.remote.downloadTooLarge'));
});

test('a file takes the memory of its size, however small its pieces are', async () => {
  // The flag exposes `gc` only to contexts created afterwards, hence the new one on the next line.
  setFlagsFromString('--expose-gc');
  const collectGarbage = runInNewContext('gc');
  const usedMemory = () => {
    collectGarbage();
    // The contents of array buffers lie outside `heapUsed`, so both are added up.
    const { heapUsed, arrayBuffers } = process.memoryUsage();
    return heapUsed + arrayBuffers;
  };
  const { receiver, open } = startReceiver();
  await open({ size: MB });
  // Measured after the opening, so whatever that reserves is left out and only the growth through
  // the chunks counts.
  const before = usedMemory();
  for (let offset = 0; offset < 50_000; offset++) {
    const chunk = { transferId: 't', offset, bytes: Uint8Array.of(1) };
    // `runSync` throws if the effect has to wait, so each chunk must be taken in synchronously
    // here, where no sink is involved.
    Effect.runSync(receiver.receive(encodeTeamProtocolV2FileChunk(chunk).buffer));
  }
  // For 50,000 pieces of one byte, 5 MB leaves about 104 bytes each.
  expect(usedMemory() - before).toBeLessThan(5 * MB);
  receiver.clear();
});
