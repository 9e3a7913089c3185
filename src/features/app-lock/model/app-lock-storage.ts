import { parseJson } from '#/contracts/values/parse-json';
import { integerFrom } from '#/contracts/values/record-guard';
import { isBoolean, isDynamicRecord, isNumber } from '#/contracts/values/value-guards';
import { accountKey } from '#/platform/account-key';
import * as keychain from '#/platform/keychain-storage';
import { secureStore } from '#/platform/secure-store';
import {
  AFTER_FIRST_UNLOCK_KEYCHAIN,
  APP_LOCK_KEYCHAIN,
  SCOPED_KEY_PREFIXES,
  STORAGE_KEYS,
} from '#/platform/storage-keys';

/** Where the phone keeps the lock of one account. */
export type AppLockKeys = { config: string; pin: string; attempts: string };

export const appLockKeys = (apiUrl: string, userId: string): AppLockKeys => ({
  config: accountKey(SCOPED_KEY_PREFIXES.appLockConfig, apiUrl, userId),
  pin: accountKey(SCOPED_KEY_PREFIXES.appLockPin, apiUrl, userId),
  attempts: accountKey(SCOPED_KEY_PREFIXES.appLockAttempts, apiUrl, userId),
});

export type AppLockConfig = {
  pin: boolean;
  deviceUnlock: boolean;
  /** How long the user may be away from the app without being asked. */
  lockAfterMs: number;
  /** Whether the app locks as soon as the phone itself has been locked. */
  lockWithPhone: boolean;
};

export const DEFAULT_APP_LOCK_CONFIG: AppLockConfig = {
  pin: false,
  deviceUnlock: false,
  lockAfterMs: 60_000,
  lockWithPhone: true,
};

export const LOCK_AFTER_OPTIONS_MS = [0, 60_000, 300_000, 900_000, 3_600_000] as const;

/** The wrong PINs since the last right one. */
export type PinAttempts = {
  failures: number;
  /** In milliseconds since 1970. */
  lastFailureAt: number;
};

export const NO_PIN_ATTEMPTS: PinAttempts = { failures: 0, lastFailureAt: 0 };

const isCount = integerFrom(0);

export const appLockEnabled = ({ pin, deviceUnlock }: AppLockConfig): boolean =>
  pin || deviceUnlock;

/** Fails on what can't be read: to take it for "no lock" would open the app to everybody. */
export function readAppLockConfig(keys: AppLockKeys): AppLockConfig {
  const text = keychain.getItem(keys.config);
  if (text === null) return DEFAULT_APP_LOCK_CONFIG;
  const stored = parseJson(text);
  if (
    !isDynamicRecord(stored) ||
    !isBoolean(stored.pin) ||
    !isBoolean(stored.deviceUnlock) ||
    !isCount(stored.lockAfterMs) ||
    !isBoolean(stored.lockWithPhone)
  ) {
    throw new Error('The stored app lock settings are damaged.');
  }
  const { pin, deviceUnlock, lockAfterMs, lockWithPhone } = stored;
  return { pin, deviceUnlock, lockAfterMs, lockWithPhone };
}

/** Nothing of a method stays behind that the settings switch off. */
export async function writeAppLockConfig(keys: AppLockKeys, config: AppLockConfig): Promise<void> {
  if (appLockEnabled(config)) {
    await keychain.setItemAsync(keys.config, JSON.stringify(config));
    if (!config.pin) await writePinRecord(keys, null);
    return;
  }
  await keychain.deleteItemAsync(keys.config);
  await writePinRecord(keys, null);
  await writePinAttempts(keys, NO_PIN_ATTEMPTS);
}

/** What a PIN is checked against, as it is stored. */
export const readPinRecord = ({ pin }: AppLockKeys): Promise<string | null> =>
  secureStore.getItemAsync(pin, APP_LOCK_KEYCHAIN);

export const writePinRecord = ({ pin }: AppLockKeys, text: string | null): Promise<void> =>
  text === null
    ? secureStore.deleteItemAsync(pin, APP_LOCK_KEYCHAIN)
    : secureStore.setItemAsync(pin, text, APP_LOCK_KEYCHAIN);

/** Fails on what can't be read, which may have been many. */
export function readPinAttempts({ attempts }: AppLockKeys): PinAttempts {
  const text = secureStore.getItem(attempts, APP_LOCK_KEYCHAIN);
  if (text === null) return NO_PIN_ATTEMPTS;
  const stored = parseJson(text);
  if (!isDynamicRecord(stored) || !isCount(stored.failures) || !isNumber(stored.lastFailureAt)) {
    throw new Error('The stored PIN attempts are damaged.');
  }
  return { failures: stored.failures, lastFailureAt: stored.lastFailureAt };
}

export const writePinAttempts = (keys: AppLockKeys, attempts: PinAttempts): Promise<void> =>
  attempts.failures === 0
    ? secureStore.deleteItemAsync(keys.attempts, APP_LOCK_KEYCHAIN)
    : secureStore.setItemAsync(keys.attempts, JSON.stringify(attempts), APP_LOCK_KEYCHAIN);

/**
 * Earlier versions had one lock for the phone. It belongs to whoever was signed in when they were replaced; once
 * nobody is, it belongs to nobody.
 */
export function takeEarlierLock(keys: AppLockKeys | null): void {
  const { appLockConfig, appLockPin, appLockAttempts } = STORAGE_KEYS;
  const config = keychain.getItem(appLockConfig);
  if (config === null) return;
  const entries = [
    [appLockPin, keys?.pin, APP_LOCK_KEYCHAIN],
    [appLockAttempts, keys?.attempts, APP_LOCK_KEYCHAIN],
    // Last: it begins anew if the app ends meanwhile.
    [appLockConfig, keys?.config, AFTER_FIRST_UNLOCK_KEYCHAIN],
  ] as const;
  for (const [earlier, own, keychainOptions] of entries) {
    const text = secureStore.getItem(earlier, keychainOptions);
    if (text !== null && own) secureStore.setItem(own, text, keychainOptions);
    secureStore.deleteItem(earlier, keychainOptions);
  }
}
