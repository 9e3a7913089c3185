/*
 * Checks how links from outside are sorted into kinds, which paths are passed on as they are, and
 * how links are remembered by id. The remembered links live in the module and are not cleared
 * between tests, so ids keep counting up and entries of earlier tests still take up places.
 */
import { expect, test } from 'vitest';
import { VOSEL_BRAND } from '#/contracts/values/brand';
import {
  forgetIncomingLink,
  parseIncomingLink,
  pendingSignInLinkId,
  readIncomingLink,
  redirectIncomingLink,
} from './incoming-links';

const { webOrigin } = VOSEL_BRAND;
const CODE = 'x'.repeat(43);
const TEMPLATE = 'a'.repeat(22);

const inviteQuery = (api: string) =>
  new URLSearchParams({
    api,
    server: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d01',
    fingerprint: CODE,
    invite: CODE,
  });
const ownInvite = inviteQuery(`${webOrigin}/`);
const foreignInvite = inviteQuery('https://agents.home.example/');
const pairing = `mobile-connect?api=https%3A%2F%2Fhome.example&ticket=${CODE}`;

/**
 * '/incoming-link?request=7' gives '7'. A route without a query gives '', an id under which
 * nothing is stored.
 */
const idOf = (route: string) => new URLSearchParams(route.split('?')[1]).get('request') ?? '';

// The same foreign invite passes as an app link but not on the web origin, since isInviteLink
// accepts a self-hosted service only for the app's own scheme. A pairing link is refused as soon
// as it has a user name or a port.
test.each([
  [`${webOrigin}/join?${ownInvite}`, 'invite'],
  [`vosel-bot://join?${foreignInvite}`, 'invite'],
  [`${webOrigin}/join?${foreignInvite}`, 'invalid'],
  [`${webOrigin}/marketplace/skills/notes`, 'marketplace'],
  [`vosel-bot://agents/${TEMPLATE}`, 'template'],
  [`vosel-bot://${pairing}`, 'pairing'],
  [`vosel-bot://user@${pairing}`, 'invalid'],
  [`vosel-bot://${pairing.replace('?', ':80?')}`, 'invalid'],
  ['vosel-bot://plugins/notes', 'plugin'],
  ['https://elsewhere.example/join', 'invalid'],
  ['no link at all', 'invalid'],
])('%s is of the kind "%s"', (link, kind) => {
  expect(parseIncomingLink(link).kind).toBe(kind);
});

// '/marketplace' stays a route of the app because only paths with something after its slash count
// as links.
test.each([
  ['vosel-bot:', '/'],
  ['vosel-bot:///', '/'],
  ['exp://192.168.0.2:8081', 'exp://192.168.0.2:8081'],
  ['/connected', '/connected'],
  ['/marketplace', '/marketplace'],
  ['/join/', '/join/'],
])('%s opens %s', (path, route) => {
  expect(redirectIncomingLink(path)).toBe(route);
});

test('a path of the web origin is the link that it stands for', () => {
  const id = idOf(redirectIncomingLink(`/agents/${TEMPLATE}`));
  expect(readIncomingLink(id)).toMatchObject({ kind: 'template', templateId: TEMPLATE });
  // Both spellings are rebuilt into the same share url, so the second finds the first one's entry
  // and gets its id.
  expect(idOf(redirectIncomingLink(`vosel-bot://agents/${TEMPLATE}`))).toBe(id);
  expect(readIncomingLink(idOf(redirectIncomingLink('//evil.example/join'))).kind).toBe('invalid');
});

test('the latest eight links are kept, and the last that waits for a sign-in is found', () => {
  const first = idOf(redirectIncomingLink('vosel-bot://marketplace/skills/first'));
  const last = idOf(redirectIncomingLink('vosel-bot://marketplace/skills/last'));
  // Invalid links are not matched with earlier ones, so these six take six places. Together with
  // first and last that makes eight, and whatever earlier tests left has been pushed out. The
  // pairing link is the ninth and drops first, the oldest.
  for (let count = 0; count < 6; count += 1) redirectIncomingLink('vosel-bot://nowhere');
  expect(readIncomingLink(first).kind).toBe('marketplace');
  redirectIncomingLink(`vosel-bot://${pairing}`);
  expect(readIncomingLink(first).kind).toBe('invalid');
  expect(pendingSignInLinkId()).toBe(last);
  forgetIncomingLink(last);
  expect(pendingSignInLinkId()).toBeUndefined();
});
