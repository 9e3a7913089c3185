/*
 * Checks how spending agents become bars: sorted by amount, cut to four rows and scaled to the
 * longest.
 */
import { expect, test } from 'vitest';
import { spendRows } from './spend-rows';

const agents = (...cents: number[]) =>
  cents.map((spentCents, index) => ({ agentId: `a${index}`, name: `Agent ${index}`, spentCents }));

// Of five agents, three keep rows; the other two add up to 60 + 60 = 120, which becomes the scale.
// A lone zero is divided by 1, so its share is 0 and not NaN.
test.each<[string, number[], [key: string, spentCents: number, share: number][]]>([
  [
    'four agents have a row each, equal ones in the order of the server',
    [50, 200, 0, 50],
    [
      ['a1', 200, 1],
      ['a0', 50, 0.25],
      ['a3', 50, 0.25],
      ['a2', 0, 0],
    ],
  ],
  [
    'of five, two become the others, which may have the longest bar',
    [60, 60, 90, 90, 100],
    [
      ['a4', 100, 100 / 120],
      ['a2', 90, 0.75],
      ['a3', 90, 0.75],
      ['others', 120, 1],
    ],
  ],
  ['who spent nothing has an empty bar', [0], [['a0', 0, 0]]],
  ['nobody', [], []],
])('%s', (_, cents, rows) => {
  const shown = spendRows(agents(...cents), 'All others');
  expect(shown.map(({ key, spentCents, share }) => [key, spentCents, share])).toStrictEqual(rows);
});
