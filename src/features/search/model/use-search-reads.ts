import {
  type InfiniteData,
  type UseInfiniteQueryResult,
  type UseQueryResult,
  useInfiniteQuery,
  useQuery,
} from '@tanstack/react-query';
import { useEffect, useState } from 'react';
import type { RoutineCalendarOwner } from '#/contracts/automation/routines';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { mobileSearchSources } from './mobile-search';
import { keepsEarlierHits, MOBILE_SEARCH_DEBOUNCE_MS, routineOwnersKey } from './search-inputs';
import { normalizeMobileSearchQuery } from './search-text';
import type { MobileSearchFilter, MobileSearchPages, MobileSearchRoutines } from './search-types';

const ROUTINES_FRESH_MS = 60_000;
/** No run is planned in a window without length, so that only the routines themselves are read. */
const WINDOW_AHEAD_MS = 60_000;

/** Whether the server can be asked, or will be able to in a moment. */
export type SearchLink = 'online' | 'connecting' | 'away';

type Page<Hit> = { results: readonly Hit[]; nextCursor: string | null };
type Search<Hit> = UseInfiniteQueryResult<InfiniteData<Page<Hit>>>;
type LoadPage<Hit> = (text: string, serverId: string, cursor: string | null) => Promise<Page<Hit>>;

/** Debounces the query: as a server is asked for it, once the user has paused for a moment. */
function useSettledQuery(query: string): string {
  const [settled, setSettled] = useState('');
  useEffect(() => {
    const settle = () => setSettled(normalizeMobileSearchQuery(query));
    const timer = setTimeout(settle, MOBILE_SEARCH_DEBOUNCE_MS);
    return () => clearTimeout(timer);
  }, [query]);
  return settled;
}

function usePagedSearch<Hit>(
  queryKey: readonly [...unknown[], text: string],
  serverId: string,
  load: LoadPage<Hit>,
  enabled: boolean,
): Search<Hit> {
  const text = String(queryKey.at(-1));
  return useInfiniteQuery({
    queryKey,
    queryFn: ({ pageParam }) => load(text, serverId, pageParam),
    initialPageParam: null as string | null,
    getNextPageParam: ({ nextCursor }) => nextCursor,
    enabled,
    retry: false,
    placeholderData: (earlier, search) =>
      search && keepsEarlierHits(search.queryKey, queryKey) ? earlier : undefined,
  });
}

const hitsOf = <Hit>({ data }: Search<Hit>): readonly Hit[] =>
  data?.pages.flatMap(({ results }) => results) ?? [];

type Read = Pick<UseQueryResult, 'isError' | 'isFetching'>;

function statusOf({ isError, isFetching }: Read, hasAnswer: boolean, link: SearchLink) {
  if (isFetching || (link === 'connecting' && !hasAnswer)) return 'loading';
  // Away, the server can't be asked: what it has said before still stands.
  return isError || (link === 'away' && !hasAnswer) ? 'error' : 'ready';
}

type Options = {
  serverId: string;
  link: SearchLink;
  /** As typed. */
  query: string;
  filter: MobileSearchFilter;
  canSearchFiles: boolean;
  /** Whose routines are searched. */
  owners: readonly RoutineCalendarOwner[];
};

/** What has to be asked of the server: messages and files by the query, and all routines at once. */
export function useSearchReads(options: Options) {
  const { serverId, link, query, filter, canSearchFiles, owners } = options;
  const { searchMessages, searchFiles, loadRoutineCalendar } = useMobileWorkspaceActions();
  const scope = useQueryScope();
  const isOnline = link === 'online';
  const text = useSettledQuery(query);
  const isPending = text !== normalizeMobileSearchQuery(query);
  const typed = mobileSearchSources(filter, query);
  const settled = mobileSearchSources(filter, text);

  const messages = usePagedSearch(
    queryKeys.messageSearch(scope, serverId, text),
    serverId,
    searchMessages,
    isOnline && settled.messages,
  );
  const files = usePagedSearch(
    queryKeys.fileSearch(scope, serverId, text),
    serverId,
    searchFiles,
    isOnline && canSearchFiles && settled.files,
  );
  const routines = useQuery({
    queryKey: queryKeys.serverRoutineSearch(scope, serverId, routineOwnersKey(owners)),
    async queryFn() {
      const moment = new Date(Date.now() + WINDOW_AHEAD_MS).toISOString();
      const calendar = await loadRoutineCalendar({ from: moment, to: moment }, serverId, owners);
      return calendar.routines;
    },
    enabled: isOnline && typed.routines,
    retry: false,
    staleTime: ROUTINES_FRESH_MS,
  });

  function pagesOf<Hit>(
    search: Search<Hit>,
    hits: readonly Hit[],
    source: 'messages' | 'files',
  ): MobileSearchPages<Hit> {
    if (!typed[source]) return { status: 'idle' };
    // Hits of an earlier text only stand in while those of this one are on their way.
    const isThere = settled[source] && (isOnline || !search.isPlaceholderData);
    const hasAnswer = isThere && search.data !== undefined;
    return {
      status: isPending && link !== 'away' ? 'loading' : statusOf(search, hasAnswer, link),
      items: isThere ? hits : [],
      hasMore: isOnline && !isPending && search.hasNextPage,
      pages: search.data?.pages.length ?? 0,
    };
  }
  const routinesRead: MobileSearchRoutines = typed.routines
    ? {
        status: routines.data ? 'ready' : statusOf(routines, false, link),
        items: routines.data ?? [],
      }
    : { status: 'idle', items: [] };

  return {
    messages: pagesOf(messages, hitsOf(messages), 'messages'),
    files: canSearchFiles ? pagesOf(files, hitsOf(files), 'files') : ({ status: 'idle' } as const),
    routines: routinesRead,
    loadMore: (source: 'messages' | 'files') =>
      source === 'files' ? files.fetchNextPage() : messages.fetchNextPage(),
    refresh: async () =>
      isOnline &&
      Promise.all([
        settled.messages && messages.refetch(),
        canSearchFiles && settled.files && files.refetch(),
        typed.routines && routines.refetch(),
      ]),
    /** Asks again for what has failed, and for nothing else. */
    retry: () =>
      Promise.all([
        ...[messages, files].map(
          (search) =>
            search.isError &&
            (search.isFetchNextPageError ? search.fetchNextPage() : search.refetch()),
        ),
        routines.isError && routines.refetch(),
      ]),
  };
}
