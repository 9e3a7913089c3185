/*
 * Provides two controls for question blocks: a row that is pressed to choose or answer, and a
 * select that opens a sheet with its options. They share one set of styles. Neither keeps the
 * choice itself: it comes in through the props, a press is reported through a callback, and the
 * caller has to pass the new choice back in.
 */
import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { ActionSheet } from '#/ui/blocks/sheet';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Box } from '#/ui/primitives/box';
import { Icon } from '#/ui/primitives/icon';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { RADII, SPACE } from '#/ui/tokens';

/**
 * A text with minWidth 0 may shrink below its natural width, so a long label wraps inside the row.
 * The select's value also takes the free space, which pushes the chevron to the far side.
 */
const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    option: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.m,
      minHeight: 48,
      maxWidth: '100%',
      paddingVertical: SPACE.m,
      paddingHorizontal: SPACE.l,
      borderRadius: RADII.l,
      backgroundColor: colors.surface2,
    },
    selected: { backgroundColor: colors.accentBg },
    text: { flexShrink: 1, minWidth: 0 },
    value: { flex: 1, minWidth: 0 },
  }),
);

type BlockOptionProps = {
  label: string;
  description?: string;
  /**
   * Gives way to the check mark while the option is selected.
   */
  glyph?: IconGlyph;
  /** Absent where a press answers at once. */
  selected?: boolean;
  role?: 'button' | 'checkbox' | 'tab';
  disabled: boolean;
  onPress: () => void;
};

/**
 * With selected left out, no selected or checked state is passed on for screen readers, which fits
 * a row that only triggers an answer. The description doubles as the accessibility hint.
 */
export function BlockOption({
  label,
  description,
  glyph,
  selected,
  role = 'button',
  disabled,
  onPress,
}: BlockOptionProps) {
  const styles = useStyles();
  const mark = selected ? GLYPHS.check : glyph;
  return (
    <Press
      accessibilityRole={role}
      accessibilityLabel={label}
      accessibilityHint={description}
      accessibilityState={{ selected, checked: selected, disabled }}
      disabled={disabled}
      onPress={onPress}
      style={[styles.option, selected && styles.selected]}
    >
      {mark && <Icon glyph={mark} tone={selected ? 'accentText' : 'text2'} />}
      <Box style={styles.text}>
        <Text variant="bodyStrong" tone={selected ? 'accentText' : 'text'}>
          {label}
        </Text>
        {description ? (
          <Text variant="caption" tone="text2">
            {description}
          </Text>
        ) : null}
      </Box>
    </Press>
  );
}

type BlockSelectProps = {
  label: string;
  /** What is wrong with the choice, or what helps to make it. */
  hint?: string;
  /** The chosen option, or what stands there before. */
  value: string;
  /**
   * Each text serves as both key and label in the sheet, so the options must differ from one
   * another.
   */
  options: readonly string[];
  disabled: boolean;
  onChange: (option: string) => void;
};

/** Shows one of many options, and all of them in a sheet. */
export function BlockSelect({ label, hint, value, options, disabled, onChange }: BlockSelectProps) {
  const styles = useStyles();
  // Not enough on its own to show the sheet: a select that becomes disabled while it is open hides
  // it.
  const [isOpen, setIsOpen] = useState(false);
  return (
    <>
      <Press
        accessibilityRole="button"
        accessibilityLabel={`${label}: ${value}`}
        accessibilityHint={hint}
        disabled={disabled}
        onPress={() => setIsOpen(true)}
        style={styles.option}
      >
        <Text style={styles.value}>{value}</Text>
        <Icon glyph={GLYPHS.chevronDown} tone="text2" size={16} />
      </Press>
      <ActionSheet
        title={label}
        visible={isOpen && !disabled}
        onClose={() => setIsOpen(false)}
        actions={options.map((option) => ({
          key: option,
          label: option,
          selected: option === value,
        }))}
        onSelect={onChange}
      />
    </>
  );
}
