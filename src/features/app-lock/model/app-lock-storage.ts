import { parseJson } from '#/contracts/values/parse-json';
import { integerFrom } from '#/contracts/values/record-guard';
import { isBoolean, isDynamicRecord, isNumber } from '#/contracts/values/value-guards';
import * as keychain from '#/platform/keychain-storage';
import { secureStore } from '#/platform/secure-store';
import { APP_LOCK_KEYCHAIN, STORAGE_KEYS } from '#/platform/storage-keys';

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
export async function readAppLockConfig(): Promise<AppLockConfig> {
  const text = await keychain.getItemAsync(STORAGE_KEYS.appLockConfig);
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
export async function writeAppLockConfig(config: AppLockConfig): Promise<void> {
  if (appLockEnabled(config)) {
    await keychain.setItemAsync(STORAGE_KEYS.appLockConfig, JSON.stringify(config));
    if (!config.pin) await writePinRecord(null);
    return;
  }
  await keychain.deleteItemAsync(STORAGE_KEYS.appLockConfig);
  await writePinRecord(null);
  await writePinAttempts(NO_PIN_ATTEMPTS);
}

/** What a PIN is checked against, as it is stored. */
export const readPinRecord = (): Promise<string | null> =>
  secureStore.getItemAsync(STORAGE_KEYS.appLockPin, APP_LOCK_KEYCHAIN);

export const writePinRecord = (text: string | null): Promise<void> =>
  text === null
    ? secureStore.deleteItemAsync(STORAGE_KEYS.appLockPin, APP_LOCK_KEYCHAIN)
    : secureStore.setItemAsync(STORAGE_KEYS.appLockPin, text, APP_LOCK_KEYCHAIN);

/** Fails on what can't be read, which may have been many. */
export async function readPinAttempts(): Promise<PinAttempts> {
  const text = await secureStore.getItemAsync(STORAGE_KEYS.appLockAttempts, APP_LOCK_KEYCHAIN);
  if (text === null) return NO_PIN_ATTEMPTS;
  const stored = parseJson(text);
  if (!isDynamicRecord(stored) || !isCount(stored.failures) || !isNumber(stored.lastFailureAt)) {
    throw new Error('The stored PIN attempts are damaged.');
  }
  return { failures: stored.failures, lastFailureAt: stored.lastFailureAt };
}

export const writePinAttempts = (attempts: PinAttempts): Promise<void> =>
  attempts.failures === 0
    ? secureStore.deleteItemAsync(STORAGE_KEYS.appLockAttempts, APP_LOCK_KEYCHAIN)
    : secureStore.setItemAsync(
        STORAGE_KEYS.appLockAttempts,
        JSON.stringify(attempts),
        APP_LOCK_KEYCHAIN,
      );
