/*
 * Checks the building blocks of the route codecs on small values: what is copied, what is dropped
 * and what is refused. The last test then puts two of them into a route and varies the status.
 */
import { expect, test } from 'vitest';
import {
  adminRoute,
  count,
  empty,
  fields,
  identifier,
  list,
  nullable,
  oneOf,
  string,
  variant,
} from './route-codecs';

/**
 * `note` must be present but may be null, while `size` may be absent but not null. The tables
 * below try both differences.
 */
const item = fields({ id: identifier, note: nullable(string(5)) }, { size: count });
const shape = variant({
  dot: fields({ kind: oneOf('dot') }),
  line: fields({ kind: oneOf('line'), length: count }),
});

test.each([
  ['undeclared members go', item, { id: 'a', note: null, x: 1 }, { id: 'a', note: null }],
  [
    'an optional member stays',
    item,
    { size: 0, note: '', id: 'a' },
    { id: 'a', note: '', size: 0 },
  ],
  ['the kind decides', shape, { kind: 'line', length: 2, id: 1 }, { kind: 'line', length: 2 }],
  ['an empty list', list(count, 1), [], []],
  ['nothing is said', empty, { id: 'a' }, {}],
])('%s', (_, codec, value, copy) => {
  expect(codec(value)).toStrictEqual(copy);
});

// `constructor` is inherited by plain objects, so a kind must be looked up among own members only.
// 2 ** 53 is one more than the largest safe integer.
test.each([
  ['absent is not null', item, { id: 'a' }],
  ['null is not absent', item, { id: 'a', note: null, size: null }],
  ['six characters', item, { id: 'a', note: '123456' }],
  ['a list is no record', empty, []],
  ['too long a list', list(count, 1), [1, 2]],
  ['an inherited kind', shape, { kind: 'constructor' }],
  ['a count beyond exact numbers', count, 2 ** 53],
])('refused: %s', (_, codec, value) => {
  expect(() => codec(value)).toThrow(/^Invalid .+\.$/);
});

// The status alone picks the decoder: at 409 a valid item is refused for want of an `error`, and
// at 200 an error body is refused as an item.
test('from status 400 on an answer is an error, whatever the route', () => {
  const route = adminRoute(empty, item);
  expect(route.response(409, { error: 'Busy.', code: 1 })).toStrictEqual({ error: 'Busy.' });
  expect(() => route.response(409, { id: 'a', note: null })).toThrow();
  expect(() => route.response(200, { error: 'Busy.' })).toThrow();
});
