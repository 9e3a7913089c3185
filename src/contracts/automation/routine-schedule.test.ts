/*
 * Checks which schedules a routine accepts, which of them a released routine may carry, and which
 * texts count as dates. The tables walk along the edges of each range, with accepted values in the
 * first and refused ones in the second. The advanced schedule is the shared base, and the cases
 * that spread it replace only its months, days or time.
 */
import { expect, test } from 'vitest';
import { isReleasedRoutineSchedule, isRoutineDate, isRoutineSchedule } from './routine-schedule';

/**
 * December stands twice on purpose of the case: repeats in a list of months or days pass, only an
 * empty list or a number out of range fails. The amount of 90 shows that minutes need not stay
 * below an hour.
 */
const advanced = {
  kind: 'advanced',
  months: [1, 12, 12],
  days: { kind: 'days-of-week', days: [0, 6] },
  time: { kind: 'every', amount: 90, unit: 'minutes' },
};

test.each([
  ['once', { kind: 'once', date: '2028-02-29', time: '23:59' }],
  ['hourly', { kind: 'hourly', minute: 59 }],
  ['daily at midnight', { kind: 'daily', time: '00:00' }],
  ['weekdays', { kind: 'weekdays', time: '08:30' }],
  ['weekly on Sunday', { kind: 'weekly', weekday: 0, time: '08:30' }],
  ['monthly on a day that few months have', { kind: 'monthly', day: 31, time: '08:30' }],
  [
    'interval below the shortest spacing',
    { kind: 'interval', amount: 1, unit: 'minutes', anchorAt: '2026-03-01T08:00:00.000Z' },
  ],
  ['advanced', advanced],
  [
    'advanced on every day, without a list of days',
    { ...advanced, days: { kind: 'every-day' }, time: { kind: 'at-time', time: '07:05' } },
  ],
  ['custom, whatever its syntax', { kind: 'custom', expression: '*/5 * * * 1-5' }],
])('schedule: %s', (_, schedule) => {
  expect(isRoutineSchedule(schedule)).toBe(true);
  // Each schedule in the table runs through both guards. They must agree except on 'once', whose
  // fixed date a released routine may not carry.
  expect(isReleasedRoutineSchedule(schedule)).toBe(schedule.kind !== 'once');
});

// Each case breaks a rule of its kind: a number one past its range, a time not written as HH:MM,
// an empty list, or a unit that the rule does not know. Days are a unit of 'interval' but not of
// the advanced 'every', which repeats in minutes or hours only.
test.each([
  ['an unknown kind', { kind: 'yearly', time: '08:30' }],
  ['minute 60', { kind: 'hourly', minute: 60 }],
  ['24:00', { kind: 'daily', time: '24:00' }],
  ['a time with seconds', { kind: 'daily', time: '09:00:00' }],
  ['an hour of one digit', { kind: 'daily', time: '9:00' }],
  ['weekday 7', { kind: 'weekly', weekday: 7, time: '08:30' }],
  ['weeks', { kind: 'interval', amount: 1, unit: 'weeks', anchorAt: '2026-03-01' }],
  ['no real anchor', { kind: 'interval', amount: 1, unit: 'days', anchorAt: 'tomorrow' }],
  ['no month', { ...advanced, months: [] }],
  ['no weekday', { ...advanced, days: { kind: 'days-of-week', days: [] } }],
  ['day 0 of the month', { ...advanced, days: { kind: 'days-of-month', days: [0] } }],
  ['every few days', { ...advanced, time: { kind: 'every', amount: 2, unit: 'days' } }],
  ['an empty expression', { kind: 'custom', expression: '' }],
])('no schedule: %s', (_, schedule) => {
  expect(isRoutineSchedule(schedule)).toBe(false);
});

// 2028 is a leap year and 2027 is not, so the day must exist in the calendar, not just match the
// pattern. The year 0050 is refused by its leading '00', whatever the rest says.
test.each([
  ['2028-02-29', true],
  ['2027-02-29', false],
  ['2026-13-01', false],
  ['2026-1-01', false],
  ['2026-01-01T00:00', false],
  ['0050-01-01', false],
])('date %s: %s', (text, accepted) => {
  expect(isRoutineDate(text)).toBe(accepted);
});
