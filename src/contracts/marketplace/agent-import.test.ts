/*
 * Tests the decoders for the preview and the result of an import, the parser of the request to
 * apply one, and the form of the keys. The failing decoder cases spread a change over a valid
 * fixture, so that the error comes from that change. The expected messages also pin the order of
 * the checks.
 */
import { expect, test } from 'vitest';
import {
  decodeAgentImportPreview,
  decodeAgentImportResult,
  decodeRemoteAgentImportPreview,
  decodeRemoteAgentImportResult,
  isAgentImportKey,
  parseApplyAgentImportInput,
} from './agent-import';

const agent = {
  key: 'ada-2',
  name: 'Ada',
  title: 'Bookkeeper',
  description: 'Keeps the books.',
  avatarUrl: 'data:image/png;base64,iVBORw0KGgo=',
  skillCount: 2,
  routineCount: 0,
  memoryCount: 14,
  fileCount: 3,
  fileBytes: 52_100,
  nameExists: true,
};
/**
 * Bob is a member and leads, yet no agent in the preview has the key "bob": the lead has to be
 * among memberKeys, but those need not be among the agents.
 */
const channel = {
  key: 'books',
  name: 'Books',
  title: '',
  memberKeys: ['ada-2', 'bob'],
  leadKey: 'bob',
  memoryCount: 1,
  routineCount: 0,
};
const preview = {
  token: 'import-1',
  sourceApp: 'Hermes Agent',
  exportedAt: '2026-03-01T08:00:00.000Z',
  agents: [agent],
  channels: [channel, { ...channel, key: 'chat', leadKey: null }],
  warnings: ['One file was too large.'],
};

test('a preview comes out clean', () => {
  // The extra x must vanish at each level, which the strict comparison shows. These lists replace
  // those of the preview, so only one channel is expected.
  const noisy = { agents: [{ ...agent, x: 1 }], channels: [{ ...channel, x: 1 }], x: 1 };
  expect(decodeAgentImportPreview({ ...preview, ...noisy })).toStrictEqual({
    ...preview,
    channels: [channel],
  });
  expect(decodeAgentImportPreview(null)).toBeNull();
});

// Each preview has a second fault, which is found later.
test.each([
  ['Invalid import preview.', { token: '', agents: [{}] }],
  ['Invalid import preview.', { agents: [{}], channels: undefined }],
  ['Invalid imported agent.', { agents: [{ ...agent, fileBytes: -1 }], channels: [{}] }],
  ['Invalid imported agent.', { agents: [{ ...agent, avatarUrl: 'https://a.test/a.png' }] }],
  ['Invalid imported channel.', { channels: [{ ...channel, leadKey: 'eve' }], warnings: 1 }],
  ['Invalid imported channel.', { channels: [{ ...channel, memberKeys: ['bob', 'bob'] }] }],
  ['Invalid import warnings.', { warnings: Array(201).fill('') }],
  ['Invalid import warnings.', { warnings: ['a'.repeat(501)] }],
])('%s %j', (message, change) => {
  // Where a row has two faults, the message shows which check ran first: an empty token wins over
  // a bad agent.
  expect(() => decodeAgentImportPreview({ ...preview, ...change })).toThrow(message);
});

test('a preview for the phone has no pictures', () => {
  // A web address fails in the plain preview, as a row above shows, but passes here because the
  // picture is taken out before the check.
  const remote = { ...preview, agents: [{ ...agent, avatarUrl: 'https://a.test/a.png' }] };
  const { agents } = decodeRemoteAgentImportPreview(remote);
  expect(agents).toStrictEqual([{ ...agent, avatarUrl: null }]);
  expect(() => decodeRemoteAgentImportPreview(null)).toThrow('Invalid import preview.');
});

const skipped = { key: 'eve', name: 'Eve', reason: 'The name is taken.' };
const result = {
  agents: [{ agentId: 'agent-1', name: 'Ada' }],
  skipped: [skipped],
  channels: [{ id: 'channel-1', name: 'Books' }],
  skippedChannels: [{ ...skipped, key: 'chat' }],
  warnings: [],
};

test('a result for the phone names the agents', () => {
  expect(decodeRemoteAgentImportResult({ ...result, x: 1 })).toStrictEqual(result);
});

test.each([
  ['Invalid import result.', { agents: {}, channels: 1 }],
  ['Invalid imported agent.', { agents: [{ agentId: 'a' }], channels: 1 }],
  ['Invalid imported channel.', { channels: [{ id: '', name: '' }], skipped: 1 }],
  ['Invalid skipped agent.', { skipped: [{ ...skipped, key: 'Eve' }], skippedChannels: 1 }],
  ['Invalid skipped channel.', { skippedChannels: [{}], warnings: 1 }],
  ['Invalid import warnings.', { warnings: undefined }],
])('%s %j', (message, change) => {
  // Channels are checked before skipped agents, although the result lists them after.
  expect(() => decodeRemoteAgentImportResult({ ...result, ...change })).toThrow(message);
});

test('a result with whole agents checks them first', () => {
  // The fixture has only ids and names for its agents, which are no summaries.
  expect(() => decodeAgentImportResult(result)).toThrow('Invalid import result.');
});

test.each([
  ['Invalid import request.', null],
  ['Invalid import token.', { keys: [] }],
  ['Invalid agent selection.', { token: 't', keys: [] }],
  ['Invalid agent selection.', { token: 't', keys: ['ada', 'ada'], channelKeys: [] }],
  ['Invalid channel selection.', { token: 't', keys: ['ada'] }],
])('%s %j', (message, body) => {
  expect(() => parseApplyAgentImportInput(body)).toThrow(message);
});

test('an import may leave all channels out', () => {
  // An empty channelKeys is accepted, whereas an empty keys is refused above.
  const body = { token: 't', keys: ['ada'], channelKeys: [] };
  expect(parseApplyAgentImportInput({ ...body, x: 1 })).toStrictEqual(body);
});

test('an import key is made of lower-case words', () => {
  const good = ['a', '7', 'ada--2', 'a'.repeat(64)];
  // The last two are edges: 65 characters are one too many, and a line break at the end must not
  // slip past the end of the pattern.
  const bad = ['', '-a', 'a-', 'Ada', 'a_b', 'a'.repeat(65), 'a\n'];
  expect([...good, ...bad].filter(isAgentImportKey)).toEqual(good);
});
