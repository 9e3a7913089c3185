/*
 * Pins down how data about moving agents between hosts is decoded: summaries, previews, results
 * and the requests to apply or export, then the same for a move to a server. Valid input must come
 * back unchanged apart from unknown members, and the remote decoders also remove avatar addresses.
 * Several tables spoil two members at once, so that the message reveals which check runs first.
 * Reordering the checks in a decoder can therefore fail a test even though it still refuses the
 * same input.
 */
import { expect, test } from 'vitest';
import type { ClientAgentSummary } from '../agents/agent-summary';
import {
  decodeInstanceTransferPreview,
  decodeInstanceTransferSummary,
  decodeRemoteInstanceTransferPreview,
  decodeRemoteInstanceTransferResult,
  decodeRemoteInstanceTransferSummary,
  parseApplyInstanceTransferInput,
  parseExportInstanceInput,
  resolveRemoteInstanceTransferResult,
} from './instance-transfer';
import {
  decodeMoveToServerPreview,
  decodeMoveToServerProgress,
  decodeMoveToServerResult,
} from './move-to-server';

/**
 * Has no chat counts, which makes it the shorter of the two accepted forms; the tests spread it to
 * add or spoil members.
 */
const agent = {
  id: 'mira',
  name: 'Mira',
  title: 'Release engineer',
  avatarSeed: 'mira:2',
  avatarHue: 215,
  avatarUrl: '/v1/agents/mira/avatar',
  skillCount: 2,
  routineCount: 0,
  memoryCount: 14,
  fileCount: 3,
  fileBytes: 48_213,
};

test('a summary may leave out the counts of chats, and a phone gets no pictures', () => {
  const withChats = {
    ...agent,
    threadCount: 1,
    messageCount: 9,
    chatFileCount: 0,
    chatFileBytes: 0,
  };
  const summary = { agents: [agent, withChats] };
  expect(decodeInstanceTransferSummary(summary)).toStrictEqual(summary);
  // Only the picture differs from the local decoder: it becomes null, while the seed and the hue
  // stay, and the optional counts stay present or absent as they were.
  expect(decodeRemoteInstanceTransferSummary(summary)).toStrictEqual({
    agents: summary.agents.map((entry) => ({ ...entry, avatarUrl: null })),
  });
});

// The last two rows both hold 101 agents. With a bad first entry the message is about the agent,
// so the entries are checked before their number is.
test.each([
  ['a count below zero', { agents: [{ ...agent, threadCount: -1 }] }, 'Invalid transfer agent.'],
  ['no hue', { agents: [{ ...agent, avatarHue: undefined }] }, 'Invalid transfer agent.'],
  [
    'too many, the first a text',
    { agents: ['x', ...Array(100).fill(agent)] },
    'Invalid transfer agent.',
  ],
  ['too many', { agents: Array(101).fill(agent) }, 'Invalid transfer summary.'],
])('a remote summary with %s', (_, summary, message) => {
  expect(() => decodeRemoteInstanceTransferSummary(summary)).toThrow(message);
});

test('a preview is null only where nothing may be staged', () => {
  const preview = {
    token: 'staged-1',
    appVersion: '2.4.0',
    exportedAt: null,
    agents: [
      {
        key: 'mira',
        name: 'Mira',
        title: '',
        description: '',
        avatarUrl: 'data:image/png;base64,AA==',
        skillCount: 0,
        routineCount: 0,
        memoryCount: 0,
        fileCount: 0,
        fileBytes: 0,
        nameExists: true,
      },
    ],
    hasSettings: true,
    warnings: ['One file was too large.'],
  };
  expect(decodeInstanceTransferPreview(preview)).toStrictEqual(preview);
  expect(decodeRemoteInstanceTransferPreview(preview).agents[0]?.avatarUrl).toBeNull();
  // The local decoder passes null on as "nothing staged", while the remote one treats the same
  // value as an invalid answer.
  expect(decodeInstanceTransferPreview(null)).toBeNull();
  expect(() => decodeRemoteInstanceTransferPreview(null)).toThrow('Invalid transfer preview.');
});

/**
 * One of the three providers is unknown on purpose, and the agents carry only an id and a name, as
 * they do before they are matched with full summaries.
 */
const result = {
  agents: [
    { agentId: 'x', name: 'X' },
    { agentId: 'y', name: 'Y' },
  ],
  skipped: [{ key: 'nora', name: 'Nora', reason: 'The name is taken.' }],
  signIn: ['codex', 'a-newer-provider', 'claude'],
  warnings: [],
  chats: {
    threads: 2,
    messages: 40,
    attachments: 1,
    failed: [{ agentKey: 'nora', title: 'Plans', reason: 'Too large.' }],
  },
};

test('a result drops unknown providers, and its agents become full ones', () => {
  const decoded = decodeRemoteInstanceTransferResult({ ...result, took: 5 });
  // The unknown provider is left out without an error and the others keep their order; the extra
  // member is gone too.
  expect(decoded).toStrictEqual({ ...result, signIn: ['codex', 'claude'] });
  const known = ['y', 'z', 'x'].map((id) => ({ id }) as ClientAgentSummary);
  const resolved = resolveRemoteInstanceTransferResult(decoded, known);
  // The order is that of the known agents, not of the result, which lists "x" first. The agent "z"
  // was not transferred and stays out.
  expect(resolved.agents.map((entry) => entry.id)).toStrictEqual(['y', 'x']);
});

// Each change is laid over a valid result. A repeated provider or a list of 33 is refused, in
// contrast to a single unknown name, which is merely dropped, and null chats are an error and not
// another way to leave them out.
test.each([
  ['agents first', { agents: [{}], signIn: 1 }, 'Invalid transferred agent.'],
  ['a provider twice', { signIn: ['new', 'new'], skipped: 1 }, 'Invalid transfer result.'],
  [
    '33 providers',
    { signIn: Array.from({ length: 33 }, (_, i) => `p${i}`) },
    'Invalid transfer result.',
  ],
  ['skipped before warnings', { skipped: [{}], warnings: 1 }, 'Invalid skipped agent.'],
  ['warnings before chats', { warnings: 1, chats: null }, 'Invalid transfer warnings.'],
  ['null is no chats', { chats: null }, 'Invalid transfer chats.'],
])('a result is checked in order: %s', (_, change, message) => {
  expect(() => decodeRemoteInstanceTransferResult({ ...result, ...change })).toThrow(message);
});

// A repeated key is an error and is not folded into one. The last row is well formed member by
// member and fails only because neither agents nor settings are chosen.
test.each([
  ['token before selection', { token: '', keys: 1 }, 'Invalid import token.'],
  ['a key twice', { keys: ['mira', 'mira'], includeSettings: 1 }, 'Invalid agent selection.'],
  ['nothing chosen', { keys: [], includeSettings: false }, 'Invalid import request.'],
])('an apply request is checked in order: %s', (_, change, message) => {
  const request = { token: 'staged-1', keys: ['mira'], includeSettings: true };
  expect(() => parseApplyInstanceTransferInput({ ...request, ...change })).toThrow(message);
  // The counterpart of the last row: an empty selection is fine as long as the settings are
  // included.
  const settingsOnly = { ...request, keys: [] };
  expect(parseApplyInstanceTransferInput(settingsOnly)).toStrictEqual(settingsOnly);
});

test('an export needs at least one agent', () => {
  const request = { agentIds: ['mira'], includeFiles: true, includeSettings: false };
  // The time zone is not part of the request and is dropped without an error.
  expect(parseExportInstanceInput({ ...request, timeZone: 'UTC' })).toStrictEqual(request);
  expect(() => parseExportInstanceInput({ ...request, agentIds: [] })).toThrow(
    'Invalid agent selection.',
  );
});

test('a move to a server: preview, progress and result', () => {
  const preview = {
    agents: [
      {
        id: 'mira',
        name: 'Mira',
        memoryCount: 1,
        threadCount: 1,
        messageCount: 1,
        chatFileCount: 0,
        fileCount: 0,
        fileBytes: 0,
      },
    ],
    threadCount: 1,
    messageCount: 1,
    chatFileCount: 0,
    totalBytes: 100,
    bundleCount: 1,
    chatsSupported: true,
    warnings: [],
  };
  expect(decodeMoveToServerPreview({ ...preview, extra: 1 })).toStrictEqual(preview);
  // Step 3 of 2 is accepted: the decoder does not compare the two numbers, so whoever shows the
  // progress cannot rely on the step staying within the total.
  const progress = { moveId: 'move-1', phase: 'uploading', step: 3, steps: 2, agentName: null };
  expect(decodeMoveToServerProgress(progress)).toStrictEqual(progress);
  // Holds the members of a transfer result without chats, plus three that only a move has.
  const moved = {
    agents: [],
    skipped: [],
    signIn: ['codex'],
    warnings: [],
    chatsSent: true,
    chatsUnsupported: false,
    bundles: 1,
  };
  expect(decodeMoveToServerResult(moved)).toStrictEqual(moved);
  // Together these two cases fix the order: the flag about sent chats is checked before the
  // agents, and the agents before the number of bundles. The message also tells whether a member
  // of the move itself or of the transfer result was wrong.
  expect(() => decodeMoveToServerResult({ ...moved, chatsSent: 1, agents: 1 })).toThrow(
    'Invalid move result.',
  );
  expect(() => decodeMoveToServerResult({ ...moved, agents: 1, bundles: -1 })).toThrow(
    'Invalid transfer result.',
  );
});
