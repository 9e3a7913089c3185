import { parseJson } from '#/contracts/values/parse-json';
import { isString } from '#/contracts/values/value-guards';
import * as keychainStorage from './keychain-storage';
import { secureStore } from './secure-store';
import { AFTER_FIRST_UNLOCK_KEYCHAIN, STORAGE_KEYS } from './storage-keys';

// What the signed-in account's user has chosen on this phone. It goes when the account signs out:
// the store can't be searched for it, so it is noted which entries there are.

const INDEX = STORAGE_KEYS.accountEntries;

function notedKeys(): string[] {
  const keys = parseJson(secureStore.getItem(INDEX, AFTER_FIRST_UNLOCK_KEYCHAIN) ?? '');
  return Array.isArray(keys) ? keys.filter(isString) : [];
}

const note = (keys: readonly string[]) =>
  secureStore.setItem(INDEX, JSON.stringify(keys), AFTER_FIRST_UNLOCK_KEYCHAIN);

export const getItem = keychainStorage.getItem;

export function setItem(key: string, text: string): void {
  const keys = notedKeys();
  // First, so that no entry is ever left behind.
  if (!keys.includes(key)) note([...keys, key]);
  keychainStorage.setItem(key, text);
}

export function deleteItem(key: string): void {
  secureStore.deleteItem(key, AFTER_FIRST_UNLOCK_KEYCHAIN);
  note(notedKeys().filter((noted) => noted !== key));
}

export function deleteAccountEntries(): void {
  for (const key of [...notedKeys(), INDEX]) {
    secureStore.deleteItem(key, AFTER_FIRST_UNLOCK_KEYCHAIN);
  }
}
