import { type UseQueryResult, useQuery, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { RoutineCalendar, RoutineCalendarOwner } from '#/contracts/automation/routines';
import { isDynamicRecord } from '#/contracts/values/value-guards';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { routineOwners } from '#/features/schedules/model/routine-owners';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { RequestLane } from '#/team-client/links/link-types';

const FRESH_MS = 60_000;

/** "unknown" when the server's channels could not be listed: the calendar then finds its owners itself. */
export type CalendarOwners = readonly RoutineCalendarOwner[] | 'unknown' | null;

/** Whose routines the calendar of a server covers; null until that is clear. */
export function useRoutineCalendarOwners(serverId: string): CalendarOwners {
  const agentsLoaded = useServersWithAgents().has(serverId);
  const agents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  const { channels, supported, listed, error } = useChannels(serverId);
  return useMemo(
    () =>
      agentsLoaded && supported && !listed && error
        ? 'unknown'
        : routineOwners({
            serverId,
            agentsLoaded,
            agents,
            channels: { supported, listed, channels },
          }),
    [serverId, agentsLoaded, agents, supported, listed, channels, error],
  );
}

/** Both ends as texts. Whoever asks for the same ones shares one answer. */
export type CalendarRange = {
  from: string;
  to: string;
  /** Asked when the calendar is fetched: a later start than `from` spares the server some work. */
  readFrom?: () => string | undefined;
};

export type RoutineCalendarOptions = {
  enabled: boolean;
  lane?: RequestLane;
  /** Until the range has come, the routines of another one may stand in. */
  anyRangeRoutines?: boolean;
};

const isCalendar = (data: unknown): data is RoutineCalendar =>
  isDynamicRecord(data) && Array.isArray(data.routines) && data.runs !== undefined;

/** The routines of a server, with their past and planned runs. */
export function useRoutineCalendar(
  serverId: string,
  { from, to, readFrom }: CalendarRange,
  { enabled, lane, anyRangeRoutines = false }: RoutineCalendarOptions,
): UseQueryResult<RoutineCalendar> {
  const { loadRoutineCalendar } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const owners = useRoutineCalendarOwners(serverId);
  const isOnline = useServerOnline(serverId);

  /** Without its runs, which belong to another time. */
  const newestRoutines = (): RoutineCalendar | undefined => {
    const queryKey = queryKeys.serverRoutines(scope, serverId);
    const newest = queryClient
      .getQueryCache()
      .findAll({ queryKey })
      .filter(({ state }) => isCalendar(state.data))
      .reduce<{ data?: unknown; dataUpdatedAt: number } | null>(
        (best, { state }) =>
          best !== null && best.dataUpdatedAt >= state.dataUpdatedAt ? best : state,
        null,
      );
    return isCalendar(newest?.data) ? { routines: newest.data.routines, runs: [] } : undefined;
  };

  return useQuery({
    queryKey: queryKeys.serverRoutines(scope, serverId, from, to),
    queryFn: () =>
      loadRoutineCalendar(
        { from: readFrom?.() ?? from, to },
        serverId,
        owners === 'unknown' || owners === null ? undefined : owners,
        lane,
      ),
    enabled: enabled && isOnline && owners !== null,
    retry: false,
    staleTime: FRESH_MS,
    placeholderData: anyRangeRoutines
      ? (previous: RoutineCalendar | undefined, query) =>
          // The hook may have moved on to another server.
          previous && query?.queryKey.includes(serverId) ? previous : newestRoutines()
      : undefined,
  });
}
