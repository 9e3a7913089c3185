/*
 * Sends a good request and answer through the codec of each browser profile route, then tries
 * requests that must be refused. An extra key is added to the good bodies to show that it is
 * dropped.
 */
import { expect, test } from 'vitest';
import { BROWSER_PROFILES_CODECS, BROWSER_PROFILES_ROUTES } from './browser-profiles-v1';

/**
 * Has 32 lowercase hexadecimal digits. The same id in capitals is refused below.
 */
const profileId = '0123456789abcdef0123456789abcdef';
const profile = { id: profileId, name: 'Work', hue: 280, agentIds: ['agent-1'], tabCount: 0 };

/**
 * Throws on a missing route, so the tests fail with its name and not on an undefined value.
 */
function codec(route: keyof typeof BROWSER_PROFILES_ROUTES) {
  const found = BROWSER_PROFILES_CODECS.get(BROWSER_PROFILES_ROUTES[route]);
  if (found === undefined) throw new Error(`no codec: ${route}`);
  return found;
}

test.each([
  ['list', {}, { profiles: [profile], sharedAgentIds: ['agent-2'] }],
  ['create', { name: 'Work' }, profile],
  ['update', { profileId, hue: 0 }, profile],
  ['clear', { agentId: 'agent-1' }, {}],
  ['delete', { profileId }, {}],
  ['agent', { agentId: 'agent-1' }, { kind: 'shared' }],
  ['updateAgent', { agentId: 'a', profile: { kind: 'profile', profileId } }, { kind: 'agent' }],
  [
    'tabs',
    {},
    {
      tabs: [
        { tabId: 'tab-1', name: 'Work', hue: 280 },
        { tabId: 'tab-2', name: null, hue: null },
      ],
    },
  ],
] as const)('the call "%s" and its answer cross whole, without extras', (route, body, answer) => {
  expect(codec(route).request({ ...body, extra: 1 })).toStrictEqual(body);
  expect(codec(route).response(200, { ...answer, extra: 1 })).toStrictEqual(answer);
});

// The message may be just a part of the full text. In the second row "name" is unknown to this
// request and gets dropped, which leaves no target at all.
test.each([
  ['both targets', 'clear', { profileId, agentId: 'a' }, 'Invalid browser data clear request.'],
  ['no target', 'clear', { name: 'Work' }, 'Invalid browser data clear request.'],
  ['capitals in an id', 'delete', { profileId: profileId.toUpperCase() }, 'browser profile id'],
  ['a hue between two', 'update', { profileId, hue: 90 }, 'Invalid browser profile color.'],
] as const)('refused: %s', (_, route, body, message) => {
  expect(() => codec(route).request(body)).toThrow(message);
});
