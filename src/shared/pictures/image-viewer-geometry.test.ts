import { expect, test } from 'vitest';
import { clamp, focalTranslation, rubberBandClamp } from './image-viewer-geometry';

test('the upper end wins where the two cross', () => {
  expect(clamp(3, 5, 1)).toBe(1);
});

test.each([
  ['below a zoom of 1', [0.5, 1, 5, 5], 0.7393364928909953],
  ['above the largest zoom', [7, 1, 5, 5], 5.9016393442622945],
  ['where there is no room at all', [100, 0, 0, 300], 46.478873239],
  ['inside', [3, 1, 5, 5], 3],
  ['without a dimension', [9, 1, 5, 0], 5],
] as const)('a pull %s', (_, [value, min, max, dimension], expected) => {
  expect(rubberBandClamp(value, min, max, dimension)).toBeCloseTo(expected, 9);
});

test('the fingers keep the point that they hold', () => {
  // Fingers at 40 hold what lies 30 from the middle of the picture. Twice as large, it lies 60 from it.
  expect(focalTranslation(40, 30, 1, 2)).toBe(-20);
  expect(focalTranslation(40, 30, 0, 2)).toBe(40);
});
