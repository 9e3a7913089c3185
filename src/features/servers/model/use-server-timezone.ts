/*
 * Reads the time zone of a server and saves another, for those whom the permission check lets
 * manage it.
 */
import { useQuery } from '@tanstack/react-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { putAnswer } from '#/shared/lib/query-client';

/** The time zone that a server goes by. */
export function useServerTimezone(serverId: string) {
  const { loadServerTimezone, setServerTimezone } = useMobileWorkspaceActions();
  const { canManageServerTimezone: available } = useServerChecksNow(
    serverId,
    'canManageServerTimezone',
  );
  // Reading and saving share this key, so the answer to a save lands where the query reads, and
  // pages showing the time zone follow without another request. A `save` under a different key
  // would leave them with the old one.
  const queryKey = queryKeys.serverTimezone(useQueryScope(), serverId);
  return {
    available,
    query: useQuery({
      queryKey,
      queryFn: () => loadServerTimezone(serverId),
      enabled: available,
      retry: false,
      staleTime: 0,
    }),
    /** Null for the one of the server's own system. */
    save: async (timezone: string | null) =>
      putAnswer(queryKey, setServerTimezone(timezone, serverId)),
  };
}
