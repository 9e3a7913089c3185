/*
 * Maps the three posts of an agent import onto AgentImports: stage takes the uploaded file and
 * answers with a token, and apply or discard later takes that token from the body to finish the
 * import.
 */
import type { ApplyAgentImportInput } from '#/contracts/marketplace/agent-import';
import {
  AGENT_IMPORT_CAPABILITY,
  AGENT_IMPORT_ROUTES,
} from '#/contracts/team-protocol/features/marketplace/agent-import-v1';
import { type Call, feature } from '../../feature';
import { AgentImports } from '../state/agent-imports';

export const agentImports = feature({
  capabilities: [AGENT_IMPORT_CAPABILITY],
  posts: {
    [AGENT_IMPORT_ROUTES.stage]: ({ state, upload }) => state.of(AgentImports).stage(upload),
    [AGENT_IMPORT_ROUTES.apply]: ({ state, body }: Call<ApplyAgentImportInput>) =>
      state.of(AgentImports).apply(body),
    [AGENT_IMPORT_ROUTES.discard]: ({ state, body }: Call<{ token: string }>) =>
      state.of(AgentImports).discard(body.token),
  },
});
