import {
  type FrameFraction,
  type LiveViewZoom,
  type Point,
  type Size,
  shownRect,
  toFraction,
} from './live-view-geometry';

/** With "trackpad", fingers move a pointer; with "direct", they act where they touch. */
export type LiveViewPointerMode = 'trackpad' | 'direct';

export type LiveViewLayout = { stage: Size; frame: Size; zoom: LiveViewZoom };

/** What gestures see of the stage, and what they can do to the page on it. */
export type LiveViewGestureTarget = {
  /** Null while there is no picture. */
  layout(): LiveViewLayout | null;
  mode(): LiveViewPointerMode;
  pointer(): FrameFraction;
  setPointer(place: FrameFraction): void;
  /** With a count of 0, a move belongs to no click. */
  press(
    action: 'move' | 'down' | 'up',
    place: FrameFraction,
    button: 'left' | 'right',
    clickCount: number,
  ): void;
  /** In pixels of the frame, to the right and down. */
  wheel(place: FrameFraction, deltaX: number, deltaY: number): void;
  setZoom(zoom: LiveViewZoom): void;
  feedback(kind: 'drag-start' | 'secondary-click'): void;
};

/** Both give a function that calls it off. */
export type LiveViewScheduler = {
  later(delayMs: number, callback: () => void): () => void;
  /** The next frame of the display, with its time in milliseconds. */
  frame(callback: (time: number) => void): () => void;
};

export const distanceBetween = (a: Point, b: Point): number => Math.hypot(a.x - b.x, a.y - b.y);

/** Where in the frame a point of the stage lies, perhaps outside it. */
export function placeIn({ stage, frame, zoom }: LiveViewLayout, point: Point): FrameFraction {
  return toFraction(point, shownRect(stage, frame, zoom));
}

/** Null while there is no picture. */
export function placeAt(target: LiveViewGestureTarget, point: Point): FrameFraction | null {
  const layout = target.layout();
  return layout && placeIn(layout, point);
}

/** Clicks where a finger touched. False beside the frame, where there is nothing to click. */
export function clickAt(
  target: LiveViewGestureTarget,
  point: Point,
  button: 'left' | 'right',
  clickCount: number,
): boolean {
  const place = placeAt(target, point);
  if (!place || place.x < 0 || place.x > 1 || place.y < 0 || place.y > 1) return false;
  target.setPointer(place);
  target.press('move', place, button, 0);
  target.press('down', place, button, clickCount);
  target.press('up', place, button, clickCount);
  return true;
}

/** Clicks at the pointer, which stays. */
export function clickAtPointer(
  target: LiveViewGestureTarget,
  button: 'left' | 'right',
  clickCount: number,
): void {
  target.press('down', target.pointer(), button, clickCount);
  target.press('up', target.pointer(), button, clickCount);
}

export function secondaryClick(target: LiveViewGestureTarget, point: Point): void {
  if (target.mode() === 'trackpad') clickAtPointer(target, 'right', 1);
  else if (!clickAt(target, point, 'right', 1)) return;
  target.feedback('secondary-click');
}
