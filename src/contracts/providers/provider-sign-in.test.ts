/*
 * Checks the decoders for signing in to a provider on a host, for the accounts stored there, and
 * for their usage and resets. Most tests use strict equality to show that unknown fields are
 * dropped and missing ones filled in. Entries of unknown providers are left out of accounts and
 * resets, but only after they have been checked.
 */
import { expect, test } from 'vitest';
import {
  decodeHostProviderAccounts,
  decodeHostProviderAccountUsage,
  decodeProviderCodeLoginStart,
  decodeProviderHostSignInStatus,
  decodeProviderRelaySignInStatus,
  decodeProviderUsageResets,
} from './provider-sign-in';

const verificationUrl = 'https://login.test/device';
const code = { kind: 'code', userCode: 'AB-12', verificationUrl, expiresAt: 1_772_000_000 };

// Each kind of start keeps exactly its own fields; the added x must not come through.
test.each([
  [{ kind: 'connected' }],
  [{ kind: 'paste', verificationUrl, expiresAt: 1 }],
  [{ kind: 'link', verificationUrl, expiresAt: 1 }],
  [code],
  [{ ...code, verificationUrlComplete: `${verificationUrl}?code=AB-12` }],
])('a sign-in starts with %j', (start) => {
  expect(decodeProviderCodeLoginStart({ ...start, x: 1 })).toStrictEqual(start);
});

// Each change is laid over the valid code start, so it alone causes the failure. The page must be
// https, and verificationUrlComplete may be absent but not null.
test.each([
  [{ kind: 'other' }],
  [{ verificationUrl: 'http://login.test/device' }],
  [{ verificationUrlComplete: null }],
  [{ userCode: undefined }],
  [{ expiresAt: '1' }],
])('no sign-in with %j', (change) => {
  expect(() => decodeProviderCodeLoginStart({ ...code, ...change })).toThrow('Invalid code login.');
});

test('a sign-in may have no page and no result yet', () => {
  // Null means "not yet" and is valid, but the tabId key itself must be there.
  const running = { tabId: null, result: null };
  expect(decodeProviderHostSignInStatus(running)).toStrictEqual(running);
  expect(() => decodeProviderHostSignInStatus({ result: null })).toThrow(
    'Invalid sign-in response.',
  );

  const result = { error: 'Wrong code.' };
  // A missing page is read as null, whereas a missing result is an error, as the last case shows.
  expect(decodeProviderRelaySignInStatus({ result })).toStrictEqual({ page: null, result });
  expect(() => decodeProviderRelaySignInStatus({ page: {}, result: 1 })).toThrow(
    'Invalid MCP server response.',
  );
  expect(() => decodeProviderRelaySignInStatus({ page: null })).toThrow(
    'Invalid sign-in response.',
  );
});

const accountId = 'a0123456789abcdef';
const account = { id: accountId, label: 'Work', email: null, state: 'connected', message: null };

test('accounts of unknown providers are checked, then left out', () => {
  const claude = { provider: 'claude', accounts: [account] };
  const agents = [{ agentId: 'agent-1', accountId: 'default' }];
  // Ten accounts are accepted for one provider. With eleven the whole answer fails, although
  // "nova" would have been left out anyway.
  const nova = { provider: 'nova', accounts: Array(10).fill(account) };
  expect(decodeHostProviderAccounts({ providers: [nova, claude], agents })).toStrictEqual({
    providers: [claude],
    agents,
  });
  const eleven = { provider: 'nova', accounts: Array(11).fill(account) };
  for (const broken of [
    { providers: [eleven], agents },
    { providers: [], agents: [{ agentId: 'agent-1', accountId: 'work' }] },
  ]) {
    expect(() => decodeHostProviderAccounts(broken)).toThrow('Invalid provider accounts.');
  }
});

test('usage names its account, and resets of unknown providers are left out', () => {
  const limit = { id: 'claude', accountId, primary: null, secondary: null };
  expect(decodeHostProviderAccountUsage({ limits: [limit] })).toEqual({ limits: [limit] });
  // One limit without an account id rejects the list, even next to a valid one.
  expect(() =>
    decodeHostProviderAccountUsage({ limits: [limit, { ...limit, accountId: undefined }] }),
  ).toThrow('Invalid provider account usage.');

  // Zero resets is a valid count, so the entry stays in the list.
  const reset = { provider: 'codex', accountId, available: 0 };
  const nova = { ...reset, provider: 'nova' };
  expect(decodeProviderUsageResets([nova, { ...reset, x: 1 }])).toStrictEqual([reset]);
  // A fraction is no count, and it fails the list even in the row of an unknown provider.
  expect(() => decodeProviderUsageResets([reset, { ...nova, available: 1.5 }])).toThrow(
    'Invalid provider usage resets.',
  );
});
