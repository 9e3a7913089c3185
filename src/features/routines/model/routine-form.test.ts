/*
 * Checks how the record of a routine becomes a draft, then an input, and then what is sent. Most
 * tests build on draftOf and inputOf, which lay a few typed fields over a draft made from a
 * record. Others cover which edits count as changes, which routes a save takes, how a routine is
 * recognised after sending, and which of two lists is believed.
 */
import { expect, test } from 'vitest';
import type { EventRoutine } from '#/contracts/automation/event-routines';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import type { Routine } from '#/contracts/automation/routines';
import { isChanged, openForm } from '#/shared/lib/form-rules';
import {
  chosenSchedule,
  comparedRoutineDraft,
  eventRoutineInput,
  findRoutine,
  holdsRoutineInput,
  isSavedAsEvent,
  type RoutineDraft,
  routineChanges,
  routineDraft,
  routineInput,
} from './routine-form';

const AT = '2026-03-02T08:00:00.000Z';
const owner = { kind: 'agent', id: 'mira' } as const;
const members = {
  id: 'report',
  name: 'Report',
  instruction: 'Report.',
  active: true,
  timezone: 'Asia/Tokyo',
  createdAt: AT,
  updatedAt: AT,
};

const scheduled = (schedule: RoutineSchedule): Routine => ({
  ...members,
  agentId: 'mira',
  trigger: { id: 't', routineId: 'report', schedule, nextRunAt: AT, createdAt: AT, updatedAt: AT },
});
const webhook: EventRoutine = {
  ...members,
  owner,
  limitPolicy: 'skip',
  trigger: { kind: 'webhook', url: 'https://hooks.example/1', eventType: 'build', filters: [] },
};

const INTERVAL: RoutineSchedule = { kind: 'interval', amount: 90, unit: 'minutes', anchorAt: AT };
const ONCE: RoutineSchedule = { kind: 'once', date: '2026-05-01', time: '09:00' };
const DAILY: RoutineSchedule = { kind: 'daily', time: '07:05' };

/**
 * `change` is laid over the finished draft, not the record, so it stands for what a user has
 * typed. The zone Europe/Berlin counts only where `routine` is null, since the records bring
 * Asia/Tokyo.
 */
const draftOf = (routine: Routine | EventRoutine | null, change: Partial<RoutineDraft> = {}) => ({
  ...routineDraft(routine, 'Europe/Berlin'),
  ...change,
});
/**
 * Throws where routineInput gives null, so a draft that was set up wrongly fails here and not in a
 * later comparison.
 */
const inputOf = (...draft: Parameters<typeof draftOf>) => {
  const input = routineInput(draftOf(...draft));
  if (!input) throw new Error('It can’t be saved.');
  return input;
};

test('a schedule that nobody touched is saved as it was, whatever the form shows of it', () => {
  const routine = scheduled(INTERVAL);
  const input = inputOf(routine, { name: ' Another name ' });
  expect(input.trigger).toEqual({ kind: 'schedule', schedule: INTERVAL });
  // The equal schedule is left out of the changes, and the name is compared and sent without its
  // blanks.
  expect(routineChanges(input, routine)).toEqual({ name: 'Another name' });
});

// Only what the chosen trigger uses is compared, in the form in which it would be saved. DAILY
// names no days and the draft chosen anew names all seven, yet both come to the same schedule. The
// blank custom expression has null as `saved`, so what is shown is compared inside an array, which
// equals no schedule.
test.each<[string, Routine | EventRoutine, Partial<RoutineDraft>, boolean]>([
  ['another kind of schedule', scheduled(DAILY), { schedule: chosenSchedule(ONCE) }, true],
  [
    'the same schedule, chosen anew',
    scheduled(DAILY),
    { schedule: chosenSchedule({ kind: 'daily', days: [0, 1, 2, 3, 4, 5, 6], time: '07:05' }) },
    false,
  ],
  [
    'a schedule that can’t be saved',
    scheduled(DAILY),
    { schedule: chosenSchedule({ kind: 'custom', expression: ' ' }) },
    true,
  ],
  ['the schedule behind a webhook', webhook, { schedule: chosenSchedule(ONCE) }, false],
  ['the filters behind a schedule', scheduled(DAILY), { eventType: 'build' }, false],
  ['a blank after the event type', webhook, { eventType: 'build ' }, false],
  ['a filter', webhook, { filters: [{ id: 'new-1', pointer: '', value: '' }] }, true],
])('%s counts as a change: %#', (_, routine, typed, counts) => {
  expect(isChanged(openForm(draftOf(routine), typed), comparedRoutineDraft)).toBe(counts);
});

// Each change spoils a draft that could otherwise be saved. The pointer needs the switch to
// 'webhook' along with it, because filters are not looked at for a schedule.
test.each<[string, Partial<RoutineDraft>]>([
  ['a name', { name: ' ' }],
  ['instructions', { instruction: '' }],
  ['a time zone', { timezone: ' ' }],
  ['a schedule', { schedule: chosenSchedule({ kind: 'custom', expression: '' }) }],
  ['a pointer', { trigger: 'webhook', filters: [{ id: 'new-1', pointer: 'a', value: '' }] }],
])('%s is missing or wrong', (_, change) => {
  expect(routineInput(draftOf(scheduled(DAILY), change))).toBeNull();
});

// The two booleans are `recoversRuns` and the expected answer. A webhook in the record or in the
// input is enough by itself; a schedule needs `recoversRuns`, and one that runs once is refused
// even then.
test.each<[string, Routine | EventRoutine | null, Partial<RoutineDraft>, boolean, boolean]>([
  ['a scheduled one', scheduled(DAILY), {}, true, true],
  ['a scheduled one, without the list', scheduled(DAILY), {}, false, false],
  ['one that runs once', scheduled(ONCE), {}, true, false],
  ['a webhook', webhook, {}, false, true],
  ['a webhook that gets a schedule', webhook, { trigger: 'schedule' }, false, true],
  ['a new webhook', null, { name: 'a', instruction: 'b', trigger: 'webhook' }, false, true],
])('%s goes over the routes for events: %#', (_, routine, change, recoversRuns, expected) => {
  expect(isSavedAsEvent(inputOf(routine, change), routine, recoversRuns)).toBe(expected);
});

test('what is sent of a routine', () => {
  const context = { owner, active: false, recoversRuns: true };
  const input = inputOf(webhook, { name: 'Builds' });
  // `active` comes from the context, not from the record, which says true. The address stays out,
  // and so does the policy for missed runs, which goes only with a schedule.
  expect(eventRoutineInput(input, webhook, context)).toEqual({
    id: 'report',
    owner,
    name: 'Builds',
    instruction: 'Report.',
    active: false,
    timezone: 'Asia/Tokyo',
    trigger: { kind: 'webhook', eventType: 'build', filters: [] },
    limitPolicy: 'skip',
  });

  const routine = scheduled(DAILY);
  // Null for `record` stands for a new routine; undefined would bring back the default.
  const policy = (change: Partial<RoutineDraft>, record: Routine | null = routine) =>
    eventRoutineInput(inputOf(routine, change), record, context).missedPolicy;
  // The record names no policy, which counts as 'skip'. So 'skip' is not sent for it, 'run-once'
  // is, and a new routine gets even the default.
  expect(policy({})).toBeUndefined();
  expect(policy({ missedPolicy: 'run-once' })).toBe('run-once');
  expect(policy({}, null)).toBe('skip');
});

test('a routine is known by what was sent', () => {
  expect(holdsRoutineInput(webhook, inputOf(webhook))).toBe(true);
  // An empty event type becomes null in the input, which is not the 'build' that the record holds.
  expect(holdsRoutineInput(webhook, inputOf(webhook, { eventType: '' }))).toBe(false);
  expect(holdsRoutineInput(scheduled(DAILY), inputOf(scheduled(DAILY)))).toBe(true);
  expect(holdsRoutineInput(scheduled(DAILY), inputOf(scheduled(INTERVAL)))).toBe(false);
});

// Both fixtures have the id 'report', and the first match wins, so the order in which the lists
// are searched decides.
test.each<[string, (Routine | EventRoutine)[], boolean, Routine | EventRoutine]>([
  ['the list of all', [{ ...webhook, name: 'Newer' }], true, { ...webhook, name: 'Newer' }],
  ['the other list, once that one can’t be read', [webhook], false, scheduled(DAILY)],
])('a routine in both lists is taken from %s', (_, all, isAllCurrent, expected) => {
  expect(findRoutine('report', [scheduled(DAILY)], all, isAllCurrent)).toEqual(expected);
});
