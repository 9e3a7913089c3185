import { clamp } from '#/shared/pictures/image-viewer-geometry';
import {
  clampFraction,
  clampZoom,
  MAX_ZOOM,
  type Point,
  pinchZoom,
  pointsPerPixel,
} from './live-view-geometry';
import {
  distanceBetween,
  type LiveViewGestureTarget,
  type LiveViewLayout,
  type LiveViewScheduler,
  placeIn,
  secondaryClick,
} from './live-view-gesture-target';
import { flingSpeed, type ScrollStep, startFling, withScrollStep } from './scroll-fling';

export type TwoFingerGesture = {
  move(first: Point, second: Point, time: number): void;
  /** One of the fingers has left. Gives a function that stops a page that runs on. */
  lift(time: number): (() => void) | null;
};

/** Two fingers that leave within this time have tapped. */
const TAP_MS = 250;
/** How much nearer or farther the fingers come before they zoom. */
const PINCH = 16;
/** How far both go together before they scroll. */
const PAN = 8;
/** From this scale on, there is more of the picture to see, and fingers move it instead of the page. */
const ZOOMED = 1.01;

const middleOf = (a: Point, b: Point): Point => ({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 });

/** Null while there is no picture. */
export function startTwoFingerGesture(
  target: LiveViewGestureTarget,
  scheduler: LiveViewScheduler,
  first: Point,
  second: Point,
  startTime: number,
): TwoFingerGesture | null {
  const startLayout = target.layout();
  if (!startLayout) return null;
  const { zoom: startZoom } = startLayout;
  const startMiddle = middleOf(first, second);
  const startDistance = distanceBetween(first, second);
  const scrollAt =
    target.mode() === 'trackpad'
      ? target.pointer()
      : clampFraction(placeIn(startLayout, startMiddle));
  let phase: 'pending' | 'zoom' | 'scroll' = 'pending';
  let lastMiddle = startMiddle;
  let steps: ScrollStep[] = [];

  function phaseOf(middle: Point, distance: number): typeof phase {
    if (Math.abs(distance - startDistance) > PINCH) return 'zoom';
    if (distanceBetween(middle, startMiddle) <= PAN) return 'pending';
    return startZoom.scale > ZOOMED ? 'zoom' : 'scroll';
  }

  function zoomTo({ stage, frame }: LiveViewLayout, middle: Point, distance: number): void {
    const scale = clamp((startZoom.scale * distance) / Math.max(1, startDistance), 1, MAX_ZOOM);
    target.setZoom(clampZoom(stage, frame, pinchZoom(startZoom, startMiddle, middle, scale)));
  }

  /** The page follows the fingers: when they go up, it scrolls down. */
  function scrollTo({ stage, frame, zoom }: LiveViewLayout, middle: Point, time: number): void {
    const points = pointsPerPixel(stage, frame, zoom);
    const x = (lastMiddle.x - middle.x) / points;
    const y = (lastMiddle.y - middle.y) / points;
    lastMiddle = middle;
    steps = withScrollStep(steps, { time, x, y });
    target.wheel(scrollAt, x, y);
  }

  return {
    move(a, b, time) {
      const layout = target.layout();
      if (!layout) return;
      const middle = middleOf(a, b);
      const distance = distanceBetween(a, b);
      if (phase === 'pending') {
        phase = phaseOf(middle, distance);
        if (phase === 'scroll') {
          // What it took to tell a scroll from a tap is not scrolled.
          lastMiddle = middle;
          return;
        }
      }
      if (phase === 'zoom') zoomTo(layout, middle, distance);
      else if (phase === 'scroll') scrollTo(layout, middle, time);
    },
    lift(time) {
      if (phase === 'pending' && time - startTime <= TAP_MS) secondaryClick(target, startMiddle);
      const speed = flingSpeed(steps, time);
      return speed && startFling(speed, scheduler.frame, (x, y) => target.wheel(scrollAt, x, y));
    },
  };
}
