/*
 * Tests the message, tab frame, draft and snapshot caches together, on the database that they
 * share. Writes wait in memory until their delay is over or `flushCaches` is called, so the tests
 * look both before and after that moment, on a fake clock that also sets the age of what is
 * stored. Row counts from SQLite show how much a change costs. Each test opens the caches first
 * and closes them at the end, and the last one checks that closing leaves nothing behind for the
 * next account.
 */
import { afterEach, beforeAll, beforeEach, expect, test, vi } from 'vitest';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { databases } from '#/platform/database';
import type { ConversationWindow, WorkspaceAgent, WorkspaceServer } from '../workspace-types';
import { CACHE_DATABASE, tryCacheDatabase } from './cache-database';
import { drafts } from './draft-cache';
import { messageCache } from './message-cache';
import { tabFrames } from './tab-frame-cache';
import { closeCaches, flushCaches, openCaches } from './workspace-caches';
import { cacheWorkspaceSnapshot, readWorkspaceSnapshot } from './workspace-snapshot';

beforeAll(async () => {
  // While the database is still loading, `cacheDatabase` gives null and the caches would seem
  // empty.
  await databases.loading;
});
beforeEach(() => {
  // The clock is replaced first, so that delays begun in a test run on the one that it advances.
  vi.useFakeTimers();
  openCaches();
});
afterEach(() => {
  closeCaches();
  vi.useRealTimers();
});

const message = (id: string, more: Partial<ConversationMessage> = {}): ConversationMessage => ({
  id,
  text: `Text of ${id}`,
  createdAt: '2026-03-01T08:00:00.000Z',
  author: 'user',
  status: 'completed',
  ...more,
});

const conversation = (
  messages: ConversationMessage[],
  more: Partial<ConversationWindow> = {},
): ConversationWindow => ({
  agentId: 'mira',
  threadId: 'main-thread',
  activeTurnId: null,
  revision: 7,
  messages,
  references: {},
  pageInfo: { hasOlder: false, olderCursor: null },
  olderLoading: false,
  olderError: false,
  detached: false,
  ...more,
});

/** Backwards, so that neither ids nor times are in the order of the messages. */
const messages = (count: number) =>
  Array.from({ length: count }, (_, index) => message(`m${count - index}`));

/**
 * SQLite counts the rows inserted, updated or deleted since the connection was opened, so only the
 * difference of two calls tells something. A row replaced under the same key counts once.
 */
const writes = () =>
  tryCacheDatabase((database) =>
    database.first<{ count: number }>('SELECT total_changes() AS count'),
  )?.count ?? 0;

test('a long chat comes back with its last 50 messages, in their order, and what these refer to', () => {
  const sent = messages(120);
  sent.push(message('reply', { replyToMessageId: 'm110' }));
  const references = { m110: message('m110'), m5: message('m5') };
  const pageInfo = { hasOlder: false, olderCursor: 'before-m120' };
  const window = conversation(sent, { references, pageInfo });
  messageCache.write('studio', window);
  // Until it is written, the very window that was handed over is given back, whole and with its
  // cursor.
  expect(messageCache.read('studio', 'mira')).toBe(window);
  flushCaches();
  // Of 121 messages, m49 to m1 and the reply are kept. The reply refers to m110, so that reference
  // stays although its message is cut off; no kept message replies to m5, so its reference goes.
  expect(messageCache.read('studio', 'mira')).toEqual({
    agentId: 'mira',
    threadId: 'main-thread',
    activeTurnId: null,
    revision: 7,
    messages: sent.slice(-50),
    references: { m110: references.m110 },
    // There is more, and only the server knows where it begins.
    pageInfo: { hasOlder: true, olderCursor: null },
  });
});

test('the changes of half a second are one write, of the last one', () => {
  const before = writes();
  for (let count = 1; count <= 10; count += 1) {
    messageCache.write('studio', conversation(messages(count)));
    // Ten steps of 49 ms make 490, just short of the delay of 500. The next 10 ms complete it,
    // which holds only if the delay runs from the first change and is not begun again by later
    // ones.
    vi.advanceTimersByTime(49);
  }
  expect(writes()).toBe(before);
  vi.advanceTimersByTime(10);
  // Ten messages and the page around them; there was no older page to delete.
  expect(writes() - before).toBe(10 + 1);
  expect(messageCache.read('studio', 'mira')?.messages).toHaveLength(10);
});

test('what is stored follows the chat, and a reply that grows costs a single message', () => {
  // Writes a window, checks that the same messages come back in the same order, and gives the
  // number of rows that this took.
  const stored = (window: ConversationWindow) => {
    const before = writes();
    messageCache.write('studio', window);
    flushCaches();
    expect(messageCache.read('studio', 'mira')?.messages).toEqual(window.messages.slice(-50));
    return writes() - before;
  };
  // The message objects are shared by the windows below, since the cache tells unchanged messages
  // by identity and not by content.
  const sent = messages(60);
  stored(conversation(sent));
  const reply = message('reply', { status: 'streaming' });
  stored(conversation([...sent, reply]));
  // The page around the messages goes and comes each time.
  expect(stored(conversation([...sent, { ...reply, text: 'Text of the reply' }]))).toBe(2 + 1);
  // Messages that had dropped out return and others leave, in reverse order: the order has to come
  // from the ids in the stored page, not from the rows.
  stored(conversation([...sent.slice(0, 55).reverse(), reply]));
  // Another thread drops all rows of the one before. An empty conversation is stored as well and
  // reads as an empty list, not as null.
  stored(conversation([reply], { threadId: 'new-chat' }));
  stored(conversation([]));
});

test('what is purged is gone at once, for that server or agent alone', () => {
  // One id is the beginning of the other, so a purge that compared prefixes without the closing
  // dot would take the frames of `ab` along with those of `a`.
  for (const server of ['a', 'ab']) {
    messageCache.write(server, conversation(messages(1)));
    messageCache.write(server, conversation(messages(1), { agentId: 'nora' }));
    tabFrames.write({ serverId: server, account: 'kim' }, 'today.now', [server]);
    flushCaches();
    // Left unwritten on purpose: purging `a` has to drop this waiting change too, while for `ab`
    // it must survive with its two messages.
    messageCache.write(server, conversation(messages(2)));
  }
  messageCache.purgeServer('a');
  tabFrames.purgeServer('a');
  messageCache.purgeAgent('ab', 'nora');
  const found = () =>
    ['a', 'ab'].map((server) => [
      messageCache.read(server, 'mira')?.messages.length,
      messageCache.read(server, 'nora')?.messages.length,
      tabFrames.read({ serverId: server, account: 'kim' }, 'today.now', String)?.rows,
    ]);
  const left = [
    [undefined, undefined, undefined],
    [2, undefined, ['ab']],
  ];
  expect(found()).toEqual(left);
  // The agent's purge is itself a waiting change that hides the stored rows; only now are they
  // deleted, and the answer must stay the same.
  flushCaches();
  expect(found()).toEqual(left);
});

test('a page that another version of the app has stored is left to the server', () => {
  messageCache.write('studio', conversation(messages(2)));
  flushCaches();
  // Both rows stay valid JSON under their ids but lack required fields, so the page as a whole is
  // refused.
  tryCacheDatabase((database) => database.run(`UPDATE messages SET json = '{"id":"m1"}'`, []));
  expect(messageCache.read('studio', 'mira')).toBeNull();
});

const scope = { serverId: 'studio', account: 'https://account.test kim' };
const day = 24 * 60 * 60 * 1000;

// In the second case 50 rows of 803 characters, quotes and comma included, exceed the 32,768
// allowed. Three quarters of them, rounded down to 37, come to about 29,700 and fit. A single row
// that is too long can't be cut, so no frame is written.
test.each([
  ['80 short rows', 80, 10, 50],
  ['rows that are too long together', 50, 800, 37],
  ['one row that is too long', 1, 40_000, undefined],
])('of %s, a tab keeps what fits', (_, count, length, kept) => {
  tabFrames.write(scope, 'today.now', Array(count).fill('x'.repeat(length)));
  flushCaches();
  expect(tabFrames.read(scope, 'today.now', String)?.rows.length).toBe(kept);
});

test('a tab shows its rows again for a week, without those that can not be read', () => {
  tabFrames.write(scope, 'today.now', [1, 'two', 3]);
  flushCaches();
  const before = writes();
  // The same rows again are not written, so the frame keeps its first time and its week is not
  // prolonged.
  tabFrames.write(scope, 'today.now', [1, 'two', 3]);
  flushCaches();
  expect(writes()).toBe(before);
  const read = () =>
    tabFrames.read(scope, 'today.now', (row) => (typeof row === 'number' ? row : null))?.rows;
  vi.advanceTimersByTime(6 * day);
  expect(read()).toEqual([1, 3]);
  // Eight days in all, one more than a frame may be old.
  vi.advanceTimersByTime(2 * day);
  expect(read()).toBeUndefined();
});

const server: WorkspaceServer = {
  id: 'studio',
  name: 'Studio',
  logoKey: null,
  kind: 'remote',
  state: 'online',
  initialConnectionPending: false,
  connectionMessage: null,
  recoveryStatus: { phase: 'online', attempt: 0, remainingSeconds: 0 },
  accent: '#6bc7d9',
  publicKey: 'key',
  membershipId: 'membership',
  role: 'owner',
  hosted: true,
};
const agent: WorkspaceAgent = {
  id: 'mira',
  serverId: 'studio',
  name: 'Mira',
  title: '',
  description: '',
  preview: '',
  updatedAt: '2026-03-01T08:00:00.000Z',
  avatarUrl: null,
  avatarSeed: 'mira',
  avatarHue: null,
};

test('a workspace comes back without connections, hidden agents and malformed records', () => {
  const { recoveryStatus: _, ...disconnected } = {
    ...server,
    state: 'unknown',
    initialConnectionPending: true,
    connectionFailure: null,
  };
  const malformed = { id: 'broken' } as WorkspaceAgent & WorkspaceServer;
  // `nora` is hidden on `studio` only; the agent with the same id on server `b` has to stay.
  cacheWorkspaceSnapshot('kim', {
    servers: [server, malformed],
    agents: [agent, malformed, { ...agent, id: 'nora' }, { ...agent, id: 'nora', serverId: 'b' }],
    activeServerId: 'studio',
    hostHiddenByServer: new Map([['studio', ['nora']]]),
  });
  // Unlike a conversation, a snapshot can't be read while it still waits to be written.
  expect(readWorkspaceSnapshot('kim')).toBeNull();
  vi.advanceTimersByTime(1000);
  // The time is that of the handing over, a second before the write.
  expect(readWorkspaceSnapshot('kim')).toEqual({
    servers: [disconnected],
    agents: [agent, { ...agent, id: 'nora', serverId: 'b' }],
    activeServerId: 'studio',
    savedAt: Date.now() - 1000,
  });
});

test('a draft is on the disk as soon as it is written, and gone as soon as it was sent', () => {
  const kept = () => {
    // Reads through an opening of its own, so that a draft still waiting in memory doesn't count.
    const disk = databases.open(CACHE_DATABASE, '');
    const texts = disk.all<{ value: string }>('SELECT value FROM kv').map(({ value }) => value);
    disk.close();
    return texts;
  };
  drafts.changed('mira', () => 'On its way');
  drafts.flush();
  expect(kept()).toEqual(['On its way']);
  drafts.changed('mira', () => '');
  // Fails the next `run` on the very database object that the drafts use. The error doesn't count
  // as damage, so the database stays, the deletion is put back among the changed drafts, and the
  // second flush carries it out.
  tryCacheDatabase((database) =>
    vi.spyOn(database, 'run').mockImplementationOnce(() => {
      throw new Error('database is locked');
    }),
  );
  drafts.flush();
  expect(kept()).toEqual(['On its way']);
  drafts.flush();
  expect(kept()).toEqual([]);
});

test('after signing out nothing of the account comes back, however late it is written', () => {
  const write = () => {
    messageCache.write('studio', conversation(messages(2)));
    tabFrames.write(scope, 'today.now', [1]);
    drafts.changed('mira', () => 'Half a thought');
    cacheWorkspaceSnapshot('kim', {
      servers: [server],
      agents: [agent],
      activeServerId: null,
      hostHiddenByServer: new Map(),
    });
  };
  // The four rounds are, in turn, on the disk, waiting when the caches close, flushed while they
  // are shut, and waiting when they open again.
  write();
  flushCaches();
  write();
  closeCaches();
  write();
  flushCaches();
  write();
  openCaches();
  // Longer than the delays of the caches, so a write that was still planned would have happened by
  // now.
  vi.advanceTimersByTime(5000);
  expect(messageCache.read('studio', 'mira')).toBeNull();
  expect(tabFrames.read(scope, 'today.now', String)).toBeNull();
  expect(drafts.read('mira')).toBe('');
  expect(readWorkspaceSnapshot('kim')).toBeNull();
  // The next workspace's own are kept, also when it opens the caches once more.
  write();
  // `admitCacheDatabase` gives false when the database was not shut, which tells this opening from
  // the first; what waits must not be thrown away here.
  openCaches();
  vi.advanceTimersByTime(5000);
  expect(readWorkspaceSnapshot('kim')?.servers).toHaveLength(1);
});
