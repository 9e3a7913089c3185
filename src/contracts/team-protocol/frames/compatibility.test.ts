/*
 * Checks the decoding of a host's support answer, the form of capability names, and the choice of
 * a common protocol version. The cases sit on the edges of each limit, mostly one step outside it.
 */
import { expect, test } from 'vitest';
import {
  decodeTeamProtocolSupportV1,
  highestCommonTeamProtocol,
  isCapability,
  teamProtocolUpdateDirection,
} from './compatibility';

const support = {
  appVersion: '2.14.0',
  protocol: { minimum: 3, maximum: 9 },
  capabilities: ['browser-control', 'agent-tasks-v1'],
};

test('a host names each capability once, and nothing else is kept', () => {
  const answer = {
    more: 1,
    ...support,
    protocol: { ...support.protocol, more: 1 },
    capabilities: [...support.capabilities, 'browser-control'],
  };
  expect(decodeTeamProtocolSupportV1(answer)).toEqual(support);
});

// The 65 equal names show that the count is checked before duplicates are removed; otherwise they
// would shrink to one.
test.each([
  ['an app version of 65 characters', { appVersion: '1'.repeat(65) }],
  ['version 0', { protocol: { minimum: 0, maximum: 9 } }],
  ['version 65536', { protocol: { minimum: 3, maximum: 65_536 } }],
  ['a range that ends before it begins', { protocol: { minimum: 4, maximum: 3 } }],
  ['65 capabilities, all the same', { capabilities: new Array(65).fill('a') }],
  ['a capability in upper case', { capabilities: ['Browser'] }],
])('does not read %s', (_, change) => {
  expect(() => decodeTeamProtocolSupportV1({ ...support, ...change })).toThrow(
    'Invalid Team API compatibility response.',
  );
});

// The last name ends in a line break, which $ without the m flag does not skip in JavaScript.
test.each(['-a', 'a-', 'a--b', '1a', '', 'a'.repeat(65), 'a\n'])('%j is no capability', (name) => {
  expect(isCapability(name)).toBe(false);
});

const range = (minimum: number, maximum: number) => ({ minimum, maximum });

// For 3 to 9 against 1 to 4, the lower maximum is 4 and the higher minimum 3, so 4 is common. For
// 1 to 2 against 3 to 9, 2 lies below 3 and the client is behind.
test.each([
  [range(1, 3), range(3, 9), 3, null],
  [range(3, 9), range(1, 4), 4, null],
  [range(1, 2), range(3, 9), null, 'client_update_required'],
  [range(5, 9), range(1, 4), null, 'host_update_required'],
])('a client of %o and a host of %o', (client, host, common, direction) => {
  expect(highestCommonTeamProtocol(client, host)).toBe(common);
  expect(teamProtocolUpdateDirection(client, host)).toBe(direction);
});
