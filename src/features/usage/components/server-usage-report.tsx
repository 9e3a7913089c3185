/*
 * Lays out a loaded usage report of one server: the estimated cost and the chart of days first,
 * then the counts, agents and models. DailyUsage owns the chosen measure and day and passes them
 * to the bars through its render function; a press on the chart goes back through the same object.
 * One set of formatters is made at the top and handed down, so the parts write their figures
 * alike. Agents and models end in the same kind of row, whose share is measured against the totals
 * of the report.
 */
import type { Href } from 'expo-router';
import { memo, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import type { AnalyticsRange } from '#/contracts/hosts/analytics-range';
import {
  type AnalyticsAgent,
  type AnalyticsDay,
  analyticsTokens,
  type HostAnalytics,
  WORKFLOWS_USAGE_ID,
} from '#/contracts/hosts/usage-analytics';
import { agentPageHref } from '#/features/agents/model/use-agent-page';
import { AgentFace } from '#/features/workspace/components/agent-face';
import { useServerAgent } from '#/features/workspace/model/servers/use-server-agents';
import { useText } from '#/i18n/text-bundle';
import { openPage } from '#/shared/lib/open-page';
import { AfterFirstFrame } from '#/ui/after-first-frame';
import { BarFigure } from '#/ui/blocks/bar-figure';
import { BigStat } from '#/ui/blocks/cards';
import { Segmented } from '#/ui/blocks/controls';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { ProgressBar } from '#/ui/blocks/states';
import { Box, HStack } from '#/ui/primitives/box';
import { useTightRows } from '#/ui/primitives/large-text';
import { Text } from '#/ui/primitives/text';
import { useColors } from '#/ui/theme';
import { RADII, SIZES } from '#/ui/tokens';
import {
  mostTokensFirst,
  type UsageFigures,
  usageFigures,
  usageShare,
} from '../model/usage-figures';
import { usageAmount } from '../model/usage-series';
import { DailyUsage, type ShownDays } from './daily-usage';
import { DaysPlot } from './days-plot';
import { UsageCounts, UsageNotes } from './usage-totals';

type ServerUsageReportProps = {
  serverId: string;
  result: HostAnalytics;
  /** The period that the user has chosen, in which the agents' own pages open. */
  range: AnalyticsRange;
};

/** What all agents of a server have used in a period. */
export function ServerUsageReport({ serverId, result, range }: ServerUsageReportProps) {
  const text = useText();
  const { t } = text;
  const figures = usageFigures(text, 2);
  const { totals, daily, agents, models } = result;
  const tokens = t('mobile.agent.usage.tokenCount', {
    tokens: figures.count(analyticsTokens(totals)),
  });
  return (
    <>
      <BigStat
        label={t('mobile.agent.usage.estimatedCost')}
        value={figures.cost(totals.estimatedCostUsd)}
        footer={`${tokens} · ${figures.period(result)}`}
      />
      <DailyUsage daily={daily} figures={figures} Switch={Segmented} isSpoken>
        {(shown) => <UsageBars daily={daily} figures={figures} shown={shown} />}
      </DailyUsage>
      <AfterFirstFrame>
        <UsageCounts totals={totals} figures={figures} />
        <ToolsSection title={t('mobile.server.usage.agents')}>
          {agents.length === 0 && <Row title={t('mobile.server.usage.noAgents')} wrap />}
          {mostTokensFirst(agents).map((agent) => (
            <AgentRow
              key={agent.agentId}
              serverId={serverId}
              usage={agent}
              share={usageShare(agent, totals)}
              figures={figures}
              range={range}
            />
          ))}
        </ToolsSection>
        <ToolsSection title={t('mobile.agent.usage.models')}>
          {models.length === 0 && <Row title={t('mobile.agent.usage.noModels')} wrap />}
          {mostTokensFirst(models).map((model) => {
            const share = usageShare(model, totals);
            // The key holds provider and model as a JSON list, so the same model name under two
            // providers still gives two distinct keys.
            return (
              <ShareRow
                key={JSON.stringify([model.provider, model.model])}
                title={model.model || t('mobile.agent.usage.unknownModel')}
                meta={figures.share(share)}
                share={share}
                line={figures.modelLine(model)}
              />
            );
          })}
        </ToolsSection>
        <UsageNotes report={result} />
      </AfterFirstFrame>
    </>
  );
}

/**
 * Bars are sized in percent of this, so a day at half the peak stands 60 high.
 */
const HEIGHT = 120;

const styles = StyleSheet.create({
  bar: { flex: 1, borderTopLeftRadius: RADII.xs / 2, borderTopRightRadius: RADII.xs / 2 },
  muted: { opacity: 0.45 },
});

type UsageBarsProps = { daily: readonly AnalyticsDay[]; figures: UsageFigures; shown: ShownDays };

/**
 * Each bar is drawn relative to the peak from DailyUsage: with a peak of 200, a day of 50 gets
 * 0.25 and stands 30 high. A day without an amount counts as 0. The check for a peak of 0 avoids 0
 * / 0, which would pass NaN on as a height. Picking the selected day again clears the selection.
 */
function UsageBars({ daily, figures, shown }: UsageBarsProps) {
  const { measure, label, selected, select, peak } = shown;
  // No days leave no labels. A single day is both first and last, so its date stands at both ends;
  // keys made from the date would clash there, and the position serves instead.
  const ends = [daily[0], daily.at(-1)].filter((day) => day !== undefined);
  return (
    <>
      <DaysPlot
        count={daily.length}
        height={HEIGHT}
        accessibilityLabel={label}
        onPick={(index) => select(index === selected ? null : index)}
      >
        {daily.map((day, index) => (
          <ChartBar
            key={day.date}
            value={peak > 0 ? (usageAmount(day, measure) ?? 0) / peak : 0}
            selected={index === selected}
            muted={selected !== null && index !== selected}
          />
        ))}
      </DaysPlot>
      <HStack justify="space-between">
        {ends.map(({ date }, end) => (
          <Text key={end} variant="meta" tone="text3">
            {figures.day(date)}
          </Text>
        ))}
      </HStack>
    </>
  );
}

type ChartBarProps = { value: number; selected: boolean; muted: boolean };

/**
 * Takes plain values only, so memo can compare them cheaply. When the selection moves from one day
 * to another, just those two bars change; the rest stay muted and aren't drawn again.
 */
const ChartBar = memo(function ChartBar({ value, selected, muted }: ChartBarProps) {
  const colors = useColors();
  // A small day can round to nothing: 0.003 of the peak becomes 0%. The minimum of 2 keeps it
  // visible, while a day of exactly 0 gets no bar.
  const height = {
    height: `${Math.round(value * 100)}%`,
    minHeight: value > 0 ? 2 : 0,
    backgroundColor: colors[selected ? 'accentText' : 'accent'],
  } as const;
  return <View style={[styles.bar, height, muted && styles.muted]} />;
});

type AgentRowProps = {
  serverId: string;
  usage: AnalyticsAgent;
  share: number;
  figures: UsageFigures;
  range: AnalyticsRange;
};

/** Leads to the agent's own usage in the same period, unless the agent is gone. */
function AgentRow({ serverId, usage, share, figures, range }: AgentRowProps) {
  const { t } = useText();
  const { agentId, estimatedCostUsd } = usage;
  const isTight = useTightRows();
  const agent = useServerAgent(serverId, agentId);
  // Matters only when no agent is found: the title is then the workflows label for this id, and
  // the bare id for others.
  const isWorkflows = agentId === WORKFLOWS_USAGE_ID;
  const cost = figures.cost(estimatedCostUsd);
  // The agent's usage page takes its first range from these three params, and only if all of them
  // are there.
  const { startDate, endDate, timeZone } = range;
  return (
    <ShareRow
      leading={
        agent ? (
          <AgentFace agent={agent} size={SIZES.avatarSmall} />
        ) : (
          <Box width={SIZES.avatarSmall} />
        )
      }
      title={agent?.name ?? (isWorkflows ? t('mobile.app.route.workflows') : agentId)}
      // Without room for it beside the line, it would stand below what says it already.
      meta={isTight ? undefined : cost}
      share={share}
      line={t('mobile.server.usage.agentLine', {
        tokens: figures.count(analyticsTokens(usage)),
        cost,
        percent: figures.share(share),
      })}
      href={agent && agentPageHref(agent, 'usage', { startDate, endDate, timeZone })}
    />
  );
}

type ShareRowProps = {
  leading?: ReactNode;
  title: string;
  meta?: string;
  /** From 0 to 1. */
  share: number;
  /**
   * Read aloud together with the title. The meta figure isn't, so whatever must reach a screen
   * reader belongs in here, as the cost of an agent does.
   */
  line: string;
  href?: Href;
};

/**
 * Without an href the row has neither a chevron nor a press handler; models and agents that are
 * gone are shown that way.
 */
const ShareRow = memo(function ShareRow({
  leading,
  title,
  meta,
  share,
  line,
  href,
}: ShareRowProps) {
  return (
    <Row
      leading={leading}
      title={title}
      trailing={meta && <BarFigure minWidth={56}>{meta}</BarFigure>}
      stacks="early"
      chevron={href !== undefined}
      accessibilityLabel={`${title}, ${line}`}
      subtitle={
        <Box gap="xs" pt="xs">
          <ProgressBar value={share} />
          <Text variant="caption" tone="text2">
            {line}
          </Text>
        </Box>
      }
      onPress={href ? () => openPage(href) : undefined}
    />
  );
});
