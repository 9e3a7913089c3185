/*
 * Draws placeholder shapes, and lists made of them, whose opacity pulses while content loads. The
 * blocks share one animated value and a count of those that take part: the first to join starts
 * the pulse and the last to leave stops it. With reduced motion a block stays out of the count and
 * takes a fixed opacity instead. The list takes its line widths from a fixed table, so it looks
 * the same at each render.
 */
import { memo, useEffect } from 'react';
import { type DimensionValue, View } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  makeMutable,
  useAnimatedStyle,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import { useReduceMotion } from '#/platform/accessibility-settings';
import { MOTION, RADII, SIZES } from '../tokens';
import { ListFrame } from './list';
import { usePrimitiveStyles } from './primitive-styles';

/** One pulse for the whole app: every placeholder on screen breathes in step. */
const pulse = makeMutable<number>(MOTION.skeletonMax);
let pulsingBlocks = 0;

function joinPulse(): () => void {
  pulsingBlocks += 1;
  // Only the step from 0 to 1 starts the loop: a start for each block would restart the pulse
  // under those already shown. The loop has no end and runs back and forth, so a full breath lasts
  // twice `skeletonMs`.
  if (pulsingBlocks === 1) {
    const halfCycle = { duration: MOTION.skeletonMs, easing: Easing.inOut(Easing.ease) };
    pulse.set(withRepeat(withTiming(MOTION.skeletonMin, halfCycle), -1, true));
  }
  return () => {
    pulsingBlocks -= 1;
    // Of three blocks, the first two to leave only bring the count to 2 and 1; the third stops the
    // loop. The value goes back to the maximum, from which the next pulse sets out.
    if (pulsingBlocks > 0) return;
    cancelAnimation(pulse);
    pulse.set(MOTION.skeletonMax);
  };
}

export type SkeletonBlockProps = {
  width?: DimensionValue;
  height?: number;
  /** A circle as wide as it is high. */
  circle?: boolean;
  radius?: number;
};

/** One placeholder shape. */
export const SkeletonBlock = memo(function SkeletonBlock({
  width = '100%',
  height = 12,
  circle,
  radius = Math.min(RADII.avatar, height / 2),
}: SkeletonBlockProps) {
  const styles = usePrimitiveStyles();
  const still = useReduceMotion();
  // What `joinPulse` returns is the cleanup of the effect, so a block leaves the count when it
  // unmounts or when motion becomes reduced. Each join has to be paired with one leave, or the
  // loop would stop too early or never.
  useEffect(() => (still ? undefined : joinPulse()), [still]);
  const breathing = useAnimatedStyle(() => ({
    opacity: still ? MOTION.skeletonStill : pulse.get(),
  }));
  return (
    <Animated.View
      style={[
        styles.skeletonBlock,
        {
          width: circle ? height : width,
          height,
          borderRadius: circle ? height / 2 : radius,
        },
        breathing,
      ]}
    />
  );
});

/** The widths of the two lines of each row. */
const ROWS = [
  { key: 'a', first: '62%', second: '38%' },
  { key: 'b', first: '48%', second: '64%' },
  { key: 'c', first: '74%', second: '45%' },
  { key: 'd', first: '55%', second: '30%' },
  { key: 'e', first: '68%', second: '52%' },
  { key: 'f', first: '42%', second: '36%' },
  { key: 'g', first: '58%', second: '60%' },
  { key: 'h', first: '50%', second: '44%' },
] as const;

type Leading = 'avatar' | 'circle' | 'icon' | 'none';

export type SkeletonProps = {
  /** At most 8. */
  rows?: number;
  leading?: Leading;
};

/** A placeholder list drawn while its rows load. */
export function Skeleton({ rows = 4, leading = 'avatar' }: SkeletonProps) {
  const styles = usePrimitiveStyles();
  return (
    <View aria-hidden>
      <ListFrame>
        {ROWS.slice(0, rows).map(({ key, first, second }, position) => (
          <View key={key} style={[styles.row, position > 0 && styles.skeletonBorder]}>
            <LeadingShape shape={leading} />
            <View style={[styles.rowText, styles.skeletonText]}>
              <SkeletonBlock width={first} height={12} />
              <SkeletonBlock width={second} height={10} />
            </View>
          </View>
        ))}
      </ListFrame>
    </View>
  );
}

function LeadingShape({ shape }: { shape: Leading }) {
  const styles = usePrimitiveStyles();
  // An avatar is a square with the default rounded corners; the circle has the same size, but half
  // its height as radius.
  if (shape === 'avatar') return <SkeletonBlock width={SIZES.avatar} height={SIZES.avatar} />;
  if (shape === 'circle') return <SkeletonBlock circle height={SIZES.avatar} />;
  if (shape !== 'icon') return null;
  return (
    <View style={styles.iconColumn}>
      <SkeletonBlock width={SIZES.iconRow} height={SIZES.iconRow} radius={RADII.s} />
    </View>
  );
}
