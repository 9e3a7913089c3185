import { useEffect, useRef } from 'react';
import { StyleSheet, View } from 'react-native';
import Animated, { useAnimatedStyle, useSharedValue, withTiming } from 'react-native-reanimated';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { themedStyles } from '../theme';
import { RADII, SIZES } from '../tokens';
import type { PullToRefreshProps } from './pull-to-refresh';
import { Spinning } from './states';

const HIDDEN = -SIZES.iconButton - 4;
const RESTING = 14;
/** The finger moves this much further than the sign that it pulls. */
const RESISTANCE = 2.5;
/** A finger that moves less has only tapped. */
const TAP_PX = 10;

const useStyles = themedStyles((colors) =>
  StyleSheet.create({
    frame: { overflow: 'hidden' },
    sign: {
      position: 'absolute',
      top: 0,
      alignSelf: 'center',
      width: SIZES.iconButton,
      height: SIZES.iconButton,
      alignItems: 'center',
      justifyContent: 'center',
      borderRadius: RADII.pill,
      borderWidth: SIZES.hairline,
      borderColor: colors.border,
      backgroundColor: colors.surface,
    },
  }),
);

/** A browser has no such gesture for a part of a page: here a finger pulls the sign out. */
export function PullToRefresh({ refreshing, onRefresh, children, style }: PullToRefreshProps) {
  const styles = useStyles();
  const frame = useRef<View>(null);
  const place = useSharedValue(HIDDEN);

  useEffect(() => {
    place.set(withTiming(refreshing ? RESTING : HIDDEN));
  }, [refreshing, place]);

  // What is drawn anew while the finger pulls must not let it go.
  const mayPull = useLatestCallback(() => !refreshing);
  const refresh = useLatestCallback(() => onRefresh?.());
  useEffect(() => {
    const element = frame.current as unknown as HTMLElement;
    let startedAt: number | undefined;
    let pulled = HIDDEN;
    let isTap = true;
    const start = ({ touches }: TouchEvent) => {
      const atTop = element.firstElementChild?.scrollTop === 0;
      startedAt = atTop && mayPull() ? touches[0]?.clientY : undefined;
      pulled = HIDDEN;
      isTap = true;
    };
    const move = ({ touches }: TouchEvent) => {
      if (startedAt === undefined || !touches[0]) return;
      const distance = Math.max(0, touches[0].clientY - startedAt);
      if (isTap && distance > TAP_PX) {
        isTap = false;
        // Scrolling ends a press, but a list that is at its top does not scroll.
        element.firstElementChild?.dispatchEvent(new Event('scroll'));
      }
      pulled = Math.min(RESTING * 2, HIDDEN + distance / RESISTANCE);
      place.set(pulled);
    };
    const letGo = () => {
      if (startedAt !== undefined) place.set(withTiming(HIDDEN));
      startedAt = undefined;
    };
    const end = () => {
      const farEnough = startedAt !== undefined && pulled >= RESTING;
      letGo();
      if (farEnough) refresh();
    };
    element.addEventListener('touchstart', start, { passive: true });
    element.addEventListener('touchmove', move, { passive: true });
    element.addEventListener('touchend', end);
    element.addEventListener('touchcancel', letGo);
    return () => {
      element.removeEventListener('touchstart', start);
      element.removeEventListener('touchmove', move);
      element.removeEventListener('touchend', end);
      element.removeEventListener('touchcancel', letGo);
    };
  }, [place]);

  const sign = useAnimatedStyle(() => ({ transform: [{ translateY: place.get() }] }));
  return (
    <View ref={frame} style={[style, styles.frame]}>
      {children}
      <Animated.View aria-hidden pointerEvents="none" style={[styles.sign, sign]}>
        <Spinning />
      </Animated.View>
    </View>
  );
}
