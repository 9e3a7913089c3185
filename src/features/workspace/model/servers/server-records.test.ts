/*
 * Takes one directory host through the record functions: built with no earlier record, moved
 * through link phases, then rebuilt or compared. Each step gives a new record, so the tests can
 * chain them and share the first one without resetting it.
 */
import { expect, test } from 'vitest';
import { currentText } from '#/i18n/text-bundle';
import type { RemoteHost } from '#/team-client/directory/directory-records';
import type { RecoveryStatus } from '#/team-client/links/connection-recovery';
import type { WorkspaceServer } from '../workspace-types';
import {
  applyServerRecovery,
  sameServerRecovery,
  serverAccent,
  serverFromHost,
  serverStatusLabel,
} from './server-records';

const host: RemoteHost = {
  hostId: 'studio',
  name: 'Studio',
  logoKey: null,
  devicePublicKey: 'key',
  membershipId: 'membership',
  role: 'owner',
};
const first = serverFromHost(host, 'remote', undefined);

const follow = (server: WorkspaceServer, phase: RecoveryStatus['phase'], remainingSeconds = 0) =>
  applyServerRecovery(server, { phase, attempt: 1, remainingSeconds }, null, null);
const label = (server: WorkspaceServer) => serverStatusLabel(server, currentText().t);

test('a server is "connecting" only until it has first been reached', () => {
  expect(label(first)).toBe('Not connected');
  const connecting = follow(first, 'connecting');
  expect(label(connecting)).toBe('Connecting…');
  // The state is "connecting" again, but reaching online has cleared initialConnectionPending, so
  // the label reads Offline.
  const again = follow(follow(connecting, 'online'), 'connecting');
  expect(label(again)).toBe('Offline');
  expect(again.initialConnectionPending).toBe(false);
});

test('a new list of servers keeps what is known of the link', () => {
  const online = follow(first, 'online');
  const renamed = serverFromHost({ ...host, name: '図書館' }, 'remote', online);
  expect(renamed).toEqual({ ...online, name: '図書館' });
});

test('a server that is not the one that the phone was paired with says so', () => {
  // An empty key wins over the earlier record, whose online state is not carried over.
  const other = serverFromHost({ ...host, devicePublicKey: '' }, 'local', follow(first, 'online'));
  expect(other.state).toBe('error');
  expect(other.connectionMessage).toMatch(
    /identity of the server that you paired with has changed/,
  );
});

test('a countdown leaves the record as it is, another phase does not', () => {
  const waiting = follow(first, 'waiting', 9);
  expect(sameServerRecovery(waiting, follow(waiting, 'waiting', 8))).toBe(true);
  expect(sameServerRecovery(waiting, follow(waiting, 'cooldown', 8))).toBe(false);
  // Phase, attempt and state are the same here; the failure alone makes the difference.
  const failed = { ...waiting, connectionFailure: { message: 'Lost.', reference: null } };
  expect(sameServerRecovery(waiting, failed)).toBe(false);
});

// The empty id leaves the hash at 0, the first colour. The id "unavailable" ends at 3629504592,
// above the signed 32-bit range, and 3629504592 % 5 = 2 picks the third. The last id holds an
// emoji outside the basic plane, which has to count as one whole code point and not as two halves.
test.each([
  ['', '#74b9ff'],
  ['unavailable', '#6bc7d9'],
  ['図書館 🏛️ der Stadt', '#d98ac9'],
])('the server "%s" has its colour on every phone', (id, accent) => {
  expect(serverAccent(id)).toBe(accent);
});
