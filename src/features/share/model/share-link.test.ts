/*
 * Checks which links count as a share and which route they open, including that unknown parameters
 * are left behind.
 */
import { expect, test } from 'vitest';
import { incomingShareRoute, isIncomingShareLink } from './share-link';

// An empty "id=" is dropped rather than passed on, and the slash in "studio/ada" is encoded as
// "%2F".
test.each([
  ['a share with its id', 'vosel-bot://share?id=a%20b%26c', '/incoming-share?id=a%20b%26c'],
  [
    'a share for an agent',
    'vosel-bot://share?agent=studio/ada&id=',
    '/incoming-share?agent=studio%2Fada',
  ],
  ['a share of the extension', 'vosel-bot://expo-sharing', '/incoming-share'],
  ['foreign parameters', 'vosel-bot://share/?id=1&redirect=/settings', '/incoming-share?id=1'],
])('%s opens its route', (_, link, route) => {
  expect(isIncomingShareLink(link)).toBe(true);
  expect(incomingShareRoute(link)).toBe(route);
});

// Scheme and host both have to match: "share" as a parameter name is not enough.
test.each([
  'vosel-bot://shares?id=1',
  'vosel-bot://join?share=1',
  'https://share?id=1',
  'share?id=1',
  '',
])('"%s" is no share', (link) => {
  expect(isIncomingShareLink(link)).toBe(false);
});
