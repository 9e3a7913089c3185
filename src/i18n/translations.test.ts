/*
 * Checks the catalog of each translated locale against the English one and against the code that
 * shows and redacts texts. The catalog is loaded once per locale, before its tests, which then
 * only read it. Apart from the completeness test, each gathers the offending entries and expects
 * none, so a failure prints them.
 */
import { beforeAll, describe, expect, test } from 'vitest';
import { redactText } from '#/base/redact-text';
import { type Catalog, findMessage, type Message, messageForms } from '#/source-texts/catalog';
import { enMobile } from './catalogs/en';
import { isComplete } from './complete-languages';
import { TRANSLATED_LOCALES } from './languages';
import { loadLanguage } from './load-language';
import { mobileCatalog } from './mobile-translate';
import { userErrorMessage } from './user-error-message';

/**
 * Sorted and without duplicates, so neither word order nor repetition across plural forms counts:
 * "{b} of {a}" gives the same list as "{a} of {b}".
 */
const placeholdersOf = (message: Message) =>
  [...new Set(messageForms(message).flatMap((form) => form.match(/\{\w+\}/g) ?? []))].sort();

/** The plural forms that a language needs for the numbers that an app counts. */
function pluralFormsOf(locale: string): string[] {
  const rules = new Intl.PluralRules(locale);
  // Samples 0 to 199, which gives "one" and "other" for English. Forms that only fractions or
  // larger numbers take are not demanded.
  return [...new Set(Array.from({ length: 200 }, (_, count) => rules.select(count)))];
}

describe.each(TRANSLATED_LOCALES)('the texts in %s', (locale) => {
  let texts: [key: string, message: Message][];

  beforeAll(async () => {
    await loadLanguage(locale);
    texts = Object.entries(mobileCatalog(locale) ?? {});
  });

  test('stand for English ones and fill the same placeholders', () => {
    const wrong = texts.filter(([key, message]) => {
      const english = findMessage(enMobile as Catalog, key);
      return english === undefined || `${placeholdersOf(english)}` !== `${placeholdersOf(message)}`;
    });
    expect(wrong).toEqual([]);
  });

  test('are shown once there is one for every English text', () => {
    const translated = new Set(texts.map(([key]) => key));
    // A partial translation is allowed, but isComplete must then say false.
    const isWhole = Object.keys(enMobile).every((key) => translated.has(key));
    expect(isComplete(locale)).toBe(isWhole);
  });

  test('have every plural form that the language uses', () => {
    const forms = pluralFormsOf(locale);
    const wrong = texts.filter(([key, message]) => {
      const english = findMessage(enMobile as Catalog, key);
      if (typeof message === 'string') {
        // One text serves all numbers only where the language has no plural.
        return typeof english === 'object' && forms.length > 1;
      }
      return forms.some((form) => !(form in message));
    });
    expect(wrong).toEqual([]);
  });

  test('are shown as they are where they tell what went wrong', () => {
    // Digits stand in for placeholders, as in a real message. A text survives only if it is of no
    // known kind, looks neither technical nor secret, and fits the length limit; otherwise another
    // sentence or the empty fallback comes back.
    const wrong = texts
      .filter(([key]) => /error|fail/i.test(key))
      .flatMap(([, message]) => messageForms(message))
      .map((form) => form.replace(/\{\w+\}/g, '7'))
      .filter((text) => userErrorMessage(text, '', locale) !== text);
    expect(wrong).toEqual([]);
  });

  test('hold nothing that looks like a secret', () => {
    const wrong = texts.filter(([, message]) =>
      messageForms(message).some((form) => redactText(form) !== form),
    );
    expect(wrong).toEqual([]);
  });
});
