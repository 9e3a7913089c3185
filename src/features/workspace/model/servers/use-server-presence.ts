import { useMobileWorkspaceSelector } from '../use-mobile-workspace';

/** A server that is reached for the first time is "connecting"; one that was lost is "away" until it is back. */
export type ServerPresence = 'online' | 'connecting' | 'away';

export function useServerPresence(serverId: string): ServerPresence {
  return useMobileWorkspaceSelector(({ servers }) => {
    const server = servers.find(({ id }) => id === serverId);
    if (server?.state === 'online') return 'online';
    return server?.initialConnectionPending ? 'connecting' : 'away';
  });
}
