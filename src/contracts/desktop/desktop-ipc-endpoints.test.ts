/*
 * Pins the endpoint table that is built from word lists: the totals, the uniqueness of the
 * channels, a few endpoints with special naming or scope, and the method names that windows see.
 */
import { expect, test } from 'vitest';
import { groupApiMethodName, IPC_ENDPOINTS, IPC_GROUP_PATHS } from './desktop-ipc-endpoints';

test('no two endpoints share a channel', () => {
  const endpoints = Object.values(IPC_ENDPOINTS).flatMap((group) => Object.values(group));
  // Adding or removing an endpoint means changing both totals; if just the second fails, two
  // endpoints have ended up with one channel.
  expect(endpoints).toHaveLength(302);
  expect(new Set(endpoints.map((endpoint) => endpoint.channel)).size).toBe(302);
  expect(Object.keys(IPC_GROUP_PATHS)).toHaveLength(66);
});

test.each([
  ['providers', 'connectProvider', { kind: 'request', channel: 'app:connect-provider' }],
  ['app', 'appLanguagePreference', { kind: 'event', channel: 'app:language-preference' }],
  [
    'messaging',
    'getWhatsAppOverview',
    { kind: 'request', channel: 'messaging:get-whatsapp-overview' },
  ],
  [
    'messaging',
    'hostConnect',
    { kind: 'request', channel: 'messaging:host-connect', scope: 'payload' },
  ],
  [
    'hostAdmin',
    'getTimezone',
    { kind: 'request', channel: 'host-admin:get-timezone', scope: 'empty' },
  ],
] as const)('%s %s', (group, name, endpoint) => {
  // Strict equality also fails on a `scope` key that is present but undefined, so endpoints
  // without a chosen host must lack the key.
  expect(IPC_ENDPOINTS[group][name]).toStrictEqual(endpoint);
});

test('a window hears of events through methods that begin with "on"', () => {
  expect(groupApiMethodName('getStatus', { kind: 'request' })).toBe('getStatus');
  expect(groupApiMethodName('requirementsProgress', { kind: 'event' })).toBe(
    'onRequirementsProgress',
  );
});
