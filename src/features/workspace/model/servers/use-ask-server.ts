import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { useMobileWorkspaceActions } from '../../components/workspace-contexts';
import { decodeAgentSummaries, decodeSidebarLayout } from '../agent-records';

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
