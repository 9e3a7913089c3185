/*
 * Checks how members that an older version drops are copied back from the raw wire value into a
 * decoded conversation. Each merge gathers its member from the wire messages by id and puts it on
 * the decoded messages with that id. The tests cover which source wins, what is left out, when the
 * input itself comes back and when a malformed member throws.
 */
import { expect, test } from 'vitest';
import {
  withConversationPlans,
  withConversationSenders,
  withExchangeExpectsReply,
} from './conversation-merges';

const planOf = (text: string) => ({
  explanation: null,
  steps: [{ id: '0', text, status: 'pending' }],
});
const senderMember = { id: 'm1', name: 'Ada' };

// What an older version keeps of the messages below.
const decoded = {
  messages: [{ id: 'one', exchange: { direction: 'incoming' } }, { id: 'two' }],
  references: { one: { id: 'one' } },
};

test('a reference wins over the message with its id', () => {
  // The merge reads the messages first and the references after them, so 'new' replaces 'old'
  // under the id 'one' and then lands in both places.
  const wire = {
    messages: [{ id: 'one', plan: planOf('old') }],
    references: { one: { id: 'one', plan: planOf('new') } },
  };
  expect(withConversationPlans(decoded, wire)).toEqual({
    messages: [{ ...decoded.messages[0], plan: planOf('new') }, { id: 'two' }],
    references: { one: { id: 'one', plan: planOf('new') } },
  });
});

test('a sender comes back with id and name only', () => {
  const wire = {
    messages: [{ id: 'two', senderMember: { ...senderMember, email: 'a@b.example' } }],
  };
  const merged = withConversationSenders(decoded, wire);
  expect(merged.messages[1]).toEqual({ id: 'two', senderMember });
  // A message with nothing to restore keeps its identity, not just its content.
  expect(merged.messages[0]).toBe(decoded.messages[0]);
});

test('a reply mark needs an exchange to stand in', () => {
  const exchange = { expectsReply: true };
  const wire = {
    messages: [
      { id: 'one', exchange },
      { id: 'two', exchange },
    ],
  };
  // Only 'one' in the messages has an exchange to take the mark; 'two' and the reference 'one'
  // stay without it.
  expect(withExchangeExpectsReply(decoded, wire)).toEqual({
    ...decoded,
    messages: [
      { id: 'one', exchange: { direction: 'incoming', expectsReply: true } },
      { id: 'two' },
    ],
  });
});

test('nothing to restore gives the value itself', () => {
  const wire = { messages: [{ id: 'one' }, null], references: [] };
  for (const merge of [withConversationPlans, withConversationSenders, withExchangeExpectsReply]) {
    expect(merge(decoded, wire)).toBe(decoded);
    expect(merge(null, wire)).toBeNull();
  }
});

test.each([
  [withConversationPlans, { plan: {} }, 'Invalid conversation plan.'],
  [withConversationSenders, { senderMember: null }, 'Invalid conversation sender.'],
  [withExchangeExpectsReply, { exchange: { expectsReply: 'yes' } }, 'Invalid exchange reply mark.'],
])('%o refuses a malformed member, even without an id', (merge, message, error) => {
  // The member is read before the id is looked at, so these messages throw although nothing could
  // be restored from them.
  expect(() => merge(decoded, { messages: [message] })).toThrow(error);
});
