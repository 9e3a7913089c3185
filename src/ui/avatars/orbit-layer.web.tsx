import { useEffect, useId, useRef } from 'react';
import {
  ORBIT_CYCLE,
  ORBITS,
  type Orbit,
  orbitGradient,
  orbitHalfPath,
  orbitStartAt,
} from './engine/orbit';
import { VIEW_BOX } from './engine/quoba-frame';
import { ORBIT_LAYER_SCALE, ORBIT_START } from './orbit-frames';
import type { OrbitLayerProps } from './orbit-layer';

/** A browser turns the rings by itself: the clock only says whether they move. */
export const useOrbitClock = (_active: boolean, moving: boolean): boolean => moving;

type Layer = OrbitLayerProps['layer'];

export function OrbitLayer({
  clock: moving,
  layer,
  size,
}: Omit<OrbitLayerProps, 'clock'> & { clock: boolean }) {
  const side = size * ORBIT_LAYER_SCALE;
  const edge = (size - side) / 2;
  return (
    <svg
      width={side}
      height={side}
      viewBox={VIEW_BOX}
      aria-hidden
      style={{ position: 'absolute', left: edge, top: edge, pointerEvents: 'none' }}
    >
      {ORBITS.map((orbit) => (
        <TurningArc key={orbit.id} orbit={orbit} layer={layer} moving={moving} />
      ))}
    </svg>
  );
}

const KEYFRAMES = 36;

/**
 * How a half plane turns that lets exactly the drawn half of a ring through. Even steps on a circle
 * that is seen at a slant are uneven angles.
 */
function windowTurns(orbit: Orbit): number[] {
  return Array.from({ length: KEYFRAMES + 1 }, (_, step) => {
    const along = orbitStartAt(orbit, (step / KEYFRAMES) * ORBIT_CYCLE);
    const turn = (along * Math.PI) / 180;
    const seen = (Math.atan2(Math.sin(turn) * orbit.flatness, Math.cos(turn)) * 180) / Math.PI;
    return orbit.tilt + seen + Math.round((along - seen) / 360) * 360;
  });
}

/**
 * One half of a ring, seen through a window that goes round while the ring stands still: the
 * compositor can turn both by itself, and the line stays sharp.
 */
function TurningArc({ orbit, layer, moving }: { orbit: Orbit; layer: Layer; moving: boolean }) {
  const gradient = useId();
  const view = useRef<SVGGElement>(null);
  const ring = useRef<SVGGElement>(null);
  useEffect(() => {
    const turns = windowTurns(orbit);
    const turning = (group: SVGGElement | null, side: 1 | -1) => {
      const keyframes = turns.map((turn) => ({ transform: `rotate(${turn * side}deg)` }));
      const animation = new Animation(
        new KeyframeEffect(group, keyframes, {
          duration: ORBIT_CYCLE * 1000,
          iterations: Number.POSITIVE_INFINITY,
        }),
      );
      animation.currentTime = ORBIT_START * 1000;
      if (moving) animation.play();
      else animation.pause();
      return animation;
    };
    const animations = [turning(view.current, 1), turning(ring.current, -1)];
    return () => {
      for (const animation of animations) animation.cancel();
    };
  }, [orbit, moving]);
  const { centerY, radius, width } = orbit;
  const { stops, ...ends } = orbitGradient(orbit);
  const reach = radius + width;
  const half = { x: -reach, y: centerY, width: 2 * reach, height: reach };
  const center = { transformOrigin: `0 ${centerY}px` };
  return (
    <>
      <linearGradient id={gradient} gradientUnits="userSpaceOnUse" {...ends}>
        {stops.map((color, place) => (
          <stop key={place} offset={Math.min(1, place / 2)} stopColor={color} />
        ))}
      </linearGradient>
      <g ref={view} style={center}>
        <svg aria-hidden {...half} viewBox={Object.values(half).join(' ')}>
          <g ref={ring} style={center}>
            <path
              d={orbitHalfPath(orbit, layer)}
              fill="none"
              stroke={`url(#${gradient})`}
              strokeWidth={width}
              strokeLinecap="round"
            />
          </g>
        </svg>
      </g>
    </>
  );
}
