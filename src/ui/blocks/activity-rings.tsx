/*
 * Draws nested progress rings with a matching legend and the panel that holds both. A ring and its
 * legend entry share a colour by having the same tone. Each ring is a faint full track with an arc
 * on top, and the arc grows by shifting a dash along the circle. With reduced motion the arcs take
 * their final length at once. The panel changes from a row to a column for large text.
 */
import { memo, type ReactNode, useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, {
  ReduceMotion,
  useAnimatedProps,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import Svg, { Circle } from 'react-native-svg';
import { useReducedMotion } from '../motion-preferences';
import { useLargeText } from '../primitives/large-text';
import { OptionalPress } from '../primitives/press';
import { Text } from '../primitives/text';
import { themedStyles, useColors } from '../theme';
import { type ColorSet, RADII, SIZES, SPACE, TINTS } from '../tokens';

const TRACK_OPACITY = 0.18;
/**
 * A damping ratio of 1 lets the arc settle without swinging past its value.
 */
const GROWTH = { duration: 900, dampingRatio: 1, reduceMotion: ReduceMotion.System };
/** Below this an arc is only its round end, which would show as a dot. */
const SMALLEST_ARC = 0.001;

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    drawing: { transform: [{ rotate: '-90deg' }] },
    legend: { flexDirection: 'row', alignItems: 'flex-start', gap: SPACE.m },
    dot: { width: 8, height: 8, marginTop: 5, borderRadius: RADII.pill },
    legendText: { flex: 1, minWidth: 0 },
    legendValue: { marginTop: 1 },
    panel: {
      flexDirection: 'row',
      alignItems: 'center',
      gap: SPACE.xxl,
      marginHorizontal: SPACE.gutter,
      marginBottom: SPACE.s,
      padding: SPACE.xl,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      borderRadius: RADII.xl,
      backgroundColor: colors.surface,
    },
    panelStacked: { flexDirection: 'column' },
    entries: { flex: 1, minWidth: 0, gap: SPACE.ml },
    entriesStacked: { alignSelf: 'stretch', gap: SPACE.ml },
  }),
);

export type RingTone = 'ok' | 'warm' | 'accent';

function ringColor(tone: RingTone, colors: ColorSet): string {
  if (tone === 'ok') return colors.ok;
  // Anything other than ok and warm falls through to the accent colour.
  return tone === 'warm' ? TINTS[2] : colors.accentText;
}

export type ActivityRing = {
  /**
   * Has to be unique among the rings; it identifies both the track and the arc.
   */
  key: string;
  tone: RingTone;
  /** The share of the circle, from 0 to 1; null draws the track alone. */
  progress: number | null;
};

export type ActivityRingsProps = {
  /** The outermost first. */
  rings: readonly ActivityRing[];
  size?: number;
  strokeWidth?: number;
  gap?: number;
};

/** Progress rings inside each other, growing clockwise from the top. */
export const ActivityRings = memo(function ActivityRings({
  rings,
  size = 116,
  strokeWidth = 13,
  gap = 3,
}: ActivityRingsProps) {
  const colors = useColors();
  const styles = useStyles();
  const reduced = useReducedMotion();
  const center = size / 2;
  // With the defaults the centre is 58 and the radii are 51.5, 35.5, 19.5 and 3.5. The fourth is
  // not above half the stroke, 6.5, so it is dropped: its stroke would cover the centre. Rings
  // that do not fit vanish without a notice, from the inside outwards.
  const circles = rings
    .map(({ key, tone, progress }, position) => ({
      key,
      progress,
      color: ringColor(tone, colors),
      radius: center - strokeWidth / 2 - position * (strokeWidth + gap),
    }))
    .filter(({ radius }) => radius > strokeWidth / 2);
  // The drawing is hidden from screen readers, so the values have to be given in text elsewhere. A
  // circle's stroke begins at three o'clock; the quarter turn back in the drawing style moves that
  // to the top. All tracks are drawn before the first arc, so no track covers one.
  return (
    <View aria-hidden style={{ width: size, height: size }}>
      <Svg width={size} height={size} style={styles.drawing}>
        {circles.map(({ key, color, radius }) => (
          <Circle
            key={`${key}-track`}
            cx={center}
            cy={center}
            r={radius}
            fill="none"
            stroke={color}
            strokeWidth={strokeWidth}
            strokeOpacity={TRACK_OPACITY}
          />
        ))}
        {circles.map(
          ({ key, color, radius, progress }) =>
            progress !== null && (
              <RingArc
                key={key}
                center={center}
                radius={radius}
                strokeWidth={strokeWidth}
                color={color}
                progress={progress}
                reduced={reduced}
              />
            ),
        )}
      </Svg>
    </View>
  );
});

const AnimatedCircle = Animated.createAnimatedComponent(Circle);

type RingArcProps = {
  center: number;
  radius: number;
  strokeWidth: number;
  color: string;
  progress: number;
  reduced: boolean;
};

const RingArc = memo(function RingArc({
  center,
  radius,
  strokeWidth,
  color,
  progress,
  reduced,
}: RingArcProps) {
  // Starts at the final share under reduced motion, otherwise at 0, so that the arc grows when it
  // first appears.
  const share = useSharedValue(reduced ? progress : 0);
  useEffect(() => {
    // A later change of progress springs from the share shown at that moment, not from 0 again.
    share.set(reduced ? progress : withSpring(progress, GROWTH));
  }, [share, progress, reduced]);

  // For a radius of 51.5 this is about 323.6. A share of 0.25 then gives an offset of about 242.7,
  // which leaves a visible arc of 80.9.
  const circumference = 2 * Math.PI * radius;
  const arc = useAnimatedProps(() => {
    // Progress outside 0 to 1 is drawn as an empty or a full ring; without the limit the dash
    // would shift too far.
    const visible = Math.min(1, Math.max(0, share.get()));
    return {
      strokeDashoffset: circumference * (1 - visible),
      strokeOpacity: visible > SMALLEST_ARC ? 1 : 0,
    };
  });
  // Dash and gap are each one circumference long, so the offset uncovers a single arc and no
  // second dash comes into view.
  return (
    <AnimatedCircle
      animatedProps={arc}
      cx={center}
      cy={center}
      r={radius}
      fill="none"
      stroke={color}
      strokeWidth={strokeWidth}
      strokeLinecap="round"
      strokeDasharray={[circumference, circumference]}
    />
  );
});

export type RingLegendItemProps = {
  tone: RingTone;
  label: string;
  value: string;
  /**
   * Missing or empty, it takes up no line in the entry.
   */
  detail?: string;
  onPress?: () => void;
  accessibilityLabel?: string;
  accessibilityHint?: string;
};

/**
 * The accessibility label and hint are collected in the rest props and go to the pressable
 * wrapper, not to the texts. Label and detail are cut after two lines each.
 */
export const RingLegendItem = memo(function RingLegendItem({
  tone,
  label,
  value,
  detail,
  onPress,
  ...spoken
}: RingLegendItemProps) {
  const styles = useStyles();
  const colors = useColors();
  return (
    <OptionalPress
      {...spoken}
      hitSlop={{ top: 2, bottom: 2 }}
      onPress={onPress}
      style={styles.legend}
    >
      <View style={[styles.dot, { backgroundColor: ringColor(tone, colors) }]} />
      <View style={styles.legendText}>
        <Text variant="meta" tone="text2" numberOfLines={2}>
          {label}
        </Text>
        <Text variant="statSmall" style={styles.legendValue}>
          {value}
        </Text>
        {detail ? (
          <Text variant="meta" tone="text3" numberOfLines={2}>
            {detail}
          </Text>
        ) : null}
      </View>
    </OptionalPress>
  );
});

export type RingsPanelProps = {
  rings: ReactNode;
  /** The legend entries. */
  children?: ReactNode;
};

/** The rings beside their legend, or above it when the user's text is large. */
export function RingsPanel({ rings, children }: RingsPanelProps) {
  const styles = useStyles();
  // In a row the entries take the width the rings leave over; in a column they stretch across the
  // panel instead, since flex would then act on the height.
  const stacked = useLargeText();
  return (
    <View style={[styles.panel, stacked && styles.panelStacked]}>
      {rings}
      <View style={stacked ? styles.entriesStacked : styles.entries}>{children}</View>
    </View>
  );
}
