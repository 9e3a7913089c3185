/*
 * Shows how things stand on a screen or in a row: loading, done, under way, empty or failed.
 * `Spinning` is the one moving part, on which both the loading block and the icon tile build. The
 * empty and the failed state share one centred frame and leave out the parts they are not given.
 * Nothing here remembers progress or retries: the caller decides by its props what is shown and
 * swaps one state for another.
 */
import { memo, type ReactNode } from 'react';
import { View, type ViewStyle } from 'react-native';
import Animated, { type CSSStyle } from 'react-native-reanimated';
import { useText } from '#/i18n/text-bundle';
import { GLYPHS } from '../icons/glyphs';
import type { IconGlyph } from '../icons/icon-glyph';
import { useReducedMotion } from '../motion-preferences';
import { Box } from '../primitives/box';
import { Icon } from '../primitives/icon';
import { Text } from '../primitives/text';
import { useColors } from '../theme';
import { type ColorToken, MOTION, SIZES } from '../tokens';
import { Button } from './controls';
import { usePrimitiveStyles } from './primitive-styles';

/**
 * One full turn at an even speed. 0 and 360 degrees look alike and the timing is linear, so no
 * jump or slowing shows where one turn passes into the next.
 */
const TURNING: CSSStyle<ViewStyle> = {
  animationName: {
    from: { transform: [{ rotate: '0deg' }] },
    to: { transform: [{ rotate: '360deg' }] },
  },
  animationDuration: MOTION.spinnerMs,
  animationTimingFunction: 'linear',
  animationIterationCount: 'infinite',
};

export type SpinningProps = {
  glyph?: IconGlyph;
  tone?: ColorToken;
  size?: number;
  /** What a screen reader says, where no text beside it says what goes on. */
  label?: string;
};

/** A glyph that turns; it stands still at its angle while motion is reduced. */
export function Spinning({
  glyph = GLYPHS.spinner3,
  tone = 'accentText',
  size = SIZES.icon,
  label,
}: SpinningProps) {
  const still = useReducedMotion();
  // Without a label the view is no accessibility element and has no role, so that `Loading`, which
  // names its own box, is not announced twice. Reduced motion changes only the play state:
  // dropping `TURNING` instead would snap the glyph back upright.
  return (
    <Animated.View
      accessible={label !== undefined}
      accessibilityRole={label === undefined ? undefined : 'progressbar'}
      accessibilityLabel={label}
      style={[
        { width: size, height: size },
        TURNING,
        { animationPlayState: still ? 'paused' : 'running' },
      ]}
    >
      <Icon glyph={glyph} tone={tone} size={size} />
    </Animated.View>
  );
}

/** The block shown while a screen or section loads. */
export function Loading({ label }: { label?: string }) {
  // Only a missing label falls back to the general wording; an empty string is passed on as it is.
  const { t } = useText();
  return (
    <Box
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={label ?? t('common.loading')}
      align="center"
      justify="center"
      gap="m"
      py="huge"
    >
      <Spinning size={SIZES.iconXL} />
    </Box>
  );
}

/**
 * `satisfies` checks that each value is a colour token and still keeps the exact keys, from which
 * `IconTileTone` is derived. A tone added here is thus accepted by the tile at once.
 */
const ICON_TILE_TONES = {
  default: 'accentText',
  ok: 'ok',
  bad: 'bad',
  run: 'accentText',
  warn: 'warn',
} as const satisfies Record<string, ColorToken>;

export type IconTileTone = keyof typeof ICON_TILE_TONES;

export type IconTileProps = {
  glyph: IconGlyph;
  tone?: IconTileTone;
  /** Work is under way. */
  spinning?: boolean;
};

/** The glyph column at the start of a row. */
export const IconTile = memo(function IconTile({
  glyph,
  tone = 'default',
  spinning,
}: IconTileProps) {
  const styles = usePrimitiveStyles();
  // Both components take the same three props, so one element below serves either. When `spinning`
  // changes, React sees another component type and mounts the glyph anew, so a turn begins at 0
  // degrees.
  const Glyph = spinning ? Spinning : Icon;
  return (
    <View style={styles.iconColumn}>
      <Glyph glyph={glyph} tone={ICON_TILE_TONES[tone]} size={SIZES.iconRow} />
    </View>
  );
});

export function DoneMark() {
  return <Icon glyph={GLYPHS.checkCircle1} tone="ok" />;
}

export type ProgressBarProps = {
  /** The share done, from 0 to 1. */
  value: number;
  /** What a screen reader says. */
  label?: string;
  tone?: ColorToken;
  /** In place of the tone. */
  color?: string;
};

export function ProgressBar({ value, label, tone = 'accentText', color }: ProgressBarProps) {
  const styles = usePrimitiveStyles();
  const colors = useColors();
  // Keeps the fill within its bar: 1.2 becomes 1 and fills 100%, -0.1 becomes 0 and leaves it
  // empty. A share of 0.456 is drawn as 46%.
  const share = Math.min(1, Math.max(0, value));
  return (
    <View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={label}
      aria-valuemin={0}
      aria-valuemax={100}
      aria-valuenow={Math.round(value * 100)}
      style={styles.progress}
    >
      <View
        style={[
          styles.progressFill,
          { backgroundColor: color ?? colors[tone], width: `${Math.round(share * 100)}%` },
        ]}
      />
    </View>
  );
}

/**
 * The common frame of the empty and the failed state; a change of its spacing moves both.
 */
function StateBlock({ children }: { children: ReactNode }) {
  return (
    <Box align="center" p="huge" gap="m">
      {children}
    </Box>
  );
}

export type EmptyStateProps = {
  title: string;
  glyph?: IconGlyph;
  body?: string;
  /** The label of the button, which shows only together with `onAction`. */
  action?: string;
  onAction?: () => void;
};

/**
 * Only the title is sure to be shown. An empty `body` counts as none, so it leaves no blank line
 * with a gap around it, and a button without a handler is not drawn.
 */
export function EmptyState({ title, glyph, body, action, onAction }: EmptyStateProps) {
  return (
    <StateBlock>
      {glyph && <Icon glyph={glyph} tone="text3" size={SIZES.iconHero} />}
      <Text variant="rowTitle" align="center">
        {title}
      </Text>
      {body ? (
        <Text variant="small" tone="text2" align="center">
          {body}
        </Text>
      ) : null}
      {action && onAction ? <Button variant="primary" label={action} onPress={onAction} /> : null}
    </StateBlock>
  );
}

export type ErrorStateProps = {
  /** What went wrong, in the user's words. */
  message: string;
  /** The short code under which support finds the failure. */
  reference?: string;
  onRetry?: () => void;
};

/**
 * Message and reference can be selected, so that the user can copy them into a request for help.
 * The retry button depends on `onRetry` alone and stays pressable while the caller tries again,
 * unless the caller puts another state in its place.
 */
export function ErrorState({ message, reference, onRetry }: ErrorStateProps) {
  const { t } = useText();
  return (
    <StateBlock>
      <Icon glyph={GLYPHS.xmarkCircle} tone="bad" size={SIZES.iconHero} />
      <Text variant="small" tone="text2" align="center" selectable>
        {message}
      </Text>
      {reference ? (
        <Text variant="meta" tone="text3" align="center" selectable>
          {reference}
        </Text>
      ) : null}
      {onRetry && <Button label={t('common.retry')} onPress={onRetry} />}
    </StateBlock>
  );
}
