/*
 * Checks the codecs of agent import and instance transfer together, since both carry the same
 * shape of agents and skipped items. The constants at the top are complete bodies. The tests pass
 * them through a codec and expect them back unchanged, or break one rule and expect an error.
 */
import { expect, test } from 'vitest';
import {
  decodeRemoteInstanceTransferPreview,
  decodeRemoteInstanceTransferResult,
  decodeRemoteInstanceTransferSummary,
} from '../../../hosts/instance-transfer';
import {
  decodeRemoteAgentImportPreview,
  decodeRemoteAgentImportResult,
} from '../../../marketplace/agent-import';
import {
  INSTANCE_TRANSFER_CHATS_CODECS,
  INSTANCE_TRANSFER_CHATS_ROUTES,
} from '../hosts/instance-transfer-chats-v1';
import { INSTANCE_TRANSFER_CODECS, INSTANCE_TRANSFER_ROUTES } from '../hosts/instance-transfer-v1';
import { AGENT_IMPORT_CODECS, AGENT_IMPORT_ROUTES } from './agent-import-v1';

/**
 * The three sets of paths do not overlap. If two did, the later codec would silently replace the
 * earlier one here.
 */
const CODECS = new Map([
  ...AGENT_IMPORT_CODECS,
  ...INSTANCE_TRANSFER_CODECS,
  ...INSTANCE_TRANSFER_CHATS_CODECS,
]);
const APPLY_IMPORT = AGENT_IMPORT_ROUTES.apply;
const APPLY_TRANSFER = INSTANCE_TRANSFER_ROUTES.apply;
const APPLY_CHATS = INSTANCE_TRANSFER_CHATS_ROUTES.apply;

const token = 'staged-1';
const content = {
  skillCount: 2,
  routineCount: 0,
  memoryCount: 14,
  fileCount: 3,
  fileBytes: 52_100,
};
const agent = {
  key: 'ada-2',
  name: 'Ada',
  title: 'Bookkeeper',
  description: 'Keeps the books.',
  ...content,
  nameExists: true,
};
const channel = {
  key: 'books',
  name: 'Books',
  title: '',
  memberKeys: ['ada-2'],
  leadKey: null,
  memoryCount: 1,
  routineCount: 0,
};
const importPreview = {
  token,
  sourceApp: 'Hermes Agent',
  exportedAt: null,
  agents: [agent],
  channels: [channel],
  warnings: ['One file was too large.'],
};
const skipped = [{ key: 'eve', name: 'Eve', reason: 'The name is taken.' }];
const created = [{ agentId: 'agent-1', name: 'Ada' }];
const importResult = {
  agents: created,
  skipped,
  channels: [{ id: 'channel-1', name: 'Books' }],
  skippedChannels: skipped,
  warnings: [],
};
const summary = {
  agents: [
    { id: 'agent-1', name: 'Ada', title: '', avatarSeed: 'ada', avatarHue: null, ...content },
  ],
};
const transferPreview = {
  token,
  appVersion: '4.2.0',
  exportedAt: '2026-03-01T08:00:00.000Z',
  agents: [agent],
  hasSettings: true,
  warnings: [],
};
const transferResult = { agents: created, skipped, signIn: ['claude'], warnings: [] };
const chats = {
  threads: 2,
  messages: 310,
  attachments: 4,
  failed: [{ agentKey: 'ada-2', title: 'March', reason: 'Damaged.' }],
};

/**
 * Leaves out timezone and includeChats, so each row adds what its route needs, or omits one on
 * purpose.
 */
const choice = { token, keys: ['ada-2'], includeSettings: true };
const timezone = 'Europe/Paris';
const importChoice = { token, keys: ['ada-2'], channelKeys: [], timezone };

test.each([
  [AGENT_IMPORT_ROUTES.stage, {}, importPreview, decodeRemoteAgentImportPreview],
  [APPLY_IMPORT, importChoice, importResult, decodeRemoteAgentImportResult],
  [INSTANCE_TRANSFER_ROUTES.summary, {}, summary, decodeRemoteInstanceTransferSummary],
  [INSTANCE_TRANSFER_ROUTES.stage, {}, transferPreview, decodeRemoteInstanceTransferPreview],
  [APPLY_TRANSFER, { ...choice, timezone }, transferResult, decodeRemoteInstanceTransferResult],
  [
    APPLY_CHATS,
    { ...choice, includeChats: false, timezone },
    { ...transferResult, chats },
    decodeRemoteInstanceTransferResult,
  ],
])('%s carries both bodies whole', (path, body, answer, decode) => {
  // For an unknown path the optional calls give undefined, which then fails the comparison with
  // the body.
  const codec = CODECS.get(path);
  expect(codec?.request(body)).toStrictEqual(body);
  const received = codec?.response(200, answer);
  // The strict comparison also tells a missing member from an undefined one, so a codec that drops
  // or adds a member fails here.
  expect(received).toStrictEqual(answer);
  // The decoder may add members of its own, but it must keep each one that the answer has.
  expect(decode(received)).toMatchObject(answer);
});

// Each request goes over one limit or lacks one required member; the discard body, being empty,
// lacks its token.
test.each([
  ['101 agents', APPLY_IMPORT, { ...importChoice, keys: Array(101).fill('a') }],
  ['no word on the chats', APPLY_CHATS, { ...choice, timezone }],
  ['no token', INSTANCE_TRANSFER_ROUTES.discard, {}],
])('%s: nothing is sent', (_, path, body) => {
  // Matching the whole message makes sure that a codec refused the body. An accidental TypeError
  // would not fit the pattern.
  expect(() => CODECS.get(path)?.request(body)).toThrow(/^Invalid \w+\.$/);
});

/**
 * 101 copies of one item. They fit the 200 skipped items of an import but are too many for a
 * transfer. The copies also show that the codec does not ask for distinct keys.
 */
const many = Array(101).fill(skipped[0]);

test('an import may skip more agents than a transfer', () => {
  const answer = { ...importResult, skipped: many };
  expect(CODECS.get(APPLY_IMPORT)?.response(200, answer)).toStrictEqual(answer);
});

// An export time of null is valid, as the preview above shows, but an undefined one is refused. In
// the same way, the chats must be present in the answer to APPLY_CHATS.
test.each([
  ['101 skipped agents', APPLY_TRANSFER, { ...transferResult, skipped: many }],
  ['a provider of 33 characters', APPLY_TRANSFER, { ...transferResult, signIn: ['a'.repeat(33)] }],
  ['no chats', APPLY_CHATS, transferResult],
  ['no time of export', AGENT_IMPORT_ROUTES.stage, { ...importPreview, exportedAt: undefined }],
])('%s: the answer is refused', (_, path, answer) => {
  expect(() => CODECS.get(path)?.response(200, answer)).toThrow(/^Invalid \w+\.$/);
});
