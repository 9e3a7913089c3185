import { useQuery } from '@tanstack/react-query';
import { useCallback } from 'react';
import type { ProviderAccountStatus } from '#/contracts/agents/agent-status';
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { CLAUDE_API_KEY_ACCOUNT_ID } from '#/contracts/team-protocol/features/providers/claude-api-key-v1';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { type TextBundle, useText } from '#/i18n/text-bundle';
import { useAwaited } from '#/shared/lib/use-lasting';

/**
 * The accounts that a server has with AI providers, and which of them its agents use. Null until they are known,
 * and for who may not manage them.
 */
export function useProviderAccounts(
  { id, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  available: boolean,
) {
  const { loadProviderAccounts } = useMobileWorkspaceActions();
  const { canManageProviderAccounts } = useServerChecks(serverId, 'canManageProviderAccounts');
  const queryKey = queryKeys.agentProviderAccounts(useQueryScope(), serverId, id);
  const { data, isLoading, refetch } = useQuery({
    queryKey,
    queryFn: () => loadProviderAccounts(serverId),
    enabled: available && canManageProviderAccounts,
    retry: false,
    staleTime: 0,
  });
  const server = useServer(serverId);
  // A server that is away refuses nobody: what it told last stays.
  const isAway = !showsOnline(server) && canAdministerServer(server?.role);
  const isShown = canManageProviderAccounts || isAway;
  return {
    queryKey,
    accounts: (isShown && data) || null,
    /** For pages that would jump. */
    isAwaited: useAwaited(isLoading),
    refetch,
  };
}

/** Names an account by its label, its address or, at last, its place in the provider's list, counted from 0. */
export function providerAccountName(
  { id, label, email }: ProviderAccountStatus,
  position: number,
  { t }: Pick<TextBundle, 't'>,
): string {
  if (label || email) return label || email || '';
  return id === CLAUDE_API_KEY_ACCOUNT_ID
    ? t('mobile.agent.runtime.accountApiKey')
    : t('mobile.agent.runtime.accountNumbered', { number: position + 1 });
}

export function useProviderAccountName() {
  const { t } = useText();
  return useCallback(
    (account: ProviderAccountStatus, position: number) =>
      providerAccountName(account, position, { t }),
    [t],
  );
}
