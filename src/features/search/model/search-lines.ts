/*
 * Flattens the sections of a search into one run of lines, each heading directly before the
 * results of its kind.
 */
import type { MobileSearchResult, MobileSearchSection } from './search-types';

/** A line of the list: the heading of a kind, or one result. */
export type SearchLine =
  | { kind: 'heading'; key: string; section: MobileSearchSection['key']; more: boolean }
  | { kind: 'result'; key: string; result: MobileSearchResult; first: boolean; last: boolean };

/**
 * A section without results still gives its heading. A lone result is both first and last.
 */
export const searchLines = (sections: readonly MobileSearchSection[]): SearchLine[] =>
  sections.flatMap(({ key: section, results, more }) => [
    { kind: 'heading', key: `heading:${section}`, section, more },
    ...results.map((result, index) => ({
      kind: 'result' as const,
      key: result.id,
      result,
      first: index === 0,
      last: index === results.length - 1,
    })),
  ]);
