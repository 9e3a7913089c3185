import { parseJson } from '#/contracts/values/parse-json';
import { isString } from '#/contracts/values/value-guards';
import { accountFingerprint } from './account-key';
import { secureStore } from './secure-store';
import { AFTER_FIRST_UNLOCK_KEYCHAIN, STORAGE_KEYS } from './storage-keys';

// What an account's user finds again after signing out and in again. It goes when another account signs in:
// the store can't be searched for it, so it is noted which entries there are.

const INDEX = STORAGE_KEYS.returningEntries;

function notedKeys(): string[] {
  const keys = parseJson(secureStore.getItem(INDEX, AFTER_FIRST_UNLOCK_KEYCHAIN) ?? '');
  return Array.isArray(keys) ? keys.filter(isString) : [];
}

const note = (keys: readonly string[]) =>
  secureStore.setItem(INDEX, JSON.stringify(keys), AFTER_FIRST_UNLOCK_KEYCHAIN);

/** To be called before the entry is written, so that none is ever left behind. */
export function noteReturningEntry(key: string): void {
  const keys = notedKeys();
  if (!keys.includes(key)) note([...keys, key]);
}

export function deleteEntriesOfOthers(apiUrl: string, userId: string): void {
  const own = accountFingerprint(apiUrl, userId);
  const keys = notedKeys();
  const others = keys.filter((key) => !key.endsWith(`.${own}`));
  if (others.length === 0) return;
  for (const key of others) {
    secureStore.deleteItem(key, AFTER_FIRST_UNLOCK_KEYCHAIN);
    secureStore.deleteItem(key);
  }
  note(keys.filter((key) => !others.includes(key)));
}
