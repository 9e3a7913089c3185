/*
 * Pins tintFor to exact places in TINTS, since another hash would give known names other tints.
 */
import { expect, test } from 'vitest';
import { TINTS, tintFor } from './tokens';

test.each([
  ['no text', '', 0],
  ['a letter', 'a', 1],
  ['a short word', 'abc', 0],
  ['a hash that wraps below zero', 'polygenelubricants', 2],
  ['an emoji counts as its two units', '😀', (0xd83d * 31 + 0xde00) % 6],
])('%s always has the same tint', (_, text, index) => {
  expect(tintFor(text)).toBe(TINTS[index]);
});
