import { addCalendarDays, type CalendarDay, lastUsageDays } from '#/base/calendar-days';
import type { AnalyticsRange } from '#/contracts/hosts/analytics-range';
import type { TextBundle } from '#/i18n/text-bundle';

/** Periods of so many days that end today. */
export const USAGE_RANGE_PRESETS = [7, 30, 90, 365] as const;
export type UsageRangePreset = (typeof USAGE_RANGE_PRESETS)[number];

/** From the first day to the last: servers report on at most 367 days, both ends counted. */
export const USAGE_RANGE_MAX_SPAN_DAYS = 366;

// Days written YYYY-MM-DD are in order as texts.
const earlierOf = (first: CalendarDay, second: CalendarDay) => (first < second ? first : second);
const laterOf = (first: CalendarDay, second: CalendarDay) => (first > second ? first : second);

/** The preset that has the same days today; null where the user chose others. */
export function usageRangePreset(range: AnalyticsRange, now?: number): UsageRangePreset | null {
  const hasSameDays = (days: UsageRangePreset) => {
    const { startDate, endDate } = lastUsageDays(days, now);
    return startDate === range.startDate && endDate === range.endDate;
  };
  return USAGE_RANGE_PRESETS.find(hasSameDays) ?? null;
}

/** The last day moves along where it would lie before the first or too far behind it. */
export function withFirstUsageDay<Range extends AnalyticsRange>(
  range: Range,
  startDate: CalendarDay,
  today: CalendarDay,
): Range {
  const farthest = earlierOf(addCalendarDays(startDate, USAGE_RANGE_MAX_SPAN_DAYS), today);
  return { ...range, startDate, endDate: laterOf(startDate, earlierOf(range.endDate, farthest)) };
}

/** The first day moves along where it would lie behind the last or too far before it. */
export function withLastUsageDay<Range extends AnalyticsRange>(
  range: Range,
  endDate: CalendarDay,
): Range {
  const farthest = addCalendarDays(endDate, -USAGE_RANGE_MAX_SPAN_DAYS);
  return { ...range, startDate: earlierOf(endDate, laterOf(range.startDate, farthest)), endDate };
}

/** The presets as the user chooses between them. */
export const usageRangeItems = ({ t }: Pick<TextBundle, 't'>) =>
  USAGE_RANGE_PRESETS.map((days) => ({
    key: String(days),
    label:
      days === 365
        ? t('mobile.agent.usage.oneYear')
        : t('mobile.agent.usage.days', { count: days }),
  }));

/** The days that such a choice stands for now; null for one that is no preset. */
export function usageRangeOf(key: string): AnalyticsRange | null {
  const preset = USAGE_RANGE_PRESETS.find((days) => String(days) === key);
  return preset ? lastUsageDays(preset) : null;
}
