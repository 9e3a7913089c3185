/*
 * Checks that full timestamps and bare months both work, and that December leads into January.
 */
import { expect, test } from 'vitest';
import { spendResetDate } from './spend-reset-date';

test.each([
  ['2026-06-01T00:00:00.000Z', '2026-07-01'],
  ['2026-12', '2027-01-01'],
])('the count of %s ends on %s', (monthStart, day) => {
  expect(spendResetDate(monthStart).toISOString()).toBe(`${day}T00:00:00.000Z`);
});
