import type { TranslatedLocale } from './languages';

/** By the rules of the language: a Turkish "i" keeps its dot. */
export const inCapitals = (text: string, locale: TranslatedLocale): string =>
  (locale === 'tr' ? text.replaceAll('i', 'İ') : text).toUpperCase();

/** For the start of a line: most languages write weekdays and months small. */
export function withCapital(text: string, locale: TranslatedLocale): string {
  const [first = ''] = text;
  return inCapitals(first, locale) + text.slice(first.length);
}
