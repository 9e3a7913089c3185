import { parseJson } from '#/contracts/values/parse-json';
import { isString } from '#/contracts/values/value-guards';
import { secureStore } from './secure-store';
import { AFTER_FIRST_UNLOCK_KEYCHAIN } from './storage-keys';

/** The secure store can't be searched: which entries there are of one kind is noted in an entry of its own. */
export function notedEntries(indexKey: string) {
  const keys = (): string[] => {
    const noted = parseJson(secureStore.getItem(indexKey, AFTER_FIRST_UNLOCK_KEYCHAIN) ?? '');
    return Array.isArray(noted) ? noted.filter(isString) : [];
  };
  const write = (noted: readonly string[]) =>
    secureStore.setItem(indexKey, JSON.stringify(noted), AFTER_FIRST_UNLOCK_KEYCHAIN);
  return {
    keys,
    /** To be called before the entry is written, so that none is ever left behind. */
    add(key: string): void {
      const noted = keys();
      if (!noted.includes(key)) write([...noted, key]);
    },
    remove: (gone: readonly string[]) => write(keys().filter((key) => !gone.includes(key))),
  };
}
