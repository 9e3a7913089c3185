/*
 * Checks that the first letter decides, whatever digits, signs or emoji precede it; without
 * letters it's false.
 */
import { expect, test } from 'vitest';
import { isRightToLeft } from './text-direction';

test.each([
  ['1. **القائمة** (PDF)', true],
  ['> שלום Mira', true],
  ['Mira: שלום', false],
  ['😀 12:30', false],
])('“%s” is set from the right: %s', (text, fromRight) => {
  expect(isRightToLeft(text)).toBe(fromRight);
});
