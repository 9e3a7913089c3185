import { TEAM_SEMANTIC_TAGS_CAPABILITY } from '#/contracts/team-protocol/adapters/v9';
import { feature } from '../feature';

/** What a message can refer to besides agents. */
export const skills = feature({
  capabilities: [TEAM_SEMANTIC_TAGS_CAPABILITY],
  routes: {
    'GET /v1/agents/:agentId/skills': ({ state, ids }) => state.chat(ids.agentId).skills,
  },
});
