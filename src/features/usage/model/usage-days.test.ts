/*
 * Checks that a press and a step both give a day within the chart, or null where there is none.
 */
import { expect, test } from 'vitest';
import { dayAt, dayBeside } from './usage-days';

// With 7 days on a width of 100, a press at 50 gives floor(3.5) = 3, and one at 100 gives 7, held
// at 6.
test.each([
  ['in the middle', 50, 100, 7, 3],
  ['on the right edge', 100, 100, 7, 6],
  ['beside the left edge', -2, 100, 7, 0],
  ['before the chart is measured', 50, 0, 7, null],
  ['without days', 50, 100, 0, null],
  ['by a key, which has no place', Number.NaN, 100, 7, null],
])('a press %s', (_, distance, width, count, day) => {
  expect(dayAt(distance, width, count)).toBe(day);
});

test.each([
  ['forward from none to the first', null, 1, 0],
  ['back from none to the last', null, -1, 6],
  ['forward', 2, 1, 3],
  ['not past the last', 6, 1, 6],
  ['not before the first', 0, -1, 0],
] as const)('a step %s', (_, selected, step, day) => {
  expect(dayBeside(selected, step, 7)).toBe(day);
});
