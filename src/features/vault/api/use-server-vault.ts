import { useQuery } from '@tanstack/react-query';
import type { HostVaultState } from '#/contracts/hosts/host-vault';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import type { PageTexts } from '#/features/pages/model/page-state';
import { useServerChecks, useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { textError } from '#/i18n/text-error';
import { freshAnswer, putAnswer } from '#/shared/lib/query-client';

const CLOSED = {
  unreadable: 'mobile.server.vault.statusUnreadable',
  unavailable: 'mobile.server.vault.statusUnavailable',
} as const satisfies Record<Exclude<HostVaultState['status'], 'ready'>, string>;

/** Why the server itself can't look into its vault, where it can't: it may hold everything still. */
const closedVault = ({ status }: HostVaultState, host: string): Error | null =>
  status === 'ready' ? null : textError(CLOSED[status], { host });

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
  const { role, name: host = '' } = useServer(serverId) ?? {};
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
    closed: query.data ? closedVault(query.data, host) : null,
    /** Asks the server now, and fails when it does not tell. */
    async readNow(): Promise<HostVaultState> {
      const answer = await freshAnswer(query.refetch);
      const closed = closedVault(answer, host);
      if (closed) throw closed;
      return answer;
    },
    setState: (answer: HostVaultState) => putAnswer(queryKey, answer),
    /** Why a page of the vault can't be used. */
    texts: {
      refused: canAdministerServer(role)
        ? 'mobile.server.vault.unsupported'
        : 'mobile.server.vault.unavailable',
      failed: 'mobile.server.vault.loadFailed',
      gone: 'mobile.server.vault.gone',
    } satisfies PageTexts,
  };
}

export type ServerVault = ReturnType<typeof useServerVault>;
