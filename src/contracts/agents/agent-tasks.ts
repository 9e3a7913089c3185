import {
  type ConversationReadState,
  isConversationReadState,
} from '../conversation/conversation-messages';
import { type AgentProvider, agentProviderDescriptor } from '../providers/agent-providers';
import { isTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  anyOf,
  integerFrom,
  isNullableIdentifier,
  listOf,
  nullableOf,
  recordGuard,
  textUpTo,
} from '../values/record-guard';
import { isDynamicRecord, isIdentifier, isString } from '../values/value-guards';

/** The most tasks that an agent may run at once. */
export const AGENT_TASK_LIMIT_MAX = 8;
/** The highest limit that the first version of the tasks feature carries. */
export const AGENT_TASK_LIMIT_V1_MAX = 4;
export const AGENT_TASK_LIMIT_DEFAULT = 2;

export const AGENT_TASK_STATES = ['running', 'queued', 'idle', 'closed'] as const;
export type AgentTaskState = (typeof AGENT_TASK_STATES)[number];

/** Why a queued task waits. */
export const AGENT_TASK_HOLDS = [
  'task-limit',
  'agent-restarting',
  'usage-limit',
  'server-busy',
  'agent-busy',
  'one-turn',
] as const;
export type AgentTaskHold = (typeof AGENT_TASK_HOLDS)[number];

export const AGENT_TASK_OUTCOMES = ['completed', 'failed', 'interrupted'] as const;
export type AgentTaskOutcome = (typeof AGENT_TASK_OUTCOMES)[number];

/** The longest preview of a queued message inside a task. */
export const AGENT_TASK_QUEUED_PREVIEW = 500;

const TASK_ORIGINS = ['user', 'agent'] as const;
export const isAgentTaskLimit = integerFrom(1, AGENT_TASK_LIMIT_MAX);

/** How many tasks the agent runs at once, whatever its own limit says where its provider can't. */
export function agentTaskLimit(agent: {
  provider: AgentProvider;
  taskLimit?: number | null;
}): number {
  if (!agentProviderDescriptor(agent.provider).concurrentTurns) return 1;
  return agent.taskLimit ?? AGENT_TASK_LIMIT_DEFAULT;
}

export type AgentTaskQueuedMessage = {
  deliveryId: string;
  text: string;
  createdAt: string;
};

const isAgentTaskQueuedMessage = recordGuard<AgentTaskQueuedMessage>({
  deliveryId: isIdentifier,
  text: textUpTo(AGENT_TASK_QUEUED_PREVIEW),
  createdAt: isTimeText,
});

/** Where a task's thread was branched off another thread. */
export type AgentTaskBranch = {
  sourceTaskId: string | null;
  sourceTitle: string | null;
  sourceMessageId: string;
  /** The last message carried over. */
  throughMessageId: string;
};

export const isAgentTaskBranch = recordGuard<AgentTaskBranch>({
  sourceTaskId: isNullableIdentifier,
  sourceTitle: nullableOf(textUpTo(INPUT_LIMITS.agentTaskTitle)),
  sourceMessageId: isIdentifier,
  throughMessageId: isIdentifier,
});

/** One thread of work of an agent. */
export type AgentTask = {
  id: string;
  agentId: string;
  threadId: string;
  /** Who started the task. */
  origin: (typeof TASK_ORIGINS)[number];
  title: string;
  state: AgentTaskState;
  /** How the last run ended; null before the first end. */
  outcome: AgentTaskOutcome | null;
  hold: AgentTaskHold | null;
  activeTurnId: string | null;
  progress: string | null;
  error: string | null;
  queuedMessages: AgentTaskQueuedMessage[];
  createdAt: string;
  updatedAt: string;
  closedAt: string | null;
  branch?: AgentTaskBranch | null;
};

export const isAgentTask = recordGuard<AgentTask>(
  {
    id: isIdentifier,
    agentId: isIdentifier,
    threadId: isIdentifier,
    origin: anyOf(TASK_ORIGINS),
    title: textUpTo(INPUT_LIMITS.agentTaskTitle),
    state: anyOf(AGENT_TASK_STATES),
    outcome: nullableOf(anyOf(AGENT_TASK_OUTCOMES)),
    hold: nullableOf(anyOf(AGENT_TASK_HOLDS)),
    activeTurnId: isNullableIdentifier,
    progress: nullableOf(textUpTo(INPUT_LIMITS.agentTaskProgress)),
    error: nullableOf(textUpTo(INPUT_LIMITS.agentTaskError)),
    queuedMessages: listOf(isAgentTaskQueuedMessage),
    createdAt: isTimeText,
    updatedAt: isTimeText,
    closedAt: nullableOf(isTimeText),
  },
  { branch: nullableOf(isAgentTaskBranch) },
);

export type AgentTasksSnapshot = {
  agentId: string;
  tasks: AgentTask[];
  /** How many tasks the agent may run at once. */
  limit: number;
};

export const isAgentTasksSnapshot = recordGuard<AgentTasksSnapshot>({
  agentId: isIdentifier,
  tasks: listOf(isAgentTask, INPUT_LIMITS.agentTasks),
  limit: isAgentTaskLimit,
});

/** How far the user has read a task's thread. */
export type AgentTaskReadState = ConversationReadState & { taskId: string };

export function isAgentTaskReadState(value: unknown): value is AgentTaskReadState {
  return isDynamicRecord(value) && isIdentifier(value.taskId) && isConversationReadState(value);
}

/** Control characters and the two Unicode line breaks. */
const NOT_IN_A_TITLE = /[\u0000-\u001f\u007f-\u009f\u2028\u2029]/;

/** The title as typed, trimmed, or null when it can't be one. */
export function agentThreadTitle(value: unknown): string | null {
  if (!isString(value)) return null;
  const title = value.trim();
  const fits = title.length > 0 && title.length <= INPUT_LIMITS.agentTaskTitle;
  return fits && !NOT_IN_A_TITLE.test(title) ? title : null;
}
