/*
 * Checks how recorded and planned runs are sorted into the days of a week, and which of them come
 * next. Runs built here pass through calendarWeek, and most assertions read back day, UTC time and
 * status as short strings. upcomingRuns gets the maps that calendarWeek returns, so its test
 * covers both steps. The current time is handed over as a fixed number, so no clock has a say.
 */
import { expect, test } from 'vitest';
import type { RoutineCalendarRun } from '#/contracts/automation/routines';
import { calendarWeek, upcomingRuns, weekWindow } from './calendar-entries';

const routine = (id: string, active = true) => ({
  id,
  name: id,
  owner: { kind: 'agent', agentId: 'mira' } as const,
  active,
  timezone: 'UTC',
  schedule: { kind: 'hourly', minute: 0 } as const,
});

type Status = RoutineCalendarRun['status'];

/**
 * `at` comes without seconds, as in 2027-03-28T23:30. The id joins routine and time, so runs of
 * different routines at one time stay apart.
 */
const run = (at: string, status: Status = 'scheduled', routineId = 'report') => ({
  id: `${routineId} ${at}`,
  routineId,
  at: `${at}:00.000Z`,
  status,
});

/** What each day shows, in its order. */
function shown(week: string, timeZone: string, runs: RoutineCalendarRun[]) {
  const calendar = { routines: [routine('report'), routine('paused', false)], runs };
  // The time is cut from the UTC string, whereas the day is reckoned in `timeZone`: 23:30 on the
  // 28th is 08:30 on the 29th in Tokyo, and reads '2027-03-29 23:30'.
  return [...calendarWeek(week, calendar, timeZone)].flatMap(([day, entries]) =>
    entries.map((entry) => `${day} ${entry.run.at.slice(11, 16)} ${entry.status}`),
  );
}

test.each([
  ['in UTC', 'UTC', '2027-03-22', ['2027-03-28 23:30 active']],
  ['east of it, where Monday has begun', 'Asia/Tokyo', '2027-03-22', []],
  ['in the week of that Monday', 'Asia/Tokyo', '2027-03-29', ['2027-03-29 23:30 active']],
  [
    'on the night in which clocks change',
    'Europe/Berlin',
    '2027-03-29',
    ['2027-03-29 23:30 active'],
  ],
])('a run late on Sunday counts in one week alone: %s', (_, timeZone, week, entries) => {
  expect(shown(week, timeZone, [run('2027-03-28T23:30')])).toEqual(entries);
});

test('the window of a week reaches as far as any time zone', () => {
  const { from, to } = weekWindow('2027-03-22');
  // That Monday begins earliest at +14:00, which is 10:00 UTC on the 21st, and the week ends
  // latest at -12:00, which is 12:00 UTC on the 29th.
  const hoursAround = (zone: string) => Date.parse(`2027-03-22T00:00:00${zone}`);
  expect(hoursAround('+14:00')).toBeGreaterThanOrEqual(Date.parse(from));
  expect(hoursAround('-12:00') + 7 * 24 * 3_600_000).toBeLessThanOrEqual(Date.parse(to));
});

test('runs of all routines stand in the order of time, each as it went', () => {
  // Given out of order, so that the sorting shows. The run of 'deleted' finds no routine in the
  // calendar and is dropped.
  const runs = [
    run('2027-03-23T10:00', 'running'),
    run('2027-03-23T08:00', 'cancelled'),
    run('2027-03-23T09:00', 'interrupted'),
    run('2027-03-23T11:00', 'scheduled', 'paused'),
    run('2027-03-23T07:00', 'succeeded', 'deleted'),
  ];
  expect(shown('2027-03-22', 'UTC', runs)).toEqual([
    '2027-03-23 08:00 stopped',
    '2027-03-23 09:00 failed',
    '2027-03-23 10:00 active',
    '2027-03-23 11:00 paused',
  ]);
});

test('what comes next reaches into the next week, and leaves out what is paused or over', () => {
  // At 10:00 on the 28th the run at 08:00 is over. Without the failed and the paused one, 14:00
  // and six runs of the 29th remain, and the limit of six cuts off the last.
  const calendar = {
    routines: [routine('report'), routine('paused', false)],
    runs: [
      run('2027-03-28T08:00'),
      run('2027-03-28T12:00', 'failed'),
      run('2027-03-28T13:00', 'scheduled', 'paused'),
      run('2027-03-28T14:00'),
      ...[1, 2, 3, 4, 5, 6].map((hour) => run(`2027-03-29T0${hour}:00`)),
    ],
  };
  const weeks = ['2027-03-22', '2027-03-29'].map((week) => calendarWeek(week, calendar, 'UTC'));
  const next = upcomingRuns(weeks, Date.parse('2027-03-28T10:00Z'));
  expect(next.map((entry) => entry.run.at.slice(8, 13))).toEqual([
    '28T14',
    '29T01',
    '29T02',
    '29T03',
    '29T04',
    '29T05',
  ]);
});
