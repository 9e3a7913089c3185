/*
 * Runs the cache of picture sizes against a string in place of its file and an array in place of
 * the disk, so that what is read and each later save compare as plain values. Fake timers let a
 * test decide when the delayed save happens. The last test goes through the module's exported
 * functions instead, and so through the one cache they share.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  createImageDimensionCache,
  knownImageDimensions,
  rememberImageDimensions,
} from './image-size-cache';

const SQUARE = { width: 10, height: 10 };

/** A cache over a file that holds the given text, and what is written to the file. */
function cacheOver(text: string | null) {
  const written: unknown[] = [];
  const cache = createImageDimensionCache(
    () => text,
    (saved) => written.push(JSON.parse(saved)),
  );
  return { cache, written };
}

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

test('the 500 sizes that were learned last are kept, however often others are asked for', () => {
  const saved = Array.from({ length: 600 }, (_, index) => [`file-${index}`, 4, 3]);
  // Of the 600 entries the last 500 are read, file-100 to file-599. The new one makes 501 and
  // pushes out file-100, although it was asked for just before: reading an entry doesn't renew its
  // place.
  const { cache } = cacheOver(JSON.stringify(saved));
  expect(cache.get('file-99')).toBeUndefined();
  expect(cache.get('file-100')).toEqual({ width: 4, height: 3 });
  cache.remember('new', SQUARE);
  expect(cache.get('file-100')).toBeUndefined();
  expect(cache.get('file-101')).toBeDefined();
});

test.each([
  ['no JSON', 'oops'],
  ['something else', '{"a":1}'],
  [
    'sizes that no picture has',
    JSON.stringify([['a', 0, 1], ['b', 1, 100_001], [3, 1, 1], ['x'.repeat(401), 1, 1], null]),
  ],
])('a file with %s is replaced by the next save', (_, text) => {
  const { cache, written } = cacheOver(text);
  // A side of 0, a side of 100 001, an id that is a number, an id of 401 characters and a null all
  // fail the check on reading, so only the new size is left to save.
  cache.remember('new', SQUARE);
  vi.runAllTimers();
  expect(written).toEqual([[['new', 10, 10]]]);
});

test('what is learned within a second is saved at once, without files that no server has yet', () => {
  const { cache, written } = cacheOver(JSON.stringify([['old', 4, 3]]));
  // Neither call starts a timer: this one repeats a known size, and the next has the id of a
  // pending attachment.
  cache.remember('old', { width: 4, height: 3 });
  cache.remember('mobile-draft-attachment-1', SQUARE);
  vi.advanceTimersByTime(5000);
  expect(written).toEqual([]);
  cache.remember('a', SQUARE);
  vi.advanceTimersByTime(900);
  // The timer that "a" started goes on and isn't set anew, so one save holds both. A changed size
  // moves "old" behind "a".
  cache.remember('old', SQUARE);
  vi.advanceTimersByTime(5000);
  expect(written).toEqual([
    [
      ['a', 10, 10],
      ['old', 10, 10],
    ],
  ]);
  expect(cache.get('mobile-draft-attachment-1')).toEqual(SQUARE);
});

test('nothing is saved any more after signing out', () => {
  const { cache, written } = cacheOver(JSON.stringify([['old', 4, 3]]));
  cache.remember('a', SQUARE);
  // This stops the timer and leaves an empty map that counts as loaded, so "old" isn't read from
  // the text again.
  cache.clear();
  vi.runAllTimers();
  expect(written).toEqual([]);
  expect([cache.get('a'), cache.get('old')]).toEqual([undefined, undefined]);
});

test('what one server sends says nothing of another one’s picture with the same id', () => {
  rememberImageDimensions('studio', 'f1', SQUARE);
  expect(knownImageDimensions('studio', 'f1')).toEqual(SQUARE);
  expect(knownImageDimensions('library', 'f1')).toBeUndefined();
});
