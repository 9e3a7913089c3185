/*
 * Exercises the guards for messages, snapshots and reactions, and the helpers that pick an answer
 * and build a sender. The guards are given a full sample, and `fieldPresence` tells which of its
 * fields may be absent or null. Tables then go through single values, such as the states of a
 * question prompt and texts that are or aren't one emoji. The last tests build small messages of
 * their own.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  type ConversationMessage,
  conversationMessageSender,
  isConversationMessage,
  isConversationSnapshot,
  isConversationWithReadState,
  latestTurnAnswer,
} from './conversation-messages';
import { isMessageReaction } from './message-reactions';
import { isAgentPromptQuestion } from './question-prompts';
import { sampleMessage, samplePage } from './testing/sample-events';

test('a full message passes, and each field may be absent or null as agreed', () => {
  // The expected list comes from the keys of the sample, less the five required ones. An optional
  // field added to the sample is therefore covered without a change here, while a new required one
  // has to be added to the filter.
  expect(fieldPresence(isConversationMessage, sampleMessage)).toEqual({
    accepted: true,
    mayBeAbsent: Object.keys(sampleMessage).filter(
      (key) => !['id', 'text', 'createdAt', 'author', 'status'].includes(key),
    ),
    mayBeNull: ['replyToMessageId', 'reaction'],
  });
  // The guard for an exchange isn't exported, so each variant is put into a full message and
  // judged through `isConversationMessage`.
  const { exchange, questionPrompt } = sampleMessage;
  expect(
    fieldPresence(
      (value) => isConversationMessage({ ...sampleMessage, exchange: value }),
      exchange,
    ),
  ).toEqual({ accepted: true, mayBeAbsent: ['expectsReply'], mayBeNull: ['replyToMessageId'] });
  expect(fieldPresence(isAgentPromptQuestion, questionPrompt.questions[0] ?? {})).toEqual({
    accepted: true,
    mayBeAbsent: ['multiSelect'],
    mayBeNull: ['options'],
  });
});

test('a snapshot counts no messages, and a read state is never null', () => {
  // 150 messages exceed the 100 allowed in a page, yet a snapshot accepts them.
  expect(isConversationSnapshot({ ...samplePage, messages: Array(150).fill(sampleMessage) })).toBe(
    true,
  );
  expect(isConversationWithReadState(samplePage)).toBe(true);
  // Leaving out `readState` is fine, but a key that is there has to hold a valid state.
  expect(isConversationWithReadState({ ...samplePage, readState: null })).toBe(false);
  // The sample is a page, so it has three members that a snapshot doesn't know. They show up as
  // absent or null at will because the guard ignores them, not because a page could do without
  // them.
  expect(fieldPresence(isConversationSnapshot, samplePage)).toMatchObject({
    mayBeAbsent: ['references', 'pageInfo', 'readState'],
    mayBeNull: ['threadId', 'activeTurnId', 'references', 'pageInfo', 'readState'],
  });
});

// Null means that the prompt is still open and has to be stated; undefined is refused although the
// key exists. An answered prompt needs `responses`, but a response may lack `answers`, as the
// secret one does.
test.each([
  ['open', null, true],
  ['absent', undefined, false],
  ['expired', { status: 'expired' }, true],
  ['closed', { status: 'closed' }, false],
  ['a secret answer', { status: 'answered', responses: { q: { status: 'answered' } } }, true],
  [
    'a number for an answer',
    { status: 'answered', responses: { q: { status: 'answered', answers: [1] } } },
    false,
  ],
  ['without responses', { status: 'answered' }, false],
])('the resolution of a question prompt: %s', (_, resolution, accepted) => {
  const questionPrompt = { requestId: 'r1', questions: [], resolution };
  expect(isConversationMessage({ ...sampleMessage, questionPrompt })).toBe(accepted);
});

// The rows include signs that take several code points: a flag of two letters, a family joined
// into one, a digit with U+FE0F. The same digit without U+FE0F is refused, and so are two emoji in
// a row.
test.each([
  ['👍', true],
  ['❤', true],
  ['❤️', true],
  ['©', true],
  ['#️⃣', true],
  ['1\uFE0F', true],
  ['🇨🇭', true],
  ['🇨', true],
  ['🏴󠁧󠁢󠁳󠁣󠁴󠁿', true],
  ['👩🏽‍❤️‍💋‍👨🏿', true],
  ['🏿', true],
  ['\u{1FAFF}', true],
  ['👍👍', false],
  ['👍a', false],
  ['7', false],
  ['', false],
])('%j as one emoji: %s', (text, accepted) => {
  expect(isMessageReaction(text)).toBe(accepted);
});

test('the latest answer of a turn', () => {
  // The id doubles as the text, so a message isn't blank unless a row makes it so.
  const message = (id: string, change: Partial<ConversationMessage>): ConversationMessage => ({
    id,
    text: id,
    createdAt: '',
    author: 'assistant',
    status: 'completed',
    turnId: 't1',
    ...change,
  });
  // The order matters. `second` has an item type but still counts as an answer, and it comes after
  // `first`. The four behind it each fail for a different reason: the item type, the blank text,
  // the author, the turn.
  const messages = [
    message('first', {}),
    message('second', { itemType: 'memory-changes' }),
    message('a plan', { itemType: 'plan' }),
    message('blank', { text: ' \n' }),
    message('of the user', { author: 'user' }),
    message('of another turn', { turnId: 't2' }),
  ];
  expect(latestTurnAnswer(messages, 't1')?.id).toBe('second');
  expect(latestTurnAnswer([], 't1')).toBeUndefined();
});

test('a sender built here has a name that fits', () => {
  // The name is cut from 200 to 120 characters, whereas an unusable id gives no sender at all.
  expect(conversationMessageSender('m1', 'x'.repeat(200))).toEqual({
    id: 'm1',
    name: 'x'.repeat(120),
  });
  expect(conversationMessageSender('', 'Kim')).toBeUndefined();
});
