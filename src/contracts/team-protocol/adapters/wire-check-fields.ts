/*
 * Holds the shapes of agents, status, usage, routines, approvals and the runtime snapshot, which
 * the event and route tables pick by event type or route. A bare check refuses the record around
 * it when it fails, while a member in whereReadable turns into undefined and the rest still
 * passes. Tables such as AGENT_MEMBERS, STATUS_MEMBERS and APPROVAL_MEMBERS stay plain objects so
 * that several shapes can spread the same rules. RulesOf ties most tables to the app's types, so a
 * new member there does not compile until it has a rule or is listed as left out. Constants are
 * read while the module loads, so each must stand above its first use.
 */
import { type AgentApproval, isApprovalGrant } from '../../agents/agent-approvals';
import { isAgentAdditionalFolders } from '../../agents/agent-folders';
import type { AgentMemory } from '../../agents/agent-memory';
import {
  AGENT_RUNTIME_ATTENTION_LIMIT,
  type AgentRuntimeRosterEntry,
  type AgentRuntimeSnapshot,
  type RuntimeApproval,
  type RuntimePrompt,
  type RuntimeWorkItem,
} from '../../agents/agent-runtime-snapshot';
import {
  isAgentSessionSettingOverrides,
  isAgentSessionSettingResets,
} from '../../agents/agent-session-settings';
import {
  type AccountUsageLimit,
  type AgentProviderStatus,
  type AgentStatus,
  isProviderAccountId,
  type ProviderAccountStatus,
} from '../../agents/agent-status';
import {
  type AgentSummary,
  isAgentAccess,
  isAgentBackupModels,
  isAgentModelChoice,
  isAgentPendingRuntime,
  isAgentUsageLimitReturn,
  isHiddenAt,
} from '../../agents/agent-summary';
import { isAgentTaskLimit } from '../../agents/agent-tasks';
import { isAvatarHue } from '../../agents/avatar-values';
import { isBrowserProfileId } from '../../agents/browser-profiles';
import type { BrowserTakeoverRequest } from '../../agents/browser-takeover';
import { isRoutineSchedule, type RoutineSchedule } from '../../automation/routine-schedule';
import {
  ROUTINE_POLICY_GUARDS,
  ROUTINE_RUN_SOURCES,
  type Routine,
  type RoutinePolicies,
  type RoutineRun,
  type RoutineScheduleTrigger,
} from '../../automation/routines';
import { isBusyMessageMode } from '../../conversation/queue-deliveries';
import type { SidebarLayoutSnapshot } from '../../conversation/sidebar-layout';
import type { AgentModelOption } from '../../providers/agent-models';
import { isAgentProvider } from '../../providers/agent-providers';
import { INPUT_LIMITS } from '../../values/input-limits';
import { anyOf, integerFrom, listOf } from '../../values/record-guard';
import {
  isBoolean,
  isFiniteNumber,
  isIdentifier,
  isRequestId,
  isString,
} from '../../values/value-guards';
import {
  anything,
  list,
  map,
  optional,
  orNull,
  type RecordShape,
  record,
} from '../v1/record-shapes';
import { isCount, PROMPT_QUESTION } from '../v1/records';
import {
  flag,
  kept,
  nullableId,
  nullableText,
  optionalText,
  type RulesOf,
  texts,
  whereReadable,
} from './wire-check-rules';

// The records that changed since version 1, in the words of the wire. A table names the members that
// are known and tests what must hold for any reader. Lengths and lists of words belong to the
// decoders and guards of the app: here they would refuse a whole answer for one new word.

// Agents

const text = whereReadable(isString);

/** The app lists an agent without most of these; the guard of an event asks for more of them. */
const AGENT_MEMBERS = {
  id: isIdentifier,
  provider: text,
  name: isString,
  title: isString,
  description: isString,
  notifications: flag,
  model: text,
  reasoningEffort: text,
  sessionSettingOverrides: whereReadable(isAgentSessionSettingOverrides),
  sessionSettingResets: whereReadable(isAgentSessionSettingResets),
  access: whereReadable(isAgentAccess),
  additionalFolders: whereReadable(isAgentAdditionalFolders),
  excludedFolders: whereReadable(isAgentAdditionalFolders),
  computerUse: flag,
  allowAutomation: flag,
  allowNewChat: flag,
  quickAcknowledgement: flag,
  ownBrowserSession: flag,
  browserProfileId: whereReadable(isBrowserProfileId),
  fastMode: flag,
  busyMessageMode: whereReadable(isBusyMessageMode),
  taskLimit: whereReadable(isAgentTaskLimit),
  providerAccountId: whereReadable(isProviderAccountId),
  hiddenAt: whereReadable(isHiddenAt),
  threadId: whereReadable(nullableId),
  workspacePath: text,
  preview: isString,
  updatedAt: nullableText,
  avatarSeed: isString,
  avatarHue: orNull(isAvatarHue),
  avatarUrl: whereReadable(nullableText),
  marketplaceSource: whereReadable(
    record({
      agentId: isIdentifier,
      versionId: isIdentifier,
      version: Number.isInteger,
      skillIds: list(isIdentifier, 100),
      routineIds: list(isIdentifier, 64),
    }),
  ),
} satisfies RulesOf<AgentSummary, 'backupModels' | 'usageLimitReturn' | 'pendingRuntime'>;

/** In events. */
export const AGENT = record(AGENT_MEMBERS);

/** In answers, also the models that an agent falls back or changes to. */
export const AGENT_WITH_MODELS = record({
  ...AGENT_MEMBERS,
  backupModels: whereReadable(isAgentBackupModels),
  usageLimitReturn: whereReadable(isAgentUsageLimitReturn),
  pendingRuntime: whereReadable(isAgentPendingRuntime),
} satisfies RulesOf<AgentSummary>);

/**
 * Kept apart from its record because the answer and the event share it with different demands. The
 * accounts of a provider are dropped as a whole when their list is not accepted, and the provider
 * itself stays. State, phase and kind are any string, so a new word from a newer host does not
 * cost the whole status.
 */
const STATUS_MEMBERS = {
  phase: isString,
  cliVersion: nullableText,
  auth: record({ kind: isString, email: optionalText, accountType: optionalText }),
  providers: optional(
    list(
      record({
        id: isString,
        state: isString,
        displayName: optional(isString),
        version: nullableText,
        message: nullableText,
        email: optionalText,
        connectionState: optional(isString),
        signInPending: flag,
        checkError: optionalText,
        cliSource: optional(isString),
        off: flag,
        restartPending: flag,
        apiKeyInUse: flag,
        lastError: optionalText,
        lastErrorAt: whereReadable(isFiniteNumber),
        accounts: whereReadable(
          list(
            record({
              id: isProviderAccountId,
              label: nullableText,
              email: nullableText,
              state: isString,
              message: nullableText,
            } satisfies RulesOf<ProviderAccountStatus>),
          ),
        ),
      } satisfies RulesOf<AgentProviderStatus>),
    ),
  ),
  capabilities: record({ chat: isString, browser: isString, computerUse: isString }),
  message: nullableText,
  fullAccess: isBoolean,
} satisfies RulesOf<AgentStatus>;

/**
 * The full status, as GET agent-status answers it. Only providers may be missing at the top level,
 * whereas the event below also does without cliVersion, auth, capabilities, message and
 * fullAccess; phase is required in both.
 */
export const AGENT_STATUS = record(STATUS_MEMBERS);

/** An event may tell a part of the status. */
export const AGENT_STATUS_EVENT = record({
  ...STATUS_MEMBERS,
  cliVersion: optional(STATUS_MEMBERS.cliVersion),
  auth: optional(STATUS_MEMBERS.auth),
  capabilities: optional(STATUS_MEMBERS.capabilities),
  message: optional(STATUS_MEMBERS.message),
  fullAccess: optional(STATUS_MEMBERS.fullAccess),
});

/**
 * Numbers need only be finite: usedPercent has no bounds here, so a display must cope with a value
 * above 100. A JavaScript Date counts milliseconds, so a resetsAt of 1700000000 has to become
 * 1700000000000 first.
 */
const USAGE_WINDOW = record({
  usedPercent: isFiniteNumber,
  windowDurationMins: orNull(isFiniteNumber),
  /** In seconds since 1970. */
  resetsAt: orNull(isFiniteNumber),
});
/**
 * Spread into a limit and into each of its groups. A window that does not apply is null; one that
 * is present but malformed is not forgiven, unlike tertiary below.
 */
const USAGE_WINDOWS = { primary: orNull(USAGE_WINDOW), secondary: orNull(USAGE_WINDOW) };

/**
 * Serves both the usage-changed event and the GET agent-usage answer. Unreadable groups, or a
 * sharedQuotaWith that names a provider this client does not know, are left out and the limit
 * keeps its primary and secondary windows.
 */
export const ACCOUNT_USAGE = record({
  limits: list(
    record({
      id: isString,
      accountId: whereReadable(isProviderAccountId),
      ...USAGE_WINDOWS,
      tertiary: whereReadable(USAGE_WINDOW),
      groups: whereReadable(list(record({ name: isString, models: texts, ...USAGE_WINDOWS }))),
      sharedQuotaWith: whereReadable(isAgentProvider),
    } satisfies RulesOf<AccountUsageLimit>),
  ),
});

/**
 * The provider is any string and not tested with isAgentProvider, so a model of a provider that
 * this client does not know still passes. The last two members are newer and drop out alone when
 * they can't be read.
 */
export const AGENT_MODEL_OPTION = record({
  provider: isString,
  id: isString,
  name: isString,
  description: isString,
  defaultReasoningEffort: isString,
  supportedReasoningEfforts: texts,
  reasoningEffortConfigurable: flag,
  fastServiceTier: whereReadable(isString),
} satisfies RulesOf<AgentModelOption>);

/** The one record whose ids name agents in the app's words on the wire too. */
export const SIDEBAR_LAYOUT = record({
  revision: isCount,
  sections: list(record({ id: isString, name: isString })),
  order: texts,
  agentAssignments: map(isString),
  agentOrder: texts,
} satisfies RulesOf<SidebarLayoutSnapshot>);

/**
 * One shape for reading, adding and changing memories. Its own id and botId must be identifiers,
 * but sourceTurnId is only text or null.
 */
export const MEMORY = record({
  id: isIdentifier,
  botId: isIdentifier,
  text: isString,
  origin: isString,
  sourceTurnId: nullableText,
  createdAt: isString,
  updatedAt: isString,
} satisfies RulesOf<AgentMemory>);

// Routines

const SCHEDULE = record(
  {
    kind: isString,
    ...kept('date', 'time', 'minute', 'weekday', 'day', 'amount', 'unit', 'anchorAt'),
    ...kept('months', 'days', 'expression'),
  } satisfies RulesOf<RoutineSchedule>,
  isRoutineSchedule,
);

/**
 * For routines that are read: a policy this client does not know becomes undefined and the routine
 * survives. The request bodies below use optional with the same guards instead, so there an
 * unknown policy refuses the body and is not silently lost.
 */
const ROUTINE_POLICIES = {
  limitPolicy: whereReadable(ROUTINE_POLICY_GUARDS.limitPolicy),
  missedPolicy: whereReadable(ROUTINE_POLICY_GUARDS.missedPolicy),
} satisfies RulesOf<RoutinePolicies>;

/**
 * Required both in a stored routine and in the body that makes one. ROUTINE_UPDATE repeats these
 * names as optional members, so a setting added here has to be added there by hand.
 */
const ROUTINE_SETTINGS = {
  name: isString,
  instruction: isString,
  active: isBoolean,
  timezone: isString,
};

/**
 * The schedule is strict although its members are merely kept: isRoutineSchedule tests it as a
 * whole, and since it is not wrapped in whereReadable, a schedule that fails takes the routine
 * with it.
 */
export const ROUTINE = record({
  id: isIdentifier,
  botId: isIdentifier,
  ...ROUTINE_SETTINGS,
  ...ROUTINE_POLICIES,
  trigger: record({
    id: isIdentifier,
    routineId: isIdentifier,
    schedule: SCHEDULE,
    nextRunAt: isString,
    createdAt: isString,
    updatedAt: isString,
  } satisfies RulesOf<RoutineScheduleTrigger>),
  createdAt: isString,
  updatedAt: isString,
} satisfies RulesOf<Routine>);

/**
 * A run keeps its own routineName and instruction next to routineId. The newer members give way
 * alone: with missed as { count: 0, until: null } the count is below 1, so missed becomes
 * undefined and the run still passes. An unknown source is dropped likewise, while status and kind
 * may be any string.
 */
export const ROUTINE_RUN = record({
  id: isIdentifier,
  routineId: isIdentifier,
  botId: isIdentifier,
  triggerId: nullableId,
  kind: isString,
  source: whereReadable(anyOf(ROUTINE_RUN_SOURCES)),
  scheduledFor: isString,
  routineName: isString,
  instruction: isString,
  deliveryId: nullableId,
  status: isString,
  error: nullableText,
  missed: whereReadable(record({ count: integerFrom(1), until: nullableText })),
  createdAt: isString,
  updatedAt: isString,
} satisfies RulesOf<RoutineRun>);

/** The bodies that make and change a routine. Their ids repeat the path and are not looked at. */
export const NEW_ROUTINE = record({
  botId: anything,
  ...ROUTINE_SETTINGS,
  schedule: SCHEDULE,
  limitPolicy: optional(ROUTINE_POLICY_GUARDS.limitPolicy),
  missedPolicy: optional(ROUTINE_POLICY_GUARDS.missedPolicy),
});
/**
 * Each setting may be absent, but one that is sent must hold, so a body with just active: false
 * passes and one with active: 'no' is refused. A schedule can't be changed in part:
 * isRoutineSchedule wants all of it.
 */
export const ROUTINE_UPDATE = record({
  botId: anything,
  routineId: anything,
  name: optional(isString),
  instruction: optional(isString),
  active: optional(isBoolean),
  timezone: optional(isString),
  schedule: optional(SCHEDULE),
  limitPolicy: optional(ROUTINE_POLICY_GUARDS.limitPolicy),
  missedPolicy: optional(ROUTINE_POLICY_GUARDS.missedPolicy),
});

// What agents do and wait for

export const TURN = { botId: isIdentifier, threadId: isIdentifier, turnId: isIdentifier };

/** Readers skip a tab that they can't read: it must not hide the others. */
export const BROWSER_TAB = record(
  kept('id', 'title', 'url', 'loading', 'ownerThreadId', 'ownerBotId'),
);

/**
 * The members secret and reason are named as left out, which lets the table compile without rules
 * for them. Both the event that asks for a takeover and the pending list of the runtime snapshot
 * use this shape.
 */
export const BROWSER_TAKEOVER = record({
  requestId: isRequestId,
  ...TURN,
  tabId: isIdentifier,
} satisfies RulesOf<BrowserTakeoverRequest, 'secret' | 'reason'>);

/**
 * Plain members, so that the runtime snapshot can add truncated to them. Permissions are null or
 * complete: both folder lists and the network flag must be there. An unreadable grantOffer is only
 * left out, so the approval still arrives without the offer.
 */
const APPROVAL_MEMBERS = {
  requestId: isRequestId,
  ...TURN,
  kind: isString,
  command: nullableText,
  cwd: nullableText,
  reason: nullableText,
  grantRoot: nullableText,
  permissions: orNull(
    record({ fileSystem: record({ read: texts, write: texts }), network: isBoolean }),
  ),
  grantOffer: whereReadable(isApprovalGrant),
} satisfies RulesOf<AgentApproval>;

/**
 * The shape of the approval event, which has no truncated member.
 */
export const APPROVAL = record(APPROVAL_MEMBERS);

/**
 * The sections are required, except the two about usage limits, which are newer. For
 * usageLimitedModels the order inside whereReadable matters: cut runs first and accepts tests what
 * remains. Of three models with one unknown, the filter leaves two and the list passes; tested the
 * other way round, the unknown one would cost all three. A value that is no array goes through cut
 * unchanged, fails listOf and becomes undefined. Context states are named as left out of this
 * table.
 */
export const RUNTIME_SNAPSHOT: RecordShape = record({
  bots: list(
    record({
      id: isIdentifier,
      name: isString,
      notifications: isBoolean,
      preview: isString,
      updatedAt: nullableText,
      avatarSeed: isString,
      avatarHue: orNull(isAvatarHue),
      avatarUrl: nullableText,
    } satisfies RulesOf<AgentRuntimeRosterEntry>),
  ),
  activeTurns: list(record(TURN)),
  work: list(
    record({
      id: isIdentifier,
      botId: isIdentifier,
      turnId: nullableId,
      status: isString,
      text: isString,
      error: nullableText,
    } satisfies RulesOf<RuntimeWorkItem>),
  ),
  latestMessages: list(
    record({ botId: isIdentifier, id: isIdentifier, text: isString, createdAt: isString }),
  ),
  attentionComplete: isBoolean,
  pendingPrompts: list(
    record({
      requestId: isRequestId,
      ...TURN,
      questions: list(PROMPT_QUESTION),
    } satisfies RulesOf<RuntimePrompt>),
  ),
  pendingApprovals: list(
    record({ ...APPROVAL_MEMBERS, truncated: isBoolean } satisfies RulesOf<RuntimeApproval>),
  ),
  // Newer members are looked up for each takeover among all: a long list would hold the phone up.
  pendingBrowserTakeovers: list(BROWSER_TAKEOVER, AGENT_RUNTIME_ATTENTION_LIMIT),
  failedTurns: list(record({ botId: isIdentifier, turnId: isIdentifier })),
  usageLimits: whereReadable(
    list(record({ botId: isIdentifier, resetsAt: orNull(isFiniteNumber) })),
  ),
  usageLimitedModels: whereReadable({
    accepts: listOf(isAgentModelChoice, INPUT_LIMITS.agents),
    // A model of a newer provider must not hide the others.
    cut: (models) => (Array.isArray(models) ? models.filter(isAgentModelChoice) : models),
  }),
} satisfies RulesOf<AgentRuntimeSnapshot, 'contextStates' | 'threadContextStates'>);
