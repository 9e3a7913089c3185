/*
 * Checks the two-way translation between saved schedules and the drafts that an editor shows, and
 * what a draft keeps when its kind changes. Table cases run a schedule through
 * routineScheduleToDraft and back through routineScheduleFromDraft, and expect either the same
 * schedule or one exact cron expression. A property test sets generated hourly expressions against
 * runs that are counted independently. The last tables cover switching kinds at a fixed moment,
 * the problems that block saving, and the set of chosen days.
 */
import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import { parseCronExpression } from '#/features/schedules/model/cron-expression';
import {
  hourlyCronDraft,
  ROUTINE_EVERY_DAY,
  ROUTINE_EVERY_HOURS,
  routineHourlyCron,
  routineRunsPerDay,
} from './hourly-draft';
import {
  type RoutineScheduleDraft,
  routineDraftProblemCode,
  routineScheduleFromDraft,
  routineScheduleToDraft,
  switchDraftKind,
  toggleRoutineDay,
} from './routine-schedule-draft';

const ALL_MONTHS = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];
const WORKDAYS = [1, 2, 3, 4, 5];

/**
 * Builds the expected hourly draft. A window is given as one string, such as '09:00–18:00', and
 * leaving it out means null, the whole day.
 */
const hourly = (
  everyHours: number,
  days: readonly number[] = ROUTINE_EVERY_DAY,
  more: { minute?: number; window?: string } = {},
): RoutineScheduleDraft & { kind: 'hourly' } => {
  // The separator is an en dash. With a plain hyphen the split would find nothing and the end
  // would stay empty.
  const [start = '', end = ''] = more.window?.split('–') ?? [];
  const window = more.window === undefined ? null : { start, end };
  // The key is left out rather than set to undefined, because toStrictEqual tells `{ minute:
  // undefined }` from an object without the key.
  const minute = more.minute === undefined ? {} : { minute: more.minute };
  return { kind: 'hourly', everyHours, days, window, ...minute };
};
const custom = (expression: string) => ({ kind: 'custom' as const, expression });

// Each row names the draft kind in between as well, since several saved kinds share one:
// 'weekdays' and an 'advanced' set of days both open as 'daily', yet must come back as what they
// were.
test.each<[string, RoutineSchedule, RoutineScheduleDraft['kind']]>([
  ['once', { kind: 'once', date: '2026-03-05', time: '07:30' }, 'once'],
  ['each hour at a minute', { kind: 'hourly', minute: 15 }, 'hourly'],
  ['each hour', { kind: 'hourly', minute: 0 }, 'hourly'],
  ['daily', { kind: 'daily', time: '08:05' }, 'daily'],
  ['on workdays', { kind: 'weekdays', time: '08:05' }, 'daily'],
  ['weekly', { kind: 'weekly', weekday: 0, time: '08:05' }, 'weekly'],
  ['monthly', { kind: 'monthly', day: 31, time: '08:05' }, 'monthly'],
  [
    'on some weekdays',
    {
      kind: 'advanced',
      months: ALL_MONTHS,
      days: { kind: 'days-of-week', days: [1, 3, 5] },
      time: { kind: 'at-time', time: '09:00' },
    },
    'daily',
  ],
  [
    'once a year',
    {
      kind: 'advanced',
      months: [2],
      days: { kind: 'days-of-month', days: [29] },
      time: { kind: 'at-time', time: '09:00' },
    },
    'yearly',
  ],
  [
    'every other hour on workdays',
    {
      kind: 'advanced',
      months: ALL_MONTHS,
      days: { kind: 'days-of-week', days: WORKDAYS },
      time: { kind: 'every', amount: 2, unit: 'hours' },
    },
    'hourly',
  ],
  ['a cron expression', custom('0 9 * * 1-5'), 'custom'],
])('saved again as it was: %s', (_, schedule, kind) => {
  const draft = routineScheduleToDraft(schedule);
  expect(draft.kind).toBe(kind);
  // Strict equality also fails on an extra key, so opening and saving an untouched schedule can't
  // add anything to it.
  expect(routineScheduleFromDraft(draft)).toStrictEqual(schedule);
});

const advanced = (
  days: (RoutineSchedule & { kind: 'advanced' })['days'],
  time: string | [amount: number, unit: 'minutes' | 'hours'],
  months = ALL_MONTHS,
): RoutineSchedule => ({
  kind: 'advanced',
  months,
  days,
  time:
    typeof time === 'string'
      ? { kind: 'at-time', time }
      : { kind: 'every', amount: time[0], unit: time[1] },
});
/**
 * The odd minute in anchorAt shows that the anchor leaves no trace: the expected expressions start
 * at minute 0 or at multiples of the step.
 */
const interval = (amount: number, unit: 'minutes' | 'hours' | 'days'): RoutineSchedule => ({
  kind: 'interval',
  amount,
  unit,
  anchorAt: '2026-01-01T10:07:00.000Z',
});

// Intervals are rounded to what a cron step can say. 90 minutes are 1.5 hours and become 2; 1410
// minutes are 23.5 hours, round to 24 and so become a step of one day; 45 days are cut to 31.
// Months and days given out of order, such as [6, 1], come out sorted.
test.each<[string, RoutineSchedule]>([
  ['*/45 * * * *', interval(45, 'minutes')],
  ['0 */1 * * *', interval(60, 'minutes')],
  ['0 */2 * * *', interval(90, 'minutes')],
  ['0 */3 * * *', interval(150, 'minutes')],
  ['0 */23 * * *', interval(23, 'hours')],
  ['0 0 */1 * *', interval(1410, 'minutes')],
  ['0 0 */2 * *', interval(36, 'hours')],
  ['0 0 */31 * *', interval(45, 'days')],
  ['0 */5 * * *', advanced({ kind: 'every-day' }, [5, 'hours'])],
  ['*/30 * * * 1,2,3,4,5', advanced({ kind: 'days-of-week', days: WORKDAYS }, [30, 'minutes'])],
  [
    '*/30 * * * 0,1,2,3,4,5,6',
    advanced({ kind: 'days-of-week', days: [...ROUTINE_EVERY_DAY] }, [30, 'minutes']),
  ],
  ['0 9 * 1,6 1', advanced({ kind: 'days-of-week', days: [1] }, '09:00', [6, 1])],
  ['0 9 1,15 3 *', advanced({ kind: 'days-of-month', days: [15, 1] }, '09:00', [3])],
])('only a cron expression tells it: %s', (expression, schedule) => {
  expect(routineScheduleToDraft(schedule)).toStrictEqual(custom(expression));
});

// Both ends of a window count, and its start sets the minute: 09:30–18:00 has its last run at
// 17:30, hence 9-17. Past midnight the hours split into two ranges, the second starting where the
// step lands: 22 + 3 is 25, so 1. With an end of 00:30 that run is too late and the second range
// is gone.
test.each([
  ['0 9-18/4 * * 1,2,3,4,5', hourly(4, WORKDAYS, { window: '09:00–18:00' })],
  ['30 9-17 * * *', hourly(1, ROUTINE_EVERY_DAY, { window: '09:30–18:00' })],
  ['0 22-23/3,1-2/3 * * *', hourly(3, ROUTINE_EVERY_DAY, { window: '22:00–02:00' })],
  ['0 22-23/3 * * *', hourly(3, ROUTINE_EVERY_DAY, { window: '22:00–00:30' })],
  ['0 20-23/6,2-8/6 * * 0,6', hourly(6, [0, 6], { window: '20:00–08:00' })],
  ['15 */2 * * *', hourly(2, ROUTINE_EVERY_DAY, { minute: 15 })],
  ['30 * * * 1,3,5', hourly(1, [1, 3, 5], { minute: 30 })],
])('an hourly draft is saved as %s', (expression, draft) => {
  expect(routineScheduleFromDraft(draft)).toStrictEqual(custom(expression));
});

/**
 * Minutes since midnight, from 0 to 1439.
 */
const minutes = fc.integer({ min: 0, max: 24 * 60 - 1 });
/**
 * Turns 545 into '09:05'.
 */
const timeOf = (minute: number) =>
  [Math.floor(minute / 60), minute % 60].map((part) => String(part).padStart(2, '0')).join(':');

test('a window runs from its start to its end, and is read back with the same runs', () => {
  fc.assert(
    fc.property(minutes, minutes, fc.constantFrom(...ROUTINE_EVERY_HOURS), (from, to, every) => {
      const runs: number[] = [];
      // An end before the start lies on the next day, so a day is added to it; equal ends give a
      // single run. The span stays below 24 hours, so no hour can come twice and runs.length is
      // the number of runs in a day.
      for (let run = from; run <= (to < from ? to + 24 * 60 : to); run += every * 60) {
        runs.push(Math.floor(run / 60) % 24);
      }
      const window = `${timeOf(from)}–${timeOf(to)}`;
      const expression = routineHourlyCron(hourly(every, [1], { window }));
      const { minute, hour } = parseCronExpression(expression);
      expect(minute.values).toStrictEqual([from % 60]);
      // Runs past midnight are collected in the order they happen, such as 22 then 1, while the
      // parsed hours ascend, so they are sorted first.
      expect(hour.values).toStrictEqual(runs.sort((first, second) => first - second));
      expect(routineRunsPerDay({ start: timeOf(from), end: timeOf(to) }, every)).toBe(runs.length);

      // Compares hours and not the window's text, because different ends can mean the same runs:
      // from 09:30, an end of 17:30 or of 18:00 gives 9-17. If nothing could be read back, null is
      // compared and the test fails.
      const readBack = hourlyCronDraft(expression);
      expect(readBack && parseCronExpression(routineHourlyCron(readBack)).hour).toStrictEqual(hour);
    }),
  );
});

// Null makes routineScheduleToDraft keep the expression as custom. In the first row a step of 3
// from 22 lands on 1, but the second range starts at 0. A step of 5 runs at 20 and then at 0, only
// four hours later.
test.each([
  ['a second range off the grid', '0 22-23/3,0-2/3 * * *'],
  ['a step that does not divide a day', '0 */5 * * *'],
  ['a single hour', '0 9 * * 1-5'],
  ['a day of the month', '0 9-17 1 * *'],
  ['a range that ends before it starts', '0 17-9 * * *'],
  ['weekdays by name', '0 9-17 * * MON'],
  ['a minute that no clock shows', '60 9-17 * * *'],
  ['six fields', '0 0 9-17 * * *'],
])('stays a cron expression: %s', (_, expression) => {
  expect(hourlyCronDraft(expression)).toBeNull();
});

test('Sunday is 0 and 7 in a cron expression', () => {
  // 1-7 covers Monday to Saturday and then Sunday as 7, which is read as 0, so the whole week is
  // there.
  expect(hourlyCronDraft('0 * * * 1-7')?.days).toStrictEqual(ROUTINE_EVERY_DAY);
  expect(hourlyCronDraft('0 * * * 7')?.days).toStrictEqual([0]);
});

/** 29 February 2028, a Tuesday, at 07:30 on the phone. */
const now = new Date(2028, 1, 29, 7, 30);

// The third column is both the kind to switch to and the whole expected draft. A time equal to the
// clock's counts as passed, and the day after 29 February is 1 March. Turning a date into cron
// drops its year, so 2026-03-05 becomes day 5 of month 3 in every year.
test.each<[string, RoutineScheduleDraft, RoutineScheduleDraft]>([
  [
    'a time that is just shown comes tomorrow',
    { kind: 'daily', days: [1], time: '07:30' },
    { kind: 'once', date: '2028-03-01', time: '07:30' },
  ],
  [
    'a later time comes today',
    { kind: 'daily', days: [1], time: '07:31' },
    { kind: 'once', date: '2028-02-29', time: '07:31' },
  ],
  [
    'the first chosen day',
    { kind: 'daily', days: [0, 3], time: '07:30' },
    { kind: 'weekly', weekday: 0, time: '07:30' },
  ],
  [
    'today, where no day was chosen',
    { kind: 'monthly', day: 31, time: '07:30' },
    { kind: 'weekly', weekday: 2, time: '07:30' },
  ],
  [
    'the last day that the month has',
    { kind: 'monthly', day: 31, time: '07:30' },
    { kind: 'yearly', month: 2, day: 29, time: '07:30' },
  ],
  [
    'the day of the year is kept for the month',
    { kind: 'yearly', month: 4, day: 30, time: '07:30' },
    { kind: 'monthly', day: 30, time: '07:30' },
  ],
  [
    'no time to take over',
    custom('* * * * *'),
    { kind: 'daily', days: [0, 1, 2, 3, 4, 5, 6], time: '09:00' },
  ],
  [
    'hours within the day',
    { kind: 'weekly', weekday: 4, time: '07:30' },
    hourly(1, [4], { window: '09:00–18:00' }),
  ],
  ['the same as cron', { kind: 'yearly', month: 2, day: 29, time: '09:00' }, custom('0 9 29 2 *')],
  ['a date as cron', { kind: 'once', date: '2026-03-05', time: '07:30' }, custom('30 7 5 3 *')],
])('another kind is chosen: %s', (_, from, to) => {
  expect(switchDraftKind(from, to.kind, now)).toStrictEqual(to);
});

test('tomorrow may be next year', () => {
  // An empty expression has no time, so the default 09:00 is used; at 23:00 it has passed, and day
  // 32 of December rolls over into January.
  const lastDay = new Date(2026, 11, 31, 23, 0);
  const draft = switchDraftKind(custom(''), 'once', lastDay);
  expect(draft).toMatchObject({ date: '2027-01-01' });
});

// A yearly day is measured against a leap year, a single date against its own year: 29 February
// passes as yearly but not in 2026. The two long rows fix the limit at 512 characters, counted
// after trimming.
test.each<[string, RoutineScheduleDraft, string | null]>([
  ['29 February comes in some years', { kind: 'yearly', month: 2, day: 29, time: '09:00' }, null],
  ['30 February never comes', { kind: 'yearly', month: 2, day: 30, time: '09:00' }, 'invalidDate'],
  ['a date of no calendar', { kind: 'once', date: '2026-02-29', time: '09:00' }, 'invalidDate'],
  ['months without a 31st are skipped', { kind: 'monthly', day: 31, time: '09:00' }, null],
  ['blanks alone', custom('  '), 'cronRequired'],
  ['blanks around count nothing', custom(` ${'1'.repeat(512)} `), null],
  ['too long', custom('1'.repeat(513)), 'cronTooLong'],
])('%s', (_, draft, problem) => {
  expect(routineDraftProblemCode(draft)).toBe(problem);
});

// Removing the only day changes nothing, and an added day goes to its sorted place.
test('the last day of a set stays', () => {
  expect(toggleRoutineDay([3], 3)).toStrictEqual([3]);
  expect(toggleRoutineDay([1, 5], 3)).toStrictEqual([1, 3, 5]);
  expect(toggleRoutineDay([1, 3, 5], 3)).toStrictEqual([1, 5]);
});
