/*
 * Checks that English texts are recognised and put into another language, first with a small
 * English and German pair and then with the Polish texts of the program. The small pair goes
 * straight to a localizer built here, so its expectations depend on nothing but the two catalogs
 * below. The Polish cases go through the shared localizer and need the catalog registered before
 * they run. A property test compares the template matcher with regular expressions, and the last
 * test bounds the time for very long input.
 */
import * as fc from 'fast-check';
import { expect, test } from 'vitest';
import { ownTime } from '../../dev/own-time';
import { type Catalog, mergeCatalogs } from './catalog';
import { keepCatalogs } from './loaded-catalogs';
import * as polish from './pl';
import { createSourceLocalizer } from './source-localizer';
import { compileTemplate, matchTemplate } from './source-template';
import { localizeSourceText, matchingSourceKeys, sourceText } from './source-text';

/**
 * The plural message yields two templates under one key. Both begin with a placeholder, so they
 * have no fixed text in front to be looked up by and are tried for every text.
 */
const source: Catalog = {
  'error.stopped': 'The driver stopped.',
  'error.noStart': 'The driver did not start. {reason}',
  'error.files': {
    one: '{count} file is left in {folder}.',
    other: '{count} files are left in {folder}.',
  },
  'error.untranslated': 'Only English has this: {name}.',
};
/**
 * `error.untranslated` is absent on purpose of the fallback case: such a key has to come out in
 * English. The file texts name {folder} before {count}, the reverse of the English order, so they
 * come out right only if values are passed on by name and not by position.
 */
const german: Catalog = {
  'error.stopped': 'Der Treiber wurde beendet.',
  'error.noStart': 'Der Treiber startete nicht. {reason}',
  'error.files': {
    one: 'In {folder} ist {count} Datei.',
    other: 'In {folder} sind {count} Dateien.',
  },
};
const localizer = createSourceLocalizer({
  source,
  // Any locale but `de` has no catalog here, and `localize` then hands the text back before it
  // looks for a template.
  translation: (locale) => (locale === 'de' ? german : undefined),
});

// The plural row shows the whole path: "1 files are left in a b." fits only the English `other`
// form and gives count 1 and folder "a b". The German form is then chosen from the number 1, so
// the result is singular although the input was not. "Many" is no number, a name may not span
// lines while a reason may, and one blank at the end is enough to miss a fixed text, as nothing is
// trimmed.
test.each([
  ['a fixed text', 'The driver stopped.', 'Der Treiber wurde beendet.'],
  [
    'a reason that is itself a message',
    'The driver did not start. The driver stopped.',
    'Der Treiber startete nicht. Der Treiber wurde beendet.',
  ],
  [
    'a reason of several lines that nobody knows',
    'The driver did not start. exit 1\nexit 2',
    'Der Treiber startete nicht. exit 1\nexit 2',
  ],
  ['a number picks the plural form anew', '1 files are left in a b.', 'In a b ist 1 Datei.'],
  ['no number, no match', 'Many files are left in a.', 'Many files are left in a.'],
  ['a name on two lines', 'Only English has this: a\nb.', 'Only English has this: a\nb.'],
  ['a text without translation', 'Only English has this: a.', 'Only English has this: a.'],
  ['a blank too many', 'The driver stopped. ', 'The driver stopped. '],
])('%s', (_, text, localized) => {
  expect(localizer.localize(text, 'de')).toBe(localized);
});

// Has to run before any test asks for `pl`. Without a loaded catalog `localizeSourceText` returns
// its input at once: the schedule test would fail, and the timing test would pass without
// measuring the matcher. Only `source` is filled because errors and statuses are read from that
// part alone.
keepCatalogs('pl', {
  format: {},
  source: mergeCatalogs(...Object.values(polish)),
  mobile: {},
});

test('the part of a schedule that is wrong is named in the language, too', () => {
  // The value is the English word, as code below the screens would insert it. `field` is one of
  // the names whose value is looked up as a message of its own, so "hour" is translated before it
  // goes into the Polish sentence.
  const text = sourceText('error.backend.routineCronValueInvalid', { field: 'hour' });
  // Only the inserted word and its quotes are checked, so the rest of the Polish sentence can be
  // reworded without touching this test.
  expect(localizeSourceText(text, 'pl')).toContain('„godzina”');
});

test('messages inside messages are translated three levels deep', () => {
  // Three openings and one ending make four messages inside each other. Depths 0, 1 and 2 each
  // translate one opening; at depth 2 the remaining reason is kept as it stands, so "The driver
  // stopped." stays English although the catalog knows it.
  const nested = `${'The driver did not start. '.repeat(3)}The driver stopped.`;
  expect(localizer.localize(nested, 'de')).toBe(
    `${'Der Treiber startete nicht. '.repeat(3)}The driver stopped.`,
  );
});

// The regular expression serves as the simple model of what the matcher must return, including
// which of several possible splits is chosen: each value as short as possible, from left to right.
test('a template fits the same texts as the pattern that it stands for', async () => {
  // These names cover the three kinds: `count` takes a number, `reason` any text, `a` and `b`
  // words on one line.
  const placeholder = fc.constantFrom('{count}', '{reason}', '{a}', '{b}');
  // The literals overlap on purpose: "x" also occurs in "xy" and "yx", so a literal is often found
  // at several places and the matcher has to pick the right one. None is empty, so two
  // placeholders never touch, and none needs escaping in a regular expression.
  const literal = fc.constantFrom('x', 'y', ' ', '\n', 'xy', 'yx');
  // Built from the same characters as the literals, so that random texts fit often enough. Digits
  // join up, as in "-1.5" and "5" giving "-1.55", but twelve words make a number of at most 15
  // characters, well under the length at which the matcher refuses one.
  const word = fc.constantFrom('x', 'y', ' ', '\n', '5', '-1.5');
  await fc.assert(
    fc.property(
      fc.constantFrom('', 'x'),
      fc.array(fc.tuple(placeholder, literal), { maxLength: 4 }),
      fc.constantFrom('', '{reason}', '{a}'),
      fc.array(word, { maxLength: 12 }),
      (first, middle, last, words) => {
        const template = [first, ...middle.flat(), last].join('');
        // One capturing group for each placeholder; the group for decimals does not capture, or
        // the values would shift. `[^]` also takes line breaks and `[^\n]` does not, which is the
        // difference between a message and words. The number is greedy, but no literal begins with
        // a digit or a point, so only one length can fit.
        const pattern = template
          .replaceAll('{count}', '(-?\\d+(?:\\.\\d+)?)')
          .replaceAll('{reason}', '([^]+?)')
          .replace(/\{[ab]\}/g, '([^\\n]+?)');
        const text = words.join('');
        // `slice(1)` drops the whole match and leaves the values. A template without placeholders
        // gives an empty list, which is a match, and must stay distinct from null, which is none.
        const expected = new RegExp(`^${pattern}$`).exec(text)?.slice(1) ?? null;
        expect(matchTemplate(compileTemplate(template), text)).toEqual(expected);
      },
    ),
    { numRuns: 5000 },
  );
});

test('100,000 characters from a server take milliseconds', () => {
  // Each text has about 100,000 characters and, apart from the line breaks, repeats what looks
  // like the fixed part of a message, so that a literal is found at thousands of places. A matcher
  // that tried every combination of places would take time that grows much faster than the text.
  const hard = [
    `Could not connect after ${' attempts. Trying again in :'.repeat(3600)}. `,
    `Dovik could not load ${'. '.repeat(50_000)}`,
    `The ${'{provider} CLI is working on a turn. '.repeat(2800)}`,
    `The context window of a model must be a whole number of tokens from ${' to '.repeat(25_000)}.`,
    '\n'.repeat(100_000),
  ];
  // Builds the lazy index and runs the matcher on short pieces first, so that this one-time work
  // is not measured. `matchingSourceKeys` does not fill the cache of results, so the timed calls
  // still do their full work.
  for (const text of hard) matchingSourceKeys(text.slice(0, 1000));
  const start = ownTime();
  for (const text of hard) localizeSourceText(text, 'pl');
  // The bound is on the average over the texts, so a single slow one can be offset by the others.
  expect((ownTime() - start) / hard.length).toBeLessThan(40);
});
