/*
 * Checks how answers about conversations are decoded: which members survive, which error a faulty
 * answer gives, and which delivery id belongs to an agent. One valid page serves as the base, and
 * each faulty case overrides some of its members.
 */
import { expect, test } from 'vitest';
import { sampleMessage } from '#/contracts/conversation/testing/sample-events';
import {
  conversationMessageId,
  decodeConversationPage,
  decodeConversationSearchPage,
} from './conversation-pages';

/**
 * The computed key makes `__proto__` an own member, and the trip through JSON keeps it one.
 * Written as a plain key in a literal, it would set the prototype instead.
 */
const page = {
  agentId: 'mira',
  threadId: null,
  activeTurnId: null,
  revision: 0,
  messages: [sampleMessage],
  pageInfo: { hasOlder: true, olderCursor: 'c1' },
  references: JSON.parse(JSON.stringify({ ['__proto__']: sampleMessage })),
};

test('a page keeps what the app reads, under any id', () => {
  const decoded = decodeConversationPage({ ...page, readState: null, extra: 1 });
  expect(decoded).toStrictEqual(page);
  expect(Object.keys(decoded.references)).toEqual(['__proto__']);
});

const noCursor = { hasOlder: true, olderCursor: '' };

// Rows with two faults fix the order of the checks: `messages` that are no list are reported
// before the missing page info, and so is a faulty message within a list.
test.each([
  ['conversation', { revision: 1.5 }],
  ['conversation', { messages: {}, pageInfo: null }],
  ['conversation message', { messages: [sampleMessage, {}], pageInfo: null }],
  ['conversation message', { references: { 'message-0': {} } }],
  ['conversation page', { pageInfo: noCursor }],
  ['conversation page', { references: null }],
])('an invalid %s: %j', (what, members) => {
  expect(() => decodeConversationPage({ ...page, ...members })).toThrow(
    new Error(`The server returned an invalid ${what}.`),
  );
});

test('search results name their agent', () => {
  const results = [{ agentId: 'mira', message: sampleMessage }];
  const found = { results, total: 1, nextCursor: null };
  expect(decodeConversationSearchPage({ ...found, extra: 1 })).toStrictEqual(found);
  expect(() => decodeConversationSearchPage({ ...found, results: [{}] })).toThrow(
    'The server returned invalid search results.',
  );
});

// The agent asked for is second in the list, so taking the first delivery would give d0 and fail.
test('a message to several agents has an id with each', () => {
  const delivery = { status: 'queued', position: 1 } as const;
  const deliveries = ['nora', 'mira'].map((recipientAgentId, index) => ({
    ...delivery,
    id: `d${index}`,
    recipientAgentId,
  }));
  const receipt = { messageId: 'm1', deliveries };
  expect(conversationMessageId(receipt, 'mira')).toBe('d1');
  expect(() => conversationMessageId(receipt, 'ada')).toThrow(
    'The host returned no delivery for this agent.',
  );
});
