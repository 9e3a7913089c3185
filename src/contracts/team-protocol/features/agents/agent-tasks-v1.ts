/*
 * Defines the requests, answers and events of an agent's tasks, and exports the task, receipt and
 * text codecs that the branch and file routes build on. Listing gives a snapshot of tasks with
 * their limit, starting gives one task, and sending gives a receipt with its deliveries. A
 * conversation takes a longer path: it is turned into wire keys, checked, projected, completed
 * from the wire value and turned back. The events reuse these codecs, so a pushed snapshot is held
 * to the same rules as a requested one.
 */
import {
  AGENT_TASK_HOLDS,
  AGENT_TASK_LIMIT_V1_MAX,
  AGENT_TASK_OUTCOMES,
  AGENT_TASK_QUEUED_PREVIEW,
  AGENT_TASK_STATES,
  type AgentTask,
  type AgentTaskQueuedMessage,
} from '../../../agents/agent-tasks';
import type { AgentEvent, ConversationDelta } from '../../../conversation/agent-events';
import { isConversationSnapshot } from '../../../conversation/conversation-messages';
import { QUEUE_DELIVERY_STATUSES } from '../../../conversation/queue-deliveries';
import { INPUT_LIMITS } from '../../../values/input-limits';
import { integerFrom } from '../../../values/record-guard';
import { isDynamicRecord } from '../../../values/value-guards';
import {
  withConversationPlans,
  withConversationSenders,
  withExchangeExpectsReply,
} from '../../adapters/conversation-merges';
import { toCurrentAgentKeys, toWireAgentKeys } from '../../adapters/wire-agent-keys';
import {
  isProviderAwareConversationSnapshot,
  projectProviderAwareConversation,
} from '../../adapters/wire-check-conversation';
import {
  adminRoute,
  type CodecsOf,
  empty,
  fields,
  guarded,
  identifier,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  strictFields,
  string,
} from '../route-codecs';

export const AGENT_TASKS_CAPABILITY = 'agent-tasks-v1';

export const AGENT_TASKS_ROUTES = {
  list: '/v1/agent-tasks/list',
  read: '/v1/agent-tasks/read',
  start: '/v1/agent-tasks/start',
  send: '/v1/agent-tasks/send',
  stop: '/v1/agent-tasks/stop',
  close: '/v1/agent-tasks/close',
  reopen: '/v1/agent-tasks/reopen',
} as const;

/**
 * Bounds how many queued messages of one task are read; the rest are cut off, not refused.
 */
const QUEUED_MESSAGES_READ = 1000;
const INVALID_REQUEST = 'Invalid agent task request.';

const time = string(160);
/**
 * An empty text passes, so a caller that needs content has to check for it, as the file routes do.
 */
export const messageText = string(INPUT_LIMITS.messageText);
export const taskTitle = string(INPUT_LIMITS.agentTaskTitle);

const queuedMessage = fields({
  deliveryId: identifier,
  text: string(AGENT_TASK_QUEUED_PREVIEW),
  createdAt: time,
});

/** A longer queue is cut: it must not hide the task. */
function queuedMessages(value: unknown): AgentTaskQueuedMessage[] {
  // Cutting is only for long lists. A value that is no list, null included, is still an error.
  if (!Array.isArray(value)) throw new Error('Invalid agent task queue.');
  // The cut comes before the decoding, so of 1001 messages the last is neither checked nor
  // returned, while an invalid one among the first 1000 still fails the whole task.
  return value.slice(0, QUEUED_MESSAGES_READ).map((message) => queuedMessage(message));
}

/**
 * Kept apart from `agentTask` so that the branch route can spread these fields and add `branch`.
 * The type check leaves that member out, and `agentTask` drops it if it arrives.
 */
export const AGENT_TASK_FIELDS = {
  id: identifier,
  agentId: identifier,
  threadId: identifier,
  origin: oneOf('user', 'agent'),
  title: taskTitle,
  state: oneOf(...AGENT_TASK_STATES),
  outcome: nullable(oneOf(...AGENT_TASK_OUTCOMES)),
  hold: nullable(oneOf(...AGENT_TASK_HOLDS)),
  activeTurnId: nullable(identifier),
  progress: nullable(string(INPUT_LIMITS.agentTaskProgress)),
  error: nullable(string(INPUT_LIMITS.agentTaskError)),
  queuedMessages,
  createdAt: time,
  updatedAt: time,
  closedAt: nullable(time),
} satisfies CodecsOf<AgentTask, 'branch'>;

export const agentTask = fields(AGENT_TASK_FIELDS);

/**
 * The limit is a whole number from 1 to the maximum of this version of the feature; a higher one
 * makes the whole answer fail.
 */
const tasksSnapshot = fields({
  agentId: identifier,
  tasks: list(agentTask, INPUT_LIMITS.agentTasks),
  limit: guarded(integerFrom(1, AGENT_TASK_LIMIT_V1_MAX), 'agent task limit'),
});

/**
 * A queue position counts from 1, so 0 is refused; null stands for a delivery without a position.
 */
export const agentTaskReceipt = fields({
  messageId: identifier,
  deliveries: list(
    fields({
      id: identifier,
      recipientAgentId: identifier,
      status: oneOf(...QUEUE_DELIVERY_STATUSES),
      position: nullable(guarded(integerFrom(1), 'agent task queue position')),
    }),
    INPUT_LIMITS.messageRecipients,
  ),
});

/** The conversation has no question blocks: `withAgentTaskUiBlocks` puts them back. */
function taskConversation(value: unknown): unknown {
  // The check and the steps after it work on wire keys, so the keys are changed first. A value
  // that is no record becomes `false` and goes to the same check.
  const wire = isDynamicRecord(value) && toWireAgentKeys(value);
  if (!isProviderAwareConversationSnapshot(wire)) {
    throw new Error('Invalid agent task conversation.');
  }
  // The projection comes first, and each step after it completes the result from the same checked
  // wire value. A new step belongs before the return, where the keys are still those of the wire.
  let conversation = projectProviderAwareConversation(wire, false, false);
  conversation = withExchangeExpectsReply(conversation, wire);
  conversation = withConversationPlans(conversation, wire);
  conversation = withConversationSenders(conversation, wire);
  return toCurrentAgentKeys(conversation);
}

/**
 * `OF_TASK` is required wherever it is spread, while `REPEATABLE` is passed as the optional
 * members, so `clientMessageId` may be left out.
 */
const OF_TASK = { agentId: identifier, taskId: identifier };
const REPEATABLE = { clientMessageId: identifier };

const taskRequest = strictFields(INVALID_REQUEST, OF_TASK);

/**
 * Every request here is strict and fails with the one message for tasks. Stop, close and reopen
 * answer with nothing, so the new state of the task has to come from an event or another read.
 */
export const AGENT_TASKS_CODECS: RouteCodecs = new Map([
  [
    AGENT_TASKS_ROUTES.list,
    adminRoute(strictFields(INVALID_REQUEST, { agentId: identifier }), tasksSnapshot),
  ],
  [AGENT_TASKS_ROUTES.read, adminRoute(taskRequest, taskConversation)],
  [
    AGENT_TASKS_ROUTES.start,
    adminRoute(
      strictFields(INVALID_REQUEST, { agentId: identifier, text: messageText }, REPEATABLE),
      agentTask,
    ),
  ],
  [
    AGENT_TASKS_ROUTES.send,
    adminRoute(
      strictFields(INVALID_REQUEST, { ...OF_TASK, text: messageText }, REPEATABLE),
      agentTaskReceipt,
    ),
  ],
  [AGENT_TASKS_ROUTES.stop, adminRoute(taskRequest, empty)],
  [AGENT_TASKS_ROUTES.close, adminRoute(taskRequest, empty)],
  [AGENT_TASKS_ROUTES.reopen, adminRoute(taskRequest, empty)],
]);

export type AgentTasksEvent = Extract<
  AgentEvent,
  { type: 'agent-tasks-changed' | 'agent-task-conversation' | 'agent-task-conversation-delta' }
>;

/**
 * `type` isn't among these fields, so the event decoder adds it again after they are read.
 */
const conversationDelta = fields({
  taskId: identifier,
  agentId: identifier,
  threadId: identifier,
  turnId: identifier,
  messageId: identifier,
  delta: messageText,
  createdAt: time,
  revision: guarded(integerFrom(0), 'agent task revision'),
} satisfies CodecsOf<ConversationDelta & { taskId: string }>);

/** Null for an event of another type. */
export function agentTasksEvent(value: unknown): AgentTasksEvent | null {
  // Null means that another decoder may try the value. Once the type matches, a bad member throws
  // instead, so a damaged event isn't mistaken for a foreign one.
  if (!isDynamicRecord(value)) return null;
  const { type } = value;
  switch (type) {
    case 'agent-tasks-changed':
      return { type, snapshot: tasksSnapshot(value.snapshot) };
    case 'agent-task-conversation': {
      const taskId = identifier(value.taskId);
      const snapshot = taskConversation(value.snapshot);
      // `taskConversation` returns an unknown value, as its keys were changed last. This check
      // confirms the final shape and gives the event its type.
      if (!isConversationSnapshot(snapshot)) {
        throw new Error('Invalid agent task conversation event.');
      }
      return { type, taskId, snapshot };
    }
    case 'agent-task-conversation-delta':
      // The members of a delta lie on the event itself, not in a nested snapshot, so the whole
      // value is decoded.
      return { type, ...conversationDelta(value) };
    default:
      return null;
  }
}
