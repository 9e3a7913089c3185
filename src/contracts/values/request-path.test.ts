/*
 * Checks which path is read from an address, and that the cache does not change the answer.
 */
import { expect, test } from 'vitest';
import { requestPath } from './request-path';

test.each([
  ['/v1/agents/a1/queue?after=/v1/x#top', '/v1/agents/a1/queue'],
  ['/v1/agents/../team', '/v1/team'],
  ['v1/agents', '/v1/agents'],
  ['/v1/agents/a b', '/v1/agents/a%20b'],
  ['https://host.example/v1/agents?x', '/v1/agents'],
])('%s leads to %s', (address, path) => {
  expect(requestPath(address)).toBe(path);
});

// The cache is emptied when a 65th address arrives, so the second pass has to work the paths out
// again.
test('answers stay right beyond what is remembered', () => {
  const ids = Array.from({ length: 200 }, (_, index) => `/v1/agents/${index}`);
  expect([...ids, ...ids].map((path) => requestPath(`${path}?page=2`))).toEqual([...ids, ...ids]);
});
