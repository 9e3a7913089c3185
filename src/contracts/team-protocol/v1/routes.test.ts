/*
 * Checks which route key a method and path lead to, and that capability names must match to the
 * letter.
 */
import { expect, test } from 'vitest';
import { isTeamProtocolV1Capability, teamProtocolV1HttpRoute } from './routes';

// Dot segments are resolved first, so "/v1/agents/alpha/../../me" becomes "/v1/me". An encoded
// slash stays inside its segment, which keeps "a%2Fb" a single id. An empty id matches nothing,
// and a trailing slash counts, except on the one call that lists it.
test.each([
  ['GET', '/v1/messages/search?q=plan#top', 'GET message-search'],
  ['GET', 'ftp://elsewhere.example/v1/compatibility', 'GET compatibility'],
  ['GET', '/v1/agents/alpha/../../me', 'GET me'],
  ['GET', '/v1/me/', null],
  ['get', '/v1/me', null],
  ['GET', '/v1/agents/status', 'GET agent-status'],
  ['PATCH', '/v1/agents/status', 'PATCH agent'],
  ['PATCH', '/v1/agents/alpha/', 'PATCH agent'],
  ['GET', '/v1/agents/alpha', null],
  ['POST', '/v1/agents/a%2Fb/messages', 'POST messages'],
  ['GET', '/v1/agents//memories', null],
  ['GET', '/v1/agents/alpha/memories/', null],
  ['PATCH', '/v1/agents/alpha/memories/mem-1', 'PATCH memory'],
  ['DELETE', '/v1/agents/alpha/memories/mem-1', null],
  ['POST', '/v1/agents/alpha/routines/r1/test', 'POST routine-test'],
  ['DELETE', '/v1/agents/alpha/avatar', 'DELETE agent-avatar'],
  ['GET', '/v1/direct/conversations/t1/read', 'GET direct-conversation'],
  ['POST', '/v1/direct/conversations/t1/read', 'POST direct-conversation-read'],
  ['POST', '/v1/direct/conversations/t1/page', null],
  ['PATCH', '/v1/team/members/member-1', 'PATCH team-member'],
  ['DELETE', '/v1/team/members/member-1', null],
])('%s %s is %s', (method, path, routeKey) => {
  expect(teamProtocolV1HttpRoute(method, path)).toBe(routeKey);
});

test('capabilities are compared exactly', () => {
  expect(['sidebar-layout', 'Sidebar-layout', '', null].map(isTeamProtocolV1Capability)).toEqual([
    true,
    false,
    false,
    false,
  ]);
});
