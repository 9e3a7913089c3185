import { type Catalog, findMessage } from '../catalog';
import { loadedCatalogs } from '../loaded-catalogs';
import { createTranslate, type Translate } from '../translate';
import { type SourceKey, source } from './en';
import { createSourceLocalizer } from './source-localizer';

/**
 * The English text of an error or a status. Code below the screens speaks English throughout; the
 * screens turn it into the user's language.
 */
export const sourceText: Translate<SourceKey> = createTranslate({
  source,
  locale: 'en',
  sourceLocale: 'en',
});

const translators = new Map<string, Translate<SourceKey>>([['en', sourceText]]);

export function sourceTranslation(locale: string): Catalog | undefined {
  return locale === 'en' ? source : loadedCatalogs(locale)?.source;
}

/** The errors and statuses in a language, in English as long as that language is not loaded. */
export function sourceTranslateFor(locale: string): Translate<SourceKey> {
  let translate = translators.get(locale);
  if (translate === undefined) {
    translate = createTranslate({
      source,
      get translation() {
        return sourceTranslation(locale);
      },
      locale,
      sourceLocale: 'en',
    });
    translators.set(locale, translate);
  }
  return translate;
}

const localizer = createSourceLocalizer({ source, translation: sourceTranslation });

/** An English message, also one from a host, in the user's language; unchanged if it is unknown. */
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
