/*
 * Checks that closing the keyboard settles once, whether the phone reports it, stays silent or has
 * none open, and leaves no listener or timer behind.
 */
import { type EmitterSubscription, Keyboard } from 'react-native';
import { expect, test, vi } from 'vitest';
import { closeKeyboard } from './close-keyboard';

test.each([
  ['at once when no keyboard is open', false, false, 0],
  ['when the keyboard says that it is gone', true, true, 0],
  ['in the end, when the keyboard says nothing', true, false, 600],
])('it settles %s', async (_, open, tells, waitMs) => {
  vi.useFakeTimers();
  const remove = vi.fn();
  vi.spyOn(Keyboard, 'isVisible').mockReturnValue(open);
  // `dismiss` reports from within its own call, so `closeKeyboard` must have both its listener and
  // its timer by then.
  vi.spyOn(Keyboard, 'addListener').mockImplementation((_event, hidden) => {
    vi.spyOn(Keyboard, 'dismiss').mockImplementation(() => {
      if (tells) (hidden as () => void)();
    });
    return { remove } as unknown as EmitterSubscription;
  });
  const settled = vi.fn();
  closeKeyboard().then(settled);
  // For the silent keyboard this stops at 599 ms, just before the limit.
  await vi.advanceTimersByTimeAsync(Math.max(0, waitMs - 1));
  expect(settled).toHaveBeenCalledTimes(waitMs === 0 ? 1 : 0);
  await vi.advanceTimersByTimeAsync(1);
  expect(settled).toHaveBeenCalledTimes(1);
  expect(remove).toHaveBeenCalledTimes(open ? 1 : 0);
  expect(vi.getTimerCount()).toBe(0);
  vi.useRealTimers();
});
