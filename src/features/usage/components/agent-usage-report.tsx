/*
 * Draws what an agent has used in a period: the totals, a chart by day with a legend of providers,
 * then counts, models and notes. One set of formatters is made at the top and handed down, so
 * figures are written alike throughout. `DailyUsage` passes the measure and the selected day to
 * `ProviderDays` through a function as its child, and chart, legend and the line for the day all
 * follow these two.
 */
import { View } from 'react-native';
import {
  type AgentAnalytics,
  type AnalyticsModel,
  type AnalyticsTotals,
  analyticsTokens,
  type HostAnalytics,
} from '#/contracts/hosts/usage-analytics';
import { useText } from '#/i18n/text-bundle';
import { AfterFirstFrame } from '#/ui/after-first-frame';
import { Row } from '#/ui/blocks/list';
import { StatGrid, StatTile, StatusDot } from '#/ui/blocks/overview-blocks';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { ProgressBar } from '#/ui/blocks/states';
import { Box, HStack } from '#/ui/primitives/box';
import { useLargeText } from '#/ui/primitives/large-text';
import { Text } from '#/ui/primitives/text';
import {
  mostTokensFirst,
  type UsageFigures,
  usageFigures,
  usageProviderName,
  usageShare,
} from '../model/usage-figures';
import {
  sumOfUsage,
  type UsageChartSeries,
  usageAmount,
  usageChartSeries,
  usageSeries,
  usageTotalSeries,
} from '../model/usage-series';
import { DailyUsage, type ShownDays } from './daily-usage';
import { UsageChart } from './usage-chart';
import { UsageSegments } from './usage-range-picker';
import { UsageCounts, UsageNotes } from './usage-totals';

/** Only a server that counts for all of its agents tells of their providers. */
type AgentReport = HostAnalytics | AgentAnalytics;

/** What one agent has used in a period. */
export function AgentUsageReport({ result }: { result: AgentReport }) {
  const text = useText();
  const { t } = text;
  const figures = usageFigures(text, 4);
  const { timeZone, totals, daily, models } = result;
  // Counts and models wait until after the first frame, so a long list doesn't hold up totals and
  // chart. The key of a model is JSON of provider and name, because two providers may offer the
  // same name, and a plain join could make different pairs alike: 'a' with 'b-c' and 'a-b' with
  // 'c'.
  return (
    <>
      <Box px="xxl" pt="s" pb="ml">
        <Text variant="meta" tone="text3" align="center">
          {`${figures.period(result)} · ${timeZone}`}
        </Text>
      </Box>
      <Totals totals={totals} figures={figures} />
      <DailyUsage daily={daily} figures={figures} Switch={UsageSegments}>
        {(shown) => <ProviderDays report={result} figures={figures} shown={shown} />}
      </DailyUsage>
      <AfterFirstFrame>
        <UsageCounts totals={totals} figures={figures} />
        <ToolsSection title={t('mobile.agent.usage.models')}>
          {models.length === 0 && <Row title={t('mobile.agent.usage.noModels')} wrap />}
          {mostTokensFirst(models).map((model) => (
            <ModelRow
              key={JSON.stringify([model.provider, model.model])}
              model={model}
              totals={totals}
              figures={figures}
            />
          ))}
        </ToolsSection>
        <UsageNotes report={result} toSecond />
      </AfterFirstFrame>
    </>
  );
}

/** So many characters have room in half the width of a small phone. */
const LONGEST_BESIDE = 11;

type TotalsProps = { totals: AnalyticsTotals; figures: UsageFigures };

/** Two tiles side by side, unless that would cut a figure. */
function Totals({ totals, figures }: TotalsProps) {
  const { t } = useText();
  // Formatted here and not in the tile, because the layout depends on the length of the finished
  // text.
  const tokens = figures.count(analyticsTokens(totals));
  const cost = figures.cost(totals.estimatedCostUsd);
  // The longer figure decides for both tiles: with 9 and 12 characters they are stacked, while 11
  // still fits side by side. `useLargeText` has to stay in front of the `||`, so that the hook is
  // called on each render.
  const isStacked = useLargeText() || Math.max(tokens.length, cost.length) > LONGEST_BESIDE;
  const tiles = [
    <StatTile
      key="tokens"
      label={t('mobile.agent.usage.tokensWithoutCacheReads')}
      value={tokens}
    />,
    <StatTile key="cost" label={t('mobile.agent.usage.estimatedCost')} value={cost} />,
  ];
  if (!isStacked) return <StatGrid>{tiles}</StatGrid>;
  // Each tile gets a grid, and so a row, of its own. The tile's key serves again as the key of its
  // grid.
  return tiles.map((tile) => <StatGrid key={tile.key}>{tile}</StatGrid>);
}

type ProviderDaysProps = { report: AgentReport; figures: UsageFigures; shown: ShownDays };

function ProviderDays({ report, figures, shown }: ProviderDaysProps) {
  const { t, format } = useText();
  const { daily } = report;
  const { measure, selected, select, label } = shown;
  // A report without providers gives an empty list, and `usageSeries` then has only the daily
  // figures to go by.
  const providerDaily = 'providerDaily' in report ? report.providerDaily : [];
  const series = usageChartSeries(usageSeries(providerDaily, daily, measure));
  const dates = daily.map(({ date }) => date);
  // `selected` is a position in `daily`. The dates and the values of each series are read by the
  // same position, so all of them have to keep the same order of days.
  const day = selected === null ? undefined : daily[selected];
  // Null is passed on to the formatters and not turned into 0, so that an unknown amount isn't
  // shown here as nothing used.
  const amountOf = (amount: number | null) =>
    measure === 'cost'
      ? figures.cost(amount)
      : t('mobile.agent.usage.tokenCount', { tokens: figures.count(amount) });
  // `formatValue` gives the chart shorter figures than the line for the selected day: a cost of
  // 12.34 dollars is cut to 12, and 0.0456 to 0.046. A chart of the total alone has no providers
  // to name and gets no legend.
  return (
    <>
      <UsageChart
        dates={dates}
        series={series}
        formatValue={(value) =>
          measure === 'cost'
            ? format.currencyUsd(value, { maximumSignificantDigits: 2 })
            : format.compact(value)
        }
        formatDate={(date) => figures.day(date)}
        selected={selected}
        onSelect={select}
        label={label}
        value={
          day
            ? `${figures.day(day.date)}: ${amountOf(usageAmount(day, measure))}`
            : t('mobile.agent.usage.selectDay')
        }
      />
      {series[0]?.key !== usageTotalSeries && (
        <Legend
          series={series}
          selected={selected}
          write={(amount) => figures.amount(amount, measure)}
        />
      )}
    </>
  );
}

/**
 * A null `selected` means that no day is picked. `write` already knows the measure, so the legend
 * needn't tell cost from tokens.
 */
type LegendProps = {
  series: readonly UsageChartSeries[];
  selected: number | null;
  write: (amount: number | null) => string;
};

/** Who the colours stand for, with the figures of the selected day or of all days. */
function Legend({ series, selected, write }: LegendProps) {
  // Compared with null because 0 is the first day and a valid choice. For the values 5 and 7, no
  // selection writes the sum over all days, and position 1 writes 7; a position without a value
  // writes null. `accessible` makes a screen reader take dot, name and figure as one item.
  return (
    <Box gap="xs" py="xs">
      {series.map(({ key, color, values }) => (
        <HStack key={key} accessible gap="s">
          <StatusDot tone={color} />
          <Text variant="caption" numberOfLines={1} flex={1}>
            {usageProviderName(key)}
          </Text>
          <Text variant="caption" tone="text2">
            {write(selected === null ? sumOfUsage(values) : (values[selected] ?? null))}
          </Text>
        </HStack>
      ))}
    </Box>
  );
}

type ModelRowProps = { model: AnalyticsModel; totals: AnalyticsTotals; figures: UsageFigures };

function ModelRow({ model, totals, figures }: ModelRowProps) {
  const { t } = useText();
  // Measured against the totals of the whole report, not against the largest model. Bar and text
  // use the same number, so they can't disagree.
  const share = usageShare(model, totals);
  // `||` and not `??`, so that an empty model name gets the text for an unknown model too.
  return (
    <Row
      title={model.model || t('mobile.agent.usage.unknownModel')}
      wrap
      subtitle={
        <Box gap="xs" pt="xxs">
          <Text variant="caption" tone="text2">
            {figures.modelLine(model)}
          </Text>
          {/* The text below it says the same. */}
          <View aria-hidden>
            <ProgressBar value={share} />
          </View>
          <Text variant="caption" tone="text3">
            {t('mobile.agent.usage.share', { percent: figures.share(share) })}
          </Text>
        </Box>
      }
    />
  );
}
