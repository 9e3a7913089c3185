/*
 * Connects the admin settings routes to their codecs: one function parses the body of an update,
 * the other decodes the settings that come back.
 */
import {
  decodeAgentAdminSettings,
  parseUpdateAgentAdminSettingsInput,
} from '../../../agents/agent-permission-settings';
import { agentSettingsCodecs } from '../codec-combinators';

export const AGENT_ADMIN_CAPABILITY = 'agent-admin-v1';

export const AGENT_ADMIN_ROUTES = {
  settings: '/v1/admin/agents/settings',
  update: '/v1/admin/agents/settings/update',
} as const;

export const AGENT_ADMIN_CODECS = agentSettingsCodecs(
  AGENT_ADMIN_ROUTES,
  parseUpdateAgentAdminSettingsInput,
  decodeAgentAdminSettings,
);
