/*
 * Tests the frames of version 2 and the typing event that is written as version 1 text. Events
 * start in the words of the wire, are wrapped by `createTeamProtocolV2Event` and are read back in
 * the words of the app. The reader reports a status for input it can't use, whereas the functions
 * that build frames throw.
 */
import { expect, test } from 'vitest';
import * as v1 from '../v1/testing/sample-records';
import {
  decodeTeamProtocolV1CurrentClientEvent,
  encodeTeamProtocolV1CurrentClientEvent,
} from './v1-current';
import {
  createTeamProtocolV2Event,
  createTeamProtocolV2Request,
  decodeTeamProtocolV2CurrentEvent,
} from './v2-current';

const turn = { threadId: 'thread-1', turnId: 'turn-1' };
/**
 * Written by hand, so that it can also hold payloads that `createTeamProtocolV2Event` would
 * refuse.
 */
const frame = (payload: unknown) => ({ version: 2, type: 'event', sequence: 1, payload });

// Keys change, and so does the origin `bot`, which becomes `agent`; an id such as `bot-1` stays as
// it is.
test.each<[wire: object, current: object]>([
  [
    { type: 'bots-changed', bots: [v1.bot] },
    {
      type: 'agents-changed',
      agents: [{ id: 'bot-1', marketplaceSource: { listingId: 'listing-1' } }],
    },
  ],
  [
    { type: 'turn-started', botId: 'mira', ...turn, origin: 'bot' },
    { type: 'turn-started', agentId: 'mira', ...turn, origin: 'agent' },
  ],
  [
    { type: 'turn-progress', botId: 'mira', ...turn, detail: 'Reading the log' },
    { type: 'turn-progress', agentId: 'mira', ...turn, detail: 'Reading the log' },
  ],
])('%j is read in the words of the app and written in those of the wire', (wire, current) => {
  const sent = createTeamProtocolV2Event(1, wire);
  expect(sent).toEqual(frame(wire));
  // The frame is read from text here and from an object in the next test: the reader takes both.
  expect(decodeTeamProtocolV2CurrentEvent(JSON.stringify(sent))).toMatchObject({
    status: 'known',
    event: current,
  });
});

// A sound frame whose payload has a strange type, or none, is `unknown`. A known type that lacks
// members is `invalid`, as `queue-invalidated` is here without its `botId`, and so is a frame of
// another kind.
test.each([
  ['a type that version 1 does not know', frame({ type: 'plan-changed' }), 'unknown'],
  ['a payload that names no type', frame([]), 'unknown'],
  ['a malformed event', frame({ type: 'queue-invalidated' }), 'invalid'],
  ['progress that tells nothing', frame({ type: 'turn-progress', botId: 'mira' }), 'invalid'],
  ['a frame that is no event', { version: 2, type: 'event-ack', throughSequence: 1 }, 'invalid'],
])('%s is told apart', (_, input, status) => {
  expect(decodeTeamProtocolV2CurrentEvent(input)).toEqual({ status });
});

test('only what the other side can read is put into a frame', () => {
  // JSON has no undefined: within a record the member is dropped while null stays, but on its own
  // it leaves nothing to send and throws.
  expect(createTeamProtocolV2Request('r-1', 'http.request', { a: undefined, b: null })).toEqual({
    version: 2,
    type: 'request',
    requestId: 'r-1',
    operation: 'http.request',
    payload: { b: null },
  });
  expect(() => createTeamProtocolV2Request('r-1', 'http.request', undefined)).toThrow(
    'The Team protocol value is not serializable.',
  );
  expect(() => createTeamProtocolV2Event(1, { type: 'plan-changed' })).toThrow(
    'The event is not supported by Team protocol v2.',
  );
  // The event itself is valid, so it is the sequence 0 that is refused.
  expect(() => createTeamProtocolV2Event(0, { type: 'queue-invalidated', botId: 'mira' })).toThrow(
    'Invalid Team protocol v2 event frame.',
  );
});

test('the phone tells to whom it is typing', () => {
  const event = { type: 'team-typing', agentId: null, typing: true } as const;
  const text = encodeTeamProtocolV1CurrentClientEvent(event);
  // The exact text shows that `agentId` travels as `botId` and that null is sent, not left out.
  expect(text).toBe('{"type":"team-typing","botId":null,"typing":true}');
  expect(decodeTeamProtocolV1CurrentClientEvent(JSON.parse(text))).toEqual(event);
});
