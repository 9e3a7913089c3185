import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import type { CalendarDay } from '#/base/calendar-days';
import { clockDate, clockText } from '#/base/clock-date';
import { localDate, localDay } from '#/base/local-days';
import { useText } from '#/i18n/text-bundle';
import { DateTimePicker, standsInRow } from '#/platform/date-time-picker';
import { haptics } from '#/shared/lib/haptics';
import { useDisabled } from '../primitives/fieldset';
import { DISABLED_OPACITY } from '../primitives/press';
import { Text } from '../primitives/text';
import { themedStyles, useTheme } from '../theme';
import { RADII, SPACE } from '../tokens';
import { Row } from './list';
import { ControlRow } from './settings-rows';

type CommonProps<Value> = {
  title: string;
  subtitle?: string;
  leading?: ReactNode;
  value: Value;
  disabled?: boolean;
  /** Saved later, with the rest of a form: it has to know at once that there is something to save. */
  isDraft?: boolean;
  /** Once the user is done, unless it is a draft, and only for another value than the current one. */
  onChange: (value: Value) => void;
};

export type TimeRowProps = CommonProps<string> & {
  /** For times that people elsewhere read too; else the user's own clock. */
  is24Hour?: boolean;
};

/** A row that shows a time of day, such as "07:05", and lets the user pick another. */
export function TimeRow({ is24Hour, ...row }: TimeRowProps) {
  const { format } = useText();
  const show = (time: string) =>
    is24Hour ? time : format.date(clockDate(time), { hour: 'numeric', minute: '2-digit' });
  return (
    <PickedRow
      {...row}
      mode="time"
      is24Hour={is24Hour}
      show={show}
      read={clockDate}
      write={clockText}
    />
  );
}

export type DateRowProps = CommonProps<CalendarDay> & { min?: CalendarDay; max?: CalendarDay };

/** A row that shows a day and lets the user pick another. */
export function DateRow({ min, max, ...row }: DateRowProps) {
  const { format } = useText();
  const show = (day: CalendarDay) =>
    format.date(localDate(day), { year: 'numeric', month: 'short', day: 'numeric' });
  return (
    <PickedRow
      {...row}
      mode="date"
      earliest={min ? localDate(min) : undefined}
      latest={max ? localDate(max) : undefined}
      show={show}
      read={localDate}
      write={localDay}
    />
  );
}

type PickedRowProps = CommonProps<string> & {
  mode: 'date' | 'time';
  earliest?: Date;
  latest?: Date;
  is24Hour?: boolean;
  show: (value: string) => string;
  read: (value: string) => Date;
  write: (date: Date) => string;
};

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    value: {
      paddingHorizontal: SPACE.l,
      paddingVertical: SPACE.m,
      borderRadius: RADII.s,
      backgroundColor: colors.surface2,
    },
  }),
);

function PickedRow({
  title,
  subtitle,
  leading,
  value,
  disabled,
  isDraft,
  onChange,
  ...row
}: PickedRowProps) {
  const { show, read, write, ...picker } = row;
  const styles = useStyles();
  const { scheme, colors } = useTheme();
  const isOff = useDisabled(disabled);
  const [isOpen, setOpen] = useState(false);
  // Each turn of a wheel is a new value: only the last one is told.
  const [turned, setTurned] = useState<string | null>(null);
  const shown = show(turned ?? value);
  const pick = (picked: string) => {
    if (picked !== value) onChange(picked);
  };
  const close = (date: Date) => {
    setOpen(false);
    setTurned(null);
    pick(write(date));
  };
  const control = (
    <DateTimePicker
      {...picker}
      value={read(turned ?? value)}
      disabled={isOff}
      label={title}
      scheme={scheme}
      accent={colors.accentText}
      onTurn={(date) => (isDraft ? pick : setTurned)(write(date))}
      onClose={close}
    >
      <View style={[styles.value, isOff && { opacity: DISABLED_OPACITY }]}>
        <Text variant="rowTitle">{shown}</Text>
      </View>
    </DateTimePicker>
  );
  if (standsInRow) {
    return <ControlRow title={title} subtitle={subtitle} leading={leading} trailing={control} />;
  }
  return (
    <>
      <Row
        title={title}
        subtitle={subtitle}
        wrap
        leading={leading}
        meta={shown}
        chevron
        disabled={isOff}
        onPress={() => {
          haptics.impact('soft');
          setOpen(true);
        }}
      />
      {isOpen && control}
    </>
  );
}
