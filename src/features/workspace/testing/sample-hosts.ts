/*
 * Builds hosts, servers and a workspace from a few ids. Each builder rests on the one before: a
 * host becomes a server, and servers fill a workspace that has no agents.
 */
import type { RemoteHost } from '#/team-client/directory/directory-records';
import { createHeldWorkspace } from '../model/servers/held-workspace';
import { serverFromHost } from '../model/servers/server-records';
import type { WorkspaceServer } from '../model/workspace-types';

// For tests: servers that differ in what a test names, and in nothing else.

export const exampleHost = (hostId: string, change: Partial<RemoteHost> = {}): RemoteHost => ({
  hostId,
  name: hostId,
  logoKey: null,
  devicePublicKey: `${hostId}-key`,
  membershipId: `${hostId}-member`,
  role: 'member',
  ...change,
});

/**
 * The change is spread last, so it wins over whatever was derived from the host.
 */
export const exampleServer = (
  id: string,
  change: Partial<WorkspaceServer> = {},
): WorkspaceServer => ({ ...serverFromHost(exampleHost(id), 'remote', undefined), ...change });

/**
 * The first server given is the active one; with none it is null.
 */
export const exampleWorkspace = (...servers: WorkspaceServer[]) =>
  createHeldWorkspace({
    servers,
    agents: [],
    activeServerId: servers[0]?.id ?? null,
    preferencesByServer: new Map(),
  });
