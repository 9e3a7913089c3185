/*
 * Checks spending caps and quiet hours before the rest of the program uses them. Snapshots go
 * through the feature's own reader, whose null becomes a thrown error. Settings pass two stages: a
 * copy that checks the type of each member, then the feature's rules. A failure at either stage of
 * one feature gives the same text, so callers can't tell a wrong type from a broken rule.
 */
import {
  type QuietHoursSettings,
  type QuietHoursSnapshot,
  decodeQuietHoursSnapshot as readQuietHoursSnapshot,
  validQuietHoursSettings,
} from '../team-protocol/features/hosts/quiet-hours-v1';
import {
  decodeSpendCapSnapshot as readSpendCapSnapshot,
  type SpendCapSettings,
  type SpendCapSnapshot,
  validSpendCapSettings,
} from '../team-protocol/features/hosts/spend-cap-v1';
import { copyDecoder } from '../values/decoder-helpers';
import { listOf, nullableOf, recordGuard } from '../values/record-guard';
import { isBoolean, isNumber, isString } from '../values/value-guards';

const INVALID_SPEND_CAP = 'Invalid spending cap.';
const INVALID_QUIET_HOURS = 'Invalid quiet hours.';

/** As the feature's own decoder, but throws for a value that is no snapshot. */
export function decodeSpendCapSnapshot(value: unknown): SpendCapSnapshot {
  const snapshot = readSpendCapSnapshot(value);
  if (snapshot === null) throw new Error(INVALID_SPEND_CAP);
  return snapshot;
}

/** As the feature's own decoder, but throws for a value that is no snapshot. */
export function decodeQuietHoursSnapshot(value: unknown): QuietHoursSnapshot {
  const snapshot = readQuietHoursSnapshot(value);
  if (snapshot === null) throw new Error(INVALID_QUIET_HOURS);
  return snapshot;
}

const copySpendCap = copyDecoder(
  recordGuard<SpendCapSettings>({
    capCents: nullableOf(isNumber),
    warnAtPercent: isNumber,
    hardStop: isBoolean,
  }),
  INVALID_SPEND_CAP,
);

/**
 * The copy step checks types and drops unknown members; the rules come after it. A cap of 0 is a
 * number and passes the copy, then fails the rule check.
 */
export function parseSpendCapSettings(value: unknown): SpendCapSettings {
  const settings = copySpendCap(value);
  if (!validSpendCapSettings(settings)) throw new Error(INVALID_SPEND_CAP);
  return settings;
}

/**
 * A list of eight days is refused here, before any sorting.
 */
const copyQuietHours = copyDecoder(
  recordGuard<QuietHoursSettings>({
    enabled: isBoolean,
    start: isString,
    end: isString,
    days: listOf(isNumber, 7),
  }),
  INVALID_QUIET_HOURS,
);

export function parseQuietHoursSettings(value: unknown): QuietHoursSettings {
  const copy = copyQuietHours(value);
  // The order sent does not matter: [5, 1, 3] comes back as [1, 3, 5]. Sorting keeps duplicates,
  // so [1, 1] still reaches the rule check and is refused there.
  const settings = { ...copy, days: [...copy.days].sort((a, b) => a - b) };
  if (!validQuietHoursSettings(settings)) throw new Error(INVALID_QUIET_HOURS);
  return settings;
}
