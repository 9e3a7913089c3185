/*
 * Checks agent settings that arrive as unknown values and turns them into typed objects: decoders
 * for settings that are read, parsers for updates that name the agent they change. A record guard
 * describes the members, and a decoder built on it refuses bad input with a message. Access and
 * automatic approval are also folded into one ordered permission level, which can be compared with
 * another or turned back into an update. The backup model decoders go a step further and rebuild
 * the nested objects member by member.
 */
import { type BusyMessageMode, isBusyMessageMode } from '../conversation/queue-deliveries';
import { type AgentProvider, agentProviderDescriptor } from '../providers/agent-providers';
import { copyDecoder, type Decoder, guardedDecoder } from '../values/decoder-helpers';
import { copyMembers, nullableOf, type RecordGuard, recordGuard } from '../values/record-guard';
import { isBoolean, isIdentifier, isString } from '../values/value-guards';
import {
  type AgentAccessMode,
  type AgentBackupModels,
  type AgentModelChoice,
  type AgentUsageLimitReturn,
  isAgentAccess,
  isAgentBackupModels,
  isAgentUsageLimitReturn,
} from './agent-summary';
import { isAgentTaskLimit } from './agent-tasks';

/** For updates whose members may all be absent, as long as one is there. */
function updateDecoder<Update extends { agentId: string }>(
  guard: RecordGuard<Update>,
  message: string,
): Decoder<Update> {
  const decode = copyDecoder(guard, message);
  return (value) => {
    const update = decode(value);
    // The guard requires `agentId`, so a count of one means that nothing is to be changed: `{
    // agentId: 'a1' }` throws, while `{ agentId: 'a1', autoApprove: false }` has two keys and
    // passes. The keys are counted, not the values, so false is a real change. The count relies on
    // `agentId` being the sole required member of the guard.
    if (Object.keys(update).length === 1) throw new Error(message);
    return update;
  };
}

const INVALID_SETTINGS_UPDATE = 'Invalid agent settings update.';

/** What an agent may do on its host, in order of reach. */
export const AGENT_PERMISSION_LEVELS = ['workspace', 'ask', 'full'] as const;
export type AgentPermissionLevel = (typeof AGENT_PERMISSION_LEVELS)[number];

export type AgentAdminSettings = {
  access: AgentAccessMode;
  autoApprove: boolean;
  /** The host has locked automatic approval on, whatever `autoApprove` says. */
  autoApproveLocked: boolean;
};

export const isAgentAdminSettings = recordGuard<AgentAdminSettings>({
  access: isAgentAccess,
  autoApprove: isBoolean,
  autoApproveLocked: isBoolean,
});

export const decodeAgentAdminSettings = guardedDecoder(
  isAgentAdminSettings,
  'agent settings response',
);

/**
 * The lock has no member here: an update can set `autoApprove`, but it can't say anything about
 * `autoApproveLocked`.
 */
export type AgentAdminSettingsUpdate = {
  agentId: string;
  access?: AgentAccessMode;
  autoApprove?: boolean;
};

export const parseUpdateAgentAdminSettingsInput = updateDecoder(
  recordGuard<AgentAdminSettingsUpdate>(
    { agentId: isIdentifier },
    { access: isAgentAccess, autoApprove: isBoolean },
  ),
  INVALID_SETTINGS_UPDATE,
);

/**
 * Workspace access decides first, so approval flags don't matter there. With wider access, either
 * flag gives "full": `autoApprove: false` with `autoApproveLocked: true` still reads as "full",
 * and "ask" needs both to be false.
 */
export function agentPermissionLevel(settings: AgentAdminSettings): AgentPermissionLevel {
  if (settings.access === 'workspace') return 'workspace';
  return settings.autoApprove || settings.autoApproveLocked ? 'full' : 'ask';
}

/** The levels to offer: "ask" makes sense only where the provider can ask, or is the level now. */
export function agentPermissionLevels(
  provider: AgentProvider | undefined,
  current: AgentPermissionLevel,
): AgentPermissionLevel[] {
  // Without a known provider nothing can be ruled out, so "ask" stays. Keeping the current level
  // in the list means that a choice made from it can still show what is set now.
  const offersAsk =
    provider === undefined ||
    current === 'ask' ||
    agentProviderDescriptor(provider).approvalsInFullAccess;
  // Filtering the constant keeps the levels in order of reach. "workspace" and "full" pass in any
  // case, so the list has two or three entries.
  return AGENT_PERMISSION_LEVELS.filter((level) => level !== 'ask' || offersAsk);
}

/**
 * The reverse of `agentPermissionLevel`, as far as an update can be: "ask" becomes full access
 * with `autoApprove: false`, but a host that keeps its lock on would still read as "full". The
 * result has at least one member beside `agentId`, as `parseUpdateAgentAdminSettingsInput`
 * demands.
 */
export function agentPermissionUpdate(
  agentId: string,
  level: AgentPermissionLevel,
): AgentAdminSettingsUpdate {
  // The workspace update leaves `autoApprove` out instead of sending false, because the level is
  // then decided by access alone.
  return level === 'workspace'
    ? { agentId, access: 'workspace' }
    : { agentId, access: 'full', autoApprove: level === 'full' };
}

export function widensAgentPermission(
  current: AgentPermissionLevel,
  next: AgentPermissionLevel,
): boolean {
  // Compares positions in the constant, so reordering its entries changes the answer. From "ask"
  // (1) to "full" (2) is wider; the same level or a step back to "workspace" (0) is not.
  return AGENT_PERMISSION_LEVELS.indexOf(next) > AGENT_PERMISSION_LEVELS.indexOf(current);
}

export type AgentHostSettings = {
  computerUse: boolean;
  allowAutomation: boolean;
  /** Null for the host's default. */
  busyMessageMode: BusyMessageMode | null;
  defaultBusyMessageMode: BusyMessageMode;
};

export const isAgentHostSettings = recordGuard<AgentHostSettings>({
  computerUse: isBoolean,
  allowAutomation: isBoolean,
  busyMessageMode: nullableOf(isBusyMessageMode),
  defaultBusyMessageMode: isBusyMessageMode,
});

export const decodeAgentHostSettings = guardedDecoder(
  isAgentHostSettings,
  'agent settings response',
);

export type AgentHostSettingsUpdate = {
  agentId: string;
  computerUse?: boolean;
  allowAutomation?: boolean;
  /**
   * Null and absent differ: null asks for the host's default, while an absent member leaves the
   * mode out of the update.
   */
  busyMessageMode?: BusyMessageMode | null;
};

/**
 * At least one of the three optional members has to be given, which `updateDecoder` checks after
 * the guard.
 */
export const parseUpdateAgentHostSettingsInput = updateDecoder(
  recordGuard<AgentHostSettingsUpdate>(
    { agentId: isIdentifier },
    {
      computerUse: isBoolean,
      allowAutomation: isBoolean,
      busyMessageMode: nullableOf(isBusyMessageMode),
    },
  ),
  INVALID_SETTINGS_UPDATE,
);

export type AgentBackupModelSettings = {
  backupModels: AgentBackupModels | null;
  /** The agent's own model, while a usage limit keeps it on another one. */
  usageLimitReturn: Omit<AgentUsageLimitReturn, 'cause'> | null;
};

const INVALID_BACKUP_MODELS = 'Invalid backup models.';

/**
 * Names the members to take, so whatever else the given object carries stays behind. The usage
 * limit return passes through here too, although it has more members than a plain choice.
 */
function copyChoice(choice: AgentModelChoice): AgentModelChoice {
  return copyMembers(choice, ['provider', 'model', 'providerAccountId']);
}

/**
 * Null passes through as "no backup models". Otherwise the order list and its choices are built
 * anew, in the same sequence, so the result doesn't share that list with the input.
 */
function copyBackupModels(models: AgentBackupModels | null): AgentBackupModels | null {
  return models && { automatic: models.automatic, order: models.order.map(copyChoice) };
}

const decodeBackupModelFields = copyDecoder(
  recordGuard<AgentBackupModelSettings>({
    backupModels: nullableOf(isAgentBackupModels),
    usageLimitReturn: nullableOf(isAgentUsageLimitReturn),
  }),
  INVALID_BACKUP_MODELS,
);

/**
 * Decodes in two steps: the guard checks the whole value first, then the nested parts are copied
 * by name. The spread brings the three members of a choice, `reasoningEffort` has to be added by
 * hand, and `cause` is dropped, as the type says. A new member of the return must be added here to
 * come through.
 */
export function decodeAgentBackupModelSettings(value: unknown): AgentBackupModelSettings {
  const { backupModels, usageLimitReturn } = decodeBackupModelFields(value);
  return {
    backupModels: copyBackupModels(backupModels),
    usageLimitReturn: usageLimitReturn && {
      ...copyChoice(usageLimitReturn),
      reasoningEffort: usageLimitReturn.reasoningEffort,
    },
  };
}

export type AgentBackupModelsUpdate = { agentId: string; backupModels: AgentBackupModels | null };

/**
 * `backupModels` is required, so there is no need for `updateDecoder`: clearing the models takes
 * an explicit null.
 */
const decodeBackupModelsUpdate = copyDecoder(
  recordGuard<AgentBackupModelsUpdate>({
    agentId: isIdentifier,
    backupModels: nullableOf(isAgentBackupModels),
  }),
  INVALID_BACKUP_MODELS,
);

export function parseUpdateAgentBackupModelsInput(value: unknown): AgentBackupModelsUpdate {
  const { agentId, backupModels } = decodeBackupModelsUpdate(value);
  return { agentId, backupModels: copyBackupModels(backupModels) };
}

/** Null for the default limit. */
export type AgentTaskLimitSettings = { taskLimit: number | null };
export type AgentTaskLimitUpdate = AgentTaskLimitSettings & { agentId: string };

const INVALID_TASK_LIMIT = 'Invalid task limit.';

export const decodeAgentTaskLimitSettings = copyDecoder(
  recordGuard<AgentTaskLimitSettings>({ taskLimit: nullableOf(isAgentTaskLimit) }),
  INVALID_TASK_LIMIT,
);
/**
 * The limit must be given, and null is how an update goes back to the default.
 */
export const parseUpdateAgentTaskLimitInput = copyDecoder(
  recordGuard<AgentTaskLimitUpdate>({
    agentId: isIdentifier,
    taskLimit: nullableOf(isAgentTaskLimit),
  }),
  INVALID_TASK_LIMIT,
);

export type AgentNewChatSettings = { allowNewChat: boolean };
export type AgentNewChatUpdate = AgentNewChatSettings & { agentId: string };

const INVALID_NEW_CHAT = 'Invalid new chat setting.';

export const decodeAgentNewChatSettings = copyDecoder(
  recordGuard<AgentNewChatSettings>({ allowNewChat: isBoolean }),
  INVALID_NEW_CHAT,
);
export const parseUpdateAgentNewChatInput = copyDecoder(
  recordGuard<AgentNewChatUpdate>({ agentId: isIdentifier, allowNewChat: isBoolean }),
  INVALID_NEW_CHAT,
);

export type AgentPlanCardSettings = { quickAcknowledgement: boolean };
export type AgentPlanCardUpdate = AgentPlanCardSettings & { agentId: string };

const INVALID_PLAN_CARD = 'Invalid plan card setting.';

export const decodeAgentPlanCardSettings = copyDecoder(
  recordGuard<AgentPlanCardSettings>({ quickAcknowledgement: isBoolean }),
  INVALID_PLAN_CARD,
);
export const parseUpdateAgentPlanCardInput = copyDecoder(
  recordGuard<AgentPlanCardUpdate>({ agentId: isIdentifier, quickAcknowledgement: isBoolean }),
  INVALID_PLAN_CARD,
);

/** The agent that a host has just added. */
export type AddedAgent = { id: string; name: string };

export const decodeAddedAgent = copyDecoder(
  recordGuard<AddedAgent>({ id: isIdentifier, name: isString }),
  'Invalid added agent response.',
);

/** The same agent as the host writes it. */
export const decodeAddedAgentRecord = copyDecoder(
  recordGuard<{ agentId: string; name: string }>({ agentId: isIdentifier, name: isString }),
  'Invalid added agent.',
);

/**
 * Renames `agentId` to `id`, so that an agent read from the host's own record has the same shape
 * as one from `decodeAddedAgent`.
 */
export function decodeHostAddedAgent(value: unknown): AddedAgent {
  const { agentId, name } = decodeAddedAgentRecord(value);
  return { id: agentId, name };
}
