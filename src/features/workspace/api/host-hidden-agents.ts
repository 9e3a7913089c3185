import type { HiddenAgentsSnapshot } from '#/contracts/agents/agent-summary';
import { canAdministerServer, type TeamRole } from '#/contracts/hosts/team-roles';
import { AGENT_HIDDEN_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-hidden-v1';
import type { TeamApiFunction } from '#/team-client/requests/request-types';
import { listHiddenAgents, setAgentHidden } from '#/team-client/team-admin/agent-requests';
import { runTeamRequest } from '../model/team-request';

type HiddenAgents = HiddenAgentsSnapshot['agents'];

/** Whether the user hides agents for everybody on the server, and not on this phone alone. */
export function hostOwnsHide(
  capabilities: readonly string[] | undefined,
  role: TeamRole | undefined,
): boolean {
  return keepsHiddenAgents(capabilities) && canAdministerServer(role);
}

function keepsHiddenAgents(capabilities: readonly string[] = []): boolean {
  return capabilities.includes(AGENT_HIDDEN_CAPABILITY);
}

/** Null when the server keeps no such list. */
export async function readHostHiddenAgents(
  request: TeamApiFunction,
  capabilities: readonly string[],
): Promise<HiddenAgents | null> {
  if (!keepsHiddenAgents(capabilities)) return null;
  const { agents } = await runTeamRequest(listHiddenAgents(request));
  return agents;
}

/** Gives the server's list after the change. */
export async function writeHostAgentHidden(
  request: TeamApiFunction,
  change: { agentId: string; hidden: boolean },
): Promise<HiddenAgents> {
  const { agents } = await runTeamRequest(setAgentHidden(request, change));
  return agents;
}
