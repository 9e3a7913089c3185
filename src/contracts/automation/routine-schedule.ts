import { isClockTime, isDateText, isDateTimeText } from '../values/date-time-text';
import { INPUT_LIMITS } from '../values/input-limits';
import { anyOf, integerFrom, listOf, nonEmptyTextUpTo, recordGuard } from '../values/record-guard';
import { type Guard, isDynamicRecord } from '../values/value-guards';
import { variantGuard } from '../values/variant-guard';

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

/** A real day, written YYYY-MM-DD. The years 0 to 99 are typing slips, not dates. */
export function isRoutineDate(value: unknown): value is string {
  return isDateText(value) && !value.startsWith('00');
}

/** At least one number of the range; repeats pass. */
function someOf(min: number, max: number): Guard<number[]> {
  const isList = listOf(integerFrom(min, max));
  return (value): value is number[] => isList(value) && value.length > 0;
}

const isAmount = integerFrom(1, MAX_INTERVAL_AMOUNT);
const isAtTime = recordGuard<{ time: string }>({ time: isClockTime });

const isAdvancedDayRule = variantGuard<AdvancedDayRule, 'kind'>('kind', {
  'every-day': isDynamicRecord,
  'days-of-week': recordGuard({ days: someOf(0, 6) }),
  'days-of-month': recordGuard({ days: someOf(1, 31) }),
});

const isAdvancedTimeRule = variantGuard<AdvancedTimeRule, 'kind'>('kind', {
  'at-time': isAtTime,
  every: recordGuard({ amount: isAmount, unit: anyOf(REPEAT_UNITS) }),
});

export const isRoutineSchedule = variantGuard<RoutineSchedule, 'kind'>('kind', {
  once: recordGuard({ date: isRoutineDate, time: isClockTime }),
  hourly: recordGuard({ minute: integerFrom(0, 59) }),
  daily: isAtTime,
  weekdays: isAtTime,
  weekly: recordGuard({ weekday: integerFrom(0, 6), time: isClockTime }),
  monthly: recordGuard({ day: integerFrom(1, 31), time: isClockTime }),
  interval: recordGuard({
    amount: isAmount,
    unit: anyOf(INTERVAL_UNITS),
    anchorAt: isDateTimeText,
  }),
  advanced: recordGuard({
    months: someOf(1, 12),
    days: isAdvancedDayRule,
    time: isAdvancedTimeRule,
  }),
  custom: recordGuard({ expression: nonEmptyTextUpTo(INPUT_LIMITS.routineCron) }),
});

export function isReleasedRoutineSchedule(value: unknown): value is ReleasedRoutineSchedule {
  return isRoutineSchedule(value) && value.kind !== 'once';
}
