import * as phoneStore from 'expo-secure-store';
import {
  AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  type SecureStoreOptions as PackageOptions,
  WHEN_UNLOCKED_THIS_DEVICE_ONLY,
} from 'expo-secure-store';
import { random } from './random';
import { createEntryStore } from './secure-store-entries';

export type SecureStoreOptions = {
  /** Entries of two services never meet. Without a name the entry is in the store's own service. */
  service?: string;
  /**
   * When the phone gives the entry out: from its first unlock after a start on, or only while it is
   * unlocked. Either way the entry stays on this phone. Without a class it is given out while the
   * phone is unlocked, and moves to the user's next phone.
   */
  access?: 'after-first-unlock' | 'while-unlocked';
};

/** A read gives null when there is no such entry, and fails when the store can't be read. */
export type SecureStore = {
  getItem(key: string, options?: SecureStoreOptions): string | null;
  setItem(key: string, text: string, options?: SecureStoreOptions): void;
  deleteItem(key: string, options?: SecureStoreOptions): void;
  getItemAsync(key: string, options?: SecureStoreOptions): Promise<string | null>;
  setItemAsync(key: string, text: string, options?: SecureStoreOptions): Promise<void>;
  deleteItemAsync(key: string, options?: SecureStoreOptions): Promise<void>;
};

const ACCESS_CLASSES = {
  'after-first-unlock': AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY,
  'while-unlocked': WHEN_UNLOCKED_THIS_DEVICE_ONLY,
};

function packageOptions({ service, access }: SecureStoreOptions = {}): PackageOptions {
  return {
    ...(service !== undefined && { keychainService: service }),
    ...(access !== undefined && { keychainAccessible: ACCESS_CLASSES[access] }),
  };
}

const entriesOf = (options?: SecureStoreOptions) =>
  createEntryStore(phoneStore, packageOptions(options), random.uuid);

export const secureStore: SecureStore = {
  getItem: (key, options) => entriesOf(options).getItem(key),
  setItem: (key, text, options) => entriesOf(options).setItem(key, text),
  deleteItem: (key, options) => entriesOf(options).deleteItem(key),
  getItemAsync: (key, options) => entriesOf(options).getItemAsync(key),
  setItemAsync: (key, text, options) => entriesOf(options).setItemAsync(key, text),
  deleteItemAsync: (key, options) => entriesOf(options).deleteItemAsync(key),
};
