import { createStepQueue } from '#/base/step-queue';
import { parseJson } from '#/contracts/values/parse-json';
import { deleteItemAsync, getItemAsync, setItemAsync } from '#/platform/keychain-storage';
import { STORAGE_KEYS } from '#/platform/storage-keys';
import {
  decodeStoredMobileCredential,
  decodeStoredMobileSession,
  type MobileCredential,
  type MobileSession,
  sameCredential,
} from './session-records';

const { session: SESSION, pendingRevocations: PENDING } = STORAGE_KEYS;

/**
 * Whatever reads and then changes the entries below is one step, and runs after all earlier ones:
 * what it has read is still true when it writes.
 */
export const serializeMobileSessionStorage = createStepQueue();

/** Undefined where the decoder fails. */
export function decoded<Value>(decode: () => Value): Value | undefined {
  try {
    return decode();
  } catch {
    return undefined;
  }
}

// The session. Each function is a step.

export function saveMobileSession(session: MobileSession): Promise<void> {
  return serializeMobileSessionStorage(() => setItemAsync(SESSION, JSON.stringify(session)));
}

/** A session that was deleted or replaced meanwhile does not come back. */
export function saveMobileSessionIfCurrent(session: MobileSession): Promise<void> {
  return serializeMobileSessionStorage(async () => {
    const text = await getItemAsync(SESSION);
    if (text === null) return;
    const stored = decoded(() => decodeStoredMobileSession(JSON.parse(text)));
    if (stored?.sessionToken === session.sessionToken) {
      await setItemAsync(SESSION, JSON.stringify(session));
    }
  });
}

/** Also clears away an entry that holds no session. */
export function deleteMobileSessionIfCurrent(sessionToken: string): Promise<void> {
  return serializeMobileSessionStorage(async () => {
    const text = await getItemAsync(SESSION);
    if (text === null) return;
    const stored = decoded(() => decodeStoredMobileCredential(JSON.parse(text)));
    if (!stored || stored.sessionToken === sessionToken) await deleteItemAsync(SESSION);
  });
}

// Sessions that were signed out here, and whose end the account service has yet to confirm. These
// functions belong inside a step.

/** The entries that can be read: a spoiled one does not take the others with it. */
export function decodePendingRevocations(text: string | null): MobileCredential[] {
  const entries = parseJson(text ?? '[]');
  if (!Array.isArray(entries)) return [];
  return entries.flatMap((entry) => decoded(() => decodeStoredMobileCredential(entry)) ?? []);
}

export async function readPendingRevocations(): Promise<MobileCredential[]> {
  const text = await getItemAsync(PENDING);
  const pending = decodePendingRevocations(text);
  if (text !== null && text !== JSON.stringify(pending)) await writePendingRevocations(pending);
  return pending;
}

export async function writePendingRevocations(pending: MobileCredential[]): Promise<void> {
  if (pending.length === 0) await deleteItemAsync(PENDING);
  else await setItemAsync(PENDING, JSON.stringify(pending));
}

export const includesCredential = (
  list: readonly MobileCredential[],
  credential: MobileCredential,
) => list.some((one) => sameCredential(one, credential));
