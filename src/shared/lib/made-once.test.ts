/*
 * Counts the calls of `make` to tell a remembered value from a new one; it gives null, which must
 * be remembered too.
 */
import { expect, test, vi } from 'vitest';
import { madeOnce } from './made-once';

test('something is made once for each object, and again when another input has changed', () => {
  const labels = madeOnce<string | null>();
  const make = vi.fn(() => null);
  const [first, second] = [{}, {}];
  // Equal contents count as the same inputs, though each array is new. The second `['a']` after
  // `['a', 'b']` is made again, as only the latest inputs are kept.
  const inputs = [[], [], ['a'], ['a'], ['a', 'b'], ['a'], []];
  const timesMade = inputs.map((each) => {
    labels(first, make, each);
    return make.mock.calls.length;
  });
  expect(timesMade).toEqual([1, 1, 2, 2, 3, 4, 5]);
  labels(second, make);
  labels(first, make);
  expect(make).toHaveBeenCalledTimes(6);
});
