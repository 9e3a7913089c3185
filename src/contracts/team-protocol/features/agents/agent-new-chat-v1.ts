/*
 * Gives the routes, the update parser and the settings decoder to `agentSettingsCodecs`, which
 * makes the codecs for reading and updating the new-chat settings of agents.
 */
import {
  decodeAgentNewChatSettings,
  parseUpdateAgentNewChatInput,
} from '../../../agents/agent-permission-settings';
import { agentSettingsCodecs } from '../codec-combinators';

export const AGENT_NEW_CHAT_CAPABILITY = 'agent-new-chat-v1';

export const AGENT_NEW_CHAT_ROUTES = {
  settings: '/v1/admin/agents/new-chat',
  update: '/v1/admin/agents/new-chat/update',
} as const;

export const AGENT_NEW_CHAT_CODECS = agentSettingsCodecs(
  AGENT_NEW_CHAT_ROUTES,
  parseUpdateAgentNewChatInput,
  decodeAgentNewChatSettings,
);
