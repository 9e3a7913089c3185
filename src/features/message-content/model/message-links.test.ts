/*
 * Checks that web and mail links come back in normalised form, and that other schemes and app
 * paths give null.
 */
import { expect, test } from 'vitest';
import { messageLinkAddress } from './message-links';

test.each([
  ['https://x.org', 'https://x.org/'],
  ['MAILTO:ada@x.org', 'mailto:ada@x.org'],
  ['javascript:alert(1)', null],
  ['vosel-bot://pair', null],
  ['/settings', null],
])('a link to %s opens %s', (href, address) => {
  expect(messageLinkAddress(href)).toBe(address);
});
