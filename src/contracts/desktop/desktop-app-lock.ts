/*
 * Defines the app lock's status and requests and decodes them from unknown values. The parsers
 * only limit the length of a PIN; whether it has the right form is a separate question, answered
 * by isAppLockPin, which none of them calls.
 */
import { copyDecoder, decodeRecord } from '../values/decoder-helpers';
import {
  anyOf,
  integerFrom,
  nullableOf,
  recordGuard,
  textMatching,
  textUpTo,
} from '../values/record-guard';
import { isBoolean } from '../values/value-guards';

/** After how many idle minutes the desktop app can lock itself. */
export const APP_LOCK_IDLE_MINUTES = [0, 1, 5, 15, 30, 60] as const;
export type AppLockIdleMinutes = (typeof APP_LOCK_IDLE_MINUTES)[number];

/**
 * Four to eight digits: '0123' passes, '123' and '12a4' do not. A PIN stays text, because a number
 * would lose the leading zero.
 */
export const APP_LOCK_PIN_PATTERN = /^[0-9]{4,8}$/;

export type AppLockStatus = {
  enabled: boolean;
  locked: boolean;
  /** The biometric unlock that the computer has. */
  biometrics: 'touch-id' | null;
  idleMinutes: AppLockIdleMinutes;
  lockOnSystemLock: boolean;
  failedAttempts: number;
  /** Before this time no further attempt is allowed. */
  retryAt: number | null;
};

export type AppLockUnlockResult = { unlocked: boolean; status: AppLockStatus };

/** The current PIN is null when there is none. */
export type AppLockSetPinInput = { currentPin: string | null; pin: string };
export type AppLockPinInput = { pin: string };
export type AppLockSettingsInput = { idleMinutes: AppLockIdleMinutes; lockOnSystemLock: boolean };

/**
 * Accepts the listed values and nothing between them: 5 passes, 10 does not.
 */
const isIdleMinutes = anyOf(APP_LOCK_IDLE_MINUTES);
/**
 * Wider than the PIN pattern, so a PIN of the wrong form, such as 'abc', still parses as a
 * request.
 */
const isPinText = textUpTo(64);

export const decodeAppLockStatus = copyDecoder(
  recordGuard<AppLockStatus>({
    enabled: isBoolean,
    locked: isBoolean,
    biometrics: nullableOf(anyOf(['touch-id'])),
    idleMinutes: isIdleMinutes,
    lockOnSystemLock: isBoolean,
    failedAttempts: integerFrom(0),
    retryAt: nullableOf(integerFrom(0)),
  }),
  'Invalid app lock status.',
);

/**
 * A result with unlocked false is valid and does not throw. The status is required either way and
 * is checked by its own decoder, with its own error text.
 */
export function decodeAppLockUnlockResult(value: unknown): AppLockUnlockResult {
  const { unlocked, status } = decodeRecord(value, 'app lock result');
  if (!isBoolean(unlocked)) throw new Error('Invalid app lock result.');
  return { unlocked, status: decodeAppLockStatus(status) };
}

export const isAppLockPin = textMatching(APP_LOCK_PIN_PATTERN);

export const parseAppLockSetPinInput = copyDecoder(
  recordGuard<AppLockSetPinInput>({ currentPin: nullableOf(isPinText), pin: isPinText }),
  'Invalid PIN request.',
);

export const parseAppLockPinInput = copyDecoder(
  recordGuard<AppLockPinInput>({ pin: isPinText }),
  'Invalid PIN request.',
);

export const parseAppLockSettingsInput = copyDecoder(
  recordGuard<AppLockSettingsInput>({ idleMinutes: isIdleMinutes, lockOnSystemLock: isBoolean }),
  'Invalid app lock settings.',
);
