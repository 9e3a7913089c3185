/*
 * These tests pin how Hermes import data is decoded and refused. The constants build on one
 * another, from item to profile to preview, and a case spreads its change over them instead of
 * altering them. Expected messages tell which decoding stage refused a value.
 */
import { expect, test } from 'vitest';
import { decodeAgentImportResult } from './agent-import';
import {
  decodeHermesImportPreview,
  decodeHermesImportResult,
  parseApplyHermesImportInput,
} from './hermes-import';

const item = {
  id: 'skill:invoices',
  kind: 'skill',
  status: 'approve',
  names: ['Invoices'],
  count: 1,
  reason: 'scripts',
};
const profile = {
  key: 'default_1',
  name: 'Ada',
  path: '/home/ada/.hermes',
  model: null,
  agent: { id: 'agent-1', name: 'Ada' },
  items: [item, { ...item, id: 'memories', kind: 'memories', status: 'ready', reason: null }],
};
const preview = { token: 'hermes-1', home: '/home/ada/.hermes', profiles: [profile] };

test('a preview comes out clean', () => {
  const noisy = {
    ...profile,
    agent: { ...profile.agent, x: 1 },
    items: profile.items.map((entry) => ({ ...entry, x: 1 })),
  };
  // A leftover `x` would fail this comparison, so it proves that unknown members of the agent and
  // of the items are dropped.
  expect(decodeHermesImportPreview({ ...preview, profiles: [noisy] })).toEqual(preview);
  expect(decodeHermesImportPreview(null)).toBeNull();
});

// Some cases are broken at two levels, which fixes the order of the checks. The first has a bad
// home and an empty profile, yet the preview's message must win; likewise a bad item head is
// reported before its names.
test.each([
  ['Invalid Hermes preview.', { ...preview, home: null, profiles: [{}] }],
  ['Invalid Hermes profile.', withProfile({ agent: undefined, items: [{}] })],
  ['Invalid Hermes profile.', withProfile({ items: Array(97).fill(item) })],
  ['Invalid Hermes item.', withProfile({ items: [{ ...item, reason: undefined, names: 1 }] })],
  ['Invalid Hermes item names.', withProfile({ items: [{ ...item, names: Array(65).fill('a') }] })],
])('%s', (message, value) => {
  expect(() => decodeHermesImportPreview(value)).toThrow(message);
});

/**
 * A function declaration is hoisted, so the table above can call it while the module loads;
 * `preview` and `profile` must still be initialised before that table.
 */
function withProfile(change: object) {
  return { ...preview, profiles: [{ ...profile, ...change }] };
}

test('at least one profile is chosen, and none twice', () => {
  // The longest item id has 128 + 16 = 144 characters, so this one passes and the 145 below fail.
  const body = { token: 't', profiles: [{ key: 'ada', allow: ['a'.repeat(144)] }] };
  expect(parseApplyHermesImportInput(body)).toEqual(body);
  for (const profiles of [
    [],
    [{ key: 'ada', allow: ['a'.repeat(145)] }],
    [{ key: 'ada', allow: ['a', 'a'] }],
    [...body.profiles, { key: 'ada', allow: [] }],
  ]) {
    expect(() => parseApplyHermesImportInput({ token: 't', profiles })).toThrow(
      'Invalid Hermes profile selection.',
    );
  }
});

test('a direct import brings agents of known providers only', () => {
  const agent = {
    id: 'agent-1',
    provider: 'claude',
    name: 'Ada',
    title: '',
    description: 'Keeps the books.',
    notifications: true,
    model: 'claude-sonnet-4-5',
    reasoningEffort: 'medium',
    threadId: null,
    workspacePath: '/home/ada',
    preview: '',
    updatedAt: null,
    avatarSeed: 'ada',
    avatarHue: null,
    avatarUrl: null,
  };
  const result = {
    agents: [agent],
    skipped: [{ key: 'old_profile', name: 'Old', reason: 'Empty.' }],
    channels: [],
    skippedChannels: [],
    warnings: [],
  };
  expect(decodeHermesImportResult(result)).toEqual(result);
  // The provider is the member under test: the general import decoder accepts this same value.
  const newer = { ...result, skipped: [], agents: [{ ...agent, provider: 'nova' }] };
  expect(() => decodeHermesImportResult(newer)).toThrow('Invalid Hermes import result.');
  expect(decodeAgentImportResult(newer)).toEqual(newer);
});
