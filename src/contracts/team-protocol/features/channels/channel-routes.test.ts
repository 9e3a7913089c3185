/*
 * Runs sample records through the channel decoders and compares the results strictly: requests
 * with channelRequest, answers with channelResponse, pushed events with channelEvent. The fixtures
 * build on each other, the channel on the draft and the page on channel, entry and task, so a
 * changed member shows up in several expectations. Many cases add a foreign member that must be
 * gone afterwards. The later tests feed a decoded answer and its wire form to withChannelAttention
 * and the history extent helpers, which merge further members from the wire into it.
 */
import { expect, test } from 'vitest';
import { decodeChannelPage, decodeChannelSummaries } from '../../../channels/channels';
import { sampleMessage } from '../../../conversation/testing/sample-events';
import { withChannelHistoryExtent, withPageHistoryExtent } from '../conversation/history-extent-v1';
import { withChannelAttention } from './channel-attention-v1';
import {
  CHANNEL_ROUTES,
  channelEvent,
  channelRequest,
  channelResponse,
  isChannelRoute,
  isChannelSettingsRoute,
} from './channel-routes';

const at = '2026-03-02T08:00:00.000Z';
/**
 * The lead has to be one of the members. A refused case below breaks exactly this by naming
 * 'otto'.
 */
const draft = {
  name: 'Release',
  title: 'Ship version 2',
  instructions: 'Keep the changelog short.',
  members: [{ agentId: 'mira' }, { agentId: 'nora' }],
  leadAgentId: 'nora',
};
const channel = { ...draft, id: 'channel-1', archived: false, revision: 7, createdAt: at };
const task = {
  id: 'task-1',
  channelId: 'channel-1',
  parentTaskId: null,
  rootTaskId: 'task-1',
  ownerAgentId: 'mira',
  requestMessageId: 'entry-0',
  instruction: 'Write the changelog.',
  attachmentDraftIds: ['draft-1'],
  expectedResult: '',
  sourceMessageIds: ['entry-0'],
  dependencies: [],
  resources: ['/home/ada/CHANGELOG.md'],
  state: 'paused',
  revision: 3,
  assignmentCount: 9,
  error: null,
};
/** What a channel shows of a conversation message. */
const { id, turnId, author, text, createdAt, status, uiBlock, attachments } = sampleMessage;
/**
 * Leaves out uiBlock, which the test of question blocks adds to the wire itself.
 */
const message = {
  id,
  turnId,
  author,
  text,
  createdAt,
  status,
  replyToMessageId: null,
  attachments,
};
const entry = {
  id: 'entry-1',
  channelId: 'channel-1',
  sequence: 12,
  author: { kind: 'agent', id: 'nora', name: 'Nora' },
  taskId: 'task-1',
  superseded: false,
  message,
};
/**
 * The only entry has sequence 12, so the page reaches through 12 and the cursor for older entries
 * is 11.
 */
const page = { channel, messages: [entry], tasks: [task], olderCursor: 11, throughSequence: 12 };

const schedule = {
  kind: 'advanced',
  months: [3],
  days: { kind: 'every-day' },
  time: { kind: 'at-time', time: '08:00' },
};
const routine = {
  id: 'routine-1',
  channelId: 'channel-1',
  name: 'Report',
  instruction: 'Report.',
  active: true,
  timezone: 'Europe/Zurich',
  trigger: {
    id: 'trigger-1',
    routineId: 'routine-1',
    schedule,
    nextRunAt: at,
    createdAt: at,
    updatedAt: at,
  },
  createdAt: at,
  updatedAt: at,
};
const run = {
  id: 'run-1',
  channelId: 'channel-1',
  routineId: 'routine-1',
  triggerId: null,
  kind: 'manual',
  scheduledFor: at,
  routineName: 'Report',
  instruction: 'Report.',
  requestMessageId: null,
  status: 'needs-attention',
  error: null,
  createdAt: at,
  updatedAt: at,
};
const memory = {
  id: 'memory-1',
  channelId: 'channel-1',
  text: 'Releases on Monday',
  origin: 'automatic',
  sourceTurnId: 'turn-1',
  createdAt: at,
  updatedAt: at,
};

test.each([
  [CHANNEL_ROUTES.read, page],
  [CHANNEL_ROUTES.command, channel],
  [CHANNEL_ROUTES.memoryUpdate, memory],
  [CHANNEL_ROUTES.routineCreate, routine],
  [CHANNEL_ROUTES.routineTest, run],
])('%s answers with all its members and no others', (path, body) => {
  // Strict equality fails if the extra member survives, and also if a known one is lost or turned
  // into undefined.
  expect(channelResponse(path, 200, { ...body, extra: 1 })).toStrictEqual(body);
});

const head = { operationId: 'operation-1', channelId: 'channel-1' };
/**
 * The blank text passes only because a draft is attached. It must also come back as ' ', since the
 * decoder trims it just for its check.
 */
const send = {
  ...head,
  type: 'send',
  text: ' ',
  recipientAgentId: null,
  replyToMessageId: null,
  attachmentDraftIds: ['draft-1'],
};
const ofRoutine = { channelId: 'channel-1', routineId: 'routine-1' };

// Optional members appear both present and left out. The values 0 and false must survive, so a
// decoder may not judge presence by truthiness.
test.each([
  [CHANNEL_ROUTES.read, { channelId: 'channel-1', beforeSequence: 0 }],
  [CHANNEL_ROUTES.read, { channelId: 'channel-1' }],
  [CHANNEL_ROUTES.command, { ...head, type: 'save', draft, update: true }],
  [CHANNEL_ROUTES.command, { ...head, type: 'archive' }],
  [CHANNEL_ROUTES.command, { ...head, type: 'read', throughSequence: 12 }],
  [CHANNEL_ROUTES.command, send],
  [CHANNEL_ROUTES.command, { ...head, type: 'cancel', taskId: 'task-1', recipientAgentId: null }],
  [CHANNEL_ROUTES.routineUpdate, { ...ofRoutine, active: false }],
  [CHANNEL_ROUTES.routineUpdate, { ...ofRoutine, name: 'Report', schedule }],
  [CHANNEL_ROUTES.routineRuns, { ...ofRoutine, limit: 50 }],
])('%s sends %j and no other members', (path, body) => {
  // A timezone is a real member when a routine is created, but none of these routes takes one, so
  // each has to drop it.
  expect(channelRequest(path, { ...body, timezone: 'UTC' })).toStrictEqual(body);
});

/**
 * Takes title and instructions out of the draft, leaving the shape to which the next test adds a
 * purpose.
 */
const { title: _title, instructions: _instructions, ...oldDraft } = draft;

test('the purpose of an older channel becomes its instructions', () => {
  // Only the literal true marks an update. The text 'yes' is dropped without an error, so the
  // expected command has no update member.
  const save = { ...head, type: 'save', update: 'yes' };
  // The old draft lacks a title too, which is filled with an empty text instead of being refused.
  expect(
    channelRequest(CHANNEL_ROUTES.command, { ...save, draft: { ...oldDraft, purpose: 'Ship' } }),
  ).toStrictEqual({
    ...head,
    type: 'save',
    draft: { ...draft, title: '', instructions: 'Ship' },
  });
});

// Optional and nullable are different rules here: beforeSequence may be missing but not null,
// while recipientAgentId may be null but not missing. The type 'constructor' makes sure that a
// name every plain object inherits is not taken for a command.
test.each([
  [CHANNEL_ROUTES.read, { channelId: 'c', beforeSequence: null }, 'Invalid channel sequence.'],
  [CHANNEL_ROUTES.read, null, 'Invalid channel read request.'],
  [CHANNEL_ROUTES.command, { ...head, type: 'constructor' }, 'Invalid channel state.'],
  [CHANNEL_ROUTES.command, { ...send, recipientAgentId: undefined }, 'Invalid channel identifier.'],
  [CHANNEL_ROUTES.command, { ...send, attachmentDraftIds: [] }, 'Provide a channel message.'],
  [
    CHANNEL_ROUTES.command,
    { ...send, attachmentDraftIds: ['a', 'a'] },
    'Duplicate channel identifier.',
  ],
  [
    CHANNEL_ROUTES.command,
    { ...head, type: 'save', draft: { ...draft, leadAgentId: 'otto' } },
    'Invalid channel membership.',
  ],
  [
    CHANNEL_ROUTES.command,
    { ...head, type: 'save', draft: { ...draft, name: ' ' } },
    'Invalid channel draft.',
  ],
  [CHANNEL_ROUTES.routineUpdate, ofRoutine, 'Invalid channel routine update.'],
  [
    CHANNEL_ROUTES.routineUpdate,
    { ...ofRoutine, schedule: { kind: 'once', at } },
    'Invalid Team protocol v1 HTTP request.',
  ],
])('%s refuses %j: %s', (path, body, error) => {
  // Given a string, toThrow looks for it inside the message, so a case also passes when more text
  // surrounds it.
  expect(() => channelRequest(path, body)).toThrow(error);
});

test('an answer without content, an error and a list too long', () => {
  expect(channelResponse(CHANNEL_ROUTES.delete, 200, undefined)).toBeNull();
  // This path is none of CHANNEL_ROUTES, yet the failed answer is still reduced to its error text.
  expect(channelResponse('/v1/channels/new', 404, { error: 'Gone.', a: 1 })).toStrictEqual({
    error: 'Gone.',
  });
  // One more than the 64 memories that the route accepts.
  expect(() => channelResponse(CHANNEL_ROUTES.memories, 200, Array(65).fill(memory))).toThrow(
    'Invalid channel list.',
  );
  // A fault deep inside a message is reported with the general text for responses, not with one of
  // the channel texts.
  expect(() =>
    channelResponse(CHANNEL_ROUTES.read, 200, { ...page, messages: [{ ...entry, message: {} }] }),
  ).toThrow('Invalid Team protocol v1 HTTP response.');
});

test('only a path with a query is no settings route', () => {
  const path = CHANNEL_ROUTES.memories;
  // The general check ignores a query but wants the whole path, so a further segment is refused.
  // The settings check compares the raw text, so the query alone makes it fail.
  expect([isChannelRoute(`${path}?a=b`), isChannelRoute(`${path}/b`)]).toEqual([true, false]);
  expect([isChannelSettingsRoute(path), isChannelSettingsRoute(`${path}?a=b`)]).toEqual([
    true,
    false,
  ]);
});

test.each([
  [{ type: 'channels-changed', channelId: 'channel-1', revision: 0 }],
  [{ type: 'channel-routines-changed', channelId: 'channel-1' }],
])('the event %j', (event) => {
  expect(channelEvent({ ...event, extra: 1 })).toStrictEqual(event);
  // A known type with missing members is an error, whereas another type with sound members gives
  // null. Callers can therefore tell a broken event from one that is not for channels.
  expect(() => channelEvent({ type: event.type })).toThrow('Invalid channel event.');
  expect(channelEvent({ ...event, type: 'agents-changed' })).toBeNull();
});

const preview = { authorName: 'Nora', text: 'Done.', at };
const summary = { unreadCount: 2, activeTasks: 1, lastMessage: preview, ...channel };
const attention = {
  threads: [{ agentId: 'mira', threadId: 'thread-1' }],
  openTasks: 3,
  lastMessage: { ...preview, author: { kind: 'agent', id: 'nora' }, status: 'streaming' },
};

test('the list tells where the user is wanted as far as the host does', () => {
  // The three rows cover a host that sends all marks, a channel without a last message, and a
  // preview whose author is null.
  const silent = { ...summary, lastMessage: null };
  const wire = [
    { ...summary, ...attention },
    silent,
    { ...summary, lastMessage: { ...preview, author: null } },
  ];
  // The plain decoder drops the marks, so the first and third rows both shrink to the same
  // summary.
  const list = channelResponse(CHANNEL_ROUTES.list, 200, wire);
  expect(list).toStrictEqual([summary, silent, summary]);
  // The marks come back from the wire. The null author adds nothing, which leaves the third row a
  // plain summary.
  const decorated = withChannelAttention(CHANNEL_ROUTES.list, list, wire);
  expect(decorated).toStrictEqual([{ ...summary, ...attention }, silent, summary]);
  expect(decodeChannelSummaries(decorated)).toHaveLength(3);
});

test.each([
  [{ threads: Array(101).fill(attention.threads[0]) }, 'Invalid channel threads.'],
  [{ threads: [{ threadId: 'thread-1' }] }, 'Invalid channel agent.'],
  [{ openTasks: -1 }, 'Invalid channel open tasks.'],
  [{ lastMessage: { author: { kind: 'bot', id: 'nora' } } }, 'Invalid channel preview author.'],
  [{ lastMessage: { status: null } }, 'Invalid channel preview status.'],
])('the list refuses a malformed mark: %#', (change, error) => {
  // The decoded list is sound and the wire row holds nothing but the faulty mark, so the error can
  // only come from the merge.
  expect(() => withChannelAttention(CHANNEL_ROUTES.list, [summary], [change])).toThrow(error);
});

test('a channel is read with its question blocks and what lies before', () => {
  const extent = { olderCount: 40, oldestAt: at };
  const wire = { ...page, ...extent, messages: [{ ...entry, message: { ...message, uiBlock } }] };
  // Both merges read the same wire record, and each builds on the answer of the one before. The
  // end result must equal the wire in full, so neither may lose what is already there.
  const answer = withChannelHistoryExtent(channelResponse(CHANNEL_ROUTES.read, 200, wire), wire);
  const whole = withChannelAttention(CHANNEL_ROUTES.read, answer, wire, 'v2');
  expect(whole).toStrictEqual(wire);
  expect(decodeChannelPage(whole)).toStrictEqual(wire);
});

test('a page of a conversation learns what lies before it', () => {
  const plain = { messages: [], pageInfo: { hasOlder: true } };
  const withExtent = (extent: object) => withPageHistoryExtent(plain, { pageInfo: extent });
  // Only the extent is copied: the wire's hasOlder of false does not replace the decoded true.
  expect(withExtent({ olderCount: 4, hasOlder: false })).toStrictEqual({
    messages: [],
    pageInfo: { hasOlder: true, olderCount: 4 },
  });
  // Without an extent the very same object comes back, not a copy.
  expect(withExtent({})).toBe(plain);
  // Both members are wrong, and the error names olderCount because it is decoded first.
  expect(() => withExtent({ olderCount: -1, oldestAt: 5 })).toThrow('Invalid history olderCount.');
  // One character more than the 64 allowed.
  expect(() => withExtent({ oldestAt: 'x'.repeat(65) })).toThrow('Invalid history oldestAt.');
});
