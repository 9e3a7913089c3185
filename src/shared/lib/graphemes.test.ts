/*
 * Runs both splitters over the same table and expects the same pieces from each, so that neither
 * can drift from the other. Most rows put a character made of several code points beside another
 * one, to show that the cut falls between them.
 */
import { expect, test } from 'vitest';
import { graphemes, matchGraphemes } from './graphemes';

test.each([
  ['letters', 'Ada', ['A', 'd', 'a']],
  ['no text', '', []],
  ['a family of joined people', '👨‍👩‍👧 home', ['👨‍👩‍👧', ' ', 'h', 'o', 'm', 'e']],
  ['a skin tone', '👍🏽a', ['👍🏽', 'a']],
  ['two flags side by side', '🇩🇪🇯🇵', ['🇩🇪', '🇯🇵']],
  ['the flag of a region', '🏴󠁧󠁢󠁳󠁣󠁴󠁿!', ['🏴󠁧󠁢󠁳󠁣󠁴󠁿', '!']],
  ['a key cap', '1️⃣2', ['1️⃣', '2']],
  ['a letter with a loose accent', 'e\u0301a', ['e\u0301', 'a']],
  ['a voiced kana in two parts', 'か\u3099く', ['か\u3099', 'く']],
  ['Korean in parts', '\u1112\u1161\u11ab글', ['\u1112\u1161\u11ab', '글']],
  ['a line break of two characters', 'a\r\nb', ['a', '\r\n', 'b']],
])('%s', (_, text, expected) => {
  expect(graphemes(text)).toEqual(expected);
  expect(matchGraphemes(text)).toEqual(expected);
});
