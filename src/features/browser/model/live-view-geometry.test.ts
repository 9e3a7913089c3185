/*
 * Checks the arithmetic of fitting, zooming and revealing, mostly with one tall stage and one wide
 * frame. The frame is scaled by 390 / 1280 = 0.3046875, so it fills the width and leaves room
 * above and below. Zoomed, it can therefore be moved sideways while its height is still centred.
 */
import { expect, test } from 'vitest';
import {
  clampZoom,
  fittedRect,
  fromFraction,
  NO_ZOOM,
  pinchZoom,
  pointsPerPixel,
  revealFraction,
  shownRect,
  toFraction,
  visibleCenter,
} from './live-view-geometry';

const STAGE = { width: 390, height: 600 };
const FRAME = { width: 1280, height: 800 };
const NOTHING = { width: 0, height: 0 };
const MIDDLE = { x: 195, y: 300 };

test('a frame fits into the middle of the stage', () => {
  expect(fittedRect(STAGE, FRAME)).toEqual({ x: 0, y: 178.125, width: 390, height: 243.75 });
  const none = { x: 0, y: 0, width: 0, height: 0 };
  expect([fittedRect(STAGE, NOTHING), fittedRect(NOTHING, FRAME)]).toEqual([none, none]);
  // Without a size there is nothing to divide by, so the middle is taken.
  expect(toFraction(MIDDLE, none)).toEqual({ x: 0.5, y: 0.5 });
});

// At scale 2 the frame is 780 × 487.5 points. Sideways, the shift may go from 390 − 780 = −390 to
// 0. Its height still fits, so it is centred at 56.25, which is −300 from where it would begin,
// 356.25. At scale 5 it is higher than the stage, and its top edge is held at 0.
test.each([
  ['a side that has room is centred', { scale: 2, x: 0, y: 0 }, { scale: 2, x: 0, y: -300 }],
  ['no edge comes inside', { scale: 2, x: 90, y: -300 }, { scale: 2, x: 0, y: -300 }],
  ['nor the other one', { scale: 2, x: -999, y: -300 }, { scale: 2, x: -390, y: -300 }],
  ['too large', { scale: 7, x: 0, y: 0 }, { scale: 5, x: 0, y: -890.625 }],
  ['too small', { scale: 0.5, x: 10, y: 10 }, NO_ZOOM],
])('zoom: %s', (_, zoom, expected) => {
  expect(clampZoom(STAGE, FRAME, zoom)).toEqual(expected);
});

test('a pinch keeps what is between the fingers', () => {
  const zoom = pinchZoom(NO_ZOOM, MIDDLE, MIDDLE, 2);
  expect(zoom).toEqual({ scale: 2, x: -195, y: -300 });
  expect(clampZoom(STAGE, FRAME, zoom)).toEqual(zoom);
  expect(visibleCenter(STAGE, FRAME, zoom)).toEqual({ x: 0.5, y: 0.5 });
  expect(pointsPerPixel(STAGE, FRAME, zoom)).toBe(0.609375);

  const held = toFraction({ x: 100, y: 250 }, shownRect(STAGE, FRAME, zoom));
  // The fingers move and spread at once: the place that was under (100, 250) must end up under
  // (140, 320).
  const moved = pinchZoom(zoom, { x: 100, y: 250 }, { x: 140, y: 320 }, 3);
  const shown = fromFraction(held, shownRect(STAGE, FRAME, moved));
  expect([shown.x, shown.y].map(Math.round)).toEqual([140, 320]);
});

// At 0.9 the place stands at 507 and moves by −149 to 358. At 1 it stands at 585 and would need a
// shift of −422, but the frame ends at −390, so the place stays on the edge of the stage.
test.each([
  ['comes inside by the margin', 0.9, -344],
  ['stays where it is well inside', 0.5, -195],
  ['stays near the edge of the frame', 1, -390],
])('a place in the frame %s', (_, x, shift) => {
  const zoom = { scale: 2, x: -195, y: -300 };
  const revealed = revealFraction(STAGE, FRAME, zoom, { x, y: 0.5 }, 32);
  expect(revealed.x).toBeCloseTo(shift, 9);
  expect(revealed.y).toBe(-300);
});

// Half of 40 is less than the margin of 32, so 20 is used instead. Otherwise the nearest place
// allowed on the left, 32, would lie beyond that on the right, 8.
test('on a narrow stage, the margin is its middle', () => {
  const stage = { width: 40, height: 600 };
  const zoom = { scale: 5, x: 0, y: 0 };
  const revealed = revealFraction(stage, FRAME, zoom, { x: 0.5, y: 0.5 }, 32);
  expect(fromFraction({ x: 0.5, y: 0.5 }, shownRect(stage, FRAME, revealed)).x).toBeCloseTo(20, 9);
});
