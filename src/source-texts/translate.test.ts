/*
 * Checks how `createTranslate` picks a text, chooses its plural form and fills its placeholders,
 * and that `pluralCategory` agrees with the engine's `Intl.PluralRules` when it has to work
 * without it. The first part runs a table of cases through one English and Polish translator. The
 * second computes the same grid of plural forms twice, with and without the engine's rules, and
 * compares the two.
 */
import { expect, test, vi } from 'vitest';
import { pluralCategory } from './plural-category';
import { createTranslate, type TextParams } from './translate';

/**
 * The Polish side is incomplete on purpose for these cases: `pair` and `files` exist only in
 * English and test the fallback, while `days` has no `many` form. `empty` is present but blank,
 * which must not count as missing.
 */
const translate = createTranslate<string>({
  source: {
    pair: '{first} and {second}',
    files: { one: '{count} file', other: '{count} files' },
    days: { one: '{count} day', other: '{count} days' },
    empty: 'Something',
  },
  translation: {
    days: { one: '{count} dzień', few: '{count} dni', other: '{count} dnia' },
    empty: '',
  },
  locale: 'pl',
  sourceLocale: 'en',
});

// In Polish 3 is `few`, giving "3 dni", while 5 is `many`, which `days` lacks, so `other` gives "5
// dnia". The string '1' is not a number, so the form is chosen for 0 and English yields "1 files",
// although the text still shows the 1. `constructor` is a name every plain object inherits; it
// must not be taken for a message.
test.each<[string, string, TextParams | undefined, string]>([
  ['a placeholder without a value stays', 'pair', { first: 'a' }, 'a and {second}'],
  ['without values nothing is filled in', 'pair', undefined, '{first} and {second}'],
  ['an English text follows the English plural', 'files', { count: 3 }, '3 files'],
  ['a translated text follows its own', 'days', { count: 3 }, '3 dni'],
  ['a form that is missing is the general one', 'days', { count: 5 }, '5 dnia'],
  ['a number in words counts as none', 'files', { count: '1' }, '1 files'],
  ['an empty translation is one', 'empty', undefined, ''],
  ['an unknown key shows itself', 'constructor', { a: 1 }, 'constructor'],
])('%s', (_, key, params, text) => {
  expect(translate(key, params)).toBe(text);
});

test('without plural rules in the engine, the built-in ones give the same forms', () => {
  const languages = [
    'en',
    'de',
    'es',
    'fr',
    'it',
    'ja',
    'ko',
    'nl',
    'pl',
    'pt-BR',
    'ru',
    'tr',
    'zh',
  ];
  // 0 to 129 runs past 100, where Russian and Polish look at the last two digits: 112 is `many`
  // but 122 is `few`. The fractions matter too: 1.5 is `one` in French but `other` in English.
  const numbers = [...Array.from({ length: 130 }, (_, number) => number), 1.5, 2.5, 1000];
  const forms = () =>
    languages.map((language) => numbers.map((number) => pluralCategory(language, number)));
  // Must run before `Intl` is replaced, as this is the reference result.
  const fromEngine = forms();
  // Replaces the whole `Intl` object, so nothing else from it is available until the stub is
  // removed.
  vi.stubGlobal('Intl', { PluralRules: undefined });
  const builtIn = forms();
  // Restored before the assertion, so a failed comparison cannot leave later tests without `Intl`.
  vi.unstubAllGlobals();
  expect(builtIn).toEqual(fromEngine);
});
