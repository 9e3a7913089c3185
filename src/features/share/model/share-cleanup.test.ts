/*
 * Pins down which stored copies are given up, against a fixed clock so that ages are exact.
 */
import { expect, test } from 'vitest';
import { sharesToDelete } from './share-cleanup';

const HOUR_MS = 60 * 60 * 1000;
const now = 100 * HOUR_MS;

/**
 * "old" is exactly 24 hours old, which shows that the limit itself counts; "from the future" has a
 * negative age and stays even with a limit of 0.
 */
const copies = [
  { name: 'new', modifiedAt: now - 23 * HOUR_MS },
  { name: 'old', modifiedAt: now - 24 * HOUR_MS },
  { name: 'undated', modifiedAt: null },
  { name: 'waiting', modifiedAt: null },
  { name: 'from the future', modifiedAt: now + 1 },
  { name: 'just now', modifiedAt: now },
];

test.each([
  ['a start takes what is a day old', undefined, ['old', 'undated']],
  ['signing out takes all there is', 0, ['new', 'old', 'undated', 'just now']],
])('%s, but never what still waits', (_, maxAgeMs, names) => {
  const keep = new Set(['waiting']);
  expect(sharesToDelete(copies, { now, keep, maxAgeMs })).toEqual(names);
});
