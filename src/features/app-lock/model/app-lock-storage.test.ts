/*
 * Checks what is left in storage when parts of the lock are switched off, and that damaged entries
 * raise an error instead of passing for "no lock" or "no failures". Each test starts with
 * settings, PIN record and attempts written through the real functions, then changes or spoils one
 * entry and reads it back.
 */
import { beforeEach, expect, test } from 'vitest';
import * as keychain from '#/platform/keychain-storage';
import { secureStore } from '#/platform/secure-store';
import { APP_LOCK_KEYCHAIN } from '#/platform/storage-keys';
import {
  appLockKeys,
  DEFAULT_APP_LOCK_CONFIG,
  readAppLockConfig,
  readPinAttempts,
  readPinRecord,
  writeAppLockConfig,
  writePinAttempts,
  writePinRecord,
} from './app-lock-storage';

const withPin = { ...DEFAULT_APP_LOCK_CONFIG, pin: true };
const keys = appLockKeys('https://account.example', 'ada');
const attempts = { failures: 3, lastFailureAt: 1e12 };

beforeEach(async () => {
  await writeAppLockConfig(keys, withPin);
  await writePinRecord(keys, 'verifier');
  await writePinAttempts(keys, attempts);
});

test.each([
  ['another method stays on', { ...withPin, pin: false, deviceUnlock: true }, attempts],
  ['nothing stays on', DEFAULT_APP_LOCK_CONFIG, { failures: 0, lastFailureAt: 0 }],
])('the PIN goes when it is switched off and %s', async (_, config, left) => {
  await writeAppLockConfig(keys, config);
  expect(await readPinRecord(keys)).toBeNull();
  expect(readAppLockConfig(keys)).toEqual(config);
  expect(readPinAttempts(keys)).toEqual(left);
});

test.each([
  ['no JSON', '{'],
  ['a time before zero', JSON.stringify({ ...withPin, lockAfterMs: -1 })],
  ['half a millisecond', JSON.stringify({ ...withPin, lockAfterMs: 1.5 })],
  ['a missing member', JSON.stringify({ ...withPin, lockWithPhone: undefined })],
])('settings with %s are not taken for a lock that is off', async (_, text) => {
  await keychain.setItemAsync(keys.config, text);
  expect(() => readAppLockConfig(keys)).toThrow('damaged');
});

test('a count of wrong PINs that can not be read is not taken for none', async () => {
  // Read as zero, this would give a fresh set of free tries.
  await secureStore.setItemAsync(keys.attempts, '{"failures":-1}', APP_LOCK_KEYCHAIN);
  expect(() => readPinAttempts(keys)).toThrow('damaged');
});
