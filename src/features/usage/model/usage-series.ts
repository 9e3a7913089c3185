import {
  type AnalyticsDay,
  type AnalyticsProviderDay,
  analyticsTokens,
} from '#/contracts/hosts/usage-analytics';
import type { ColorToken } from '#/ui/tokens';

export type UsageMeasure = 'tokens' | 'cost';

/** Null where the cost of a day is unknown. */
export type UsageAmount = number | null;

export type UsageSeries = {
  /** The providers, the busiest first; or `usageTotalSeries` alone. */
  series: readonly string[];
  /** One row a day, with an amount for each series. */
  rows: readonly { date: string; amounts: ReadonlyMap<string, UsageAmount> }[];
};

export type UsageChartSeries = {
  key: string;
  color: ColorToken;
  /** One for each day. */
  values: readonly UsageAmount[];
};

/** The one series of a report that is not split by provider. */
export const usageTotalSeries = 'total';

const PROVIDER_COLORS: ReadonlyMap<string, ColorToken> = new Map([
  ['codex', 'accent'],
  ['claude', 'warn'],
  ['grok', 'ok'],
]);

export function usageSeriesColor(key: string): ColorToken {
  return PROVIDER_COLORS.get(key) ?? 'text3';
}

/** What a row counts for in the chart. */
export function usageAmount(
  row: Pick<AnalyticsProviderDay, 'processedTokens' | 'cachedInput' | 'estimatedCostUsd'>,
  measure: UsageMeasure,
): UsageAmount {
  if (measure === 'cost') return row.estimatedCostUsd;
  return analyticsTokens({ ...row, cachedInput: row.cachedInput ?? null });
}

/** Always by tokens, so that a provider keeps its place when the user switches to cost. */
function busiestFirst(providerDaily: readonly AnalyticsProviderDay[]): string[] {
  const tokens = new Map<string, number>();
  for (const row of providerDaily) {
    tokens.set(row.provider, (tokens.get(row.provider) ?? 0) + (usageAmount(row, 'tokens') ?? 0));
  }
  return [...tokens]
    .sort(([first, most], [second, more]) => more - most || first.localeCompare(second))
    .map(([provider]) => provider);
}

/** The daily usage, split by provider where the server tells enough for it. */
export function usageSeries(
  providerDaily: readonly AnalyticsProviderDay[],
  daily: readonly AnalyticsDay[],
  measure: UsageMeasure,
): UsageSeries {
  // Older servers don't tell the cache reads of a provider, and with them its figures add up to more.
  const isSplit =
    providerDaily.length > 0 &&
    (measure === 'cost' || providerDaily.every((row) => row.cachedInput !== undefined));
  if (!isSplit) {
    const rows = daily.map((day) => ({
      date: day.date,
      amounts: new Map([[usageTotalSeries, usageAmount(day, measure)]]),
    }));
    return { series: [usageTotalSeries], rows };
  }

  const series = busiestFirst(providerDaily);
  const days = new Map(
    daily.map(({ date }) => [date, new Map<string, UsageAmount>(series.map((key) => [key, 0]))]),
  );
  for (const row of providerDaily) days.get(row.date)?.set(row.provider, usageAmount(row, measure));
  return {
    series,
    rows: daily.map(({ date }) => ({ date, amounts: days.get(date) ?? new Map() })),
  };
}

export function usageChartSeries({ series, rows }: UsageSeries): UsageChartSeries[] {
  return series.map((key) => ({
    key,
    color: usageSeriesColor(key),
    values: rows.map(({ amounts }) => amounts.get(key) ?? null),
  }));
}

/** Null where nothing is known but days without any use: that is no zero. */
export function sumOfUsage(values: readonly UsageAmount[]): UsageAmount {
  const sum = values.reduce<number>((all, value) => all + (value ?? 0), 0);
  return sum === 0 && values.includes(null) ? null : sum;
}
