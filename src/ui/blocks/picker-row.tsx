import { type ReactNode, useState } from 'react';
import { haptics } from '#/shared/lib/haptics';
import { useDisabled } from '../primitives/fieldset';
import { useLargeText } from '../primitives/large-text';
import { Row } from './list';
import { ActionSheet } from './sheet';
import { shortLabel } from './short-label';

export type PickerValue = string | number | boolean;
export type PickerOption<Value> = {
  value: Value;
  label: string;
  disabled?: boolean;
  /** Of a label in another language than the app's. */
  lang?: string;
};

export type PickerRowProps<Value> = {
  title: string;
  subtitle?: string;
  /** One that no option has shows as nothing chosen. */
  value: Value;
  options: readonly PickerOption<Value>[];
  /** Above the options, where the row's title says too little. */
  sheetTitle?: string;
  disabled?: boolean;
  leading?: ReactNode;
  /** Only for another value than the current one. */
  onChange: (value: Value) => void;
};

/** A row that shows the current choice and opens a sheet with the options. */
export function PickerRow<Value extends PickerValue>({
  title,
  subtitle,
  value,
  options,
  sheetTitle = title,
  disabled,
  leading,
  onChange,
}: PickerRowProps<Value>) {
  const isOff = useDisabled(disabled);
  const [isOpen, setOpen] = useState(false);
  const current = options.find((option) => option.value === value);
  // Large text leaves it no room beside the title.
  const isBelow = useLargeText() && !subtitle;
  const choose = (key: string) => {
    const chosen = options.find((option) => String(option.value) === key);
    if (!chosen || chosen.value === value) return;
    haptics.selection();
    onChange(chosen.value);
  };
  return (
    <>
      <Row
        title={title}
        subtitle={isBelow ? current?.label : subtitle}
        wrap
        leading={leading}
        meta={isBelow ? undefined : current && shortLabel(current.label)}
        chevron
        disabled={isOff}
        accessibilityLabel={current ? `${title}, ${current.label}` : title}
        accessibilityHint={subtitle}
        onPress={() => {
          haptics.selection();
          setOpen(true);
        }}
      />
      <ActionSheet
        visible={isOpen}
        title={sheetTitle}
        actions={options.map((option) => ({
          key: String(option.value),
          label: option.label,
          // The server may go away meanwhile, and come back.
          disabled: isOff || option.disabled,
          selected: option.value === value,
          lang: option.lang,
        }))}
        onClose={() => setOpen(false)}
        onSelect={choose}
      />
    </>
  );
}
