import type { TranslatedLocale } from './languages';

/** Languages that lack the text of any screen. */
const INCOMPLETE: ReadonlySet<TranslatedLocale> = new Set<TranslatedLocale>();

/**
 * Whether a language has the texts of all screens. Until then its users read English: sentences of one
 * language between buttons of another help nobody, and a screen reader would say half of them wrongly.
 */
export const isComplete = (locale: TranslatedLocale): boolean => !INCOMPLETE.has(locale);
