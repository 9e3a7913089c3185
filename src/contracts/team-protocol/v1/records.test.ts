/*
 * Pins how cutting and checking share the work on version 1 records, and that the guards answer
 * false on awkward input instead of throwing.
 */
import { expect, test } from 'vitest';
import { projectV1ConversationMessage, projectV1RoutineSchedule } from './projection';
import { isV1ConversationMessage } from './records';
import { message } from './testing/sample-records';
import { isTeamProtocolV1JsonValue, isV1Timestamp, projectV1Object } from './values';

test('projection leaves to the check what has the wrong kind', () => {
  const projected = projectV1ConversationMessage({
    delivery: 'late',
    attachments: [5],
    reactions: {},
    createdAt: Number.NaN,
    itemType: null,
  });
  // The NaN in createdAt is dropped as no JSON value, the entry 5 becomes an empty record, and
  // reactions stays {} because a list's cut leaves alone what is no array.
  expect(projected).toEqual({
    itemType: null,
    attachments: [{}],
    delivery: 'late',
    reactions: {},
  });
  expect(projectV1RoutineSchedule({ kind: 'once', time: '10:00' })).toEqual({ kind: 'once' });
  expect(projectV1Object(null, ['id'])).toEqual({});
});

test('a record in memory must be JSON in the members that no one knows, too', () => {
  expect(isV1ConversationMessage({ ...message, more: 1 })).toBe(true);
  expect(isV1ConversationMessage({ ...message, more: Number.POSITIVE_INFINITY })).toBe(false);
});

test('no nesting makes a guard throw', () => {
  const endless: unknown[] = [];
  // The array now contains itself, so a walk without a bound would never end.
  endless.push(endless);
  expect(isTeamProtocolV1JsonValue(endless)).toBe(false);
  expect(isTeamProtocolV1JsonValue([null, 'x', { a: [1] }])).toBe(true);
});

test.each(['', 'soon', `2026-03-01T10:00:00.${'0'.repeat(50)}Z`])('%j is no time', (text) => {
  expect(isV1Timestamp(text)).toBe(false);
});
