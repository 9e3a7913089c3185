import { Children, isValidElement, type ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { GLYPHS } from '../icons/glyphs';
import { Box } from '../primitives/box';
import { useDisabled } from '../primitives/fieldset';
import { Icon } from '../primitives/icon';
import { DISABLED_OPACITY, Press } from '../primitives/press';
import { Text } from '../primitives/text';
import { themedStyles } from '../theme';
import { type ColorToken, SPACE } from '../tokens';
import { Note } from './cards';
import { Toggle } from './controls';
import { Footnote, List, SectionLabel, type SectionLabelProps } from './list';
import { usePrimitiveStyles } from './primitive-styles';

const MIN_ROW_HEIGHT = 56;
/** Some ten letters. */
const MIN_WRAPPING_TEXT = 96;

const useRowStyles = themedStyles(() =>
  StyleSheet.create({
    row: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.l,
      minHeight: MIN_ROW_HEIGHT,
      paddingHorizontal: SPACE.l,
    },
    text: {
      flex: 1,
      minWidth: 0,
      alignSelf: 'stretch',
      justifyContent: 'center',
      paddingVertical: 11,
    },
    // Takes the space around the texts too, for the finger and for the keyboard's ring.
    press: { marginHorizontal: -SPACE.m, paddingHorizontal: SPACE.m },
    off: { opacity: DISABLED_OPACITY },
    right: { flexDirection: 'row', alignItems: 'center', gap: SPACE.s, flexShrink: 0 },
    // A wide control goes below texts that it would leave no room.
    wrapping: { flexWrap: 'wrap', alignContent: 'center', rowGap: 0, paddingVertical: 5 },
    wrappingText: { minWidth: MIN_WRAPPING_TEXT, paddingVertical: 6 },
    wrappingRight: { maxWidth: '100%', marginLeft: 'auto', paddingVertical: 6 },
  }),
);

export type ControlRowProps = {
  title: string;
  subtitle?: string;
  subtitleTone?: ColorToken;
  /** The subtitle takes so many lines at most. */
  subtitleLines?: number;
  /** What is wrong with it, below the subtitle. */
  error?: string;
  leading?: ReactNode;
  trailing?: ReactNode;
  /** What is trailing is wide, and goes below the texts where both don't fit. */
  wraps?: boolean;
  selected?: boolean;
  /** In place of its texts, for what a press does. */
  accessibilityLabel?: string;
  accessibilityHint?: string;
  onPress?: () => void;
  onLongPress?: () => void;
  disabled?: boolean;
};

/** A settings row that only its text area presses, so that the controls beside it take their own touches. */
export function ControlRow({
  title,
  subtitle,
  subtitleTone = 'text2',
  subtitleLines,
  error,
  leading,
  trailing,
  wraps = false,
  selected,
  accessibilityLabel,
  accessibilityHint,
  onPress,
  onLongPress,
  disabled = false,
}: ControlRowProps) {
  const styles = useRowStyles();
  const { rowSub, rowPress } = usePrimitiveStyles();
  const texts = (
    <>
      {/* Names in every script begin at the same edge. */}
      <Text variant="rowTitle" align="left">
        {title}
      </Text>
      {subtitle ? (
        <Text
          variant="caption"
          tone={subtitleTone}
          align="left"
          numberOfLines={subtitleLines}
          style={rowSub}
        >
          {subtitle}
        </Text>
      ) : null}
      {error ? (
        <Text variant="caption" tone="bad" align="left" style={rowSub}>
          {error}
        </Text>
      ) : null}
    </>
  );
  return (
    <View style={[styles.row, wraps && styles.wrapping]}>
      {leading}
      {onPress ? (
        <Press
          accessibilityRole="button"
          accessibilityLabel={accessibilityLabel}
          accessibilityHint={accessibilityHint}
          accessibilityState={selected === undefined ? { disabled } : { selected, disabled }}
          disabled={disabled}
          onPress={onPress}
          onLongPress={onLongPress}
          style={[styles.text, wraps && styles.wrappingText, styles.press, rowPress]}
        >
          {texts}
        </Press>
      ) : (
        <View style={[styles.text, wraps && styles.wrappingText, disabled && styles.off]}>
          {texts}
        </View>
      )}
      {selected || trailing ? (
        <View style={[styles.right, wraps && styles.wrappingRight]}>
          {selected && <Icon glyph={GLYPHS.check} tone="accentText" />}
          {trailing}
        </View>
      ) : null}
    </View>
  );
}

export type ToggleRowProps = {
  title: string;
  subtitle?: string;
  value: boolean;
  disabled?: boolean;
  leading?: ReactNode;
  onChange: (value: boolean) => void;
};

export function ToggleRow({ title, subtitle, value, disabled, leading, onChange }: ToggleRowProps) {
  const isOff = useDisabled(disabled);
  return (
    <ControlRow
      title={title}
      subtitle={subtitle}
      leading={leading}
      disabled={isOff}
      trailing={<Toggle label={title} value={value} disabled={isOff} onChange={onChange} />}
    />
  );
}

export type ToolsSectionProps = {
  title?: string;
  right?: string;
  brand?: SectionLabelProps['brand'];
  onPressRight?: () => void;
  footer?: string;
  /** Takes the place of the footer. */
  error?: string;
  children?: ReactNode;
};

/** A titled section of rows with a note under it. */
export function ToolsSection({
  title,
  right,
  brand,
  onPressRight,
  footer,
  error,
  children,
}: ToolsSectionProps) {
  const hasContent = Children.toArray(children).some(isValidElement);
  return (
    <>
      {title ? (
        <SectionLabel title={title} right={right} brand={brand} onPressRight={onPressRight} />
      ) : (
        <Box pt="l" />
      )}
      {hasContent && <List grouped={!footer && !error}>{children}</List>}
      {error ? <Note tone="bad">{error}</Note> : null}
      {footer && !error ? <Footnote>{footer}</Footnote> : null}
    </>
  );
}
