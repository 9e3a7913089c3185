import { parseJson } from '#/contracts/values/parse-json';
import { deleteItemAsync, getItemAsync } from '#/platform/keychain-storage';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { authError } from './auth-errors';
import {
  decodeStoredMobileCredential,
  decodeStoredMobileSession,
  type MobileSession,
} from './session-records';
import { retryMobileSessionRevocations, revokeMobileCredential } from './sign-out';
import {
  decoded,
  includesCredential,
  readPendingRevocations,
  serializeMobileSessionStorage,
} from './stored-session';

/** The session that the phone was left with; null when signed out. */
export function readMobileSession(): Promise<MobileSession | null> {
  void retryMobileSessionRevocations();
  return serializeMobileSessionStorage(() => readStoredSessionAndRevokeInvalid(false));
}

/**
 * Inside a storage step. `strict` is for a new sign-in, which must not leave an unreadable session
 * alive behind it: it fails unless that session is over.
 */
export async function readStoredSessionAndRevokeInvalid(
  strict: boolean,
): Promise<MobileSession | null> {
  if (strict) await deleteUnreadableEntries();
  const text = await getItemAsync(STORAGE_KEYS.session);
  if (text === null) return null;
  const pending = await readPendingRevocations();
  const value = parseJson(text);
  const credential = decoded(() => decodeStoredMobileCredential(value));
  if (credential && !includesCredential(pending, credential)) {
    const session = decoded(() => decodeStoredMobileSession(value));
    if (session) return session;
    try {
      await revokeMobileCredential(credential);
    } catch {
      // The entry stays, so that a later read tries again.
      if (strict) throw authError('mobile.auth.error.revokePreviousFailed');
      return null;
    }
  }
  await deleteItemAsync(STORAGE_KEYS.session);
  return null;
}

/** The user is signing in, so the phone is unlocked: what it can't read now, it never will. */
async function deleteUnreadableEntries(): Promise<void> {
  for (const key of [STORAGE_KEYS.session, STORAGE_KEYS.pendingRevocations]) {
    await getItemAsync(key).catch(() => deleteItemAsync(key));
  }
}
