/*
 * Pins down three rules of a quiet-hours draft: what keeps it from being saved, that toggling a
 * day twice restores the list, and which ranges reach into the next day. The cases vary one shared
 * draft, which runs from 22:00 to 07:00 on days 1 and 5.
 */
import { expect, test } from 'vitest';
import { endsNextDay, quietHoursDraft, quietHoursProblem, toggleDay } from './quiet-hours-draft';

const nights = { enabled: true, start: '22:00', end: '07:00', days: [1, 5] };

test.each([
  ['a night', nights, null],
  ['no time at all', { ...nights, end: '22:00' }, 'mobile.appPage.quietHours.invalid'],
  ['on no day', { ...nights, days: [] }, 'mobile.appPage.quietHours.noDays'],
  ['on no day, but switched off', { ...nights, enabled: false, days: [] }, null],
])('%s', (_, draft, problem) => {
  expect(quietHoursProblem(draft)).toBe(problem);
});

test('a day that is chosen and taken back leaves the days as they were', () => {
  // The days go in as [5, 1], so the last comparison holds only if the draft has already sorted
  // them to [1, 5].
  const { days } = quietHoursDraft({ ...nights, days: [5, 1] });
  const chosen = toggleDay(days, 3);
  expect(chosen).toEqual([1, 3, 5]);
  expect(toggleDay(chosen, 3)).toEqual(days);
});

test('only what goes past midnight ends on the next day', () => {
  expect(endsNextDay(nights)).toBe(true);
  expect(endsNextDay({ ...nights, end: '00:00' })).toBe(true);
  expect(endsNextDay({ ...nights, start: '07:00', end: '22:00' })).toBe(false);
});
