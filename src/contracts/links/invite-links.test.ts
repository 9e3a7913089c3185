import { expect, test } from 'vitest';
import {
  VOSEL_BOT_CONTROL_PLANE_ORIGIN as ACCOUNT,
  createInviteUrl,
  createVoselBotInviteUrl,
  createWebAppInvitePath,
  type InvitePayload,
  inviteUrlFromWebAppSearch,
  inviteUseCount,
  isCanonicalInviteUrl,
  isPermanentInvite,
  isValidRemoteApiUrl,
  PERMANENT_INVITE_EXPIRES_AT_MS,
  parseInviteUrl,
  permanentInviteExpiresAt,
  selfHostedApiOrigin,
  toVoselBotInviteUrl,
  VOSEL_BOT_INVITE_ORIGIN as WEB,
} from './invite-links';

const INVALID = 'The Dovik invitation link is invalid.';
const own = { selfHostedApiOrigin: 'https://team.test:8443' };
const payload: InvitePayload = {
  apiUrl: `${ACCOUNT}/`,
  serverId: '5d0f2a1c-6b7e-4c39-9f10-2a8e4b6c1d01',
  fingerprint: 'F'.repeat(43),
  token: 'T'.repeat(32),
};
const ownPayload = { ...payload, apiUrl: 'https://team.test:8443' };
const link = createInviteUrl(payload);
const query = link.slice(link.indexOf('?'));

test('each form of a link leads back to its invitation', () => {
  expect(link).toBe(
    `${WEB}/join?api=${encodeURIComponent(`${ACCOUNT}/`)}&server=${payload.serverId}` +
      `&fingerprint=${payload.fingerprint}&invite=${payload.token}`,
  );
  const appLink = createVoselBotInviteUrl(payload);
  expect(appLink).toBe(`vosel-bot://join${query}`);
  expect(toVoselBotInviteUrl(link)).toBe(appLink);
  expect(createWebAppInvitePath(appLink)).toBe(`/app${query}`);
  expect(parseInviteUrl(link)).toEqual(payload);
  expect(parseInviteUrl(appLink.replace('join?', 'join/?'))).toEqual(payload);
  expect([link, appLink, 'x'].map((text) => isCanonicalInviteUrl(text))).toEqual([
    true,
    false,
    false,
  ]);
});

test('a self-hosted account service is accepted only where it is named', () => {
  const ownLink = createInviteUrl(ownPayload, own);
  expect(ownLink).toMatch(/^vosel-bot:/);
  expect(parseInviteUrl(ownLink, own)).toEqual(ownPayload);
  expect(parseInviteUrl(ownLink.replace('vosel-bot://join', `${WEB}/join`), own)).toEqual(
    ownPayload,
  );
  expect(() => parseInviteUrl(ownLink)).toThrow(INVALID);
  expect(() => createInviteUrl(ownPayload)).toThrow(INVALID);
  expect(createInviteUrl(payload, own)).toBe(link);
});

test.each([
  ['upper case', link.replace(WEB, WEB.toUpperCase())],
  ['the default port', link.replace(WEB, `${WEB}:443`)],
  ['spaces around', ` ${link}\n`],
])('%s is no difference', (_, text) => {
  expect(parseInviteUrl(text)).toEqual(payload);
});

test.each([
  ['another origin', link.replace(WEB, 'https://evil.test')],
  ['a longer path', link.replace('/join', '/join/')],
  ['a login', link.replace('https://', 'https://me@')],
  ['a port', link.replace(WEB, `${WEB}:8443`)],
  ['a port in an app link', `vosel-bot://join:1${query}`],
  ['a fragment', `${link}#x`],
  ['a fifth key', `${link}&utm=1`],
  ['a repeated key', `${link}&invite=${payload.token}`],
  ['a repeated key in place of another', link.replace('server=', 'invite=')],
  ['keys run together', link.replace('api=', 'api,fingerprint=').replace('&fingerprint=', '&x=')],
  ['an empty token', link.replace(payload.token, '')],
  ['a token too long', `${link}${'T'.repeat(33)}`],
  ['another kind of id', link.replace('-4c39-', '-1c39-')],
  ['another account service', link.replace(encodeURIComponent(ACCOUNT), 'https://evil.test')],
])('%s makes a link invalid', (_, text) => {
  expect(() => parseInviteUrl(text)).toThrow(INVALID);
});

test('what is no address at all gets a hint of its own', () => {
  expect(() => parseInviteUrl('join me')).toThrow('Enter a valid Dovik invitation link.');
});

test.each([
  [ACCOUNT, true],
  [`${ACCOUNT}:8443/`, false],
  [`${ACCOUNT}/v1`, false],
  [`${ACCOUNT}/?x`, false],
  [ACCOUNT.replace('https://', 'https://me@'), false],
  [ACCOUNT.replace('https', 'http'), false],
  ['https://blue-sky-7.trycloudflare.com', true],
  ['https://a.b.trycloudflare.com', false],
  ['https://trycloudflare.com', false],
  ['https://x.trycloudflare.com:8443', false],
  ['https://x.trycloudflare.com.evil.test', false],
  ['https://team.test:8443/', true],
  ['http://team.test:8443/', false],
  ['https://team.test/', false],
])('invitations of %s are accepted: %s', (address, accepted) => {
  expect(isValidRemoteApiUrl(address, own)).toBe(accepted);
});

test.each([
  ['https://team.test:8443/v1?x#y', 'https://team.test:8443'],
  ['http://team.test', undefined],
  [WEB, undefined],
  [ACCOUNT, undefined],
  ['https://x.trycloudflare.com/', undefined],
  ['', undefined],
  [null, undefined],
])('%s is self-hosted at %s', (address, origin) => {
  expect(selfHostedApiOrigin(address)).toBe(origin);
});

test('the web app finds the invitation among other parameters', () => {
  expect(inviteUrlFromWebAppSearch(`${query}&utm=1`)).toBe(link);
  expect(inviteUrlFromWebAppSearch(`${query}&invite=x`)).toBeNull();
  expect(inviteUrlFromWebAppSearch('?utm=1')).toBeNull();
});

test.each([
  [true, 0, true],
  ['true', 0, false],
  [false, PERMANENT_INVITE_EXPIRES_AT_MS, true],
  [false, PERMANENT_INVITE_EXPIRES_AT_MS - 1, false],
  [undefined, permanentInviteExpiresAt(), true],
  [undefined, '+275760-09-13T00:00:00.000Z', true],
  [undefined, '2026-01-01T00:00:00Z', false],
  [undefined, 'never', false],
])('marked %s and expiring at %s, an invitation is permanent: %s', (mark, expiresAt, expected) => {
  expect(isPermanentInvite(mark, expiresAt)).toBe(expected);
});

test('only whole numbers count the uses of an invitation', () => {
  expect([3, -1, 2.5, '3', undefined].map(inviteUseCount)).toEqual([3, 0, 0, 0, 0]);
});
