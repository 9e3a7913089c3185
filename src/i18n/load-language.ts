/*
 * Fetches the texts of one language on demand and stores them where the translators look them up
 * synchronously. `loadLanguage` settles at once for English and for stored languages; otherwise
 * all callers share one running import. `importCatalogs` then merges the parts and stores them in
 * a single call, so format, source and screen texts become available together.
 */
import { type Catalog, mergeCatalogs } from '#/source-texts/catalog';
import { keepCatalogs, loadedCatalogs } from '#/source-texts/loaded-catalogs';
import type { TranslatedLocale } from './languages';

type Namespaces = Readonly<Record<string, Catalog>>;

/** One import for each language, so that the app loads no more than the one it shows. */
const IMPORTS: Record<
  Exclude<TranslatedLocale, 'en'>,
  () => Promise<[screens: Namespaces & { format: Catalog }, source: Namespaces]>
> = {
  // The order of the pair counts: `importCatalogs` takes the screens first and the source texts
  // second.
  de: () => Promise.all([import('./catalogs/de'), import('#/source-texts/de')]),
  es: () => Promise.all([import('./catalogs/es'), import('#/source-texts/es')]),
  fr: () => Promise.all([import('./catalogs/fr'), import('#/source-texts/fr')]),
  it: () => Promise.all([import('./catalogs/it'), import('#/source-texts/it')]),
  ja: () => Promise.all([import('./catalogs/ja'), import('#/source-texts/ja')]),
  ko: () => Promise.all([import('./catalogs/ko'), import('#/source-texts/ko')]),
  nl: () => Promise.all([import('./catalogs/nl'), import('#/source-texts/nl')]),
  pl: () => Promise.all([import('./catalogs/pl'), import('#/source-texts/pl')]),
  pt: () => Promise.all([import('./catalogs/pt'), import('#/source-texts/pt')]),
  ru: () => Promise.all([import('./catalogs/ru'), import('#/source-texts/ru')]),
  tr: () => Promise.all([import('./catalogs/tr'), import('#/source-texts/tr')]),
  zh: () => Promise.all([import('./catalogs/zh'), import('#/source-texts/zh')]),
};

/**
 * Holds only imports that are still running; finished ones are found through `loadedCatalogs`.
 */
const loading = new Map<TranslatedLocale, Promise<void>>();

/** Resolves when the texts of the language can be looked up. English is always there. */
export function loadLanguage(locale: TranslatedLocale): Promise<void> {
  if (locale === 'en' || loadedCatalogs(locale) !== undefined) return Promise.resolve();
  let load = loading.get(locale);
  if (load === undefined) {
    // Removing the entry after a failure as well lets the next call try again instead of getting
    // the old rejection.
    load = importCatalogs(locale).finally(() => loading.delete(locale));
    loading.set(locale, load);
  }
  return load;
}

async function importCatalogs(locale: Exclude<TranslatedLocale, 'en'>): Promise<void> {
  const [screens, sources] = await IMPORTS[locale]();
  const source = mergeCatalogs(...Object.values(sources));
  // `mobile` contains the source texts too, so that a screen's translator can also find error and
  // status keys.
  keepCatalogs(locale, {
    format: screens.format,
    source,
    mobile: mergeCatalogs(source, ...Object.values(screens)),
  });
}
