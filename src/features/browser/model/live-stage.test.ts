/*
 * Runs a stage against a view that tests can change and a display that only records. Tests act
 * through `target` as gestures would, or call the stage's own methods, and then compare what was
 * sent to the page with what was shown. Unzoomed, the frame measures 390 × 243.75 points and
 * begins 178.125 points below the top of the stage; the expected places follow from that.
 */
import { expect, test } from 'vitest';
import type { LiveViewInput } from '#/team-client/browser-view/live-view-input-queue';
import { createLiveStage, FRAME_CENTER, type LiveStageView } from './live-stage';
import {
  clampZoom,
  type FrameFraction,
  fromFraction,
  type LiveViewZoom,
  NO_ZOOM,
  shownRect,
} from './live-view-geometry';

const FRAME = { width: 1280, height: 800 };

/**
 * The stage reads `view` anew whenever it needs it, so a test may change it midway, as when
 * somebody takes over or the keyboard rises. In `seen`, zoom and pointer stay null until the
 * display is told of them.
 */
function scene(more: Partial<LiveStageView> = {}) {
  const seen = {
    sent: [] as LiveViewInput[],
    watched: 0,
    zoom: null as LiveViewZoom | null,
    pointer: null as FrameFraction | null,
  };
  const view: LiveStageView = {
    stage: { width: 390, height: 600 },
    frame: FRAME,
    mode: 'trackpad',
    interactive: true,
    drawnSequence: () => 7,
    send: (input) => seen.sent.push(input),
    onWatchedPress: () => {
      seen.watched += 1;
    },
    ...more,
  };
  const stage = createLiveStage(() => view, {
    showZoom: (zoom) => {
      seen.zoom = zoom;
    },
    showPointer: (pointer) => {
      seen.pointer = pointer;
    },
  });
  return { ...stage, view, seen };
}

/** Where the pointer stands on the stage. */
const placeOf = ({ pointer, zoom }: ReturnType<typeof scene>['seen'], { stage }: LiveStageView) =>
  fromFraction(pointer ?? FRAME_CENTER, shownRect(stage, FRAME, zoom ?? NO_ZOOM));

/**
 * Twice as large around the middle of the stage, which stays where it is: 195 × 2 − 195 = 195 and
 * 300 × 2 − 300 = 300.
 */
const TWICE: LiveViewZoom = { scale: 2, x: -195, y: -300 };

test('a press names the picture that the person saw, and counts at least one click', () => {
  const { target, seen } = scene();
  // Passes a count of 0 clicks, which is raised to 1.
  target.press('move', { x: 0.2, y: 0.4 }, 'left', 0);
  target.wheel({ x: 0.2, y: 0.4 }, 0, 12);
  expect(seen.sent).toMatchObject([
    { type: 'pointer', action: 'move', x: 0.2, y: 0.4, sequence: 7, clickCount: 1, deltaY: 0 },
    { type: 'pointer', action: 'wheel', deltaX: 0, deltaY: 12 },
  ]);
});

test('whoever only watches zooms, and hears of each press that goes nowhere', () => {
  const { target, seen } = scene({ interactive: false });
  // Only `down` is reported as a watched press, so one whole click counts once.
  for (const action of ['move', 'down', 'up'] as const) {
    target.press(action, { x: 0.2, y: 0.4 }, 'left', 1);
  }
  target.setPointer({ x: 1, y: 1 });
  target.setZoom(TWICE);
  expect(seen).toEqual({ sent: [], watched: 1, zoom: TWICE, pointer: null });
});

test('whoever takes over after a closer look sees the pointer', () => {
  const { target, keepPointerInView, view, seen } = scene({ interactive: false });
  // The frame is now 1560 points wide and begins at 0, so the pointer in its middle stands at 780,
  // outside the stage. It stays there for as long as the person only watches.
  target.setZoom({ scale: 4, x: 0, y: -900 });
  view.interactive = true;
  keepPointerInView();
  expect(placeOf(seen, view).x).toBeCloseTo(390 - 32);
  expect(seen.sent).toMatchObject([{ action: 'move', x: seen.pointer?.x }]);
});

test('a near picture follows the pointer, which can be brought back to its middle', () => {
  const { target, recenterPointer, view, seen } = scene();
  target.setZoom(TWICE);
  target.setPointer({ x: 0.9, y: 0.5 });
  // The pointer would stand at −195 + 0.9 × 780 = 507. To bring it to 390 − 32 = 358, the frame
  // moves by −149.
  expect(seen.zoom).toEqual({ scale: 2, x: -344, y: -300 });
  recenterPointer();
  expect(placeOf(seen, view)).toMatchObject({ x: 195 });
  // Setting the pointer sends nothing by itself; the one move comes from recentring.
  expect(seen.sent).toMatchObject([{ action: 'move', x: seen.pointer?.x, y: 0.5 }]);
});

test('the pointer stays in sight, whatever fingers or the keyboard do to the picture', () => {
  const { target, fitZoom, view, seen } = scene();
  target.setPointer({ x: 0.1, y: 0.5 });
  target.setZoom(TWICE);
  // Here the pointer gives way, not the picture: it would stand at −195 + 78 = −117, and is moved
  // to the margin.
  expect(placeOf(seen, view).x).toBeCloseTo(32);
  expect(seen.sent).toMatchObject([{ action: 'move', x: seen.pointer?.x }]);
  target.setPointer({ x: 0.1, y: 1 });
  // The pointer has to move sideways, so its height is worked out anew as well. It must come out
  // as exactly 1, not a hair beside the edge.
  target.setZoom(clampZoom(view.stage, FRAME, { scale: 2.09, x: -200, y: 0 }));
  expect(seen.pointer?.y).toBe(1);

  // Somebody clicks into a field near the lower edge, and opens the keyboard.
  fitZoom(view.stage, FRAME);
  target.setZoom({ scale: 5, x: -780, y: -1200 });
  target.setPointer({ x: 0.5, y: 0.6 });
  view.stage = { width: 390, height: 260 };
  // The pointer stood at 421.875 points, below the new height of 260. The earlier call noted the
  // old stage, from which this one knows where that was; then the frame moves up until the pointer
  // is at 228.
  fitZoom(view.stage, FRAME);
  expect(placeOf(seen, view).y).toBeCloseTo(260 - 32);
});
