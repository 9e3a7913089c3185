import { clamp } from '#/shared/pictures/image-viewer-geometry';
import { clampFraction, type Point, shownRect } from './live-view-geometry';
import {
  clickAt,
  clickAtPointer,
  distanceBetween,
  type LiveViewGestureTarget,
  type LiveViewScheduler,
  placeAt,
  secondaryClick,
} from './live-view-gesture-target';

/** A tap that the next one may make a double click. */
export type LastTap = { time: number; point: Point; clickCount: number };

export type OneFingerGesture = {
  move(point: Point, time: number): void;
  /** Gives the tap that it was; null for anything else. */
  lift(time: number): LastTap | null;
  /** Whether it can still become one of two fingers: no button is down, and nothing was clicked. */
  isOpen(): boolean;
  /** Ends it without a click, and lets go of the button. */
  stop(): void;
};

/** A finger that moves no further is still. */
const STILL = 10;
const HOLD_MS = 500;
/** After a tap, the next touch drags once it has been held this long. */
const DRAG_HOLD_MS = 180;
/** The longest time between the taps of a double click. */
const TAP_WINDOW_MS = 300;
/** The farthest that fingers miss their first tap by. */
const TAP_REACH = 32;
const MOST_CLICKS = 3;
/** Up to this speed, the pointer goes as far as the finger; it goes twice as far above both together. */
const SLOW = 0.3;
const SLOW_TO_FAST = 1.2;

export function startOneFingerGesture(
  target: LiveViewGestureTarget,
  scheduler: LiveViewScheduler,
  start: Point,
  startTime: number,
  lastTap: LastTap | null,
): OneFingerGesture {
  const isSoonAfterTap = (time: number) => lastTap !== null && time - lastTap.time <= TAP_WINDOW_MS;
  const dragsWhenHeld = target.mode() === 'trackpad' && isSoonAfterTap(startTime);
  /** "pointer" moves it, "pointer-drag" too with the button down, "drag" pulls where the finger is. */
  let phase: 'pending' | 'pointer' | 'pointer-drag' | 'drag' | 'held' = 'pending';
  let last = start;
  let lastTime = startTime;

  const stopHold = scheduler.later(dragsWhenHeld ? DRAG_HOLD_MS : HOLD_MS, () => {
    if (phase !== 'pending') return;
    if (dragsWhenHeld) {
      startPointerDrag();
    } else {
      phase = 'held';
      secondaryClick(target, start);
    }
  });

  function startPointerDrag(): void {
    phase = 'pointer-drag';
    target.press('down', target.pointer(), 'left', 1);
    target.feedback('drag-start');
  }

  /** Decides what a finger does that no longer stands still. */
  function leaveStart(): void {
    stopHold();
    if (target.mode() === 'trackpad') {
      if (dragsWhenHeld) startPointerDrag();
      else phase = 'pointer';
      return;
    }
    const place = placeAt(target, start);
    if (!place) return;
    phase = 'drag';
    dragTo(start);
    target.press('down', clampFraction(place), 'left', 1);
  }

  function dragTo(point: Point): void {
    const place = placeAt(target, point);
    if (!place) return;
    const inside = clampFraction(place);
    target.setPointer(inside);
    target.press('move', inside, 'left', 0);
  }

  function movePointer(point: Point, time: number): void {
    const layout = target.layout();
    const shown = layout && shownRect(layout.stage, layout.frame, layout.zoom);
    if (!shown || shown.width <= 0 || shown.height <= 0) return;
    const speed = distanceBetween(last, point) / Math.max(1, time - lastTime);
    const gain = 1 + clamp((speed - SLOW) / SLOW_TO_FAST, 0, 1);
    const pointer = target.pointer();
    const moved = clampFraction({
      x: pointer.x + ((point.x - last.x) * gain) / shown.width,
      y: pointer.y + ((point.y - last.y) * gain) / shown.height,
    });
    target.setPointer(moved);
    target.press('move', moved, 'left', 0);
  }

  function tap(time: number): LastTap | null {
    const isDirect = target.mode() === 'direct';
    const continues =
      lastTap !== null &&
      isSoonAfterTap(time) &&
      (!isDirect || distanceBetween(start, lastTap.point) <= TAP_REACH);
    const clickCount = continues ? Math.min(lastTap.clickCount + 1, MOST_CLICKS) : 1;
    if (!isDirect) clickAtPointer(target, 'left', clickCount);
    else if (!clickAt(target, start, 'left', clickCount)) return null;
    return { time, point: start, clickCount };
  }

  return {
    move(point, time) {
      if (phase === 'pending' && distanceBetween(start, point) > STILL) leaveStart();
      if (phase === 'pending' || phase === 'held') return;
      if (phase === 'drag') dragTo(point);
      else movePointer(point, time);
      last = point;
      lastTime = time;
    },
    lift(time) {
      stopHold();
      if (phase === 'pending') return tap(time);
      if (phase === 'drag') {
        const place = placeAt(target, last);
        target.press('up', place ? clampFraction(place) : target.pointer(), 'left', 1);
      } else if (phase === 'pointer-drag') {
        target.press('up', target.pointer(), 'left', 1);
      }
      return null;
    },
    isOpen: () => phase === 'pending' || phase === 'pointer',
    stop() {
      stopHold();
      if (phase === 'drag' || phase === 'pointer-drag') {
        target.press('up', target.pointer(), 'left', 1);
      }
    },
  };
}
