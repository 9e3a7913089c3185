/*
 * Checks how a query is made comparable, how a text is split into marked and plain pieces, and how
 * a long text is cut shortly before its first match.
 */
import { describe, expect, test } from 'vitest';
import {
  mobileSearchMatchParts,
  mobileSearchSnippet,
  normalizeMobileSearchQuery,
} from './search-text';

test('a query is compared without capitals and extra blanks', () => {
  expect(normalizeMobileSearchQuery('  Green\t\n TEA ')).toBe('green tea');
  expect(normalizeMobileSearchQuery(' \n')).toBe('');
});

describe('the matches of a text', () => {
  const marked = (text: string, query: string) =>
    mobileSearchMatchParts(text, query)
      .map((part) => (part.match ? `[${part.text}]` : part.text))
      .join('|');

  // Matches stand in brackets and pieces are parted by a bar. 'İ' can grow to two code units in
  // small letters, which would shift every place behind it, so that text stays in one unmarked
  // piece.
  test.each([
    ['are marked as they are written', 'Tea tea', 'TEA ', '[Tea]| |[tea]'],
    ['never overlap', 'aaa', 'aa', '[aa]|a'],
    ['are not there', 'Coffee', 'tea', 'Coffee'],
    ['are not looked for', 'Tea', ' ', 'Tea'],
    ['can not be told where letters grow', 'İ tea', 'tea', 'İ tea'],
    ['of no text', '', 'tea', ''],
  ])('%s', (_, text, query, parts) => {
    expect(marked(text, query)).toBe(parts);
  });

  // Marking stops after 200 matches, so this text gives 200 marked letters and one plain rest, 201
  // pieces that still join to the whole.
  test('are few enough to draw', () => {
    const text = 'a'.repeat(100_000);
    const parts = mobileSearchMatchParts(text, 'a');
    expect(parts.length).toBeLessThan(300);
    expect(parts.map((part) => part.text).join('')).toBe(text);
  });
});

describe('a snippet', () => {
  const letters = (count: number) => 'x'.repeat(count);

  // The window is 40 places. In the emoji row the match is at 47, so the cut would fall on 7,
  // inside the emoji at 5 to 9; it moves on to 10 and leaves 37 letters.
  test.each([
    ['begins with the text where the match is near', `${letters(40)}tea`, `${letters(40)}tea`],
    ['begins with the text without a match', letters(90), letters(90)],
    ['begins with a whole word', `${letters(15)} ${letters(34)}tea!`, `…${letters(34)}tea!`],
    ['begins at the limit in a long word', `${letters(50)}tea!`, `…${letters(40)}tea!`],
    ['passes a blank before the limit', `${letters(5)} ${letters(44)}tea`, `…${letters(40)}tea`],
    ['cuts no emoji in two', `${letters(5)}👩‍🚀${letters(37)}tea`, `…${letters(37)}tea`],
  ])('%s', (_, text, snippet) => {
    expect(mobileSearchSnippet(text, 'Tea')).toBe(snippet);
  });
});
