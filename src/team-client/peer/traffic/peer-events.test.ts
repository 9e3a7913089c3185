/*
 * Runs the events channel against a scripted host and checks three things: what is handed to the
 * owner, which sequence numbers are acknowledged, and whether the connection survives.
 * `startEvents` brings a peer online and empties the list of sent frames, so the expectations see
 * only what a test itself causes. The tables feed whole frame sequences, and the later tests
 * control when the owner finishes with an event.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import { settle, startPeer } from '../testing/scripted-peer';

afterEach(() => {
  vi.useRealTimers();
});

const event = (
  sequence: number,
  payload: object = { type: 'memories-changed', botId: 'mira' },
) => ({
  type: 'event',
  sequence,
  payload,
});

async function startEvents() {
  const world = startPeer();
  const handed = vi.fn(async () => {});
  world.callbacks.onTeamEvent = handed;
  await world.goOnline();
  const channel = world.network.connection.channel('events');
  channel.sent.length = 0;
  return { ...world, handed, channel };
}

// The columns are the frames, the number of events handed up and the acknowledgements. A repeated
// 2 is acknowledged twice but handed up once, and an unknown kind is acknowledged without being
// handed up. A reset to 10 acknowledges 9, after which 10 is the expected event.
test.each([
  ['in order', [event(1), event(2)], 2, [1, 2]],
  ['of which one is repeated', [event(1), event(2), event(2), event(3)], 3, [1, 2, 2, 3]],
  ['of a new kind', [event(1, { type: 'from-the-future' }), event(2)], 1, [1, 2]],
  [
    'that begin anew',
    [event(1), { type: 'event-reset', nextSequence: 10 }, event(10)],
    2,
    [1, 9, 10],
  ],
])('events %s are handed up once and acknowledged', async (_, frames, times, acknowledged) => {
  const { network, updates, handed, channel } = await startEvents();
  for (const frame of frames) channel.receive(frame);
  await settle();
  expect(handed).toHaveBeenCalledTimes(times);
  // The wire's `botId` reaches the owner as `agentId`.
  expect(handed).toHaveBeenCalledWith('host-1', { type: 'memories-changed', agentId: 'mira' });
  expect(channel.frames().map((frame) => frame.throughSequence)).toEqual(acknowledged);
  expect(network.connection.isClosed).toBe(false);
  const isReset = frames.some(({ type }) => type === 'event-reset');
  expect(updates).toEqual(
    isReset ? [{ hostId: 'host-1', state: 'online', message: null, resync: true }] : [],
  );
});

// After event 1 the expected number is 2, so event 3 is a gap.
test.each([
  ['a gap', event(3), sourceText('error.remote.eventStreamGap')],
  [
    'a malformed event',
    event(2, { type: 'conversation' }),
    sourceText('error.remote.malformedEvent'),
  ],
  [
    'a frame of the phone',
    { type: 'event-ack', throughSequence: 1 },
    'The host returned an invalid event frame.',
  ],
])('%s ends the connection, and is not acknowledged', async (_, frame, message) => {
  const { network, updates, steps, channel } = await startEvents();
  channel.receive(event(1));
  channel.receive(frame);
  // This would be the valid next event. It must not be acknowledged, since the connection has
  // already failed.
  channel.receive(event(2));
  await settle();
  expect(updates).toEqual([{ hostId: 'host-1', state: 'offline', message }]);
  expect(channel.frames()).toMatchObject([{ throughSequence: 1 }]);
  expect(network.connection.isClosed).toBe(true);
  if (frame.type === 'event') expect(steps.at(-1)).toBe(`failed: ${message}`);
});

test('an event is acknowledged, and the next one looked at, only once it was taken', async () => {
  const { updates, handed, channel } = await startEvents();
  // Holds the owner's promise open so that the test decides when event 1 counts as taken.
  let finish = (_?: Error): void => {};
  handed.mockImplementationOnce(
    () =>
      new Promise((resolve, reject) => (finish = (error) => (error ? reject(error) : resolve()))),
  );
  channel.receive(event(1));
  channel.receive(event(2));
  await settle();
  expect(handed).toHaveBeenCalledTimes(1);
  // Event 2 is still queued behind event 1, and neither has been acknowledged.
  expect(channel.sent).toEqual([]);
  finish();
  await settle();
  expect(channel.frames()).toMatchObject([{ throughSequence: 1 }, { throughSequence: 2 }]);

  handed.mockRejectedValueOnce(new Error('The store is full.'));
  channel.receive(event(3));
  await settle();
  // Still the two earlier acknowledgements: an event that the owner rejects gets none.
  expect(channel.sent).toHaveLength(2);
  expect(updates).toMatchObject([{ state: 'offline', message: 'The store is full.' }]);
});

test('the host is told who types, and asked for what is live, while it is there', async () => {
  const { peer, network, channel } = await startEvents();
  peer.setTyping('mira', true);
  // Of the five calls only two send a frame: this id yields no typing control, and the calls after
  // the disconnect find no online peer.
  peer.setTyping('not an id', true);
  peer.requestRuntimeSnapshot();
  network.connection.connectionState = 'disconnected';
  peer.setTyping('mira', false);
  peer.requestRuntimeSnapshot();
  await settle();
  const frame = { version: 2, type: 'event-control' };
  expect(channel.frames()).toEqual([
    { ...frame, control: { type: 'team-typing', botId: 'mira', typing: true } },
    { ...frame, control: { type: 'runtime-snapshot-request' } },
  ]);
});
