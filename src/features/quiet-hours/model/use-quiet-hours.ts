import { useQuery } from '@tanstack/react-query';
import {
  QUIET_HOURS_CAPABILITY,
  type QuietHoursSnapshot,
} from '#/contracts/team-protocol/features/hosts/quiet-hours-v1';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { readQuietHours } from '#/features/workspace/api/host-plan-settings';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useAdminFeature } from '#/features/workspace/model/servers/use-host-capability';
import { useHostRequest } from '#/features/workspace/model/servers/use-host-request';
import { useServer } from '#/features/workspace/model/servers/use-server';

const FRESH_MS = 60_000;

/** What the editor of the quiet hours saves goes here, too. */
export const quietHoursQueryKey = (scope: QueryScope, serverId: string) =>
  ['quiet-hours', ...scope, serverId] as const;

/** When the agents of a server have to be quiet. Null where they need not be, and for all but owners and admins. */
export function useQuietHours(serverId: string, enabled: boolean): QuietHoursSnapshot | null {
  const scope = useQueryScope();
  const request = useHostRequest(serverId);
  const server = useServer(serverId);
  const isOffered = useAdminFeature(serverId, QUIET_HOURS_CAPABILITY);
  const allowed = isOffered && showsOnline(server);
  const { data } = useQuery({
    queryKey: quietHoursQueryKey(scope, serverId),
    queryFn: () => readQuietHours(request),
    enabled: enabled && allowed,
    retry: false,
    staleTime: FRESH_MS,
  });
  return allowed && data?.enabled ? data : null;
}
