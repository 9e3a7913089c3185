import { useQuery } from '@tanstack/react-query';
import type { HostVaultState } from '#/contracts/hosts/host-vault';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import type { PageTexts } from '#/features/pages/model/page-state';
import { useServerChecks, useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { freshAnswer, putAnswer } from '#/shared/lib/query-client';

/**
 * The vault of a server, without its secrets. The server answers each change with the whole vault, for
 * `setState`:
 *
 * ```ts
 * const { setState } = useServerVault(serverId);
 * const remove = (id: string) =>
 *   run(async () => setState(await deleteVaultItem(id, serverId)), { failed: 'mobile.server.vault.saveFailed' });
 * ```
 */
export function useServerVault(serverId: string) {
  const { loadVault } = useMobileWorkspaceActions();
  const isAdmin = canAdministerServer(useServer(serverId)?.role);
  const { canManageVault: isThere } = useServerChecksNow(serverId, 'canManageVault');
  const { canManageVault, canImportVault, canManageVaultApiKeys } = useServerChecks(
    serverId,
    'canManageVault',
    'canImportVault',
    'canManageVaultApiKeys',
  );
  const queryKey = queryKeys.serverVault(useQueryScope(), serverId);
  const query = useQuery({
    queryKey,
    queryFn: () => loadVault(serverId),
    enabled: isThere,
    retry: false,
    staleTime: 0,
  });
  return {
    canManage: canManageVault,
    canImport: canImportVault,
    canManageApiKeys: canManageVaultApiKeys,
    query,
    /** Asks the server now, and fails when it does not tell. */
    readNow: () => freshAnswer(query.refetch),
    setState: (answer: HostVaultState) => putAnswer(queryKey, answer),
    /** Why a page of the vault can't be used. */
    texts: {
      refused: isAdmin ? 'mobile.server.vault.unsupported' : 'mobile.server.vault.unavailable',
      failed: 'mobile.server.vault.loadFailed',
      gone: 'mobile.server.vault.gone',
    } satisfies PageTexts,
  };
}

export type ServerVault = ReturnType<typeof useServerVault>;
