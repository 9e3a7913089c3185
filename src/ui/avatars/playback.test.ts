/*
 * Pins down the frame arithmetic that playback relies on: where a sequence lands after some
 * frames, how many frames a stretch of milliseconds is worth, and which frame a ring clock picks.
 */
import { expect, test, vi } from 'vitest';
import { quobaRestFrame } from './engine/frames';
import { quobaActivityGeometry } from './engine/geometry';
import { orbitFrameIndex } from './orbit-frames';
import { framesDue, placeAfter } from './playback';

// Only phones have the thread on which it runs.
vi.mock('react-native-reanimated', () => ({ makeMutable: vi.fn() }));

const frame = quobaRestFrame(quobaActivityGeometry('mira'));
const frames = Array.from({ length: 11 }, () => frame);

// With 11 frames and a loop from 3, the loop is 8 long: 10 + 2 = 12 lands on 3 + 9 % 8 = 4.
test.each([
  ['goes on', 4, 2, null, 6],
  ['stops at its last frame, also in the middle of a step', 9, 2, null, 10],
  ['goes round to the start of the loop, not to its lead-in', 10, 2, 3, 4],
  ['goes round more than once after a stall', 10, 17, 3, 3],
])('a sequence %s', (_, index, advance, loopStart, place) => {
  expect(placeAfter({ frames, index, loopStart }, advance)).toBe(place);
});

// At 60 frames a second 33 ms is worth 1.98 frames, so a step of 2 is not due until 34 ms.
test('frames fall due in whole steps', () => {
  expect([16, 17, 33, 34].map((gathered) => framesDue(gathered, 60, 1))).toEqual([0, 1, 1, 2]);
  expect([33, 34, 66, 67].map((gathered) => framesDue(gathered, 60, 2))).toEqual([0, 2, 2, 4]);
});

// A clock of 2.5 gives 36 + 30 × 2.5 = 111, which wraps at 108 to frame 3.
test.each([
  [0, 36],
  [0.5, 51],
  [1, 66],
  [2.5, 3],
  [3.5999, 35],
])('a ring clock of %s shows frame %s', (clock, place) => {
  expect(orbitFrameIndex(clock, 108)).toBe(place);
});
