import { type Query, type QueryKey, useQuery } from '@tanstack/react-query';
import { useEffect, useMemo, useRef, useState } from 'react';
import type { AgentStatus } from '#/contracts/agents/agent-status';
import type { CustomAgentSummary } from '#/contracts/providers/custom-agents';
import type { CustomProviderSummary } from '#/contracts/providers/custom-providers';
import type { ProviderRuntimeSnapshot } from '#/contracts/providers/provider-runtimes';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import type { ProviderAdmin } from '#/features/workspace/api/provider-admin';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { LONG_WORK_MS } from '#/shared/lib/change-runner';
import { putAnswer, queryClient } from '#/shared/lib/query-client';
import type { ChangeOptions } from '#/shared/lib/use-change';
import { providerRows } from './provider-rows';
import { reachable } from './reachable';

const STATUS_POLL_MS = 3000;
const RUNTIMES_POLL_MS = 1000;

/** Whether the user may look after the AI providers of a server now, and what does it. */
export function useProviderAdmin(serverId: string) {
  const { providerAdmin } = useMobileWorkspaceActions();
  const available = useMobileWorkspaceSelector((workspace) =>
    workspace.canManageProviders(serverId),
  );
  // One and the same until the server changes: effects depend on it.
  const admin = useMemo(
    () => (available ? providerAdmin(serverId) : null),
    [available, providerAdmin, serverId],
  );
  // Else what a page shows would go with each tunnel.
  const isOnline = useServerOnline(serverId);
  const [last, setLast] = useState(admin);
  if (last !== admin && (admin || isOnline)) setLast(admin);
  return {
    available,
    /** Null while the server can't be asked. */
    admin,
    /** The last one while the server is away: it tells what the server can. */
    known: admin ?? (isOnline ? null : last),
  };
}

/** Reads through the part of the admin object that a server may lack; then, nothing is asked. */
function useAdminQuery<Data>(
  queryKey: QueryKey,
  read: (() => Promise<Data>) | undefined,
  refetchInterval: (data: Data | undefined) => number | false = () => false,
) {
  return useQuery({
    queryKey,
    queryFn: () => reachable(read)(),
    enabled: read !== undefined,
    retry: false,
    staleTime: 0,
    refetchInterval: ({ state }: Query<Data>) => refetchInterval(state.data),
  });
}

const isDownloading = (runtimes: ProviderRuntimeSnapshot | undefined): boolean =>
  Object.values(runtimes?.providers ?? {}).some(
    ({ phase }) => phase === 'downloading' || phase === 'finishing',
  );

/** The programs that a server has, however far a download is; empty while they are unknown. */
const programsIn = (runtimes: ProviderRuntimeSnapshot | undefined): string =>
  Object.entries(runtimes?.providers ?? {})
    .map(([provider, { phase, version }]) => `${provider} ${phase} ${version}`)
    .join();

/** A search for newer programs makes nothing: one without an answer is done again, and who leaves needs none. */
export const UPDATE_CHECK = {
  hasHappened: () => false,
  answerMs: LONG_WORK_MS,
  endsWithPage: true,
} as const satisfies Partial<ChangeOptions>;

export type ServerProvidersOptions = {
  /** The status is about to change by itself. */
  watchStatus?: boolean;
};

/** How the AI providers of a server stand. */
export function useServerProviders(
  serverId: string,
  { watchStatus = false }: ServerProvidersOptions = {},
) {
  const { available, admin, known } = useProviderAdmin(serverId);
  const scope = useQueryScope();
  const statusKey = queryKeys.providerStatus(scope, serverId);
  const runtimesKey = queryKeys.providerRuntimes(scope, serverId);
  const status = useAdminQuery(statusKey, admin?.readStatus, () => watchStatus && STATUS_POLL_MS);
  const runtimes = useAdminQuery(
    runtimesKey,
    admin?.readRuntimes,
    (data) => isDownloading(data) && RUNTIMES_POLL_MS,
  );

  const refreshStatus = () => queryClient.invalidateQueries({ queryKey: statusKey, exact: true });
  const programs = programsIn(runtimes.data);
  const lastPrograms = useRef(programs);
  const refreshLatest = useLatestCallback(refreshStatus);
  useEffect(() => {
    // A new program may need no sign-in any more, or no update.
    if (lastPrograms.current !== '' && lastPrograms.current !== programs) void refreshLatest();
    lastPrograms.current = programs;
  }, [programs]);

  const rows = useMemo(
    () => (known ? providerRows(status.data, runtimes.data, known.capabilities) : []),
    [known, status.data, runtimes.data],
  );
  return {
    available,
    admin,
    known,
    status,
    runtimes,
    rows,
    applyStatus: (answer: AgentStatus) => putAnswer(statusKey, answer),
    applyRuntimes: (answer: ProviderRuntimeSnapshot) => putAnswer(runtimesKey, answer),
    refreshStatus,
  };
}

/** The model servers that people have added to a server. */
export function useServerCustomProviders(serverId: string, admin: ProviderAdmin | null) {
  const queryKey = queryKeys.customProviders(useQueryScope(), serverId);
  return {
    list: useAdminQuery(queryKey, admin?.listCustom),
    applyList: (answer: CustomProviderSummary[]) => putAnswer(queryKey, answer),
  };
}

/** The agents that people have added to a server by their commands. */
export function useServerCustomAgents(serverId: string, admin: ProviderAdmin | null) {
  const queryKey = queryKeys.customAgents(useQueryScope(), serverId);
  return {
    list: useAdminQuery(queryKey, admin?.customAgents?.list),
    applyList: (answer: CustomAgentSummary[]) => putAnswer(queryKey, answer),
  };
}

/** The accounts that a server has with its providers. */
export function useServerProviderAccounts(serverId: string, admin: ProviderAdmin | null) {
  const queryKey = queryKeys.providerAccounts(useQueryScope(), serverId);
  return {
    list: useAdminQuery(queryKey, admin?.accounts?.list),
    /** Also for the pages of the agents that use them. */
    refresh: () =>
      queryClient.invalidateQueries({
        predicate: ({ queryKey: other }) =>
          other.includes('provider-accounts') && other.includes(serverId),
      }),
  };
}
