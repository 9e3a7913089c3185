import { useQuery } from '@tanstack/react-query';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import { useAccountCall } from '#/features/auth/model/use-account-call';
import { hostedServerCalls } from '#/features/hosted-servers/api/hosted-server-calls';
import { queryKeys } from '#/features/workspace/model/query-keys';

/**
 * The servers that the account service runs for the user; null while nobody knows. Read anew each time: it decides
 * whether a server can be removed for good.
 */
export function useHostedServerIds(enabled: boolean): ReadonlySet<string> | null {
  const { session } = useMobileSession();
  const withSession = useAccountCall();
  const { data } = useQuery({
    queryKey: queryKeys.hostedServers(useQueryScope()),
    queryFn: async () => {
      const { servers } = await withSession((current) => hostedServerCalls(current).list());
      return servers.map(({ serverId }) => serverId);
    },
    enabled: enabled && session !== null,
    retry: false,
    gcTime: 0,
  });
  return enabled && data ? new Set(data) : null;
}
