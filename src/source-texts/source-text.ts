import { type Catalog, findMessage } from './catalog';
import { type SourceKey, source } from './en';
import { loadedCatalogs } from './loaded-catalogs';
import { createSourceLocalizer } from './source-localizer';
import { createTranslators } from './translate';

/** The errors and statuses of a language; nothing as long as it is not loaded. */
export function sourceTranslation(locale: string): Catalog | undefined {
  return locale === 'en' ? source : loadedCatalogs(locale)?.source;
}

const catalogs = { source, translation: sourceTranslation };

/** The errors and statuses in a language, in English as long as that language is not loaded. */
export const sourceTranslateFor = createTranslators<SourceKey>(catalogs);

/**
 * The English text of an error or a status. Code below the screens speaks English throughout; the
 * screens turn it into the user's language.
 */
export const sourceText = sourceTranslateFor('en');

const localizer = createSourceLocalizer(catalogs);

/** An English message, also one from a server, in the user's language; unchanged if it is unknown. */
export function localizeSourceText(text: string, locale: string): string {
  return localizer.localize(text, locale);
}

export function matchingSourceKeys(text: string): string[] {
  return localizer.matchingKeys(text);
}

/** Whether the text is one of the source texts just as it stands, with nothing filled in. */
export function isFixedSourceText(text: string): boolean {
  return matchingSourceKeys(text).some((key) => findMessage(source, key) === text);
}
