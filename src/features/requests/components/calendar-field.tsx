/*
 * Draws one month as a grid with seven cells to a row and hands a pressed day to `onChange` as
 * text. The month on display is state of the component itself, held as the text of its first day,
 * while the chosen day belongs to the parent and comes back as `value`. The chevrons change only
 * the month, and a press on a day changes only the parent's value. Days stay text throughout and
 * become a date just to find the weekday and to write the heading.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import {
  addCalendarDays,
  addCalendarMonths,
  calendarDayDate,
  calendarDayOf,
  calendarMonthStart,
} from '#/base/calendar-days';
import { isDateText } from '#/contracts/values/date-time-text';
import { useText } from '#/i18n/text-bundle';
import { phoneLocale } from '#/platform/phone-locale';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { RADII, SIZES } from '#/ui/tokens';

/**
 * A seventh of the row, rounded down: seven cells make 99.9999 percent and fit, while 14.2858
 * would make 100.0006 and push the seventh cell to the next row.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    days: { flexDirection: 'row', flexWrap: 'wrap' },
    day: {
      width: '14.2857%',
      minHeight: SIZES.minTouch,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: RADII.m,
      outlineOffset: -2,
    },
    chosen: { backgroundColor: colors.accentBg },
  }),
);

type Props = {
  /** A day written YYYY-MM-DD, or anything else while none is chosen. */
  value: string;
  disabled: boolean;
  onChange: (day: string) => void;
};

/** One month to pick a day from. It opens at the chosen day, and then goes where the user leads it. */
export function CalendarField({ value, disabled, onChange }: Props) {
  const { t, format } = useText();
  const styles = useStyles();
  // Worked out on mount only, so a later `value` moves the mark but not the month on display. Text
  // that is no date opens the current month.
  const [month, setMonth] = useState(() => calendarMonthStart(isDateText(value) ? value : today()));
  // Counts the empty cells before day 1 in weeks that start on Sunday: 2025-01-01 is a Wednesday,
  // so `first` is 3. The heading is written in UTC too, and both must keep to the same zone.
  const first = new Date(calendarDayDate(month)).getUTCDay();
  // An agent may have chosen a day at the end of all years that can be written.
  const [earlier, later] = [-1, 1].map((step) => addCalendarMonths(month, step));
  return (
    <View>
      <HStack>
        <IconButton
          variant="plain"
          glyph={GLYPHS.chevronLeft}
          size={SIZES.minTouch}
          iconSize={SIZES.iconSmall}
          label={t('mobile.chat.question.previousMonth')}
          disabled={disabled || !isDateText(earlier)}
          onPress={() => earlier && setMonth(earlier)}
        />
        <Text variant="smallStrong" align="center" flex={1} accessibilityLiveRegion="polite">
          {format.date(calendarDayDate(month), { month: 'long', year: 'numeric', timeZone: 'UTC' })}
        </Text>
        <IconButton
          variant="plain"
          glyph={GLYPHS.chevronRight}
          size={SIZES.minTouch}
          iconSize={SIZES.iconSmall}
          label={t('mobile.chat.question.nextMonth')}
          disabled={disabled || !isDateText(later)}
          onPress={() => later && setMonth(later)}
        />
      </HStack>
      <View style={styles.days}>
        {Array.from({ length: first }, (_, place) => (
          <View key={place} style={styles.day} />
        ))}
        {daysOf(month).map((day) => (
          <Press
            key={day}
            accessibilityRole="button"
            accessibilityLabel={day}
            accessibilityState={{ selected: day === value, disabled }}
            disabled={disabled}
            onPress={() => onChange(day)}
            style={[styles.day, day === value && styles.chosen]}
          >
            <Text
              variant={day === value ? 'smallStrong' : 'small'}
              tone={day === value ? 'accentText' : 'text'}
            >
              {Number(day.slice(-2))}
            </Text>
          </Press>
        ))}
      </View>
    </View>
  );
}

/**
 * The day depends on the phone's time zone, since around midnight it can differ from the day in
 * UTC.
 */
const today = () => calendarDayOf(Date.now(), phoneLocale.timeZone());

function daysOf(month: string): string[] {
  const days: string[] = [];
  // `month` must be the first day of its month. For 2024-02-01 the prefix is `2024-02-`, so the
  // loop collects 29 days and ends at 2024-03-01.
  for (let day = month; day.startsWith(month.slice(0, 8)); day = addCalendarDays(day, 1)) {
    days.push(day);
  }
  return days;
}
