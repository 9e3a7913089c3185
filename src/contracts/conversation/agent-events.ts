/*
 * Defines the events that a host sends about its agents, and one guard that tells whether an
 * unknown value is such an event. `AgentEventMembers` is the source for the rest: the names of the
 * types, the union of events and the table of guards are all typed by it, so an event type without
 * a guard does not compile. At run time, `isAgentEvent` uses the event's `type` to find the guard
 * and hands it the whole event. Members that are not known do not make an event fail, but an
 * unknown type does.
 */
import { type AgentApproval, isAgentApproval } from '../agents/agent-approvals';
import {
  type AgentRuntimeSnapshot,
  isAgentRuntimeSnapshot,
} from '../agents/agent-runtime-snapshot';
import {
  type ClientAgentSummary,
  type HiddenAgentsSnapshot,
  isClientAgentSummary,
  isHiddenAgentsSnapshot,
} from '../agents/agent-summary';
import { type AgentTasksSnapshot, isAgentTasksSnapshot } from '../agents/agent-tasks';
import {
  type AgentChecksSnapshot,
  type AgentWaitsSnapshot,
  isAgentChecksSnapshot,
  isAgentWaitsSnapshot,
} from '../agents/agent-waits-and-checks';
import { type BrowserTakeoverRequest, isBrowserTakeoverRequest } from '../agents/browser-takeover';
import { type AgentFocus, isAgentFocus } from '../agents/stored-agent-records';
import {
  type AgentNotificationLevelsSnapshot,
  isAgentNotificationLevelsSnapshot,
} from '../hosts/notification-levels';
import { type AgentProvider, isAgentProvider } from '../providers/agent-providers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  integerFrom,
  isAnything,
  isTrue,
  listOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
} from '../values/record-guard';
import type { Guard } from '../values/value-guards';
import {
  type DynamicRecord,
  isBoolean,
  isDynamicRecord,
  isFiniteNumber,
  isIdentifier,
  isNumber,
  isString,
  type RequestId,
} from '../values/value-guards';
import {
  type ConversationPage,
  type ConversationSnapshot,
  isConversationPage,
  isConversationSnapshot,
} from './conversation-messages';
import { type AgentPromptQuestion, isAgentPromptQuestion } from './question-prompts';
import { isQueueSnapshot, type QueueSnapshot } from './queue-deliveries';
import { isSidebarLayoutSnapshot, type SidebarLayoutSnapshot } from './sidebar-layout';

/**
 * The type of `origin` and its guard both use this list, so a new origin needs to be added only
 * here.
 */
const TURN_ORIGINS = ['user', 'routine', 'agent', 'unknown'] as const;
const INPUT_KINDS = ['prompt', 'approval'] as const;

type OfAgent = { agentId: string };
type OfChannel = { channelId: string };
type OfTurn = { agentId: string; threadId: string; turnId: string };

/** A streamed piece of one message's text. */
export type ConversationDelta = OfTurn & {
  messageId: string;
  delta: string;
  createdAt: string;
  revision: number;
};

/**
 * `quiet` and `continues` are typed as true and not as boolean: a turn says no by leaving the
 * member out, and false is refused.
 */
export type AgentTurn = OfTurn & {
  origin?: (typeof TURN_ORIGINS)[number];
  quiet?: true;
  continues?: true;
};

export type BrowserTabPageState = { tabId: string; canGoBack: boolean; canGoForward: boolean };

/** What each type of event carries besides its type. */
type AgentEventMembers = {
  'channels-changed': OfChannel & { revision: number };
  /** As the host answers a read of the agents' status. */
  status: { status: DynamicRecord };
  /** As the host answers a read of the agents' usage. */
  'usage-changed': { usage: DynamicRecord };
  'agents-changed': { agents: ClientAgentSummary[] };
  'memories-changed': OfAgent;
  'routines-changed': OfAgent;
  'agent-session-settings-changed': OfAgent;
  'skills-changed': OfAgent;
  'routine-flows-changed': OfAgent;
  'workflows-changed': { workflowId: string };
  'vault-changed': object;
  'browser-profiles-changed': object;
  'channel-memories-changed': OfChannel;
  'channel-routines-changed': OfChannel;
  'sidebar-layout-changed': { layout: SidebarLayoutSnapshot };
  'hidden-agents-changed': HiddenAgentsSnapshot;
  'agent-notification-levels-changed': AgentNotificationLevelsSnapshot;
  'agent-access-changed': { revision: number };
  conversation: { snapshot: ConversationSnapshot };
  /** The conversation must be read again, up to this revision. */
  'conversation-invalidated': OfAgent & { revision: number };
  'conversation-page': { page: ConversationPage };
  'conversation-delta': ConversationDelta;
  'queue-invalidated': OfAgent;
  'queue-changed': { snapshot: QueueSnapshot };
  'waits-changed': { snapshot: AgentWaitsSnapshot };
  'checks-changed': { snapshot: AgentChecksSnapshot };
  'records-changed': OfAgent & { recordType: string };
  /** The record on which the agent works in a thread; null for none. */
  'focus-changed': OfAgent & { threadKey: string; focus: AgentFocus | null };
  'agent-tasks-changed': { snapshot: AgentTasksSnapshot };
  'agent-task-conversation': { taskId: string; snapshot: ConversationSnapshot };
  'agent-task-conversation-delta': ConversationDelta & { taskId: string };
  'turn-progress': OfTurn & { detail: string };
  'turn-started': AgentTurn;
  /** Newer hosts add how the turn ended. */
  'turn-completed': AgentTurn & { status?: unknown };
  /**
   * The later `agent-input-resolved` does not name the turn, so a reader has the agent, the kind
   * and the `requestId` to match it with this prompt.
   */
  prompt: OfTurn & { requestId: RequestId; questions: AgentPromptQuestion[] };
  'agent-input-resolved': OfAgent & { kind: (typeof INPUT_KINDS)[number]; requestId: RequestId };
  'browser-takeover-requested': { request: BrowserTakeoverRequest };
  'browser-takeover-resolved': OfAgent & { requestId: RequestId };
  approval: { approval: AgentApproval };
  'runtime-snapshot': { snapshot: AgentRuntimeSnapshot };
  'browser-changed': { tabs: unknown[]; activeTabId: string | null };
  'browser-control-changed': { state: DynamicRecord };
  /** The tabs that a person controls. */
  'browser-user-control-changed': { tabIds: string[] };
  'browser-page-state-changed': { tabs: BrowserTabPageState[] };
  /**
   * `provider` and `model` may be absent, but a wrong value in either refuses the whole event,
   * since optional members are checked when they are given.
   */
  error: { code: string; message: string; provider?: AgentProvider; model?: string };
  'usage-limit-reached': OfAgent & {
    provider: AgentProvider;
    /**
     * Must be named even when no time is known: null passes, a missing member does not.
     */
    resetsAt: number | null;
    agentCount: number;
  };
};

/**
 * Follows the keys of the map above. A new event needs an entry there and a guard in `guards`; the
 * union and the lookup by type then take it in by themselves.
 */
export type AgentEventType = keyof AgentEventMembers;

/** What a host tells about its agents, in the one form that every store reads. */
export type AgentEvent = {
  /**
   * Makes one object type for each key and then reads the map at all of its keys, which gives a
   * union that narrows on `type`. The entry 'memories-changed' becomes `{ type: 'memories-changed'
   * } & { agentId: string }`.
   */
  [Type in AgentEventType]: { type: Type } & AgentEventMembers[Type];
}[AgentEventType];

/**
 * Ends at the largest safe integer, because `integerFrom` is given no upper bound here. The guard
 * of 'conversation-invalidated' passes infinity as the bound, so a revision of 2 ** 53 is accepted
 * there and refused here.
 */
const isRevision = integerFrom(0);
const isShortId = nonEmptyTextUpTo(INPUT_LIMITS.identifier);

/**
 * Takes a text or a number as it comes, without a limit on either, but neither null nor undefined.
 */
function isEventRequestId(value: unknown): value is RequestId {
  return isString(value) || isNumber(value);
}

const isOfAgent = recordGuard<OfAgent>({ agentId: isIdentifier });
/**
 * Used for the changes of memories and routines, where the id may have as many characters as
 * `INPUT_LIMITS.identifier` allows. The other events that carry just an agent use `isOfAgent`.
 */
const isOfAgentWithShortId = recordGuard<OfAgent>({ agentId: isShortId });
const isOfChannel = recordGuard<OfChannel>({ channelId: isIdentifier });

/**
 * Checks types alone, without limits on length or range, so a revision of 1.5 passes. It is a
 * plain record and not yet a guard, so that 'agent-task-conversation-delta' can spread it and add
 * its `taskId`.
 */
const deltaMembers = {
  agentId: isString,
  threadId: isString,
  turnId: isString,
  messageId: isString,
  delta: isString,
  createdAt: isString,
  revision: isNumber,
};

/**
 * Shared by 'turn-started', 'turn-completed' and 'prompt', which take any text as an id.
 * 'turn-progress' lists the same three members itself, because it holds them to `isIdentifier`.
 */
const turnMembers = { agentId: isString, threadId: isString, turnId: isString };
/**
 * Kept apart from the required members because `recordGuard` takes optional ones as its second
 * argument. Absent is fine, but null is not: an `origin` of null refuses the event.
 */
const optionalTurnMembers = { origin: anyOf(TURN_ORIGINS), quiet: isTrue, continues: isTrue };

/**
 * No guard here checks `type`, which has already picked the guard. Events that carry nothing else,
 * such as 'vault-changed', need only be records. For 'hidden-agents-changed' and
 * 'agent-notification-levels-changed' the event itself is the snapshot, so the snapshot's guard is
 * used directly and not under a member. `isAnything` marks members whose content is left
 * unchecked, such as the `status` of a completed turn; readers must check those themselves.
 */
const guards: { [Type in AgentEventType]: Guard<AgentEventMembers[Type]> } = {
  'channels-changed': recordGuard({ channelId: isIdentifier, revision: isRevision }),
  status: recordGuard({ status: isDynamicRecord }),
  'usage-changed': recordGuard({ usage: isDynamicRecord }),
  'agents-changed': recordGuard({ agents: listOf(isClientAgentSummary, INPUT_LIMITS.agents) }),
  'memories-changed': isOfAgentWithShortId,
  'routines-changed': isOfAgentWithShortId,
  'agent-session-settings-changed': isOfAgent,
  'skills-changed': isOfAgent,
  'routine-flows-changed': isOfAgent,
  'workflows-changed': recordGuard({ workflowId: isIdentifier }),
  'vault-changed': isDynamicRecord,
  'browser-profiles-changed': isDynamicRecord,
  'channel-memories-changed': isOfChannel,
  'channel-routines-changed': isOfChannel,
  'sidebar-layout-changed': recordGuard({ layout: isSidebarLayoutSnapshot }),
  'hidden-agents-changed': isHiddenAgentsSnapshot,
  'agent-notification-levels-changed': isAgentNotificationLevelsSnapshot,
  'agent-access-changed': recordGuard({ revision: isRevision }),
  conversation: recordGuard({ snapshot: isConversationSnapshot }),
  'conversation-invalidated': recordGuard({
    agentId: isIdentifier,
    revision: integerFrom(0, Number.POSITIVE_INFINITY),
  }),
  'conversation-page': recordGuard({ page: isConversationPage }),
  'conversation-delta': recordGuard(deltaMembers),
  'queue-invalidated': isOfAgent,
  'queue-changed': recordGuard({ snapshot: isQueueSnapshot }),
  'waits-changed': recordGuard({ snapshot: isAgentWaitsSnapshot }),
  'checks-changed': recordGuard({ snapshot: isAgentChecksSnapshot }),
  'records-changed': recordGuard({ agentId: isIdentifier, recordType: isString }),
  'focus-changed': recordGuard({
    agentId: isIdentifier,
    threadKey: isString,
    focus: nullableOf(isAgentFocus),
  }),
  'agent-tasks-changed': recordGuard({ snapshot: isAgentTasksSnapshot }),
  'agent-task-conversation': recordGuard({
    taskId: isIdentifier,
    snapshot: isConversationSnapshot,
  }),
  'agent-task-conversation-delta': recordGuard({ taskId: isIdentifier, ...deltaMembers }),
  'turn-progress': recordGuard({
    agentId: isIdentifier,
    threadId: isIdentifier,
    turnId: isIdentifier,
    detail: nonEmptyTextUpTo(INPUT_LIMITS.promptQuestion),
  }),
  'turn-started': recordGuard<AgentTurn>(turnMembers, optionalTurnMembers),
  'turn-completed': recordGuard<AgentEventMembers['turn-completed']>(turnMembers, {
    ...optionalTurnMembers,
    status: isAnything,
  }),
  prompt: recordGuard({
    requestId: isEventRequestId,
    ...turnMembers,
    questions: listOf(isAgentPromptQuestion, INPUT_LIMITS.promptQuestions),
  }),
  'agent-input-resolved': recordGuard({
    kind: anyOf(INPUT_KINDS),
    requestId: isEventRequestId,
    agentId: isString,
  }),
  'browser-takeover-requested': recordGuard({ request: isBrowserTakeoverRequest }),
  'browser-takeover-resolved': recordGuard({ requestId: isEventRequestId, agentId: isString }),
  approval: recordGuard({ approval: isAgentApproval }),
  'runtime-snapshot': recordGuard({ snapshot: isAgentRuntimeSnapshot }),
  'browser-changed': recordGuard({ tabs: listOf(isAnything), activeTabId: nullableOf(isString) }),
  'browser-control-changed': recordGuard({ state: isDynamicRecord }),
  'browser-user-control-changed': recordGuard({ tabIds: listOf(isString) }),
  'browser-page-state-changed': recordGuard({
    tabs: listOf(
      recordGuard<BrowserTabPageState>({
        tabId: isString,
        canGoBack: isBoolean,
        canGoForward: isBoolean,
      }),
    ),
  }),
  error: recordGuard<AgentEventMembers['error']>(
    { code: isString, message: isString },
    { provider: isAgentProvider, model: isString },
  ),
  'usage-limit-reached': recordGuard({
    agentId: isIdentifier,
    provider: isAgentProvider,
    resetsAt: nullableOf(isFiniteNumber),
    agentCount: integerFrom(0),
  }),
};

/**
 * A map finds only the types that were put in, while `guards['constructor']` would find a function
 * on the prototype. Its keys are typed as unknown because `type` is still unchecked at the lookup.
 */
const guardsByType = new Map<unknown, Guard<unknown>>(Object.entries(guards));

export function isAgentEvent(value: unknown): value is AgentEvent {
  // The record check comes first because reading `type` from null would throw. An unknown or
  // missing type finds no guard and gives undefined, which the comparison with true turns into
  // false.
  return isDynamicRecord(value) && guardsByType.get(value.type)?.(value) === true;
}
