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
import { isSame } from '#/shared/lib/form-rules';
import { putAnswer } from '#/shared/lib/query-client';
import { type Obstacle, readState } from './page-state';
import { useObstacle } from './use-obstacle';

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
    queryFn: () => read(request),
    enabled: isAdmin && support === 'supported',
    retry: false,
    staleTime: 0,
  });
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
    /** Servers don't tell when somebody else changes these: what the user left alone stays as it is there now. */
    save: async (settings: Settings, record: Snapshot | null): Promise<Snapshot> => {
      const now = await read(request);
      const merged = record ? keepOthers(settings, record, now) : settings;
      return putAnswer(key, await update(request, merged));
    },
    find: async (): Promise<Snapshot | null> =>
      (await query.refetch({ throwOnError: true })).data ?? null,
  };
}

function keepOthers<Settings extends object>(
  settings: Settings,
  before: Settings,
  now: Settings,
): Settings {
  const merged = { ...settings };
  for (const name in settings) {
    if (isSame(settings[name], before[name])) merged[name] = now[name];
  }
  return merged;
}
