/*
 * Checks how the input queue holds pointer moves and scrolls until the next display frame, merges
 * them, and lets a click through at once. A fake frame scheduler stores the queue's callback, so
 * each test decides when the frame comes. Every delivery is kept as its own list, which shows both
 * the grouping and the order.
 */
import { beforeEach, expect, test } from 'vitest';
import {
  createLiveViewInputQueue,
  type LiveViewInput,
  type LiveViewInputQueue,
} from './live-view-input-queue';

const pointer = (action: 'move' | 'wheel' | 'down', x: number, deltaY = 0): LiveViewInput => ({
  type: 'pointer',
  action,
  x,
  y: 0.5,
  button: 'left',
  clickCount: 1,
  deltaX: 0,
  deltaY,
  modifiers: 0,
});

let delivered: LiveViewInput[][];
/**
 * Not null while a frame is scheduled; cancelling sets it back to null.
 */
let frame: (() => void) | null;
let queue: LiveViewInputQueue;

beforeEach(() => {
  delivered = [];
  frame = null;
  queue = createLiveViewInputQueue(
    (inputs) => delivered.push(inputs),
    (callback) => {
      frame = callback;
      return () => {
        frame = null;
      };
    },
  );
});

// Scrolls add up only when they are neighbours at the same place: 10 and 5 at 0.5 give 15, while
// the one at 0.4 stays separate. Two of -70,000 would make -140,000 and are held at -100,000. A
// move in between keeps scrolls apart, so the order of actions survives.
test.each([
  [
    'the last of several moves',
    [pointer('move', 0.1), pointer('move', 0.2)],
    [pointer('move', 0.2)],
  ],
  [
    'the sum of scrolls at one place',
    [pointer('wheel', 0.5, 10), pointer('wheel', 0.5, 5), pointer('wheel', 0.4, 1)],
    [pointer('wheel', 0.5, 15), pointer('wheel', 0.4, 1)],
  ],
  [
    'a sum that a host still takes',
    [pointer('wheel', 0.5, -70_000), pointer('wheel', 0.5, -70_000)],
    [pointer('wheel', 0.5, -100_000)],
  ],
  [
    'scrolls with a move between them',
    [pointer('wheel', 0.5, 1), pointer('move', 0.5), pointer('wheel', 0.5, 2)],
    [pointer('wheel', 0.5, 1), pointer('move', 0.5), pointer('wheel', 0.5, 2)],
  ],
])('the next frame sends %s', (_, pushed, expected) => {
  for (const input of pushed) queue.push(input);
  // Pushing alone delivers nothing; the whole batch leaves in one call when the frame comes.
  expect(delivered).toEqual([]);
  frame?.();
  expect(delivered).toEqual([expected]);
});

test('a click goes at once, after the moves before it', () => {
  queue.push(pointer('move', 0.1));
  queue.push(pointer('down', 0.1));
  expect(delivered).toEqual([[pointer('move', 0.1), pointer('down', 0.1)]]);
  // The click took the waiting move along, so the scheduled frame was cancelled and cannot deliver
  // it twice.
  expect(frame).toBeNull();
});

test('what was cleared never goes', () => {
  queue.push(pointer('move', 0.1));
  queue.clear();
  // An explicit flush after clearing finds nothing, and not even an empty list is delivered.
  queue.flush();
  expect([delivered, frame]).toEqual([[], null]);
});
