/*
 * Checks how the word behind a fence picks a preview, and how a diagram gets its size from its
 * viewBox.
 */
import { expect, test } from 'vitest';
import { chatPreviewKind, sizedMermaidSvg } from './chat-preview';

test.each([
  ['HTML live', 'html'],
  ['html5', null],
  ['constructor', null],
  [undefined, null],
])('the preview of %s', (language, kind) => {
  expect(chatPreviewKind(language)).toBe(kind);
});

test('a diagram takes its own size', () => {
  const svg =
    '<svg id="a" width="100%" height="100%" style="max-width: 9px" viewBox="0 0 100.2 50">';
  // The width of 100.2 is rounded up to 101, and the inner svg keeps its own width.
  expect(sizedMermaidSvg(`${svg}<svg width="1"/></svg>`)).toBe(
    '<svg width="101" height="50" id="a" viewBox="0 0 100.2 50"><svg width="1"/></svg>',
  );
  expect(sizedMermaidSvg('<svg viewBox="0 0 0 50">')).toBe('<svg viewBox="0 0 0 50">');
});
