import type { TranslatedLocale } from './languages';

const COMPLETE: ReadonlySet<TranslatedLocale> = new Set([
  'en',
  'de',
  'ru',
  'ja',
  'fr',
  'pl',
  'es',
  'ko',
  'it',
  'pt',
  'zh',
  'tr',
]);

/**
 * Whether a language has the texts of all screens. Until then its users read English: sentences of one
 * language between buttons of another help nobody, and a screen reader would say half of them wrongly.
 */
export const isComplete = (locale: TranslatedLocale): boolean => COMPLETE.has(locale);
