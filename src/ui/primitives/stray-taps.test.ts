/*
 * Checks which second taps are held back after a first one. Each case lists only what differs from
 * the first tap, and whether the second is stray.
 */
import { expect, test } from 'vitest';
import { createStrayTaps, type Tap } from './stray-taps';

const first: Tap = {
  control: 'row',
  label: 'Remove a.pdf',
  shownMs: 5000,
  pageX: 300,
  pageY: 400,
  timestamp: 1000,
};

test.each<[string, Partial<Tap>, boolean]>([
  ['the same button again', {}, false],
  ['the same switch again', { isSwitch: true }, true],
  ['the same switch, later', { isSwitch: true, timestamp: 1500 }, false],
  ['the next row, which has moved up', { control: 'next row' }, true],
  ['the next row once it has been seen', { control: 'next row', timestamp: 1500 }, false],
  ['its neighbour', { control: 'neighbour', pageX: 340 }, false],
  ['what the button has become', { label: 'Cancel' }, true],
  ['a page that a slow phone has just drawn', { control: 'x', shownMs: 90, timestamp: 2200 }, true],
  ['a new page, much later', { control: 'x', shownMs: 90, timestamp: 9000 }, false],
  ['a press of a screen reader', { control: 'x', pageX: undefined }, false],
])('a second tap meets %s', (_, second, strays) => {
  // A new detector for each case, because it remembers the last tap.
  const isStray = createStrayTaps();
  expect(isStray(first)).toBe(false);
  // The second tap comes 200 ms after the first unless its case sets a time: 2200 means 1200 ms
  // later, which is stray only because that control was shown for 90 ms.
  expect(isStray({ ...first, timestamp: 1200, ...second } as Tap)).toBe(strays);
});
