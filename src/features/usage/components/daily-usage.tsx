import { type ReactNode, useState } from 'react';
import { type AnalyticsDay, analyticsTokens } from '#/contracts/hosts/usage-analytics';
import { useText } from '#/i18n/text-bundle';
import { Card } from '#/ui/blocks/cards';
import type { Segmented } from '#/ui/blocks/controls';
import { SectionLabel } from '#/ui/blocks/list';
import { Text } from '#/ui/primitives/text';
import type { UsageFigures } from '../model/usage-figures';
import { type UsageMeasure, usageAmount } from '../model/usage-series';

/** What the chart of a report shows now. */
export type ShownDays = {
  measure: UsageMeasure;
  /** What a screen reader calls the chart. */
  label: string;
  selected: number | null;
  select: (index: number | null) => void;
  /** The largest amount of one day. */
  peak: number;
};

type DailyUsageProps = {
  daily: readonly AnalyticsDay[];
  figures: UsageFigures;
  /** Lets the user choose between tokens and cost. */
  Switch: typeof Segmented;
  /** A screen reader reads the figures of a day as soon as that is selected. */
  isSpoken?: boolean;
  children: (shown: ShownDays) => ReactNode;
};

/** The days of a report in a chart, with the figures of the one that the user selects. */
export function DailyUsage({ daily, figures, Switch, isSpoken, children }: DailyUsageProps) {
  const { t } = useText();
  const [measure, setMeasure] = useState<UsageMeasure>('tokens');
  // By its date: another period may hold it too, at another place.
  const [selectedDate, setSelectedDate] = useState<string | null>(null);
  const index = daily.findIndex(({ date }) => date === selectedDate);
  const day = daily[index];
  const isCost = measure === 'cost';
  const peak = Math.max(0, ...daily.map((each) => usageAmount(each, measure) ?? 0));
  return (
    <>
      <SectionLabel title={t('mobile.agent.usage.daily')} />
      <Switch
        items={[
          { key: 'tokens', label: t('mobile.agent.usage.tokens') },
          { key: 'cost', label: t('mobile.agent.usage.cost') },
        ]}
        value={measure}
        onChange={setMeasure}
      />
      <Card>
        {peak === 0 && (
          <Text variant="caption" tone="text2">
            {t(isCost ? 'mobile.agent.usage.noDailyCost' : 'mobile.agent.usage.noDailyTokens')}
          </Text>
        )}
        {children({
          measure,
          label: t(isCost ? 'mobile.agent.usage.chartCost' : 'mobile.agent.usage.chartTokens'),
          selected: day ? index : null,
          select: (next) => setSelectedDate(next === null ? null : (daily[next]?.date ?? null)),
          peak,
        })}
        <Text
          variant="caption"
          tone="text2"
          accessibilityLiveRegion={isSpoken ? 'polite' : undefined}
        >
          {day
            ? t('mobile.agent.usage.selectedDay', {
                date: figures.day(day.date),
                tokens: figures.count(analyticsTokens(day)),
                cost: figures.cost(day.estimatedCostUsd),
                sessions: figures.count(day.sessions),
              })
            : t(peak > 0 ? 'mobile.agent.usage.selectDay' : 'mobile.agent.usage.tryOtherRange')}
        </Text>
      </Card>
    </>
  );
}
