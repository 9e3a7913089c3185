import { expect, test } from 'vitest';
import { documentRequestFate } from './document-requests';

test.each([
  ['the page itself', 'about:blank', 5000, 'shown'],
  ['an anchor in it', 'about:blank#plan', 5000, 'shown'],
  ['another empty page', 'about:blankets', 10, 'refused'],
  ['a web page after a touch', 'HTTPS://ahoy.example/', 999, 'opened outside'],
  ['a web page without a touch', 'https://ahoy.example/', 1000, 'refused'],
  ['another app', 'tel:112', 10, 'refused'],
  ['a script', 'javascript:alert(1)', 10, 'refused'],
  ['a file of the phone', 'file:///data/session', 10, 'refused'],
])('a page from outside asks for %s', (_, address, sinceTouch, fate) => {
  expect(documentRequestFate(address, sinceTouch)).toBe(fate);
});
