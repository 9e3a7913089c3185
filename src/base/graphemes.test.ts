import { expect, test } from 'vitest';
import { graphemes, matchGraphemes, textStart } from './graphemes';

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

test.each([
  ['a short text stays', 'Ada', 5, 'Ada'],
  ['letters are counted', 'Ada', 2, 'Ad'],
  ['half an emoji goes', 'a😀b', 2, 'a'],
  ['a joined family stays whole', 'a👨‍👩‍👧b', 9, 'a👨‍👩‍👧'],
  ['or goes whole', 'a👨‍👩‍👧b', 4, 'a'],
  ['an accent goes with its letter', 'xe\u0301', 2, 'x'],
  ['flags go one by one', '🇩🇪🇯🇵', 6, '🇩🇪'],
  ['nothing fits', 'Ada', -1, ''],
])('cut at a limit, %s', (_, text, max, start) => {
  expect(textStart(text, max)).toBe(start);
});
