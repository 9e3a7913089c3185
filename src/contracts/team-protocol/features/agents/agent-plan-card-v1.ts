/*
 * Gives the routes, the update parser and the settings decoder to `agentSettingsCodecs`, which
 * makes the codecs for reading and updating the plan-card settings of agents.
 */
import {
  decodeAgentPlanCardSettings,
  parseUpdateAgentPlanCardInput,
} from '../../../agents/agent-permission-settings';
import { agentSettingsCodecs } from '../codec-combinators';

export const AGENT_PLAN_CARD_CAPABILITY = 'agent-plan-card-v1';

export const AGENT_PLAN_CARD_ROUTES = {
  settings: '/v1/admin/agents/plan-card',
  update: '/v1/admin/agents/plan-card/update',
} as const;

export const AGENT_PLAN_CARD_CODECS = agentSettingsCodecs(
  AGENT_PLAN_CARD_ROUTES,
  parseUpdateAgentPlanCardInput,
  decodeAgentPlanCardSettings,
);
