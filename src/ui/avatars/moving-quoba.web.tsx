/*
 * Renders the empty SVG elements that a `BrowserPlayer` fills and moves itself. React sets up the
 * elements once, the player writes outlines, transforms and opacity to them, and animated
 * reactions write the colours straight to the `fill` attribute.
 */
import { memo, useRef, useState } from 'react';
import { type DerivedValue, useAnimatedReaction } from 'react-native-reanimated';
import { useAgentColorTransition } from './agent-color-glow';
import { EYE_COLOR, VIEW_BOX } from './engine/quoba-frame';
import { type BrowserPlayer, DOT_RADIUS } from './frame-player.web';
import type { ThumbnailBodyProps } from './moving-quoba';

type MovingQuobaProps = {
  size: number;
  frame: BrowserPlayer;
  bodyColor: DerivedValue<string>;
  dotColor: DerivedValue<string>;
};

/** Fills a shape or a group of them with a colour that changes over time. */
function useFill<Shape extends SVGElement>(color: DerivedValue<string>) {
  const shape = useRef<Shape>(null);
  // Keeps the first colour for good: as the prop never changes, a later render doesn't overwrite
  // what the reaction has set.
  const [fill] = useState(() => color.get());
  useAnimatedReaction(
    () => color.get(),
    (next) => shape.current?.setAttribute('fill', next),
  );
  return { ref: shape, fill };
}

export const MovingQuoba = memo(function MovingQuoba({
  size,
  frame,
  bodyColor,
  dotColor,
}: MovingQuobaProps) {
  // The player pairs elements with shapes by document order: body, two eyes, three dots. Adding,
  // removing or moving a path or circle here shifts that pairing.
  return (
    <svg
      ref={frame.attach}
      width={size}
      height={size}
      viewBox={VIEW_BOX}
      aria-hidden
      style={{ display: 'block', pointerEvents: 'none' }}
    >
      <g {...useFill<SVGGElement>(bodyColor)}>
        <path />
      </g>
      <g fill={EYE_COLOR}>
        <path />
        <path />
      </g>
      <g {...useFill<SVGGElement>(dotColor)}>
        <circle r={DOT_RADIUS} />
        <circle r={DOT_RADIUS} />
        <circle r={DOT_RADIUS} />
      </g>
    </svg>
  );
});

export function AnimatedThumbnailBody({ fill, ...shape }: ThumbnailBodyProps) {
  return <path {...shape} {...useFill<SVGPathElement>(useAgentColorTransition(fill))} />;
}
