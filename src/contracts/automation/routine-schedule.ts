import { isClockTime, isDateText, isDateTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import {
  type DynamicRecord,
  integerInRange,
  isBoundedString,
  isDynamicRecord,
  isOneOf,
} from '../values/value-guards';

/** Applied where occurrences are computed, not by the guards here. */
export const ROUTINE_MINIMUM_INTERVAL_MINUTES = 3;

const MAX_INTERVAL_AMOUNT = 100_000;
const INTERVAL_UNITS = ['minutes', 'hours', 'days'] as const;
const REPEAT_UNITS = ['minutes', 'hours'] as const;

/** Weekdays count from 0 (Sunday), months and days of the month from 1. */
export type AdvancedDayRule =
  | { kind: 'every-day' }
  | { kind: 'days-of-week'; days: number[] }
  | { kind: 'days-of-month'; days: number[] };

export type AdvancedTimeRule =
  | { kind: 'at-time'; time: string }
  | { kind: 'every'; amount: number; unit: (typeof REPEAT_UNITS)[number] };

/** When a routine runs, read in the routine's own time zone. A `time` is written HH:MM. */
export type RoutineSchedule =
  | { kind: 'once'; date: string; time: string }
  | { kind: 'hourly'; minute: number }
  | { kind: 'daily'; time: string }
  | { kind: 'weekdays'; time: string }
  | { kind: 'weekly'; weekday: number; time: string }
  | { kind: 'monthly'; day: number; time: string }
  | {
      kind: 'interval';
      amount: number;
      unit: (typeof INTERVAL_UNITS)[number];
      /** The instant from which the intervals count. */
      anchorAt: string;
    }
  | { kind: 'advanced'; months: number[]; days: AdvancedDayRule; time: AdvancedTimeRule }
  /** A cron expression of five fields. */
  | { kind: 'custom'; expression: string };

/** What templates and packaged agents may carry: a date of their maker's calendar means nothing later. */
export type ReleasedRoutineSchedule = Exclude<RoutineSchedule, { kind: 'once' }>;

function isFilledListOfIntegers(value: unknown, min: number, max: number): value is number[] {
  return (
    Array.isArray(value) &&
    value.length > 0 &&
    value.every((entry) => integerInRange(entry, min, max))
  );
}

function isAdvancedDayRule(value: unknown): value is AdvancedDayRule {
  if (!isDynamicRecord(value)) return false;
  switch (value.kind) {
    case 'every-day':
      return true;
    case 'days-of-week':
      return isFilledListOfIntegers(value.days, 0, 6);
    case 'days-of-month':
      return isFilledListOfIntegers(value.days, 1, 31);
    default:
      return false;
  }
}

function isAdvancedTimeRule(value: unknown): value is AdvancedTimeRule {
  if (!isDynamicRecord(value)) return false;
  if (value.kind === 'at-time') return isClockTime(value.time);
  return (
    value.kind === 'every' &&
    integerInRange(value.amount, 1, MAX_INTERVAL_AMOUNT) &&
    isOneOf(REPEAT_UNITS, value.unit)
  );
}

function isIntervalSchedule(value: DynamicRecord): boolean {
  return (
    integerInRange(value.amount, 1, MAX_INTERVAL_AMOUNT) &&
    isOneOf(INTERVAL_UNITS, value.unit) &&
    isDateTimeText(value.anchorAt)
  );
}

/** A real day, written YYYY-MM-DD. The years 0 to 99 are typing slips, not dates. */
export function isRoutineDate(value: unknown): value is string {
  return isDateText(value) && !value.startsWith('00');
}

export function isRoutineSchedule(value: unknown): value is RoutineSchedule {
  if (!isDynamicRecord(value)) return false;
  switch (value.kind) {
    case 'once':
      return isRoutineDate(value.date) && isClockTime(value.time);
    case 'hourly':
      return integerInRange(value.minute, 0, 59);
    case 'daily':
    case 'weekdays':
      return isClockTime(value.time);
    case 'weekly':
      return integerInRange(value.weekday, 0, 6) && isClockTime(value.time);
    case 'monthly':
      return integerInRange(value.day, 1, 31) && isClockTime(value.time);
    case 'interval':
      return isIntervalSchedule(value);
    case 'advanced':
      return (
        isFilledListOfIntegers(value.months, 1, 12) &&
        isAdvancedDayRule(value.days) &&
        isAdvancedTimeRule(value.time)
      );
    case 'custom':
      return (
        isBoundedString(value.expression, INPUT_LIMITS.routineCron) && value.expression.length > 0
      );
    default:
      return false;
  }
}

export function isReleasedRoutineSchedule(value: unknown): value is ReleasedRoutineSchedule {
  return isRoutineSchedule(value) && value.kind !== 'once';
}
