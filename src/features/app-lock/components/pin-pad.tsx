/*
 * Draws the PIN dots and the number pad, and turns touches and typed keys into the same calls. The
 * parts keep no PIN: the parent owns the entry, passes in the count of digits and canDelete, and
 * gets each digit or deletion through onDigit and onDelete. PinPad builds its rows from PinKey,
 * and PinKeySlot holds the places on both sides of the zero.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useText } from '#/i18n/text-bundle';
import { useTypedKeys } from '#/platform/typed-keys';
import { haptics } from '#/shared/lib/haptics';
import { useLasting } from '#/shared/lib/use-lasting';
import { GLYPHS } from '#/ui/icons/glyphs';
import type { IconGlyph } from '#/ui/icons/icon-glyph';
import { Icon } from '#/ui/primitives/icon';
import { DISABLED_OPACITY } from '#/ui/primitives/press';
import { PressTarget } from '#/ui/primitives/press-target';
import { Text } from '#/ui/primitives/text';
import { themedStyles } from '#/ui/theme';
import { MOTION, SPACE } from '#/ui/tokens';

const KEY_SIZE = 76;
const DOT_SIZE = 14;
/**
 * Upper limit for the dots drawn, whatever the PIN length. A length of 12 would draw 8 dots, and
 * digits after the eighth would change nothing to see.
 */
const MOST_DOTS = 8;
/**
 * Each character becomes one key. The zero is missing here because it shares the last row with the
 * two slots.
 */
const ROWS = ['123', '456', '789'];

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    pad: { gap: SPACE.m },
    row: { flexDirection: 'row', justifyContent: 'center', gap: SPACE.xxxl },
    slot: { width: KEY_SIZE, height: KEY_SIZE },
    key: {
      width: KEY_SIZE,
      height: KEY_SIZE,
      borderRadius: KEY_SIZE / 2,
      alignItems: 'center',
      justifyContent: 'center',
    },
    digitKey: { backgroundColor: colors.surface2 },
    dots: { flexDirection: 'row', justifyContent: 'center', gap: SPACE.xl },
    dot: {
      width: DOT_SIZE,
      height: DOT_SIZE,
      borderRadius: DOT_SIZE / 2,
      borderWidth: 1.5,
      borderColor: colors.text,
    },
    filledDot: { backgroundColor: colors.text },
  }),
);

/**
 * The label is all that a screen reader gets, since the dots together form one accessible image.
 */
export type PinDotsProps = { count: number; length: number; label: string };

/** How many digits have been typed, and no more than that. */
export function PinDots({ count, length, label }: PinDotsProps) {
  const styles = useStyles();
  return (
    <View accessible accessibilityRole="image" accessibilityLabel={label} style={styles.dots}>
      {Array.from({ length: Math.min(length, MOST_DOTS) }, (_, index) => (
        <View key={index} style={[styles.dot, index < count && styles.filledDot]} />
      ))}
    </View>
  );
}

export type PinKeyProps = {
  /** What a screen reader says. */
  label: string;
  /**
   * A key with a digit gets the filled background; one with a glyph alone stays plain.
   */
  digit?: string;
  glyph?: IconGlyph;
  disabled?: boolean;
  onPress: () => void;
};

export function PinKey({ label, digit, glyph, disabled = false, onPress }: PinKeyProps) {
  const styles = useStyles();
  // To check a PIN takes a moment, for which the whole pad would flicker.
  const isDimmed = useLasting(disabled, disabled ? 0 : undefined);
  return (
    <PressTarget
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityState={{ disabled }}
      disabled={disabled}
      onPress={onPress}
      style={({ pressed }) => [
        styles.key,
        digit !== undefined && styles.digitKey,
        pressed && { opacity: MOTION.pressedOpacity },
        isDimmed && { opacity: DISABLED_OPACITY },
      ]}
    >
      {digit !== undefined && (
        // The key does not grow with the text.
        <Text variant="stat" weight="500" maxFontSizeMultiplier={1.3}>
          {digit}
        </Text>
      )}
      {glyph && <Icon glyph={glyph} size={28} />}
    </PressTarget>
  );
}

/** Keeps the place of a key, with or without one. */
export function PinKeySlot({ children }: { children?: ReactNode }) {
  // The fixed size keeps the zero in the middle when there is no leading key or nothing to delete.
  return <View style={useStyles().slot}>{children}</View>;
}

export type PinPadProps = {
  /**
   * Holds for the digits and the delete key, on screen and typed. The leading key is drawn as
   * given, so its owner must disable it.
   */
  disabled: boolean;
  /** There is a digit to take back. */
  canDelete: boolean;
  /** A key of its own, beside the zero. */
  leading?: ReactNode;
  onDigit: (digit: string) => void;
  onDelete: () => void;
};

export function PinPad({ disabled, canDelete, leading, onDigit, onDelete }: PinPadProps) {
  const { t } = useText();
  const styles = useStyles();
  // Shared by touch and typed keys, so both give the same haptic tap before the parent hears of
  // the digit.
  const addDigit = (digit: string) => {
    haptics.impact('soft');
    onDigit(digit);
  };
  const removeDigit = () => {
    haptics.impact('soft');
    onDelete();
  };
  // Tells the caller whether the key was a digit, even while the pad is disabled and the digit is
  // dropped. Backspace deletes under the same condition that shows the delete key, but gives
  // false.
  const pad = useTypedKeys((key) => {
    // The key name must be exactly one digit, so names such as F1 don't match.
    const isDigit = /^[0-9]$/.test(key);
    if (disabled) return isDigit;
    if (isDigit) addDigit(key);
    if (key === 'Backspace' && canDelete) removeDigit();
    return isDigit;
  });
  // Also serves as the mapping function of Array.from, which passes an index too; it is ignored
  // here. Digits are unique within a row, so each can be its own React key.
  const digitKey = (digit: string) => (
    <PinKey
      key={digit}
      label={digit}
      digit={digit}
      disabled={disabled}
      onPress={() => addDigit(digit)}
    />
  );
  return (
    <View ref={pad} style={styles.pad}>
      {ROWS.map((row) => (
        <View key={row} style={styles.row}>
          {Array.from(row, digitKey)}
        </View>
      ))}
      <View style={styles.row}>
        <PinKeySlot>{leading}</PinKeySlot>
        {digitKey('0')}
        <PinKeySlot>
          {canDelete && (
            <PinKey
              label={t('mobile.appLock.lock.delete')}
              glyph={GLYPHS.arrowLeft}
              disabled={disabled}
              onPress={removeDigit}
            />
          )}
        </PinKeySlot>
      </View>
    </View>
  );
}
