/*
 * Writes through both storages, deletes the account's entries, and checks that only the key
 * written straight to the keychain storage is left.
 */
import { expect, test } from 'vitest';
import * as accountStorage from './account-storage';
import * as keychainStorage from './keychain-storage';

test('what an account has chosen goes with it, and nothing else does', () => {
  keychainStorage.setItem('trusted-key', 'stays');
  accountStorage.setItem('pins', 'mira');
  // Writing a key again replaces its text.
  accountStorage.setItem('pins', 'mira, bruno');
  accountStorage.setItem('order', 'studio');
  expect(accountStorage.getItem('pins')).toBe('mira, bruno');

  accountStorage.deleteAccountEntries();
  expect(['pins', 'order', 'trusted-key'].map(keychainStorage.getItem)).toEqual([
    null,
    null,
    'stays',
  ]);
});
