import { HStack } from '../primitives/box';
import { useLargeText } from '../primitives/large-text';
import { Chip } from './controls';

export type WeekChipsProps = {
  /** In the order in which they stand. */
  days: readonly number[];
  /** So short that seven fit side by side. */
  labelOf: (day: number) => string;
  /** What a screen reader says in place of the label. */
  nameOf?: (day: number) => string;
  isOn: (day: number) => boolean;
  /** Large text puts the labels on more than one line. One letter has room at any size. */
  wraps?: boolean;
  disabled?: boolean;
  onPress: (day: number) => void;
};

/** The days of a week, side by side. */
export function WeekChips({
  days,
  labelOf,
  nameOf = labelOf,
  isOn,
  wraps = true,
  disabled = false,
  onPress,
}: WeekChipsProps) {
  const isWrapped = useLargeText() && wraps;
  return (
    <HStack gap="s" wrap={isWrapped} justify={isWrapped ? 'space-between' : undefined}>
      {days.map((day) => (
        <DayChip
          key={day}
          day={day}
          label={labelOf(day)}
          name={nameOf(day)}
          on={isOn(day)}
          flex={!isWrapped}
          disabled={disabled}
          onToggle={onPress}
        />
      ))}
    </HStack>
  );
}

type DayChipProps = {
  day: number;
  label: string;
  name: string;
  on: boolean;
  flex: boolean;
  disabled: boolean;
  onToggle: (day: number) => void;
};

function DayChip({ day, label, name, on, flex, disabled, onToggle }: DayChipProps) {
  return (
    <Chip
      label={label}
      accessibilityLabel={name}
      tone={on ? 'on' : 'default'}
      flex={flex}
      disabled={disabled}
      onPress={() => onToggle(day)}
    />
  );
}
