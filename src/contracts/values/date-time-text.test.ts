/*
 * Parses date texts and compares each result with an instant in milliseconds, or with null where
 * the text is refused.
 */
import { expect, test } from 'vitest';
import { isDateText, parseDateTime } from './date-time-text';

// Date.UTC counts months from 0, so 2 is March. The offset is taken off the written time: 00:30
// less 5:45 is 18:45 on the day before. The row without an offset expects local time, so it holds
// in every time zone.
test.each([
  ['2025-03-09T10:20:30.123Z', Date.UTC(2025, 2, 9, 10, 20, 30, 123)],
  ['2025-03-09T10:20:30.123456+00:00', Date.UTC(2025, 2, 9, 10, 20, 30, 123)],
  ['2025-03-09T10:20:30.29Z', Date.UTC(2025, 2, 9, 10, 20, 30, 290)],
  ['2025-01-01T00:30+05:45', Date.UTC(2024, 11, 31, 18, 45)],
  ['2025-01-01T00:30-08', Date.UTC(2025, 0, 1, 8, 30)],
  ['2025-03-09T10:20', new Date(2025, 2, 9, 10, 20).getTime()],
  ['2024-02-29', Date.UTC(2024, 1, 29)],
  ['2024-12-31T24:00Z', Date.UTC(2025, 0, 1)],
  ['0001-01-01T00:00:00Z', -62_135_596_800_000],
])('%s is an instant', (text, instant) => {
  expect(parseDateTime(text)).toBe(instant);
});

// 1900-02-29 fits the pattern and fails at the month's length: 1900 divides by 100 but not by 400.
test.each([
  '',
  '1',
  'March 9, 2025',
  'item 2025-03-09',
  '2025-03-09 10:20:30Z',
  '2025-02-29',
  '1900-02-29',
  '2025-04-31T00:00:00Z',
  '2025-02-30T10:20:30.123Z',
  '2025-13-01',
  '2025-03-00',
  '2025-03-09Z',
  '2025-03-09T10:60Z',
  '2025-03-09T24:00:01Z',
  '2025-03-09T10:20:30+24:00',
  '2025-03-09T10:20:30.Z',
  '2025-03-09\n',
])('%j is none', (text) => {
  expect(parseDateTime(text)).toBeNull();
});

test('a date alone carries no time', () => {
  expect([isDateText('0000-02-29'), isDateText('2025-03-09T10:20Z')]).toEqual([true, false]);
});
