/*
 * Tests how a PIN is stored and checked, with Node's own PBKDF2 as the independent calculation to
 * compare with. The number of rounds is fixed when `pin-verifier` loads, by whether the native
 * module is there. So the modules are reset before each test, and each test imports them itself,
 * after any mock of its own.
 */
import { pbkdf2Sync } from 'node:crypto';
import { beforeEach, expect, test, vi } from 'vitest';

const derivePin = vi.hoisted(() => vi.fn());

const keys = { config: 'config', pin: 'pin', attempts: 'attempts' };

const salt = '00112233445566778899aabbccddeeff';
/**
 * The salt goes in as the bytes behind its hex digits, not as text; the key is 32 bytes, so 64
 * digits.
 */
const keyOf = (pin: string, saltText: string, iterations: number) =>
  pbkdf2Sync(pin, Buffer.from(saltText, 'hex'), iterations, 32, 'sha256').toString('hex');

async function storedRecord() {
  const { readPinRecord } = await import('./app-lock-storage');
  return JSON.parse((await readPinRecord(keys)) ?? 'null');
}

beforeEach(() => {
  vi.resetModules();
  vi.doMock('#/native/app-lock', () => ({ appLockModule: null }));
  derivePin
    .mockReset()
    .mockImplementation(async (...input: [string, string, number]) => keyOf(...input));
});

test('a PIN is checked without being stored', async () => {
  const { checkPin, writePin } = await import('./pin-verifier');
  expect(await checkPin(keys, '4711')).toBeNull();
  await writePin(keys, '4711');
  const { salt: ownSalt, hash, iterations } = await storedRecord();
  expect(hash).toBe(keyOf('4711', ownSalt, iterations));
  expect(iterations).toBe(2000);
  expect(await checkPin(keys, '4711')).toBe(true);
  expect(await checkPin(keys, '4712')).toBe(false);
  await writePin(keys, '4711');
  // The same PIN gets a new salt each time it is written, so equal PINs don't show as equal
  // records.
  expect((await storedRecord()).salt).not.toBe(ownSalt);
});

// The Arabic digits and "47a1" have the right length, so the digit check alone turns them down. A
// refused PIN must leave the stored one in place.
test.each(['471', '47111', '47a1', '٤٧١١', '', '4711\n'])('%j is no PIN', async (text) => {
  const { checkPin, writePin } = await import('./pin-verifier');
  await writePin(keys, '4711');
  await expect(writePin(keys, text)).rejects.toThrow('The PIN must have 4 digits.');
  expect(await checkPin(keys, text)).toBe(false);
  expect(await checkPin(keys, '4711')).toBe(true);
});

test('a PIN from before the phone could derive keys itself still opens', async () => {
  vi.doMock('#/native/app-lock', () => ({ appLockModule: { derivePin } }));
  const { checkPin, writePin } = await import('./pin-verifier');
  const { writePinRecord: write } = await import('./app-lock-storage');
  // Written by hand with 2000 rounds while the module now uses 30,000: the check has to take the
  // number from the record.
  await write(keys, JSON.stringify({ salt, hash: keyOf('4711', salt, 2000), iterations: 2000 }));
  expect(await checkPin(keys, '4711')).toBe(true);
  await writePin(keys, '1234');
  expect((await storedRecord()).iterations).toBe(30_000);
  expect(await checkPin(keys, '1234')).toBe(true);
});

// Where the hash is `salt + salt`, it has the right 64 digits, so the case fails for the reason in
// its name.
test.each([
  ['no JSON', '{'],
  [
    'capital letters',
    JSON.stringify({ salt: salt.toUpperCase(), hash: salt + salt, iterations: 1 }),
  ],
  ['a short key', JSON.stringify({ salt, hash: salt, iterations: 1 })],
  ['no rounds', JSON.stringify({ salt, hash: salt + salt, iterations: 0 })],
])('a stored PIN with %s fails instead of opening', async (_, text) => {
  const { checkPin } = await import('./pin-verifier');
  const { writePinRecord: write } = await import('./app-lock-storage');
  await write(keys, text);
  await expect(checkPin(keys, '4711')).rejects.toThrow('damaged');
});
