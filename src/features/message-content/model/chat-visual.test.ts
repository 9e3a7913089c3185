/*
 * Pins down where chatVisualDocument puts the app's head markup, which theme entries get through,
 * and how a mime type is read. Each row of the table pairs some HTML with a pattern for the
 * result, and a marker comment passed as extra head markup shows where the insertion ended up.
 */
import { describe, expect, test } from 'vitest';
import { chatVisualDocument, isChatVisualMimeType } from './chat-visual';

const HEAD = { head: '<!--app-->' };

describe("where the app's own markup stands in a page", () => {
  test.each([
    [
      'in the page’s head',
      '<!DOCTYPE html><html><head lang="a>b"><p>',
      /^<!DOCTYPE html><html><head lang="a>b"><meta.*<!--app--><p>$/,
    ],
    [
      'in a head of its own',
      '<html><body>a',
      /^<!doctype html><html><head><meta.*<!--app--><\/head><body>a$/,
    ],
    ['behind the doctype', '<!doctype html>a', /^<!doctype html><head><meta.*<!--app--><\/head>a$/],
    [
      'around a fragment',
      '<header>a',
      /^<!doctype html><html><head><meta.*<!--app--><\/head><body><header>a<\/body><\/html>$/,
    ],
    ['not at a head within a comment', '<!-- <head> -->a', /<body><!-- <head> -->a<\/body>/],
  ])('%s', (_, html, expected) => {
    expect(chatVisualDocument(html, HEAD)).toMatch(expected);
  });
});

test('a theme can only set properties', () => {
  const page = chatVisualDocument('a', {
    appearance: 'dark',
    theme: { '--a': '1', color: 'red', '--b': '1}</style><script>', '--c': 'x;y' },
  });
  // Of four entries one is left: `color` lacks the leading dashes, and the values of `--b` and
  // `--c` hold signs that would end a declaration.
  expect(page).toContain(':root{color-scheme:dark;--a:1;}</style>');
});

test('the type of a page may name its character set', () => {
  expect(isChatVisualMimeType('TEXT/HTML ; charset=utf-8')).toBe(true);
  expect(isChatVisualMimeType('text/plain')).toBe(false);
});
