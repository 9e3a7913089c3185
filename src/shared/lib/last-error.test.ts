/*
 * Checks that the attempt with the highest `newsAt` decides alone, wherever it stands: in the last
 * row 2 beats 1, so its null hides "Old.".
 */
import { expect, test } from 'vitest';
import { lastError } from './last-error';

const attempt = (newsAt: number, error: string | null = null) => ({ newsAt, error });

test.each([
  ['nothing has been tried', [attempt(0), attempt(0)], null],
  ['the later one has failed too', [attempt(1, 'Old.'), attempt(2, 'New.')], 'New.'],
  ['the first one has failed again', [attempt(3, 'New.'), attempt(2, 'Old.')], 'New.'],
  ['the later one goes on', [attempt(1, 'Old.'), attempt(2)], null],
] as const)('%s', (_, [one, other], error) => {
  expect(lastError(one, other)).toBe(error);
});
