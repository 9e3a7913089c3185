import { type ReactNode, useState } from 'react';
import type { TextInputProps } from 'react-native';
import { haptics } from '#/shared/lib/haptics';
import { useSpokenRegion } from '#/shared/lib/spoken-changes';
import { Button } from '#/ui/blocks/controls';
import { FieldInput, LITERAL_TEXT } from '#/ui/blocks/field';
import { Footnote, SectionLabel } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { useDisabled } from '#/ui/primitives/fieldset';
import { useLargeText } from '#/ui/primitives/large-text';
import { Text } from '#/ui/primitives/text';
import type { Pair } from '../model/suggested-id';

/** A text about the row at a position, counted from 1. */
type RowText = (position: number) => string;

type RepeatableProps<Item> = {
  title: string;
  footer: string;
  /** Takes the place of the footer. */
  error?: string;
  items: readonly Item[];
  maxItems: number;
  addLabel: string;
  removeLabel: RowText;
  /** Gets the whole new list. A form that replaces the list itself gives the field a new `key`. */
  onChange: (items: Item[]) => void;
};

export type ListFieldProps = RepeatableProps<string> & {
  maxLength: number;
  autoCapitalize?: TextInputProps['autoCapitalize'];
  itemLabel: RowText;
  /** The label without one. */
  itemPlaceholder?: string;
};

/** A list of texts, such as the arguments of a command. */
export function ListField({
  maxLength,
  autoCapitalize = 'none',
  itemLabel,
  itemPlaceholder,
  ...field
}: ListFieldProps) {
  return (
    <RepeatableField {...field} empty="">
      {(item, position, change) => (
        <ItemInput
          value={item}
          label={itemLabel(position)}
          placeholder={itemPlaceholder ?? itemLabel(position)}
          maxLength={maxLength}
          autoCapitalize={autoCapitalize}
          onChangeText={change}
        />
      )}
    </RepeatableField>
  );
}

export type PairFieldProps = RepeatableProps<Pair> & {
  maxKeyLength: number;
  maxValueLength: number;
  keyPlaceholder: string;
  valuePlaceholder: string;
  keyLabel: RowText;
  valueLabel: RowText;
};

/** A list of names with their values, such as the headers of a request. */
export function PairField({
  maxKeyLength,
  maxValueLength,
  keyPlaceholder,
  valuePlaceholder,
  keyLabel,
  valueLabel,
  ...field
}: PairFieldProps) {
  // Large text leaves the two no room side by side.
  const isStacked = useLargeText();
  return (
    <RepeatableField {...field} empty={{ key: '', value: '' }}>
      {(pair, position, change) => (
        <Box row={!isStacked} gap="s">
          <ItemInput
            value={pair.key}
            label={keyLabel(position)}
            placeholder={keyPlaceholder}
            maxLength={maxKeyLength}
            isShared={!isStacked}
            onChangeText={(key) => change({ ...pair, key })}
          />
          <ItemInput
            value={pair.value}
            label={valueLabel(position)}
            placeholder={valuePlaceholder}
            maxLength={maxValueLength}
            isShared={!isStacked}
            onChangeText={(value) => change({ ...pair, value })}
          />
        </Box>
      )}
    </RepeatableField>
  );
}

type RepeatableFieldProps<Item> = RepeatableProps<Item> & {
  /** What is added. */
  empty: Item;
  children: (item: Item, position: number, change: (item: Item) => void) => ReactNode;
};

function RepeatableField<Item>({
  title,
  footer,
  error,
  items,
  maxItems,
  addLabel,
  removeLabel,
  onChange,
  empty,
  children,
}: RepeatableFieldProps<Item>) {
  const isOff = useDisabled();
  const rows = useRowKeys(items.length);
  useSpokenRegion(error);
  return (
    <>
      <SectionLabel title={title} />
      <Box gap="s" px="gutter" pb="s">
        {items.map((item, index) => (
          <Box key={rows.keys[index]} row align="center" gap="xs">
            <Box flex={1} style={{ minWidth: 0 }}>
              {children(item, index + 1, (next) => onChange(items.with(index, next)))}
            </Box>
            <IconButton
              variant="plain"
              glyph={GLYPHS.xmark}
              label={removeLabel(index + 1)}
              disabled={isOff}
              onPress={() => {
                haptics.selection();
                rows.remove(index);
                onChange(items.filter((_, other) => other !== index));
              }}
            />
          </Box>
        ))}
        <Box align="flex-start">
          <Button
            glyph={GLYPHS.plus}
            label={addLabel}
            disabled={isOff || items.length >= maxItems}
            onPress={() => onChange([...items, empty])}
          />
        </Box>
      </Box>
      {error ? (
        <Box px="xxl" pb="xs">
          <Text variant="caption" tone="bad" accessibilityLiveRegion="polite">
            {error}
          </Text>
        </Box>
      ) : (
        <Footnote>{footer}</Footnote>
      )}
    </>
  );
}

type ItemInputProps = TextInputProps & {
  label: string;
  /** Another input stands beside it. */
  isShared?: boolean;
};

function ItemInput({ label, isShared, ...input }: ItemInputProps) {
  return (
    <FieldInput
      accessibilityLabel={label}
      {...LITERAL_TEXT}
      style={isShared && { flex: 1, minWidth: 0 }}
      {...input}
    />
  );
}

type RowKeys = { keys: readonly number[]; next: number };

/** A row that is new, wherever it comes from, gets a key that no row had before. */
function keysFor({ keys, next }: RowKeys, count: number): RowKeys {
  const missing = Math.max(0, count - keys.length);
  const added = Array.from({ length: missing }, (_, index) => next + index);
  return { keys: [...keys.slice(0, count), ...added], next: next + missing };
}

/** A key for each row, which goes with it: what is typed in a row stays there when another one goes. */
function useRowKeys(count: number) {
  const [held, setHeld] = useState<RowKeys>(() => keysFor({ keys: [], next: 0 }, count));
  const current = held.keys.length === count ? held : keysFor(held, count);
  if (current !== held) setHeld(current);
  return {
    keys: current.keys,
    remove: (index: number) =>
      setHeld(({ keys, next }) => ({ keys: keys.filter((_, other) => other !== index), next })),
  };
}
