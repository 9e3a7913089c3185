import type { UsageChartSeries } from './usage-series';

export type UsageScale = {
  /** The value at the upper end of the axis. */
  top: number;
  /** Where lines are drawn, from 0 up. */
  ticks: readonly number[];
};

const INTERVALS = 3;
const ROUND_STEPS = [1, 2, 2.5, 5, 10];

/** The highest stack of one day; an unknown amount counts nothing. */
function highestDay(series: readonly Pick<UsageChartSeries, 'values'>[]): number {
  const days = series[0]?.values ?? [];
  const stacks = days.map((_, day) =>
    series.reduce((sum, { values }) => sum + (values[day] ?? 0), 0),
  );
  return Math.max(0, ...stacks);
}

/** The value axis on which the highest bar has room. */
export function usageScale(series: readonly Pick<UsageChartSeries, 'values'>[]): UsageScale {
  const peak = highestDay(series);
  if (peak === 0) return { top: 1, ticks: [0] };
  const least = peak / INTERVALS;
  const power = 10 ** Math.floor(Math.log10(least));
  const step = (ROUND_STEPS.find((round) => round * power >= least) ?? 10) * power;
  const top = INTERVALS * step;
  return { top, ticks: [0, step, 2 * step, top] };
}
