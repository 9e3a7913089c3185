/*
 * Checks that a row's props change only when something about that row changes, since that decides
 * what is drawn again. One list is set up with a reply to an aliased message, a reply to a message
 * outside the list and a turn summary. Its context serves as the earlier state, from which each
 * test derives a later one.
 */
import { expect, test } from 'vitest';
import { shallow } from 'zustand/shallow';
import type { ChatMessageRow, ChatRowItem } from '#/features/message-content/model/chat-rows';
import { type ChatRowSource, chatRowContext, chatRowProps } from './chat-row-context';
import type { ChatRowShared, ChatUploadProgress } from './chat-types';

const row = (id: string, members: Partial<ChatMessageRow> = {}): ChatMessageRow => ({
  kind: 'message',
  id,
  author: 'agent',
  body: id,
  streaming: false,
  ...members,
});

const thinking: ChatRowItem = { kind: 'thinking', id: 'thinking:t', steps: [] };
const messages = [
  row('outbox:1', { author: 'user' }),
  thinking,
  row('a', { replyToMessageId: 'host-1' }),
  row('b', { replyToMessageId: 'far' }),
  row('c'),
];
const source: ChatRowSource = {
  messages,
  messageAliases: new Map([['host-1', 'outbox:1']]),
  referenceMessages: [row('far')],
  shared: {} as ChatRowShared,
  turnSummaries: new Map([['b', { turnId: 't', steps: 2, seconds: 1 }]]),
  // The summaries are used only when this is given; without it 'steps:b' would be missing from the
  // items.
  openTurn: () => {},
};
const before = chatRowContext(source);
const ids = ['outbox:1', 'a', 'b', 'c'];

/** The rows that are drawn again. */
function redrawn(change: Partial<ChatRowSource>): string[] {
  const after = chatRowContext({ ...source, ...change }, before);
  // Props are compared one by one by identity, so a row counts as redrawn even if just its gap
  // differs.
  return ids.filter((id) => !shallow(chatRowProps(before, id), chatRowProps(after, id)));
}

test('only what concerns a row draws it again', () => {
  const longer = messages.with(-1, row('c', { body: 'longer', streaming: true }));
  expect(redrawn({ messages: longer })).toEqual(['c']);
  // Each place shifts by one, but rows are looked up by id and the gap depends on the next row
  // alone.
  expect(redrawn({ messages: [row('new'), ...messages] }), 'in front').toEqual([]);
  // As the last row 'c' had a gap of 0; now a row follows it.
  expect(redrawn({ messages: [...messages, row('new')] }), 'the space below').toEqual(['c']);
  expect(redrawn({ upload: { messageId: 'outbox:1' } as ChatUploadProgress })).toEqual([
    'outbox:1',
  ]);
  expect(redrawn({ selectingMessageId: 'a' })).toEqual(['a']);
});

test('the list scrolls through the same items while texts grow', () => {
  const { shown } = before;
  expect(shown.items).toEqual(['outbox:1', 'a', 'steps:b', 'b', 'c']);
  const longer = messages.with(-1, row('c', { body: 'longer' }));
  expect(chatRowContext({ ...source, messages: longer }, before).shown.items).toBe(shown.items);
  // Thinking rows have no entry among the items, so one more must leave the very same array.
  const withThought = [...messages, { ...thinking, id: 'thinking:u' }];
  expect(chatRowContext({ ...source, messages: withThought }, before).shown.items).toBe(
    shown.items,
  );
});

test('a reply finds what it answers, sent from here or not loaded', () => {
  // 'a' answers 'host-1', which the alias leads to 'outbox:1'.
  expect(chatRowProps(before, 'a')?.source).toBe(messages[0]);
  expect(chatRowProps(before, 'b')?.source).toBe(source.referenceMessages[0]);
  expect(chatRowProps(before, 'gone')).toBeNull();
});

test('a question that nobody has answered is past once its turn has ended', () => {
  const question = { kind: 'question', id: 'q', turnId: 't' } as ChatRowItem;
  const isPast = (activeTurnId: string | null) =>
    chatRowProps(chatRowContext({ ...source, messages: [question], activeTurnId }), 'q')
      ?.isPastQuestion;
  // Only the turn that asked, 't', keeps the question open; another turn or none makes it past.
  expect([isPast('t'), isPast('u'), isPast(null)]).toEqual([false, true, true]);
});
