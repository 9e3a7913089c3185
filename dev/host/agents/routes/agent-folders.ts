/*
 * Maps the folder routes of an agent to the `AgentFolders` state, which does the work; the
 * handlers only take the fields out of the body and hand back what it returns.
 */
import {
  AGENT_FOLDERS_CAPABILITY,
  AGENT_FOLDERS_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-folders-v1';
import { type Call, feature } from '../../feature';
import { AgentFolders } from '../state/agent-folders';

type OfFolder = Call<{ agentId: string; path: string }>;

export const agentFolders = feature({
  capabilities: [AGENT_FOLDERS_CAPABILITY],
  posts: {
    [AGENT_FOLDERS_ROUTES.read]: ({ state, body }: OfFolder) =>
      state.of(AgentFolders).list(body.agentId),
    // `replace` is optional: where the body leaves it out, `add` gets undefined.
    [AGENT_FOLDERS_ROUTES.add]: ({
      state,
      body: { agentId, path, replace },
    }: Call<{ agentId: string; path: string; replace?: string }>) =>
      state.of(AgentFolders).add(agentId, path, replace),
    [AGENT_FOLDERS_ROUTES.remove]: ({ state, body }: OfFolder) =>
      state.of(AgentFolders).remove(body.agentId, body.path),
    [AGENT_FOLDERS_ROUTES.exclude]: ({ state, body }: OfFolder) =>
      state.of(AgentFolders).exclude(body.agentId, body.path),
    [AGENT_FOLDERS_ROUTES.include]: ({ state, body }: OfFolder) =>
      state.of(AgentFolders).include(body.agentId, body.path),
    // Browsing is not tied to an agent: only `path` is passed on, and here it may be null.
    [AGENT_FOLDERS_ROUTES.browse]: ({
      state,
      body,
    }: Call<{ agentId: string; path: string | null }>) => state.of(AgentFolders).browse(body.path),
  },
});
