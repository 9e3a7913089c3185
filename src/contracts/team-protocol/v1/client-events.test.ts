/*
 * Runs the decoder of the phone's events on valid and malformed values: valid ones come back
 * without the added member, malformed ones throw one fixed message.
 */
import { expect, test } from 'vitest';
import { decodeTeamProtocolV1ClientEvent } from './client-events';

// Empty ids and an empty capability list count as valid.
test.each([
  { type: 'runtime-snapshot-request' },
  { type: 'agent-event-scope', includeConversations: true },
  { type: 'agent-event-scope', includeConversations: false, capabilities: [] },
  { type: 'team-typing', botId: null, typing: true },
  { type: 'team-typing', botId: '', typing: false },
  { type: 'team-direct-typing', recipientMemberId: '', typing: true },
])('%o loses unknown members', (event) => {
  expect(decodeTeamProtocolV1ClientEvent({ ...event, more: 1 })).toEqual(event);
});

// An absent `botId` is refused although null passes, while `capabilities` may be absent but not
// null.
test.each([
  { type: 'agent-event-scope' },
  { type: 'agent-event-scope', includeConversations: true, capabilities: null },
  { type: 'agent-event-scope', includeConversations: true, capabilities: ['a--b'] },
  { type: 'team-typing', typing: true },
  { type: 'team-typing', botId: 'b1', typing: 'true' },
  { type: 'team-presence' },
  { type: 1 },
  null,
])('%o is refused', (value) => {
  expect(() => decodeTeamProtocolV1ClientEvent(value)).toThrow(
    'Invalid Team protocol v1 client event.',
  );
});
