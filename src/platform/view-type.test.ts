/*
 * Checks that a single plain media type is kept, and that drawings, pages, lists and a missing
 * type are not.
 */
import { expect, test } from 'vitest';
import { viewType } from './view-type';

test.each([
  ['image/png', 'image/png'],
  ['text/html', null],
  ['image/svg+xml', null],
  ['image/x+xml', null],
  ['image/png, text/html', null],
  [undefined, null],
])('a file of type %s is shown as %s', (mimeType, type) => {
  expect(viewType(mimeType)).toBe(type ?? 'application/octet-stream');
});
