/*
 * Checks how text typed into the time and day fields becomes a schedule. Unreadable text must
 * leave nothing to save, and what a field shows must keep the typed spelling while the draft still
 * means the same.
 */
import { expect, test } from 'vitest';
import type { RoutineScheduleDraft } from './routine-schedule-draft';
import { type ScheduleTexts, shownTexts, typedSchedule } from './typed-schedule';

const DAILY: RoutineScheduleDraft = { kind: 'daily', days: [0, 1, 2, 3, 4, 5, 6], time: '08:00' };
const MONTHLY: RoutineScheduleDraft = { kind: 'monthly', day: 3, time: '08:00' };
/**
 * Day 31 is wrong for February on purpose: it stands for a day that was set before the month was
 * changed.
 */
const FEBRUARY: RoutineScheduleDraft = { kind: 'yearly', month: 2, day: 31, time: '08:00' };
const WINDOW: RoutineScheduleDraft = {
  kind: 'hourly',
  everyHours: 2,
  days: [1, 2],
  window: { start: '09:00', end: '18:00' },
};

// The last column is matched in part, so it names only the fields that matter; null means that
// nothing can be saved.
test.each<[string, RoutineScheduleDraft, ScheduleTexts, object | null]>([
  ['a time', DAILY, { time: '09:30' }, { kind: 'daily', time: '09:30' }],
  ['one digit for the hour', DAILY, { time: '9:30' }, null],
  ['a time that no clock shows', DAILY, { time: '24:00' }, null],
  ['no time: the earlier one is not saved in its place', DAILY, { time: '' }, null],
  ['a day with a zero', MONTHLY, { day: '05' }, { kind: 'monthly', day: 5, time: '08:00' }],
  ['a day that no month has', MONTHLY, { day: '32' }, null],
  ['a good day beside a wrong time', MONTHLY, { day: '5', time: '8' }, null],
  ['a day that the month has', FEBRUARY, { day: '29' }, { months: [2] }],
  ['a day that the month does not have', FEBRUARY, { day: '30' }, null],
  ['a day that was there before the month', FEBRUARY, {}, null],
  ['a wrong end', WINDOW, { start: '10:00', end: '1800' }, null],
  ['a field that the schedule does not have', DAILY, { day: '99' }, { kind: 'daily' }],
])('typed: %s', (_, draft, texts, saved) => {
  const choice = typedSchedule(draft, texts);
  if (saved) expect(choice.saved).toMatchObject(saved);
  else expect(choice.saved).toBeNull();
});

test('a field shows what was typed, until the schedule is changed elsewhere', () => {
  expect(shownTexts(MONTHLY, {})).toEqual({ day: '3', time: '08:00' });
  expect(shownTexts(MONTHLY, { day: '03' }).day).toBe('03');
  expect(shownTexts(MONTHLY, { day: '0', time: '' })).toEqual({ day: '0', time: '' });
  // '03' reads as 3, which no longer equals the draft's 7, so the draft wins.
  expect(shownTexts({ ...MONTHLY, day: 7 }, { day: '03' }).day).toBe('7');
});
