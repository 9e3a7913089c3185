/*
 * Checks with tables how wished languages are matched to a recogniser's tags and how tags get
 * their names, then how both serve the list of choices.
 */
import { expect, test } from 'vitest';
import { textFor } from '#/i18n/text-bundle';
import {
  dictationLanguageOptions,
  hasRecognitionLocale,
  localeName,
  pickRecognitionLocale,
} from './recognition-locale';

// The result keeps the recogniser's spelling: "pt-BR" is compared as "pt" and "br", and gives back
// "pt_BR".
test.each([
  ['the region', ['pt-BR'], ['pt-PT', 'pt_BR'], 'pt_BR'],
  ['the home country', ['pt'], ['pt-BR', 'pt-PT'], 'pt-PT'],
  ['English of the United States', ['en'], ['en-AU', 'en-GB', 'en-US'], 'en-US'],
  ['any region of the language', ['es-ES'], ['en-US', 'es-MX'], 'es-MX'],
  ['the country behind a script', ['zh-Hant-TW'], ['zh-CN', 'zh-TW'], 'zh-TW'],
  ['the next wish', ['ja-JP', 'de-AT'], ['ko-KR', 'de-DE'], 'de-DE'],
  ['the wish itself where nothing fits', ['ja'], ['ko-KR'], 'ja'],
  ['English without a wish', [], ['ko-KR'], 'en-US'],
])('picks %s', (_, wanted, available, expected) => {
  expect(pickRecognitionLocale(wanted, available)).toBe(expected);
});

const { t } = textFor('en');

// An old code takes its new name, a script is skipped, and an unnamed region is shown in capitals.
test.each([
  ['iw_IL', 'Hebrew (Israel)'],
  ['es-419', 'Spanish (Latin America)'],
  ['zh-Hans-CN', 'Chinese (China)'],
  ['de', 'German'],
  ['en-xx', 'English (XX)'],
  ['tlh-KX', null],
  ['', null],
])('%s is called %s', (tag, name) => {
  expect(localeName(tag, t)).toBe(name);
});

test('each language is offered once, as it came first, with the current one', () => {
  // "en-us" falls on the key of "en_US", whose spelling came first. The order is that of the
  // labels, not of the input.
  expect(dictationLanguageOptions(['tlh', 'en_US', 'en-us', 'de-DE'], 'fr-FR', t)).toEqual([
    { value: 'en_US', label: 'English (United States)' },
    { value: 'fr-FR', label: 'French (France)' },
    { value: 'de-DE', label: 'German (Germany)' },
    { value: 'tlh', label: 'tlh' },
  ]);
  expect(hasRecognitionLocale('en-US', ['de-DE', 'EN_us'])).toBe(true);
});
