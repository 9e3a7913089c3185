/*
 * Pins down how storage answers are decoded, how requests are parsed and which error text wins
 * when several members are wrong. One full answer serves as the base, and the table rows spread
 * their changes over it. The last tests cover the scope check, the requests, the removable
 * runtimes and the shared tables.
 */
import { expect, test } from 'vitest';
import { isSharedTable } from './shared-tables';
import {
  assertStorageUsageScope,
  decodeRemovableRuntimes,
  decodeStorageUsage,
  parseClearStorageInput,
  parseGetStorageUsageInput,
  type StorageUsage,
} from './storage-usage';

const file: StorageUsage['files'][number] = {
  id: 'file-1',
  name: 'plan.pdf',
  size: 48_213,
  kind: 'file',
  mimeType: 'application/pdf',
  previewKind: 'pdf',
  previewUrl: null,
  source: 'attachment',
  agentId: null,
  conversation: { id: 'chat-1', title: '' },
  messageId: 'message-1',
  createdAt: '2026-03-01T08:00:00.000Z',
  status: 'available',
  deletable: true,
};
const category = { category: 'caches', bytes: 0, removable: true } as const;
/**
 * Two lists are filled to their limits, 8 categories and 2000 files, so one more entry in a row
 * below must fail. The breakdown repeats one category eight times: the decoder limits the length
 * and does not look for duplicates.
 */
const usage: StorageUsage = {
  scope: 'agent',
  agentId: 'mira',
  conversationId: null,
  scannedAt: '2026-03-01T08:00:00.000Z',
  freeBytes: null,
  breakdown: Array.from({ length: 8 }, () => category),
  agents: [{ agentId: 'mira', bytes: 5, fileCount: 1, conversationCount: 1 }],
  conversations: [
    { id: 'chat-1', title: 'Plans', agentId: 'mira', bytes: 5, fileCount: 1, messageCount: 9 },
  ],
  files: Array.from({ length: 2000 }, () => file),
  truncated: true,
};

test('a full answer comes out as it was, without unknown members', () => {
  const conversation = { ...file.conversation, agentId: 'mira' };
  // The first file gets a chat with an extra `agentId`, to show that unknown members are dropped
  // inside nested records as well as at the top. `with` returns a new array and leaves the shared
  // sample as it was.
  const files = usage.files.with(0, { ...file, conversation } as typeof file);
  expect(decodeStorageUsage({ ...usage, files, host: 'x' })).toStrictEqual(usage);
});

// Many rows are wrong in a second place that is checked later, so they fix the order of the checks
// too. The first row has an agent id of 129 characters and a `truncated` that is no boolean, and
// the id decides the text.
test.each([
  ['a long agent id', { agentId: 'x'.repeat(129), truncated: 1 }, 'Invalid storage scope.'],
  ['no time, no space', { scannedAt: null, freeBytes: -1 }, 'Invalid storage usage.'],
  ['no free space', { freeBytes: undefined, breakdown: 1 }, 'Invalid free space.'],
  ['nine categories', { breakdown: [...usage.breakdown, {}] }, 'Invalid storage breakdown.'],
  [
    'an unknown category',
    { breakdown: [{ ...category, category: 'x', bytes: -1 }] },
    'Invalid storage category.',
  ],
  [
    'a part of a byte',
    { breakdown: [{ ...category, bytes: 1.5 }], agents: 1 },
    'Invalid storage size.',
  ],
  ['a bad agent', { agents: [{}], conversations: [{}] }, 'Invalid agent storage.'],
  ['a bad chat', { conversations: [{}], files: [{}] }, 'Invalid chat storage.'],
  ['2001 files', { files: [...usage.files, {}] }, 'Invalid stored files.'],
  ['a file without kind', { files: [{ ...file, kind: 'x', source: 'x' }] }, 'Invalid stored file.'],
  [
    'an unknown source',
    { files: [{ ...file, source: 'x', status: 'x' }] },
    'Invalid stored file source.',
  ],
  [
    'no agent',
    { files: [{ ...file, agentId: undefined, messageId: 1 }] },
    'Invalid stored file agent.',
  ],
  ['no chat', { files: [{ ...file, conversation: undefined }] }, 'Invalid stored file chat.'],
])('%s', (_, change, message) => {
  // A plain string given to toThrow would match any message that contains it; this compares the
  // whole text.
  expect(() => decodeStorageUsage({ ...usage, ...change })).toThrow(
    expect.objectContaining({ message }),
  );
});

test('an answer must be for what was asked', () => {
  const asked = { scope: 'agent', agentId: 'mira', force: true } as const;
  // The answer itself is returned, not a copy. `force` plays no part in the comparison, and the
  // chat left out of the request matches the null in the answer.
  expect(assertStorageUsageScope(usage, asked)).toBe(usage);
  expect(() => assertStorageUsageScope(usage, { ...asked, agentId: 'nora' })).toThrow(
    'Storage response does not match the request.',
  );
});

test.each([
  [{ scope: 'agent' }, 'Invalid storage agent.'],
  [{ scope: 'conversation', agentId: 'mira' }, 'Invalid storage conversation.'],
  [{ scope: 'host', force: 'yes', agentId: 1 }, 'Invalid storage refresh flag.'],
])('request %o is refused', (body, message) => {
  expect(() => parseGetStorageUsageInput(body)).toThrow(message);
});

test('requests keep their own members, and clear only what can be cleared', () => {
  const asked = { scope: 'host', agentId: 'mira' };
  expect(parseGetStorageUsageInput({ ...asked, now: 1 })).toStrictEqual(asked);
  // Chats are a storage category, yet not one that a request may clear.
  expect(() => parseClearStorageInput({ category: 'chats' })).toThrow('Invalid storage category.');
});

test('runtimes without providers are those of none', () => {
  expect(decodeRemovableRuntimes({ bytes: 0 })).toStrictEqual({ bytes: 0, providers: [] });
  // A provider outside the known list makes the whole answer fail instead of being filtered out.
  expect(() => decodeRemovableRuntimes({ bytes: 0, providers: ['x'] })).toThrow();
});

test.each([
  ['uncounted', { name: 'customers', ownerAgentId: null, rowCount: null }, true],
  ['nameless', { name: '', ownerAgentId: 'mira', rowCount: 2 }, false],
  ['without owner', { name: 'customers', rowCount: 2 }, false],
])('a table %s', (_, table, accepted) => {
  expect(isSharedTable(table)).toBe(accepted);
});
