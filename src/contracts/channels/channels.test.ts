/*
 * Checks the guards and decoders of channel records against valid samples: a channel, a message, a
 * task and a page built from them. The tables spread a small change over a sample, so that a
 * refusal can be traced to that change. Other cases cover what has to stay readable from older
 * hosts, and which error text a wrong response gives.
 */
import { expect, test } from 'vitest';
import {
  decodeChannel,
  decodeChannelPage,
  decodeChannelRoutineRuns,
  decodeChannelSummaries,
  isChannelDraft,
} from './channels';

const AT = '2026-03-02T08:00:00.000Z';

/**
 * Serves as a draft too, because `isChannelDraft` passes over members such as `id` and `revision`.
 * The lead is one of the two members, as that guard requires.
 */
const channel = {
  id: 'channel-1',
  name: 'Release',
  title: 'Ship version 2',
  instructions: 'Keep the changelog short.',
  members: [{ agentId: 'agent-1' }, { agentId: 'agent-2' }],
  leadAgentId: 'agent-2',
  archived: false,
  revision: 7,
  createdAt: AT,
};

const message = {
  id: 'entry-1',
  channelId: 'channel-1',
  sequence: 12,
  author: { kind: 'coordinator', id: 'agent-2', name: 'Ada' },
  taskId: 'task-1',
  superseded: false,
  message: { id: 'message-1', text: 'Done.', createdAt: AT, author: 'agent', status: 'completed' },
};

/**
 * A root task: it names itself as the root and has no parent. The empty `expectedResult` is valid.
 */
const task = {
  id: 'task-1',
  channelId: 'channel-1',
  rootTaskId: 'task-1',
  parentTaskId: null,
  ownerAgentId: 'agent-1',
  requestMessageId: 'entry-0',
  attachmentDraftIds: ['draft-1'],
  instruction: 'Write the changelog.',
  expectedResult: '',
  sourceMessageIds: ['entry-0'],
  dependencies: [],
  resources: ['/home/ada/CHANGELOG.md'],
  state: 'paused',
  revision: 3,
  assignmentCount: 9,
  error: null,
};

const page = {
  channel,
  messages: [message],
  tasks: [task],
  olderCursor: 11,
  throughSequence: 12,
};

test.each([
  ['without title and instructions', { title: '', instructions: '' }, true],
  ['without a lead', { leadAgentId: null }, true],
  ['a name of blanks', { name: '  ' }, false],
  ['a lead from elsewhere', { leadAgentId: 'agent-3' }, false],
  ['the lead not named at all', { leadAgentId: undefined }, false],
  ['the same agent twice', { members: [{ agentId: 'agent-2' }, { agentId: 'agent-2' }] }, false],
])('draft: %s', (_, change, accepted) => {
  expect(isChannelDraft({ ...channel, ...change })).toBe(accepted);
});

test.each([
  ['becomes the instructions', { purpose: 'Old' }, { title: '', instructions: 'Old' }],
  ['that is no text is empty', { purpose: null }, { title: '', instructions: '' }],
  [
    'gives way to the newer texts',
    { purpose: 'Old', title: 'T', instructions: 'New' },
    { title: 'T', instructions: 'New' },
  ],
])('the purpose of an older host %s', (_, texts, expected) => {
  // Both newer texts are taken out first, so those in the result come from the case or from the
  // upgrade. The comparison would also show a `purpose` that was left behind.
  const { title: _title, instructions: _instructions, ...rest } = channel;
  expect(decodeChannel({ ...rest, ...texts })).toEqual({ ...rest, ...expected });
});

test('the channel list takes full and minimal summaries, old and new', () => {
  const minimal = { ...channel, unreadCount: 0, activeTasks: 0, lastMessage: null };
  const full = {
    ...minimal,
    openTasks: 2,
    lastMessage: {
      authorName: 'Ada',
      author: { kind: 'agent', id: 'agent-2' },
      status: 'streaming',
      text: 'x'.repeat(160),
      at: AT,
    },
    threads: [{ agentId: 'agent-1', threadId: 'thread-1' }],
  };
  expect(decodeChannelSummaries([minimal, full])).toEqual([minimal, full]);

  const error = 'Invalid channel list response.';
  // The 160 characters of `full` pass and 161 do not, which pins the limit at its edge.
  const tooLong = { ...full, lastMessage: { ...full.lastMessage, text: 'x'.repeat(161) } };
  expect(() => decodeChannelSummaries([minimal, tooLong])).toThrow(error);
  // A channel without messages must say so with null, as `minimal` does; undefined is refused.
  expect(() => decodeChannelSummaries([{ ...minimal, lastMessage: undefined }])).toThrow(error);
  expect(() => decodeChannelSummaries([null])).toThrow(error);
});

test('a page holds its known members only', () => {
  const extent = { olderCount: 40, oldestAt: AT };
  expect(decodeChannelPage({ ...page, ...extent, extra: 1 })).toEqual({ ...page, ...extent });
  expect(decodeChannelPage({ ...page, olderCursor: null })).toEqual({ ...page, olderCursor: null });
});

// The first case has a wrong count as well, yet expects the general error: the page's own members
// are checked before the history extent. With a valid cursor, the same count gets an error of its
// own.
test.each([
  ['no cursor', { olderCursor: undefined, olderCount: 1.5 }, 'Invalid channel conversation'],
  ['a wrong count', { olderCount: 1.5, oldestAt: 5 }, 'Invalid olderCount.'],
  ['a wrong time', { oldestAt: 5 }, 'Invalid oldestAt.'],
  ['a wrong message', { messages: [{ ...message, author: channel }] }, 'Invalid channel conv'],
  ['a task that waits twice', { tasks: [{ ...task, dependencies: ['a', 'a'] }] }, 'Invalid cha'],
  ['too many resources', { tasks: [{ ...task, resources: Array(65).fill('') }] }, 'Invalid cha'],
])('page with %s', (_, change, error) => {
  // `toThrow` looks for the text anywhere in the message, so the shortened texts of the table
  // match.
  expect(() => decodeChannelPage({ ...page, ...change })).toThrow(error);
});

test('a channel has no interrupted runs', () => {
  const run = {
    id: 'run-1',
    channelId: 'channel-1',
    requestMessageId: null,
    routineId: 'routine-1',
    triggerId: null,
    kind: 'manual',
    scheduledFor: AT,
    routineName: 'Report',
    instruction: 'Report.',
    status: 'succeeded',
    error: null,
    createdAt: AT,
    updatedAt: AT,
  };
  expect(decodeChannelRoutineRuns([run])).toEqual([run]);
  // The second run differs by its status alone, and one wrong run is enough to refuse the whole
  // list.
  expect(() => decodeChannelRoutineRuns([run, { ...run, status: 'interrupted' }])).toThrow(
    'Invalid channel routine run response.',
  );
});
