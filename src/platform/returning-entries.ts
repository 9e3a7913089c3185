import { accountFingerprint } from './account-key';
import * as keychainStorage from './keychain-storage';
import { notedEntries } from './noted-entries';
import { secureStore } from './secure-store';
import { AFTER_FIRST_UNLOCK_KEYCHAIN, STORAGE_KEYS } from './storage-keys';

// What an account's user finds again after signing out and in again. It goes when another account signs in.

const entries = notedEntries(STORAGE_KEYS.returningEntries);

/** To be called before the entry is written, so that none is ever left behind. */
export const noteReturningEntry = entries.add;

export function setReturningItem(key: string, text: string): void {
  noteReturningEntry(key);
  keychainStorage.setItem(key, text);
}

export function deleteEntriesOfOthers(apiUrl: string, userId: string): void {
  const own = accountFingerprint(apiUrl, userId);
  // What is about one server has that one's fingerprint behind the account's.
  const others = entries.keys().filter((key) => !key.split('.').includes(own));
  if (others.length === 0) return;
  for (const key of others) {
    secureStore.deleteItem(key, AFTER_FIRST_UNLOCK_KEYCHAIN);
    secureStore.deleteItem(key);
  }
  entries.remove(others);
}
