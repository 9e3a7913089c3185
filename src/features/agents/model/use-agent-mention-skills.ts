import { useQuery } from '@tanstack/react-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { agentSkillsQuery } from './agent-skills-query';
import { useManagesSkills } from './use-manages-skills';
import { useMcpServerList } from './use-mcp-server-list';

const NONE: readonly AgentMentionSkill[] = [];

/** The skills of an agent and the apps of its server that a message can mention. */
export function useAgentMentionSkills(
  agentId: string,
  serverId: string,
  enabled: boolean,
): readonly AgentMentionSkill[] {
  const { loadAgentSkills } = useMobileWorkspaceActions();
  const canManage = useManagesSkills({ id: agentId, serverId });
  const { data: skills } = useQuery({
    ...agentSkillsQuery(useQueryScope(), serverId, agentId, canManage, loadAgentSkills),
    enabled,
    staleTime: 60_000,
    retry: false,
  });
  const { data: servers } = useMcpServerList(serverId).list;
  const usable = (skills ?? []).filter(
    (skill) => skill.enabled !== false && skill.state !== 'needs-repair',
  );
  const apps = (servers ?? []).filter((server) => server.enabled);
  if (usable.length + apps.length === 0) return NONE;
  return [
    ...usable.map(({ skillId, name, description = '' }) => ({
      kind: 'skill' as const,
      id: skillId,
      name,
      description,
    })),
    ...apps.map(({ id, name }) => ({ kind: 'mcp' as const, id, name, description: '' })),
  ];
}

/** A skill of the agent, or an app of the server, that a message can mention. */
export type AgentMentionSkill = {
  kind: 'skill' | 'mcp';
  id: string;
  name: string;
  description: string;
};
