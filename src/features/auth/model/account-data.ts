import { supportLog, supportLogValue } from '#/base/support-log';
import { remoteHostFingerprint } from '#/contracts/links/mobile-connect';
import { disposeConnectionManager } from '#/features/auth/api/app-connection-manager';
import { deleteAccountEntries } from '#/platform/account-storage';
import { deleteEntriesOfOthers } from '#/platform/returning-entries';
import { secureStore } from '#/platform/secure-store';
import { AFTER_FIRST_UNLOCK_KEYCHAIN, STORAGE_KEYS } from '#/platform/storage-keys';
import type { MobileSession } from '../api/mobile-auth/session-records';

type Step = () => void;

/** What the features above keep of an account, and clear themselves. */
let stepsOfFeatures: readonly Step[] = [];
/** The same for what waits on the phone for the user to come back, until somebody else comes. */
let stepsForOthers: readonly Step[] = [];

/** Hands over how the features above clear what they keep. Comes before any session is read. */
export function clearWithAccount(steps: readonly Step[], forOthers: readonly Step[] = []): void {
  stepsOfFeatures = steps;
  stepsForOthers = forOthers;
}

/** Clears what the phone has of the signed-in account besides the session, in this order. */
export function clearAccountData(): void {
  runAll([disposeConnectionManager, ...stepsOfFeatures, deleteAccountEntries, forgetOwner]);
}

function runAll(steps: readonly Step[]): void {
  for (const clear of steps) {
    try {
      clear();
    } catch (error) {
      // The rest has to go all the same.
      supportLog.add('error', 'app', `Clearing account data: ${supportLogValue(error)}`);
    }
  }
}

/**
 * A session that the account service ends leaves its data on the phone, for the same user to find
 * again. When a session begins, the data of any other account goes. Only its unsent messages and its
 * app lock stay, for its user to come back to.
 */
export function claimAccountData({ apiUrl, user }: MobileSession): void {
  const owner = remoteHostFingerprint(JSON.stringify([apiUrl, user.id]));
  if (readOwner() === owner) return;
  clearAccountData();
  const isBack = readEntry(STORAGE_KEYS.lastAccount) === owner;
  runAll([() => deleteEntriesOfOthers(apiUrl, user.id), ...(isBack ? [] : stepsForOthers)]);
  try {
    secureStore.setItem(STORAGE_KEYS.accountDataOwner, owner, AFTER_FIRST_UNLOCK_KEYCHAIN);
  } catch {
    // Data without an owner is cleared when the next session begins.
  }
}

/** Whether the phone has data of any account. */
export const hasAccountData = (): boolean => readOwner() !== null;

const readOwner = (): string | null => readEntry(STORAGE_KEYS.accountDataOwner);

function readEntry(key: string): string | null {
  try {
    return secureStore.getItem(key, AFTER_FIRST_UNLOCK_KEYCHAIN);
  } catch {
    return null;
  }
}

function forgetOwner(): void {
  const owner = readOwner();
  secureStore.deleteItem(STORAGE_KEYS.accountDataOwner, AFTER_FIRST_UNLOCK_KEYCHAIN);
  if (owner) secureStore.setItem(STORAGE_KEYS.lastAccount, owner, AFTER_FIRST_UNLOCK_KEYCHAIN);
}
