/*
 * Walks through the pieces of each text in order and checks that they cover it without gaps,
 * within the limits of size and line count.
 */
import { expect, test } from 'vitest';
import { codePieces } from './code-pieces';

test.each([
  ['nothing', ''],
  ['a line feed at the end', 'a\nb\n'],
  ['thousands of short lines', 'ab\n'.repeat(3000)],
  ['lines of all lengths', Array.from({ length: 900 }, (_, i) => 'x'.repeat(i)).join('\n')],
  ['one endless line among others', `a\n${'y'.repeat(123_456)}\nb\n\n\nc`],
])('%s is drawn piece by piece, with nothing lost and every line in its place', (_, text) => {
  const pieces = codePieces(text);
  let end = 0;
  for (const piece of pieces) {
    // Between two pieces there is a line feed, or nothing within a line.
    expect(text.slice(end, piece.start)).toMatch(piece.start === 0 ? /^$/ : /^\n?$/);
    expect(piece.end - piece.start).toBeLessThanOrEqual(5000);
    expect(piece.lines).toBeLessThanOrEqual(50);
    // The line feeds before a piece give its first line, also for a later piece of the same long
    // line.
    expect(text.slice(0, piece.start).split('\n').length - 1).toBe(piece.firstLine);
    end = piece.end;
  }
  expect(end).toBe(text.length);
  // Pieces cut from a long line before its end count 0 lines, so that line is counted once.
  expect(pieces.reduce((sum, { lines }) => sum + lines, 0)).toBe(text.split('\n').length);
});
