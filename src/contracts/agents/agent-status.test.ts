/*
 * Tests the guards for the status of a host's agent runtime, for its providers and accounts, and
 * for plan limits. The samples mix words that the lists do not know with values at their limits,
 * to show which texts are open and which are closed. Providers and limits are each wrapped in the
 * full object, as only the outer guards are exported for them.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  type AccountUsageLimit,
  type AgentProviderStatus,
  type AgentStatus,
  isAccountUsage,
  isAgentStatus,
  isProviderAccountId,
} from './agent-status';

/**
 * The state "paused" is not in PROVIDER_ACCOUNT_STATES and must still pass, as a newer host may
 * send it.
 */
const account = {
  id: 'a0123456789abcdef',
  label: null,
  email: 'mira@example.com',
  state: 'paused',
  message: null,
};

/**
 * Required asks for every optional field, so that the lists of absent and null fields below cover
 * them all. The ten accounts are the most allowed and share one id, as the guard does not compare
 * ids; the time of the last error may have a fraction.
 */
const provider: Required<AgentProviderStatus> = {
  id: 'nova',
  state: 'warming-up',
  displayName: 'Nova',
  version: '2.1.0',
  message: null,
  email: 'mira@example.com',
  connectionState: 'connecting',
  signInPending: false,
  checkError: null,
  cliSource: 'system',
  off: false,
  restartPending: false,
  apiKeyInUse: true,
  lastError: 'Rate limited.',
  lastErrorAt: 1767225600.5,
  accounts: Array(10).fill(account),
};

const status: Required<AgentStatus> = {
  phase: 'ready',
  cliVersion: '0.98.1',
  auth: { kind: 'chatgpt' },
  capabilities: { chat: 'ready', browser: 'setup-required', computerUse: 'unavailable' },
  providers: [provider],
  message: null,
  fullAccess: true,
};

/**
 * A use of 250 percent is valid, and so is a window without a known reset.
 */
const usageWindow = { usedPercent: 250, windowDurationMins: 300, resetsAt: null };

const limit: Required<AccountUsageLimit> = {
  id: 'codex',
  accountId: 'default',
  primary: usageWindow,
  secondary: null,
  tertiary: usageWindow,
  groups: [{ name: 'Large', models: ['gpt-5'], primary: usageWindow, secondary: null }],
  sharedQuotaWith: 'claude',
};

const acceptsProvider = (value: unknown) => isAgentStatus({ ...status, providers: [value] });
const acceptsLimit = (value: unknown) => isAccountUsage({ limits: [value] });

test('a full status passes, with words of a newer host', () => {
  // An absent email and a null one both pass for a provider, while accounts may only be left out.
  expect(fieldPresence(isAgentStatus, status)).toEqual({
    accepted: true,
    mayBeAbsent: ['providers'],
    mayBeNull: ['cliVersion', 'message'],
  });
  expect(fieldPresence(acceptsProvider, provider)).toEqual({
    accepted: true,
    mayBeAbsent: [
      'displayName',
      'email',
      'connectionState',
      'signInPending',
      'checkError',
      'cliSource',
      'off',
      'restartPending',
      'apiKeyInUse',
      'lastError',
      'lastErrorAt',
      'accounts',
    ],
    mayBeNull: ['version', 'message', 'email', 'checkError', 'lastError'],
  });
  expect(acceptsProvider({ ...provider, accounts: Array(11).fill(account) })).toBe(false);
  // Full access is not a switch here: any value but true refuses the status.
  expect(isAgentStatus({ ...status, fullAccess: false })).toBe(false);
});

test('a plan limit passes whole, and without what may be missing', () => {
  expect(fieldPresence(acceptsLimit, limit)).toEqual({
    accepted: true,
    mayBeAbsent: ['accountId', 'tertiary', 'groups', 'sharedQuotaWith'],
    mayBeNull: ['primary', 'secondary'],
  });
  // The name "nova" passes as the id of a provider status, which is an open word, but not here,
  // where a known provider is needed.
  expect(acceptsLimit({ ...limit, sharedQuotaWith: 'nova' })).toBe(false);
  // A window lasts a whole number of minutes, so 90.5 is refused.
  expect(acceptsLimit({ ...limit, primary: { ...usageWindow, windowDurationMins: 90.5 } })).toBe(
    false,
  );
});

// An id is either the word "default" or an "a" with exactly 16 small hexadecimal digits. The
// refused ones have a capital letter, 15 digits or 17 digits.
test.each([
  ['default', true],
  ['a0123456789abcdef', true],
  ['Default', false],
  ['a0123456789abcdeF', false],
  ['a0123456789abcde', false],
  ['a0123456789abcdef0', false],
])('account id %s', (id, accepted) => {
  expect(isProviderAccountId(id)).toBe(accepted);
});
