/*
 * Defines the records of channels, their messages, tasks, memories and routines, along with the
 * guards and decoders that check them when they arrive as unknown values. Larger guards are made
 * of smaller ones; those held in constants are put together on load, so a guard constant must
 * stand above the constants that use it. Decoders run a guard over a response and throw a fixed
 * text when it fails. Where a response holds a channel, `normalizeChannelDraft` runs first,
 * because the guards know only the newer `title` and `instructions`.
 */
import { isMemoryEntry, type MemoryEntry } from '../agents/agent-memory';
import {
  isRoutineFields,
  isRoutineRunFields,
  type RoutineFields,
  type RoutineRunFields,
} from '../automation/routines';
import {
  type ConversationMessage,
  isConversationMessage,
} from '../conversation/conversation-messages';
import {
  guardedDecoder,
  guardedListDecoder,
  type HistoryExtent,
  optionalHistoryExtent,
} from '../values/decoder-helpers';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  distinctListOf,
  integerFrom,
  isFilledText,
  isNullableIdentifier,
  listOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import {
  type DynamicRecord,
  isBoolean,
  isBoundedString,
  isDynamicRecord,
  isIdentifier,
  isOneOf,
} from '../values/value-guards';

export const CHANNEL_CHATS_CAPABILITY = 'channel-chats-v1';
export const CHANNEL_DELETE_CAPABILITY = 'channel-delete-v1';
export const CHANNEL_TASK_CANCEL_CAPABILITY = 'channel-task-cancel-v1';
/** The longest text of the last message that the channel list shows. */
export const CHANNEL_PREVIEW_LIMIT = 160;
export const CHANNEL_PARALLEL_LIMIT = 2;
export const CHANNEL_ASSIGNMENT_LIMIT = 8;
/** Who writes in a channel when no account is signed in. */
export const SIGNED_OUT_CHANNEL_MEMBER_ID = 'local';

/**
 * `as const` keeps the literal texts, so `ChannelTaskState` and the guard of a task's `state` both
 * follow from this one list. A state added here is accepted by both.
 */
export const CHANNEL_TASK_STATES = [
  'queued',
  'running',
  'waiting',
  'paused',
  'completed',
  'failed',
  'cancelled',
] as const;
/**
 * A status outside this list, such as 'interrupted', makes a run fail its guard, and with it the
 * whole list of runs that holds it.
 */
export const CHANNEL_ROUTINE_RUN_STATUSES = [
  'queued',
  'running',
  'needs-attention',
  'succeeded',
  'failed',
  'cancelled',
] as const;

export const CHANNEL_AUTHOR_KINDS = ['member', 'agent', 'coordinator'] as const;

export type ChannelTaskState = (typeof CHANNEL_TASK_STATES)[number];
export type ChannelRoutineRunStatus = (typeof CHANNEL_ROUTINE_RUN_STATUSES)[number];
export type ChannelAuthor = { kind: (typeof CHANNEL_AUTHOR_KINDS)[number]; id: string };

export type ChannelMember = { agentId: string };

/** What a user edits. */
export type ChannelDraft = {
  name: string;
  title: string;
  instructions: string;
  members: ChannelMember[];
  /** Null, or one of the members. */
  leadAgentId: string | null;
};

export type Channel = ChannelDraft & {
  id: string;
  archived: boolean;
  /** The larger one is the newer state of the channel. */
  revision: number;
  createdAt: string;
};

export type ChannelLastMessage = {
  authorName: string;
  author?: ChannelAuthor;
  status?: ConversationMessage['status'];
  text: string;
  at: string;
};

/** An agent's conversation thread that belongs to the channel. */
export type ChannelThread = { agentId: string; threadId: string };

/**
 * Kept apart from `Channel` so that `isSummaryState` can check these members while `isChannel`
 * checks the others. A response may lack `openTasks` and `threads`, so readers must allow for
 * their absence.
 */
type ChannelSummaryState = {
  unreadCount: number;
  activeTasks: number;
  openTasks?: number;
  lastMessage: ChannelLastMessage | null;
  threads?: ChannelThread[];
};

export type ChannelSummary = Channel & ChannelSummaryState;

export type ChannelMessage = {
  id: string;
  channelId: string;
  /** The message's place in the channel. */
  sequence: number;
  author: ChannelAuthor & { name: string };
  taskId: string | null;
  superseded: boolean;
  message: ConversationMessage;
};

export type ChannelTask = {
  id: string;
  channelId: string;
  /** The first task of the tree; a root task names itself. */
  rootTaskId: string;
  parentTaskId: string | null;
  ownerAgentId: string | null;
  requestMessageId: string;
  attachmentDraftIds: string[];
  instruction: string;
  expectedResult: string;
  sourceMessageIds: string[];
  /** The tasks that this one waits for. */
  dependencies: string[];
  resources: string[];
  state: ChannelTaskState;
  revision: number;
  assignmentCount: number;
  error: string | null;
};

export type ChannelPage = HistoryExtent & {
  channel: Channel;
  messages: ChannelMessage[];
  tasks: ChannelTask[];
  /** What to ask for the next older page with; null when there is none. */
  olderCursor: number | null;
  /** What to mark as read. */
  throughSequence: number;
};

export type ChannelMemory = MemoryEntry & { channelId: string };
export type ChannelRoutine = RoutineFields & { channelId: string };
/**
 * `Omit` is needed to replace the status: an intersection of two `status` members would leave only
 * the values that both allow.
 */
export type ChannelRoutineRun = Omit<RoutineRunFields, 'status'> & {
  status: ChannelRoutineRunStatus;
  channelId: string;
  /** The channel message of the run's request. */
  requestMessageId: string | null;
};

/** A sequence, a revision or an amount. */
export const isChannelCount = integerFrom(0);

/**
 * Refuses a repeated id and a list longer than `INPUT_LIMITS.agents`. Attachments, source messages
 * and dependencies use it too, so a change of that limit reaches further than lists of agents.
 */
export const isUniqueIdentifierList = distinctListOf(isIdentifier, INPUT_LIMITS.agents);

/**
 * Bounds the length only. The text is not parsed as a date, so a reader cannot take from this
 * guard that it is one.
 */
const isTimestamp = textUpTo(80);
const isIdText = nonEmptyTextUpTo(INPUT_LIMITS.identifier);
const isMemberList = listOf(
  recordGuard<ChannelMember>({ agentId: isIdentifier }),
  INPUT_LIMITS.agents,
);

/**
 * The name must hold more than blanks, while title and instructions may be empty but not absent.
 * Other members are passed over, which lets `isChannel` hand a whole channel to this guard.
 */
export function isChannelDraft(value: unknown): value is ChannelDraft {
  if (
    !isDynamicRecord(value) ||
    !isFilledText(value.name, INPUT_LIMITS.agentName) ||
    !isBoundedString(value.title, INPUT_LIMITS.agentTitle) ||
    !isBoundedString(value.instructions, INPUT_LIMITS.agentDescription) ||
    !isMemberList(value.members)
  ) {
    return false;
  }
  // One set serves two checks. Members 'agent-2' and 'agent-2' give a set of one for a list of
  // two, which reveals the repeat. The same set then tells whether the lead is a member. It is a
  // set of unknown values because `leadAgentId` has not been checked when it is looked up;
  // undefined is neither null nor in the set, so a lead that is not named is refused.
  const agentIds = new Set<unknown>(value.members.map((member) => member.agentId));
  return (
    agentIds.size === value.members.length &&
    (value.leadAgentId === null || agentIds.has(value.leadAgentId))
  );
}

/**
 * Checks the members that a draft lacks and leaves the others to `isChannelDraft`, so the rule
 * that the lead is a member holds for stored channels as well as for edits.
 */
export function isChannel(value: unknown): value is Channel {
  return (
    isDynamicRecord(value) &&
    isIdentifier(value.id) &&
    isBoolean(value.archived) &&
    isChannelCount(value.revision) &&
    isTimestamp(value.createdAt) &&
    isChannelDraft(value)
  );
}

/**
 * The first record lists the members that must be there, the second those that may be absent but
 * must be right when they are given.
 */
const isLastMessage = recordGuard<ChannelLastMessage>(
  {
    authorName: textUpTo(INPUT_LIMITS.accountName),
    text: textUpTo(CHANNEL_PREVIEW_LIMIT),
    at: isTimestamp,
  },
  {
    author: recordGuard<ChannelAuthor>({ kind: anyOf(CHANNEL_AUTHOR_KINDS), id: isIdentifier }),
    status: anyOf(['streaming', 'completed', 'failed', 'interrupted']),
  },
);

/**
 * `lastMessage` is required though nullable: null says that there is no message, and a summary
 * that leaves the member out is refused.
 */
const isSummaryState = recordGuard<ChannelSummaryState>(
  {
    unreadCount: isChannelCount,
    activeTasks: isChannelCount,
    lastMessage: nullableOf(isLastMessage),
  },
  {
    openTasks: isChannelCount,
    threads: listOf(
      recordGuard<ChannelThread>({ agentId: isIdentifier, threadId: isIdentifier }),
      INPUT_LIMITS.agents,
    ),
  },
);

/**
 * Both guards look at the same flat record, and each passes over the members that belong to the
 * other.
 */
function isChannelSummary(value: unknown): value is ChannelSummary {
  return isSummaryState(value) && isChannel(value);
}

export const isChannelMessage = recordGuard<ChannelMessage>({
  id: isIdentifier,
  channelId: isIdentifier,
  sequence: isChannelCount,
  author: recordGuard<ChannelMessage['author']>({
    kind: anyOf(CHANNEL_AUTHOR_KINDS),
    id: isIdentifier,
    name: textUpTo(INPUT_LIMITS.accountName),
  }),
  taskId: isNullableIdentifier,
  superseded: isBoolean,
  message: isConversationMessage,
});

/**
 * The three lists of ids refuse a repeated entry, so dependencies of 'a' and 'a' fail. `resources`
 * is a list of texts instead, with room for 64 of them.
 */
export const isChannelTask = recordGuard<ChannelTask>({
  id: isIdentifier,
  channelId: isIdentifier,
  rootTaskId: isIdentifier,
  parentTaskId: isNullableIdentifier,
  ownerAgentId: isNullableIdentifier,
  requestMessageId: isIdentifier,
  attachmentDraftIds: isUniqueIdentifierList,
  instruction: textUpTo(INPUT_LIMITS.messageText),
  expectedResult: textUpTo(INPUT_LIMITS.messageText),
  sourceMessageIds: isUniqueIdentifierList,
  dependencies: isUniqueIdentifierList,
  resources: listOf(textUpTo(INPUT_LIMITS.path), 64),
  state: anyOf(CHANNEL_TASK_STATES),
  revision: isChannelCount,
  assignmentCount: isChannelCount,
  error: nullableOf(textUpTo(INPUT_LIMITS.messageText)),
});

export function isChannelMemory(value: unknown): value is ChannelMemory {
  return isDynamicRecord(value) && isIdText(value.channelId) && isMemoryEntry(value);
}

export function isChannelRoutine(value: unknown): value is ChannelRoutine {
  return isDynamicRecord(value) && isIdText(value.channelId) && isRoutineFields(value);
}

/**
 * Holds the status to the channel's own list in addition to the shared run fields.
 * `requestMessageId` must be named: null passes, but undefined is no id text and fails.
 */
export function isChannelRoutineRun(value: unknown): value is ChannelRoutineRun {
  return (
    isDynamicRecord(value) &&
    isIdText(value.channelId) &&
    (value.requestMessageId === null || isIdText(value.requestMessageId)) &&
    isOneOf(CHANNEL_ROUTINE_RUN_STATUSES, value.status) &&
    isRoutineRunFields(value)
  );
}

/**
 * Older hosts describe a channel by one text, `purpose`, which became `instructions`.
 * Gives undefined for a value that is no record, and the value itself when there is nothing to upgrade.
 */
export function normalizeChannelDraft(value: unknown): DynamicRecord | undefined {
  if (!isDynamicRecord(value)) return undefined;
  // Asks whether the member is there, not what it holds: a `purpose` of null is upgraded too, and
  // gives empty instructions.
  if (!Object.hasOwn(value, 'purpose')) return value;
  const { purpose, ...rest } = value;
  // The spread comes last so that newer texts win over the defaults: a `purpose` of 'Old' beside
  // instructions of 'New' gives 'New'. `purpose` itself is left out of the result, and the input
  // is not changed.
  return { title: '', instructions: typeof purpose === 'string' ? purpose : '', ...rest };
}

export function decodeChannel(value: unknown): Channel {
  const channel = normalizeChannelDraft(value);
  if (!isChannel(channel)) throw new Error('Invalid channel response.');
  return channel;
}

export function decodeChannelSummaries(value: unknown): ChannelSummary[] {
  // Null stands for a value that is no list, and an entry that is no record becomes undefined;
  // both fail the check below. An empty list passes.
  const summaries = Array.isArray(value) ? value.map(normalizeChannelDraft) : null;
  if (!summaries?.every(isChannelSummary)) throw new Error('Invalid channel list response.');
  return summaries;
}

export function decodeChannelPage(value: unknown): ChannelPage {
  if (isDynamicRecord(value)) {
    const channel = normalizeChannelDraft(value.channel);
    const { messages, tasks, olderCursor, throughSequence } = value;
    // The cursor must be null or a count. A page that leaves it out is refused, so a missing
    // member is not mistaken for the end of the history.
    if (
      isChannel(channel) &&
      Array.isArray(messages) &&
      messages.every(isChannelMessage) &&
      Array.isArray(tasks) &&
      tasks.every(isChannelTask) &&
      (olderCursor === null || isChannelCount(olderCursor)) &&
      isChannelCount(throughSequence)
    ) {
      // Reached only when the rest of the page is right. A wrong `olderCount` throws 'Invalid
      // olderCount.' from here and not the general error below. The spread then adds the extent to
      // the page.
      const extent = optionalHistoryExtent(value);
      return { channel, messages, tasks, olderCursor, throughSequence, ...extent };
    }
  }
  throw new Error('Invalid channel conversation response.');
}

export const decodeChannelMemory = guardedDecoder(isChannelMemory, 'channel memory response');
export const decodeChannelMemories = guardedListDecoder(isChannelMemory, 'channel memory response');
export const decodeChannelRoutine = guardedDecoder(isChannelRoutine, 'channel routine response');
export const decodeChannelRoutines = guardedListDecoder(
  isChannelRoutine,
  'channel routine response',
);
export const decodeChannelRoutineRun = guardedDecoder(
  isChannelRoutineRun,
  'channel routine run response',
);
/**
 * The label ends up in the error: a list with one wrong run throws 'Invalid channel routine run
 * response.'
 */
export const decodeChannelRoutineRuns = guardedListDecoder(
  isChannelRoutineRun,
  'channel routine run response',
);
