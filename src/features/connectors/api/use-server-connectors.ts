import { useQuery } from '@tanstack/react-query';
import { useIsFocused } from 'expo-router';
import type { MessagingOverview } from '#/contracts/hosts/messaging-connectors';
import type { ConnectorPlatform } from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { type DataState, readState } from '#/features/pages/model/page-state';
import { useServerChecks, useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { freshAnswer } from '#/shared/lib/query-client';
import type { MobileConnectorId } from '../model/connector-states';

const POLL_MS = 3000;

/** What is known of a connector. */
export type ConnectorRead<Status> = {
  /** The last answer. */
  data: Status | undefined;
  state: DataState;
  /** Asks now, and fails when the server does not tell. */
  readNow: () => Promise<Status>;
};

type ReadOptions<Status> = {
  kind: MobileConnectorId | 'github-repositories';
  enabled: boolean;
  isWatched: boolean;
  read: () => Promise<Status>;
};

function useConnectorRead<Status>(
  serverId: string,
  { kind, enabled, isWatched, read }: ReadOptions<Status>,
): ConnectorRead<Status> {
  // Whether it is being read just now is left alone: each look would redraw the whole page.
  const { data, isError, isFetched, refetch } = useQuery({
    queryKey: queryKeys.serverConnector(useQueryScope(), serverId, kind),
    queryFn: read,
    enabled,
    retry: false,
    staleTime: 0,
    refetchInterval: isWatched && POLL_MS,
  });
  // After a first read that has failed, the next one begins as if there had been none.
  const hasFailed = isError || (isFetched && data === undefined);
  return {
    data,
    state: readState({ data, isError: hasFailed, isFetching: false }),
    readNow: () => freshAnswer(refetch),
  };
}

const CHECKS = [
  'canManageConnectors',
  'canManageOnePasswordConnector',
  'canManageBitwardenConnector',
] as const;

/** By the connector: what the user has to be permitted. */
const CHECK_OF = {
  slack: 'canManageConnectors',
  discord: 'canManageConnectors',
  telegram: 'canManageConnectors',
  github: 'canManageConnectors',
  onepassword: 'canManageOnePasswordConnector',
  bitwarden: 'canManageBitwardenConnector',
} as const satisfies Record<MobileConnectorId, (typeof CHECKS)[number]>;

/**
 * How the connectors of a server stand. Those that are watched are read every three seconds while the screen
 * around is in front.
 */
export function useServerConnectors(serverId: string, watched: MobileConnectorId | 'all' | null) {
  const actions = useMobileWorkspaceActions();
  const now = useServerChecksNow(serverId, ...CHECKS);
  const known = useServerChecks(serverId, ...CHECKS);
  const isFocused = useIsFocused();

  const options = (kind: MobileConnectorId) => ({
    kind,
    enabled: now[CHECK_OF[kind]],
    isWatched: isFocused && (watched === 'all' || watched === kind),
  });
  const hasAgents = useServersWithAgents().has(serverId);
  const messaging = (platform: ConnectorPlatform) => ({
    ...options(platform),
    // Without its agents, each connection would look as if nobody answered there.
    enabled: options(platform).enabled && hasAgents,
    read: (): Promise<MessagingOverview> => actions.loadMessagingConnections(platform, serverId),
  });
  return {
    /** While the server is away, what held last. */
    canManage: (id: MobileConnectorId): boolean => known[CHECK_OF[id]],
    reads: {
      slack: useConnectorRead(serverId, messaging('slack')),
      discord: useConnectorRead(serverId, messaging('discord')),
      telegram: useConnectorRead(serverId, messaging('telegram')),
      github: useConnectorRead(serverId, {
        ...options('github'),
        read: () => actions.githubConnector('githubStatus', serverId),
      }),
      onepassword: useConnectorRead(serverId, {
        ...options('onepassword'),
        read: () => actions.loadOnePasswordConnector(serverId),
      }),
      bitwarden: useConnectorRead(serverId, {
        ...options('bitwarden'),
        read: () => actions.loadBitwardenConnector(serverId),
      }),
    },
  };
}

export type ConnectorReads = ReturnType<typeof useServerConnectors>['reads'];

/** The repositories that agents of the server reach. */
export function useGitHubRepositories(serverId: string, enabled: boolean) {
  const { loadGitHubRepositories } = useMobileWorkspaceActions();
  return useConnectorRead(serverId, {
    kind: 'github-repositories',
    enabled,
    isWatched: false,
    read: () => loadGitHubRepositories(serverId),
  });
}
