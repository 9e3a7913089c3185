/*
 * Checks which rows a chat yields for the agents it has asked. Each case goes through
 * `exchangeMessages` first and then `awaitingReplies`, as one line of text per row, so that order,
 * state, wait and preview are compared at once.
 */
import { expect, test } from 'vitest';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { QueueDelivery, QueueDeliveryStatus } from '#/contracts/conversation/queue-deliveries';
import { awaitingReplies, exchangeMessages } from './awaiting-replies';

const user = { id: 'u', author: 'user', text: '' } as ConversationMessage;

/**
 * One request to several agents; the order of the keys is the order of its deliveries, and so of
 * the rows before waits are moved up.
 */
function asks(messageId: string, asked: Record<string, QueueDeliveryStatus>): ConversationMessage {
  const deliveries = Object.entries(asked).map(([recipientAgentId, status]) => ({
    id: `${messageId}-${recipientAgentId}`,
    recipientAgentId,
    status,
    position: null,
    error: null,
  }));
  const exchange = { direction: 'outgoing', messageId, deliveries };
  return { id: messageId, author: 'assistant', text: '', exchange } as ConversationMessage;
}

/**
 * The default `ask` is the id of the requests in the table, which is what ties a reply to its
 * question. Another id makes it a reply to something the chat no longer holds.
 */
const reply = (id: string, agentId: string, text: string, replyToMessageId = 'ask') =>
  ({
    id,
    sender: { kind: 'agent', agentId },
    text,
    attachments: [{ name: 'gull.png' }],
    replyToMessageId,
  }) as QueueDelivery;

/**
 * Bruno's wait puts his row first, although Priya is asked before him.
 */
const question = new Map([['bruno', { reason: 'question', detail: null } as const]]);

test.each<[string, ConversationMessage[], QueueDelivery[], string[]]>([
  [
    'one has answered, one needs the user first',
    [asks('ask', { priya: 'completed', bruno: 'running', sana: 'queued' })],
    [reply('r', 'priya', 'Result: Sent the file\nEvidence: log')],
    ['bruno working question', 'priya replied: Sent the file', 'sana asked'],
  ],
  ['one who is done has nothing to say', [asks('ask', { priya: 'completed' })], [], []],
  ['what failed before the user went on', [asks('ask', { priya: 'failed' }), user], [], []],
  [
    'what failed since does not wait for anybody',
    [user, asks('ask', { bruno: 'interrupted' })],
    [],
    ['bruno failed'],
  ],
  [
    'an answer to a forgotten question, without words',
    [],
    [reply('r', 'priya', ' ', 'long ago')],
    ['priya replied: gull.png'],
  ],
])('%s', (_, messages, replies, expected) => {
  // Five messages without an exchange go in front; they must not change the outcome.
  const long = [...Array(5).fill({ id: 'x', author: 'assistant' }), ...messages];
  const rows = awaitingReplies(exchangeMessages(long, []), replies, question);
  const shown = rows.map(
    ({ agentId, state, wait, preview }) =>
      `${agentId} ${state}${wait ? ` ${wait.reason}` : ''}${preview ? `: ${preview}` : ''}`,
  );
  expect(shown).toEqual(expected);
});
