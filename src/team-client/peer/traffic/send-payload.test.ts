/*
 * Checks how a payload gets onto a channel: when a writer waits for room, what ends that wait, how
 * errors of the channel are told, and how long texts are cut up. Most cases run through a scripted
 * peer and share a helper that leaves one message waiting. The last one calls the writer directly
 * and plays the line itself, to see how much of a file waits at different speeds.
 */
import * as Effect from 'effect/Effect';
import { afterEach, expect, test, vi } from 'vitest';
import { TeamWebRtcPayloadDecoder } from '#/contracts/team-protocol/frames/fragments';
import { sourceText } from '#/source-texts/source-text';
import type { PeerConnectionRecord } from '../remote-peer-types';
import { ScriptedChannel } from '../testing/scripted-network';
import { pass, settle, startPeer } from '../testing/scripted-peer';
import { createSendPayload } from './send-payload';

afterEach(() => {
  vi.useRealTimers();
});

/** A channel whose buffer is over the mark, and a message that waits for room. */
async function startWriting() {
  const world = startPeer();
  await world.goOnline();
  const channel = world.network.connection.channel('desktop');
  // This is 4,194,305 bytes, one more than 4 MiB. That nothing was sent, as expected below, shows
  // that the writer is held back at this amount.
  channel.bufferedAmount = 4 * 1024 * 1024 + 1;
  const sent = world.peer.sendHostStreamData('hello').then(
    () => 'sent',
    (error: Error) => error.message,
  );
  await settle();
  expect(channel.sent).toEqual([]);
  return { ...world, channel, sent };
}

test('a writer waits until the buffer has drained', async () => {
  const { channel, sent } = await startWriting();
  const timers = vi.getTimerCount();
  channel.drain();
  expect(await sent).toBe('sent');
  expect(channel.sent).toEqual(['hello']);
  // One timer fewer: the time limit of the wait has to stop once there is room, or it would stay
  // behind after each wait.
  expect(vi.getTimerCount()).toBe(timers - 1);
});

test('a writer gives up when the buffer never drains, or the connection closes', async () => {
  const stuck = await startWriting();
  // As long as the time limit of one wait, so the writer fails although nothing was drained or
  // closed.
  await pass(60_000);
  expect(await stuck.sent).toBe(sourceText('error.remote.channelBackpressure'));

  const closing = await startWriting();
  closing.network.connection.become('closed');
  expect(await closing.sent).toBe(sourceText('error.remote.serverDisconnected'));
  // The wait is over by now. A late drain must not send a message that was already reported as
  // failed.
  closing.channel.drain();
  expect(closing.channel.sent).toEqual([]);
});

test.each([
  ['tells that it has closed', 'closed'],
  ['has closed without telling yet', 'open'],
] as const)('a channel that %s loses the connection, not the request', async (_, readyState) => {
  const { channel, sent } = await startWriting();
  // With "closed", the state is checked after the wait and this is not reached. With "open", send
  // is tried and throws, and its InvalidStateError has to become the same message.
  channel.send = () => {
    throw new DOMException('The channel is not open.', 'InvalidStateError');
  };
  channel.readyState = readyState;
  channel.drain();
  expect(await sent).toBe(sourceText('error.remote.channelNotOpen'));
});

test('a long text goes in fragments of the size that both ends take', async () => {
  const { peer, network, goOnline } = startPeer();
  await goOnline();
  Object.assign(network.connection, { sctp: { maxMessageSize: 1000 } });
  const text = 'é'.repeat(1000);
  await peer.sendHostStreamData(text);
  const { sent } = network.connection.channel('desktop');
  // In UTF-8 the text has 2000 bytes. Each piece spends 17 on something other than text, which
  // leaves 983 of 1000: two full pieces carry 1966, and the third has the last 34 plus 17, so 51.
  expect(sent.map((piece) => piece.length)).toEqual([1000, 1000, 17 + 2000 - 2 * 983]);
  const decoder = new TeamWebRtcPayloadDecoder();
  expect(sent.map((piece) => decoder.push(piece))).toEqual([undefined, undefined, text]);
});

test.each([
  ['100 KB', 100_000, 200_000],
  ['20 MB', 20_000_000, 4_300_000],
])(
  'a line of %s a second is always busy with a file, of which little waits',
  async (_, bytesPerSecond, limit) => {
    // Date is faked as well, because the mark for files is worked out from the bytes that left
    // between two readings of Date.now().
    vi.useFakeTimers({ toFake: ['setTimeout', 'clearTimeout', 'Date'] });
    const channel = new ScriptedChannel('files');
    channel.open();
    channel.send = ({ length }) => {
      channel.bufferedAmount += length;
    };
    const peer = { channels: new Map([['files', channel]]), abort: new AbortController() };
    const send = createSendPayload({ randomBytes: (count) => new Uint8Array(count) });
    const file = send(peer as unknown as PeerConnectionRecord, 'files', new Uint8Array(60_000));
    const upload = Effect.runFork(Effect.forever(file));
    const waiting: number[] = [];
    for (let time = 0; time < 10_000; time += 10) {
      await pass(10);
      // At the start, nobody knows the line.
      if (time > 5000) waiting.push(channel.bufferedAmount);
      // Takes away what the line carries in 10 ms: 1000 bytes at 100 KB a second, 200,000 at 20
      // MB.
      channel.drain(Math.max(0, channel.bufferedAmount - bytesPerSecond / 100));
    }
    upload.interruptUnsafe();
    // Above zero means the line never ran dry. On the slow line the mark settles at its least,
    // 131,072 bytes, and one more send of 60,000 may go on top: about 191,000, under the limit of
    // 200,000.
    expect(Math.min(...waiting)).toBeGreaterThan(0);
    expect(Math.max(...waiting)).toBeLessThan(limit);
  },
);
