/*
 * Reads and updates the settings of agents, most of them through one generic pair of routes for
 * each group. An update merges the body into `chat.agent`, announces the agents as changed and
 * answers with the same view that the reading route gives. The views fill in what the record
 * leaves out. The administrative settings have handlers of their own, as `autoApprove` sits on the
 * chat and not in the agent's record.
 */
import type {
  AgentAdminSettings,
  AgentBackupModelSettings,
  AgentHostSettings,
} from '#/contracts/agents/agent-permission-settings';
import { DEFAULT_AGENT_ACCESS, DEFAULT_AGENT_DEFAULTS } from '#/contracts/agents/agent-summary';
import { DEFAULT_BUSY_MESSAGE_MODE } from '#/contracts/conversation/queue-deliveries';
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
import type { AgentChat } from '../../conversation/state/agent-chat';
import { type Call, feature } from '../../feature';
import type { HostState } from '../../host-state';

type Update = Call<{ agentId: string } & Partial<AgentChat['agent']>>;
type AdminUpdate = Call<{ agentId: string; autoApprove?: boolean } & Partial<AgentChat['agent']>>;

/** The routes of one group of settings, all of which an agent's record holds. */
const group = (
  routes: { settings: string; update: string },
  settingsOf: (chat: AgentChat) => unknown,
) => ({
  [routes.settings]: ({ state, body }: Update) => settingsOf(state.chat(body.agentId)),
  [routes.update]: ({ state, body: { agentId, ...changes } }: Update) => {
    const chat = state.chat(agentId);
    // The record's entries with the changes laid over them. If the record has a `taskLimit` of 5
    // and the body sends null, the merged entry holds null and is filtered out below. A null that
    // the body does not name stays in the record.
    const changed = Object.entries({ ...chat.agent, ...changes });
    // Null goes back to the default, which a record leaves out.
    const isKept = ([name, value]: [string, unknown]) => !(name in changes && value === null);
    // Assigns a new object, since merging into the old one could not take a field away.
    chat.agent = Object.fromEntries(changed.filter(isKept)) as AgentChat['agent'];
    state.agentsChanged();
    return settingsOf(chat);
  },
});

/**
 * The host's `approvesEverything` outweighs the agent's own choice: with it on, `autoApprove`
 * reads true even where the chat holds false. The stored choice is not changed by this and counts
 * again once the host's setting is off.
 */
const adminSettings = (
  { agent, autoApprove }: AgentChat,
  { approvesEverything }: HostState,
): AgentAdminSettings => ({
  access: agent.access ?? DEFAULT_AGENT_ACCESS,
  autoApprove: autoApprove || approvesEverything,
  autoApproveLocked: approvesEverything,
});

/**
 * A mode that was not chosen stays null, with the default beside it, so a caller can tell an
 * inherited mode from one that was picked and happens to be the same.
 */
const hostSettings = ({ agent }: AgentChat): AgentHostSettings => ({
  computerUse: agent.computerUse ?? true,
  allowAutomation: agent.allowAutomation ?? DEFAULT_AGENT_DEFAULTS.allowAutomation,
  busyMessageMode: agent.busyMessageMode ?? null,
  defaultBusyMessageMode: DEFAULT_BUSY_MESSAGE_MODE,
});

const backupModels = ({ agent }: AgentChat): AgentBackupModelSettings => ({
  backupModels: agent.backupModels ?? null,
  usageLimitReturn: agent.usageLimitReturn ?? null,
});

const { allowNewChat, quickAcknowledgement } = DEFAULT_AGENT_DEFAULTS;

export const agentSettings = feature({
  capabilities: [
    AGENT_ADMIN_CAPABILITY,
    AGENT_HOST_SETTINGS_CAPABILITY,
    AGENT_BACKUP_MODELS_CAPABILITY,
    AGENT_TASK_LIMIT_CAPABILITY,
    AGENT_NEW_CHAT_CAPABILITY,
    AGENT_PLAN_CARD_CAPABILITY,
  ],
  posts: {
    ...group(AGENT_HOST_SETTINGS_ROUTES, hostSettings),
    ...group(AGENT_BACKUP_MODELS_ROUTES, backupModels),
    ...group(AGENT_TASK_LIMIT_ROUTES, ({ agent }) => ({ taskLimit: agent.taskLimit ?? null })),
    ...group(AGENT_NEW_CHAT_ROUTES, ({ agent }) => ({
      allowNewChat: agent.allowNewChat ?? allowNewChat,
    })),
    ...group(AGENT_PLAN_CARD_ROUTES, ({ agent }) => ({
      quickAcknowledgement: agent.quickAcknowledgement ?? quickAcknowledgement,
    })),

    [AGENT_ADMIN_ROUTES.settings]: ({ state, body }: AdminUpdate) =>
      adminSettings(state.chat(body.agentId), state),
    [AGENT_ADMIN_ROUTES.update]: ({ state, body }: AdminUpdate) => {
      const chat = state.chat(body.agentId);
      // A body without `access` leaves the level as it is. Null does not bring back the default
      // here, unlike in `group`.
      if (body.access) chat.agent.access = body.access;
      // With `??`, false switches approval off, and only a missing or null value keeps the old
      // choice.
      chat.autoApprove = body.autoApprove ?? chat.autoApprove;
      state.agentsChanged();
      return adminSettings(chat, state);
    },
  },
});
