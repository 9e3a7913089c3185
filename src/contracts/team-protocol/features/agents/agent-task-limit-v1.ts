/*
 * Gives the routes, the update parser and the settings decoder to `agentSettingsCodecs`, which
 * makes the codecs for reading and updating the task limit of agents.
 */
import {
  decodeAgentTaskLimitSettings,
  parseUpdateAgentTaskLimitInput,
} from '../../../agents/agent-permission-settings';
import { agentSettingsCodecs } from '../codec-combinators';

export const AGENT_TASK_LIMIT_CAPABILITY = 'agent-task-limit-v1';

export const AGENT_TASK_LIMIT_ROUTES = {
  settings: '/v1/admin/agents/task-limit',
  update: '/v1/admin/agents/task-limit/update',
} as const;

export const AGENT_TASK_LIMIT_CODECS = agentSettingsCodecs(
  AGENT_TASK_LIMIT_ROUTES,
  parseUpdateAgentTaskLimitInput,
  decodeAgentTaskLimitSettings,
);
