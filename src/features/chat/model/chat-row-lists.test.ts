/*
 * Checks how a chat's rows are merged with the outbox, given failure reasons, grouped and found by
 * message id. Many checks use toBe instead of toEqual: a row whose inputs are the same must come
 * back as the same object, even when the arrays around it are new.
 */
import { describe, expect, test } from 'vitest';
import type { QueueDelivery } from '#/contracts/conversation/queue-deliveries';
import type { ChatExchangeRow, ChatMessageRow } from '#/features/message-content/model/chat-rows';
import {
  chatRowIndex,
  groupExchangeMarkers,
  presentChatMessages,
  withFailureReasons,
} from './chat-row-lists';
import type { ChatOutboxEntry } from './chat-types';

const row = (id: string, members: Partial<ChatMessageRow> = {}): ChatMessageRow => ({
  kind: 'message',
  id,
  author: 'user',
  body: id,
  streaming: false,
  ...members,
});

const exchangeRow = (id: string, standalone = false): ChatExchangeRow => ({
  kind: 'exchange',
  id: `exchange:${id}`,
  standalone,
  exchange: {
    direction: 'outgoing',
    messageId: id,
    senderAgentId: 'a',
    recipientAgentIds: ['b'],
    replyToMessageId: null,
    deliveries: [],
  },
});

describe('a message that the user sent', () => {
  const first = row('first');
  const copy = row('host-1');
  const sent = row('outbox:1');
  // The defaults describe a message that the server has not accepted yet; each case overrides what
  // differs.
  const present = (rows: ChatMessageRow[], entry: Partial<ChatOutboxEntry>) =>
    presentChatMessages(
      rows,
      [{ message: sent, baseline: null, serverId: null, ...entry }],
      new Map(),
    );

  // With a baseline of 'first' and no server id, 'host-1' is filtered out because it may be the
  // copy. Once the id is known, the sent row replaces the copy at its own place, here 0, or waits
  // at the end until the copy arrives.
  test.each<[string, ChatMessageRow[], Partial<ChatOutboxEntry>, ChatMessageRow[]]>([
    ['waits at the end', [first], {}, [first, sent]],
    [
      'hides what could be its copy',
      [first, copy],
      { baseline: new Set(['first']) },
      [first, sent],
    ],
    ['takes the place of its copy', [copy, first], { serverId: 'host-1' }, [sent, first]],
    ['stays until the copy is there', [first], { serverId: 'host-1' }, [first, sent]],
  ])('%s', (_, rows, entry, expected) => {
    expect(present(rows, entry)).toEqual(expected);
  });

  test('keeps its key when the outbox has let go of it', () => {
    const aliases = new Map([['host-1', 'outbox:1']]);
    const [shown] = presentChatMessages([copy], [], aliases);
    expect(shown).toEqual({ ...copy, id: 'outbox:1' });
    // The second call gets a new array, but the same row and alias, so the renamed copy is reused.
    expect(presentChatMessages([copy], [], aliases)[0]).toBe(shown);
  });
});

test('a failed message says why, in the same row each time', () => {
  const failed = row('a', { status: 'failed' });
  const delivery = { id: 'a', status: 'failed', error: 'No space.' } as QueueDelivery;
  const rows = [failed, row('b')];
  const [told, other] = withFailureReasons(rows, [delivery]);
  expect(told).toEqual({ ...failed, failureReason: 'No space.' });
  expect(other).toBe(rows[1]);
  // The delivery is a new object, yet the copy depends only on the row and the text of the reason.
  expect(withFailureReasons(rows, [{ ...delivery }])[0]).toBe(told);
  // Without any reason the input array itself comes back.
  expect(withFailureReasons(rows, [])).toBe(rows);
});

test('exchanges in a row make a group, which is found by each of its messages', () => {
  const [a, b, c, withFiles] = [
    exchangeRow('a'),
    exchangeRow('b'),
    exchangeRow('c'),
    exchangeRow('d', true),
  ];
  // 'a' and 'b' form a run that 'e' ends. 'c' is alone because a standalone exchange ends a run
  // too, and a run of one stays a plain exchange.
  const rows = [a, b, row('e'), c, withFiles];
  const grouped = groupExchangeMarkers(rows);
  expect(grouped.map(({ kind, id }) => `${kind} ${id}`)).toEqual([
    'exchange-group exchange:a',
    'message e',
    'exchange exchange:c',
    'exchange exchange:d',
  ]);
  expect(groupExchangeMarkers([...rows])[0]).toBe(grouped[0]);
  // The group starts with the same row, but a third exchange must make a new one.
  expect(groupExchangeMarkers([a, b, c])[0]).not.toBe(grouped[0]);
  // 'b' has no row of its own now; it is found as 'exchange:b' inside the group at 0.
  expect(chatRowIndex(grouped, 'b')).toBe(0);
  expect(chatRowIndex([{ kind: 'context-reset', id: 'context-reset:x' }], 'x')).toBe(0);
  expect(chatRowIndex(grouped, 'thought')).toBe(-1);
});
