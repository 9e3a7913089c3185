/*
 * Ties the general storage report to one server by giving it a cache key, a loader and the
 * permission to read.
 */
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useStorageReport } from '#/features/message-content/model/use-storage-report';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';

/** What lies on a server's disk: one report for all pages that show it. */
export function useServerStorage(serverId: string) {
  const { loadServerStorage } = useMobileWorkspaceActions();
  const { canReadServerStorage: available } = useServerChecksNow(serverId, 'canReadServerStorage');
  // The loader passes `isAnew` on to the server request, so the report hook decides when a new
  // count is wanted. While `available` is false, the report is not enabled.
  const report = useStorageReport(
    queryKeys.serverStorage(useQueryScope(), serverId),
    (isAnew) => loadServerStorage(serverId, isAnew),
    { enabled: available },
  );
  return { available, ...report };
}
