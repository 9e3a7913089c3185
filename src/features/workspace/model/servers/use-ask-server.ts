import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { decodeAgentSummaries, decodeSidebarLayout } from '../agent-records';
import { useMobileWorkspaceActions } from '../use-mobile-workspace';

const { agents, sidebarLayout } = TEAM_API_ROUTES;

/** Asks a server itself, for when an answer got lost: what the phone knows may be older. */
export function useAskServer() {
  const { sendRequest } = useMobileWorkspaceActions();
  return {
    agents: (serverId: string) => sendRequest(serverId, 'GET', agents.all, decodeAgentSummaries),
    sidebar: (serverId: string) =>
      sendRequest(serverId, 'GET', sidebarLayout.state, decodeSidebarLayout),
  };
}
