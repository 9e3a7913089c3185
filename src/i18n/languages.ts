import { anyOf } from '#/contracts/values/record-guard';
import { phoneLocale } from '#/platform/phone-locale';

export const TRANSLATED_LOCALES = [
  'en',
  'de',
  'es',
  'fr',
  'it',
  'ja',
  'ko',
  'nl',
  'pl',
  'pt',
  'ru',
  'tr',
  'zh',
] as const;

export type TranslatedLocale = (typeof TRANSLATED_LOCALES)[number];

/** What a user can choose: one of the languages, or to follow the phone. */
export const APP_LANGUAGES = ['system', ...TRANSLATED_LOCALES] as const;

export type AppLanguage = (typeof APP_LANGUAGES)[number];

export const DEFAULT_APP_LANGUAGE: AppLanguage = 'system';

export const isAppLanguage = anyOf(APP_LANGUAGES);

export const isTranslatedLocale = anyOf(TRANSLATED_LOCALES);

/** The language of the texts. */
export function resolveLocale(language: AppLanguage, phoneTag: string): TranslatedLocale {
  const wanted = language === 'system' ? languageOf(phoneTag) : language;
  return isTranslatedLocale(wanted) ? wanted : 'en';
}

/**
 * The language and region of numbers and dates. They keep the phone's region, also where the texts
 * are English for want of a translation, unless the user chose another language than the phone's.
 */
export function formatLocale(language: AppLanguage, phoneTag: string): string {
  const locale = resolveLocale(language, phoneTag);
  if (language !== 'system' && languageOf(phoneTag) !== locale) return locale;
  try {
    return Intl.getCanonicalLocales(phoneTag)[0] ?? locale;
  } catch {
    // The phone reports a tag that its own engine rejects, or the engine cannot tell.
    return locale;
  }
}

/** The phone's preferred languages as BCP 47 tags, the most preferred one first. Never fails. */
export function phoneLanguages(): string[] {
  try {
    return phoneLocale.languages();
  } catch {
    // A phone that cannot tell is treated as one that tells nothing.
    return [];
  }
}

function languageOf(tag: string): string {
  return (tag.split('-', 1)[0] ?? '').toLowerCase();
}
