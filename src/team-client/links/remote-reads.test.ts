/*
 * Checks which reads get a time limit and how unread ids are merged.
 */
import { expect, test } from 'vitest';
import { mergeRemoteUnreadIds, remoteWorkspaceReadTimeout } from './remote-reads';

test.each([
  ['GET', '/v1/agents?all=1', 15_000],
  ['GET', '/v1/agents/a1/queue', 15_000],
  ['GET', '/v1/agents/a1/b2/conversation', undefined],
  ['POST', '/v1/agents', undefined],
])('%s %s may take %s ms', (method, path, expected) => {
  expect(remoteWorkspaceReadTimeout(method, path)).toBe(expected);
});

test('unread agents keep their order, and the very list when nothing changes', () => {
  const current = ['a', 'b'];
  const reads = { b: { unreadCount: 0 }, c: { unreadCount: 2 } };
  // The reads don't mention a, so it stays; b has 0 unread and goes; c has 2 and is added behind.
  expect(mergeRemoteUnreadIds(current, reads)).toEqual(['a', 'c']);
  expect(mergeRemoteUnreadIds(current, { b: { unreadCount: 1 } })).toBe(current);
});
