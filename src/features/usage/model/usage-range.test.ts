/*
 * Checks how a range is matched to a preset, how the last days are counted around midnight and
 * clock changes, and how a new first or last day moves the other end.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { lastUsageDays } from '#/base/calendar-days';
import { usageRangePreset, withFirstUsageDay, withLastUsageDay } from './usage-range';

const now = Date.UTC(2026, 5, 15, 12);

afterEach(() => vi.unstubAllEnvs());

test('a period is known by its days, whatever their time zone', () => {
  const month = { ...lastUsageDays(30, now), timeZone: 'Asia/Tokyo' };
  expect(usageRangePreset(month, now)).toBe(30);
  expect(usageRangePreset({ ...month, startDate: '2026-06-14' }, now)).toBeNull();
  // A day later the preset has moved on by one day, so the same dates match none.
  expect(usageRangePreset(month, now + 24 * 60 * 60_000)).toBeNull();
});

// Each instant is 00:01 in Berlin, where UTC still has the day before. Counting back six times 24
// hours from 30 March would also fail: it lands on 23 March at 23:01, as that week has a day of 23
// hours.
test.each([
  ['in summer', '2026-06-14T22:01Z', '2026-06-09 2026-06-15'],
  ['before the clocks go forward', '2026-03-28T23:01Z', '2026-03-23 2026-03-29'],
  ['after they went forward', '2026-03-29T22:01Z', '2026-03-24 2026-03-30'],
  ['before they go back', '2026-10-24T22:01Z', '2026-10-19 2026-10-25'],
  ['after they went back', '2026-10-25T23:01Z', '2026-10-20 2026-10-26'],
])('just after midnight, a week ends today %s', (_, instant, days) => {
  vi.stubEnv('TZ', 'Europe/Berlin');
  const { startDate, endDate } = lastUsageDays(7, Date.parse(instant));
  expect(`${startDate} ${endDate}`).toBe(days);
});

const today = '2026-06-15';
/**
 * The agent and the time zone are there to show that a change of days keeps the other fields.
 */
const range = (days: string) => {
  const [startDate = '', endDate = ''] = days.split(' ');
  return { startDate, endDate, timeZone: 'Europe/Berlin', agentId: 'mira' };
};

// From 2023-03-01, 366 days lead to 2024-03-01, because 29 February 2024 lies between.
test.each([
  ['within the period', '2026-06-01 2026-06-10', '2026-06-05', '2026-06-05 2026-06-10'],
  ['behind its end', '2026-06-01 2026-06-10', '2026-06-12', '2026-06-12 2026-06-12'],
  ['a leap year before it', '2026-06-01 2026-06-10', '2023-03-01', '2023-03-01 2024-03-01'],
  ['today', '2026-06-01 2026-06-10', today, `${today} ${today}`],
  [
    'where the end is ahead of the phone',
    '2026-06-01 2026-06-16',
    '2026-06-02',
    `2026-06-02 ${today}`,
  ],
])('a new first day: %s', (_, before, day, after) => {
  expect(withFirstUsageDay(range(before), day, today)).toStrictEqual(range(after));
});

// 366 days before 2026-06-10 is 2025-06-09, to which the first day is pulled up.
test.each([
  ['within the period', '2026-06-01 2026-06-10', '2026-06-05', '2026-06-01 2026-06-05'],
  ['before its start', '2026-06-01 2026-06-10', '2026-05-30', '2026-05-30 2026-05-30'],
  ['more than a year behind it', '2025-01-01 2025-02-01', '2026-06-10', '2025-06-09 2026-06-10'],
])('a new last day: %s', (_, before, day, after) => {
  expect(withLastUsageDay(range(before), day)).toStrictEqual(range(after));
});
