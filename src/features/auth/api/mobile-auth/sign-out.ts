import { deleteItemAsync, getItemAsync } from '#/platform/keychain-storage';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import { bearer, callAccountService } from './account-call';
import { authError } from './auth-errors';
import {
  decodeStoredMobileCredential,
  type MobileCredential,
  sameCredential,
} from './session-records';
import {
  decoded,
  includesCredential,
  readPendingRevocations,
  serializeMobileSessionStorage,
  writePendingRevocations,
} from './stored-session';

const PATH = '/v1/mobile-auth/session';

let currentRun: Promise<void> | null = null;
let anotherPass = false;

/**
 * Signs out on the phone, with or without a network. The account service hears of it in the
 * background, if need be after the next start.
 */
export async function logoutMobileSession(session: MobileCredential): Promise<void> {
  await serializeMobileSessionStorage(async () => {
    // Both entries are read before either changes: a store that fails leaves the user signed in.
    const text = await getItemAsync(STORAGE_KEYS.session);
    await addPendingRevocation(session);
    const stored = decoded(() => decodeStoredMobileCredential(JSON.parse(text ?? '')));
    if (sameCredential(stored, session)) await deleteItemAsync(STORAGE_KEYS.session);
  });
  void retryMobileSessionRevocations();
}

/** Ends, in the background, a session that the service has begun and the phone does not take. */
export function discardMobileCredential(credential: MobileCredential): void {
  // Storing it may have failed halfway, so it is signed out like any other.
  logoutMobileSession(credential)
    .catch(() => revokeMobileCredential(credential))
    .catch(() => {});
}

/** Inside a storage step. A listed session is no longer used, even if it is still stored. */
async function addPendingRevocation({ apiUrl, sessionToken }: MobileCredential): Promise<void> {
  const credential = { apiUrl, sessionToken };
  const pending = await readPendingRevocations();
  if (includesCredential(pending, credential)) return;
  await writePendingRevocations([...pending, credential]);
  anotherPass = true;
}

/** Tells the account service of everything that was signed out on the phone. Never fails. */
export function retryMobileSessionRevocations(): Promise<void> {
  currentRun ??= revokePending();
  return currentRun;
}

async function revokePending(): Promise<void> {
  const tried: MobileCredential[] = [];
  try {
    do {
      anotherPass = false;
      const pending = await serializeMobileSessionStorage(readPendingRevocations);
      const untried = pending.filter((credential) => !includesCredential(tried, credential));
      tried.push(...untried);
      // What fails stays on the list, for the next run.
      await Promise.allSettled(untried.map(revokeListed));
    } while (anotherPass);
  } catch {
    // The list can't be read now; the next run tries again.
  } finally {
    // In the same moment as the last look at `anotherPass`: no sign-out falls between two runs.
    currentRun = null;
  }
}

async function revokeListed(credential: MobileCredential): Promise<void> {
  await revokeMobileCredential(credential);
  await serializeMobileSessionStorage(async () => {
    const pending = await readPendingRevocations();
    await writePendingRevocations(pending.filter((one) => !sameCredential(one, credential)));
  });
}

/** Succeeds once the account service confirms that the session is over. */
export async function revokeMobileCredential(credential: MobileCredential): Promise<void> {
  const call = { apiUrl: credential.apiUrl, path: PATH, headers: bearer(credential) };
  const isRevoked = await callAccountService({ ...call, method: 'DELETE' }).then(
    ({ response }) => response.ok,
    () => false,
  );
  if (isRevoked) return;
  // It may have ended before, or only the answer was lost.
  const isOver = await callAccountService(call).then(
    ({ response }) => response.status === 401,
    () => false,
  );
  if (!isOver) throw authError('mobile.auth.error.signOutUnconfirmed');
}
