import type { MobileKey } from '#/i18n/mobile-translate';
import { searchResults } from './search-results';
import { normalizeMobileSearchQuery } from './search-text';
import type {
  MobileSearchFilter,
  MobileSearchInput,
  MobileSearchPages,
  MobileSearchResult,
  MobileSearchSection,
  MobileSearchView,
} from './search-types';

/** The results of each kind that are shown among those of all others. */
export const MOBILE_SEARCH_SECTION_LIMIT = 3;
/** With fewer pages than this the next one is read by itself, if none has shown anything. */
export const MOBILE_SEARCH_READ_ON_PAGES = 3;

export const SEARCH_FILTER_LABELS: Readonly<Record<MobileSearchFilter, MobileKey>> = {
  all: 'mobile.search.filter.all',
  agents: 'mobile.search.filter.agents',
  channels: 'mobile.search.filter.channels',
  messages: 'mobile.search.filter.messages',
  files: 'mobile.search.filter.files',
  routines: 'mobile.search.filter.routines',
  settings: 'mobile.search.filter.settings',
};

/** What has to be asked for; all other lists are there already. */
export type MobileSearchSources = { messages: boolean; files: boolean; routines: boolean };

export function mobileSearchSources(
  filter: MobileSearchFilter,
  query: string,
): MobileSearchSources {
  const hasQuery = normalizeMobileSearchQuery(query) !== '';
  const inAll = filter === 'all' && hasQuery;
  return {
    messages: inAll || (filter === 'messages' && hasQuery),
    files: inAll || filter === 'files',
    routines: inAll || filter === 'routines',
  };
}

type Found = { results: MobileSearchResult[]; more: boolean };

/**
 * Looks no further than for the first result that is held back. A message that came between two pages pushes
 * the last hit of the one into the next: it counts once.
 */
function collect<Item>(
  items: readonly Item[],
  resultOf: (item: Item) => MobileSearchResult | null,
  limit: number,
): Found {
  const results: MobileSearchResult[] = [];
  const ids = new Set<string>();
  for (const item of items) {
    const result = resultOf(item);
    if (!result || ids.has(result.id)) continue;
    if (results.length === limit) return { results, more: true };
    ids.add(result.id);
    results.push(result);
  }
  return { results, more: false };
}

type Progress = { loading: boolean; failed: boolean; readOn: boolean; canLoadMore: boolean };

function progressOf(pages: MobileSearchPages<unknown>, { results }: Found): Progress {
  const isReady = pages.status === 'ready';
  const canReadOn = isReady && pages.hasMore;
  const readOn =
    canReadOn && results.length === 0 && (pages.pages ?? 1) < MOBILE_SEARCH_READ_ON_PAGES;
  return {
    loading: pages.status === 'loading' || readOn,
    failed: pages.status === 'error',
    readOn,
    canLoadMore: canReadOn && !readOn,
  };
}

const itemsOf = <Hit>(pages: MobileSearchPages<Hit>): readonly Hit[] =>
  pages.status === 'idle' ? [] : pages.items;

const hasMorePages = (pages: MobileSearchPages<unknown>): boolean =>
  pages.status !== 'idle' && pages.hasMore;

/** What the search shows: a section for each kind, in a fixed order, each in the order of its source. */
export function mobileSearchView(input: MobileSearchInput): MobileSearchView {
  const { filter } = input;
  const hasQuery = normalizeMobileSearchQuery(input.query) !== '';
  const isOverview = filter === 'all' && hasQuery;
  const limit = isOverview ? MOBILE_SEARCH_SECTION_LIMIT : Number.POSITIVE_INFINITY;
  const result = searchResults(input);

  const messages = collect(itemsOf(input.messages), result.messages, limit);
  const files = collect(itemsOf(input.files), result.files, limit);
  const find: Record<MobileSearchSection['key'], () => Found> = {
    agents: () => collect(input.agents, result.agents, limit),
    channels: () => collect(input.channels, result.channels, limit),
    messages: () => ({ ...messages, more: messages.more || hasMorePages(input.messages) }),
    files: () => ({ ...files, more: files.more || hasMorePages(input.files) }),
    routines: () => collect(input.routines.items, result.routines, limit),
    settings: () => collect(input.settings, result.settings, limit),
  };
  const overview = ['agents', 'channels', 'messages', 'files', 'routines', 'settings'] as const;
  const keys = filter !== 'all' ? [filter] : hasQuery ? overview : overview.slice(0, 2);
  const sections = keys
    .map((key) => ({ key, ...find[key]() }))
    .filter(({ results }) => results.length > 0)
    .map((section) => ({ ...section, more: isOverview && section.more }));

  const progress = {
    messages: progressOf(input.messages, messages),
    files: progressOf(input.files, files),
    routines: {
      loading: input.routines.status === 'loading',
      failed: input.routines.status === 'error',
      canLoadMore: false,
    },
  };
  const reads = Object.entries(progress)
    .filter(([key]) => filter === 'all' || filter === key)
    .map(([, read]) => read);
  const loading = reads.some((read) => read.loading);
  const failed = reads.some((read) => read.failed);
  const canLoadMore = filter !== 'all' && reads.some((read) => read.canLoadMore);

  const stateWithoutResults = () => {
    if (loading) return 'loading';
    if (failed) return 'error';
    return filter === 'messages' && !hasQuery ? 'hint' : 'empty';
  };
  return {
    state: sections.length > 0 || canLoadMore ? 'results' : stateWithoutResults(),
    sections,
    loading,
    failed,
    canLoadMore,
    readOn: { messages: progress.messages.readOn, files: progress.files.readOn },
  };
}
