import { useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useState } from 'react';
import { DEFAULT_PROVIDER_ACCOUNT_ID } from '#/contracts/agents/agent-status';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import { useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { files } from '#/platform/files';
import { type PlanLimitRow, planLimitRows } from './plan-limit-rows';
import { savedPlanLimits, savePlanLimits } from './saved-plan-limits';

const REFRESH_MS = 5 * 60_000;

/** A server may tell of the account that it is signed in with twice: by itself, and among all accounts. */
const withoutTwins = (rows: readonly PlanLimitRow[]): PlanLimitRow[] =>
  rows.filter(
    ({ provider, accountId }) =>
      accountId !== DEFAULT_PROVIDER_ACCOUNT_ID ||
      !rows.some((other) => other.provider === provider && other.accountId === null),
  );

/** How much is left of the plans that a server has with AI providers; what it told last while it is away. */
export function usePlanLimits(serverId: string) {
  const { loadPlanLimits } = useMobileWorkspaceActions();
  const { session } = useMobileSession();
  const sessionKey = session && `${session.apiUrl}:${session.user.id}`;
  const isOnline = useServer(serverId)?.state === 'online';
  const { canManageProviderAccounts } = useServerChecksNow(serverId, 'canManageProviderAccounts');
  const query = useQuery({
    queryKey: queryKeys.planLimits(useQueryScope(), serverId),
    queryFn: () => loadPlanLimits(serverId, canManageProviderAccounts),
    enabled: isOnline,
    retry: false,
    refetchInterval: REFRESH_MS,
  });
  const { data: told } = query;

  // A page that was opened by its address can be there before the files are.
  const [canRead, setCanRead] = useState(false);
  useEffect(() => {
    void files.ready.then(() => setCanRead(true));
  }, []);
  useEffect(() => {
    if (canRead && sessionKey && told) savePlanLimits(sessionKey, serverId, told);
  }, [canRead, sessionKey, serverId, told]);
  const saved = useMemo(
    () => (canRead && sessionKey ? savedPlanLimits(sessionKey, serverId) : undefined),
    [canRead, sessionKey, serverId],
  );

  const limits = told ?? saved;
  const rows = useMemo(() => withoutTwins(planLimitRows(limits?.usage)), [limits?.usage]);
  return {
    rows,
    accounts: limits?.accounts ?? null,
    online: isOnline,
    /** Nothing is known yet. */
    loading: !limits && (!canRead || (isOnline && !query.isError)),
    /** Nothing is known, and the server did not tell it. */
    failed: !limits && isOnline && query.isError,
    refetch: query.refetch,
  };
}
