/*
 * Runs the codecs for event routines, schedules, triggers and run pages on sample values. Valid
 * values must come back unchanged, and bad ones must fail with the message of the member at fault.
 * The settings fixture is what a client saves, and the routine fixture adds the members of a
 * stored one.
 */
import { expect, test } from 'vitest';
import { EVENTS_CODECS, EVENTS_ROUTES, routineSchedule, routineTriggerInput } from './events-v1';
import { ROUTINE_RECOVERY_CODECS, ROUTINE_RECOVERY_ROUTES } from './routine-recovery-v1';

const owner = { kind: 'agent', id: 'agent-1' };
/**
 * Both edges are valid here: an empty pointer, and null as the value to compare. In a JSON Pointer
 * '~1' stands for a slash, so the second path has the three steps 'pull_request', 'labels/names'
 * and '0'.
 */
const filters = [
  { pointer: '', value: null },
  { pointer: '/pull_request/labels~1names/0', value: 'bug' },
];
const settings = {
  owner,
  name: 'Triage',
  instruction: 'Sort the new issue.',
  active: true,
  timezone: 'Europe/Paris',
  trigger: { kind: 'webhook', eventType: 'issues', filters },
};
/**
 * The trigger has to follow the spread, since the stored form replaces the one in settings and
 * adds the url.
 */
const routine = {
  id: 'routine-1',
  ...settings,
  trigger: { kind: 'webhook', url: 'https://host.example/hook', eventType: 'issues', filters },
  createdAt: '2026-03-01T08:00:00.000Z',
  updatedAt: '2026-03-01T08:00:00.000Z',
};

test('an event routine is saved and comes back whole', () => {
  // Were the route absent from the map, the optional calls would give undefined and the strict
  // comparison would fail, so a lost codec is noticed.
  const save = EVENTS_CODECS.get(EVENTS_ROUTES.saveRoutine);
  const body = { ...settings, id: 'routine-1', limitPolicy: 'skip' };
  expect(save?.request(body)).toStrictEqual(body);
  const answer = { routine: { ...routine, limitPolicy: 'skip' }, secret: 'whsec' };
  expect(save?.response(200, answer)).toStrictEqual(answer);

  // A delivery identifier of 512 characters still passes, while the empty one further down is
  // refused.
  const activity = [
    {
      kind: 'received',
      id: 'event-1',
      deliveryId: 'd'.repeat(512),
      eventType: 'issues',
      status: 'ignored',
      reason: 'filter',
      runId: null,
      occurredAt: '2026-03-01T08:00:00.000Z',
    },
  ];
  const read = EVENTS_CODECS.get(EVENTS_ROUTES.listActivity);
  expect(read?.response(200, activity)).toStrictEqual(activity);
  expect(() => read?.response(200, [{ ...activity[0], deliveryId: '' }])).toThrow(
    'Invalid event delivery identifier.',
  );
});

// The same body goes through both save routes. The plain codec knows no missedPolicy and drops it
// without an error, so the result equals settings; the recovering codec keeps it.
test('what to do with missed runs reaches only a host that recovers them', () => {
  const body = { ...settings, missedPolicy: 'run-once' };
  const plain = EVENTS_CODECS.get(EVENTS_ROUTES.saveRoutine);
  const recovering = ROUTINE_RECOVERY_CODECS.get(ROUTINE_RECOVERY_ROUTES.saveRoutine);
  expect(plain?.request(body)).toStrictEqual(settings);
  expect(recovering?.request(body)).toStrictEqual(body);
});

// The instruction is exactly as long as the run codec allows, 200,000 characters.
test('the runs of a routine arrive in pages of at most 100', () => {
  const run = {
    id: 'run-1',
    routineId: 'routine-1',
    triggerId: null,
    kind: 'scheduled',
    scheduledFor: '2026-03-01T08:00:00.000Z',
    routineName: 'Triage',
    instruction: 'x'.repeat(200_000),
    status: 'needs-attention',
    error: null,
    createdAt: '2026-03-01T08:00:00.000Z',
    updatedAt: '2026-03-01T08:00:00.000Z',
    source: 'webhook',
    missed: { count: 3, until: null },
    deliveryId: null,
    requestMessageId: 'message-1',
  };
  const runs = ROUTINE_RECOVERY_CODECS.get(ROUTINE_RECOVERY_ROUTES.listRuns);
  expect(runs?.response(200, [run])).toStrictEqual([run]);
  // A missed record needs a count of at least 1; runs without misses leave the record out.
  expect(() => runs?.response(200, [{ ...run, missed: { count: 0, until: null } }])).toThrow(
    'Invalid missed run count.',
  );
  const page = { owner, routineId: 'routine-1' };
  expect(runs?.request(page)).toStrictEqual(page);
  expect(runs?.request({ ...page, limit: 100 })).toStrictEqual({ ...page, limit: 100 });
  // The two values lie just outside the accepted range of 1 to 100.
  for (const limit of [0, 101]) {
    expect(() => runs?.request({ ...page, limit })).toThrow('Invalid routine run limit.');
  }
});

const everyDay = { kind: 'every-day' };
const atNine = { kind: 'at-time', time: '09:00' };
/**
 * Twelve entries fill the list limit for months, 12 - 1 + 1, and all are the same month to show
 * that repeats pass.
 */
const months = Array.from({ length: 12 }, () => 6);

test.each([
  { kind: 'hourly', minute: 0 },
  { kind: 'daily', time: '00:00' },
  { kind: 'weekdays', time: '23:59' },
  { kind: 'weekly', weekday: 6, time: '08:30' },
  { kind: 'monthly', day: 31, time: '08:30' },
  { kind: 'interval', amount: 100_000, unit: 'days', anchorAt: '2026-03-01T08:00:00Z' },
  { kind: 'advanced', months, days: everyDay, time: atNine },
  {
    kind: 'advanced',
    months: [1],
    days: { kind: 'days-of-month', days: [1, 31] },
    time: { kind: 'every', amount: 2, unit: 'hours' },
  },
  { kind: 'custom', expression: '0 9 * * 1' },
])('a schedule crosses whole: $kind', (schedule) => {
  // The added member is unknown to every kind, so it must be gone from the result.
  expect(routineSchedule({ ...schedule, extra: 1 })).toStrictEqual(schedule);
});

// Each case breaks one rule: 59.5 is in range but not whole, '24:00' lies past the last minute
// '23:59', and '9:00' lacks a digit. One message serves them all, because the schedule guards
// share a label.
test.each([
  ['minute 60', { kind: 'hourly', minute: 60 }],
  ['half a minute', { kind: 'hourly', minute: 59.5 }],
  ['midnight is 00:00', { kind: 'daily', time: '24:00' }],
  ['one digit', { kind: 'daily', time: '9:00' }],
  ['weekday 7', { kind: 'weekly', weekday: 7, time: '09:00' }],
  ['no start', { kind: 'interval', amount: 1, unit: 'days', anchorAt: 'soon' }],
  ['no month', { kind: 'advanced', months: [], days: everyDay, time: atNine }],
  ['no expression', { kind: 'custom', expression: '' }],
])('a schedule is refused: %s', (_, schedule) => {
  expect(() => routineSchedule(schedule)).toThrow('Invalid routine schedule.');
});

// A pointer that is not empty must start with a slash, and '~' must be followed by 0 or 1. So
// '/a~' and '/a~2' both fail.
test.each([
  ['no slash', { pointer: 'a', value: 1 }, 'Invalid event filter pointer.'],
  ['an open escape', { pointer: '/a~', value: 1 }, 'Invalid event filter pointer.'],
  ['an unknown escape', { pointer: '/a~2', value: 1 }, 'Invalid event filter pointer.'],
  ['a record as value', { pointer: '/a', value: {} }, 'Invalid event filter value.'],
  ['no number', { pointer: '/a', value: Number.NaN }, 'Invalid event filter value.'],
])('a filter is refused: %s', (_, filter, message) => {
  // The filter is nested in a whole trigger, which shows that its own message comes through
  // unchanged. A null eventType is accepted, so the filter alone causes the failure.
  const trigger = { kind: 'webhook', eventType: null, filters: [filter] };
  expect(() => routineTriggerInput(trigger)).toThrow(message);
});
