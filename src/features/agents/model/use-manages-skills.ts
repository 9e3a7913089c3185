import { useQuery } from '@tanstack/react-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useServerChecks, useServerChecksNow } from '#/features/pages/model/use-server-checks';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { agentSkillsQuery } from './agent-skills-query';

/**
 * Whether the user manages the agent's skills, and so which list of them is read. A server that is away
 * permits nothing: the list that it told before stays the one.
 */
export function useManagesSkills({ id, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>) {
  const { loadAgentSkills } = useMobileWorkspaceActions();
  const { canManageAgentSkills } = useServerChecks(serverId, 'canManageAgentSkills');
  const { isServerOnline } = useServerChecksNow(serverId, 'isServerOnline');
  const { data: told } = useQuery({
    ...agentSkillsQuery(useQueryScope(), serverId, id, true, loadAgentSkills),
    enabled: false,
  });
  return canManageAgentSkills || (!isServerOnline && told !== undefined);
}
