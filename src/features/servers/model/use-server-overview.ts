/*
 * Gathers the short values that sum up a server, partly from what the query cache and the live
 * state already hold, partly from queries of its own. `useCached` and `useAgentsRing` subscribe to
 * those outside stores and give React a snapshot, which has to compare equal for as long as
 * nothing has changed. `useDrawerServerValues` joins tasks, next routine, cost and member count
 * into one memoized object, each made by its own hook and null while it is not known.
 */
import { notifyManager, type QueryClient, useQuery, useQueryClient } from '@tanstack/react-query';
import { useCallback, useMemo, useSyncExternalStore } from 'react';
import { type DayRange, lastUsageDays } from '#/base/calendar-days';
import type { RoutineCalendar } from '#/contracts/automation/routines';
import type { BillingPlanId } from '#/contracts/hosting-plans';
import { useServerThreadReadState } from '#/features/agents/model/use-thread-reads';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useToday } from '#/features/routines/model/use-today';
import { useServerTasks } from '#/features/tasks/model/use-server-tasks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { phoneLocale } from '#/platform/phone-locale';
import { usePassingTime } from '#/shared/time/use-passing-time';
import { nextRoutineAt, upcomingTimeText } from './next-routine';
import type { RingValue } from './server-rings';
import { agentsRing, countThreads, hostedPlanOf, pickDayCalendar } from './server-rings';
import { useUpcomingRoutines } from './use-server-plan';

/**
 * A cost read less than a minute ago is shown again without a new request.
 */
const FRESH_MS = 60_000;

/**
 * What the answers that other screens have fetched say; nothing is fetched for it. The first part of a
 * query's key tells its kind.
 */
function useCached<Part>(
  kind: string,
  read: (queryClient: QueryClient) => Part,
  enabled = true,
): Part {
  const queryClient = useQueryClient();
  const subscribe = useCallback(
    (listener: () => void) => {
      // Without a subscription the value is still read at each render; a change in the cache just
      // no longer causes one.
      if (!enabled) return () => {};
      // The cache can report an event while another component renders, such as a query being
      // added. The batch puts the listener off until after that, as React does not allow an update
      // in the midst of a render.
      const tell = notifyManager.batchCalls(listener);
      return queryClient.getQueryCache().subscribe(({ query }) => {
        if (query.queryKey[0] === kind) tell();
      });
    },
    [queryClient, kind, enabled],
  );
  // React compares what this gives by identity, so `read` must return a primitive or the very same
  // object while the cache is unchanged. A new object each time would make it render without end.
  const readNow = () => read(queryClient);
  return useSyncExternalStore(subscribe, readNow, readNow);
}

export function useCachedDayCalendar(
  serverId: string,
  day: DayRange,
  enabled: boolean,
): RoutineCalendar | null {
  const baseKey = queryKeys.serverRoutines(useQueryScope(), serverId);
  return useCached(
    baseKey[0],
    (queryClient) => {
      // `findAll` matches by the start of the key, so this finds the calendars of this server
      // whatever range they were read for. `baseKey.length` tells where the rest of each key
      // begins.
      const calendars = queryClient
        .getQueryCache()
        .findAll({ queryKey: baseKey })
        .map(({ queryKey, state }) => ({
          key: queryKey,
          data: state.data as RoutineCalendar | undefined,
          updatedAt: state.dataUpdatedAt,
        }));
      return pickDayCalendar(calendars, baseKey.length, day);
    },
    enabled,
  );
}

/** The plan of a hosted server; null for any other, and until a screen has read the plans. */
export function useCachedHostedPlan(serverId: string): BillingPlanId | null {
  const queryKey = queryKeys.hostedServerPlans(useQueryScope());
  return useCached(queryKey[0], (queryClient) =>
    hostedPlanOf(queryClient.getQueryData(queryKey), serverId),
  );
}

/** How many of the agents are busy. The same object until that changes. */
export function useAgentsRing(
  serverId: string,
  agentIds: readonly string[],
  known: boolean,
): RingValue {
  const { liveState } = useMobileWorkspaceActions();
  // The snapshot is a string because strings compare by content: a newly built ring with the same
  // values causes no render. A ring may hold only what survives JSON.
  const read = () => {
    const { activityByServer } = liveState.get();
    return JSON.stringify(agentsRing(agentIds, activityByServer.get(serverId), known));
  };
  const ring = useSyncExternalStore(liveState.subscribe, read, read);
  return useMemo(() => JSON.parse(ring), [ring]);
}

/**
 * A count of 0 stays 0; only a server without an entry gives null.
 */
export const useDrawerMemberCount = (serverId: string): number | null =>
  useMobileWorkspaceSelector(
    ({ memberCountByServer }) => memberCountByServer.get(serverId) ?? null,
  );

/** One server in few words; what is not known is null. */
export type DrawerServerValues = {
  /** Null as well for a server without tasks. */
  tasks: { value: string | null; needsYou: boolean } | null;
  nextRoutine: string | null;
  /** What the agents have cost in the last 30 days. */
  usage: string | null;
  members: string | null;
  /**
   * The plain number behind `members`, and null together with it.
   */
  memberCount: number | null;
};

/** While it is not enabled, or the server is away, nothing is asked and what was read stays. */
export function useDrawerServerValues(
  server: WorkspaceServer | undefined,
  enabled: boolean,
): DrawerServerValues {
  const text = useText();
  // Hooks have to run at every render, so they need an id even while there is no server.
  const serverId = server?.id ?? '';
  const isAsked = enabled && showsOnline(server);
  const tasks = useThreadSummary(serverId, isAsked, text);
  const nextRoutine = useNextRoutine(serverId, enabled, text);
  const usage = useMonthlyCost(serverId, isAsked, text);
  const memberCount = useDrawerMemberCount(serverId);
  const members = memberCount === null ? null : text.format.number(memberCount);
  // This object stays the same until one of its parts changes. That works because `tasks` is
  // memoized itself and the others are strings, numbers or null.
  return useMemo(
    () => ({ tasks, nextRoutine, usage, members, memberCount }),
    [tasks, nextRoutine, usage, members, memberCount],
  );
}

function useThreadSummary(
  serverId: string,
  enabled: boolean,
  { t }: TextBundle,
): DrawerServerValues['tasks'] {
  const { tasks, supported } = useServerTasks(serverId, { enabled });
  const { known } = useServerThreadReadState(serverId, tasks, { enabled });
  // Unread threads go before working ones: 3 unread and 2 working give the unread text with a
  // count of 3, and `needsYou`. With none unread, the 2 working are told. With neither, the value
  // is null inside an object, while a server without support gives null for the whole.
  return useMemo(() => {
    if (!supported) return null;
    const { unread, working } = countThreads(tasks, known);
    let value: string | null = null;
    if (unread > 0) value = t('mobile.server.drawer.threadsUnread', { count: unread });
    else if (working > 0) value = t('mobile.server.drawer.threadsWorking', { count: working });
    return { value, needsYou: unread > 0 };
  }, [supported, tasks, known, t]);
}

/**
 * Rounded down to the full minute, 125,000 becomes 120,000. The value is thus equal throughout a
 * minute, and the memo in `useNextRoutine` is not redone at each render.
 */
const thisMinute = () => Math.floor(Date.now() / 60_000) * 60_000;

function useNextRoutine(serverId: string, enabled: boolean, text: TextBundle): string | null {
  const calendar = useUpcomingRoutines(serverId, enabled);
  const now = usePassingTime(thisMinute);
  // Null both while there is no calendar and when it holds no next routine. The text is made for
  // the time zone of the phone, not of the server.
  return useMemo(() => {
    const at = calendar ? nextRoutineAt(calendar, now) : null;
    return at === null ? null : upcomingTimeText(at, now, phoneLocale.timeZone(), text);
  }, [calendar, now, text]);
}

function useMonthlyCost(serverId: string, enabled: boolean, { format }: TextBundle): string | null {
  const { loadHostAnalytics } = useMobileWorkspaceActions();
  const scope = useQueryScope();
  const { start } = useToday();
  // The range is part of the query's key, so when `start` moves on the cost is asked for anew, and
  // is null until that answer is there.
  const range = useMemo(() => lastUsageDays(undefined, start), [start]);
  const { data } = useQuery({
    queryKey: queryKeys.serverUsage(scope, serverId, range),
    queryFn: () => loadHostAnalytics(range, serverId),
    enabled,
    retry: false,
    staleTime: FRESH_MS,
  });
  const cost = data?.totals.estimatedCostUsd ?? null;
  if (cost === null) return null;
  // From 100 dollars on the cents are dropped: 99.5 keeps two digits, 1234.56 is shown without
  // any. A cost of 0 is known, and gets two digits as well.
  const digits = cost >= 100 ? 0 : 2;
  return format.currencyUsd(cost, { minimumFractionDigits: digits, maximumFractionDigits: digits });
}
