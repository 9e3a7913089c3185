/*
 * Checks the codec against Node's Buffer on generated bytes, then on loosely written and on
 * malformed text.
 */
import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { base64ToBytes, base64UrlToBytes, bytesToBase64, bytesToBase64Url } from './base64';

test('agrees with another implementation, there and back', () => {
  // With 6140 bytes in front, an end of five makes 6145, one over a slice. Three bytes of 251 give
  // the values 62, 63, 47 and 59, so the filler holds both signs in which the alphabets differ.
  fc.assert(
    fc.property(fc.uint8Array({ maxLength: 40 }), fc.constantFrom(0, 6140), (end, before) => {
      // Long enough to be written in more than one slice.
      const bytes = Uint8Array.from([...new Uint8Array(before).fill(251), ...end]);
      const buffer = Buffer.from(bytes);
      expect(bytesToBase64(bytes)).toBe(buffer.toString('base64'));
      expect(bytesToBase64Url(bytes)).toBe(buffer.toString('base64url'));
      expect(base64ToBytes(buffer.toString('base64'))).toEqual(bytes);
      expect(base64UrlToBytes(buffer.toString('base64url'))).toEqual(bytes);
    }),
  );
});

test('white space and missing padding do no harm', () => {
  expect(base64ToBytes(' /+8\r\n= ')).toEqual(Uint8Array.of(255, 239));
  expect(base64ToBytes('/+8')).toEqual(Uint8Array.of(255, 239));
});

// A=== loses two signs as padding, and the one left over is refused.
test.each(['A', 'AAAAA', 'AA-_', 'A=AA', 'AAA==', 'AB=C', 'A===', 'AAé=', 'AA€A', 'AA\0A'])(
  '%j is not base64',
  (text) => {
    expect(() => base64ToBytes(text)).toThrow('Invalid base64 text.');
  },
);
