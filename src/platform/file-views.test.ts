/*
 * Checks under which type the browser's files let a stored file be viewed: a plain image keeps its
 * type, while anything that could open as a page becomes mere bytes.
 */
import { resolveObjectURL } from 'node:buffer';
import { expect, test } from 'vitest';
import { fileAddress } from './file-addresses';
import { files } from './files.web.ts';

test.each([
  ['image/png', 'image/png'],
  ['text/html', 'application/octet-stream'],
  ['image/x+xml', 'application/octet-stream'],
  ['image/png, text/html', 'application/octet-stream'],
  [undefined, 'application/octet-stream'],
])('no page of the app can be made of a file of type %s', (mimeType, type) => {
  // Each type gets a file of its own, since a view's address is kept per path.
  const file = fileAddress(files.cache, String(mimeType));
  files.writeText(file, '<script></script>');
  expect(resolveObjectURL(files.viewAddress(file, mimeType))?.type).toBe(type);
});

test('a drawing is shown, and has no origin', () => {
  const file = fileAddress(files.cache, 'drawing.svg');
  files.writeText(file, '<svg/>');
  // Unlike a blob address, a data address doesn't share the page's origin.
  expect(files.viewAddress(file, 'image/svg+xml')).toBe(
    `data:image/svg+xml;base64,${btoa('<svg/>')}`,
  );
});
