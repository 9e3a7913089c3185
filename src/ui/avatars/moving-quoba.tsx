/*
 * Draws one avatar with react-native-svg from a shared frame and two shared colours. Each body,
 * eye or dot component picks its own part of the frame inside animated props, so a new frame or
 * colour reaches the shapes without a React render. React decides only the size and whether the
 * dots are mounted. A separate component draws a still body, for which React supplies the outline
 * and only the colour is animated.
 */
import { memo, useState } from 'react';
import Animated, { type DerivedValue, useAnimatedProps } from 'react-native-reanimated';
import Svg, { Circle, Path } from 'react-native-svg';
import { useAgentColorTransition } from './agent-color-glow';
import { IDENTITY } from './engine/paths';
import { EYE_COLOR, type QuobaDot, type QuobaShape, VIEW_BOX } from './engine/quoba-frame';
import type { MovingFrame } from './frame-player';

const AnimatedPath = Animated.createAnimatedComponent(Path);
const AnimatedCircle = Animated.createAnimatedComponent(Circle);

/**
 * Stands in for an eye that the frame lacks: with opacity 0 and an empty path, the mounted
 * component draws nothing.
 */
const NO_SHAPE: QuobaShape = { d: '', opacity: 0, matrix: IDENTITY };
const NO_DOT: QuobaDot = { cx: 0, cy: 0, r: 0, opacity: 0 };

type ColorProps = { frame: MovingFrame; color: DerivedValue<string> };
type PlaceProps = { frame: MovingFrame; place: number };

/** Only the animation thread knows `matrix`: the first drawing takes a shape's place as a transform. */
function useFirstPlace(shapeNow: () => QuobaShape) {
  // The initialiser runs once per mounted shape, so later renders pass the same numbers again and
  // leave all further movement to `matrix`.
  const [transform] = useState(() => [...shapeNow().matrix] as const);
  return transform;
}

function AvatarBody({ frame, color }: ColorProps) {
  const transform = useFirstPlace(() => frame.get().body);
  const shape = useAnimatedProps(() => ({ ...frame.get().body, fill: color.get() }));
  return <AnimatedPath animatedProps={shape} transform={[...transform]} fill="none" />;
}

function AvatarEye({ frame, place }: PlaceProps) {
  const transform = useFirstPlace(() => frame.get().eyes[place] ?? NO_SHAPE);
  const shape = useAnimatedProps(() => frame.get().eyes[place] ?? NO_SHAPE);
  return <AnimatedPath animatedProps={shape} transform={[...transform]} fill={EYE_COLOR} />;
}

function AvatarDot({ frame, place, color }: PlaceProps & ColorProps) {
  // Three dots stay mounted even if a frame has fewer. With one dot in the frame, places 1 and 2
  // fall back to radius 0 and opacity 0.
  const shape = useAnimatedProps(() => ({
    ...(frame.get().dots[place] ?? NO_DOT),
    fill: color.get(),
  }));
  return <AnimatedCircle animatedProps={shape} fill="none" />;
}

export type MovingQuobaProps = {
  size: number;
  frame: MovingFrame;
  bodyColor: DerivedValue<string>;
  dotColor: DerivedValue<string>;
  /** Without them, it rests or looks about. */
  hasDots: boolean;
};

/** The shapes that follow an avatar's frame and colours on the animation thread. */
export const MovingQuoba = memo(function MovingQuoba({
  size,
  frame,
  bodyColor,
  dotColor,
  hasDots,
}: MovingQuobaProps) {
  // Later children paint over earlier ones, so the eyes lie on the body and the dots on both. The
  // eye places 0 and 1 are indexes into the frame's `eyes`.
  return (
    <Svg width={size} height={size} viewBox={VIEW_BOX} aria-hidden pointerEvents="none">
      <AvatarBody frame={frame} color={bodyColor} />
      <AvatarEye frame={frame} place={0} />
      <AvatarEye frame={frame} place={1} />
      {hasDots &&
        [0, 1, 2].map((place) => (
          <AvatarDot key={place} frame={frame} place={place} color={dotColor} />
        ))}
    </Svg>
  );
});

export type ThumbnailBodyProps = { d: string; opacity: number; fill: string };

/** A still body whose colour glides to each new one. */
export function AnimatedThumbnailBody({ fill, ...shape }: ThumbnailBodyProps) {
  const color = useAgentColorTransition(fill);
  const gliding = useAnimatedProps(() => ({ fill: color.get() }));
  return <AnimatedPath {...shape} fill={fill} animatedProps={gliding} />;
}
