import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

/**
 * The agent of that id, on the first server that has one when none is named. Null once every server that could
 * have it has said otherwise; nothing while that is not known.
 */
export function useChatAgent(
  agentId: string | null,
  serverId: string | null,
): WorkspaceAgent | null | undefined {
  const isMeant = (id: string) => serverId === null || id === serverId;
  const agent = useMobileWorkspaceSelector(({ agents }) =>
    agents.find((one) => one.id === agentId && isMeant(one.serverId)),
  );
  const servers = useMobileWorkspaceSelector((workspace) => workspace.servers);
  const areServersKnown = useMobileWorkspaceSelector(
    ({ serverDirectoryState }) => serverDirectoryState === 'ready',
  );
  const told = useServersWithAgents();
  if (agent) return agent;
  // Of a server that is there, nothing depends on the others.
  const isServerKnown = areServersKnown || servers.some(({ id }) => id === serverId);
  const isGone = isServerKnown && servers.every(({ id }) => !isMeant(id) || told.has(id));
  return isGone ? null : undefined;
}
