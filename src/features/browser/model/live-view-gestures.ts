import type { Point } from './live-view-geometry';
import type { LiveViewGestureTarget, LiveViewScheduler } from './live-view-gesture-target';
import { type LastTap, type OneFingerGesture, startOneFingerGesture } from './one-finger-gesture';
import { startTwoFingerGesture, type TwoFingerGesture } from './two-finger-gesture';

/** A finger on the stage, in its points. */
export type Touch = Point & { readonly id: number };

/** Times are those at which the touches happened, in milliseconds. */
export type LiveViewGestures = {
  /** The fingers that have come. */
  down(touches: readonly Touch[], time: number): void;
  /** All fingers on the stage. */
  move(touches: readonly Touch[], time: number): void;
  /** The fingers that have left. */
  up(touches: readonly Touch[], time: number): void;
  /** The touches belong to someone else now, or the stage goes: no button stays down. */
  cancel(): void;
};

type Gesture =
  | { kind: 'idle' }
  /** Nothing new starts until all fingers have left. */
  | { kind: 'lifting' }
  | { kind: 'one'; id: number; gesture: OneFingerGesture }
  | { kind: 'two'; ids: readonly [number, number]; gesture: TwoFingerGesture };

/** Tells what touches on the picture of a browser mean: clicks, drags, scrolling, or a closer look. */
export function createLiveViewGestures(
  target: LiveViewGestureTarget,
  scheduler: LiveViewScheduler,
): LiveViewGestures {
  /** In the order in which they came. */
  const fingers = new Map<number, Point>();
  let current: Gesture = { kind: 'idle' };
  let lastTap: LastTap | null = null;
  let stopFling: (() => void) | null = null;

  function stopScrolling(): void {
    stopFling?.();
    stopFling = null;
  }

  function startWithTwo(time: number): void {
    const [first, second] = [...fingers];
    const gesture =
      first && second && startTwoFingerGesture(target, scheduler, first[1], second[1], time);
    current = gesture ? { kind: 'two', ids: [first[0], second[0]], gesture } : { kind: 'lifting' };
  }

  function startWithOne(time: number): void {
    const [finger] = fingers;
    if (!finger) return;
    const [id, point] = finger;
    const gesture = startOneFingerGesture(target, scheduler, point, time, lastTap);
    current = { kind: 'one', id, gesture };
  }

  /** Ends what a finger was part of. */
  function endWith(id: number, time: number): void {
    if (current.kind === 'one' && current.id === id) {
      lastTap = current.gesture.lift(time);
      current = { kind: 'lifting' };
    } else if (current.kind === 'two' && current.ids.includes(id)) {
      stopFling = current.gesture.lift(time);
      lastTap = null;
      current = { kind: 'lifting' };
    }
  }

  return {
    down(touches, time) {
      stopScrolling();
      for (const { id, x, y } of touches) fingers.set(id, { x, y });
      if (!target.layout()) {
        if (current.kind === 'one') current.gesture.stop();
        current = { kind: 'lifting' };
      } else if (current.kind === 'idle') {
        if (fingers.size === 1) startWithOne(time);
        else if (fingers.size === 2) startWithTwo(time);
      } else if (current.kind === 'one' && current.gesture.isOpen() && fingers.size === 2) {
        current.gesture.stop();
        startWithTwo(time);
      } else if (current.kind === 'two' && fingers.size > 2) {
        current = { kind: 'lifting' };
      }
    },
    move(touches, time) {
      for (const { id, x, y } of touches) {
        if (fingers.has(id)) fingers.set(id, { x, y });
      }
      if (current.kind === 'one') {
        const point = fingers.get(current.id);
        if (point) current.gesture.move(point, time);
      } else if (current.kind === 'two') {
        const [first, second] = current.ids.map((id) => fingers.get(id));
        if (first && second) current.gesture.move(first, second, time);
      }
    },
    up(touches, time) {
      for (const { id } of touches) {
        endWith(id, time);
        fingers.delete(id);
      }
      if (fingers.size === 0) current = { kind: 'idle' };
    },
    cancel() {
      if (current.kind === 'one') current.gesture.stop();
      stopScrolling();
      fingers.clear();
      current = { kind: 'idle' };
      lastTap = null;
    },
  };
}
