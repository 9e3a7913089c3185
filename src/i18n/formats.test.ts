/*
 * Checks how a language choice and the phone's tag become a locale, and how `createFormat` writes
 * sizes, lists, numbers and dates in it. Some tests replace parts of `Intl` to take the paths for
 * engines that lack a feature. Formatters are cached for the whole run, so a replaced constructor
 * matters only for a formatter that nobody has asked for before.
 */
import { afterEach, expect, test, vi } from 'vitest';
import { createFormat } from './formats';
import { formatLocale, resolveLocale } from './languages';
import { loadLanguage } from './load-language';

afterEach(() => {
  vi.unstubAllGlobals();
});

function replaceIntl(parts: object): void {
  vi.stubGlobal('Intl', Object.assign(Object.create(Intl), parts));
}

// Swedish has no texts here, so they are English while numbers stay Swedish. German chosen on an
// American phone drops the region, because that belongs to another language. The last tag makes
// `Intl.getCanonicalLocales` throw.
test.each([
  ['system', 'sv-SE', 'en', 'sv-SE'],
  ['system', 'de-ch', 'de', 'de-CH'],
  ['de', 'de-AT', 'de', 'de-AT'],
  ['de', 'en-US', 'de', 'de'],
  ['system', 'not a tag', 'en', 'en'],
] as const)('choice %s on a phone in %s: texts %s, numbers %s', (choice, tag, texts, numbers) => {
  expect(resolveLocale(choice, tag)).toBe(texts);
  expect(formatLocale(choice, tag)).toBe(numbers);
});

// Each unit starts exactly at its power of 1024: 1048575 is still below a megabyte and rounds to
// 1024 KB. Terabytes are the last unit, so 1024 of them stay as they are, without a thousands
// separator.
test.each([
  [1023, '1023 B'],
  [1536, '2 KB'],
  [1048575, '1024 KB'],
  [1048576, '1.0 MB'],
  [1024 ** 5, '1024.0 TB'],
])('%d bytes are %s', (bytes, text) => {
  expect(createFormat('en').fileSize(bytes)).toBe(text);
});

test('a size has the unit of the language and the comma of the region', async () => {
  await loadLanguage('fr');
  expect(createFormat('fr', 'fr-CA').fileSize(1.5 * 1024 ** 2)).toBe('1,5 Mo');
});

test('lists are joined without the help of the engine', async () => {
  await loadLanguage('zh');
  // `list` looks for `Intl.ListFormat` on each call, so this also reaches a format that was cached
  // earlier.
  replaceIntl({ ListFormat: undefined });
  const { list } = createFormat('en');
  expect([[], ['a'], ['a', 'b'], ['a', 'b', 'c']].map(list)).toEqual([
    '',
    'a',
    'a and b',
    'a, b, and c',
  ]);
  expect(createFormat('zh').list(['a', 'b', 'c'])).toBe('a、b和c');
});

test('a large number is written out where the engine has no short form', () => {
  replaceIntl({
    NumberFormat: class extends Intl.NumberFormat {
      constructor(locale: string, options: Intl.NumberFormatOptions) {
        // Only the short form is refused. The second attempt in `compactFormatter` has no
        // `notation` and gets through, rounding 1234.6 to 1,235.
        if (options.notation === 'compact') throw new RangeError('notation');
        super(locale, options);
      }
    },
  });
  expect(createFormat('en').compact(1234.6)).toBe('1,235');
});

test.each([
  ['en', '6:05 AM'],
  ['en-GB', '06:05'],
  ['de', '06:05'],
  ['es', '6:05'],
])('in %s, an early time is %s', (locale, text) => {
  const early = new Date(2026, 2, 1, 6, 5);
  const time = createFormat('en', locale).date(early, { hour: 'numeric', minute: '2-digit' });
  // Engines may put a narrow no-break space before AM; `\s` matches that too.
  expect(time.replace(/\s/, ' ')).toBe(text);
});

// Day 11 shows that only a lone 1 becomes "1er": its first digit is followed by another digit, and
// its second does not start a word.
test.each([
  ['fr', 1, 'lundi 1er février'],
  ['fr', 11, 'jeudi 11 février'],
  ['it', 1, 'lunedì 1 febbraio'],
])('in %s, day %i of a month is written as people do', (locale, day, text) => {
  const options = { weekday: 'long', day: 'numeric', month: 'long' } as const;
  expect(createFormat(locale).date(new Date(2027, 1, day), options)).toBe(text);
});

test('no date and no time zone can break a screen', () => {
  const { date } = createFormat('en');
  expect(date(Number.NaN)).toBe('');
  const noon = new Date(2026, 2, 1, 12);
  const options = { hour: 'numeric', minute: 'numeric' } as const;
  // The unknown zone is dropped, which leaves the phone's own zone, so both texts are equal.
  expect(date(noon, { ...options, timeZone: 'Mars/Base' })).toBe(date(noon, options));
});
