/*
 * Turns a typed query and a filter into the view that the search page shows for the active server.
 * The query goes to `useSearchReads` with the server, the state of its link and the owners whose
 * routines count; `mobileSearchView` then merges the answers with agents, channels and settings.
 * Control also runs back: the view's `readOn` flags ask the reads for further pages of messages
 * and files. The sum of the view's results is kept and reported once, when the page goes away.
 */
import { useEffect, useRef, useState } from 'react';
import type { RoutineCalendarOwner } from '#/contracts/automation/routines';
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useServer, useServerLeft } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { useText } from '#/i18n/text-bundle';
import { isIOS } from '#/platform/platform-flags';
import { useLasting } from '#/shared/lib/use-lasting';
import { mobileSearchView } from './mobile-search';
import { availableSearchFilters } from './search-inputs';
import { mobileSearchSettings } from './search-settings';
import type { MobileSearchFilter, MobileSearchView } from './search-types';
import { type SearchLink, useSearchReads } from './use-search-reads';

/** An account without servers still finds the app's settings. */
const NOTHING_TO_ASK = {
  messages: { status: 'idle' },
  files: { status: 'idle' },
  routines: { status: 'idle', items: [] },
} as const;

/**
 * Online goes before all else. A lost link counts as `connecting` until the loss has lasted, so a
 * short drop isn't shown as `away`. Without a server record, a directory that is still loading
 * counts as a server to come.
 */
function useSearchLink(server: WorkspaceServer | undefined): SearchLink {
  const isListing = useMobileWorkspaceSelector(
    ({ serverDirectoryState }) => serverDirectoryState === 'loading',
  );
  const isOnline = showsOnline(server);
  const isComing = server ? server.initialConnectionPending : isListing;
  // Most links are back before anybody has read that they were lost.
  const isAway = useLasting(!isOnline && !isComing);
  if (isOnline) return 'online';
  return isAway ? 'away' : 'connecting';
}

/** Searches all that the active server holds, and the app's settings. */
export function useSearch(query: string, chosen: MobileSearchFilter) {
  const { t } = useText();
  const { session } = useMobileSession();
  const activeServer = useMobileWorkspaceSelector((workspace) => workspace.activeServer);
  const agents = useMobileWorkspaceSelector((workspace) => workspace.activeAgents);
  const hiddenChannelIds = useMobileWorkspaceSelector((workspace) => workspace.hiddenChannelIds);
  const { id: serverId, membershipId } = activeServer;
  // Another server stands in while none is chosen.
  const server = useServer(serverId);
  const serverName = server?.name ?? null;
  const link = useSearchLink(server);
  const hasNoServer = useServerLeft(serverId);
  const { channels: allChannels, supported: hasChannels } = useChannels(serverId);
  const { canSearchFiles } = useServerChecks(serverId, 'canSearchFiles');

  // `chosen` itself is not reset: while its filter is gone, 'all' stands in, and the choice counts
  // again once the filter is back.
  const filters = availableSearchFilters({ hasChannels, canSearchFiles });
  // The server may have lost what was chosen.
  const filter = filters.includes(chosen) ? chosen : 'all';
  // The owners below are built from this list, so a channel that is archived or hidden also drops
  // its routines from the search.
  const channels = hasChannels
    ? allChannels.filter(({ id, archived }) => !archived && !hiddenChannelIds.includes(id))
    : [];
  const owners: RoutineCalendarOwner[] = [
    ...agents.map(({ id }) => ({ kind: 'agent' as const, agentId: id })),
    ...channels.map(({ id }) => ({ kind: 'channel' as const, channelId: id })),
  ];
  const reads = useSearchReads({ serverId, link, query, filter, canSearchFiles, owners });
  const { loadMore, retry, refresh } = reads;
  // The reads hook runs in both cases, as hooks must not be skipped; only its results are swapped
  // for idle ones.
  const { messages, files, routines } = hasNoServer ? NOTHING_TO_ASK : reads;
  const view = mobileSearchView({
    query,
    filter,
    reader: { memberId: membershipId || null, accountUserId: session?.user.id ?? null },
    agents,
    channels,
    settings: mobileSearchSettings({ t, serverName, isIOS, hasChannels }),
    routines,
    messages,
    files,
  });

  // These follow the finished view, because only the view knows whether its sections want another
  // page.
  useReadingOn(view.readOn.messages, () => loadMore('messages'));
  useReadingOn(view.readOn.files, () => loadMore('files'));
  useSearchEvent(query, view);
  return {
    serverId,
    /** Null while the account's servers can't be told. */
    serverName,
    isAway: link === 'away' && !hasNoServer,
    filters,
    filter,
    view,
    showMore: () => void loadMore(filter === 'files' ? 'files' : 'messages'),
    retry: () => void retry(),
    refresh,
  };
}

/** Loads the next page each time that it is wanted. While it loads, it is not. */
function useReadingOn(isWanted: boolean, loadNext: () => unknown): void {
  // `loadNext` is a new function on each render. As a dependency it would start a load each time;
  // the ref lets the effect below depend on `isWanted` alone.
  const load = useRef(loadNext);
  useEffect(() => {
    // Effects run in the order they are declared, so the ref holds this render's function before
    // the next effect calls it.
    load.current = loadNext;
  });
  // Only a change to true loads. True loads page 2, false follows while it loads, and true again
  // loads page 3; a flag that stayed true would load nothing more.
  useEffect(() => {
    if (isWanted) load.current();
  }, [isWanted]);
}

/** One event for each visit in which something was typed, with what was last found. */
function useSearchEvent(query: string, { sections }: MobileSearchView): void {
  const [events] = useState(() => mobileAnalytics.scope());
  // Null means that nothing was typed, which differs from a search that found 0.
  const lastCount = useRef<number | null>(null);
  const count = sections.reduce((sum, { results }) => sum + results.length, 0);
  // A blank query leaves the count alone: 7 results and then a cleared field still report 7.
  useEffect(() => {
    if (query.trim() !== '') lastCount.current = count;
  }, [query, count]);
  useEffect(
    () => () => {
      if (lastCount.current === null) return;
      events.track('search_action', {
        scope: 'global',
        result: 'succeeded',
        result_count: lastCount.current,
      });
    },
    [events],
  );
}
