/*
 * Checks how reported usage limits turn into rows: the naming of window lengths, the rounding of
 * what is left, and the filtering, order and tone of rows. The first two tests call the helpers
 * directly; the last sends a whole report through `planLimitRows`.
 */
import { expect, test } from 'vitest';
import { planLimitRows, planLimitWindowKind, usageRemainingPercent } from './plan-limit-rows';

// The tolerance includes its edge: 5 % of 300 is 15, so 285 is still `fiveHour` while 284 is plain
// minutes.
test.each([
  [10_080 - 504, { kind: 'weekly' }],
  [40_320 - 2016, { kind: 'monthly' }],
  [43_200 + 2160, { kind: 'monthly' }],
  [1440 + 72, { kind: 'daily' }],
  [300 - 15, { kind: 'fiveHour' }],
  [300 - 16, { kind: 'minutes', minutes: 284 }],
  [360, { kind: 'hours', hours: 6 }],
  [90, { kind: 'minutes', minutes: 90 }],
  [null, { kind: 'limit' }],
])('a window of %s minutes', (minutes, kind) => {
  expect(planLimitWindowKind(minutes)).toEqual(kind);
});

// 87.5 rounds up to 88, and overuse stops at 0.
test.each([
  [12.5, 88],
  [100.4, 0],
  [150, 0],
])('%s %% used leave %s %%', (used, left) => {
  expect(usageRemainingPercent(used)).toBe(left);
});

const window = (usedPercent: number, windowDurationMins: number | null) => ({
  usedPercent,
  windowDurationMins,
  resetsAt: null,
});

// `nordlicht` goes as an unknown provider, `grok` for having no window.
test('rows come as providers are offered, and tell of the window that ends first', () => {
  const accountId = 'a0123456789abcdef';
  const rows = planLimitRows({
    limits: [
      { id: 'codex', accountId, primary: window(71, 300), secondary: null },
      { id: 'nordlicht', primary: window(1, 300), secondary: null },
      { id: 'claude', primary: window(20, null), secondary: window(95, 10_080) },
      { id: 'grok', primary: null, secondary: null },
      { id: 'codex', primary: window(0, 300), secondary: null },
    ],
  });
  expect(rows.map((row) => [row.provider, row.accountId, row.remainingPercent, row.tone])).toEqual([
    ['codex', null, 100, 'neutral'],
    ['codex', accountId, 29, 'warning'],
    ['claude', null, 5, 'critical'],
  ]);
  // An unknown length sorts as the longest, so the secondary window comes first here.
  expect(rows[2]?.windows.map(({ durationMins }) => durationMins)).toEqual([10_080, null]);
});
