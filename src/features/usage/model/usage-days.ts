/** The day at that distance from the left edge, where all have equal parts of the width; null without any. */
export function dayAt(distance: number, width: number, count: number): number | null {
  // A key that stands for a press has no place.
  if (count === 0 || width <= 0 || !Number.isFinite(distance)) return null;
  return Math.min(count - 1, Math.max(0, Math.floor((distance / width) * count)));
}

/** The day beside the selected one. Without one, it begins at the end that lies behind it. */
export function dayBeside(selected: number | null, step: 1 | -1, count: number): number | null {
  if (count === 0) return null;
  if (selected === null) return step === 1 ? 0 : count - 1;
  return Math.min(count - 1, Math.max(0, selected + step));
}
