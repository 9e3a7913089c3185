/*
 * Connects the host settings routes to their codecs: the shared helper gets the two paths, the
 * parser for an update and the decoder for the settings answered.
 */
import {
  decodeAgentHostSettings,
  parseUpdateAgentHostSettingsInput,
} from '../../../agents/agent-permission-settings';
import { agentSettingsCodecs } from '../codec-combinators';

export const AGENT_HOST_SETTINGS_CAPABILITY = 'agent-host-settings-v1';

export const AGENT_HOST_SETTINGS_ROUTES = {
  settings: '/v1/admin/agents/host-settings',
  update: '/v1/admin/agents/host-settings/update',
} as const;

export const AGENT_HOST_SETTINGS_CODECS = agentSettingsCodecs(
  AGENT_HOST_SETTINGS_ROUTES,
  parseUpdateAgentHostSettingsInput,
  decodeAgentHostSettings,
);
