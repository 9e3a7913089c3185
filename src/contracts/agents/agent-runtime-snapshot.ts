/*
 * Describes what is live on a host in short form and guards it when it arrives. Small record
 * guards for roster entries, work items, prompts and approvals are built first and then joined in
 * hasRuntimeSnapshotFields, which checks every member by itself. isAgentRuntimeSnapshot adds the
 * one rule that spans several lists, the total of requests that wait for a person. Nothing is
 * shortened here: one text or list over its limit makes the whole snapshot fail, so the sender has
 * to cut before it sends.
 */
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
import {
  isBoolean,
  isFiniteNumber,
  isIdentifier,
  isRequestId,
  type RequestId,
} from '../values/value-guards';
import {
  type AgentApproval,
  APPROVAL_KINDS,
  approvalPermissionsGuard,
  isApprovalGrant,
} from './agent-approvals';
import { type AgentContextState, isAgentContextState } from './agent-context-state';
import { type AgentModelChoice, type AgentSummary, isAgentModelChoice } from './agent-summary';
import { isAvatarHue, isAvatarSeed } from './avatar-values';
import { type BrowserTakeoverRequest, isBrowserTakeoverRequest } from './browser-takeover';

/** The longest preview of a message, a question or an approval. */
export const AGENT_RUNTIME_TEXT_LIMIT = 240;
/**
 * Headers and option descriptions have limits of their own; the question's text goes by the
 * general 240.
 */
export const AGENT_RUNTIME_QUESTION_HEADER_LIMIT = 80;
export const AGENT_RUNTIME_QUESTION_DESCRIPTION_LIMIT = 120;
export const AGENT_RUNTIME_WORKING_ITEMS_LIMIT = 3;
/** The most questions, approvals and browser takeovers together. */
export const AGENT_RUNTIME_ATTENTION_LIMIT = 4;
/**
 * Counts the paths in one list of an approval's permissions. A sender that leaves some out to stay
 * within it tells so through truncated.
 */
export const AGENT_RUNTIME_PERMISSION_PATHS_LIMIT = 3;
/**
 * This is 262,144 bytes. The guards here go by the number of entries and the length of texts, so
 * the size in bytes has to be compared apart from them.
 */
export const AGENT_RUNTIME_SNAPSHOT_BYTES_LIMIT = 256 * 1024;

const WORK_ITEMS_LIMIT = 7;
/**
 * The type of a work item's status and its guard both come from this list, so a new status is
 * added here only. A reader with the older list refuses the whole snapshot that carries it.
 */
const WORK_STATUSES = ['starting', 'running', 'failed'] as const;

/**
 * Used for every preview, so messages, work items, questions and approvals all share the limit of
 * 240.
 */
const isPreview = textUpTo(AGENT_RUNTIME_TEXT_LIMIT);
const isNullablePreview = nullableOf(isPreview);

/**
 * Picked from AgentSummary so that the types of the fields follow it, while the guard below sets
 * the limits for this short form.
 */
export type AgentRuntimeRosterEntry = Pick<
  AgentSummary,
  | 'id'
  | 'name'
  | 'notifications'
  | 'preview'
  | 'updatedAt'
  | 'avatarSeed'
  | 'avatarHue'
  | 'avatarUrl'
>;

const isAgentRuntimeRosterEntry = recordGuard<AgentRuntimeRosterEntry>({
  id: isIdentifier,
  name: textUpTo(INPUT_LIMITS.agentName),
  notifications: isBoolean,
  preview: isPreview,
  updatedAt: nullableOf(isTimeText),
  avatarSeed: isAvatarSeed,
  avatarHue: nullableOf(isAvatarHue),
  avatarUrl: nullableOf(textUpTo(INPUT_LIMITS.avatarUrl)),
});

/** A message that an agent is taking up or has failed on. */
export type RuntimeWorkItem = {
  /** The message's id. */
  id: string;
  agentId: string;
  /**
   * The guard does not tie this to the status, nor the error: a reader must expect null with any
   * of the three.
   */
  turnId: string | null;
  status: (typeof WORK_STATUSES)[number];
  text: string;
  error: string | null;
};

const isRuntimeWorkItem = recordGuard<RuntimeWorkItem>({
  id: isIdentifier,
  agentId: isIdentifier,
  turnId: isNullableIdentifier,
  status: anyOf(WORK_STATUSES),
  text: isPreview,
  error: isNullablePreview,
});

type RuntimePromptOption = { label: string; description: string };

/** The short form of a prompt's question. */
export type RuntimePromptQuestion = {
  id: string;
  header: string;
  question: string;
  /** The answer is a secret. */
  isSecret: boolean;
  multiSelect?: boolean;
  /**
   * The key has to be there even when there are no options to show; its value is then null.
   */
  options: RuntimePromptOption[] | null;
};

/**
 * The limits reach down to the options, so a single description of 121 characters refuses the
 * question, its prompt and the snapshot.
 */
const isRuntimePromptQuestion = recordGuard<RuntimePromptQuestion>(
  {
    id: isIdentifier,
    header: textUpTo(AGENT_RUNTIME_QUESTION_HEADER_LIMIT),
    question: isPreview,
    isSecret: isBoolean,
    options: nullableOf(
      listOf(
        recordGuard<RuntimePromptOption>({
          label: textUpTo(INPUT_LIMITS.promptOptionLabel),
          description: textUpTo(AGENT_RUNTIME_QUESTION_DESCRIPTION_LIMIT),
        }),
        INPUT_LIMITS.promptOptions,
      ),
    ),
  },
  { multiSelect: isBoolean },
);

/** Questions that an agent waits on. */
export type RuntimePrompt = {
  requestId: RequestId;
  agentId: string;
  threadId: string;
  turnId: string;
  questions: RuntimePromptQuestion[];
};

/**
 * The request id has a guard of its own because it may be a number as well as a text; the other
 * ids are texts.
 */
const isRuntimePrompt = recordGuard<RuntimePrompt>({
  requestId: isRequestId,
  agentId: isIdentifier,
  threadId: isIdentifier,
  turnId: isIdentifier,
  questions: listOf(isRuntimePromptQuestion, INPUT_LIMITS.promptQuestions),
});

/** The short form of an approval. */
export type RuntimeApproval = AgentApproval & {
  /** The host cut a text or a list of paths short. */
  truncated: boolean;
};

/**
 * Lists the fields of AgentApproval again instead of using a guard for the full approval, because
 * the limits of the short form apply: 240 characters for a text, and three paths for a list of
 * permissions.
 */
const isRuntimeApproval = recordGuard<RuntimeApproval>(
  {
    requestId: isRequestId,
    agentId: isIdentifier,
    threadId: isIdentifier,
    turnId: isIdentifier,
    kind: anyOf(APPROVAL_KINDS),
    command: isNullablePreview,
    cwd: isNullablePreview,
    reason: isNullablePreview,
    grantRoot: isNullablePreview,
    truncated: isBoolean,
    permissions: nullableOf(
      approvalPermissionsGuard(AGENT_RUNTIME_PERMISSION_PATHS_LIMIT, AGENT_RUNTIME_TEXT_LIMIT),
    ),
  },
  { grantOffer: isApprovalGrant },
);

type RuntimeTurn = { agentId: string; threadId: string; turnId: string };
type RuntimeMessage = { agentId: string; id: string; text: string; createdAt: string };
type RuntimeFailedTurn = { agentId: string; turnId: string };
/**
 * The reset time may be null, so a held agent does not always come with a time at which it is free
 * again.
 */
type RuntimeUsageLimit = { agentId: string; resetsAt: number | null };

/** Everything that is live on a host at one moment, in short form. */
export type AgentRuntimeSnapshot = {
  /**
   * May be left out but not null, so a reader has to tell an absent list from an empty one.
   */
  contextStates?: AgentContextState[];
  /** Those of task threads. */
  threadContextStates?: AgentContextState[];
  agents: AgentRuntimeRosterEntry[];
  activeTurns: RuntimeTurn[];
  work: RuntimeWorkItem[];
  /** The newest message of each agent. */
  latestMessages: RuntimeMessage[];
  /** The three pending lists hold all that waits for a person, not only some of it. */
  attentionComplete: boolean;
  /**
   * This list and the two after it share one limit of four, on top of the same limit for each
   * alone.
   */
  pendingPrompts: RuntimePrompt[];
  pendingApprovals: RuntimeApproval[];
  pendingBrowserTakeovers: BrowserTakeoverRequest[];
  failedTurns: RuntimeFailedTurn[];
  /** Agents that a provider's usage limit holds. */
  usageLimits?: RuntimeUsageLimit[];
  usageLimitedModels?: AgentModelChoice[];
};

/**
 * Checks each member without regard to the others. The agent ids in the lists are not compared
 * with the roster, so a reader must be ready for an id that agents does not hold. Lists with about
 * one entry for an agent take the limit on agents; thread contexts take that limit times the tasks
 * of an agent.
 */
const hasRuntimeSnapshotFields = recordGuard<AgentRuntimeSnapshot>(
  {
    agents: listOf(isAgentRuntimeRosterEntry, INPUT_LIMITS.agents),
    activeTurns: listOf(
      recordGuard<RuntimeTurn>({
        agentId: isIdentifier,
        threadId: isIdentifier,
        turnId: isIdentifier,
      }),
      INPUT_LIMITS.agents,
    ),
    work: listOf(isRuntimeWorkItem, WORK_ITEMS_LIMIT),
    latestMessages: listOf(
      recordGuard<RuntimeMessage>({
        agentId: isIdentifier,
        id: isIdentifier,
        text: isPreview,
        createdAt: isTimeText,
      }),
      INPUT_LIMITS.agents,
    ),
    attentionComplete: isBoolean,
    pendingPrompts: listOf(isRuntimePrompt, AGENT_RUNTIME_ATTENTION_LIMIT),
    pendingApprovals: listOf(isRuntimeApproval, AGENT_RUNTIME_ATTENTION_LIMIT),
    pendingBrowserTakeovers: listOf(isBrowserTakeoverRequest, AGENT_RUNTIME_ATTENTION_LIMIT),
    failedTurns: listOf(
      recordGuard<RuntimeFailedTurn>({ agentId: isIdentifier, turnId: isIdentifier }),
      INPUT_LIMITS.agents,
    ),
  },
  {
    contextStates: listOf(isAgentContextState, INPUT_LIMITS.agents),
    threadContextStates: listOf(isAgentContextState, INPUT_LIMITS.agents * INPUT_LIMITS.agentTasks),
    usageLimits: listOf(
      recordGuard<RuntimeUsageLimit>({
        agentId: isIdentifier,
        resetsAt: nullableOf(isFiniteNumber),
      }),
      INPUT_LIMITS.agents,
    ),
    usageLimitedModels: listOf(isAgentModelChoice, INPUT_LIMITS.agents),
  },
);

export function isAgentRuntimeSnapshot(value: unknown): value is AgentRuntimeSnapshot {
  // The fields are checked first, since the lengths can only be read once all three are known to
  // be lists. Two prompts, one approval and one takeover make 4 and pass; four prompts and one
  // approval make 5 and fail, though each list is within its own limit.
  return (
    hasRuntimeSnapshotFields(value) &&
    value.pendingPrompts.length +
      value.pendingApprovals.length +
      value.pendingBrowserTakeovers.length <=
      AGENT_RUNTIME_ATTENTION_LIMIT
  );
}
