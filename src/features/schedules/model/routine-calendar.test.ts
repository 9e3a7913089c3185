/*
 * Builds calendars from a made-up server at a fixed moment and compares the ids of their runs, in
 * order, with what each window should hold. The source also notes whose history was asked for, so
 * a needless read shows up as well. Two further tests cover a source that fails and a build long
 * enough to block the app.
 */
import * as Effect from 'effect/Effect';
import { expect, test } from 'vitest';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import type { RoutineCalendarOwner, RoutineFields } from '#/contracts/automation/routines';
import { buildRoutineCalendar, type RoutineCalendarSource } from './routine-calendar';

const at = (text: string) => Date.parse(text);
const NOW = at('2026-06-02T12:00Z');

/**
 * Planned runs are worked out from the schedule and the zone alone, so these routines get them
 * although they are inactive and their nextRunAt lies months back.
 */
function routine(id: string, schedule: RoutineSchedule): RoutineFields {
  const written = '2026-01-01T00:00:00.000Z';
  const times = { createdAt: written, updatedAt: written };
  return {
    id,
    name: `Routine ${id}`,
    instruction: 'Look at the news.',
    active: false,
    timezone: 'UTC',
    trigger: { id: `${id}-trigger`, routineId: id, schedule, nextRunAt: written, ...times },
    ...times,
  };
}

const daily = routine('daily', { kind: 'daily', time: '09:00' });
const once = routine('once', { kind: 'once', date: '2026-06-03', time: '07:00' });
const tooOften = routine('often', { kind: 'custom', expression: '* * * * *' });

const AGENT: RoutineCalendarOwner = { kind: 'agent', agentId: 'a1' };
const CHANNEL: RoutineCalendarOwner = { kind: 'channel', channelId: 'c1' };

/** A server with one agent, which answers last, and one channel. */
function host() {
  const historiesRead: string[] = [];
  const source: RoutineCalendarSource<string> = {
    owners: () => Effect.succeed([AGENT, CHANNEL]),
    // The agent's routines come 5 ms after the channel's, yet have to stand first: the calendar
    // follows the order of the owners, not of the answers.
    routines: (owner) =>
      owner === AGENT ? Effect.delay(Effect.succeed([daily, once]), 5) : Effect.succeed([tooOften]),
    runs: (_, routineId) => {
      historiesRead.push(routineId);
      return Effect.succeed([
        { id: `${routineId}-3`, scheduledFor: '2026-06-03T09:00:00Z', status: 'queued' },
        { id: `${routineId}-2`, scheduledFor: '2026-06-02T09:00:00Z', status: 'succeeded' },
        { id: `${routineId}-1`, scheduledFor: '2026-05-01T09:00:00Z', status: 'failed' },
        { id: `${routineId}-0`, scheduledFor: 'yesterday', status: 'failed' },
      ]);
    },
  };
  return { source, historiesRead };
}

// Both the window's start and NOW shape a row. In the first, daily's planned run of 3 June 09:00
// gives way to the recorded daily-3, and that of 5 June 09:00 falls on the excluded end. The
// schedule of "often" is refused, so only its recorded runs appear.
test.each<[string, from: string, to: string, runs: string[], historiesRead: string[]]>([
  [
    'around now: what ran, then what is planned, none of it twice',
    '2026-06-02T00:00Z',
    '2026-06-05T09:00Z',
    [
      'daily-3',
      'daily-2',
      'daily@2026-06-04T09:00:00.000Z',
      'once-3',
      'once-2',
      'once@2026-06-03T07:00:00.000Z',
      'often-3',
      'often-2',
    ],
    ['daily', 'once', 'often'],
  ],
  [
    'in the future: from its very start on, without a look at what ran',
    '2026-06-04T09:00Z',
    '2026-06-06T00:00Z',
    ['daily@2026-06-04T09:00:00.000Z', 'daily@2026-06-05T09:00:00.000Z'],
    [],
  ],
  [
    'in the past: only what ran',
    '2026-05-01T00:00Z',
    '2026-05-08T00:00Z',
    ['daily-1', 'once-1', 'often-1'],
    ['daily', 'once', 'often'],
  ],
  ['without length: routines alone', '2026-06-03T09:00Z', '2026-06-03T09:00Z', [], []],
])('a calendar %s', async (_, from, to, runs, historiesRead) => {
  const { source, historiesRead: asked } = host();
  const window = { from: at(from), to: at(to) };
  const calendar = await Effect.runPromise(buildRoutineCalendar(window, NOW, source));
  expect(calendar.runs.map(({ id }) => id)).toEqual(runs);
  expect(asked).toEqual(historiesRead);
  expect(calendar.routines.map(({ id, owner }) => [id, owner])).toEqual([
    ['daily', AGENT],
    ['once', AGENT],
    ['often', CHANNEL],
  ]);
});

test('a read that fails ends the calendar with its own failure', async () => {
  const source = { ...host().source, runs: () => Effect.fail('no history') };
  // Starts just before NOW, because histories are read only for a window that reaches into the
  // past; from NOW on, the failing read would not be made.
  const window = { from: NOW - 1, to: NOW + 1 };
  expect(await Effect.runPromise(Effect.flip(buildRoutineCalendar(window, NOW, source)))).toBe(
    'no history',
  );
});

test('routines that run all the time leave the app its timers', async () => {
  const dense = routine('dense', { kind: 'custom', expression: '*/3 * * * *' });
  const source: RoutineCalendarSource<never> = {
    owners: () => Effect.succeed([AGENT]),
    routines: () => Effect.succeed(Array.from({ length: 30 }, () => dense)),
    runs: () => Effect.succeed([]),
  };
  let timers = 0;
  const timer = setInterval(() => {
    timers += 1;
  }, 1);
  const days = 9;
  const window = { from: NOW, to: NOW + days * 24 * 60 * 60_000 };
  const { runs } = await Effect.runPromise(buildRoutineCalendar(window, NOW, source));
  clearInterval(timer);
  // Twenty runs an hour over 9 days make 4320 for each routine. One is missing: 12:00 on the first
  // day is NOW itself, and planned runs come strictly later.
  expect(runs).toHaveLength(30 * (days * 24 * 20 - 1));
  // The interval gets its turns while the build sleeps; a loop over all these runs without a rest
  // would hold it back until the end.
  expect(timers).toBeGreaterThan(2);
});
