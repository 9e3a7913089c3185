/*
 * Picks the plural form for a number in a given language, so that a text with several forms can
 * show the right one. It asks the engine's Intl.PluralRules first and keeps one rules object per
 * locale string in a map shared by all calls. Engines without that API go to a hand-written table
 * for a fixed set of languages, with English-like behaviour for the rest. Both ways return a
 * category name and never the text itself.
 */
import type { PluralCategory } from './catalog';

/**
 * Keyed by the locale string exactly as given, so "pl" and "pl-PL" get separate entries. Entries
 * are never removed, so the map grows with the number of different strings passed in. Reusing the
 * object avoids building new rules for each text shown.
 */
const rulesByLocale = new Map<string, Intl.PluralRules>();

/** The plural form that a language uses for a number. */
export function pluralCategory(locale: string, count: number): PluralCategory {
  // typeof comes first because naming an undeclared global directly would throw a ReferenceError.
  // The second test covers engines that have Intl but not its plural rules.
  if (typeof Intl === 'undefined' || Intl.PluralRules === undefined) {
    // This way out leaves the cache untouched, because the table needs no object that is worth
    // keeping.
    return builtInCategory(locale, count);
  }
  let rules = rulesByLocale.get(locale);
  // The first call for a locale builds and stores its rules, and later calls skip straight to
  // select.
  if (rules === undefined) {
    rules = createRules(locale);
    // The result is stored under the requested string even if createRules fell back to English. A
    // malformed tag therefore costs one caught exception, not one per call.
    rulesByLocale.set(locale, rules);
  }
  // The rules were created without options, so they are for counting (1 file, 2 files) and not for
  // ranks (1st, 2nd).
  return rules.select(count);
}

/**
 * Always returns usable rules, so pluralCategory does not have to handle a bad locale.
 */
function createRules(locale: string): Intl.PluralRules {
  try {
    // The constructor throws a RangeError for a malformed tag such as "pl_PL" with an underscore.
    // A well-formed tag without data does not throw: the engine then uses its own default locale,
    // and the English fallback below is not reached.
    return new Intl.PluralRules(locale);
  } catch {
    // Not a language tag that the engine knows.
    return new Intl.PluralRules('en');
  }
}

/** For engines without plural rules of their own. */
function builtInCategory(locale: string, count: number): PluralCategory {
  // Drops the sign for the branches that read size, so in Polish -3 gets the same form as 3.
  const size = Math.abs(count);
  // False for fractions, and also for NaN and Infinity. The Polish and Russian branches use it to
  // send all of these to other.
  const whole = Number.isInteger(size);
  // Keeps just the language part and ignores case, so "pt-BR" and "PT" both reach the pt branch.
  // An empty string matches no case and falls to the default.
  switch (locale.split('-', 1)[0]?.toLowerCase()) {
    case 'de':
    case 'nl':
      // 1 gives one; 0, 2 and 1.5 give other.
      return size === 1 ? 'one' : 'other';
    case 'es':
    case 'it':
      // 1 gives one, 2,000,000 gives many, and 0, 5 or 2,500,000 give other. The many form exists
      // because these languages put a preposition after a round million, as in "un millón de
      // archivos".
      return size === 1 ? 'one' : isMillions(size) ? 'many' : 'other';
    case 'fr':
      return count >= 0 && count < 2 ? 'one' : 'other';
    case 'ja':
    case 'ko':
    case 'zh':
      // Nouns in these languages do not change with the number, so a text needs just the one form.
      return 'other';
    case 'pl':
      // Fractions have to leave before the digit tests, which make sense for whole numbers only.
      // 1.5 gives other.
      if (!whole) return 'other';
      // Only 1 itself is one, so 21 gives many, unlike in Russian. 3 and 22 give few, while 0, 5
      // and 12 give many.
      return size === 1 ? 'one' : endsInTwoToFour(size) ? 'few' : 'many';
    case 'pt':
      // Everything below 2 is one, so 0, 1 and 1.5 share a form. 2 gives other and 3,000,000 gives
      // many.
      return size < 2 ? 'one' : isMillions(size) ? 'many' : 'other';
    case 'ru':
      // Same early exit as for Polish: 2.5 must not reach the tests on the last digit.
      if (!whole) return 'other';
      // The last digit decides, except for numbers ending in 11: 1, 21 and 101 give one, while 11
      // and 111 go on to the next line and become many.
      if (size % 10 === 1 && size % 100 !== 11) return 'one';
      // 2, 24 and 103 give few. 0, 5, 11 and 13 give many.
      return endsInTwoToFour(size) ? 'few' : 'many';
    default:
      // Languages without a branch of their own get the English split: 1 is one and any other
      // number is other.
      return count === 1 ? 'one' : 'other';
  }
}

/**
 * Tells whether a number is a round count of millions, for the languages that have a separate form
 * for it.
 */
function isMillions(size: number): boolean {
  // Zero needs its own test because 0 % 1,000,000 is also 0, and it would otherwise count as
  // millions. 1,000,000 and 7,000,000 pass, 1,500,000 does not.
  return size !== 0 && size % 1_000_000 === 0;
}

/**
 * Shared by Polish and Russian, whose few form follows the same pattern. It expects a whole number
 * of zero or more: 2.5 would pass the range test, so both callers return early for fractions.
 */
function endsInTwoToFour(size: number): boolean {
  const last = size % 10;
  // The last digit alone is not enough, because 12, 13 and 14 behave like 5 and not like 2, 3 and
  // 4.
  const lastTwo = size % 100;
  // 23 passes with last digit 3 and last two digits 23. 112 has last digit 2 but ends in 12, so it
  // fails, while 122 passes again.
  return last >= 2 && last <= 4 && !(lastTwo >= 12 && lastTwo <= 14);
}
