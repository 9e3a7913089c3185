import { useShallow } from 'zustand/react/shallow';
import { useMobileWorkspaceSelector } from '../use-mobile-workspace';
import type { WorkspaceAgent } from '../workspace-types';

/** The agents of a server as last known, for their names: while it is away too. */
export const useServerAgents = (serverId: string): readonly WorkspaceAgent[] =>
  useMobileWorkspaceSelector(
    useShallow(({ agents }) => agents.filter((agent) => agent.serverId === serverId)),
  );

/** The one that a report of the server names; none once it is gone. */
export const useServerAgent = (
  serverId: string,
  agentId: string | null,
): WorkspaceAgent | undefined =>
  useMobileWorkspaceSelector(({ agents }) =>
    agents.find((agent) => agent.id === agentId && agent.serverId === serverId),
  );

/** Those that lists show. One that is asked for by its id may be hidden. */
export const useListedAgents = (serverId: string, agentId?: string): readonly WorkspaceAgent[] =>
  useMobileWorkspaceSelector(
    useShallow(({ activeServer, activeAgents, agents }) =>
      (activeServer.id === serverId && agentId === undefined ? activeAgents : agents).filter(
        (agent) => agent.serverId === serverId && (agentId === undefined || agent.id === agentId),
      ),
    ),
  );
