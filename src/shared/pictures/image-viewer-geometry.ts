// Sums for pictures that are moved and scaled by hand. Gestures call them on the display thread as well.

/** How much a picture resists when it is pulled past its end. */
const STIFFNESS = 0.55;

/** The upper end wins where the two cross. */
export function clamp(value: number, min: number, max: number): number {
  'worklet';
  return Math.min(Math.max(value, min), max);
}

/** Lets a value go past its ends, the harder the further, and never by as much as the dimension. */
export function rubberBandClamp(
  value: number,
  min: number,
  max: number,
  dimension: number,
): number {
  'worklet';
  const clamped = clamp(value, min, max);
  const overshoot = Math.abs(value - clamped);
  if (overshoot === 0 || dimension <= 0) return clamped;
  const give = (1 - 1 / ((overshoot * STIFFNESS) / dimension + 1)) * dimension;
  return value < clamped ? clamped - give : clamped + give;
}

/**
 * Where the middle of the picture goes on one axis so that the fingers keep what they hold. All lengths
 * count from the middle of the view but `offset`, which is how far the fingers began from the picture's.
 */
export function focalTranslation(
  focal: number,
  offset: number,
  fromScale: number,
  toScale: number,
): number {
  'worklet';
  return fromScale === 0 ? focal : focal - offset * (toScale / fromScale);
}
