import { beforeEach, expect, test } from 'vitest';
import * as keychain from '#/platform/keychain-storage';
import { secureStore } from '#/platform/secure-store';
import { APP_LOCK_KEYCHAIN, STORAGE_KEYS } from '#/platform/storage-keys';
import {
  DEFAULT_APP_LOCK_CONFIG,
  readAppLockConfig,
  readPinAttempts,
  readPinRecord,
  writeAppLockConfig,
  writePinAttempts,
  writePinRecord,
} from './app-lock-storage';

const withPin = { ...DEFAULT_APP_LOCK_CONFIG, pin: true };
const attempts = { failures: 3, lastFailureAt: 1e12 };

beforeEach(async () => {
  await writeAppLockConfig(withPin);
  await writePinRecord('verifier');
  await writePinAttempts(attempts);
});

test.each([
  ['another method stays on', { ...withPin, pin: false, deviceUnlock: true }, attempts],
  ['nothing stays on', DEFAULT_APP_LOCK_CONFIG, { failures: 0, lastFailureAt: 0 }],
])('the PIN goes when it is switched off and %s', async (_, config, left) => {
  await writeAppLockConfig(config);
  expect(await readPinRecord()).toBeNull();
  expect(await readAppLockConfig()).toEqual(config);
  expect(await readPinAttempts()).toEqual(left);
});

test.each([
  ['no JSON', '{'],
  ['a time before zero', JSON.stringify({ ...withPin, lockAfterMs: -1 })],
  ['half a millisecond', JSON.stringify({ ...withPin, lockAfterMs: 1.5 })],
  ['a missing member', JSON.stringify({ ...withPin, lockWithPhone: undefined })],
])('settings with %s are not taken for a lock that is off', async (_, text) => {
  await keychain.setItemAsync(STORAGE_KEYS.appLockConfig, text);
  await expect(readAppLockConfig()).rejects.toThrow('damaged');
});

test('a count of wrong PINs that can not be read is not taken for none', async () => {
  await secureStore.setItemAsync(
    STORAGE_KEYS.appLockAttempts,
    '{"failures":-1}',
    APP_LOCK_KEYCHAIN,
  );
  await expect(readPinAttempts()).rejects.toThrow('damaged');
});
