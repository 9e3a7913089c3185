import { useMobileSession } from '#/features/auth/model/mobile-session';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useAgentViewOnly } from '#/features/workspace/model/servers/use-agent-view-only';
import { useServerLeft } from '#/features/workspace/model/servers/use-server';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { preselectedTarget, type ShareFlowState } from './share-flow';
import { useLastShareTarget } from './use-last-share-target';

type ChosenAgent = {
  agent: WorkspaceAgent | null;
  /** The agent that was picked in the phone's share sheet does not exist any more. */
  isPickedGone: boolean;
};

/** The agent that the share goes to: the user's choice, or else the one that they may mean. */
export function useShareTarget(state: ShareFlowState): ChosenAgent {
  const { session } = useMobileSession();
  const lastTarget = useLastShareTarget(session?.apiUrl ?? '', session?.user.id ?? '');
  const agents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  const { share = null, target = null } = state.status === 'choosing' ? state : {};
  const { suggestedAgentId = null, suggestedServerId = null } = share ?? {};

  const serverId = suggestedServerId ?? activeId;
  const hasLeft = useServerLeft(serverId);
  // Until its server has told its agents, nobody takes the place of the one that was picked.
  const isAwaited = !useServersWithAgents().has(serverId) && !hasLeft && suggestedAgentId !== null;
  const suggestion = preselectedTarget(
    suggestedAgentId,
    isAwaited ? null : lastTarget,
    agents,
    activeId,
    suggestedServerId,
  );
  const chosen = target ?? suggestion.target;
  const agent = agents.find(
    (each) => each.id === chosen?.agentId && each.serverId === chosen.serverId,
  );
  const isViewOnly = useAgentViewOnly(agent?.serverId ?? '', agent?.id ?? '');
  return {
    // Where the user may only read, the agent's own row says so, and another has yet to be chosen.
    agent: share && agent && !isViewOnly ? agent : null,
    isPickedGone: suggestion.missingSuggestion && !isAwaited && target === null,
  };
}
