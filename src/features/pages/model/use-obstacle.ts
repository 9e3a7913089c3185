import { useServer } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { DataState, Obstacle } from './page-state';

export type ObstacleOptions = {
  /** The user's role and the server's age permit what the page does: one of `useServerChecks`. */
  allowed?: boolean;
  /** From `readState`. */
  data?: DataState;
  /** False where the account service answers by itself, as it does for members and invitations. */
  needsServer?: boolean;
};

/** Only a list of the account's servers that has arrived can say that the user has left one. */
const WITHOUT_SERVER = { loading: 'loading', error: 'away', ready: 'left' } as const;

/**
 * Tells why the page of a server can't be used now; null when it can.
 *
 * ```ts
 * const { canManageVault: allowed } = useServerChecks(serverId, 'canManageVault');
 * const items = useQuery({ …, enabled: allowed });
 * const obstacle = useObstacle(serverId, {
 *   allowed,
 *   data: readState(items, (list) => list.some(({ id }) => id === itemId)),
 * });
 * ```
 */
export function useObstacle(
  serverId: string,
  { allowed = true, data = 'ready', needsServer = true }: ObstacleOptions = {},
): Obstacle | null {
  const server = useServer(serverId);
  const directory = useMobileWorkspaceSelector((workspace) => workspace.serverDirectoryState);
  if (!server) return WITHOUT_SERVER[directory];
  if (needsServer && server.state !== 'online') {
    return server.initialConnectionPending ? 'loading' : 'away';
  }
  if (!allowed) return 'refused';
  return data === 'ready' ? null : data;
}
