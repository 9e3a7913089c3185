/*
 * Finds out which English catalog text a finished message was made from, takes the filled-in
 * values out of it and says the same in another language. English texts are compiled once into
 * templates and indexed by their first characters, so that a lookup tries few of them. The first
 * template that fits supplies the key and the values, and values that are messages themselves go
 * through the same steps again, to a fixed depth. Index and recent results belong to one localizer
 * and live as long as it does.
 */
import { type Catalog, messageForms } from './catalog';
import { compileTemplate, matchTemplate, type SourceTemplate } from './source-template';
import { createTranslators, type TextParams } from './translate';

/**
 * Used for building the index and for looking up in it, so both sides must cut at the same length.
 * "The driver stopped." is filed under "The ". A larger number makes the groups smaller but moves
 * more templates into the short list, which is tried for every text.
 */
const PREFIX_LENGTH = 4;
/**
 * Depth counts from 0 and a value is still looked up while the depth is below this, so three
 * levels are translated: 0, 1 and 2. It also bounds the recursion for texts that nest the same
 * message many times.
 */
const NESTING_DEPTH = 2;
/**
 * Counts pairs of locale and text, all languages together. Each entry holds the full text and its
 * result, so the memory used depends on the length of the messages, too.
 */
const CACHE_CAPACITY = 256;

/**
 * Both methods try the same candidates in the same order, but `localize` stops at the first fit
 * while `matchingKeys` goes through all. A key can appear twice in the list when two plural forms
 * of one message fit.
 */
export type SourceLocalizer = {
  /** The text in the language of `locale`, or unchanged where no English text fits it. */
  localize(text: string, locale: string): string;
  /** The keys of all English texts that `text` may have been made from, the likeliest first. */
  matchingKeys(text: string): string[];
};

/**
 * Made for each form of a message, so a plural message has several entries with the same key.
 */
type KeyedTemplate = { key: string; template: SourceTemplate };

/**
 * Every template is in exactly one of the two places, so a lookup that reads both misses none and
 * tries none twice.
 */
type TemplateIndex = {
  /**
   * The key is the first `PREFIX_LENGTH` characters of the text before the first placeholder.
   * Templates that share it stay in catalog order, which decides between two that fit.
   */
  byPrefix: Map<string, KeyedTemplate[]>;
  /** Too little fixed text in front to be found by it. */
  short: KeyedTemplate[];
};

/**
 * Each call makes its own index and cache, so a localizer is meant to be created once and kept,
 * not made anew for each text.
 */
export function createSourceLocalizer(catalogs: {
  /**
   * Read on the first lookup and not again: messages added later are not found.
   */
  source: Catalog;
  /**
   * Asked on every call, so a language that is loaded later takes effect without a new localizer.
   * Once it has a catalog, results are kept, so a changed catalog for the same locale would not
   * show in texts that are still cached.
   */
  translation: (locale: string) => Catalog | undefined;
}): SourceLocalizer {
  const translatorFor = createTranslators(catalogs);
  // In the order of last use: the first entry is the one to drop.
  const results = new Map<string, string>();
  // Stays undefined until the first lookup, so creating a localizer while modules load does not
  // compile the whole catalog.
  let index: TemplateIndex | undefined;

  function candidates(text: string): KeyedTemplate[] {
    index ??= buildIndex(catalogs.source);
    // Templates with enough fixed text in front come first, because they say more about the text
    // than one that begins with a placeholder. A text shorter than the prefix can only fit the
    // short list. The spread makes a new array and leaves the lists of the index as they are.
    return [...(index.byPrefix.get(text.slice(0, PREFIX_LENGTH)) ?? []), ...index.short];
  }

  // Does one level: match, collect the values by name, translate. `depth` is 0 for the whole text
  // and grows by one for each message inside a message. Only the outermost call is cached.
  function localizeNested(text: string, locale: string, depth: number): string {
    for (const { key, template } of candidates(text)) {
      // An empty list is a match without values, so the check has to be for null and not for the
      // length.
      const values = matchTemplate(template, text);
      if (values === null) continue;
      const params: Record<string, string | number> = {};
      // Values come in the order of the English placeholders, and from here on only the names
      // count, so a translation may put them in another order. If a name occurs twice in a
      // template, the later value wins.
      for (const [place, { name, kind }] of template.placeholders.entries()) {
        const value = values[place] ?? '';
        // The matcher has let through only digits with an optional sign and decimals, so this
        // cannot be NaN. As a number, "1" lets the translation choose its own plural form,
        // whichever English form was matched.
        if (kind === 'number') params[name] = Number(value);
        else if (kind === 'message' && depth < NESTING_DEPTH) {
          // A value that fits no template comes back unchanged, so an unknown reason such as "exit
          // 1" stands untranslated inside the translated sentence.
          params[name] = localizeNested(value, locale, depth + 1);
        } else params[name] = value;
      }
      // Returns at the first template that fits; later candidates are not tried even if they fit
      // as well.
      return translatorFor(locale)(key, params satisfies TextParams);
    }
    return text;
  }

  return {
    localize(text, locale) {
      // Comes before the cache, so nothing is stored for a language that is not loaded yet.
      // Otherwise the English text would be kept and still be shown after loading.
      if (locale === 'en' || catalogs.translation(locale) === undefined) return text;
      // The separator keeps pairs apart: without it, locale "a" with text "bc" and locale "ab"
      // with text "c" would share one entry.
      const cacheKey = `${locale}\0${text}`;
      const known = results.get(cacheKey);
      // `??` and not `||`, so that an empty result counts as known, too.
      const result = known ?? localizeNested(text, locale, 0);
      // Setting a key that a Map already has leaves it at its old position. Deleting it first
      // moves it to the end, which is what makes the order one of last use.
      results.delete(cacheKey);
      results.set(cacheKey, result);
      // A call adds at most one entry, so dropping one is enough: the 257th goes in and the least
      // recently used goes out.
      if (results.size > CACHE_CAPACITY) {
        // Destructuring takes just the first key from the iterator and does not copy the others.
        const [oldest = ''] = results.keys();
        results.delete(oldest);
      }
      return result;
    },
    // Not cached, and runs the matcher on every candidate, so it costs more than a repeated
    // `localize`.
    matchingKeys: (text) =>
      candidates(text)
        .filter(({ template }) => matchTemplate(template, text) !== null)
        .map(({ key }) => key),
  };
}

/**
 * Goes through the catalog in its own order and appends, so both lists keep that order. Each
 * plural form is compiled on its own, because the English text may have been made from any of
 * them.
 */
function buildIndex(source: Catalog): TemplateIndex {
  const index: TemplateIndex = { byPrefix: new Map(), short: [] };
  for (const [key, message] of Object.entries(source)) {
    for (const form of messageForms(message)) {
      const entry = { key, template: compileTemplate(form) };
      // The text before the first placeholder: all of it for a fixed text, and empty for one such
      // as "{count} files are left in {folder}.".
      const start = entry.template.literals[0];
      // Fixed texts of fewer than four characters land here as well, not only those with an early
      // placeholder. They could not be found by prefix, since a lookup cuts longer texts to four
      // characters.
      if (start.length < PREFIX_LENGTH) {
        index.short.push(entry);
        continue;
      }
      const prefix = start.slice(0, PREFIX_LENGTH);
      const others = index.byPrefix.get(prefix);
      if (others === undefined) index.byPrefix.set(prefix, [entry]);
      else others.push(entry);
    }
  }
  return index;
}
