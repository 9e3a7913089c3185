/*
 * Runs the decoders over accepted values and compares what they give back, then over refused
 * values and compares the error text. The two tables share the small decoders built here, so one
 * decoder is seen both passing and failing.
 */
import { expect, test } from 'vitest';
import {
  decodeList,
  emptyDecoder,
  guardedDecoder,
  guardedListDecoder,
  nullableNumber,
  optionalHistoryExtent,
  requiredString,
} from './decoder-helpers';
import { isString } from './value-guards';

/**
 * Two errors can come out of this: a list or item of the wrong shape is reported as "skills", a
 * bad member inside an item as "slug".
 */
const decodeSlugs = (value: unknown) =>
  decodeList(value, 'skills', (record) => requiredString(record, 'slug'));
const decodeNothing = emptyDecoder('The host sent more than expected');

test.each<[string, () => unknown, unknown]>([
  ['an empty text is a text', () => requiredString({ slug: '' }, 'slug'), ''],
  ['null is kept', () => nullableNumber({ size: null }, 'size'), null],
  ['no history before the page', () => optionalHistoryExtent({ id: 'x' }), {}],
  ['a count of none is kept', () => optionalHistoryExtent({ olderCount: 0 }), { olderCount: 0 }],
  ['items are decoded in order', () => decodeSlugs([{ slug: 'a' }, { slug: 'b' }]), ['a', 'b']],
  ['an empty list', () => guardedListDecoder(isString, 'names')([]), []],
  ['nothing at all', () => decodeNothing(null), undefined],
])('%s', (_, decode, expected) => {
  expect(decode()).toEqual(expected);
});

// Each row holds a function, so the error is thrown inside its test and not while the table is
// built. With olderCount -1 and oldestAt 7 both are bad, but olderCount is checked first and names
// the error.
test.each<[string, () => unknown, string]>([
  ['an absent text', () => requiredString({}, 'slug'), 'Invalid slug.'],
  ['null is not absent, absent not null', () => nullableNumber({}, 'size'), 'Invalid size.'],
  [
    'the first bad member decides',
    () => optionalHistoryExtent({ olderCount: -1, oldestAt: 7 }),
    'Invalid olderCount.',
  ],
  ['half a message', () => optionalHistoryExtent({ olderCount: 1.5 }), 'Invalid olderCount.'],
  ['null for a date', () => optionalHistoryExtent({ oldestAt: null }), 'Invalid oldestAt.'],
  ['a record for a list', () => decodeSlugs({ length: 0 }), 'Invalid skills.'],
  ['a text among records', () => decodeSlugs([{ slug: 'a' }, 'b']), 'Invalid skills.'],
  ["an item's own error", () => decodeSlugs([{ slug: 5 }]), 'Invalid slug.'],
  ['one bad entry', () => guardedListDecoder(isString, 'names')(['a', 1]), 'Invalid names.'],
  ['a guard that refuses', () => guardedDecoder(isString, 'name')(5), 'Invalid name.'],
  ['false is not nothing', () => decodeNothing(false), 'The host sent more than expected'],
])('refuses %s', (_, decode, message) => {
  // An Error object makes the whole message count; a plain string would also accept a message that
  // merely contains it.
  expect(decode).toThrow(new Error(message));
});
