/*
 * Draws seven days in a row between two arrows that move the week. It holds no state: the start,
 * the chosen day and the run counts come in as props, and presses go out through onSelectDay and
 * onStartChange, so nothing moves until the parent passes new values. The strip works out the
 * texts and flags of a day and hands them to a memoized cell as plain values.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { addCalendarDays, type CalendarDay, calendarDays } from '#/base/calendar-days';
import { useText } from '#/i18n/text-bundle';
import { haptics } from '#/shared/lib/haptics';
import { FittingText } from '#/ui/blocks/fitting-text';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { Press } from '#/ui/primitives/press';
import { themedStyles } from '#/ui/theme';
import { RADII, SIZES, SPACE } from '#/ui/tokens';

/**
 * Both the number of cells and the step of the arrows, so that weeks neither overlap nor leave a
 * gap.
 */
export const DAY_STRIP_LENGTH = 7;

const ARROW_SIZE = 32;
const DOT_SIZE = 5;

/**
 * The cells share the width evenly, and minWidth 0 lets them get narrower than their text. The
 * border is there but transparent on a day that isn't selected, so selecting one changes colours
 * and moves nothing.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    cell: {
      flex: 1,
      minWidth: 0,
      minHeight: SIZES.minTouch,
      alignItems: 'center',
      gap: SPACE.xxs,
      paddingVertical: SPACE.s,
      borderWidth: SIZES.hairline,
      borderColor: 'transparent',
      borderRadius: RADII.m,
    },
    selected: { backgroundColor: colors.surface, borderColor: colors.border },
    dot: { width: DOT_SIZE, height: DOT_SIZE, borderRadius: RADII.pill },
    filled: { backgroundColor: colors.accentText },
  }),
);

type DayStripProps = {
  start: CalendarDay;
  today: CalendarDay;
  /** None while the whole week is shown. */
  selected: CalendarDay | null;
  /** How many runs each day has. */
  counts: ReadonlyMap<CalendarDay, number>;
  /**
   * The caller words the days, so the strip knows nothing of how a date is written.
   */
  weekdayText: (day: CalendarDay) => string;
  dayNumberText: (day: CalendarDay) => string;
  /** What a screen reader says. */
  dayLabel: (day: CalendarDay, count: number) => string;
  onSelectDay: (day: CalendarDay) => void;
  onStartChange: (start: CalendarDay) => void;
};

/** A week to choose a day from, between the ways to the weeks around it. */
export function DayStrip({
  start,
  today,
  selected,
  counts,
  weekdayText,
  dayNumberText,
  dayLabel,
  onSelectDay,
  onStartChange,
}: DayStripProps) {
  const { t } = useText();
  // The new start is counted from the present one, not from today or the selected day: with a
  // start on the 15th, the left arrow reports the 8th and the right one the 22nd.
  const move = (days: number) => {
    haptics.selection();
    onStartChange(addCalendarDays(start, days));
  };
  return (
    <HStack px="xs" pb="m">
      <IconButton
        glyph={GLYPHS.chevronLeft}
        size={ARROW_SIZE}
        iconSize={SIZES.icon}
        label={t('mobile.server.routines.previousWeek')}
        onPress={() => move(-DAY_STRIP_LENGTH)}
      />
      {calendarDays(start, DAY_STRIP_LENGTH).map((day) => {
        // A day that isn't in the map has no runs, so the caller may leave empty days out.
        const count = counts.get(day) ?? 0;
        return (
          <DayCell
            key={day}
            day={day}
            today={day === today}
            past={day < today}
            selected={day === selected}
            count={count}
            weekday={weekdayText(day)}
            number={dayNumberText(day)}
            label={dayLabel(day, count)}
            onSelectDay={onSelectDay}
          />
        );
      })}
      <IconButton
        glyph={GLYPHS.chevronRight}
        size={ARROW_SIZE}
        iconSize={SIZES.icon}
        label={t('mobile.server.routines.nextWeek')}
        onPress={() => move(DAY_STRIP_LENGTH)}
      />
    </HStack>
  );
}

/**
 * Days are compared with === and <, so a CalendarDay must be a value whose order is the order in
 * time.
 */
type DayCellProps = {
  day: CalendarDay;
  today: boolean;
  past: boolean;
  selected: boolean;
  count: number;
  weekday: string;
  number: string;
  label: string;
  onSelectDay: (day: CalendarDay) => void;
};

/**
 * Memo compares the props one by one. It spares the cells a render only if the parent keeps the
 * same onSelectDay; a new function on each render would draw all seven again.
 */
const DayCell = memo(function DayCell({
  day,
  today,
  past,
  selected,
  count,
  weekday,
  number,
  label,
  onSelectDay,
}: DayCellProps) {
  const styles = useStyles();
  // Today overrides this tone with the accent, while being selected changes the weight but not the
  // tone. A past day that is selected is thus strong and still dim.
  const tone = past ? 'text3' : 'text';
  // The dot is laid out for a day without runs too, just without a fill, so the numbers stay on
  // one height.
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ selected }}
      onPress={() => onSelectDay(day)}
      style={[styles.cell, selected && styles.selected]}
    >
      <FittingText variant="meta" tone="text3">
        {weekday}
      </FittingText>
      <FittingText
        variant={today || selected ? 'bodyStrong' : 'body'}
        tone={today ? 'accentText' : tone}
      >
        {number}
      </FittingText>
      <View style={[styles.dot, count > 0 && styles.filled]} />
    </Press>
  );
});
