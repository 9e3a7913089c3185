/*
 * Pins how labels are cut at 28 letters of room: sixteen wide characters count as 32, so fourteen
 * stay before the ellipsis.
 */
import { expect, test } from 'vitest';
import { shortLabel } from './short-label';

test.each([
  ['a label that just fits', 'x'.repeat(28), 'x'.repeat(28)],
  ['one letter more', 'x'.repeat(29), `${'x'.repeat(28)}…`],
  ['a blank at the cut', `${'x'.repeat(27)} yz`, `${'x'.repeat(27)}…`],
  ['emoji', '🎈'.repeat(29), `${'🎈'.repeat(28)}…`],
  ['letters that are twice as wide', '設定'.repeat(8), `${'設定'.repeat(7)}…`],
])('%s', (_, label, short) => {
  expect(shortLabel(label)).toBe(short);
});
