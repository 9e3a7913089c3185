/*
 * Runs the codec of each example route on sound values and then on values broken in one place at a
 * time. pathsIn lists the places, withMember puts BROKEN there, and uncheckedMembers reports where
 * it came through. The other tests hold the examples against the route tables and check that
 * certain choices are refused.
 */
import { expect, test } from 'vitest';
import { type Path, withMember } from '../../testing/grown-sample';
import { OPTIONAL_ROUTES, teamSideRouteCodec } from '../adapters/optional-routes';
import { SKILLS_ADMIN_ROUTES } from './agents/skills-admin-v1';
import { CHANNEL_ROUTES } from './channels/channel-routes';
import { HOST_MEMBER_UPDATE_ROUTES } from './hosts/host-member-update-v1';
import { STORAGE_ROUTES } from './hosts/storage-routes';
import { MCP_ROUTES } from './providers/mcp-routes';
import { PROVIDER_ACCOUNT_RELAY_ROUTES } from './providers/provider-account-relay-v1';
import { PROVIDERS_ADMIN_ROUTES } from './providers/providers-admin-v1';
import { PROVIDERS_V4_ROUTES } from './providers/providers-v4';
import { ROUTE_EXAMPLES } from './testing/sample-routes';

/** No JSON value, so no codec that checks a member lets it through. */
const BROKEN = Symbol('broken');

/**
 * Handed to every answer codec, so the examples are read with all four switched on.
 */
const FLAGS = {
  historyExtent: true,
  channelAttention: true,
  agentTaskUiBlocks: true,
  uiBlocksV2: true,
};

/**
 * The value itself comes first, as the empty path, then its members depth first: { a: { b: 1 } }
 * gives [], ['a'] and ['a', 'b'].
 */
function pathsIn(value: unknown, path: Path = []): Path[] {
  if (typeof value !== 'object' || value === null) return [path];
  return [
    path,
    ...Object.entries(value).flatMap(([key, member]) => pathsIn(member, [...path, key])),
  ];
}

/**
 * Compares by identity, which is enough for a symbol. The search ends only on values without
 * cycles.
 */
function contains(value: unknown, searched: unknown): boolean {
  return (
    value === searched ||
    (typeof value === 'object' &&
      value !== null &&
      Object.values(value).some((member) => contains(member, searched)))
  );
}

/** Which members of the value the codec gives on when they are broken. */
function uncheckedMembers(codec: (value: unknown) => unknown, value: unknown): string[] {
  const passes = (path: Path) => {
    try {
      // A codec may also drop the broken member: the result then lacks BROKEN, and the member does
      // not count as passed on.
      return contains(codec(withMember(value, path, BROKEN)), BROKEN);
    } catch {
      // Throwing is a refusal, which is what the test wants.
      return false;
    }
  };
  return pathsIn(value)
    .filter(passes)
    .map((path) => path.join('.'));
}

test.each(ROUTE_EXAMPLES)(
  '%s carries its request and its answer, and no broken one',
  (...example) => {
    const [route, request, answer] = example;
    const codec = teamSideRouteCodec(route);
    if (codec === null) throw new Error('The route has no codec.');
    const requestCodec = (body: unknown) => codec.request(route, body);
    const answerCodec = (body: unknown) => codec.response(route, 200, body, FLAGS);
    // The phone sends what the codec gives, and the host reads that with the same codec.
    expect(requestCodec(requestCodec(request))).toStrictEqual(request);
    // The strict comparison also tells a member that is undefined from one that is absent.
    expect(answerCodec(answerCodec(answer))).toStrictEqual(answer);
    expect(uncheckedMembers(requestCodec, request)).toEqual([]);
    expect(uncheckedMembers(answerCodec, answer)).toEqual([]);
  },
);

test('each route has one example', () => {
  const families = [CHANNEL_ROUTES, MCP_ROUTES, STORAGE_ROUTES].flatMap(Object.values<string>);
  const routes = [...OPTIONAL_ROUTES.keys(), ...families];
  // Both lists are sorted but keep their duplicates, so a second example for a route fails just as
  // a missing one does.
  expect(ROUTE_EXAMPLES.map(([route]) => route).sort()).toEqual(routes.sort());
});

test.each([
  [PROVIDERS_ADMIN_ROUTES.codeLoginStart, { provider: 'claude' }],
  [PROVIDERS_ADMIN_ROUTES.apiKeyClear, { provider: 'codex' }],
  [PROVIDERS_V4_ROUTES.runtimesDownload, { provider: 'muse' }],
  [PROVIDER_ACCOUNT_RELAY_ROUTES.start, { provider: 'grok', accountId: null }],
  [HOST_MEMBER_UPDATE_ROUTES.start, { mode: 'now' }],
  [SKILLS_ADMIN_ROUTES.uninstall, { agentId: 'mira', skillId: 'skill-1', removeModified: false }],
])('%s refuses what it does not offer: %j', (route, body) => {
  // For a route without a codec `?.` gives undefined and nothing is thrown, so the expectation
  // fails there too.
  expect(() => teamSideRouteCodec(route)?.request(route, body)).toThrow(/^Invalid .+\.$/);
});
