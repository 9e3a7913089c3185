/*
 * Makes a load and an update action for each group of settings that a server may offer for an
 * agent. One generic helper, `settings`, builds such a pair from a capability, its two routes and
 * its decoders, and the groups differ in nothing but these and the message key for a refusal. The
 * result is one flat object, which `createAgentActions` spreads into its own.
 */
import {
  decodeAgentAdminSettings,
  decodeAgentBackupModelSettings,
  decodeAgentHostSettings,
  decodeAgentNewChatSettings,
  decodeAgentPlanCardSettings,
  decodeAgentTaskLimitSettings,
  parseUpdateAgentAdminSettingsInput,
  parseUpdateAgentBackupModelsInput,
  parseUpdateAgentHostSettingsInput,
  parseUpdateAgentNewChatInput,
  parseUpdateAgentPlanCardInput,
  parseUpdateAgentTaskLimitInput,
} from '#/contracts/agents/agent-permission-settings';
import {
  AGENT_ADMIN_CAPABILITY,
  AGENT_ADMIN_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-admin-v1';
import {
  AGENT_BACKUP_MODELS_CAPABILITY,
  AGENT_BACKUP_MODELS_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-backup-models-v1';
import {
  AGENT_HOST_SETTINGS_CAPABILITY,
  AGENT_HOST_SETTINGS_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-host-settings-v1';
import {
  AGENT_NEW_CHAT_CAPABILITY,
  AGENT_NEW_CHAT_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-new-chat-v1';
import {
  AGENT_PLAN_CARD_CAPABILITY,
  AGENT_PLAN_CARD_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-plan-card-v1';
import {
  AGENT_TASK_LIMIT_CAPABILITY,
  AGENT_TASK_LIMIT_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-task-limit-v1';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import type { MobileKey } from '#/i18n/mobile-translate';
import type { HostRequestContext } from '../model/workspace-types';
import { hostActions } from './host-actions';

/** What administrators set for one agent: a pair of actions for each feature of a server. */
export function createAgentSettingsActions(context: HostRequestContext) {
  const { optional, required } = hostActions(context);

  // Both actions use POST and carry the agent's id in the body, not in the route. They share
  // `decode`, so an update answers with settings of the same shape as a load. `parseUpdate` runs
  // while the arguments of the request are being made: if it throws on bad input, nothing is sent.
  const settings = <Settings, Update extends { agentId: string }>(
    capability: string,
    routes: { settings: string; update: string },
    decode: Decoder<Settings>,
    parseUpdate: Decoder<Update>,
    refusal: MobileKey = 'mobile.agent.host.unsupported',
  ) => ({
    load: optional(capability)((api, agentId: string) =>
      api('POST', routes.settings, decode, { agentId }),
    ),
    update: required(
      capability,
      refusal,
    )((api, update: Update) => api('POST', routes.update, decode, parseUpdate(update))),
  });

  // The one group with a message key of its own; those below fall back on the default of
  // `settings`.
  const admin = settings(
    AGENT_ADMIN_CAPABILITY,
    AGENT_ADMIN_ROUTES,
    decodeAgentAdminSettings,
    parseUpdateAgentAdminSettingsInput,
    'mobile.agent.access.unsupported',
  );
  const host = settings(
    AGENT_HOST_SETTINGS_CAPABILITY,
    AGENT_HOST_SETTINGS_ROUTES,
    decodeAgentHostSettings,
    parseUpdateAgentHostSettingsInput,
  );
  const backupModels = settings(
    AGENT_BACKUP_MODELS_CAPABILITY,
    AGENT_BACKUP_MODELS_ROUTES,
    decodeAgentBackupModelSettings,
    parseUpdateAgentBackupModelsInput,
  );
  const taskLimit = settings(
    AGENT_TASK_LIMIT_CAPABILITY,
    AGENT_TASK_LIMIT_ROUTES,
    decodeAgentTaskLimitSettings,
    parseUpdateAgentTaskLimitInput,
  );
  // These are settings about new chats. Starting one is `startNewChat` in `agent-actions.ts`,
  // under another capability.
  const newChat = settings(
    AGENT_NEW_CHAT_CAPABILITY,
    AGENT_NEW_CHAT_ROUTES,
    decodeAgentNewChatSettings,
    parseUpdateAgentNewChatInput,
  );
  const planCard = settings(
    AGENT_PLAN_CARD_CAPABILITY,
    AGENT_PLAN_CARD_ROUTES,
    decodeAgentPlanCardSettings,
    parseUpdateAgentPlanCardInput,
  );

  // The names have to be distinct among all agent actions, because the spread in
  // `createAgentActions` would let one of the same name silently win over the other. A new group
  // needs both of its lines here to be reachable.
  return {
    loadAgentAdminSettings: admin.load,
    updateAgentAdminSettings: admin.update,
    loadAgentHostSettings: host.load,
    updateAgentHostSettings: host.update,
    loadAgentBackupModels: backupModels.load,
    updateAgentBackupModels: backupModels.update,
    loadAgentTaskLimit: taskLimit.load,
    updateAgentTaskLimit: taskLimit.update,
    loadAgentNewChat: newChat.load,
    updateAgentNewChat: newChat.update,
    loadAgentPlanCard: planCard.load,
    updateAgentPlanCard: planCard.update,
  };
}
