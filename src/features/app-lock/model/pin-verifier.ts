/*
 * Keeps a PIN as a salted PBKDF2 key and checks typed PINs against it. `writePin` derives the key
 * with a new salt and stores it as JSON together with salt and rounds; `checkPin` reads that
 * record, validates it and derives again with the record's own values. The derivation runs
 * natively where the phone offers it, otherwise in the platform's `pbkdf2`, and both must give the
 * same key for the same input.
 */
import { bytesToHex, hexToBytes, utf8ToBytes } from '@noble/hashes/utils.js';
import { parseJson } from '#/contracts/values/parse-json';
import { isDynamicRecord, isString } from '#/contracts/values/value-guards';
import { pbkdf2 } from '#/platform/pbkdf2';
import { random } from '#/platform/random';
import { nativeDerivePin } from './app-lock-native';
import { type AppLockKeys, readPinRecord, writePinRecord } from './app-lock-storage';

export const PIN_LENGTH = 4;

const SALT_BYTES = 16;
const KEY_BYTES = 32;
/**
 * Applies to new PINs only; changing it leaves stored ones valid, since each record carries its
 * own count.
 */
const PIN_ITERATIONS = nativeDerivePin ? 30_000 : 2000;

/** All that the phone keeps of a PIN. */
type AppLockPinRecord = {
  /** Both in lower-case hexadecimal digits. */
  salt: string;
  hash: string;
  /** Those of the time when the PIN was chosen. */
  iterations: number;
};

/**
 * Two digits for each byte: a salt of 16 bytes has 32, a key of 32 bytes has 64.
 */
const isHex = (value: unknown, bytes: number): value is string =>
  isString(value) && value.length === 2 * bytes && /^[0-9a-f]*$/.test(value);

const isPin = (text: string) => text.length === PIN_LENGTH && /^[0-9]*$/.test(text);

function decodePinRecord(text: string): AppLockPinRecord {
  const stored = parseJson(text);
  if (
    !isDynamicRecord(stored) ||
    !isHex(stored.salt, SALT_BYTES) ||
    !isHex(stored.hash, KEY_BYTES) ||
    !Number.isSafeInteger(stored.iterations) ||
    Number(stored.iterations) < 1
  ) {
    // Thrown rather than answered with false, so that a damaged record is not taken for a wrong
    // PIN.
    throw new Error('The stored PIN is damaged.');
  }
  return { salt: stored.salt, hash: stored.hash, iterations: Number(stored.iterations) };
}

async function deriveKey(pin: string, salt: string, iterations: number): Promise<Uint8Array> {
  if (nativeDerivePin) return hexToBytes(await nativeDerivePin(pin, salt, iterations));
  return await pbkdf2(utf8ToBytes(pin), hexToBytes(salt), iterations, KEY_BYTES);
}

/** Takes the same time wherever the two differ. */
function areSame(expected: Uint8Array, derived: Uint8Array): boolean {
  let difference = expected.length ^ derived.length;
  // Gathers differing bits without leaving early: 0x0f against 0x0d adds 0x02, and no later byte
  // can clear it.
  for (const [index, byte] of expected.entries()) difference |= byte ^ (derived[index] ?? 0);
  return difference === 0;
}

export async function writePin(keys: AppLockKeys, pin: string): Promise<void> {
  if (!isPin(pin)) throw new Error('The PIN must have 4 digits.');
  const salt = bytesToHex(random.bytes(SALT_BYTES));
  const hash = bytesToHex(await deriveKey(pin, salt, PIN_ITERATIONS));
  const record: AppLockPinRecord = { salt, hash, iterations: PIN_ITERATIONS };
  await writePinRecord(keys, JSON.stringify(record));
}

/** Null when no PIN is stored. */
export async function checkPin(keys: AppLockKeys, pin: string): Promise<boolean | null> {
  const text = await readPinRecord(keys);
  if (text === null) return null;
  const { salt, hash, iterations } = decodePinRecord(text);
  // Comes after the decoding, so a damaged record throws whatever was typed.
  if (!isPin(pin)) return false;
  return areSame(hexToBytes(hash), await deriveKey(pin, salt, iterations));
}
