/*
 * Lists the published sites of a server and deletes one by its id. Reading depends on one
 * permission check and deleting on another, which is only reported to the caller and not tested
 * again in `remove`.
 */
import { useQuery } from '@tanstack/react-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';

/** The web sites that agents of a server have published. */
export function useServerSites(serverId: string) {
  const { loadHostedSites, deleteHostedSite } = useMobileWorkspaceActions();
  const { canViewHostedSites: available, canDeleteHostedSites: canDelete } = useServerChecksNow(
    serverId,
    'canViewHostedSites',
    'canDeleteHostedSites',
  );
  const query = useQuery({
    queryKey: queryKeys.serverSites(useQueryScope(), serverId),
    queryFn: () => loadHostedSites(serverId),
    enabled: available,
    retry: false,
    staleTime: 0,
  });
  return {
    available,
    canDelete,
    query,
    async remove(siteId: string): Promise<void> {
      // A failed deletion rejects to the caller and leaves the list unread.
      await deleteHostedSite(siteId, serverId);
      // Not awaited, so the site may still be listed for a moment after `remove` has resolved.
      void query.refetch();
    },
  };
}
