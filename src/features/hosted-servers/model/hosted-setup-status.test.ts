/*
 * Checks how a server's state, together with its place in the workspace list, becomes a setup
 * status and the decision whether its setup can still be opened.
 */
import { expect, test } from 'vitest';
import type { HostedServerState } from '#/contracts/hosted-servers';
import { hostedServerInSetup, hostedSetupStatus } from './hosted-setup-status';

// Columns: name, state, whether it is listed, expected status, expected `isInSetup`. The last two
// are independent: `stopped` and unlisted is an `error` with no setup to open.
test.each([
  ['a server that waits for its payment', 'awaiting_payment', false, 'payment', true],
  ['one that runs, but is not in the list yet', 'running', false, 'connecting', true],
  ['one that runs', 'running', true, 'ready', false],
  ['one that is woken', 'waking', true, 'starting', false],
  ['one that sleeps', 'stopped', true, 'ready', false],
  ['one that was stopped before it ever came', 'stopped', false, 'error', false],
  ['one that has failed, though it was there before', 'error', true, 'error', true],
  ['one that is gone', 'deleted', false, 'error', false],
] as const)('%s', (_, state: HostedServerState, isListed, status, isInSetup) => {
  expect(hostedSetupStatus({ state, error: null }, isListed)).toBe(status);
  expect(hostedServerInSetup({ state, error: null }, isListed)).toBe(isInSetup);
});

// The table has the same listed, stopped server as ready; here only `error` differs.
test('a server that was stopped because something is wrong is not ready', () => {
  const state = 'stopped';
  expect(hostedSetupStatus({ state, error: 'provider_billing' }, true)).toBe('error');
});
