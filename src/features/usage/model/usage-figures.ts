import { type CalendarDay, calendarDayDate } from '#/base/calendar-days';
import {
  type AnalyticsModel,
  type AnalyticsReport,
  type AnalyticsTotals,
  analyticsTokens,
} from '#/contracts/hosts/usage-analytics';
import { agentProviderCliName, isAgentProvider } from '#/contracts/providers/agent-providers';
import type { TextBundle } from '#/i18n/text-bundle';
import type { UsageAmount, UsageMeasure } from './usage-series';

const MOST_COST_DIGITS = 4;

/** How a report writes its figures. What the server doesn't know is never written as zero. */
export function usageFigures({ t, format }: TextBundle, fewestCostDigits: number) {
  const known = (value: UsageAmount, write: (value: number) => string) =>
    value === null ? t('mobile.agent.runtime.unavailable') : write(value);
  const count = (value: UsageAmount) => known(value, (amount) => format.number(amount));
  /** Of an estimate in dollars. */
  const cost = (value: UsageAmount) =>
    known(value, (amount) =>
      format.currencyUsd(amount, {
        minimumFractionDigits: fewestCostDigits,
        maximumFractionDigits: MOST_COST_DIGITS,
        useGrouping: false,
      }),
    );
  const day = (date: CalendarDay, year?: 'numeric') =>
    format.date(calendarDayDate(date), { year, month: 'short', day: 'numeric', timeZone: 'UTC' });
  return {
    count,
    cost,
    amount: (value: UsageAmount, measure: UsageMeasure) =>
      (measure === 'cost' ? cost : count)(value),
    share: (value: number) =>
      format.percent(value, { minimumFractionDigits: 1, maximumFractionDigits: 1 }),
    day,
    period: ({ startDate, endDate }: Pick<AnalyticsReport, 'startDate' | 'endDate'>) =>
      `${day(startDate, 'numeric')} – ${day(endDate, 'numeric')}`,
    /** What a model has used, and where. */
    modelLine: (model: AnalyticsModel) =>
      t('mobile.agent.usage.modelLine', {
        provider: usageProviderName(model.provider),
        tokens: count(analyticsTokens(model)),
        cost: cost(model.estimatedCostUsd),
      }),
  };
}

export type UsageFigures = ReturnType<typeof usageFigures>;

type Tokens = Pick<AnalyticsTotals, 'processedTokens' | 'cachedInput'>;

/** The row's part of all tokens, from 0 to 1. What servers say of it counts cache reads too. */
export function usageShare(row: Tokens, totals: Tokens): number {
  const all = analyticsTokens(totals);
  return all === 0 ? 0 : analyticsTokens(row) / all;
}

/** Rows with as many tokens stay in the server's order. */
export const mostTokensFirst = <Usage extends Tokens>(rows: readonly Usage[]): Usage[] =>
  [...rows].sort((first, second) => analyticsTokens(second) - analyticsTokens(first));

/** By the name of its command-line tool, as the bill's reader knows it. */
export const usageProviderName = (provider: string): string =>
  isAgentProvider(provider) ? agentProviderCliName(provider) : provider;
