/*
 * Reads the spend cap of a server and its coming routines, and tells which settings its
 * capabilities let the user change. The spend cap has a query of its own, whereas the routines go
 * through the shared calendar hook with a range built here. The count of active routines is
 * derived from that same calendar, so it adds no other range.
 */
import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import type { RoutineCalendar } from '#/contracts/automation/routines';
import { QUIET_HOURS_CAPABILITY } from '#/contracts/team-protocol/features/hosts/quiet-hours-v1';
import {
  SPEND_CAP_CAPABILITY,
  type SpendCapSnapshot,
} from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useRoutineCalendar } from '#/features/routines/model/use-routine-calendar';
import { spendCapQueryKey } from '#/features/spend-cap/model/spend-cap-query-key';
import { readSpendCap } from '#/features/workspace/api/host-plan-settings';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useAdminFeature } from '#/features/workspace/model/servers/use-host-capability';
import { useHostRequest } from '#/features/workspace/model/servers/use-host-request';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';
import { usePassingTime } from '#/shared/time/use-passing-time';
import { ROUTINE_LOOKAHEAD_MS } from './server-rings';

const FRESH_MS = 60_000;
const HOUR_MS = 60 * 60_000;

/**
 * A query that is switched off has no data, and neither has one under way; `available` tells the
 * two apart.
 */
export type SpendCap = { available: boolean; snapshot: UseQueryResult<SpendCapSnapshot> };

export function useSpendCap(server: WorkspaceServer, enabled = true): SpendCap {
  const scope = useQueryScope();
  const request = useHostRequest(server.id);
  const available = useAdminFeature(server.id, SPEND_CAP_CAPABILITY);
  // Three things must hold before the server is asked: the caller wants it, the user may manage
  // the feature, and the server shows as online. A snapshot read earlier remains when one of them
  // ends.
  const snapshot = useQuery({
    queryKey: spendCapQueryKey(scope, server.id),
    queryFn: () => readSpendCap(request),
    enabled: enabled && available && showsOnline(server),
    retry: false,
    staleTime: FRESH_MS,
  });
  return { available, snapshot };
}

/** Which of a server's settings to offer. */
export function useServerPlanRows(server: WorkspaceServer) {
  return {
    quietHours: useAdminFeature(server.id, QUIET_HOURS_CAPABILITY),
    spendCap: useAdminFeature(server.id, SPEND_CAP_CAPABILITY),
  };
}

/**
 * 10:47 UTC becomes 10:00 UTC, so the range built from it stays equal until the next full hour.
 */
const thisHour = () => Math.floor(Date.now() / HOUR_MS) * HOUR_MS;

/** The server's routines with what is due in the next days. All who ask within an hour share the answer. */
export function useUpcomingRoutines(
  serverId: string,
  enabled: boolean,
): RoutineCalendar | undefined {
  const hour = usePassingTime(thisHour);
  // `from` and `to` hang on the hour alone. `readFrom` is a function because it follows the clock:
  // called at 10:47:00 it gives 10:47:01, while `from` is still 10:00.
  const range = {
    from: new Date(hour).toISOString(),
    to: new Date(hour + ROUTINE_LOOKAHEAD_MS).toISOString(),
    // What is over need not be read.
    readFrom: () => new Date(Date.now() + 1000).toISOString(),
  };
  return useRoutineCalendar(serverId, range, { enabled, anyRangeRoutines: true }).data;
}

/** Null until the server has told. */
export function useActiveRoutineCount({ id }: WorkspaceServer, enabled: boolean): number | null {
  // A calendar in which no routine is active gives 0, not null.
  const calendar = useUpcomingRoutines(id, enabled);
  return calendar ? calendar.routines.filter(({ active }) => active).length : null;
}
