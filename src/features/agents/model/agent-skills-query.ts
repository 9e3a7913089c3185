import { userAssignedSkills } from '#/contracts/marketplace/skills';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { WorkspaceActions } from '#/features/workspace/model/workspace-value-types';

/** The skills that people have given an agent; null where the server tells none. Add options of your own. */
export const agentSkillsQuery = (
  scope: QueryScope,
  serverId: string,
  agentId: string,
  canManage: boolean,
  loadAgentSkills: WorkspaceActions['loadAgentSkills'],
) => ({
  queryKey: queryKeys.agentSkills(scope, serverId, agentId, canManage),
  async queryFn() {
    const skills = await loadAgentSkills(agentId, serverId, canManage);
    return skills && userAssignedSkills(skills);
  },
});
