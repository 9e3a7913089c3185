/*
 * Pins how a long thread title is cut to at most 34 characters and an ellipsis.
 */
import { expect, test } from 'vitest';
import { shortThreadTitle } from './chat-menu';

const letters = (count: number) => 'a'.repeat(count);

// The astronaut is one character of five code units: 31 + 5 is past 34, so it goes as a whole.
test.each([
  ['a title that fits stays whole', letters(34), letters(34)],
  ['no word is cut', `${letters(20)} ${letters(30)}`, `${letters(20)}…`],
  [
    'unless little would be left',
    `${letters(17)} ${letters(30)}`,
    `${letters(17)} ${letters(16)}…`,
  ],
  ['no character is cut', `${letters(31)}👩‍🚀 in space`, `${letters(31)}…`],
])('%s', (_, title, short) => {
  expect(shortThreadTitle(title)).toBe(short);
});
