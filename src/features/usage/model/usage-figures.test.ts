/*
 * Checks the written figures in English, and that shares and order go by tokens without cache
 * reads.
 */
import { expect, test } from 'vitest';
import { textFor } from '#/i18n/text-bundle';
import { mostTokensFirst, usageFigures, usageShare } from './usage-figures';

const text = textFor('en');
/**
 * Four is also the most digits a cost can have, so an agent's always has exactly four; a server's
 * varies from two to four.
 */
const ofAgent = usageFigures(text, 4);
const ofServer = usageFigures(text, 2);

test.each([
  ['an agent’s cost has four digits', ofAgent.cost(0.5), '$0.5000'],
  ['and is not grouped', ofAgent.cost(1234.5), '$1234.5000'],
  ['a server’s has as many as it needs', ofServer.cost(0.1234), '$0.1234'],
  ['but not less than two', ofServer.cost(0.5), '$0.50'],
  ['an unknown cost is no zero', ofServer.cost(null), 'Unavailable'],
  ['nor is an unknown count', ofAgent.count(null), 'Unavailable'],
  ['a day is the same in every time zone', ofAgent.day('2026-01-05', 'numeric'), 'Jan 5, 2026'],
])('%s', (_, written, expected) => {
  expect(written).toBe(expected);
});

// Without cache reads, the total is 1000 − 400 = 600, so 150 is a quarter. `small` and `asSmall`
// both come to 150 and must keep their order.
test('shares and order leave cache reads out', () => {
  const totals = { processedTokens: 1000, cachedInput: 400 };
  const cached = { processedTokens: 850, cachedInput: 400 };
  const small = { processedTokens: 150, cachedInput: null };
  const asSmall = { processedTokens: 160, cachedInput: 10 };
  expect(usageShare(small, totals)).toBe(0.25);
  // Here all tokens are cache reads, so the share is 0 instead of a division by zero.
  expect(usageShare(small, { processedTokens: 10, cachedInput: 10 })).toBe(0);
  expect(mostTokensFirst([small, asSmall, cached])).toEqual([cached, small, asSmall]);
});
