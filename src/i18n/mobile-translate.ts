import { isolated } from '#/base/isolated';
import type { Catalog } from '#/source-texts/catalog';
import { loadedCatalogs } from '#/source-texts/loaded-catalogs';
import { createTranslators } from '#/source-texts/translate';
import { enMobile, type MobileKey } from './catalogs/en';

export type { MobileKey } from './catalogs/en';

/** For keys that are put together from codes. */
export const isMobileKey = (key: string): key is MobileKey => Object.hasOwn(enMobile, key);

/** The screen texts of a language; nothing as long as it is not loaded. */
export function mobileCatalog(locale: string): Catalog | undefined {
  return locale === 'en' ? enMobile : loadedCatalogs(locale)?.mobile;
}

/** The same function for the same language for the life of the process. */
export const mobileTranslateFor = createTranslators<MobileKey>({
  source: enMobile,
  translation: mobileCatalog,
  // Errors and statuses are recognised by their whole text.
  fillingOf: (value, key) => (/^(error|status)\./.test(key) ? value : isolated(value)),
});
