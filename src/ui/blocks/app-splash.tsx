/*
 * Covers its parent during start-up with the app mark, the name, a tagline and a progress bar,
 * then fades out. Three shared values carry the motion: effects write them when props change, and
 * animated styles turn them into opacity or width. The entrance and the bar start on mounting,
 * while the exit waits for `leaving` and ends with a delayed `onGone`. With reduced motion the
 * values are set without a timing animation, but the order of events stays the same.
 */
import { useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import Animated, {
  Easing,
  interpolate,
  useAnimatedStyle,
  useSharedValue,
  withTiming,
} from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import { useText } from '#/i18n/text-bundle';
import appMark from '../../../assets/icons/app-mark.png';
import { useReducedMotion } from '../motion-preferences';
import { Text } from '../primitives/text';
import { themedStyles } from '../theme';

/**
 * The keys are the scheme names that `themedStyles` hands over. The glow entries are opacities for
 * the one `GLOW` colour, not colours themselves.
 */
const PALETTES = {
  dark: {
    background: '#08091c',
    title: '#f4ecd8',
    accent: '#9b87f5',
    innerGlow: 0.16,
    outerGlow: 0.09,
    track: 'rgba(244, 236, 216, 0.14)',
  },
  light: {
    background: '#f7f9fc',
    title: '#071522',
    accent: '#0950c5',
    innerGlow: 0.14,
    outerGlow: 0.08,
    track: 'rgba(7, 21, 34, 0.1)',
  },
};
const GLOW = '#6960f1';

/**
 * Slower than the other two, and eased out: the value passes 0.3 after about 47 of the 420 ms, so
 * the texts follow the glow almost at once.
 */
const INTRO = { duration: 420, easing: Easing.out(Easing.cubic) };
const FILL = { duration: 220, easing: Easing.out(Easing.quad) };
const EXIT = { duration: 220, easing: Easing.out(Easing.quad) };
/**
 * Must stay longer than `EXIT.duration`: 240 against 220 ms leaves 20 ms for the last frames, so
 * the caller doesn't remove a splash that is still half visible.
 */
const GONE_AFTER_MS = 240;
/** How far the entrance has gone when the texts begin to show. */
const TEXTS_FROM = 0.3;
/** A bar with nothing in it looks broken. */
const LEAST_FILL = 0.06;

const useStyles = themedStyles((_, scheme) => {
  const palette = PALETTES[scheme];
  // Half the size as radius makes the square round, so 340 gets a radius of 170. There are no
  // offsets: the centring of the `glow` parent places both circles on the same middle, although
  // they are absolute.
  const circle = (size: number, opacity: number) =>
    ({
      position: 'absolute',
      width: size,
      height: size,
      borderRadius: size / 2,
      backgroundColor: GLOW,
      opacity,
    }) as const;
  return StyleSheet.create({
    splash: { ...StyleSheet.absoluteFill, zIndex: 10, backgroundColor: palette.background },
    centre: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    glow: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
    outerGlow: circle(340, palette.outerGlow),
    innerGlow: circle(230, palette.innerGlow),
    mark: { width: 160, height: 160 },
    texts: {
      position: 'absolute',
      top: '50%',
      left: 0,
      right: 0,
      marginTop: 108,
      paddingHorizontal: 40,
      alignItems: 'center',
      gap: 10,
    },
    title: { color: palette.title },
    accent: { color: palette.accent },
    underline: {
      width: 36,
      height: 3,
      marginTop: 6,
      borderRadius: 2,
      backgroundColor: palette.accent,
    },
    bar: { position: 'absolute', bottom: 0, left: 0, right: 0, paddingHorizontal: 40 },
    track: { height: 3, borderRadius: 2, backgroundColor: palette.track, overflow: 'hidden' },
    fill: { height: 3, borderRadius: 2, backgroundColor: palette.accent },
  });
});

export type AppSplashProps = {
  /** The share of the start-up work that is done, from 0 to 1. */
  progress: number;
  /** Called on every layout; the first one says that the splash is on the screen. */
  onShown?: () => void;
  /** The splash fades out, and touches pass through it. */
  leaving?: boolean;
  /**
   * Called once the fade is over. Keep the function stable while `leaving` is set: a new one
   * reruns the exit effect and starts the wait again.
   */
  onGone?: () => void;
};

/** Lies over everything while the app starts; its caller takes it away once it is gone. */
export function AppSplash({ progress, onShown, leaving = false, onGone }: AppSplashProps) {
  const { t } = useText();
  const styles = useStyles();
  const { bottom } = useSafeAreaInsets();
  const still = useReducedMotion();
  // With reduced motion the glow begins at its end value, so the first frame is already complete
  // and the entrance effect has nothing to do.
  const intro = useSharedValue(still ? 1 : 0);
  const fill = useSharedValue(0);
  const cover = useSharedValue(1);

  useEffect(() => {
    if (!still) intro.set(withTiming(1, INTRO));
  }, [still, intro]);

  useEffect(() => {
    // Keeps the bar between its least fill and full: 0 becomes 0.06, 0.5 stays, and 1.2 becomes 1.
    const share = Math.min(1, Math.max(LEAST_FILL, progress));
    // A new timing starts from wherever the bar is now, so a step that arrives during the last
    // animation glides on instead of jumping back.
    fill.set(still ? share : withTiming(share, FILL));
  }, [still, fill, progress]);

  useEffect(() => {
    if (!leaving) return;
    cover.set(still ? 0 : withTiming(0, EXIT));
    // Even without motion this goes through a timer of 0 ms, so `onGone` is not called from within
    // the effect itself.
    const timer = setTimeout(() => onGone?.(), still ? 0 : GONE_AFTER_MS);
    // Unmounting before the time is up cancels the call, so the caller hears nothing from a splash
    // it has already removed.
    return () => clearTimeout(timer);
  }, [still, cover, leaving, onGone]);

  const covering = useAnimatedStyle(() => ({ opacity: cover.get() }));
  const glowing = useAnimatedStyle(() => ({ opacity: intro.get() }));
  // Maps the later part of the entrance to the full opacity range: at 0.3 the texts are invisible,
  // at 0.65 half visible, at 1 solid. The clamp holds them at 0 before that.
  const appearing = useAnimatedStyle(() => ({
    opacity: still ? 1 : interpolate(intro.get(), [TEXTS_FROM, 1], [0, 1], 'clamp'),
  }));
  // The width is a whole percentage of the track, so 0.06 gives 6% and 0.333 gives 33%.
  const filling = useAnimatedStyle(() => ({ width: `${Math.round(fill.get() * 100)}%` }));

  return (
    <Animated.View
      accessible
      accessibilityRole="progressbar"
      accessibilityLabel={t('mobile.start.splash.loading')}
      onLayout={onShown}
      pointerEvents={leaving ? 'none' : 'auto'}
      style={[styles.splash, covering]}
    >
      <View pointerEvents="none" style={styles.centre}>
        <Animated.View style={[styles.glow, glowing]}>
          <View style={styles.outerGlow} />
          <View style={styles.innerGlow} />
        </Animated.View>
        <Image
          source={appMark}
          resizeMode="contain"
          accessibilityIgnoresInvertColors
          style={styles.mark}
        />
        <Animated.View style={[styles.texts, appearing]}>
          <Text variant="display" style={styles.title}>
            {VOSEL_BRAND.name}
          </Text>
          <Tagline text={t('mobile.start.splash.tagline')} />
          <View style={styles.underline} />
        </Animated.View>
      </View>
      <View style={[styles.bar, { paddingBottom: bottom + 28 }]}>
        <View style={styles.track}>
          <Animated.View style={[styles.fill, filling]} />
        </View>
      </View>
    </Animated.View>
  );
}

/** The last word stands out; a tagline without a space does as a whole. */
function Tagline({ text }: { text: string }) {
  const styles = useStyles();
  // The index just after the last space. For "Talk to agents" that is 8, so "Talk to " keeps its
  // space and "agents" gets the accent. Without a space, -1 + 1 gives 0 and the first slice is
  // empty.
  const lastWord = text.lastIndexOf(' ') + 1;
  return (
    <Text variant="title" align="center" style={styles.title}>
      {text.slice(0, lastWord)}
      <Text variant="title" style={styles.accent}>
        {text.slice(lastWord)}
      </Text>
    </Text>
  );
}
