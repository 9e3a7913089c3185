/*
 * Draws a button that tells a short press from a hold and fills up while it is held. Pressing down
 * clears `wasHeld` and starts the fill; holding for `holdMs` sets it and calls `onHold`; a press
 * reported after that is dropped. The fill and the long press share `holdMs`, so the button is
 * full when the hold counts. Without `onHold` there is no fill, and each press goes to `onPress`.
 */
import { useRef, useState } from 'react';
import { StyleSheet, type ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import type { UiActionStyle } from '#/contracts/question-blocks/ui-block-spec';
import { haptics } from '#/shared/lib/haptics';
import { Press } from '#/ui/primitives/press';
import { Text } from '#/ui/primitives/text';
import { themedStyles, useColors } from '#/ui/theme';
import { type ColorToken, RADII, SPACE } from '#/ui/tokens';

const QUIET = ['surface2', 'text'] as const;
/**
 * The first colour is the background; the second colours both the label and the fill that grows
 * over it.
 */
const LOOKS: Record<UiActionStyle, readonly [fill: ColorToken, tone: ColorToken]> = {
  danger: ['badBg', 'bad'],
  primary: ['accent', 'onAccent'],
  secondary: QUIET,
  ghost: QUIET,
};

/**
 * `overflow: 'hidden'` keeps the growing fill inside the rounded corners.
 */
const useStyles = themedStyles(() =>
  StyleSheet.create({
    button: {
      minHeight: 48,
      alignItems: 'center',
      justifyContent: 'center',
      paddingVertical: SPACE.m,
      paddingHorizontal: SPACE.gutter,
      borderRadius: RADII.l,
      overflow: 'hidden',
    },
    held: { position: 'absolute', top: 0, bottom: 0, left: 0, opacity: 0.2 },
  }),
);

/**
 * The full width outside the keyframes is what remains when the animation ends, so the button
 * stays full while the finger is still down. With 1000 ms it is half full after 500.
 */
const filling = (durationMs: number): CSSStyle<ViewStyle> => ({
  width: '100%',
  animationName: { from: { width: '0%' }, to: { width: '100%' } },
  animationDuration: durationMs,
  animationTimingFunction: 'linear',
});

type Props = {
  label: string;
  look?: UiActionStyle;
  hint?: string;
  holdMs: number;
  disabled: boolean;
  onPress: () => void;
  /** Fills the button while it is held down. A phone drops the press that ends a long one, if this is given. */
  onHold?: () => void;
};

/** Answers to a press, and where it matters, to a longer one at once. */
export function HoldButton({
  label,
  look = 'secondary',
  hint,
  holdMs,
  disabled,
  onPress,
  onHold,
}: Props) {
  const styles = useStyles();
  const colors = useColors();
  const [fill, tone] = LOOKS[look];
  // A ref, because the handlers must see the change at once and nothing drawn depends on it.
  const wasHeld = useRef(false);
  const [isDown, setIsDown] = useState(false);
  // Stays undefined without `onHold`, which turns off both the long press and the fill.
  const hold =
    onHold &&
    (() => {
      wasHeld.current = true;
      haptics.longPress();
      onHold();
    });
  return (
    <Press
      accessibilityRole="button"
      accessibilityLabel={label}
      accessibilityHint={hint}
      disabled={disabled}
      onPressIn={() => {
        // Cleared at the start of each press; otherwise a short press after a hold would be
        // ignored.
        wasHeld.current = false;
        setIsDown(true);
      }}
      onPressOut={() => setIsDown(false)}
      delayLongPress={holdMs}
      onLongPress={hold}
      onPress={() => {
        // Keeps one hold from calling both `onHold` and `onPress` where a press is still reported
        // on release.
        if (!wasHeld.current) onPress();
      }}
      style={[styles.button, { backgroundColor: colors[fill] }]}
    >
      {isDown && hold && !disabled && (
        <Animated.View style={[styles.held, { backgroundColor: colors[tone] }, filling(holdMs)]} />
      )}
      <Text variant="button" tone={tone} align="center">
        {label}
      </Text>
    </Press>
  );
}
