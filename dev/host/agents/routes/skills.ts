/*
 * Serves the skills of an agent and the routes that install, switch and uninstall them. Both
 * listings read the same `skills` of the agent's chat, while changes go through the `Skills`
 * state.
 */
import { TEAM_SEMANTIC_TAGS_CAPABILITY } from '#/contracts/team-protocol/adapters/v9';
import {
  SKILLS_ADMIN_CAPABILITY,
  SKILLS_ADMIN_ROUTES,
} from '#/contracts/team-protocol/features/agents/skills-admin-v1';
import { SKILLS_EVENTS_CAPABILITY } from '#/contracts/team-protocol/features/agents/skills-events-v1';
import { type Call, feature } from '../../feature';
import { Skills, type SkillVersion } from '../state/skills';

/**
 * A call about one skill of one agent; `Body` adds the fields that a single route needs besides
 * the two ids.
 */
type OfSkill<Body = unknown> = Call<{ agentId: string; skillId: string } & Body>;

/** What a message can refer to besides agents. */
export const skills = feature({
  capabilities: [TEAM_SEMANTIC_TAGS_CAPABILITY],
  routes: {
    'GET /v1/agents/:agentId/skills': ({ state, ids }) => state.chat(ids.agentId).skills,
  },
});

export const skillsAdmin = feature({
  capabilities: [SKILLS_ADMIN_CAPABILITY, SKILLS_EVENTS_CAPABILITY],
  posts: {
    [SKILLS_ADMIN_ROUTES.list]: ({ state, body }: Call<{ agentId: string }>) =>
      state.chat(body.agentId).skills,
    [SKILLS_ADMIN_ROUTES.install]: ({ state, body }: Call<SkillVersion>) =>
      state.of(Skills).install(body),
    [SKILLS_ADMIN_ROUTES.setEnabled]: ({ state, body }: OfSkill<{ enabled: boolean }>) =>
      state.of(Skills).setEnabled(body.agentId, body.skillId, body.enabled),
    // `removeModified` is either true or left out, so `uninstall` gets undefined where the caller
    // did not ask for it.
    [SKILLS_ADMIN_ROUTES.uninstall]: ({ state, body }: OfSkill<{ removeModified?: true }>) =>
      state.of(Skills).uninstall(body.agentId, body.skillId, body.removeModified),
  },
});
