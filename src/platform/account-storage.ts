/*
 * Stores texts in the keychain storage and notes their keys in an index, from which signing out
 * learns what to delete.
 */
import * as keychainStorage from './keychain-storage';
import { notedEntries } from './noted-entries';
import { secureStore } from './secure-store';
import { AFTER_FIRST_UNLOCK_KEYCHAIN, STORAGE_KEYS } from './storage-keys';

// What the phone keeps of the signed-in account. It goes when the account signs out.

const INDEX = STORAGE_KEYS.accountEntries;
const entries = notedEntries(INDEX);

export const getItem = keychainStorage.getItem;

export function setItem(key: string, text: string): void {
  // Noted first: should the write fail, the index names a key too many, but no entry goes unnoted.
  entries.add(key);
  keychainStorage.setItem(key, text);
}

export function deleteItem(key: string): void {
  secureStore.deleteItem(key, AFTER_FIRST_UNLOCK_KEYCHAIN);
  entries.remove([key]);
}

export function deleteAccountEntries(): void {
  // The index goes last, so the keys stay noted until their entries are gone.
  for (const key of [...entries.keys(), INDEX]) {
    secureStore.deleteItem(key, AFTER_FIRST_UNLOCK_KEYCHAIN);
  }
}
