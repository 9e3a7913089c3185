/*
 * Pins down calendar arithmetic on days written as YYYY-MM-DD, above all where time zones, leap
 * days and clock changes make it go wrong.
 */
import { expect, test } from 'vitest';
import {
  addCalendarDays,
  addCalendarMonths,
  calendarDayOf,
  calendarDays,
  calendarHourOf,
  calendarWeekStart,
  clockChangeDay,
} from './calendar-days';

// Kiritimati is 14 hours ahead, so 10:00 UTC is already midnight of the next day, hour 0. In
// Warsaw, 01:59 UTC is 02:59 for the second time that night. Lord Howe's clocks jump by half an
// hour, from 02:00 to 02:30, at the very instant given.
test.each([
  ['2024-03-31T00:30Z', 'Europe/Warsaw', '2024-03-31', 1],
  ['2024-03-31T00:30Z', 'America/New_York', '2024-03-30', 20],
  ['2024-06-01T04:00Z', 'America/New_York', '2024-06-01', 0],
  ['2024-12-31T10:00Z', 'Pacific/Kiritimati', '2025-01-01', 0],
  ['2024-10-27T01:59Z', 'Europe/Warsaw', '2024-10-27', 2],
  ['2024-10-05T15:30Z', 'Australia/Lord_Howe', '2024-10-06', 2],
])('%s in %s is %s, hour %i', (instant, timeZone, day, hour) => {
  expect(calendarDayOf(Date.parse(instant), timeZone)).toBe(day);
  expect(calendarHourOf(Date.parse(instant), timeZone)).toBe(hour);
});

// The 1 makes Monday the first day of a week. Steps by month land on the first day, so 31 January
// leads to 1 February.
test.each([
  ['into a leap day', addCalendarDays('2024-02-28', 1), '2024-02-29'],
  ['back into a leap day', addCalendarDays('2024-03-01', -1), '2024-02-29'],
  ['over the end of a year', addCalendarDays('2024-12-31', 1), '2025-01-01'],
  ['a Sunday belongs to the week before', calendarWeekStart('2024-06-02', 1), '2024-05-27'],
  ['a Monday begins its own week', calendarWeekStart('2024-06-03', 1), '2024-06-03'],
  ['the month after a long one', addCalendarMonths('2024-01-31', 1), '2024-02-01'],
  ['the month before January', addCalendarMonths('2024-01-15', -1), '2023-12-01'],
])('%s', (_, day, expected) => {
  expect(day).toBe(expected);
});

// The three days are 26 to 28 October.
test.each([
  ['Europe/Warsaw', '2024-10-27'],
  ['UTC', null],
])('the clocks of %s change on %s', (timeZone, expected) => {
  expect(clockChangeDay(calendarDays('2024-10-26', 3), timeZone)).toBe(expected);
});
