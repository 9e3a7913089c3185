import NativePicker from '@react-native-community/datetimepicker';
import { type ReactNode, useState } from 'react';
import { Platform } from 'react-native';
import type { ColorScheme } from './color-scheme';
import { useLatestCallback } from './use-latest-callback';

export type DateTimePickerProps = {
  mode: 'date' | 'time';
  value: Date;
  earliest?: Date;
  latest?: Date;
  /** Without it, the phone's own clock. */
  is24Hour?: boolean;
  disabled?: boolean;
  /** What a screen reader says. */
  label: string;
  scheme: ColorScheme;
  accent: string;
  /** The user has turned a wheel, and goes on: `value` has to follow. */
  onTurn: (value: Date) => void;
  /** The user is done. Gives `value` as it is where nothing else was picked. */
  onClose: (value: Date) => void;
  /** What shows the value where the picker has no look of its own. */
  children?: ReactNode;
};

/** The picker is a small control that stays in its row. Elsewhere it opens over the screen when it is drawn. */
export const standsInRow = Platform.OS === 'ios';

/** The phone's own picker of a day or a time. */
export const DateTimePicker = standsInRow ? CompactPicker : PickerDialog;

function CompactPicker({ earliest, latest, is24Hour, ...picker }: DateTimePickerProps) {
  const { mode, value, disabled, label, scheme, accent, onTurn, onClose } = picker;
  return (
    <NativePicker
      mode={mode}
      display="compact"
      value={value}
      minimumDate={earliest}
      maximumDate={latest}
      // The system knows no other way to ask for 24 hours; a time has no words in it.
      locale={is24Hour && mode === 'time' ? 'en_GB' : undefined}
      disabled={disabled}
      accessibilityLabel={label}
      themeVariant={scheme}
      accentColor={accent}
      onValueChange={(_, date) => onTurn(date)}
      onDismiss={() => onClose(value)}
    />
  );
}

function PickerDialog({
  mode,
  earliest,
  latest,
  is24Hour,
  accent,
  ...picker
}: DateTimePickerProps) {
  // Anything new would open the dialog again, and take back what the user has turned it to.
  const [value] = useState(picker.value);
  const close = useLatestCallback(picker.onClose);
  const pick = useLatestCallback((_: unknown, date: Date) => close(date));
  const dismiss = useLatestCallback(() => close(value));
  return (
    <NativePicker
      mode={mode}
      value={value}
      minimumDate={earliest}
      maximumDate={latest}
      is24Hour={is24Hour}
      positiveButton={{ textColor: accent }}
      negativeButton={{ textColor: accent }}
      onValueChange={pick}
      onDismiss={dismiss}
      // Such as for an app that has just gone to the background: the next press tries again.
      onError={dismiss}
    />
  );
}
