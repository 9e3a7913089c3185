/*
 * Answers what avatars ask about an agent: its server, whether that is online, its mood and its
 * photo. Each answer is read from the workspace store at the moment of the call, and subscribe
 * tells a listener when to ask again. The lookups of one source share an index, which is rebuilt
 * when the store hands out another agents array.
 */
import type { QueryScope } from '#/features/auth/model/query-scope';
import { savedAgentAvatar } from '#/features/workspace/model/agent-avatar-cache';
import { agentActivityMood } from '#/features/workspace/model/live/agent-activity';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceSelectorStore } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { files } from '#/platform/files';
import type { AgentSource } from '#/ui/avatars/agent-source';

/** Every avatar asks with every event of a server: agents are looked up, not searched. */
function agentIndex() {
  let listed: readonly WorkspaceAgent[] | null = null;
  /** By id and then by server. */
  let byId = new Map<string, Map<string, WorkspaceAgent>>();
  return (agents: readonly WorkspaceAgent[], agentId: string) => {
    // Arrays are compared by identity, so the index relies on a changed list being a new array.
    if (agents !== listed) {
      listed = agents;
      byId = new Map();
      for (const agent of agents) {
        // The same id can occur on several servers; a repeated pair of id and server keeps the
        // later agent.
        const namesakes = byId.get(agent.id) ?? new Map<string, WorkspaceAgent>();
        byId.set(agent.id, namesakes.set(agent.serverId, agent));
      }
    }
    return byId.get(agentId);
  };
}

/** What avatars show of the workspace's agents. */
export function createAgentSource(
  workspace: Pick<WorkspaceSelectorStore, 'get' | 'subscribe'>,
  queryScope: QueryScope,
): AgentSource {
  const agentsWithId = agentIndex();
  return {
    subscribe(listener) {
      // Moods come from liveState, which has a subscription of its own; both must end together.
      const endings = [
        workspace.subscribe(listener),
        workspace.get().liveState.subscribe(listener),
      ];
      return () => {
        for (const end of endings) end();
      };
    },
    // A Map keeps insertion order, so among namesakes the server listed first wins; undefined for
    // an unknown id.
    serverOf: (agentId) => agentsWithId(workspace.get().agents, agentId)?.keys().next().value,
    isOnline: (serverId) => showsOnline(workspace.get().servers.find(({ id }) => id === serverId)),
    mood(serverId, agentId) {
      const { activityByServer } = workspace.get().liveState.get();
      return agentActivityMood(activityByServer.get(serverId)?.get(agentId));
    },
    photoUrl: (serverId, agentId) =>
      agentsWithId(workspace.get().agents, agentId)?.get(serverId)?.avatarUrl ?? null,
    photoQuery: (serverId, agentId, photoUrl) => ({
      queryKey: queryKeys.agentAvatar(queryScope, serverId, agentId, photoUrl),
      queryFn: () => workspace.get().loadAgentAvatar(agentId, photoUrl, serverId),
      // A photo that the phone has kept shows without its server.
      initialData: () => savedAgentAvatar(serverId, agentId, photoUrl) ?? undefined,
      select: showableAddress,
    }),
  };
}

/** A browser can't show a file by its own address. */
const showableAddress = (address: string) => files.viewAddress(address);
