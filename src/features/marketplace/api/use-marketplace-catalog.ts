/*
 * Gathers the marketplace's agents, apps and skills into one array of listings for a search and a
 * category. The typed text settles first, then becomes part of the query keys, so a new search is
 * a new pair of queries. Agents and skills come from the account service, while apps are built on
 * the device and matched here.
 */
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import type { MarketplaceQuery } from '#/contracts/marketplace/marketplace-skills';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useText } from '#/i18n/text-bundle';
import {
  agentListing,
  appListings,
  type MarketplaceFilter,
  type MarketplaceKind,
  type MarketplaceListing,
  matchesQuery,
  skillListing,
} from '../model/marketplace-listing';
import {
  listMarketplaceAgents,
  listMarketplaceSkills,
  MARKETPLACE_PAGE_SIZE,
} from './marketplace-catalog';

const TYPING_PAUSE_MS = 220;
const LISTS_FRESH_MS = 300_000;
const NONE: readonly MarketplaceListing[] = [];

/** Debounces the search: what is typed, once the user has paused for a moment. */
function useSettledSearch(typed: string): string {
  const text = typed.trim();
  const [search, setSearch] = useState(text);
  // Each change of the text cancels the timer before it: typing `c` and 100 ms later `ch` sets
  // only `ch`, 320 ms after the first letter. The text of the first render is used without a
  // pause.
  useEffect(() => {
    const timer = setTimeout(() => setSearch(text), TYPING_PAUSE_MS);
    return () => clearTimeout(timer);
  }, [text]);
  return search;
}

type Options = {
  /** As typed. */
  query: string;
  filter: MarketplaceFilter;
};

/**
 * What the marketplace offers for a search and a category. Of the other filters, only the kind saves
 * questions here: whoever shows the listings applies them.
 */
export function useMarketplaceCatalog({ query, filter: { kind, category } }: Options) {
  const apiUrl = useMobileSession().session?.apiUrl;
  const search = useSettledSearch(query);
  const { t } = useText();

  // `kind` is not in the key and only switches the query on or off, so a list that was loaded
  // before is still in the cache when the filter widens again.
  const listOf = <Page>(
    listed: MarketplaceKind,
    name: string,
    load: (apiUrl: string, query: MarketplaceQuery, signal: AbortSignal) => Promise<Page>,
  ) => ({
    queryKey: queryKeys.marketplace(apiUrl ?? '', name, search, category),
    queryFn: ({ signal }: { signal: AbortSignal }) =>
      load(
        apiUrl ?? '',
        {
          sort: 'installs',
          limit: MARKETPLACE_PAGE_SIZE,
          ...(search && { query: search }),
          ...(category && { category }),
        },
        signal,
      ),
    enabled: apiUrl !== undefined && (kind === null || kind === listed),
    staleTime: LISTS_FRESH_MS,
    retry: false,
  });
  const agents = useQuery(listOf('agent', 'agents', listMarketplaceAgents));
  const skills = useQuery(listOf('skill', 'skills', listMarketplaceSkills));

  const agentPage = agents.data;
  const skillPage = skills.data;
  // A page that has not come counts as empty, so apps show while the other lists load. A
  // switched-off query may still hold cached data, which is why the kind has to be filtered again
  // later.
  const listings = useMemo(() => {
    if (apiUrl === undefined) return NONE;
    return [
      ...(agentPage?.agents ?? []).map((agent) => agentListing(apiUrl, agent)),
      ...appListings(apiUrl, t).filter((app) => matchesQuery(app, search)),
      ...(skillPage?.skills ?? []).map((skill) => skillListing(apiUrl, skill)),
    ];
  }, [apiUrl, agentPage, skillPage, search, t]);

  return {
    listings,
    /** What they were searched for. */
    search,
    pending: [agents, skills].some(isLoading),
    failed: [agents, skills].some(hasFailed),
    refetch: () => Promise.all([agents.refetch(), skills.refetch()]),
  };
}

// A list that nobody needs now is neither.
const isLoading = ({ isPending, fetchStatus }: UseQueryResult) =>
  isPending && fetchStatus !== 'idle';
/**
 * A refetch that fails while older data is still there does not count: the listings stay usable.
 */
const hasFailed = ({ isEnabled, isError, data }: UseQueryResult) =>
  isEnabled && isError && data === undefined;
