import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { decodeAgentSummaries } from '#/features/workspace/model/agent-records';
import type { ListedAgent } from '#/features/workspace/model/workspace-types';

/** Reads the agents that a server has now, for when the answer to a change got lost. */
export function useReadAgents(): (serverId: string) => Promise<ListedAgent[]> {
  const { sendRequest } = useMobileWorkspaceActions();
  return (serverId) =>
    sendRequest(serverId, 'GET', TEAM_API_ROUTES.agents.all, decodeAgentSummaries);
}
