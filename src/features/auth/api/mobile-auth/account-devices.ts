/*
 * Lists the devices on which an account is signed in, and ends the session of another phone, both
 * through the account service. Each call sends the session's token and then goes through the same
 * order of checks: an ended session first, any other refusal next, and for the list also the shape
 * of the answer.
 */
import { pathSegment } from '#/contracts/team-protocol/path-segment';
import {
  anyOf,
  copyMembers,
  listOf,
  recordGuard,
  textMatching,
} from '#/contracts/values/record-guard';
import { isBoolean, isFiniteNumber, isString } from '#/contracts/values/value-guards';
import { bearer, callAccountService } from './account-call';
import { checkMobileAuthorization } from './account-request';
import { authError } from './auth-errors';
import type { MobileCredential } from './session-records';

/** A device on which the account is signed in. Times are in milliseconds since 1970. */
export type MobileAccountSession = {
  sessionId: string;
  name: string;
  kind: 'desktop' | 'mobile';
  /** This phone. */
  current: boolean;
  connectedAt: number;
  lastActiveAt: number;
  /** Not a device of the user, but a server that the account service runs. */
  hostedServer?: boolean;
};

const PATH = '/v1/mobile-auth/devices';
const QUERY = '?includeDesktop=true';
const UUID = /^[0-9a-f]{8}(?:-[0-9a-f]{4}){3}-[0-9a-f]{12}$/i;

/**
 * The second group holds what an answer may leave out; the fields in the first must be there.
 */
const isAccountSession = recordGuard<MobileAccountSession>(
  {
    sessionId: textMatching(UUID),
    name: isString,
    kind: anyOf(['desktop', 'mobile']),
    current: isBoolean,
    connectedAt: isFiniteNumber,
    lastActiveAt: isFiniteNumber,
  },
  { hostedServer: isBoolean },
);
const isSessionList = listOf(isAccountSession);

export async function listMobileAccountSessions(
  session: MobileCredential,
  signal?: AbortSignal,
): Promise<MobileAccountSession[]> {
  const { response, body } = await callAccountService({
    apiUrl: session.apiUrl,
    path: `${PATH}${QUERY}`,
    headers: bearer(session),
    signal,
  });
  // Has to come before the general check: a 401 would otherwise read as a failed load, and the
  // ended session would stay stored.
  await checkMobileAuthorization(response, session);
  if (!response.ok) throw authError('mobile.auth.error.sessionsLoadFailed');
  const sessions = body?.sessions;
  // A body that is no JSON object, or has no `sessions`, ends here too, so an unusable answer
  // isn't taken for an empty list.
  if (!isSessionList(sessions)) {
    throw new Error('The account service returned an invalid device list.');
  }
  // Takes over the members that the guard knows, so extra fields of the answer go no further.
  return sessions.map((item) => copyMembers(item, isAccountSession.keys));
}

/** Signs another phone out. */
export async function revokeMobileAccountSession(
  session: MobileCredential,
  target: MobileAccountSession,
): Promise<void> {
  // Both refusals come before any request and rest on the entry as it was listed.
  if (target.current) throw authError('mobile.auth.error.useSignOut');
  if (target.kind === 'desktop') throw authError('mobile.auth.error.desktopSession');
  const { response } = await callAccountService({
    apiUrl: session.apiUrl,
    path: `${PATH}/${pathSegment(target.sessionId)}${QUERY}`,
    method: 'DELETE',
    headers: bearer(session),
  });
  await checkMobileAuthorization(response, session);
  if (!response.ok) throw authError('mobile.auth.error.disconnectFailed');
}
