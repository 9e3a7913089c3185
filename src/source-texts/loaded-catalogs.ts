import type { Catalog } from './catalog';

/** The texts of one language. Any of them may lack keys; those show in English. */
export type LanguageCatalogs = {
  readonly format: Catalog;
  /** Errors and statuses. */
  readonly source: Catalog;
  /** Everything that a screen shows, the other two included. */
  readonly mobile: Catalog;
};

const loaded = new Map<string, LanguageCatalogs>();

/** Nothing for English, which is always there, and for a language that was not loaded yet. */
export function loadedCatalogs(locale: string): LanguageCatalogs | undefined {
  return loaded.get(locale);
}

export function keepCatalogs(locale: string, catalogs: LanguageCatalogs): void {
  loaded.set(locale, catalogs);
}
