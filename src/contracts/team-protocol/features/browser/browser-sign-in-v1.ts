/*
 * Describes the route that hands a list of cookies to a host to sign a browser tab in. One field
 * table feeds two decoders: a strict one for the route, which refuses unknown members, and a
 * tolerant one that drops them. The answer carries a count alone. Which cookies belong to a host
 * is a separate check, independent of the decoding.
 */
import { copyDecoder, listDecoder } from '../../../values/decoder-helpers';
import { integerFrom, recordGuard } from '../../../values/record-guard';
import { isDynamicRecord } from '../../../values/value-guards';
import {
  adminRoute,
  boolean,
  count,
  fields,
  identifier,
  nullable,
  oneOf,
  type RouteCodecs,
  strictFields,
  string,
} from '../route-codecs';

export const BROWSER_SIGN_IN_CAPABILITY = 'browser-sign-in';

export const BROWSER_SIGN_IN_ROUTES = { import: '/v1/browser/sign-in' } as const;

const INVALID_REQUEST = 'Invalid browser sign-in request.';
const MAX_COOKIES = 150;

const cookie = fields({
  name: string(4096),
  value: string(4096),
  domain: string(253),
  path: string(1024),
  secure: boolean,
  httpOnly: boolean,
  sameSite: oneOf('unspecified', 'no_restriction', 'lax', 'strict'),
  /** Null for a cookie that ends with the browser session. */
  expirationDate: nullable(count),
});

const SIGN_IN = { tabId: identifier, cookies: listDecoder(cookie, INVALID_REQUEST, MAX_COOKIES) };
const signIn = fields(SIGN_IN);

export type BrowserSignInImport = ReturnType<typeof signIn>;

/** The cookies that sign a browser tab in. */
export function decodeBrowserSignInImport(value: unknown): BrowserSignInImport {
  // The length is tested before any cookie is decoded: 150 go on to `signIn`, 151 fail at once
  // with the fixed message.
  const cookies = isDynamicRecord(value) ? value.cookies : undefined;
  if (!Array.isArray(cookies) || cookies.length > MAX_COOKIES) throw new Error(INVALID_REQUEST);
  return signIn(value);
}

/** How many cookies the host took. */
export type BrowserSignInResult = { cookies: number };

export const decodeBrowserSignInResult = copyDecoder(
  recordGuard<BrowserSignInResult>({ cookies: integerFrom(0) }),
  'Invalid browser sign-in result.',
);

export const BROWSER_SIGN_IN_CODECS: RouteCodecs = new Map([
  [
    BROWSER_SIGN_IN_ROUTES.import,
    adminRoute(strictFields(INVALID_REQUEST, SIGN_IN), decodeBrowserSignInResult),
  ],
]);

/**
 * Every label needs at least one character, so "example..com" fails. A leading dot must be
 * stripped first.
 */
const COOKIE_DOMAIN = /^[a-z0-9_-]+(?:\.[a-z0-9_-]+)*$/;

/** Also a cookie of a subdomain belongs to the host: signing in often passes through one. */
export function browserSignInCookieFitsHost(cookieDomain: string, hostName: string): boolean {
  const domain = cookieDomain.replace(/^\./, '').toLowerCase();
  const host = hostName.toLowerCase();
  if (host === '' || !COOKIE_DOMAIN.test(domain)) return false;
  // The dot put before the suffix keeps "example.com" off "badexample.com". A domain without a
  // dot, such as "com", fits only a host of exactly that name, or every site under it would match.
  return (
    domain === host ||
    (domain.includes('.') && host.endsWith(`.${domain}`)) ||
    domain.endsWith(`.${host}`)
  );
}
