/*
 * Checks the list rows and status words that are worked out from a server's status, its program
 * runtimes and its capabilities. Small builders make a status with one provider and a runtime
 * snapshot in which just claude differs. The tables feed these to providerRows, pick one row by
 * its id, and compare its text or its ways to connect. The last table checks how two readings of a
 * program are compared.
 */
import { expect, test } from 'vitest';
import type { AgentStatus } from '#/contracts/agents/agent-status';
import {
  decodeProviderRuntimeSnapshot,
  type ProviderRuntimeStatus,
} from '#/contracts/providers/provider-runtimes';
import { PROVIDERS_SIGN_IN_V3_CAPABILITY } from '#/contracts/team-protocol/features/providers/providers-sign-in-v3';
import { PROVIDERS_V4_CAPABILITY } from '#/contracts/team-protocol/features/providers/providers-v4';
import { PROVIDERS_V5_CAPABILITY } from '#/contracts/team-protocol/features/providers/providers-v5';
import { PROVIDERS_V8_CAPABILITY } from '#/contracts/team-protocol/features/providers/providers-v8';
import { SIGN_IN_RELAY_CAPABILITY } from '#/contracts/team-protocol/features/providers/sign-in-relay-v1';
import { hasProgramMoved, providerRows, providerStatusText } from './provider-rows';

/**
 * A ready status with a single provider. The members come last in the spread, so they can
 * overwrite the version or the message.
 */
const status = (id: string, state: string, members = {}): AgentStatus => ({
  phase: 'ready',
  cliVersion: null,
  auth: { kind: 'none' },
  capabilities: { chat: 'ready', browser: 'ready', computerUse: 'ready' },
  providers: [{ id, state, version: '1.0', message: null, ...members }],
  message: null,
  fullAccess: true,
});

const MISSING = {
  phase: 'not-downloaded',
  progress: null,
  message: null,
  version: null,
} as const;

/**
 * Goes through the real decoder, so a runtime of the wrong shape should show up here rather than
 * in the rows.
 */
function claudeRuntime(runtime: Partial<ProviderRuntimeStatus>) {
  const providers = { codex: MISSING, claude: { ...MISSING, ...runtime }, grok: MISSING };
  return decodeProviderRuntimeSnapshot({
    revision: 1,
    providers: { ...providers, opencode: MISSING },
    toolRuntimes: { bun: MISSING },
  });
}

const word = (key: string) => ({ key: `mobile.server.providers.status.${key}` });

// Each case gives the provider's state, what its runtime changes, and the text. Progress 150 is
// held to 100 and gives the fraction 1; a null progress counts as 0. A message during a download
// turns the percentage into the word for waiting.
test.each([
  ['its own program needs no download', 'available', {}, word('connected')],
  [
    'a newer version',
    'available',
    { phase: 'ready', version: '1.2', availableVersion: '1.3' },
    word('updateAvailable'),
  ],
  [
    'the newest version',
    'available',
    { phase: 'ready', version: '1.3', availableVersion: '1.3' },
    word('connected'),
  ],
  ['a download', 'not-installed', { phase: 'downloading', progress: 150 }, { percent: 1 }],
  ['a download that has just begun', 'not-installed', { phase: 'downloading' }, { percent: 0 }],
  [
    'a download that waits',
    'available',
    { phase: 'downloading', message: 'Busy' },
    word('updateWaiting'),
  ],
  [
    'an update that failed',
    'available',
    { phase: 'download-error', version: '1.2' },
    word('updateFailed'),
  ],
  ['a download that failed', 'not-installed', { phase: 'download-error' }, word('setupFailed')],
  ['nothing yet', 'not-installed', {}, word('notDownloaded')],
] satisfies [string, string, Partial<ProviderRuntimeStatus>, object][])(
  'a provider tells of %s',
  (_, state, runtime, text) => {
    const rows = providerRows(status('claude', state), claudeRuntime(runtime), []);
    const row = rows.find(({ id }) => id === 'claude');
    // Without a row this is undefined, which equals none of the expected texts, so a lost row
    // fails the test too.
    expect(row && providerStatusText(row)).toEqual(text);
  },
);

// Claude's code has to be pasted back: with V4 alone it has no sign-in, with the relay it gets
// that, and with sign-in V3 the code. Pi takes a key from V8 on, muse already with V5.
test.each([
  ['claude', [PROVIDERS_V4_CAPABILITY], [null, false]],
  ['claude', [PROVIDERS_V4_CAPABILITY, SIGN_IN_RELAY_CAPABILITY], ['relay', false]],
  ['claude', [PROVIDERS_V4_CAPABILITY, PROVIDERS_SIGN_IN_V3_CAPABILITY], ['code', false]],
  ['grok', [], ['code', false]],
  ['opencode', [], [null, true]],
  ['pi', [PROVIDERS_V5_CAPABILITY], [null, false]],
  ['pi', [PROVIDERS_V8_CAPABILITY], [null, true]],
  ['muse', [PROVIDERS_V5_CAPABILITY], [null, true]],
])('how %s connects on a host with %s', (id, capabilities, [signIn, apiKey]) => {
  // The status has to name the provider, since pi and muse get a row only when the server reports
  // them.
  const row = providerRows(status(id, 'available'), undefined, capabilities).find(
    (one) => one.id === id,
  );
  expect(row).toMatchObject({ signIn, apiKey });
});

test('providers that an older server can not have are left out', () => {
  // No status and no capabilities stand for the barest server. The comparison also fixes the order
  // of the rows.
  const ids = providerRows(undefined, undefined, []).map(({ id }) => id);
  expect(ids).toEqual(['codex', 'claude', 'grok', 'opencode', 'antigravity']);
});

// The reading before is always ready at 1.2, so a change of either phase or version counts.
test.each([
  ['nothing has happened', { phase: 'ready', version: '1.2' }, false],
  ['a download has begun', { phase: 'downloading', version: '1.2' }, true],
  ['an update is done already', { phase: 'ready', version: '1.3' }, true],
] as const)('when the answer got lost: %s', (_, now, hasMoved) => {
  expect(hasProgramMoved({ phase: 'ready', version: '1.2' }, now)).toBe(hasMoved);
});
