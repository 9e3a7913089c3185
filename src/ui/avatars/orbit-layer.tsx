/*
 * Draws the rings around an avatar as two separate layers, one for the arcs behind it and one for
 * those in front. Both read a single clock, which picks a frame from the table shared by all
 * avatars, so the halves of a ring stay in step when they are given the same clock.
 */
import { useEffect, useId } from 'react';
import { StyleSheet } from 'react-native';
import Animated, {
  cancelAnimation,
  Easing,
  ReduceMotion,
  type SharedValue,
  useAnimatedProps,
  useSharedValue,
  withRepeat,
  withTiming,
} from 'react-native-reanimated';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';
import { ORBIT_CYCLE } from './engine/orbit';
import { VIEW_BOX } from './engine/quoba-frame';
import {
  NO_ARC,
  ORBIT_LAYER_SCALE,
  type OrbitRing,
  orbitFrameIndex,
  orbitFrames,
  orbitRings,
  prepareOrbitFrames,
} from './orbit-frames';

/** Each turn of the clock is one orbit. */
const TURN = {
  duration: ORBIT_CYCLE * 1000,
  easing: Easing.linear,
  // The app's own preferences have decided already.
  reduceMotion: ReduceMotion.Never,
};

/** Runs while the rings turn, and stands at 0 otherwise. */
export function useOrbitClock(active: boolean, moving: boolean): SharedValue<number> {
  const clock = useSharedValue(0);
  // The table is needed even when the rings stand still, so this depends on `active` alone.
  // Repeated calls return early.
  useEffect(() => {
    if (active) prepareOrbitFrames();
  }, [active]);
  useEffect(() => {
    // Timing runs from the current value to the cycle's end in a fixed duration, so starting
    // anywhere but 0 would change the pace.
    clock.set(0);
    if (!active || !moving) return;
    // Repeats without end or reversal. The jump from the cycle's end back to 0 doesn't show,
    // because the frame index takes the clock modulo the cycle.
    clock.set(withRepeat(withTiming(ORBIT_CYCLE, TURN), -1, false, undefined, ReduceMotion.Never));
    return () => cancelAnimation(clock);
  }, [clock, active, moving]);
  return clock;
}

export type OrbitLayerProps = {
  clock: SharedValue<number>;
  layer: 'back' | 'front';
  size: number;
};

export function OrbitLayer({ clock, layer, size }: OrbitLayerProps) {
  // The id keeps gradients of different layers apart within a document; its colons are removed
  // because the result goes into a `url(#…)` reference.
  const gradients = `orbit-${useId().replaceAll(':', '')}`;
  const side = size * ORBIT_LAYER_SCALE;
  // Negative, which centres the larger layer on the avatar: size 64 gives side 79 and edge -7.5.
  const edge = (size - side) / 2;
  const rings = orbitRings();
  return (
    <Svg
      width={side}
      height={side}
      viewBox={VIEW_BOX}
      aria-hidden
      pointerEvents="none"
      style={[styles.layer, { left: edge, top: edge }]}
    >
      <Defs>
        {rings.map(({ id, gradient: { stops, ...ends } }) => (
          <LinearGradient
            key={id}
            id={`${gradients}-${id}`}
            gradientUnits="userSpaceOnUse"
            {...ends}
          >
            {stops.map((color, place) => (
              <Stop key={place} offset={Math.min(1, place / 2)} stopColor={color} />
            ))}
          </LinearGradient>
        ))}
      </Defs>
      {rings.map((ring, index) => (
        <OrbitArcPath
          key={ring.id}
          clock={clock}
          gradientId={`${gradients}-${ring.id}`}
          index={index}
          layer={layer}
          ring={ring}
        />
      ))}
    </Svg>
  );
}

const AnimatedPath = Animated.createAnimatedComponent(Path);

type OrbitArcPathProps = Pick<OrbitLayerProps, 'clock' | 'layer'> & {
  gradientId: string;
  index: number;
  ring: OrbitRing;
};

function OrbitArcPath({ clock, gradientId, index, layer, ring }: OrbitArcPathProps) {
  const shape = useAnimatedProps(() => {
    const frames = orbitFrames.get();
    // While the table is empty, the index is a remainder by 0, hence NaN; the lookup then yields
    // undefined and the ring stays hidden.
    const arc = frames[orbitFrameIndex(clock.get(), frames.length)]?.[index] ?? NO_ARC;
    return { d: arc[layer], opacity: arc.opacity };
  });
  return (
    <AnimatedPath
      animatedProps={shape}
      fill="none"
      stroke={`url(#${gradientId})`}
      strokeWidth={ring.width}
      strokeLinecap="round"
    />
  );
}

const styles = StyleSheet.create({ layer: { position: 'absolute' } });
