/*
 * Checks which instants a schedule yields in a zone, which schedules are refused and how missed
 * runs collapse into one. Random schedules are first compared with a plain list of the minutes
 * that Intl shows in many zones; fixed tables then pin single borders. Refusals are compared by
 * their message and instants mostly as ISO text, so a failure can be read. The last test counts
 * questions to the platform as well as runs.
 */
import { describe, expect, test, vi } from 'vitest';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import { seededRandom } from '#/shared/lib/seeded-random';
import { sourceText } from '#/source-texts/source-text';
import { RoutineInputError } from './routine-input-error';
import {
  collapseMissedOccurrences,
  nextRoutineOccurrence,
  normalizeRoutineSchedule,
  routineOccurrences,
  validateRoutineSchedule,
  validateStoredRoutineSchedule,
} from './routine-schedule';

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
const at = (text: string) => Date.parse(text);
const iso = (instant: number) => new Date(instant).toISOString();

/**
 * Gives 'none' when nothing is thrown. Any error other than a RoutineInputError goes on to fail
 * the test, so a crash can't pass for a refusal.
 */
function refusalOf(action: () => unknown): string {
  try {
    action();
  } catch (error) {
    if (error instanceof RoutineInputError) return error.message;
    throw error;
  }
  return 'none';
}

/**
 * Months count from 1 and weekdays from 0 for Sunday, as the predicates below expect.
 */
type LocalTime = {
  month: number;
  day: number;
  weekday: number;
  hour: number;
  minute: number;
};

describe('against every minute that the zone shows', () => {
  const DAYS = 4;

  /** The slow way: ask the platform for each minute, without any thought of offsets. */
  function minutesShown(timeZone: string, from: number): { instant: number; local: LocalTime }[] {
    const format = new Intl.DateTimeFormat('en-GB', {
      timeZone,
      dateStyle: 'short',
      timeStyle: 'short',
    });
    // Steps through real instants, 5760 in four days. A local time that the clocks skip thus never
    // turns up, and one that they show twice turns up twice, without a special case.
    return Array.from({ length: DAYS * 24 * 60 }, (_, index) => {
      const instant = from + index * MINUTE_MS;
      // The short en-GB form reads like "28/03/2026, 02:30", so the groups of digits come as day,
      // month, year, hour, minute.
      const numbers = format.format(instant).match(/\d+/g)?.map(Number) ?? [];
      const [day = 0, month = 0, year = 0, hour = 0, minute = 0] = numbers;
      // The local date is taken as if it were UTC, only to get its weekday; the zone has already
      // done its part.
      const weekday = new Date(Date.UTC(year, month - 1, day)).getUTCDay();
      return { instant, local: { month, day, weekday, hour, minute } };
    });
  }

  type Case = { schedule: RoutineSchedule; matches: (local: LocalTime) => boolean };

  // Pairs a schedule with a predicate on local time that says the same in plain terms. The two
  // must be changed together.
  function randomCase(random: () => number): Case {
    const below = (limit: number) => Math.floor(random() * limit);
    const two = (value: number) => String(value).padStart(2, '0');
    // Clocks change in these hours.
    const hour = [0, 1, 2, 3, 23, below(24)][below(6)] ?? 0;
    const minute = below(60);
    const weekday = below(7);
    const time = `${two(hour)}:${two(minute)}`;
    const isTime = (local: LocalTime) => local.hour === hour && local.minute === minute;
    const step = 3 + below(20);
    const cases: Case[] = [
      { schedule: { kind: 'hourly', minute }, matches: (local) => local.minute === minute },
      { schedule: { kind: 'daily', time }, matches: isTime },
      {
        schedule: { kind: 'weekdays', time },
        matches: (local) => isTime(local) && local.weekday >= 1 && local.weekday <= 5,
      },
      {
        schedule: { kind: 'weekly', weekday, time },
        matches: (local) => isTime(local) && local.weekday === weekday,
      },
      {
        schedule: { kind: 'monthly', day: 29, time },
        matches: (local) => isTime(local) && local.day === 29,
      },
      {
        schedule: {
          kind: 'advanced',
          months: [2, 3, 4, 10, 11],
          days: { kind: 'days-of-week', days: [weekday, 0, 6] },
          time: { kind: 'every', amount: step, unit: 'minutes' },
        },
        // Steps start anew each hour: with 7, :56 is followed by :00 after four minutes. The
        // remainder of the minute is therefore enough, whatever ran before.
        matches: (local) =>
          [2, 3, 4, 10, 11].includes(local.month) &&
          [weekday, 0, 6].includes(local.weekday) &&
          local.minute % step === 0,
      },
      {
        schedule: {
          kind: 'advanced',
          months: [1, 2, 3, 4, 9, 10, 11],
          days: { kind: 'every-day' },
          time: { kind: 'every', amount: step, unit: 'hours' },
        },
        matches: (local) => local.month !== 12 && local.minute === 0 && local.hour % step === 0,
      },
      {
        schedule: { kind: 'custom', expression: `*/${step} ${hour}-23/2 28-31 * ${weekday}` },
        // The hours count from the start of their range, so hour 3 gives 3, 5, 7 up to 23. Day and
        // weekday are both given, hence one of them is enough.
        matches: (local) =>
          local.minute % step === 0 &&
          local.hour >= hour &&
          (local.hour - hour) % 2 === 0 &&
          (local.day >= 28 || local.weekday === weekday),
      },
      {
        schedule: { kind: 'custom', expression: `${minute} ${hour},4 * * 1-5,7` },
        // Weekday 7 is Sunday, like 0, which leaves out Saturday alone. The random hour may itself
        // be 4; the list "4,4" must still give each run once.
        matches: (local) =>
          local.minute === minute && [hour, 4].includes(local.hour) && local.weekday !== 6,
      },
    ];
    return cases[below(cases.length)] as Case;
  }

  test.each([
    ['Europe/Warsaw', '2026-03-28'],
    ['Europe/Warsaw', '2026-10-24'],
    ['America/St_Johns', '2026-10-31'],
    ['Australia/Lord_Howe', '2026-04-03'],
    ['Australia/Lord_Howe', '2026-10-02'],
    ['Africa/Cairo', '2026-04-22'],
    ['Africa/Cairo', '2026-10-28'],
    ['Africa/Casablanca', '2026-02-13'],
    ['America/Santiago', '2026-04-03'],
    ['Pacific/Chatham', '2026-09-25'],
    ['Asia/Kathmandu', '2028-02-27'],
    ['Pacific/Kiritimati', '2028-02-27'],
    ['America/Havana', '2026-10-30'],
  ])('%s from %s on', (timeZone, date) => {
    // Seeded with the row's own text, so a failing round comes back with the same schedule.
    const random = seededRandom(`${timeZone} ${date}`);
    const start = at(date);
    // Formatted once and shared by the 60 rounds, as this is the slow part.
    const minutes = minutesShown(timeZone, start);
    for (let round = 0; round < 60; round += 1) {
      const { schedule, matches } = randomCase(random);
      // Falls within the first two of the four days, which leaves at least two days to compare. It
      // is rarely a full minute, so the search must cope with any millisecond.
      const after = start + Math.floor(random() * 2 * DAY_MS);
      const expected = minutes
        .filter(({ instant, local }) => instant > after && matches(local))
        .map(({ instant }) => iso(instant));

      const found: string[] = [];
      for (const instant of routineOccurrences(schedule, timeZone, after)) {
        // Recurring schedules go on without end, so the loop has to stop where the list of minutes
        // does.
        if (instant >= start + DAYS * DAY_MS) break;
        found.push(iso(instant));
      }
      // Schedule and start stand on both sides only to be printed when the runs differ.
      expect({ schedule, after: iso(after), runs: found }).toEqual({
        schedule,
        after: iso(after),
        runs: expected,
      });
    }
  });
});

const custom = (expression: string): RoutineSchedule => ({ kind: 'custom', expression });
const every = (amount: number, unit: 'minutes' | 'hours'): RoutineSchedule => ({
  kind: 'advanced',
  months: [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12],
  days: { kind: 'every-day' },
  time: { kind: 'every', amount, unit },
});
/**
 * The anchor lies a day before Warsaw's clocks go forward, so that 24 hours and a local day
 * differ: one day later is 10:00Z, while the same local time would be 09:00Z.
 */
const interval = (amount: number, unit: 'minutes' | 'hours' | 'days'): RoutineSchedule => ({
  kind: 'interval',
  amount,
  unit,
  anchorAt: '2026-03-28T10:00:00.000Z',
});

/**
 * The expected messages and the rows around 2, 3 and 57 minutes rest on this limit, so they change
 * together.
 */
const minutes = 3;
const TOO_OFTEN = sourceText('error.backend.routineCronTooOften', { minutes });
const TOO_SHORT = sourceText('error.backend.routineIntervalTooShort', { minutes });
const TOO_SHORT_FIXED = sourceText('error.backend.routineIntervalTooShortFixed', { minutes });
const NEVER = sourceText('error.backend.routineNoOccurrence');
const PASSED = sourceText('error.backend.routineOncePassed');
const FIELDS = sourceText('error.backend.routineCronFields');
const invalid = (field: string) => sourceText('error.backend.routineCronValueInvalid', { field });

// Without a fourth value, both checks must agree. Where they differ, the one for saving is
// stricter: every 59 minutes means :59 and then :00, a gap of one minute, which a stored schedule
// may keep. With 57 the gap is 3 minutes, just enough. For 29 February, cronOccurrences ends after
// 2096, as 2104 lies beyond its 1830 days; that end must not count as a fault.
test.each<[string, unknown, stored: string, saved?: string]>([
  ['no schedule', { kind: 'daily' }, sourceText('error.backend.routineScheduleInvalid')],
  ['an interval of 2 minutes', interval(2, 'minutes'), TOO_SHORT],
  ['an interval of 3 minutes', interval(3, 'minutes'), 'none'],
  ['every 2 minutes', every(2, 'minutes'), TOO_SHORT_FIXED],
  ['every 57 minutes', every(57, 'minutes'), 'none'],
  ['every 59 minutes, so at :59 and :00', every(59, 'minutes'), 'none', TOO_SHORT_FIXED],
  ['every 90 minutes, so hourly', every(90, 'minutes'), 'none'],
  ['cron every 2 minutes', custom('*/2 * * * *'), TOO_OFTEN],
  ['29 February, though 2100 has none', custom('0 9 29 2 *'), 'none'],
  ['30 February', custom('0 0 30 2 *'), NEVER],
  ['an open range, as servers read it', custom('0 -5 * * *'), 'none', invalid('hour')],
  ['a name', custom('0 0 * * mon'), invalid('weekday')],
  ['day 0', custom('0 0 -5 * *'), invalid('day')],
  ['an exponent', custom('1e1 0 * * *'), invalid('minute')],
  ['a range turned round', custom('0 5-3 * * *'), invalid('hour')],
  ['a step of 0', custom('*/0 * * * *'), 'The cron minute step is invalid.'],
  ['three ends', custom('0 0 * 1-2-3 *'), 'The cron month range is invalid.'],
  ['six fields', custom('0 0 * * * *'), FIELDS],
  ['white space', custom('   '), FIELDS],
])('checks %s', (_, schedule, stored, saved = stored) => {
  expect(refusalOf(() => validateStoredRoutineSchedule(schedule, 'Europe/Warsaw'))).toBe(stored);
  expect(refusalOf(() => validateRoutineSchedule(schedule, 'Europe/Warsaw'))).toBe(saved);
});

// Both parts are wrong here, the 2 minutes as well as the zone, so the message tells which check
// comes first.
test('an unknown time zone is refused before what the schedule says', () => {
  expect(refusalOf(() => validateStoredRoutineSchedule(interval(2, 'minutes'), 'Mars/North'))).toBe(
    sourceText('error.backend.routineTimezoneInvalid'),
  );
});

const once = (date: string, time: string): RoutineSchedule => ({ kind: 'once', date, time });

test.each<[string, RoutineSchedule, after: string, next: string]>([
  ['the anchor itself', interval(5, 'minutes'), '2026-03-28T09:59Z', '2026-03-28T10:00Z'],
  ['strictly later', interval(5, 'minutes'), '2026-03-28T10:00Z', '2026-03-28T10:05Z'],
  ['24 hours, not a local day', interval(1, 'days'), '2026-03-29T09:00Z', '2026-03-29T10:00Z'],
  ['once, to come', once('2026-06-01', '10:00'), '2026-06-01T07:59Z', '2026-06-01T08:00Z'],
  ['once, skipped by the clocks', once('2026-03-29', '02:30'), '2026-01-01', '2026-03-29T01:00Z'],
  ['once, shown twice', once('2026-10-25', '02:30'), '2026-01-01', '2026-10-25T00:30Z'],
  ['the second 02:30', custom('30 2 * * *'), '2026-10-25T00:40Z', '2026-10-25T01:30Z'],
  ['the next leap year', custom('0 9 29 2 *'), '2026-01-01', '2028-02-29T08:00Z'],
  ['day or weekday', custom('0 0 1 * 1'), '2026-06-01T00:00Z', '2026-06-07T22:00Z'],
  ['"*/1" is a day given', custom('0 0 */1 * 1'), '2026-06-01T00:00Z', '2026-06-01T22:00Z'],
])('finds the next run: %s', (_, schedule, after, next) => {
  expect(iso(nextRoutineOccurrence(schedule, 'Europe/Warsaw', at(after)))).toBe(iso(at(next)));
});

test('a time that has come does not come again', () => {
  const schedule = once('2026-06-01', '10:00');
  const after = at('2026-06-01T08:00Z');
  // 10:00 in Warsaw is 08:00Z in June, exactly the given instant. As runs must be strictly later,
  // none is left, and the message differs from that of a date that never comes.
  expect(refusalOf(() => nextRoutineOccurrence(schedule, 'Europe/Warsaw', after))).toBe(PASSED);
});

test.each([
  ['three days missed', '2026-06-04T12:00Z', '2026-06-04T09:00Z', '2026-06-05T09:00Z'],
  ['nothing missed', '2026-06-01T09:30Z', '2026-06-01T09:00Z', '2026-06-02T09:00Z'],
])('catches up with one run: %s', (_, now, scheduledFor, nextRunAt) => {
  const schedule = { kind: 'daily', time: '09:00' };
  const due = at('2026-06-01T09:00Z');
  // Of the runs due on 1, 2, 3 and 4 June only the latest is made up for, and the next one is
  // counted from now. With nothing missed, the due run itself is kept.
  expect(collapseMissedOccurrences(schedule, 'UTC', due, at(now))).toEqual({
    scheduledFor: at(scheduledFor),
    nextRunAt: at(nextRunAt),
  });
});

test('an interval without a readable start begins now', () => {
  const schedule: RoutineSchedule = {
    kind: 'interval',
    amount: 1,
    unit: 'hours',
    anchorAt: 'soon',
  };
  const now = at('2026-06-01T09:00Z');
  expect(normalizeRoutineSchedule(schedule, now)).toEqual({ ...schedule, anchorAt: iso(now) });
  // The start is filled in on a copy; the schedule passed in stays as it was.
  expect(schedule.anchorAt).toBe('soon');
});

test('the platform is asked for few offsets: on a phone each takes long', () => {
  const asked = vi.spyOn(Intl.DateTimeFormat.prototype, 'formatToParts');
  const from = at('2026-10-22');
  let runs = 0;
  for (const instant of routineOccurrences(every(3, 'minutes'), 'Europe/Vienna', from)) {
    if (instant >= from + 9 * DAY_MS) break;
    runs += 1;
  }
  // Twenty runs an hour for nine days, less the one at the starting instant, which is not later
  // than itself.
  expect(runs).toBe(9 * 24 * 20 - 1);
  // Asking for each of the 4319 runs would take thousands of calls. Vienna's clocks go back on 25
  // October, within these days, so even the day of a change has to stay cheap.
  expect(asked.mock.calls.length).toBeLessThan(30);
});
