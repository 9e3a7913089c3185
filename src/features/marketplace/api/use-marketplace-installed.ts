import { type UseQueryResult, useQueries } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { InstalledSkill } from '#/contracts/marketplace/skills';
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { agentSkillsQuery } from '#/features/agents/model/agent-skills-query';
import { useMcpServerList } from '#/features/agents/model/use-mcp-server-list';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useServerChecks } from '#/features/pages/model/use-server-checks';
import { pluginInstalled } from '#/features/providers/model/plugin-config';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import type { MarketplaceListing } from '../model/marketplace-listing';

const SKILLS_FRESH_MS = 60_000;

/** What of the marketplace is there on one server. */
export type MarketplaceInstalled = {
  agents: readonly WorkspaceAgent[];
  /** Each agent has told its skills: whom they don't name has none. */
  areSkillsKnown: boolean;
  /** The server is still telling some of it. */
  isLoading: boolean;
  /** The first one that was made from the listing. */
  agentFor(listingId: string): WorkspaceAgent | undefined;
  /** Who has the skill, in whatever state. */
  skillAgentIds(skillId: string): string[];
  skillVersionAgentIds(skillId: string, version: number): string[];
  /** Who can use it at this version: `exact`, or at a later one as well. */
  usableSkillAgentIds(skillId: string, version: number, exact?: boolean): string[];
  installed(listing: MarketplaceListing): boolean;
  /** Null as long as they are not known. */
  mcpServers: readonly McpServerConfig[] | null;
};

type SkillLists = readonly (readonly InstalledSkill[] | null | undefined)[];

/**
 * The same result until something of it changes: rows are drawn with its functions. A server with many agents
 * has as many skill lists, which a page may leave for later.
 */
export function useMarketplaceInstalled(serverId: string, enabled = true): MarketplaceInstalled {
  const { loadAgentSkills } = useMobileWorkspaceActions();
  const { canManageAgentSkills: canManage } = useServerChecks(serverId, 'canManageAgentSkills');
  const scope = useQueryScope();
  const agents = useServerAgents(serverId);
  const skills = useQueries({
    queries: (enabled ? agents : []).map(({ id }) => ({
      ...agentSkillsQuery(scope, serverId, id, canManage, loadAgentSkills),
      staleTime: SKILLS_FRESH_MS,
      retry: false,
    })),
    combine: listsOf,
  });
  const hasToldAgents = useServersWithAgents().has(serverId);
  const { data: mcpServers = null, isLoading: areAppsLoading } = useMcpServerList(serverId).list;
  const skillLists: SkillLists = skills.lists;
  const isLoading = skills.areLoading || areAppsLoading;
  return useMemo(() => {
    const areSkillsKnown = hasToldAgents && !skillLists.includes(undefined);
    return { ...installedOn(agents, skillLists, mcpServers), areSkillsKnown, isLoading };
  }, [agents, skillLists, mcpServers, hasToldAgents, isLoading]);
}

const listsOf = (results: UseQueryResult<InstalledSkill[] | null>[]) => ({
  lists: results.map(({ data }) => data),
  areLoading: results.some(({ isLoading }) => isLoading),
});

export function installedOn(
  agents: readonly WorkspaceAgent[],
  /** In the order of the agents. */
  skillLists: SkillLists,
  mcpServers: readonly McpServerConfig[] | null,
): Omit<MarketplaceInstalled, 'areSkillsKnown' | 'isLoading'> {
  const agentsWith = (skillId: string, matches: (skill: InstalledSkill) => boolean = () => true) =>
    agents
      .filter((_, place) =>
        skillLists[place]?.some((skill) => skill.skillId === skillId && matches(skill)),
      )
      .map(({ id }) => id);
  const agentFor = (listingId: string) =>
    agents.find(({ marketplaceSource }) => marketplaceSource?.listingId === listingId);

  return {
    agents,
    agentFor,
    skillAgentIds: (skillId) => agentsWith(skillId),
    skillVersionAgentIds: (skillId, version) =>
      agentsWith(skillId, ({ installedVersion }) => installedVersion === version),
    usableSkillAgentIds: (skillId, version, exact = false) =>
      agentsWith(
        skillId,
        ({ enabled, state, installedVersion }) =>
          enabled !== false &&
          state !== 'needs-repair' &&
          (exact ? installedVersion === version : installedVersion >= version),
      ),
    installed(listing) {
      if (listing.kind === 'agent') return agentFor(listing.id) !== undefined;
      if (listing.kind === 'skill') return agentsWith(listing.id).length > 0;
      return pluginInstalled(listing.plugin, mcpServers ?? []);
    },
    mcpServers,
  };
}
