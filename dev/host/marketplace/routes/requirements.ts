/*
 * Answers what skills still need through SkillNeeds, and lets a caller start an install and ask
 * for its progress by a progressId.
 */
import {
  REQUIREMENTS_CAPABILITY,
  REQUIREMENTS_ROUTES,
} from '#/contracts/team-protocol/features/marketplace/requirements-v1';
import { SkillNeeds } from '../../agents/state/skill-needs';
import { type Call, feature } from '../../feature';

type OfSkill = Call<{ agentId: string; skillId?: string }>;

/**
 * Serves both the skill and the agent route; without a skillId in the body, status gets undefined
 * for it.
 */
const status = ({ state, body }: OfSkill) =>
  state.of(SkillNeeds).status(body.agentId, body.skillId);

export const requirements = feature({
  capabilities: [REQUIREMENTS_CAPABILITY],
  posts: {
    [REQUIREMENTS_ROUTES.skill]: status,
    [REQUIREMENTS_ROUTES.agent]: status,
    [REQUIREMENTS_ROUTES.install]: ({ state, body }: Call<Parameters<SkillNeeds['install']>[0]>) =>
      state.of(SkillNeeds).install(body),
    [REQUIREMENTS_ROUTES.progress]: ({ state, body }: Call<{ progressId: string }>) =>
      state.of(SkillNeeds).progress(body.progressId),
  },
});
