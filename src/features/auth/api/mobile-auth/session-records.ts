import {
  isMobileConnectHostBinding,
  type MobileConnectHostBinding,
  mobileConnectApiOrigin,
} from '#/contracts/links/mobile-connect';
import {
  copyMembers,
  nullableOf,
  recordGuard,
  textMatching,
} from '#/contracts/values/record-guard';
import { isBoolean, isDynamicRecord, isString } from '#/contracts/values/value-guards';

/** What is needed to use a session, or to end it. It tells one session from another. */
export type MobileCredential = {
  /** The origin of the account service. */
  apiUrl: string;
  sessionToken: string;
};

export type MobileUser = {
  id: string;
  email: string;
  name: string | null;
  /** May be relative to the account service. */
  avatarUrl: string | null;
  /** The account's choice; null when there is none yet. */
  analyticsEnabled: boolean | null;
};

/** The signed-in account, and how it was signed in. */
export type MobileSession = MobileCredential & { user: MobileUser } & (
    | { host: MobileConnectHostBinding; signIn?: undefined }
    | { signIn: 'email'; host?: undefined }
  );

/** As it can stand in a request header: no error about the header then has a reason to quote it. */
const SESSION_TOKEN = /^[\x20-\x7e]{1,512}$/;

const isSessionToken = textMatching(SESSION_TOKEN);

const isUser = recordGuard<Omit<MobileUser, 'analyticsEnabled'>>({
  id: isString,
  email: isString,
  name: nullableOf(isString),
  avatarUrl: nullableOf(isString),
});

export function sameCredential(
  one: MobileCredential | null | undefined,
  other: MobileCredential | null | undefined,
): boolean {
  return one?.sessionToken === other?.sessionToken && one?.apiUrl === other?.apiUrl;
}

export function sameUser(one: MobileUser, other: MobileUser): boolean {
  return (
    one.id === other.id &&
    one.email === other.email &&
    one.name === other.name &&
    one.avatarUrl === other.avatarUrl &&
    one.analyticsEnabled === other.analyticsEnabled
  );
}

export function decodeUser(value: unknown): MobileUser {
  const analyticsEnabled = (isDynamicRecord(value) && value.analyticsEnabled) ?? null;
  if (!isUser(value) || !nullableOf(isBoolean)(analyticsEnabled)) {
    throw new Error('The account service returned an invalid user.');
  }
  return { ...copyMembers(value, isUser.keys), analyticsEnabled };
}

/** Reads what the account service answers to a sign-in, or what was stored of it. */
export function decodeMobileSession(
  value: unknown,
  apiUrl: string,
  emailSignIn: boolean,
): MobileSession {
  if (!isDynamicRecord(value) || !isSessionToken(value.sessionToken)) {
    throw new Error('The account service returned an invalid mobile session.');
  }
  const session = { apiUrl, sessionToken: value.sessionToken, user: decodeUser(value.user) };
  const { host } = value;
  if (emailSignIn && host === undefined) return { ...session, signIn: 'email' };
  if (emailSignIn || !isMobileConnectHostBinding(host)) {
    throw new Error('The mobile session host is invalid.');
  }
  return { ...session, host: { hostId: host.hostId, fingerprint: host.fingerprint } };
}

export function decodeStoredMobileCredential(value: unknown): MobileCredential {
  if (!isDynamicRecord(value) || !isString(value.apiUrl) || !isSessionToken(value.sessionToken)) {
    throw new Error('Invalid stored mobile credential.');
  }
  const apiUrl = mobileConnectApiOrigin(value.apiUrl);
  if (apiUrl === null) throw new Error('Invalid stored account API.');
  return { apiUrl, sessionToken: value.sessionToken };
}

export function decodeStoredMobileSession(value: unknown): MobileSession {
  const { apiUrl } = decodeStoredMobileCredential(value);
  return decodeMobileSession(value, apiUrl, isDynamicRecord(value) && value.signIn === 'email');
}
