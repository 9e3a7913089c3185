/*
 * Checks creatures by numbers: a frame is reduced to a few points, and the farthest move of a
 * point between two frames tells whether motion is smooth. Tests that need a whole list of frames
 * await a promise around the callback, while the one about cancelling drives fake timers by hand.
 * Finished loops stay cached between tests, so a seed used earlier may skip the work of making
 * them.
 */
import { expect, test, vi } from 'vitest';
import type { AvatarMood } from '../mood-table';
import { BotEngine } from './bot-engine';
import {
  FPS,
  FRAME_COUNT,
  IDLE_FPS,
  prepareQuobaActivityFrames,
  prepareQuobaIdleFrames,
  prepareQuobaMorphFrames,
  prepareQuobaSettlingFrames,
  quobaRestFrame,
} from './frames';
import { quobaActivityGeometry, quobaMorphGeometry } from './geometry';
import { applyMatrix } from './paths';
import type { QuobaFrame } from './quoba-frame';
import { outlineOf } from './silhouettes';

const SEEDS = Array.from({ length: 60 }, (_, place) => `agent-${place}`);
const MOODS: readonly AvatarMood[] = ['idle', 'working', 'waiting', 'responded'];
const mira = quobaActivityGeometry('mira');

type Frames = readonly QuobaFrame[];
/**
 * Resolves with the list that is handed over. If none ever comes, the promise stays open and the
 * test runs into its time limit.
 */
const made = (prepare: (onReady: (frames: Frames) => void) => unknown) =>
  new Promise<Frames>((resolve) => prepare(resolve));

/** Points all over a creature, from its ears to its foot, and its dots. */
const pointsOf = ({ body, eyes, dots }: QuobaFrame) => [
  applyMatrix(body.matrix, [-120, -120]),
  applyMatrix(body.matrix, [120, 130]),
  ...eyes.map((eye) => applyMatrix(eye.matrix, [20, 0])),
  ...dots.map(({ cx, cy }) => [cx, cy] as const),
];

/** The farthest that any point moves from one frame to the other. */
function step(from: QuobaFrame | undefined, to: QuobaFrame | undefined): number {
  // NaN fails the comparisons made below, so a missing frame can't pass for one that didn't move.
  // A point without a partner in the earlier frame has the same effect, as Math.max passes NaN on.
  if (!from || !to) return Number.NaN;
  const before = pointsOf(from);
  const moves = pointsOf(to).map(([x, y], place) => {
    const [oldX, oldY] = before[place] ?? [Number.NaN, Number.NaN];
    return Math.hypot(x - oldX, y - oldY);
  });
  return Math.max(...moves);
}

test('an agent keeps its face', () => {
  const faces = ['mira', 'agent-7', '0192f0c1'].map((seed) => {
    const { radii, expression } = quobaActivityGeometry(seed);
    const rays = [0, 6, 18, 30, 36, 48].map((ray) => Math.round(radii[ray] ?? 0));
    return [...rays, Math.round(expression.eye.apart), Math.round(expression.mouth.width)].join();
  });
  // Six radii, then the distance of the eyes and the width of the mouth. They come from one row of
  // random numbers, so an extra draw ahead of them in the geometry changes the faces of existing
  // agents.
  expect(faces).toMatchInlineSnapshot(`
    [
      "134,116,125,144,139,138,119,41",
      "41,68,99,145,139,138,96,48",
      "135,130,122,136,127,134,109,50",
    ]
  `);
});

test('no creature leaves its drawing, which phones cut off at the edge', async () => {
  for (const seed of SEEDS) {
    for (const mood of MOODS) {
      const geometry = quobaActivityGeometry(seed, mood);
      const outline = outlineOf(geometry.radii);
      // These two moods gather pace before their loop and need the activity frames; the other two
      // loop from rest.
      const busy = mood === 'working' || mood === 'waiting';
      const prepare = busy ? prepareQuobaActivityFrames : prepareQuobaIdleFrames;
      const frames = await made((onReady) => prepare(geometry, onReady));
      // The outline's points are the control points of the body's curves, which can't leave the
      // hull of those points. What is measured here is therefore at least as far out as what is
      // drawn.
      const reach = frames.flatMap(({ body, dots }) => [
        ...outline.flatMap((point) => applyMatrix(body.matrix, point)),
        ...dots.flatMap(({ cx, cy, r }) => [Math.abs(cx) + r, Math.abs(cy) + r]),
      ]);
      const farthest = reach.reduce((most, place) => Math.max(most, Math.abs(place)), 0);
      expect(farthest, `${seed} ${mood}`).toBeLessThanOrEqual(158);
    }
  }
}, 30_000);

test.each<{ mood: AvatarMood; fps: number; loopStart: number }>([
  { mood: 'idle', fps: IDLE_FPS, loopStart: 0 },
  { mood: 'responded', fps: IDLE_FPS, loopStart: 0 },
  { mood: 'working', fps: FPS, loopStart: FRAME_COUNT },
  { mood: 'waiting', fps: FPS, loopStart: FRAME_COUNT },
])('the loop of $mood starts at rest, runs and joins without a jump', async (loop) => {
  const geometry = quobaActivityGeometry('mira', loop.mood);
  const prepare = loop.loopStart > 0 ? prepareQuobaActivityFrames : prepareQuobaIdleFrames;
  const frames = await made((onReady) => prepare(geometry, onReady));
  expect(step(quobaRestFrame(geometry), frames[0])).toBeCloseTo(0);
  // After the last frame comes the first of the loop, which for an activity is frame 24, not 0.
  // Multiplying by the frame rate makes the loops comparable: a step of 8 is 480 units a second at
  // 60 frames, but 240 at 30.
  const speeds = frames.map(
    (frame, place) => step(frame, frames[place + 1] ?? frames[loop.loopStart]) * loop.fps,
  );
  expect(Math.max(...speeds), 'units of the drawing a second; a hop has 410').toBeLessThan(500);
});

test('a morph leads from the frame on screen to rest, and can turn back on its way', async () => {
  const otto = quobaActivityGeometry('otto');
  const frames = await made((onReady) =>
    prepareQuobaMorphFrames(mira, otto, quobaRestFrame(mira), onReady),
  );
  expect(frames[0]).toEqual(quobaRestFrame(mira));
  expect(step(frames.at(-1), quobaRestFrame(otto))).toBeCloseTo(0);
  // A path is text, which `blend` takes whole from its target instead of mixing it.
  expect(frames.at(-1)?.body.d).toBe(quobaRestFrame(otto).body.d);

  // Frame 9 is at 0.15 seconds, a third of the time, when the morph has gone about 84 percent of
  // its way. The geometry made for that time must give the path on screen, so that another morph
  // can set out from it.
  const place = 9;
  const halfway = quobaMorphGeometry(mira, otto, place / FPS);
  expect(quobaRestFrame(halfway).body.d).toBe(frames[place]?.body.d);
});

test('settling takes the activity over without a jump', async () => {
  const working = quobaActivityGeometry('mira', 'working');
  const activity = await made((onReady) => prepareQuobaActivityFrames(working, onReady));
  // Place 50 is past the 24 frames of gathering pace, so the activity is at full strength here.
  const start = activity[50] as QuobaFrame;
  const frames = await made((onReady) => prepareQuobaSettlingFrames(working, 50, start, onReady));
  expect(frames[0]).toBe(start);
  // After one of 24 steps the eased share of rest is only about 0.005, so this frame nearly equals
  // the next one of the activity.
  expect(step(frames[1], activity[51])).toBeLessThan(1);
  expect(step(frames.at(-1), quobaRestFrame(working))).toBeCloseTo(0);
});

test('frames are handed over once, and never after a cancel', () => {
  vi.useFakeTimers();
  const onReady = vi.fn();
  // No other test uses this seed. A cached loop would arrive without batches, and there would be
  // nothing to cancel halfway.
  const nele = quobaActivityGeometry('nele');
  const cancel = prepareQuobaIdleFrames(nele, onReady);
  // The first batch is made by now, not all.
  vi.advanceTimersByTime(1);
  cancel();
  vi.runAllTimers();
  expect(onReady).not.toHaveBeenCalled();
  // The cancelled run stored nothing, as a loop enters the cache only when whole, so this one
  // starts from the first frame again.
  const cancelLate = prepareQuobaIdleFrames(nele, onReady);
  vi.runAllTimers();
  cancelLate();
  expect(onReady).toHaveBeenCalledOnce();
  // They are known by now.
  prepareQuobaIdleFrames(nele, onReady)();
  // A cached loop also comes by a timer, never within the call, so cancelling at once still stops
  // it and the count stays at one.
  vi.runAllTimers();
  expect(onReady).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

test('the engine draws the rest pose of a mood at the beginning of its state', () => {
  const { radii, expression, state } = quobaActivityGeometry('mira', 'waiting');
  const { bodyPath, eyes, dots, arcs } = new BotEngine(100, state, radii, expression).sample(0);
  // Only digits, signs, points, spaces and Q may stand between M and Z, so a NaN among the
  // coordinates fails here.
  expect(bodyPath).toMatch(/^M[-\d. Q]+Z/);
  // Cutting off the 7 characters of `matrix(` and the closing bracket leaves the six numbers.
  expect(eyes.map(({ matrix }) => matrix.slice(7, -1).split(',').length)).toEqual([6, 6]);
  // A waiting creature shows one hand; its two unused dots have radius 0.
  expect(dots.filter(({ r }) => r > 0)).toHaveLength(1);
  expect(arcs).toEqual([]);
});
