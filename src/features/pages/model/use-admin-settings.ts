/*
 * Joins the user's role, a host capability and one query into what a settings form needs: the
 * data, the obstacle and the ways to save. The caller brings the key, the read and the update, and
 * the query and the save work with the same key.
 */
import { type QueryKey, useQuery } from '@tanstack/react-query';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { useHostCapability } from '#/features/workspace/model/servers/use-host-capability';
import {
  type OneHostRequest,
  useHostRequest,
} from '#/features/workspace/model/servers/use-host-request';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { putAnswer } from '#/shared/lib/query-client';
import { type Obstacle, readState } from './page-state';
import { useObstacle } from './use-obstacle';

/**
 * `Snapshot` may hold more than `Settings`, so an answer can be used wherever settings are
 * expected.
 */
export type AdminSettings<Settings extends object, Snapshot extends Settings> = {
  capability: string;
  queryKey: (scope: QueryScope, serverId: string) => QueryKey;
  read: (request: OneHostRequest) => Promise<Snapshot>;
  update: (request: OneHostRequest, settings: Settings) => Promise<Snapshot>;
};

/** Settings of a server that only its owners and admins see and change, for a form. */
export function useAdminSettings<Settings extends object, Snapshot extends Settings>(
  serverId: string,
  { capability, queryKey, read, update }: AdminSettings<Settings, Snapshot>,
) {
  const server = useServer(serverId);
  const request = useHostRequest(serverId);
  const support = useHostCapability(serverId, capability);
  const isAdmin = canAdministerServer(server?.role);
  const key = queryKey(useQueryScope(), serverId);
  const query = useQuery({
    queryKey: key,
    // Runs by itself only for an admin on a host known to support the capability.
    queryFn: () => read(request),
    enabled: isAdmin && support === 'supported',
    retry: false,
    staleTime: 0,
  });
  // Only a definite "unsupported" refuses. While support is still unknown the query is off, and
  // without data `readState` gives "loading".
  const obstacle = useObstacle(serverId, {
    allowed: support !== 'unsupported',
    data: readState(query),
  });
  return {
    server,
    isAdmin,
    query,
    // A member need not wait for the server to learn that there is nothing to change.
    obstacle: server && !isAdmin ? ('refused' satisfies Obstacle) : obstacle,
    /** How a form saves them. */
    saving: {
      save: async (settings: Settings): Promise<Snapshot> =>
        putAnswer(key, update(request, settings)),
      // `throwOnError` makes a failed read reject; without it, `refetch` would resolve and could
      // pass off older data as the present settings.
      find: async (): Promise<Snapshot | null> =>
        (await query.refetch({ throwOnError: true })).data ?? null,
      readsFirst: true,
    },
  };
}
