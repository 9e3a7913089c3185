import type { Catalog } from './catalog';
import { enMobile, type MobileKey } from './catalogs/en';
import { loadedCatalogs } from './loaded-catalogs';
import { createTranslate, type Translate } from './translate';

export type { MobileKey } from './catalogs/en';

const translators = new Map<string, Translate<MobileKey>>();

/** The screen texts of a language; nothing as long as it is not loaded. */
export function mobileCatalog(locale: string): Catalog | undefined {
  return locale === 'en' ? enMobile : loadedCatalogs(locale)?.mobile;
}

/** The same function for the same language for the life of the process. */
export function mobileTranslateFor(locale: string): Translate<MobileKey> {
  let translate = translators.get(locale);
  if (translate === undefined) {
    translate = createTranslate({
      source: enMobile,
      get translation() {
        return mobileCatalog(locale);
      },
      locale,
      sourceLocale: 'en',
    });
    translators.set(locale, translate);
  }
  return translate;
}
