/*
 * Runs sample responses of a host through three decoders: messaging connections, the Bitwarden
 * connector and the release status. The strict comparisons also fail on surplus members, so they
 * show what is dropped as well as what is kept.
 */
import { expect, test } from 'vitest';
import { decodeHostReleaseStatus } from './host-release';
import { decodeHostMessagingOverview } from './messaging-connectors';
import { decodeHostBitwardenConnectorStatus } from './password-connectors';

/**
 * The state is deliberately not a known one: it must come through unchanged.
 */
const connection = {
  workspaceId: '-100123',
  workspaceName: 'Family',
  state: 'a-newer-state',
  enabled: true,
  orchestratorAgentId: null,
};

// A missing scope list becomes empty and a missing retry null. Both forms of a retry end as
// milliseconds since 1970, so five seconds past the start is 5000.
test.each([
  ['a platform without permissions', {}, { missingScopes: [], retryAt: null }],
  [
    'a retry as text',
    { missingScopes: ['chat:write'], retryAt: '1970-01-01T00:00:05Z' },
    { missingScopes: ['chat:write'], retryAt: 5000 },
  ],
  ['a retry in milliseconds', { retryAt: 5000 }, { missingScopes: [], retryAt: 5000 }],
])('a messaging connection: %s', (_, sent, read) => {
  expect(decodeHostMessagingOverview({ connections: [{ ...connection, ...sent }] })).toStrictEqual({
    connections: [{ ...connection, ...read }],
  });
});

test('a messaging connection without a readable retry is refused', () => {
  const connections = [{ ...connection, retryAt: 'soon' }];
  expect(() => decodeHostMessagingOverview({ connections })).toThrow(
    'Invalid messaging connection.',
  );
});

// The state itself is replaced by two flags; one that is neither connected nor connecting leaves
// both false.
test.each([
  ['connected', true, false],
  ['connecting', false, true],
  ['locked', false, false],
])('Bitwarden is %s', (state, connected, connecting) => {
  expect(decodeHostBitwardenConnectorStatus({ state, serverUrl: null, error: null })).toStrictEqual(
    { connected, connecting, serverUrl: null, error: null },
  );
});

test('a release status keeps what the app reads', () => {
  const status = { phase: 'available', method: 'container', latestVersion: '2.5.0' };
  expect(decodeHostReleaseStatus({ ...status, notes: '' })).toStrictEqual(status);
});
