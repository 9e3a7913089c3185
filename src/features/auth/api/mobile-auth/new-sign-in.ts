import type { DynamicRecord } from '#/contracts/values/value-guards';
import { authError } from './auth-errors';
import { mobileDeviceIdentity } from './device-identity';
import { readStoredSessionAndRevokeInvalid } from './read-session';
import { decodeStoredMobileCredential, type MobileSession } from './session-records';
import { discardMobileCredential } from './sign-out';
import { decoded, saveMobileSession, serializeMobileSessionStorage } from './stored-session';

// What signing in by e-mail and by pairing link have in common.

let isSigningIn = false;

/** A second sign-in does not wait for the first: it fails. */
export async function signInAlone(signIn: () => Promise<MobileSession>): Promise<MobileSession> {
  if (isSigningIn) throw authError('mobile.auth.error.connectionInProgress');
  isSigningIn = true;
  try {
    return await signIn();
  } finally {
    isSigningIn = false;
  }
}

export async function requireSignedOut(): Promise<void> {
  const stored = await serializeMobileSessionStorage(() => readStoredSessionAndRevokeInvalid(true));
  if (stored !== null) throw authError('mobile.auth.error.alreadySignedIn');
}

export async function deviceFields() {
  const { id, name, platform } = await mobileDeviceIdentity();
  return { deviceId: id, deviceName: name, platform };
}

/**
 * Stores the session that the account service has answered. When the answer is refused or can't be
 * stored, the session that it began is ended: nobody would know of it.
 */
export async function storeNewSession(
  apiUrl: string,
  body: DynamicRecord | null,
  decode: () => MobileSession,
): Promise<MobileSession> {
  try {
    const session = decode();
    await saveMobileSession(session);
    return session;
  } catch (error) {
    const begun = decoded(() => decodeStoredMobileCredential({ ...body, apiUrl }));
    if (begun) discardMobileCredential(begun);
    throw error;
  }
}
