/*
 * Pins down two decisions about addresses as tables: what becomes of a request from the page, and
 * whether a loaded address means that the view has left its document.
 */
import { expect, test } from 'vitest';
import { documentRequestFate, leavesDocument } from './document-requests';

// The times probe the limit of 1000 ms: 999 still counts as a touch, 1000 no longer does.
// 'about:blankets' shows that a shared beginning is not enough.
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

test.each([
  ['itself', 'about:blank', false],
  ['an anchor in it', 'about:blank#plan', false],
  ['itself, named by its data', 'data:text/html;charset=utf-8;base64,', false],
  ['where a form was sent', 'https://ahoy.example/form', true],
  ['a file of the phone', 'file:///data/session', true],
])('a document from outside that loads %s', (_, address, hasLeft) => {
  expect(leavesDocument(address)).toBe(hasLeft);
});
