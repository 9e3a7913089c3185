import { memo, useRef, useState } from 'react';
import { type DerivedValue, useAnimatedReaction } from 'react-native-reanimated';
import { EYE_COLOR, VIEW_BOX } from './engine/quoba-frame';
import { type BrowserPlayer, DOT_RADIUS } from './frame-player.web';

type MovingQuobaProps = {
  size: number;
  frame: BrowserPlayer;
  bodyColor: DerivedValue<string>;
  dotColor: DerivedValue<string>;
};

/** Fills a group's shapes with a colour that changes over time. */
function useFill(color: DerivedValue<string>) {
  const group = useRef<SVGGElement>(null);
  const [fill] = useState(() => color.get());
  useAnimatedReaction(
    () => color.get(),
    (next) => group.current?.setAttribute('fill', next),
  );
  return { ref: group, fill };
}

export const MovingQuoba = memo(function MovingQuoba({
  size,
  frame,
  bodyColor,
  dotColor,
}: MovingQuobaProps) {
  return (
    <svg
      ref={frame.attach}
      width={size}
      height={size}
      viewBox={VIEW_BOX}
      aria-hidden
      style={{ display: 'block', pointerEvents: 'none' }}
    >
      <g {...useFill(bodyColor)}>
        <path />
      </g>
      <g fill={EYE_COLOR}>
        <path />
        <path />
      </g>
      <g {...useFill(dotColor)}>
        <circle r={DOT_RADIUS} />
        <circle r={DOT_RADIUS} />
        <circle r={DOT_RADIUS} />
      </g>
    </svg>
  );
});
