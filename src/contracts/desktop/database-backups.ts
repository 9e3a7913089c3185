/*
 * Defines the status, the list and the restore request of database backups and decodes them from
 * unknown values. Guards say what is valid, and the decoders built on them add the error text. The
 * status decoder also serves the result of enabling, and one recovery code guard serves both the
 * single code and the restore request.
 */
import { copyDecoder, decodeRecord, listDecoder } from '../values/decoder-helpers';
import {
  anyOf,
  nonEmptyTextUpTo,
  nullableOf,
  recordGuard,
  textMatching,
} from '../values/record-guard';
import { isBoolean, isNumber, isString } from '../values/value-guards';

/** Why the last backup failed. */
export const DB_BACKUP_ERROR_CODES = [
  'sign-in',
  'not-configured',
  'network',
  'rate-limited',
  'too-large',
  'key-unavailable',
  'failed',
] as const;

export const DB_BACKUP_RECOVERY_CODE_MAX = 80;

/**
 * Asks for 36 characters, each a lower-case hex digit or a hyphen. A lower-case UUID fits, but the
 * places of the hyphens are not checked.
 */
const BACKUP_ID = /^[0-9a-f-]{36}$/;

export type DbBackupStatus = {
  enabled: boolean;
  /** Whether the host is signed in, which a backup needs. */
  signedIn: boolean;
  running: boolean;
  lastBackupAt: number | null;
  lastBackupBytes: number | null;
  lastError: (typeof DB_BACKUP_ERROR_CODES)[number] | null;
  /** Whether a restore was asked for and is still to come. */
  restorePending: boolean;
};

/** The recovery code is shown this once: without it no backup can be restored. */
export type EnableDbBackupResult = { status: DbBackupStatus; recoveryCode: string | null };

export type DbBackupEntry = {
  id: string;
  sizeBytes: number;
  createdAt: number;
  thisComputer: boolean;
};

export type RestoreDbBackupInput = { backupId: string; recoveryCode: string };

export const decodeDbBackupStatus = copyDecoder(
  recordGuard<DbBackupStatus>({
    enabled: isBoolean,
    signedIn: isBoolean,
    running: isBoolean,
    lastBackupAt: nullableOf(isNumber),
    lastBackupBytes: nullableOf(isNumber),
    lastError: nullableOf(anyOf(DB_BACKUP_ERROR_CODES)),
    restorePending: isBoolean,
  }),
  'Invalid backup status.',
);

/**
 * The code may be null but not missing: undefined is neither null nor a string and throws. A bad
 * status throws with the status decoder's own text.
 */
export function decodeEnableDbBackupResult(value: unknown): EnableDbBackupResult {
  const { status, recoveryCode } = decodeRecord(value, 'backup result');
  if (recoveryCode !== null && !isString(recoveryCode)) throw new Error('Invalid backup result.');
  return { status: decodeDbBackupStatus(status), recoveryCode };
}

export const decodeDbBackupEntries = listDecoder(
  copyDecoder(
    recordGuard<DbBackupEntry>({
      id: isString,
      sizeBytes: isNumber,
      createdAt: isNumber,
      thisComputer: isBoolean,
    }),
    'Invalid backup list.',
  ),
  'Invalid backup list.',
);

/**
 * Checks the length only, from 1 to 80 characters, and not how the code is made up.
 */
const isRecoveryCode = nonEmptyTextUpTo(DB_BACKUP_RECOVERY_CODE_MAX);

export function decodeRecoveryCode(value: unknown): string {
  if (!isRecoveryCode(value)) throw new Error('Invalid recovery code.');
  return value;
}

/**
 * Stricter than the list: there an id may be any string, here it has to match BACKUP_ID.
 */
export const parseRestoreDbBackupInput = copyDecoder(
  recordGuard<RestoreDbBackupInput>({
    backupId: textMatching(BACKUP_ID),
    recoveryCode: isRecoveryCode,
  }),
  'Invalid restore request.',
);
