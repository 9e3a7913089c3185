import { type BusyMessageMode, isBusyMessageMode } from '../conversation/queue-deliveries';
import { isAgentModel, isReasoningEffort, type ReasoningEffort } from '../providers/agent-models';
import {
  type AgentProvider,
  type AgentProviderRef,
  isAgentProvider,
  isAgentProviderRef,
} from '../providers/agent-providers';
import { isTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  isNullableIdentifier,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isBoolean, isDynamicRecord, isIdentifier, isString } from '../values/value-guards';
import { isAgentAdditionalFolders } from './agent-folders';
import {
  type AgentSessionSettingOverrides,
  isAgentSessionSettingOverrides,
  isAgentSessionSettingResets,
} from './agent-session-settings';
import { DEFAULT_PROVIDER_ACCOUNT_ID, isProviderAccountId } from './agent-status';
import { isAgentTaskLimit } from './agent-tasks';
import { type AvatarHue, isAvatarHue, isAvatarSeed } from './avatar-values';
import { isBrowserProfileId } from './browser-profiles';

export const AGENT_ACCESS_MODES = ['full', 'workspace'] as const;
export type AgentAccessMode = (typeof AGENT_ACCESS_MODES)[number];
export const DEFAULT_AGENT_ACCESS: AgentAccessMode = 'full';
export const isAgentAccess = anyOf(AGENT_ACCESS_MODES);

/** The most models that an agent can fall back to. */
export const AGENT_BACKUP_MODEL_LIMIT = 8;

export type AgentModelChoice = {
  provider: AgentProvider;
  model: string;
  /** Absent for the provider's default account. */
  providerAccountId?: string;
};

export const isAgentModelChoice = recordGuard<AgentModelChoice>(
  { provider: isAgentProvider, model: isAgentModel },
  { providerAccountId: isProviderAccountId },
);

export function sameAgentModelChoice(a: AgentModelChoice, b: AgentModelChoice): boolean {
  return (
    a.provider === b.provider &&
    a.model === b.model &&
    (a.providerAccountId ?? DEFAULT_PROVIDER_ACCOUNT_ID) ===
      (b.providerAccountId ?? DEFAULT_PROVIDER_ACCOUNT_ID)
  );
}

/** What an agent runs on when its own model is unavailable. */
export type AgentBackupModels = {
  automatic: boolean;
  /** The preferred first. */
  order: AgentModelChoice[];
};

export const isAgentBackupModels = recordGuard<AgentBackupModels>({
  automatic: isBoolean,
  order: listOf(isAgentModelChoice, AGENT_BACKUP_MODEL_LIMIT),
});

/** A runtime change that waits to take effect. */
export type AgentPendingRuntime = AgentModelChoice & { reasoningEffort: ReasoningEffort };

export const isAgentPendingRuntime = recordGuard<AgentPendingRuntime>(
  { provider: isAgentProvider, model: isAgentModel, reasoningEffort: isReasoningEffort },
  { providerAccountId: isProviderAccountId },
);

/** The agent's own model, to which it returns once the usage limit is over. */
export type AgentUsageLimitReturn = AgentPendingRuntime & { cause?: string };

export const isAgentUsageLimitReturn = recordGuard<AgentUsageLimitReturn>(
  { provider: isAgentProvider, model: isAgentModel, reasoningEffort: isReasoningEffort },
  { providerAccountId: isProviderAccountId, cause: isString },
);

/** The marketplace listing that an agent was installed from. */
export type AgentMarketplaceSource = {
  listingId: string;
  versionId: string;
  version: number;
  skillIds: string[];
  routineIds: string[];
};

export const isAgentMarketplaceSource = recordGuard<AgentMarketplaceSource>({
  listingId: isIdentifier,
  versionId: isIdentifier,
  version: (value): value is number => Number.isInteger(value),
  skillIds: listOf(isIdentifier, INPUT_LIMITS.agents),
  routineIds: listOf(isIdentifier, INPUT_LIMITS.agentRoutines),
});

/** When the agent was hidden, as the host writes it; null when it is not. */
export const isHiddenAt = nullableOf(isTimeText);

/** An agent as a host lists it. */
export type AgentSummary = {
  id: string;
  provider: AgentProvider;
  name: string;
  title: string;
  description: string;
  notifications: boolean;
  model: string;
  reasoningEffort: ReasoningEffort;
  sessionSettingOverrides?: AgentSessionSettingOverrides;
  sessionSettingResets?: string[];
  /** Absent for full access. */
  access?: AgentAccessMode;
  additionalFolders?: string[];
  excludedFolders?: string[];
  /** Absent when enabled. */
  computerUse?: boolean;
  /** The host's default applies to this and the next two where they are absent. */
  allowAutomation?: boolean;
  allowNewChat?: boolean;
  quickAcknowledgement?: boolean;
  ownBrowserSession?: boolean;
  browserProfileId?: string;
  fastMode?: boolean;
  busyMessageMode?: BusyMessageMode;
  taskLimit?: number;
  providerAccountId?: string;
  backupModels?: AgentBackupModels;
  usageLimitReturn?: AgentUsageLimitReturn;
  pendingRuntime?: AgentPendingRuntime;
  hiddenAt?: string | null;
  /** The agent's current thread. */
  threadId: string | null;
  workspacePath: string;
  preview: string;
  updatedAt: string | null;
  avatarSeed: string;
  avatarHue: AvatarHue | null;
  avatarUrl: string | null;
  marketplaceSource?: AgentMarketplaceSource;
};

/** The same record from a host that may know more providers than this client. */
export type ClientAgentSummary = Omit<AgentSummary, 'provider'> & { provider: AgentProviderRef };

const hasAgentSummaryFields = recordGuard<Omit<AgentSummary, 'provider'>>(
  {
    id: isIdentifier,
    name: textUpTo(INPUT_LIMITS.agentName),
    title: textUpTo(INPUT_LIMITS.agentTitle),
    description: textUpTo(INPUT_LIMITS.agentDescription),
    notifications: isBoolean,
    model: isAgentModel,
    reasoningEffort: isReasoningEffort,
    threadId: isNullableIdentifier,
    workspacePath: textUpTo(INPUT_LIMITS.path),
    preview: textUpTo(INPUT_LIMITS.messageText),
    updatedAt: nullableOf(isTimeText),
    avatarSeed: isAvatarSeed,
    avatarHue: nullableOf(isAvatarHue),
    avatarUrl: nullableOf(textUpTo(INPUT_LIMITS.avatarUrl)),
  },
  {
    sessionSettingOverrides: isAgentSessionSettingOverrides,
    sessionSettingResets: isAgentSessionSettingResets,
    access: isAgentAccess,
    additionalFolders: isAgentAdditionalFolders,
    excludedFolders: isAgentAdditionalFolders,
    computerUse: isBoolean,
    allowAutomation: isBoolean,
    allowNewChat: isBoolean,
    quickAcknowledgement: isBoolean,
    ownBrowserSession: isBoolean,
    browserProfileId: isBrowserProfileId,
    fastMode: isBoolean,
    busyMessageMode: isBusyMessageMode,
    taskLimit: isAgentTaskLimit,
    providerAccountId: isProviderAccountId,
    backupModels: isAgentBackupModels,
    usageLimitReturn: isAgentUsageLimitReturn,
    pendingRuntime: isAgentPendingRuntime,
    hiddenAt: isHiddenAt,
    marketplaceSource: isAgentMarketplaceSource,
  },
);

export function isAgentSummary(value: unknown): value is AgentSummary {
  return isDynamicRecord(value) && isAgentProvider(value.provider) && hasAgentSummaryFields(value);
}

export function isClientAgentSummary(value: unknown): value is ClientAgentSummary {
  return (
    isDynamicRecord(value) && isAgentProviderRef(value.provider) && hasAgentSummaryFields(value)
  );
}

/** The agents that a host hides; the phone reads the ids only. */
export type HiddenAgentsSnapshot = { agents: { agentId: string }[] };

export const isHiddenAgentsSnapshot = recordGuard<HiddenAgentsSnapshot>({
  agents: listOf(recordGuard<{ agentId: string }>({ agentId: isIdentifier })),
});

/** The switches for which a host has a default, used where the agent has no value of its own. */
export const AGENT_DEFAULT_KEYS = [
  'allowAutomation',
  'allowNewChat',
  'quickAcknowledgement',
] as const;

export type AgentDefaults = {
  /** Scripts on the host may drive the agent. */
  allowAutomation: boolean;
  allowNewChat: boolean;
  quickAcknowledgement: boolean;
};

export const DEFAULT_AGENT_DEFAULTS: AgentDefaults = {
  allowAutomation: false,
  allowNewChat: true,
  quickAcknowledgement: false,
};

export const isAgentDefaults = recordGuard<AgentDefaults>({
  allowAutomation: isBoolean,
  allowNewChat: isBoolean,
  quickAcknowledgement: isBoolean,
});

type AgentSwitches = { [Key in keyof AgentDefaults]?: boolean | null };

export function agentAutomationAllowed(agent: AgentSwitches, defaults: AgentDefaults): boolean {
  return agent.allowAutomation ?? defaults.allowAutomation;
}

export function agentNewChatAllowed(agent: AgentSwitches, defaults: AgentDefaults): boolean {
  return agent.allowNewChat ?? defaults.allowNewChat;
}

export function agentQuickAcknowledgementEnabled(
  agent: AgentSwitches,
  defaults: AgentDefaults,
): boolean {
  return agent.quickAcknowledgement ?? defaults.quickAcknowledgement;
}

export function agentComputerUseEnabled(agent: { computerUse?: boolean }): boolean {
  return agent.computerUse !== false;
}

export function workspaceAccessEnforced(agent: { access?: AgentAccessMode }): boolean {
  return agent.access === 'workspace';
}

/** The provider account that the agent uses next; absent for the default account. */
export function agentNextProviderAccountId(
  agent: Pick<AgentSummary, 'pendingRuntime' | 'providerAccountId'>,
): string | undefined {
  return (agent.pendingRuntime ?? agent).providerAccountId;
}
