/*
 * Draws daily usage as stacked bars, with value lines behind them and dates below. Lines and bars
 * are placed with the same top value and the same height, so the end of a bar can be read against
 * the lines. A press arrives as an index from DaysPlot and a step as a direction from the chosen
 * day; both go out through onSelect, as the selection belongs to the parent. Dates and the values
 * of each series must run in the same order, because they are matched by index alone.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { haptics } from '#/shared/lib/haptics';
import { FittingText } from '#/ui/blocks/fitting-text';
import { HStack } from '#/ui/primitives/box';
import { useLargeText } from '#/ui/primitives/large-text';
import { stepEvents } from '#/ui/primitives/step-events';
import { useTextScale } from '#/ui/primitives/text';
import { themedStyles, useColors } from '#/ui/theme';
import { RADII, SIZES, SPACE } from '#/ui/tokens';
import { dayBeside } from '../model/usage-days';
import { usageScale } from '../model/usage-scale';
import type { UsageChartSeries } from '../model/usage-series';
import { DaysPlot, standApart } from './days-plot';

const HEIGHT = 160;
/** Above the highest line, where its value has room. */
const TOP = 8;
/**
 * The top value of the scale takes up this height, 152. Lines and bars must both use it, or they
 * would drift apart.
 */
const BAR_HEIGHT = HEIGHT - TOP;
/** Beside the bars, for text of normal size: a "300 тыс." that is cut would be 300. */
const VALUES_WIDTH = 52;
/**
 * Narrower than the space kept free, which leaves 6 between the end of the lines and the widest
 * value at normal text size.
 */
const VALUE_WIDTH = 46;
/** Of the largest text. */
const VALUE_HEIGHT = 26;

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    plot: { height: HEIGHT },
    line: {
      position: 'absolute',
      left: 0,
      height: SIZES.hairline,
      backgroundColor: colors.border,
    },
    value: {
      position: 'absolute',
      right: 0,
      height: VALUE_HEIGHT,
      marginTop: -VALUE_HEIGHT / 2,
      justifyContent: 'center',
      alignItems: 'flex-end',
    },
    axis: { marginTop: SPACE.s },
    axisText: { textTransform: 'uppercase' },
    bar: { flex: 1, overflow: 'hidden' },
    rounded: { borderRadius: RADII.xs / 2 },
    dimmed: { opacity: 0.4 },
  }),
);

type UsageChartProps = {
  /** One bar each. */
  dates: readonly string[];
  /**
   * In each, values[i] belongs to dates[i]; a missing value counts as 0.
   */
  series: readonly UsageChartSeries[];
  formatValue: (value: number) => string;
  formatDate: (date: string) => string;
  selected: number | null;
  onSelect: (index: number | null) => void;
  /** What a screen reader says: what the chart shows, and the selected day with its figure. */
  label: string;
  value: string;
};

/** What was used on each day, split by provider. The user picks a day by finger or by steps. */
export function UsageChart({
  dates,
  series,
  formatValue,
  formatDate,
  selected,
  onSelect,
  label,
  value,
}: UsageChartProps) {
  const styles = useStyles();
  const isLarge = useLargeText();
  const textScale = useTextScale();
  // Grows with the text: at a scale of 1.5, 78 are kept free. Lines, bars and dates all stop at
  // this same edge, which keeps the dates under their bars.
  const valuesWidth = VALUES_WIDTH * textScale;
  const besideValues = { marginRight: valuesWidth };
  const { top, ticks } = usageScale(series);
  const count = dates.length;
  // An index past the end, such as 30 when there are only 7 dates, counts as no selection.
  const chosen = selected !== null && selected < count ? selected : null;
  // A press on the chosen day clears it.
  const pick = (index: number) => {
    haptics.selection();
    onSelect(index === chosen ? null : index);
  };
  // Steps move the selection but don't clear it: when there is no day to move to, it stays as it
  // is.
  const step = stepEvents((direction) => {
    const next = dayBeside(chosen, direction, count);
    if (next !== null) onSelect(next);
  });
  // To a screen reader the plot is a slider from 0 to the number of days. 0 means that no day is
  // chosen, so the first day is 1, not its index.
  return (
    <View>
      <View style={styles.plot}>
        <View aria-hidden style={StyleSheet.absoluteFill}>
          {ticks.map((tick) => {
            // Measured from the top edge: with a top of 400, a tick of 100 lies at 8 + 0.75 × 152
            // = 122, the tick for 400 at 8 and one for 0 at 160.
            const position = TOP + (1 - tick / top) * BAR_HEIGHT;
            return (
              <View key={tick} style={StyleSheet.absoluteFill}>
                <View style={[styles.line, { top: position, right: valuesWidth }]} />
                <View style={[styles.value, { top: position, width: VALUE_WIDTH * textScale }]}>
                  <FittingText variant="meta" tone="text3">
                    {formatValue(tick)}
                  </FittingText>
                </View>
              </View>
            );
          })}
        </View>
        <DaysPlot
          {...step}
          count={count}
          height={HEIGHT}
          accessibilityLabel={label}
          aria-valuemin={0}
          aria-valuemax={count}
          aria-valuenow={chosen === null ? 0 : chosen + 1}
          aria-valuetext={value}
          onPick={pick}
          style={besideValues}
        >
          {dates.map((_, index) => (
            <DayBar
              key={index}
              series={series}
              index={index}
              scale={BAR_HEIGHT / top}
              dimmed={chosen !== null && chosen !== index}
            />
          ))}
        </DaysPlot>
      </View>
      <HStack aria-hidden justify="space-between" gap="xs" style={[styles.axis, besideValues]}>
        {axisDays(dates, isLarge).map((date) => (
          <FittingText key={date} variant="meta" tone="text3" style={styles.axisText}>
            {formatDate(date)}
          </FittingText>
        ))}
      </HStack>
    </View>
  );
}

/** The first, the middle and the last day, each once. Large text has no room for the middle one. */
function axisDays(dates: readonly string[], isLarge: boolean): string[] {
  // Of 7 days this is index 3, the exact middle; of 30 it is index 14, the earlier of the two in
  // the middle. Fewer than three days have none.
  const middle = dates.length < 3 || isLarge ? [] : [dates[Math.floor((dates.length - 1) / 2)]];
  // With no dates both ends are undefined and drop out; with one date they are equal, and the set
  // keeps it once. The dates also serve as keys, so they must not repeat.
  const days = [dates[0], ...middle, dates.at(-1)];
  return [...new Set(days.filter((day) => day !== undefined))];
}

type DayBarProps = {
  series: readonly UsageChartSeries[];
  index: number;
  /** The height of one token or dollar. */
  scale: number;
  dimmed: boolean;
};

/** A year has hundreds of them: only those whose look changes are drawn anew. */
const DayBar = memo(function DayBar({ series, index, scale, dimmed }: DayBarProps) {
  const styles = useStyles();
  const colors = useColors();
  // Sorted from small to large, which puts the largest part at the foot of the bar. Zeros are
  // dropped first, since the minimum height of 1 would otherwise show them; a real 2 at a scale of
  // 0.38 comes to 0.76 and is drawn as 1.
  const parts = series
    .map(({ key, color, values }) => ({ key, color, value: values[index] ?? 0 }))
    .filter(({ value }) => value > 0)
    .sort((first, second) => first.value - second.value);
  // Rounded corners follow the same limit as the gaps in DaysPlot, so up to 60 days are rounded
  // and apart. That holds as long as the first series has as many values as there are dates.
  const isApart = standApart(series[0]?.values.length ?? 0);
  return (
    <View style={[styles.bar, isApart && styles.rounded, dimmed && styles.dimmed]}>
      {parts.map(({ key, color, value }) => (
        <View
          key={key}
          style={{ height: Math.max(1, value * scale), backgroundColor: colors[color] }}
        />
      ))}
    </View>
  );
});
