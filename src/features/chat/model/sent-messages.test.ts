/*
 * Checks that a message the user sends keeps one place and one id in the chat while its server
 * copy, its queue entry and its answer arrive in varying order. EVENTS describes each happening as
 * a change to a chat, and tryAll walks through every order that the events allow. The tests after
 * it pick out single situations: a chat opened late, a busy agent, a failed message, an uncertain
 * copy. Each look takes what the look before it remembered, so the order of looks matters as much
 * as the chat itself.
 */
import { expect, test } from 'vitest';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import type { ChatMessageRow } from '#/features/message-content/model/chat-rows';
import { createOutboxMessage } from '#/features/outbox/model/outbox-messages';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import { outboxChatMessage } from './outbox-row';
import {
  NO_SENT_MESSAGES,
  type SentMessages,
  type SentMessagesInput,
  showSentMessages,
} from './sent-messages';

const NOW = '2026-03-01T08:00:00.000Z';
/**
 * An hour before, far more than the minute by which the clocks of phone and server may differ.
 */
const EARLIER = '2026-03-01T07:00:00.000Z';

const row = (id: string, body: string, author: 'user' | 'agent', createdAt = NOW) =>
  ({ kind: 'message', id, author, body, streaming: false, createdAt }) satisfies ChatMessageRow;

/**
 * The id "c" comes back as "outbox:c" in the expected rows. The text is the same as that of the
 * copy and of an older message, so that text alone can't tell them apart.
 */
const message = createOutboxMessage(
  'c',
  { kind: 'agent', serverId: 'studio', agentId: 'mira' },
  { text: 'Yes', replyToMessageId: null, files: [] },
  NOW,
);

type Chat = Omit<SentMessagesInput, 'rowOf' | 'messages'> & { message: OutboxMessage | null };

/**
 * Has the id of the server's copy, "copy", which is also the messageId in the server's answer.
 * That ties queue, row and outbox message together.
 */
const delivery = (status: QueueDelivery['status']) =>
  ({
    id: 'copy',
    status,
    sender: { kind: 'user' },
    text: 'Yes',
    attachments: [] as QueueDelivery['attachments'],
    createdAt: NOW,
  }) as QueueDelivery;

const start: Chat = {
  rows: [row('question', 'Shall I?', 'agent', EARLIER)],
  hasLatest: true,
  message,
  storing: new Set(),
  isAnswerLate: false,
  deliveries: [],
  resting: new Set(),
  isBusy: false,
  isOnline: true,
};

const sending = { storing: new Set(['c']), isAnswerLate: false };
/**
 * Stays null once the outbox has forgotten the message, so a later event can't bring it back.
 */
const sent = (chat: Chat, changes: Partial<OutboxMessage>) => ({
  message: chat.message && { ...chat.message, ...changes },
});

type Event = {
  after?: string[];
  /** Whether the outbox may forget the message. */
  isConfirmed?: true;
  /**
   * Gives just the fields that change; the caller spreads them over the chat.
   */
  happen(chat: Chat): Partial<Chat>;
};

/** What can happen to a message, each once, and what must have happened before. */
const EVENTS: Record<string, Event> = {
  'it leaves': {
    // Sets the time of the first attempt, which the later events leave as it is.
    happen: (chat) => ({ ...sending, ...sent(chat, { firstAttemptAt: NOW, state: 'sending' }) }),
  },
  'its copy comes': {
    after: ['it leaves'],
    // Comes under the server's own id and at the end, after all rows there are.
    happen: ({ rows }) => ({ rows: [...rows, row('copy', 'Yes', 'user')] }),
  },
  'the reply comes': {
    after: ['its copy comes'],
    happen: ({ rows }) => ({ rows: [...rows, row('reply', 'Done.', 'agent')] }),
  },
  'its turn begins': { after: ['it leaves'], happen: () => ({ isBusy: true }) },
  'the queue has it': {
    after: ['it leaves'],
    happen: () => ({ deliveries: [delivery('queued')] }),
  },
  'the queue has let it go': {
    after: ['the queue has it'],
    // Replaces the queued entry: the delivery is still listed, but runs now.
    happen: () => ({ deliveries: [delivery('running')] }),
  },
  'an older page comes': {
    // Same words and same author as the copy, but older and put in front. Whoever went by the text
    // alone would take it for the copy.
    happen: ({ rows }) => ({ rows: [row('old', 'Yes', 'user', EARLIER), ...rows] }),
  },
  'the connection breaks': {
    after: ['it leaves'],
    // Nothing is being stored any more, yet the server may have the message: its copy can still
    // come after this.
    happen: (chat) => ({ storing: new Set(), ...sent(chat, { state: 'waiting' }) }),
  },
  'it leaves again': {
    after: ['the connection breaks'],
    happen: (chat) => ({ ...sending, ...sent(chat, { state: 'sending' }) }),
  },
  'the server answers': {
    after: ['it leaves again'],
    // Comes after the second attempt only, so in tryAll the first attempt's answer is always lost.
    happen: (chat) => ({ storing: new Set(), ...sent(chat, { state: 'sent', messageId: 'copy' }) }),
  },
  'the outbox forgets it': { isConfirmed: true, happen: () => ({ message: null }) },
};

function look(remembered: SentMessages, { message, ...chat }: Chat) {
  return showSentMessages(remembered, {
    ...chat,
    messages: message ? [message] : [],
    rowOf: (one) => outboxChatMessage(one, () => null),
  });
}

/** Goes on in each possible way, and looks at the chat after each event. Gives how often it looked. */
function tryAll(chat: Chat, remembered: SentMessages, happened: readonly string[]): number {
  // All branches below go on from this one result, so showSentMessages must not change what it was
  // given to remember.
  const shown = look(remembered, chat);
  // The copy's own id is missing here on purpose: with old, question, copy and reply in the chat,
  // the rows must read old, question, outbox:c, reply. This holds even after the outbox has
  // forgotten the message.
  const expected = ['old', 'question', 'outbox:c', 'reply'].filter(
    (id) => id === 'outbox:c' || chat.rows.some((one) => one.id === id),
  );
  // On failure, the path of events that led here is told.
  expect(
    shown.rows.map(({ id }) => id),
    happened.join(', '),
  ).toEqual(expected);
  let looks = 1;
  for (const [name, { after = [], isConfirmed, happen }] of Object.entries(EVENTS)) {
    // An event happens once on a path, after those it needs. The outbox may forget the message
    // only when the last look has confirmed it.
    const isPossible =
      !happened.includes(name) &&
      after.every((other) => happened.includes(other)) &&
      (!isConfirmed || shown.confirmed.length > 0);
    if (!isPossible) continue;
    looks += tryAll({ ...chat, ...happen(chat) }, shown.remembered, [...happened, name]);
  }
  return looks;
}

test('a message stands there once, under one id and before its reply, in whatever order things happen', () => {
  // Guards the walk itself: if a wrong condition made most events impossible, the few looks left
  // could all pass.
  expect(tryAll(start, NO_SENT_MESSAGES, [])).toBeGreaterThan(1000);
});

test.each<[string, Partial<Chat>, string[]]>([
  [
    'a chat that is opened later knows the copy by its time',
    {
      rows: [row('old', 'Yes', 'user', EARLIER), row('copy', 'Yes', 'user')],
      message: { ...message, firstAttemptAt: NOW },
    },
    ['old', 'outbox:c'],
  ],
  [
    'another member who says the same says it too',
    {
      rows: [{ ...row('other', 'Yes', 'user'), sender: { id: 'eva', name: 'Eva' } }],
      message: { ...message, firstAttemptAt: NOW },
    },
    ['other', 'outbox:c'],
  ],
  [
    'an older part of the chat hides nothing',
    {
      rows: [row('old', 'Yes', 'user', EARLIER)],
      hasLatest: false,
      message: { ...message, firstAttemptAt: NOW },
      ...sending,
    },
    ['old', 'outbox:c'],
  ],
])('%s', (_, changes, expected) => {
  // A first look at a chat whose message has already left: nothing is remembered from before.
  const { rows } = look(NO_SENT_MESSAGES, { ...start, ...changes });
  expect(rows.map(({ id }) => id)).toEqual(expected);
});

test.each([
  ['answers first', ['the server answers', 'the queue has it']],
  ['tells of its queue first', ['the queue has it', 'the server answers']],
])('a message to an agent at work waits once, also when its server %s', (_, events) => {
  // The events are applied directly, so their "after" conditions don't count here.
  let chat: Chat = { ...start, isBusy: true };
  let { remembered } = look(NO_SENT_MESSAGES, chat);
  const seen = ['it leaves', ...events].map((event) => {
    chat = { ...chat, ...EVENTS[event]?.happen(chat) };
    const shown = look(remembered, chat);
    remembered = shown.remembered;
    // The only row is the question. The message must be either in the queue or on its way into it:
    // a sum of 2 would count it twice, and 0 would lose it.
    return [shown.rows.length, shown.inQueue.size + (shown.enqueuing ? 1 : 0)];
  });
  expect(seen).toEqual([
    [1, 1],
    [1, 1],
    [1, 1],
  ]);
});

test('the next message to an agent at work stays in sight until the queue has the first one', () => {
  // The server has this one, but no delivery tells of it yet. It takes the one place for a message
  // on its way into the queue, so the next must stand in the chat.
  const first = { ...message, firstAttemptAt: NOW, state: 'sent', messageId: 'copy' } as const;
  const next = {
    ...message,
    clientMessageId: 'next',
    firstAttemptAt: NOW,
    state: 'sending',
  } as const;
  const { rows, enqueuing } = showSentMessages(NO_SENT_MESSAGES, {
    ...start,
    isBusy: true,
    messages: [first, next],
    rowOf: (one) => outboxChatMessage(one, () => null),
  });
  expect([rows.map(({ id }) => id), enqueuing]).toEqual([['question', 'outbox:next'], first]);
});

test('a message waits, too, when somebody else has given the idle agent work first', () => {
  const events = ['it leaves', 'the queue has it', 'it leaves again', 'the server answers'];
  let chat = start;
  let { remembered } = look(NO_SENT_MESSAGES, chat);
  for (const event of events) {
    chat = { ...chat, ...EVENTS[event]?.happen(chat) };
    remembered = look(remembered, chat).remembered;
  }
  // The same chat is looked at twice, with and without the copy among the resting ones. Without
  // it, the message stays in the chat and doesn't count as queued. With it, the message leaves the
  // chat, counts as waiting and is confirmed.
  const after = [new Set<string>(), new Set(['copy'])].map((resting) => {
    const shown = look(remembered, { ...chat, isBusy: true, resting });
    return [shown.rows.at(-1)?.id, shown.inQueue.size, shown.confirmed.length];
  });
  expect(after).toEqual([
    ['outbox:c', 0, 0],
    ['question', 1, 1],
  ]);
});

test('what a routine has sent counts as waiting, and stands in the chat too', () => {
  const sender = { kind: 'routine' } as QueueDelivery['sender'];
  // The agent is the author, so this row is no copy of a user's message and is not hidden while
  // its delivery is queued.
  const rows = [...start.rows, row('copy', 'Yes', 'agent')];
  const deliveries = [{ ...delivery('queued'), sender }];
  const shown = look(NO_SENT_MESSAGES, { ...start, message: null, rows, deliveries });
  expect(shown.rows.map(({ id }) => id)).toEqual(['question', 'copy']);
  expect([...shown.inQueue]).toEqual(['copy']);
});

test.each<[string, OutboxMessage['state'], Partial<Chat>]>([
  ['has failed', 'failed', {}],
  ['has failed, and may be in the queue', 'failed', { deliveries: [delivery('queued')] }],
  ['waits for its server', 'waiting', { isOnline: false }],
])('a message to an agent at work stands in the chat when it %s', (_, state, changes) => {
  const busy = { ...start, isBusy: true };
  const left = { ...busy, ...EVENTS['it leaves']?.happen(busy) };
  // Two looks, before and after the message leaves, so that what is remembered has seen it go to a
  // busy agent.
  const { remembered } = look(look(NO_SENT_MESSAGES, busy).remembered, left);
  // The case's own changes come last and win over the rest.
  const held = { ...left, storing: new Set<string>(), ...sent(left, { state }), ...changes };
  const { rows, enqueuing } = look(remembered, held);
  expect([rows.at(-1)?.id, enqueuing]).toEqual(['outbox:c', null]);
});

test('a new message that may be the copy waits for the answer, but not for long', () => {
  const { remembered } = look(NO_SENT_MESSAGES, start);
  const left = { ...start, ...EVENTS['it leaves']?.happen(start) };
  // The body differs from the text that was sent by its asterisks, so it may be the copy, but
  // needn't be.
  const rows = [...start.rows, row('copy', '**Yes**', 'user')];
  // The new row is held back while the answer may still settle it. Once the answer is late, it
  // shows as a message of its own: two rows, two rows, then three.
  const shown = [left, { ...left, rows }, { ...left, rows, isAnswerLate: true }].map((chat) =>
    look(look(remembered, left).remembered, chat).rows.map(({ id }) => id),
  );
  expect(shown).toEqual([
    ['question', 'outbox:c'],
    ['question', 'outbox:c'],
    ['question', 'copy', 'outbox:c'],
  ]);
});
