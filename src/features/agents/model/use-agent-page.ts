import { type Href, router, useLocalSearchParams } from 'expo-router';
import { useContext, useState } from 'react';
import { FolderServer } from '#/features/pages/model/folder-server';
import type { Obstacle } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServersWithAgents } from '#/features/workspace/model/live/use-live-workspace';
import { useServer } from '#/features/workspace/model/servers/use-server';
import { UNAVAILABLE_SERVER } from '#/features/workspace/model/servers/workspace-view';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent, WorkspaceServer } from '#/features/workspace/model/workspace-types';

/** The pages beside an agent's profile, which is "index". */
export type AgentPageName =
  | 'advanced'
  | 'appearance'
  | 'backup-model-picker'
  | 'backup-models'
  | 'browser-profile'
  | 'browser-profile-agents'
  | 'browser-profile-edit'
  | 'browser-profiles'
  | 'crop-photo'
  | 'files'
  | 'folder-browser'
  | 'folders'
  | 'memories'
  | 'memory'
  | 'notifications'
  | 'permissions'
  | 'publish'
  | 'routine'
  | 'routines'
  | 'runtime'
  | 'skills'
  | 'tables'
  | 'usage';

type Extras = Readonly<Record<string, string>>;

/** Where a page of the agent is, for a `LinkRow`. */
export const agentPageHref = (
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  page: AgentPageName,
  extras: Extras = {},
): Href => ({
  pathname: `/agent-info/[agentId]/${page}`,
  params: { agentId, serverId, ...extras },
});

export function openAgentPage(...page: Parameters<typeof agentPageHref>): void {
  router.push(agentPageHref(...page));
}

/** What the address of an agent's page says, with what its opener has added. */
export const useAgentPageParams = (): { agentId: string; [name: string]: string | undefined } =>
  useLocalSearchParams<{ agentId: string }>();

export type AgentPage = {
  /** The last one known, also once it is gone; absent until the server has told its agents. */
  agent: WorkspaceAgent | undefined;
  serverId: string;
  host: WorkspaceServer | undefined;
  /** Why the agent can't be changed now; null when it can. */
  obstacle: Obstacle | null;
  /** The same in short: the agent can be changed now. */
  available: boolean;
};

/** The agent that the page's address names. Without a server there, it is on the one active at the start. */
export function useAgentPage(): AgentPage {
  const { agentId, serverId: named } = useAgentPageParams();
  const activeId = useMobileWorkspaceSelector(({ activeServer }) => activeServer.id);
  // Beneath a page that was opened by its address, the router may forget the server's id.
  const folderServer = useContext(FolderServer);
  const [pinnedId, setPinnedId] = useState(named || folderServer || null);
  // An address opened by itself may come before the first server.
  if (pinnedId === null && activeId !== UNAVAILABLE_SERVER.id) setPinnedId(activeId);
  const serverId = pinnedId ?? '';

  const found = useMobileWorkspaceSelector(({ agents }) =>
    agents.find((agent) => agent.id === agentId && agent.serverId === serverId),
  );
  const [last, setLast] = useState(found);
  if (found && found !== last) setLast(found);

  const isListed = useServersWithAgents().has(serverId);
  const missing = isListed ? 'gone' : 'loading';
  const obstacle = useObstacle(serverId, { data: found ? 'ready' : missing });
  return {
    agent: found ?? last,
    serverId,
    host: useServer(serverId),
    obstacle,
    available: obstacle === null,
  };
}
