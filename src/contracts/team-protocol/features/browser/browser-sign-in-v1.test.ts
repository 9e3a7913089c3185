/*
 * Checks the sign-in contract from both ends: the route codec that takes the request and the
 * tolerant decoder behind it, then the rule that matches cookies to hosts. One sample cookie holds
 * a recognisable value, so the refusal cases can prove that errors never repeat it.
 */
import { expect, test } from 'vitest';
import {
  BROWSER_SIGN_IN_CODECS,
  BROWSER_SIGN_IN_ROUTES,
  browserSignInCookieFitsHost,
  decodeBrowserSignInImport,
} from './browser-sign-in-v1';

const cookie = {
  name: 'session',
  value: 'hunter2',
  domain: '.example.com',
  path: '/',
  secure: true,
  httpOnly: true,
  sameSite: 'lax',
  expirationDate: null,
};
const route = BROWSER_SIGN_IN_CODECS.get(BROWSER_SIGN_IN_ROUTES.import);

test('cookies reach the host whole', () => {
  const signIn = {
    tabId: 'tab-1',
    cookies: [cookie, { ...cookie, expirationDate: 1_900_000_000 }],
  };
  expect(route?.request(signIn)).toStrictEqual(signIn);
  // The plain decoder drops an unknown member, while the route's strict one, on the next line,
  // refuses the whole request for it.
  expect(decodeBrowserSignInImport({ ...signIn, extra: 1 })).toStrictEqual(signIn);
  expect(() => route?.request({ ...signIn, extra: 1 })).toThrow('Invalid browser sign-in request.');
  expect(route?.response(200, { cookies: 2, extra: 1 })).toStrictEqual({ cookies: 2 });
  expect(() => route?.response(200, { cookies: -1 })).toThrow('Invalid browser sign-in result.');
});

// 151 cookies is one above the limit, and an `undefined` end differs from null: null is a valid
// answer, a missing one is not.
test.each([
  ['too many cookies', Array(151).fill(cookie)],
  ['another site rule', [{ ...cookie, sameSite: 'none' }]],
  ['no end named', [{ ...cookie, expirationDate: undefined }]],
  ['no list', cookie],
])('refused without a word of the cookies: %s', (_, cookies) => {
  const signIn = { tabId: 'tab-1', cookies };
  for (const decode of [decodeBrowserSignInImport, route?.request]) {
    // The anchored pattern leaves no room for a digit or a quotation in the message.
    expect(() => decode?.(signIn)).toThrow(/^Invalid [a-z -]+\.$/);
    expect(() => decode?.(signIn)).not.toThrow('hunter2');
  }
});

test.each([
  ['.Example.com', 'shop.example.com', true],
  ['example.com', 'EXAMPLE.com', true],
  ['a.example.com', 'example.com', true],
  ['com', 'example.com', false],
  ['example.com', 'badexample.com', false],
  ['exa mple.com', 'exa mple.com', false],
  ['example..com', 'example..com', false],
  ['example.com', '', false],
])('a cookie of %s on %s: %s', (domain, host, fits) => {
  expect(browserSignInCookieFitsHost(domain, host)).toBe(fits);
});
