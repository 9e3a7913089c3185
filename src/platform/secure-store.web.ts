import type { SecureStore } from './secure-store';

/** Outside a page, as in tests, the entries last as long as the process. */
function memoryStorage(): Pick<Storage, 'getItem' | 'setItem' | 'removeItem'> {
  const entries = new Map<string, string>();
  return {
    getItem: (name) => entries.get(name) ?? null,
    setItem: (name, text) => void entries.set(name, text),
    removeItem: (name) => void entries.delete(name),
  };
}

const storage = typeof window === 'undefined' ? memoryStorage() : window.localStorage;

const entryName = (key: string, service = '') => `secure-store:${JSON.stringify([service, key])}`;

/** A browser has no safe place of its own: this one only lasts as long as a phone's. */
export const secureStore: SecureStore = {
  getItem: (key, options) => storage.getItem(entryName(key, options?.service)),
  setItem: (key, text, options) => storage.setItem(entryName(key, options?.service), text),
  deleteItem: (key, options) => storage.removeItem(entryName(key, options?.service)),
  getItemAsync: async (key, options) => secureStore.getItem(key, options),
  setItemAsync: async (key, text, options) => secureStore.setItem(key, text, options),
  deleteItemAsync: async (key, options) => secureStore.deleteItem(key, options),
};
