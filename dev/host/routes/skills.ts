import { TEAM_SEMANTIC_TAGS_CAPABILITY } from '#/contracts/team-protocol/adapters/v9';
import type { Feature } from '../router';

/** What a message can refer to besides agents. */
export const skills: Feature = {
  capabilities: [TEAM_SEMANTIC_TAGS_CAPABILITY],
  routes: {
    'GET /v1/agents/:agentId/skills': ({ host, ids }) => host.state.chat(ids.agentId).skills,
  },
};
