/*
 * Runs `NativePeerConnection`, and the buffered channel it wraps around each native one, against a
 * scripted stack instead of a phone. The stack is a plain object whose fields a test changes while
 * the connection is in use. The listeners that the wrappers register are kept, so a test fires
 * native events by hand. Time is faked, because a timer decides when a silent stack is asked for
 * statistics.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import type { NativeChannelPort } from './buffered-data-channel';
import { NativePeerConnection, type NativePeerPort } from './native-peer-connection';
import type { PeerDataChannel } from './peer-platform';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

type ChannelListeners = Parameters<NativeChannelPort['listen']>[0];
type ConnectionListeners = Parameters<NativePeerPort['listen']>[0];

function nativeStack() {
  // Filled when the wrappers call `listen`: the connection's part at once, the channel's only
  // after `createDataChannel`.
  const heard: { channel?: ChannelListeners; connection?: ConnectionListeners } = {};
  const native = {
    state: 'new',
    channelState: 'open' as PeerDataChannel['readyState'],
    offer: {} as object,
    left: 0,
    statistics: new Map(),
  };
  const channel: NativeChannelPort = {
    label: 'files',
    readyState: () => native.channelState,
    nativeBufferedAmount: () => native.left,
    setNativeLowThreshold: () => {},
    send: () => {},
    listen: (listeners) => {
      heard.channel = listeners;
    },
  };
  const connection = new NativePeerConnection({
    connectionState: () => native.state,
    localSdp: () => 'v=0',
    remoteSdp: () => null,
    listen: (listeners) => {
      heard.connection = listeners;
    },
    createDataChannel: () => channel,
    createOffer: async () => native.offer,
    setLocalDescription: async () => {},
    setRemoteDescription: async () => {},
    addIceCandidate: async () => {},
    setConfiguration: () => {},
    getStats: async () => native.statistics,
    close: () => {},
  });
  /** So many bytes have left the phone's buffer. */
  const report = (bytes: number) => {
    // Set before the event, since the listener reads the count while it runs.
    native.left = bytes;
    heard.channel?.bufferedAmountLow();
  };
  return { native, heard, connection, report };
}

test('what the native stack leaves out or gets wrong reads as a browser would say it', async () => {
  const { native, heard, connection } = nativeStack();
  // Not one of the states a browser knows, so it reads as 'new'.
  native.state = 'checking';
  expect(connection.connectionState).toBe('new');
  expect(connection.localDescription).toEqual({ sdp: 'v=0' });
  expect(connection.remoteDescription).toBeNull();
  await expect(connection.createOffer()).rejects.toThrow(
    'WebRTC did not create a session description.',
  );
  native.offer = { type: 'offer' };
  expect(await connection.createOffer()).toEqual({ type: 'offer' });
  // Entry 'b' falls out for want of a type, the last one because its key is a number.
  native.statistics = new Map<unknown, unknown>([
    ['a', { type: 'transport' }],
    ['b', {}],
    [1, { type: 'transport' }],
  ]);
  expect([...(await connection.getStats()).keys()]).toEqual(['a']);

  // No handler is set yet, and the event must then pass without effect.
  expect(() => heard.connection?.connectionstatechange()).not.toThrow();
  const candidates: unknown[] = [];
  connection.onicecandidate = ({ candidate }) => candidates.push(candidate);
  heard.connection?.icecandidate(null);
  expect(candidates).toEqual([null]);
});

test('bytes count as waiting from the moment they are sent until they left the phone', () => {
  const { connection, report } = nativeStack();
  const channel = connection.createDataChannel('files', { ordered: true });
  channel.bufferedAmountLowThreshold = 100;
  const low = vi.fn();
  channel.addEventListener('bufferedamountlow', low);
  channel.send(new Uint8Array(250));
  // Two bytes in UTF-8, though one character: 250 + 2 = 252.
  channel.send('é');
  expect(channel.bufferedAmount).toBe(252);
  report(100);
  expect(channel.bufferedAmount).toBe(152);
  expect(low).not.toHaveBeenCalled();
  // 152 - 52 = 100 reaches the threshold, which already counts as low. The next report goes from
  // 100 to 0, but the channel was low before it, so the listener is not called again.
  report(52);
  report(100);
  expect(low).toHaveBeenCalledTimes(1);
  expect(channel.bufferedAmount).toBe(0);
  expect(vi.getTimerCount()).toBe(0);
});

test('a stack that stays silent cannot hold back a writer for ever', async () => {
  const { native, connection } = nativeStack();
  const channel = connection.createDataChannel('files', { ordered: true });
  const low = vi.fn();
  channel.addEventListener('bufferedamountlow', low);
  channel.send(new Uint8Array(250));
  // The statistics are still empty, so nothing counts as sent: 250 stay waiting and the timer
  // starts anew.
  await vi.advanceTimersByTimeAsync(1000);
  expect(channel.bufferedAmount).toBe(250);
  native.statistics = new Map([['d', { type: 'data-channel', label: 'files', bytesSent: 250 }]]);
  await vi.advanceTimersByTimeAsync(1000);
  expect(channel.bufferedAmount).toBe(0);
  expect(low).toHaveBeenCalledTimes(1);
});

test('a channel that closes while the statistics are read is not watched any longer', async () => {
  const { native, heard, connection } = nativeStack();
  connection.createDataChannel('files', { ordered: true }).send(new Uint8Array(250));
  // Fires the timer without letting promises settle, so the close below falls between the question
  // and its answer.
  vi.advanceTimersByTime(1000);
  native.channelState = 'closed';
  heard.channel?.close();
  // Lets the statistics arrive; the 250 bytes still wait, but a closed channel starts no timer.
  await vi.advanceTimersByTimeAsync(0);
  expect(vi.getTimerCount()).toBe(0);
});
