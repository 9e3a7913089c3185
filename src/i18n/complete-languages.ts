import type { TranslatedLocale } from './languages';

/** A language that lacks a text of any screen is not in here. */
const COMPLETE: ReadonlySet<TranslatedLocale> = new Set([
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
]);

/**
 * Whether a language has the texts of all screens. Until then its users read English: sentences of one
 * language between buttons of another help nobody, and a screen reader would say half of them wrongly.
 */
export const isComplete = (locale: TranslatedLocale): boolean => COMPLETE.has(locale);
