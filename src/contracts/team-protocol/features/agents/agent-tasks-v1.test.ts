/*
 * Tests the codecs of tasks, threads, files, read states and branches together, because they share
 * shapes such as the task and the receipt. The codec maps are merged into one, and `request` and
 * `answer` look a route up there and run one side of it. The fixtures at the top are complete
 * valid values, which the tests extend or damage one member at a time. The last tests cover
 * conversations and events, whose question blocks are put back in a second step after decoding.
 */
import { expect, test } from 'vitest';
import type { AgentTasksSnapshot } from '../../../agents/agent-tasks';
import { sampleEvents, sampleMessage } from '../../../conversation/testing/sample-events';
import { withAgentTaskEventUiBlocks, withAgentTaskUiBlocks } from '../conversation/ui-blocks';
import { AGENT_TASKS_CODECS, AGENT_TASKS_ROUTES, agentTasksEvent } from './agent-tasks-v1';
import {
  AGENT_THREAD_BRANCHES_CODECS,
  AGENT_THREAD_BRANCHES_ROUTES,
  withAgentThreadBranches,
} from './agent-thread-branches-v1';
import { AGENT_THREAD_FILES_CODECS, AGENT_THREAD_FILES_ROUTES } from './agent-thread-files-v1';
import { AGENT_THREAD_READS_CODECS, AGENT_THREAD_READS_ROUTES } from './agent-thread-reads-v1';
import { AGENT_THREADS_CODECS, AGENT_THREADS_ROUTES } from './agent-threads-v1';

/**
 * In a merged map a later entry would replace an earlier one with the same path, so this relies on
 * the features having routes of their own.
 */
const codecs = new Map([
  ...AGENT_TASKS_CODECS,
  ...AGENT_THREADS_CODECS,
  ...AGENT_THREAD_FILES_CODECS,
  ...AGENT_THREAD_READS_CODECS,
  ...AGENT_THREAD_BRANCHES_CODECS,
]);
/**
 * An unknown path gives undefined instead of an error, so a test that expects a throw or a value
 * fails when a route is missing from the map.
 */
const request = (path: string, body: unknown) => codecs.get(path)?.request(body);
const answer = (path: string, body: unknown) => codecs.get(path)?.response(200, body);

const at = '2026-03-01T08:00:00.000Z';
const queued = { deliveryId: 'delivery-1', text: 'And the changelog', createdAt: at };
const task = {
  id: 'task-1',
  agentId: 'mira',
  threadId: 'thread-2',
  origin: 'user',
  title: 'Sort the inbox',
  state: 'queued',
  outcome: 'interrupted',
  hold: 'usage-limit',
  activeTurnId: null,
  progress: 'Reading',
  error: null,
  queuedMessages: [queued],
  createdAt: at,
  updatedAt: at,
  closedAt: null,
} satisfies AgentTasksSnapshot['tasks'][number];
/**
 * 4 is the highest limit the codec accepts; a case below tries 5.
 */
const snapshot: AgentTasksSnapshot = { agentId: 'mira', tasks: [task], limit: 4 };
const branch = {
  sourceTaskId: null,
  sourceTitle: 'Inbox',
  sourceMessageId: 'message-1',
  throughMessageId: 'message-2',
};
const delivery = {
  id: 'delivery-1',
  recipientAgentId: 'mira',
  status: 'queued',
  position: 1,
} as const;
const receipt = { messageId: 'message-1', deliveries: [delivery] };
const readState = {
  taskId: 'task-1',
  unreadCount: 2,
  firstUnreadMessageId: 'message-1',
  throughMessageId: null,
};

// An extra member is added to each body and must be gone afterwards. The strict comparison also
// fails if a codec loses a known member.
test.each([
  [AGENT_TASKS_ROUTES.list, snapshot],
  [AGENT_TASKS_ROUTES.start, task],
  [AGENT_TASKS_ROUTES.send, receipt],
  [AGENT_THREAD_FILES_ROUTES.start, task],
  [AGENT_THREAD_FILES_ROUTES.send, receipt],
  [AGENT_THREAD_READS_ROUTES.list, { reads: [readState] }],
  [AGENT_THREAD_READS_ROUTES.mark, readState],
  [AGENT_THREAD_BRANCHES_ROUTES.branch, { ...task, branch }],
  [AGENT_THREAD_BRANCHES_ROUTES.list, { branches: [{ taskId: 'task-1', ...branch }] }],
])('%s answers with all its members and no others', (path, body) => {
  expect(answer(path, { ...body, extra: 1 })).toStrictEqual(body);
});

/**
 * These two ids name a task in the requests below, and are spread into each body that needs them.
 */
const ofTask = { agentId: 'mira', taskId: 'task-1' };
const files = { text: ' ', attachmentDraftIds: ['draft-1'] };

// The texts " Go " and "" show that message text is neither trimmed nor required to be filled. A
// blank text passes on the file routes because a draft is attached.
test.each([
  [AGENT_TASKS_ROUTES.start, { agentId: 'mira', text: ' Go ', clientMessageId: 'client-1' }],
  [AGENT_TASKS_ROUTES.send, { ...ofTask, text: '' }],
  [AGENT_THREAD_FILES_ROUTES.start, { agentId: 'mira', ...files }],
  [AGENT_THREAD_FILES_ROUTES.send, { ...ofTask, ...files, clientMessageId: 'client-1' }],
  [
    AGENT_THREAD_BRANCHES_ROUTES.branch,
    { agentId: 'mira', taskId: null, messageId: 'message-1', requestId: 'request-1' },
  ],
])('%s is sent as it is, and refused with any other member', (path, body) => {
  expect(request(path, body)).toStrictEqual(body);
  // The pattern fits the messages of all three features: "agent task request", "agent thread
  // request" and "agent thread branch request".
  expect(() => request(path, { ...body, extra: 1 })).toThrow(/^Invalid agent t\w+.* request\.$/);
});

test('a thread is renamed to the trimmed title, and read states drop other members', () => {
  const rename = (title: string) => request(AGENT_THREADS_ROUTES.rename, { ...ofTask, title });
  // The line break at the end is trimmed away with the spaces, while one inside the title, as in
  // the next case, is refused.
  expect(rename(' Inbox \n')).toStrictEqual({ ...ofTask, title: 'Inbox' });
  expect(() => rename('In\nbox')).toThrow('Invalid agent thread title.');
  // The read state routes use the lenient `fields`, so `taskId` is dropped here where a strict
  // request would throw.
  expect(request(AGENT_THREAD_READS_ROUTES.list, ofTask)).toStrictEqual({ agentId: 'mira' });
});

// Each case breaks one member of a valid answer, and the message has to name that member. A task
// without `branch` fails as a "record" because the nested codec is given undefined.
test.each([
  ['a limit above 4', AGENT_TASKS_ROUTES.list, { ...snapshot, limit: 5 }, 'agent task limit'],
  ['no queue', AGENT_TASKS_ROUTES.start, { ...task, queuedMessages: null }, 'agent task queue'],
  [
    'a place before the first',
    AGENT_TASKS_ROUTES.send,
    { ...receipt, deliveries: [{ ...delivery, position: 0 }] },
    'agent task queue position',
  ],
  ['no branch', AGENT_THREAD_BRANCHES_ROUTES.branch, task, 'record'],
])('an answer is refused with %s', (_, path, body, what) => {
  expect(() => answer(path, body)).toThrow(`Invalid ${what}.`);
});

// The single space trims to nothing and the list is empty, so neither condition for a filled
// message is met.
test('a message with files needs a text or a file', () => {
  const body = { agentId: 'mira', text: ' ', attachmentDraftIds: [] };
  expect(() => request(AGENT_THREAD_FILES_ROUTES.start, body)).toThrow(
    'Invalid agent thread request.',
  );
});

// 1001 messages go in and 1000 come out; the answer is cut, not refused, so the task itself stays
// visible.
test('of a very long queue the first messages are read', () => {
  const long = { ...task, queuedMessages: Array(1001).fill(queued) };
  expect(answer(AGENT_TASKS_ROUTES.start, long)).toStrictEqual({
    ...task,
    queuedMessages: Array(1000).fill(queued),
  });
});

// Both links name task-1, and the second, with the title "Inbox", wins.
test("each task learns of its branch, the later link's where two name it", () => {
  const links = [
    { taskId: 'task-1', ...branch, sourceTitle: null },
    { taskId: 'task-1', ...branch },
  ];
  // "constructor" is a name that plain objects inherit. A lookup in an object would find something
  // under it, while the `Map` finds nothing and the branch becomes null.
  const other = { ...task, id: 'constructor' };
  expect(withAgentThreadBranches({ ...snapshot, tasks: [task, other] }, links).tasks).toStrictEqual(
    [
      { ...task, branch },
      { ...other, branch: null },
    ],
  );
});

// The lists of subagents and the flag of several answers belong to an agent's main conversation.
const { subagents: _subagents, questionPrompt, ...taskMessage } = sampleMessage;
/**
 * Takes the flag off the first question, so that the expected conversation holds just what a
 * task's messages carry.
 */
const [{ multiSelect: _multiSelect, ...question }] = questionPrompt.questions as [
  (typeof questionPrompt.questions)[number],
];
const conversation = {
  agentId: 'mira',
  threadId: 'thread-2',
  activeTurnId: null,
  revision: 3,
  messages: [{ ...taskMessage, questionPrompt: { ...questionPrompt, questions: [question] } }],
};

// Decoding alone loses the question blocks, and `withAgentTaskUiBlocks` restores them from the raw
// body. The path carries a query to show that the route is still recognised with one.
test('a task is read with what its messages carry, in the words of the app', () => {
  const path = `${AGENT_TASKS_ROUTES.read}?a=b`;
  const read = answer(AGENT_TASKS_ROUTES.read, conversation);
  expect(withAgentTaskUiBlocks(path, read, conversation, 'v2')).toStrictEqual(conversation);
  expect(() => answer(AGENT_TASKS_ROUTES.read, { ...conversation, messages: null })).toThrow(
    'Invalid agent task conversation.',
  );
});

// The decoder gives null for foreign events, so filtering the samples by it must leave exactly
// these three types, in the order of the samples.
test('the events of tasks are read whole, and others left to others', () => {
  const read = sampleEvents.filter((event) => agentTasksEvent(event) !== null);
  expect(read.map(({ type }) => type)).toEqual([
    'agent-tasks-changed',
    'agent-task-conversation',
    'agent-task-conversation-delta',
  ]);
  // The middle event is skipped because its conversation needs the question blocks put back before
  // it can equal its source; the next lines do that with an event of their own.
  const [tasks, , delta] = read;
  expect([agentTasksEvent(tasks), agentTasksEvent(delta)]).toStrictEqual([tasks, delta]);

  const event = { type: 'agent-task-conversation', taskId: 'task-1', snapshot: conversation };
  const decoded = agentTasksEvent(event);
  expect(withAgentTaskEventUiBlocks(decoded, event, 'v2')).toStrictEqual(event);
  // Revisions start at 0, so -1 is the first value below the range.
  expect(() => agentTasksEvent({ ...delta, revision: -1 })).toThrow('Invalid agent task revision.');
});
