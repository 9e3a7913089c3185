/*
 * Follows daily usage from the server's rows to chart series, and from there to the value axis and
 * the sum. The rows are built so that cache reads, unknown costs and days outside the report each
 * change the result if handled wrongly.
 */
import { expect, test } from 'vitest';
import { type AnalyticsProviderDay, emptyAnalyticsTotals } from '#/contracts/hosts/usage-analytics';
import { usageScale } from './usage-scale';
import { sumOfUsage, type UsageMeasure, usageChartSeries, usageSeries } from './usage-series';

const MONDAY = '2026-06-01';
const TUESDAY = '2026-06-02';

const day = (date: string, processedTokens: number, estimatedCostUsd: number | null) => ({
  ...emptyAnalyticsTotals(),
  date,
  processedTokens,
  cachedInput: 10,
  estimatedCostUsd,
});
const daily = [day(MONDAY, 110, 3), day(TUESDAY, 60, null)];

/**
 * `tokens` is what should remain in the chart: ten cache reads are added to the processed tokens
 * and told as such.
 */
const used = (
  provider: string,
  date: string,
  tokens: number,
  estimatedCostUsd: number | null = 0,
): AnalyticsProviderDay => ({
  provider,
  date,
  processedTokens: tokens + 10,
  cachedInput: 10,
  estimatedCostUsd,
});
/**
 * The last row lies on a day that `daily` doesn't have, so its 500 tokens must not show up in any
 * value.
 */
const split = [
  used('claude', MONDAY, 40, 2),
  used('codex', MONDAY, 60, 1),
  used('codex', TUESDAY, 50, null),
  used('codex', '2026-05-31', 500),
];
const [first, ...others] = split;
const uncounted = [{ ...first, cachedInput: undefined } as AnalyticsProviderDay, ...others];

const shown = (providerDaily: AnalyticsProviderDay[], measure: UsageMeasure) =>
  usageChartSeries(usageSeries(providerDaily, daily, measure)).map(({ key, values }) => [
    key,
    ...values,
  ]);

// Claude costs more on Monday, yet codex stays first, as the order goes by tokens. A provider
// without a row has 0 that day, while an unknown cost stays null. In the last case claude's 1 + 4
// ties with grok's 5, so the name decides; its value is 4, because the later row replaces the
// earlier.
test.each<[string, AnalyticsProviderDay[], UsageMeasure, ReturnType<typeof shown>]>([
  ['an agent of an older server', [], 'tokens', [['total', 100, 50]]],
  ['cost, with a day that nobody knows', [], 'cost', [['total', 3, null]]],
  [
    'split by provider, without what other days used',
    split,
    'tokens',
    [
      ['codex', 60, 50],
      ['claude', 40, 0],
    ],
  ],
  [
    'cost in the same order',
    split,
    'cost',
    [
      ['codex', 1, null],
      ['claude', 2, 0],
    ],
  ],
  ['one row without cache reads', uncounted, 'tokens', [['total', 100, 50]]],
  [
    'its cost stays split',
    uncounted,
    'cost',
    [
      ['codex', 1, null],
      ['claude', 2, 0],
    ],
  ],
  [
    'as much by both, and a row sent again',
    [used('grok', MONDAY, 5), used('claude', MONDAY, 1), used('claude', MONDAY, 4)],
    'tokens',
    [
      ['claude', 4, 0],
      ['grok', 5, 0],
    ],
  ],
])('the daily usage: %s', (_, providerDaily, measure, series) => {
  expect(shown(providerDaily, measure)).toStrictEqual(series);
});

// For 7, a third is about 2.33, and the next round step is 2.5, so the axis ends at 7.5. For 0.05,
// a third is about 0.0167, which goes up to 2 × 0.01.
test.each([
  [7, [0, 2.5, 5, 7.5]],
  [1000, [0, 500, 1000, 1500]],
  [3, [0, 1, 2, 3]],
  [0.05, [0, 0.02, 0.04, 0.06]],
  [0, [0]],
])('the axis for a highest day of %d', (peak, ticks) => {
  // The peak is split into two halves, so it is only found if the series are stacked; the null
  // adds nothing.
  const series = [{ values: [peak / 2, null] }, { values: [peak / 2, 0] }];
  expect(usageScale(series).ticks).toStrictEqual(ticks);
});

test('a chart without days has an axis', () => {
  expect(usageScale([{ values: [] }])).toStrictEqual({ top: 1, ticks: [0] });
});

test('days without a known cost add nothing, and alone no zero', () => {
  expect(sumOfUsage([2, null, 3])).toBe(5);
  expect(sumOfUsage([null, null])).toBeNull();
  expect(sumOfUsage([0, null, 0]), 'idle on the other days').toBeNull();
  expect(sumOfUsage([0, 0])).toBe(0);
});
