/*
 * Tests the guards and decoders for event routines at their limits: depth and size of event JSON,
 * filter pointers and values, stored and new triggers, and lists of routines, activity and runs.
 * The fixtures at the top are valid as they stand; the list tests change one field of them to see
 * the whole list refused.
 */
import { expect, test } from 'vitest';
import {
  decodeEventActivity,
  decodeEventRoutineRuns,
  decodeEventRoutines,
  isEventFilter,
  isEventFilterPointer,
  isEventJsonValue,
  isEventRoutineTrigger,
  isEventRoutineTriggerInput,
} from './event-routines';

const AT = '2026-03-02T08:00:00.000Z';

/**
 * In the pointer, ~1 stands for a slash inside a key: it leads to issue, then labels/all, then
 * item 0.
 */
const webhook = {
  kind: 'webhook',
  url: null,
  eventType: null,
  filters: [{ pointer: '/issue/labels~1all/0', value: null }],
};

const routine = {
  id: 'routine-1',
  owner: { kind: 'channel', id: 'channel-1' },
  name: 'Triage',
  instruction: 'Sort the issue.',
  active: true,
  timezone: 'UTC',
  trigger: webhook,
  limitPolicy: 'skip',
  missedPolicy: 'skip',
  createdAt: AT,
  updatedAt: AT,
};

/**
 * The delivery id has 512 characters, the most allowed.
 */
const activity = {
  id: 'event-1',
  occurredAt: AT,
  kind: 'received',
  deliveryId: 'd'.repeat(512),
  eventType: 'issue',
  status: 'ignored',
  reason: 'filter',
  runId: null,
};

/**
 * The outermost list is at depth 0, so the number ends up at the given depth: 32 is still
 * accepted, 33 is one too deep.
 */
function nested(depth: number): unknown {
  let value: unknown = 1;
  for (let level = 0; level < depth; level++) value = [value];
  return value;
}

// A list takes one from the budget itself: 9,999 zeros and their list make 10,000 values, 10,000
// zeros make 10,001. The two lists together come to 1 + 5,001 + 5,000 = 10,002, though each alone
// would fit.
test.each([
  ['32 lists around a number', nested(32), true],
  ['33 lists around a number', nested(33), false],
  ['an empty list at depth 32', [nested(31), [], {}], true],
  ['10,000 values', Array(9999).fill(0), true],
  ['10,001 values', Array(10_000).fill(0), false],
  ['too many values in two lists together', [Array(5000).fill(0), Array(4999).fill(0)], false],
  ['a number that JSON cannot hold', { a: Number.NaN }, false],
  ['a missing value', { a: undefined }, false],
])('event JSON: %s', (_, value, accepted) => {
  expect(isEventJsonValue(value)).toBe(accepted);
});

// A slash and 2,047 letters make 2,048 characters, the longest pointer accepted.
test.each([
  ['', true],
  ['/a~0b~1c/\n', true],
  ['a', false],
  ['/a~2', false],
  ['/a~', false],
  [`/${'a'.repeat(2047)}`, true],
  [`/${'a'.repeat(2048)}`, false],
])('filter pointer %j', (pointer, accepted) => {
  expect(isEventFilterPointer(pointer)).toBe(accepted);
});

test('a filter compares with one plain value, null included', () => {
  expect([null, false, 0, ''].every((value) => isEventFilter({ pointer: '', value }))).toBe(true);
  expect(
    [undefined, [], {}, Number.NaN].some((value) => isEventFilter({ pointer: '', value })),
  ).toBe(false);
});

test('a stored webhook trigger says whether it has an address, a new one does not', () => {
  // Leaves the url out rather than setting it to null: null is accepted in a stored trigger, a
  // missing key isn't.
  const { url: _url, ...input } = webhook;
  expect(isEventRoutineTrigger(webhook)).toBe(true);
  expect(isEventRoutineTrigger(input)).toBe(false);
  expect(isEventRoutineTriggerInput(input)).toBe(true);
  expect(
    isEventRoutineTrigger({ kind: 'schedule', schedule: { kind: 'daily', time: '08:00' } }),
  ).toBe(true);
});

test('one wrong entry refuses the whole list', () => {
  // Both policies may be absent, so this shorter routine has to pass as well.
  const { limitPolicy: _limit, missedPolicy: _missed, ...plain } = routine;
  expect(decodeEventRoutines([routine, plain])).toEqual([routine, plain]);
  expect(() => decodeEventRoutines([routine, { ...routine, createdAt: 'now' }])).toThrow(
    'Invalid event routine response.',
  );
  expect(decodeEventActivity([activity])).toEqual([activity]);
  expect(() => decodeEventActivity([{ ...activity, deliveryId: '' }])).toThrow(
    'Invalid event activity response.',
  );
});

test('a run of an event routine may name its delivery and its request', () => {
  const run = {
    id: 'run-1',
    routineId: 'routine-1',
    triggerId: null,
    kind: 'scheduled',
    scheduledFor: AT,
    routineName: 'Triage',
    instruction: 'Sort.',
    status: 'interrupted',
    error: null,
    createdAt: AT,
    updatedAt: AT,
  };
  const named = { ...run, deliveryId: 'delivery-1', requestMessageId: null };
  expect(decodeEventRoutineRuns([run, named])).toEqual([run, named]);
  expect(() => decodeEventRoutineRuns([{ ...run, deliveryId: 5 }])).toThrow(
    'Invalid routine run response.',
  );
});
