/*
 * Checks how a spoken message finds the turn that answers it, and what is told of the answer
 * meanwhile. The first cases ask `liveReplyTurn` directly; the others run `traceSpoken` before
 * `replyNews`, because the turn id and the server's message id reach the news only by tracing. The
 * objects are partial and cast, so a field newly read by the code is undefined here.
 */
import { expect, test } from 'vitest';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import type { OutboxMessage } from '#/features/outbox/model/outbox-types';
import { liveReplyTurn, replyNews, spokenMessage, traceSpoken } from './live-reply';

const said = (more: Partial<ConversationMessage> = {}) =>
  ({ id: 'said', author: 'user', text: 'Hello', ...more }) as ConversationMessage;
/**
 * Its turn is not 'own', so a case shows whether the turn was known or merely taken from the next
 * answer.
 */
const answer = { id: 'answer', author: 'assistant', turnId: 'later' } as ConversationMessage;
const delivery = (more: Partial<QueueDelivery>) =>
  ({ messageId: 'said', ...more }) as QueueDelivery;

// The message is asked first, then its delivery, then the next answer. A delivery with a null turn
// settles it, though an answer follows; with no delivery, the answer behind 'said' gives 'later'.
test.each([
  ['the message knows its turn', [said({ turnId: 'own' }), answer], [], 'own'],
  ['its delivery knows the turn', [answer], [delivery({ turnId: 'own' })], 'own'],
  ['it waits behind the turn that runs', [said(), answer], [delivery({ turnId: null })], null],
  ['an old server tells no turn', [answer, said(), answer], [], 'later'],
  [
    'it is known to wait before the queue is',
    [said({ delivery: { id: 'd', status: 'queued', position: 1 } }), answer],
    [],
    null,
  ],
  ['it has not come yet', [answer], [], null],
])('%s', (_, messages, deliveries, turnId) => {
  expect(liveReplyTurn(messages, deliveries, 'said')).toBe(turnId);
});

const kept = (more: Partial<OutboxMessage>) =>
  ({
    clientMessageId: 'c',
    messageId: null,
    text: 'Hello',
    state: 'sending',
    ...more,
  }) as OutboxMessage;

test.each([
  ['on its way', [kept({})], [], 'awaited'],
  ['taken back by the user', [], [], 'over'],
  ['stopped by the user', [kept({ stopped: true })], [], 'unsent'],
  [
    'refused by the agent',
    [kept({ messageId: 'said', state: 'sent' })],
    [delivery({ turnId: null, status: 'failed' })],
    'over',
  ],
])('a message that is %s', (_, outboxMessages, deliveries, kind) => {
  const conversation = { messages: [], activeTurnId: null };
  const before = { conversation, deliveries: [], outboxMessages: [kept({})] };
  const chat = { conversation, deliveries, outboxMessages };
  // Traced twice, as a message missing from the outbox counts as taken back only if it was seen
  // there before. Without the first pass, the empty outbox would give 'awaited'.
  const spoken = traceSpoken(traceSpoken(spokenMessage(kept({})), before), chat);
  expect(replyNews(spoken, chat).kind).toBe(kind);
});

test('a turn that has failed is over at once', () => {
  // Without the status 'failed', a turn that has ended with no answer would be 'silent'.
  const messages = [said({ turnId: 'own', status: 'failed' })];
  const chat = {
    conversation: { messages, activeTurnId: null },
    deliveries: [],
    outboxMessages: [kept({ messageId: 'said', state: 'sent' })],
  };
  expect(replyNews(traceSpoken(spokenMessage(kept({})), chat), chat).kind).toBe('over');
});

test('what the agent writes to another agent is not read aloud as its answer', () => {
  const wrote = (id: string, more = {}) =>
    ({
      ...answer,
      id,
      turnId: 'own',
      text: id,
      status: 'completed',
      ...more,
    }) as ConversationMessage;
  const newsOf = (messages: ConversationMessage[]) => {
    // The turn still runs, so no answer for the user means 'awaited', not 'silent'.
    const chat = {
      conversation: { messages: [said({ turnId: 'own' }), ...messages], activeTurnId: 'own' },
      deliveries: [],
      outboxMessages: [kept({ messageId: 'said', state: 'sent' })],
    };
    return replyNews(traceSpoken(spokenMessage(kept({})), chat), chat);
  };
  const toOthers = wrote('to-otto', { exchange: { direction: 'outgoing' } });
  expect(newsOf([toOthers]).kind).toBe('awaited');
  expect(newsOf([wrote('to-user'), toOthers])).toMatchObject({ kind: 'answer', id: 'to-user' });
});
