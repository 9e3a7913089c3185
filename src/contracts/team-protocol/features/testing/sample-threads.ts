/*
 * Builds example requests and answers for the routes of tasks, threads, their files, read marks
 * and branches, and for the file search. The fixtures build on each other by spreading, from the
 * agent to the thread to whole requests, so ids agree across the tuples of the exported array.
 */
import { AGENT_TASKS_ROUTES } from '../agents/agent-tasks-v1';
import { AGENT_THREAD_BRANCHES_ROUTES } from '../agents/agent-thread-branches-v1';
import { AGENT_THREAD_FILES_ROUTES } from '../agents/agent-thread-files-v1';
import { AGENT_THREAD_READS_ROUTES } from '../agents/agent-thread-reads-v1';
import { AGENT_THREADS_ROUTES } from '../agents/agent-threads-v1';
import { CONVERSATION_FILE_SEARCH_ROUTES } from '../conversation/conversation-file-search-v1';
import type { RouteExample } from './sample-route';

const at = '2026-03-01T08:00:00.000Z';
const agent = { agentId: 'mira' };
const thread = { ...agent, taskId: 'task-1' };
/**
 * Spread into the start and send requests; the branch request passes the same value under the name
 * requestId.
 */
const repeatable = { clientMessageId: '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44' };

/**
 * Answers both start routes and, with a branch added, the branch route.
 */
const task = {
  id: 'task-1',
  ...agent,
  threadId: 'thread-2',
  origin: 'user',
  title: 'Sort the inbox',
  state: 'queued',
  outcome: 'interrupted',
  hold: 'usage-limit',
  activeTurnId: null,
  progress: 'Reading',
  error: null,
  queuedMessages: [{ deliveryId: 'delivery-1', text: 'And the changelog', createdAt: at }],
  createdAt: at,
  updatedAt: at,
  closedAt: null,
};
/**
 * The delivery id equals the deliveryId of the message queued in task, so both describe one
 * delivery.
 */
const receipt = {
  messageId: 'message-1',
  deliveries: [{ id: 'delivery-1', recipientAgentId: 'mira', status: 'queued', position: 1 }],
};
const conversation = {
  ...agent,
  threadId: 'thread-2',
  activeTurnId: null,
  revision: 3,
  messages: [
    {
      id: 'message-1',
      turnId: 'turn-1',
      author: 'assistant',
      text: 'The inbox is sorted.',
      createdAt: at,
      status: 'completed',
    },
  ],
};

/**
 * Nested under branch in the answer to a new branch, but spread flat beside taskId in the list.
 * Its null sourceTaskId matches the null taskId of the branch request.
 */
const branch = {
  sourceTaskId: null,
  sourceTitle: 'Inbox',
  sourceMessageId: 'message-1',
  throughMessageId: 'message-2',
};
/**
 * The mark route answers with this object alone, the list route with an array of them under reads.
 */
const readState = {
  taskId: 'task-1',
  unreadCount: 2,
  firstUnreadMessageId: 'message-3',
  throughMessageId: null,
};
/**
 * Completed by agent for a start and by thread for a send, which adds the taskId.
 */
const withFiles = { text: '', attachmentDraftIds: ['draft-1'], ...repeatable };

const fileHit = {
  ...agent,
  messageId: 'message-1',
  createdAt: at,
  attachment: {
    id: 'file-1',
    name: 'report.pdf',
    size: 52_100,
    kind: 'file',
    mimeType: 'application/pdf',
    previewKind: 'pdf',
    previewUrl: null,
  },
};

/**
 * Routes that only change something, such as stop, close, rename and delete, answer with an empty
 * object.
 */
export const THREAD_EXAMPLES: readonly RouteExample[] = [
  [AGENT_TASKS_ROUTES.list, agent, { ...agent, tasks: [task], limit: 4 }],
  [AGENT_TASKS_ROUTES.read, thread, conversation],
  [AGENT_TASKS_ROUTES.start, { ...agent, text: 'Sort the inbox', ...repeatable }, task],
  [AGENT_TASKS_ROUTES.send, { ...thread, text: 'And the changelog', ...repeatable }, receipt],
  [AGENT_TASKS_ROUTES.stop, thread, {}],
  [AGENT_TASKS_ROUTES.close, thread, {}],
  [AGENT_TASKS_ROUTES.reopen, thread, {}],

  [AGENT_THREADS_ROUTES.rename, { ...thread, title: 'Inbox' }, {}],
  [AGENT_THREADS_ROUTES.delete, thread, {}],
  [AGENT_THREAD_FILES_ROUTES.start, { ...agent, ...withFiles }, task],
  [AGENT_THREAD_FILES_ROUTES.send, { ...thread, ...withFiles }, receipt],
  [AGENT_THREAD_READS_ROUTES.list, agent, { reads: [readState] }],
  [AGENT_THREAD_READS_ROUTES.mark, { ...thread, throughMessageId: 'message-3' }, readState],
  [
    AGENT_THREAD_BRANCHES_ROUTES.branch,
    { ...agent, taskId: null, messageId: 'message-1', requestId: repeatable.clientMessageId },
    { ...task, branch },
  ],
  [AGENT_THREAD_BRANCHES_ROUTES.list, agent, { branches: [{ taskId: 'task-1', ...branch }] }],

  [
    CONVERSATION_FILE_SEARCH_ROUTES.search,
    { query: 'report', cursor: null, limit: 20 },
    { results: [fileHit], nextCursor: 'page-2' },
  ],
];
