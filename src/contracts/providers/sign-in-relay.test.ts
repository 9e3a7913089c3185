/*
 * Pins down which authorization links can be relayed to the phone, which pasted addresses answer a
 * sign-in, and where the decoders draw their limits. The functions are pure, so the cases need no
 * setup beyond a builder for authorization pages.
 */
import { expect, test } from 'vitest';
import {
  decodeMcpSignInAppState,
  decodeMcpSignInStates,
  decodeSignInRelayFlow,
  decodeSignInRelayStatus,
  loopbackCallback,
  relayableSignInLink,
  relayCallbackQuery,
} from './sign-in-relay';

/**
 * The encoding keeps the redirect's own "?" and "&" inside one parameter instead of letting them
 * add parameters to the page.
 */
const page = (redirect: string, state = 'abc') =>
  `https://login.test/authorize?state=${state}&redirect_uri=${encodeURIComponent(redirect)}`;

test.each([
  ['http://localhost:8931/callback?x=1', { port: 8931, path: '/callback', state: 'abc' }],
  ['http://127.0.0.1:1', { port: 1, path: '/', state: 'abc' }],
  ['https://localhost:8931/callback', null],
  ['http://[::1]:8931/callback', null],
  ['http://localhost/callback', null],
  ['http://localhost:80/callback', null],
  ['http://localhost.evil.test:8931/callback', null],
  ['http://localhost@evil.test:8931/callback', null],
  ['callback', null],
  ['', null],
])('a sign-in that returns to %s', (redirect, callback) => {
  expect(loopbackCallback(page(redirect))).toEqual(callback);
  // Yields null for a null callback and the unchanged link otherwise, so one column serves both
  // functions.
  expect(relayableSignInLink(page(redirect))).toBe(callback && page(redirect));
});

test('a link without a state, or without https, is not for the phone', () => {
  const link = page('http://localhost:8931/callback', '');
  expect(loopbackCallback(link)?.state).toBe('');
  expect(relayableSignInLink(link)).toBeNull();
  // The replacement hits only the first "https", the page's own scheme; the state is present, so
  // the scheme alone causes the refusal.
  expect(relayableSignInLink(page('http://localhost:8931').replace('https', 'http'))).toBeNull();
});

/**
 * The outer blanks must be trimmed, while "%2F" must stay encoded in the query that is handed on.
 */
const address = ' http://localhost:8931/callback?code=a%2Fb&state=abc ';

test.each([
  ['the expected state', address, 'abc', 'code=a%2Fb&state=abc'],
  ['another state', address, 'abcd', null],
  ['no expected state', address, null, 'code=a%2Fb&state=abc'],
  ['a refusal', 'http://localhost:8931/?error=denied', null, 'error=denied'],
  ['neither code nor error', 'http://localhost:8931/?state=abc', 'abc', null],
  ['no address', 'code=a&state=abc', 'abc', null],
])('a pasted address with %s', (_, pasted, state, query) => {
  expect(relayCallbackQuery(pasted, state)).toBe(query);
});

test('a relayed sign-in returns to a real port', () => {
  const callback = { port: 65535, path: '/callback', state: null };
  const result = { toolCount: 0, error: null };
  const status = { authorizeUrl: page('http://localhost:65535/callback'), callback, result };
  // The extra member must vanish, which shows that the decoder copies the declared members.
  expect(decodeSignInRelayStatus({ ...status, x: 1 })).toStrictEqual(status);
  const early = { authorizeUrl: null, callback: null, result: null };
  expect(decodeSignInRelayStatus(early)).toStrictEqual(early);
  // An undefined callback is refused although null is valid; the two ports lie just outside 1 to
  // 65535.
  for (const broken of [undefined, { ...callback, port: 0 }, { ...callback, port: 65536 }]) {
    expect(() => decodeSignInRelayStatus({ ...status, callback: broken })).toThrow(
      'Invalid sign-in relay response.',
    );
  }
  expect(() => decodeSignInRelayFlow({ flowId: '' })).toThrow('Invalid sign-in relay response.');
});

test('a sign-in to an MCP server names its app by a client id', () => {
  const states = [{ mcpServerId: 'mcp-1', signedIn: true }];
  // This decoder hands back the very array it checked, without copying.
  expect(decodeMcpSignInStates(states)).toBe(states);
  expect(() => decodeMcpSignInStates([{ ...states[0], needsSignIn: null }])).toThrow(
    'Invalid MCP server response.',
  );
  const app = { clientId: 'client', secretSaved: true, scope: '' };
  const state = { redirectUrl: null, app };
  expect(decodeMcpSignInAppState(state)).toStrictEqual(state);
  expect(() => decodeMcpSignInAppState({ ...state, app: { ...app, clientId: '' } })).toThrow(
    'Invalid MCP server response.',
  );
});
