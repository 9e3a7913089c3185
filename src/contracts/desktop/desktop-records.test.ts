/*
 * Checks the guards and decoders of several desktop records: database backups, the app lock, link
 * targets, remote desktop setup, background processes and accounts. Most cases start from one
 * valid record and change a single field, so that a refusal can be put down to that field. The
 * decoders differ in how they refuse: some throw with a fixed message, the one for link targets
 * returns null.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  decodeDbBackupEntries,
  decodeEnableDbBackupResult,
  parseRestoreDbBackupInput,
} from './database-backups';
import {
  decodeAppLockUnlockResult,
  isAppLockPin,
  parseAppLockSetPinInput,
} from './desktop-app-lock';
import { hasCentralAccount, isBackgroundProcess, isLocalAccount } from './desktop-automation';
import { decodeExternalLinkTarget, externalLinkAppName } from './external-links';
import { isRemoteDesktopSetupStatus, isRemoteDesktopTestStatus } from './remote-desktop';

/**
 * Valid as it stands; the cases below rely on that when they replace `lastError`.
 */
const backupStatus = {
  enabled: true,
  signedIn: true,
  running: false,
  lastBackupAt: null,
  lastBackupBytes: 5,
  lastError: 'rate-limited',
  restorePending: false,
};

test('a recovery code comes with a full status', () => {
  const result = { status: backupStatus, recoveryCode: 'abcd-efgh' };
  expect(decodeEnableDbBackupResult(result)).toStrictEqual(result);
  expect(() => decodeEnableDbBackupResult({ status: 1 })).toThrow('Invalid backup result.');
  // `rate-limited` is a known error and `timeout` is not. The refusal names the status rather than
  // the result, so the nested record is checked with a message of its own.
  const status = { ...backupStatus, lastError: 'timeout' };
  expect(() => decodeEnableDbBackupResult({ ...result, status })).toThrow('Invalid backup status.');
  expect(() => decodeDbBackupEntries([{}])).toThrow('Invalid backup list.');
});

// The accepted code is 80 characters long and begins with a blank; it comes back unchanged, so
// nothing is trimmed. One character more, 81, is refused. The id in capitals differs from the
// valid one in case alone.
test.each([
  ['a backup id', {}, true],
  ['capital letters', { backupId: '1F9D6C1E-6A0E-4B6E-8F39-0C2B7A1D5E44' }, false],
  ['no code', { recoveryCode: '' }, false],
  ['a code with blanks', { recoveryCode: ' x'.repeat(40) }, true],
  ['a long code', { recoveryCode: 'x'.repeat(81) }, false],
])('a restore with %s', (_, change, accepted) => {
  const request = {
    backupId: '1f9d6c1e-6a0e-4b6e-8f39-0c2b7a1d5e44',
    recoveryCode: 'abcd',
    ...change,
  };
  if (accepted) expect(parseRestoreDbBackupInput(request)).toStrictEqual(request);
  else expect(() => parseRestoreDbBackupInput(request)).toThrow('Invalid restore request.');
});

const lockStatus = {
  enabled: true,
  locked: true,
  biometrics: 'touch-id',
  idleMinutes: 15,
  lockOnSystemLock: true,
  failedAttempts: 2,
  retryAt: null,
};

// The first row proves that the unchanged status passes. `retryAt` may be null but not undefined,
// and attempts are whole numbers.
test.each([
  [{}, true],
  [{ idleMinutes: 10 }, false],
  [{ biometrics: 'face' }, false],
  [{ retryAt: undefined }, false],
  [{ failedAttempts: 1.5 }, false],
])('an app lock with %o', (change, accepted) => {
  const result = { unlocked: false, status: { ...lockStatus, ...change } };
  if (accepted) expect(decodeAppLockUnlockResult(result)).toStrictEqual(result);
  else expect(() => decodeAppLockUnlockResult(result)).toThrow('Invalid app lock status.');
});

test('a PIN is four to eight digits; a request only bounds its length', () => {
  // Digits of another script and a line break after four good digits are refused too.
  const pins = ['1234', '12345678', '123', '123456789', '12 34', '١٢٣٤', '1234\n'];
  expect(pins.filter(isAppLockPin)).toStrictEqual(['1234', '12345678']);
  // Three letters get through the parser, so parsing a request does not prove that the PIN is
  // valid; `isAppLockPin` has to decide that. `currentPin` may be null but must be there.
  expect(parseAppLockSetPinInput({ currentPin: null, pin: 'abc' }).pin).toBe('abc');
  expect(() => parseAppLockSetPinInput({ pin: '1234' })).toThrow('Invalid PIN request.');
});

// Accepted targets are rebuilt from known fields: the stray `path` of a default target and the
// `icon` of an app are dropped. A path with a leading blank, a line break or 1025 characters gives
// null.
test.each([
  [{ kind: 'default', path: '/x' }, { kind: 'default' }],
  [
    { kind: 'app', path: '/Applications/Web.app', icon: 1 },
    { kind: 'app', path: '/Applications/Web.app' },
  ],
  [{ kind: 'app', path: ' /x' }, null],
  [{ kind: 'app', path: '/a\n/b' }, null],
  [{ kind: 'app', path: 'x'.repeat(1025) }, null],
  [{ kind: 'browser' }, null],
])('links open in %o', (value, target) => {
  expect(decodeExternalLinkTarget(value)).toStrictEqual(target);
});

// The name is the last part of the path without its extension, whatever the case of the extension
// or the separator. A path without such a part is returned as it is.
test.each([
  ['C:\\Programs\\Viewer.EXE', 'Viewer'],
  ['/Applications/Web Browser.app/', 'Web Browser'],
  ['//', '//'],
])('the application at %s', (path, name) => {
  expect(externalLinkAppName(path)).toBe(name);
});

test('a full remote desktop setup passes', () => {
  const setup = {
    platform: 'darwin',
    hostName: 'studio',
    username: 'kim',
    checkedAt: '2026-03-01T08:00:00.000Z',
    screenRecording: 'allowed',
    accessibility: 'not-checked',
    service: 'allowed',
    displays: 'failed',
    guiSession: 'unavailable',
    restartRequired: false,
    activeSessions: 0,
    message: 'Plug in a display.',
  };
  // No field may be left out, and just these two may be null.
  expect(fieldPresence(isRemoteDesktopSetupStatus, setup)).toStrictEqual({
    accepted: true,
    mayBeAbsent: [],
    mayBeNull: ['checkedAt', 'message'],
  });
  expect(isRemoteDesktopSetupStatus({ ...setup, checkedAt: 'yesterday' })).toBe(false);
  // Codes are text, since a number could not keep leading zeros: `0042` passes, while the number
  // 42 and codes of three or five digits fail.
  const codes = ['', '0042', '042', '00421', 'abcd', 42].filter((code) =>
    isRemoteDesktopTestStatus({ active: true, mouse: true, keyboard: false, code }),
  );
  expect(codes).toStrictEqual(['', '0042']);
});

// Ports end at 65535 and process ids start at 1. No ports and no agent are both fine, but the
// agent has to be given as null, not undefined.
test.each([
  [{ ports: [], agentId: null }, true],
  [{ ports: [65_536] }, false],
  [{ pid: 0 }, false],
  [{ agentId: undefined }, false],
])('a background process with %o', (change, accepted) => {
  const process = { id: 'p', pid: 1, command: 'vite', startedAt: 0.5, ports: [1], agentId: 'mira' };
  expect(isBackgroundProcess({ ...process, ...change })).toBe(accepted);
});

test('an account is local only when it says exactly so', () => {
  const local = { status: 'signed_in', local: true };
  // The text `true` is not the boolean, so the second account counts as central. The last is not
  // signed in and is therefore neither.
  const kinds = [
    local,
    { ...local, local: 'true' },
    { status: 'signed_in' },
    { ...local, status: 'x' },
  ];
  expect(kinds.map(isLocalAccount)).toStrictEqual([true, false, false, false]);
  expect(kinds.map(hasCentralAccount)).toStrictEqual([false, true, true, false]);
});
