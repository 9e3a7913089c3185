import { usePersonalAttention } from '#/features/workspace/model/live/use-live-workspace';
import type { PersonalAttention } from '#/features/workspace/model/live-types';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

type Requests = Pick<PersonalAttention, 'prompts' | 'approvals' | 'takeovers'>;

/** How many requests wait for the user. Those of an agent that no list shows would never be found. */
export function countRequests(
  { prompts, approvals, takeovers }: Requests,
  visibleAgents: readonly Pick<WorkspaceAgent, 'id'>[],
): number {
  const visible = new Set(visibleAgents.map(({ id }) => id));
  return [...prompts, ...approvals, ...takeovers].filter(({ agentId }) => visible.has(agentId))
    .length;
}

/** What waits for the user on the active server. */
export function useAttentionCount(): number {
  const serverId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  const visibleAgents = useMobileWorkspaceSelector(({ activeAgents }) => activeAgents);
  return countRequests(usePersonalAttention(serverId), visibleAgents);
}
