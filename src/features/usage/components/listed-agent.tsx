/*
 * Finds an agent in the workspace state by server and agent id together, and draws its small
 * avatar. The lookup gives undefined when nothing matches, while the avatar needs an agent, so a
 * caller has to check in between.
 */
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { AgentAvatar } from '#/ui';
import { SIZES } from '#/ui/tokens';

/** The agent that a report names; none once it is gone. */
export const useListedAgent = (
  serverId: string,
  agentId: string | null,
): WorkspaceAgent | undefined =>
  useMobileWorkspaceSelector(({ agents }) =>
    agents.find((agent) => agent.id === agentId && agent.serverId === serverId),
  );

export function ListedAgentAvatar({ agent }: { agent: WorkspaceAgent }) {
  return (
    <AgentAvatar
      agentId={agent.id}
      serverId={agent.serverId}
      seed={agent.avatarSeed}
      hue={agent.avatarHue}
      size={SIZES.avatarSmall}
    />
  );
}
