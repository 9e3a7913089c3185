/*
 * Feeds numbered pages to a conversation store and checks the window that comes out: what is
 * joined, replaced, cut back or kept. A range such as 51 to 100 shows which part of the chat a
 * page covers, and its cursor is named after its first message. An older page has to be given with
 * the cursor that the window holds at that moment, or it is not joined. Where redraws matter, the
 * checks go by object identity and not by content alone.
 */
import { expect, test, vi } from 'vitest';
import type {
  ConversationMessage,
  ConversationPage,
} from '#/contracts/conversation/conversation-messages';
import { sampleMessage } from '#/contracts/conversation/testing/sample-events';
import { pause, ScriptedAnswers } from '../../testing/scripted-answers';
import { MobileConversationStore } from './conversation-store';

/**
 * Each call makes a new object with a nested prompt, so two messages of the same number are equal
 * but not identical. Only so can a test tell a kept message from a copy.
 */
const message = (number: number): ConversationMessage => ({
  id: `message-${number}`,
  text: 'Hello',
  createdAt: '2026-03-01T08:00:00.000Z',
  author: 'user',
  status: 'completed',
  questionPrompt: { requestId: number, questions: [], resolution: null },
});

/** The messages from the first number to the last one, each a new object, as from the wire. */
const page = (first: number, last: number): ConversationPage => ({
  agentId: 'mira',
  threadId: 'main',
  activeTurnId: null,
  revision: 1,
  messages: Array.from({ length: last - first + 1 }, (_, index) => message(first + index)),
  references: { 'message-0': message(0) },
  pageInfo: { hasOlder: true, olderCursor: `before-${first}` },
});

const newStore = (persist?: () => void) => new MobileConversationStore(() => () => {}, persist);

test('neither a page without news nor older messages in front redraw a message', () => {
  const persist = vi.fn();
  const store = newStore(persist);
  const redraw = vi.fn();
  store.subscribe('mira', redraw);
  store.applyPage(page(51, 100));
  const before = store.get('mira');

  // The same content in new objects must leave the window the very same object. The one redraw and
  // the one write that are counted stem from the first page.
  store.applyPage(page(51, 100));
  expect(store.get('mira')).toBe(before);
  expect([redraw, persist].map(({ mock }) => mock.calls.length)).toEqual([1, 1]);

  // Fifty messages go in front, then the page from 51 to 101 joins at place 50 and adds a single
  // message, which makes 101.
  store.applyPage(page(1, 50), 'before-51');
  store.applyPage({ ...page(51, 101), revision: 2 });
  const after = store.get('mira');
  expect(after?.messages).toHaveLength(101);
  // Message 51 has moved from place 0 to place 50, so places 50 to 99 are compared with the former
  // 0 to 49.
  expect(after?.messages.slice(50, 100).every((each, i) => each === before?.messages[i])).toBe(
    true,
  );
});

test('a first message that was deleted on the server goes', () => {
  const store = newStore();
  // With nothing older on the server, the page counts as the whole conversation and replaces the
  // window from place 0. Were hasOlder true, message 1 would stay in front of the overlap.
  const pageInfo = { hasOlder: false, olderCursor: null };
  store.applyPage({ ...page(1, 3), pageInfo });
  store.applyPage({ ...page(2, 3), pageInfo, revision: 2 });
  expect(store.get('mira')?.messages).toEqual(page(2, 3).messages);
});

test('a message that the server names twice shows once, as it was told last', () => {
  const store = newStore();
  // A Map keeps the place of a key's first entry but the value of its last, so message 1 stays in
  // front with its later text.
  const messages = [message(1), message(2), { ...message(1), text: 'Hello again' }];
  store.applyPage({ ...page(1, 2), messages });
  expect(store.get('mira')?.messages.map(({ text }) => text)).toEqual(['Hello again', 'Hello']);
});

test('a chat that nobody looks at any more is cut back to its latest page', () => {
  const store = newStore();
  const close = store.subscribe('mira', () => {});
  store.applyPage(page(31, 80));
  store.applyPage(page(1, 30), 'before-31');
  // The window holds 80 messages, more than the 50 that are kept without a reader. It is cut at
  // message 31, where the latest page began, and gets back that page's cursor.
  close();
  expect(store.get('mira')).toMatchObject(page(31, 80));
});

// A page around a message is joined only if its last message is held already. Page 31 to 80 ends
// within 51 to 100, so 31 to 50 go in front; page 81 to 130 ends behind it and takes the window's
// place, detached, even where it covers all of 91 to 100.
test.each([
  ['before the window', 51, 100, page(31, 80), 31, false],
  ['within it', 51, 100, page(51, 100), 60, false],
  ['behind its end, which is out of date', 51, 100, page(81, 130), 105, true],
  ['behind the end of a short one', 91, 100, page(81, 130), 105, true],
])('a message that is looked for shows: %s', (_, first, last, around, sought, detached) => {
  const store = newStore();
  store.subscribe('mira', () => {});
  store.applyPage(page(first, last));
  store.applyAround(around);
  const window = store.get('mira');
  expect(window?.messages.map(({ id }) => id)).toContain(`message-${sought}`);
  expect(window?.detached).toBe(detached);
});

test('whoever reads an older part sees that the agent has finished', () => {
  const store = newStore();
  store.subscribe('mira', () => {});
  store.applyPage(page(101, 150));
  store.applyAround({ ...page(1, 50), activeTurnId: 'turn' });
  // Messages 102 to 151 share nothing with the detached window of 1 to 50, so only the active turn
  // is taken over from them.
  store.applyPage({ ...page(102, 151), revision: 2 });
  expect(store.get('mira')).toMatchObject({ ...page(1, 50), activeTurnId: null, detached: true });
});

test('whoever asks while a chat is read gets the next answer, and nobody waits for more', async () => {
  const store = newStore();
  const answers = new ScriptedAnswers();
  let reads = 0;
  // The first read gives one message and the second gives two, so the length of a page tells which
  // read a caller was answered by.
  const load = (dirty: boolean, isCurrent: boolean) =>
    store.loadLatest(
      'mira',
      () => answers.request(() => page(1, ++reads)),
      () => isCurrent,
      dirty,
    );
  const asked = [load(false, false)];
  await pause();
  answers.serve();
  // The first one has gone elsewhere meanwhile.
  asked.push(load(true, true), load(false, false));
  answers.receive();
  await pause();
  answers.serve();
  answers.receive();
  const pages = await Promise.all(asked);
  // The two who asked during the first read share the second one, and the first caller still gets
  // its own page.
  expect(pages.map(({ messages }) => messages.length)).toEqual([1, 2, 2]);
  expect(reads).toBe(2);
  expect(store.get('mira')?.messages).toHaveLength(2);
});

test("no address of a server's choice gets in with an attachment", () => {
  const attachment = { ...sampleMessage.voiceRecording, previewUrl: 'file:///data/secrets' };
  const spoiled = { ...message(1), attachments: [attachment], voiceRecording: attachment };
  const store = newStore();
  store.subscribe('mira', () => {});
  store.hydrate({ ...page(1, 1), messages: [spoiled] });
  store.applyPage({ ...page(1, 1), messages: [spoiled], references: { 'message-1': spoiled } });
  // The id must be new to the window, since an older message that is held already would be left
  // out and prove nothing.
  store.applyPage({ ...page(1, 1), messages: [{ ...spoiled, id: 'message-0' }] }, 'before-1');
  expect(JSON.stringify(store.get('mira'))).not.toContain('secrets');
  store.applyAround({ ...page(1, 1), threadId: 'other', messages: [spoiled] });
  // The window held two messages before. A single one shows that the page of the other thread has
  // really taken its place, so the next check looks at that page.
  expect(store.get('mira')?.messages).toHaveLength(1);
  expect(JSON.stringify(store.get('mira'))).not.toContain('secrets');
});
