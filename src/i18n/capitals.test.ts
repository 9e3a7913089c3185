/*
 * Checks how text is put into capitals, both whole texts and only the first character, with one
 * table of cases that a single test body compares. The calls stand in the table itself, so they
 * run while the file loads, before the first test starts. A call that throws there fails the whole
 * file and not just its own row.
 */
import { expect, test } from 'vitest';
import { inCapitals, withCapital } from './capitals';

// Each row holds the test's name, the result and the expected text; "%s" takes only the name. In
// the Turkish row "i" becomes "İ" before toUpperCase runs, while "ı" becomes a plain "I" by the
// default rules, which gives "DİZİN IŞIĞI". The row that starts with "1" shows that a character
// without a capital passes through, and the empty one that a missing first character adds nothing,
// not "undefined".
test.each([
  ['a Turkish "i" keeps its dot', inCapitals('Dizin ışığı', 'tr'), 'DİZİN IŞIĞI'],
  ['others have none', inCapitals('Linear', 'en'), 'LINEAR'],
  ['a date begins a line', withCapital('sábado, 2 de enero', 'es'), 'Sábado, 2 de enero'],
  ['in any script', withCapital('суббота, 2 января', 'ru'), 'Суббота, 2 января'],
  ['or with a number', withCapital('1月2日土曜日', 'ja'), '1月2日土曜日'],
  ['no text stays none', withCapital('', 'tr'), ''],
])('%s', (_, written, expected) => {
  // For strings toBe compares the characters without Unicode normalization, so "İ" as one
  // character is not equal to "I" followed by a combining dot, though both look the same.
  expect(written).toBe(expected);
});
