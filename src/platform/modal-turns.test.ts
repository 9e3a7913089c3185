/*
 * Checks when a waiting layer may open: after the leaving ones have said that they are gone, or
 * after a time limit. Fake timers make that limit pass at once.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { layerLeaves, whenLayersGone } from './modal-turns';

beforeEach(() => void vi.useFakeTimers());
afterEach(() => void vi.useRealTimers());

test('a layer opens once every layer that slides out is gone', async () => {
  const first = layerLeaves();
  const second = layerLeaves();
  const open = vi.fn();
  const openedTooLate = vi.fn();
  whenLayersGone(open);
  // Calling the result straight away withdraws the request.
  whenLayersGone(openedTooLate)();

  second();
  // Moves no time, but lets due timers and settled promises run.
  await vi.advanceTimersByTimeAsync(0);
  expect(open).not.toHaveBeenCalled();
  first();
  await vi.advanceTimersByTimeAsync(0);
  expect(open).toHaveBeenCalledOnce();
  expect(openedTooLate, 'closed again while it waited').not.toHaveBeenCalled();
});

test('a layer that never says that it is gone holds nobody back for ever', async () => {
  // The function that would report the layer gone is dropped, so only the limit can end the wait.
  layerLeaves();
  const open = vi.fn();
  whenLayersGone(open);
  await vi.advanceTimersByTimeAsync(1000);
  expect(open).toHaveBeenCalledOnce();
});
