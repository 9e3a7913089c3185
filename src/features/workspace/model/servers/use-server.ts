import { useMobileWorkspaceSelector } from '../use-mobile-workspace';
import type { WorkspaceServer } from '../workspace-types';
import { showsOnline } from './server-records';

/** Undefined where the user has no such server. */
export const useServer = (serverId: string): WorkspaceServer | undefined =>
  useMobileWorkspaceSelector(({ servers }) => servers.find(({ id }) => id === serverId));

export const useServerOnline = (serverId: string): boolean =>
  useMobileWorkspaceSelector(({ servers }) =>
    showsOnline(servers.find(({ id }) => id === serverId)),
  );

/** The user has no such server, or no longer. Until the account's servers are known, nobody can say so. */
export const useServerLeft = (serverId: string): boolean =>
  useMobileWorkspaceSelector(
    ({ servers, serverDirectoryState }) =>
      serverDirectoryState === 'ready' && servers.every(({ id }) => id !== serverId),
  );
