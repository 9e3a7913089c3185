/*
 * Checks how `channelRows` puts a channel's rows together from its page, approvals, takeovers and
 * outbox, and which agent `channelBrowserTarget` picks. The builders make partial objects cast to
 * their types, and `rowsOf` adds an online channel with an empty page, so that a case names only
 * what it's about. Where presence and order matter, the row keys are compared. Times are seconds
 * after `AT`: an outbox message is made at 10, and the cases put the channel's copy before or
 * after that.
 */
import { describe, expect, test } from 'vitest';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type {
  ChannelMessage,
  ChannelPage,
  ChannelSummary,
  ChannelTask,
} from '#/contracts/channels/channels';
import { createOutboxMessage } from '#/features/outbox/model/outbox-messages';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import type { PendingApproval } from '#/features/workspace/model/live-types';
import { type ChannelRowsInput, channelBrowserTarget, channelRows } from './channel-rows';

const AT = Date.parse('2026-03-01T09:00:00Z');
const time = (seconds: number) => new Date(AT + 1000 * seconds).toISOString();

/**
 * Has no `threads`, which some cases add. With them an approval is matched by its thread, without
 * them by its agent's running task.
 */
const channel = {
  id: 'boat',
  archived: false,
  members: [{ agentId: 'a' }, { agentId: 'b' }],
  leadAgentId: 'a',
} as ChannelSummary;
const threads = [
  { agentId: 'a', threadId: 'thread-a' },
  { agentId: 'b', threadId: 'thread-b' },
];

/**
 * `author` is the outer one, which says who spoke; the inner `message.author` is set apart from
 * it. The sequence is 5 for each message, which the cases with `sentAfter` build on.
 */
function said(
  id: string,
  message: Partial<ChannelMessage['message']> = {},
  author = { kind: 'agent', id: 'a', name: 'Ada' },
): ChannelMessage {
  const inner = { id, text: id, author: 'assistant', status: 'completed', createdAt: time(0) };
  return {
    id,
    author,
    sequence: 5,
    superseded: false,
    taskId: null,
    message: { ...inner, ...message },
  } as ChannelMessage;
}
/**
 * This user's words as the channel has them: `me` is the membership id that `rowsOf` passes.
 */
const byMe = (text: string, createdAt = time(0)) =>
  said('mine', { text, author: 'user', createdAt }, { kind: 'member', id: 'me', name: 'Me' });
const asks = (id: string) =>
  said(id, { questionPrompt: { requestId: id, questions: [], resolution: null } });

const page = (messages: ChannelMessage[] = [], tasks: Partial<ChannelTask>[] = []) =>
  ({ channel, messages, tasks, olderCursor: null, throughSequence: 5 }) as unknown as ChannelPage;

/**
 * One shape serves approvals and takeovers. The ids follow from the agent's, so `b` gives `of-b`
 * in `thread-b`, and both turn up in the key of its approval row.
 */
const request = (agentId: string) =>
  ({
    requestId: `of-${agentId}`,
    agentId,
    threadId: `thread-${agentId}`,
    turnId: 'turn',
    tabId: 'tab',
  }) as const;
const approvalOf = (agentId: string) => request(agentId) as unknown as PendingApproval;
const takeoverOf = (agentId: string) => request(agentId) as unknown as BrowserTakeoverRequest;

/**
 * The text is passed as the id too, which is why `Ahoy` gets the key `outbox:Ahoy`. A case can
 * change the state and the rest through `members`.
 */
function sent(text: string, members: Partial<OutboxMessage> = {}): OutboxMessage {
  const target = {
    kind: 'channel',
    serverId: 's',
    channelId: 'boat',
    recipientAgentId: null,
  } as const;
  const draft = { text, replyToMessageId: null, files: [] };
  return { ...createOutboxMessage(text, target, draft, time(10)), state: 'sending', ...members };
}

function rowsOf(input: Partial<ChannelRowsInput>, messages: OutboxMessage[] = []) {
  return channelRows({
    serverId: 's',
    channelId: channel.id,
    channel,
    page: page(),
    membershipId: 'me',
    online: true,
    approvals: [],
    takeovers: [],
    outbox: { messages, editing: new Set() },
    previewUri: () => null,
    ...input,
  });
}
const keysOf = (...input: Parameters<typeof rowsOf>) => rowsOf(...input).map(({ key }) => key);

test('what waits stands below what was said, and older messages above it', () => {
  // The approval of `a` is for another thread, and `Else` below is meant for an agent and not for
  // this channel, so neither gets a row. The cursor is what brings the `older` row.
  const input = {
    channel: { ...channel, threads },
    page: { ...page([said('hello')]), olderCursor: 3 },
    approvals: [approvalOf('b'), { ...approvalOf('a'), threadId: 'elsewhere' }],
  };
  const mine = [
    sent('Ahoy'),
    { ...sent('Else'), target: { kind: 'agent', serverId: 's', agentId: 'a' } as const },
  ];
  const shown = ['older', 'hello', 'outbox:Ahoy', 'approval:b:thread-b:turn:of-b'];
  expect(keysOf(input, mine)).toEqual([...shown, 'activity:b']);
  // Offline, only the activity goes; the unsent message and the approval stay.
  expect(keysOf({ ...input, online: false }, mine)).toEqual(shown);
  const archived = { ...input.channel, archived: true };
  expect(keysOf({ ...input, channel: archived })).toEqual(['older', 'hello']);
});

test('without threads, an approval belongs to the channel while its agent works there', () => {
  const approvals = [approvalOf('a'), approvalOf('b')];
  const tasks = [
    { id: 't', ownerAgentId: 'a', state: 'running' },
    { id: 'u', ownerAgentId: 'b', state: 'paused' },
  ] as const;
  // The task of `b` is paused and not running, so its approval gets no row here.
  expect(keysOf({ approvals, page: page([], [...tasks]) })).toEqual([
    'approval:a:thread-a:turn:of-a',
    'activity:a',
  ]);
});

test('an agent that waits says for what: for an answer before all else', () => {
  // `a` has an open question, an approval and a takeover at once, and the question wins. `b` has a
  // running task and a takeover, and the takeover is what it waits for.
  const rows = rowsOf({
    channel: { ...channel, threads },
    page: page([asks('q')], [{ id: 't', ownerAgentId: 'b', state: 'running' }]),
    approvals: [approvalOf('a')],
    takeovers: [takeoverOf('b'), takeoverOf('a')],
  });
  const activities = rows.flatMap((row) => (row.kind === 'activity' ? [row.activity] : []));
  expect(activities).toMatchObject([
    { agentId: 'b', phase: 'waiting', reason: 'takeover' },
    { agentId: 'a', phase: 'waiting', reason: 'question' },
  ]);
});

describe('while a message is being sent, it stands there once', () => {
  // Where the sequence is known, it decides and not the clock. Sent after 4, the copy with
  // sequence 5 is newer and replaces the outbox row, though its time of 0 is before 10. Sent after
  // 5, that copy was there already, so both stand, though its time is 60.
  const sentAfter = (sequence: number) => ({ sentAfter: new Map([['Ahoy', sequence]]) });
  // Without a sequence the times decide: a copy at 11 is taken for the message made at 10, one at
  // 9 is not. A waiting message is matched only if `firstAttemptAt` says it has gone out before,
  // and a failed one keeps its row.
  test.each<[string, Partial<ChannelRowsInput>, Partial<OutboxMessage>, string[]]>([
    ['the channel has it already', { page: page([byMe('Ahoy', time(11))]) }, {}, ['mine']],
    [
      'the same was said before',
      { page: page([byMe('Ahoy', time(9))]) },
      {},
      ['mine', 'outbox:Ahoy'],
    ],
    [
      'the server’s clock is slow',
      { page: page([byMe('Ahoy', time(0))]), ...sentAfter(4) },
      {},
      ['mine'],
    ],
    [
      'the server’s clock is fast',
      { page: page([byMe('Ahoy', time(60))]), ...sentAfter(5) },
      {},
      ['mine', 'outbox:Ahoy'],
    ],
    [
      'its answer got lost, and it waits to go again',
      { page: page([byMe('Ahoy', time(11))]) },
      { state: 'waiting', firstAttemptAt: time(10) },
      ['mine'],
    ],
    [
      'another device has said the same meanwhile',
      { page: page([byMe('Ahoy', time(11))]) },
      { state: 'waiting' },
      ['mine', 'outbox:Ahoy'],
    ],
    [
      'it has failed',
      { page: page([byMe('Ahoy', time(11))]) },
      { state: 'failed' },
      ['mine', 'outbox:Ahoy'],
    ],
  ])('%s', (_, input, message, expected) => {
    expect(keysOf(input, [sent('Ahoy', message)])).toEqual(expected);
  });
});

test('what has not been sent outlives its channel', () => {
  // Neither the channel nor its page is known any more, and still the failed text has to be shown.
  const gone = { channel: undefined, page: undefined };
  expect(keysOf(gone, [sent('Ahoy', { state: 'failed' })])).toEqual(['outbox:Ahoy']);
});

// `agentIds` are the agents to choose from. The takeover of `x` comes first, but `x` isn't among
// them, so `b` is taken along with its tab. Without a takeover the lead `a` wins although `b`
// stands before it, and an empty list gives null even while `a` needs help.
test.each([
  [
    'whoever needs help there',
    ['a', 'b'],
    [takeoverOf('x'), takeoverOf('b')],
    { agentId: 'b', tabId: 'tab' },
  ],
  ['else the lead', ['b', 'a'], [], { agentId: 'a' }],
  ['else the first member that is there', ['b'], [], { agentId: 'b' }],
  ['nobody without members', [], [takeoverOf('a')], null],
])('the browser is that of %s', (_, agentIds, takeovers, expected) => {
  expect(channelBrowserTarget({ channel, agentIds, takeovers })).toEqual(expected);
});
