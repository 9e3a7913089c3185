/*
 * Checks the size functions against Node's own byte count on generated texts, then on values that
 * have no JSON form.
 */
import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { fitsUtf8Size, jsonSize, utf8Size } from './json-size';

const bytesOf = (text: string) => Buffer.byteLength(text);

// Every width of UTF-8, and halves of surrogate pairs in any order.
const textOfAllWidths = fc.string({
  unit: fc.constantFrom('a', '\u07ff', '\u0800', '\uffff', '🙂', '\ud83d', '\ude00'),
});

test('sizes are those of the encoded bytes', () => {
  fc.assert(
    fc.property(textOfAllWidths, fc.nat(30), (text, max) => {
      // A lone half of a surrogate pair counts three bytes on both sides, since each encoder
      // writes U+FFFD in its place.
      expect(utf8Size(text)).toBe(bytesOf(text));
      expect(fitsUtf8Size(text, max)).toBe(bytesOf(text) <= max);
      expect(jsonSize({ [text]: [text] })).toBe(bytesOf(JSON.stringify({ [text]: [text] })));
    }),
  );
});

test('what JSON cannot hold fits no limit', () => {
  const loop: unknown[] = [];
  loop.push(loop);
  // The loop and the bigint make JSON.stringify throw, while undefined makes it return undefined;
  // both ways end at infinity.
  expect([loop, undefined, 5n].map(jsonSize)).toEqual(Array(3).fill(Number.POSITIVE_INFINITY));
});
