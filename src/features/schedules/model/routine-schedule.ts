import {
  isRoutineSchedule,
  ROUTINE_MINIMUM_INTERVAL_MINUTES,
  type RoutineSchedule,
} from '#/contracts/automation/routine-schedule';
import { parseDateTime } from '#/contracts/values/date-time-text';
import {
  type CronSpec,
  cronSpec,
  numbersBetween,
  parseCronExpression,
  validateCronSaveSyntax,
} from './cron-expression';
import { cronOccurrences, keepsMinimumGap, MINIMUM_GAP_MS } from './cron-occurrences';
import { routineInputError } from './routine-input-error';
import { validateTimezone, zonedDateTimeCandidates } from './zoned-time';

type ScheduleOf<Kind extends RoutineSchedule['kind']> = Extract<RoutineSchedule, { kind: Kind }>;

const MINUTE_MS = 60_000;
/** A day of an interval is always 24 hours, also where the clocks change. */
const UNIT_MS = { minutes: MINUTE_MS, hours: 60 * MINUTE_MS, days: 24 * 60 * MINUTE_MS };
/** No zone has put its clocks forward by more than this, but for whole days. */
const LONGEST_SKIP_MINUTES = 180;

const MINIMUM = { minutes: ROUTINE_MINIMUM_INTERVAL_MINUTES };

function clockFields(time: string): { hour: number[]; minute: number[] } {
  const [hour, minute] = time.split(':').map(Number);
  return { hour: [hour ?? 0], minute: [minute ?? 0] };
}

function advancedSpec({ months, days, time }: ScheduleOf<'advanced'>): CronSpec {
  const date = {
    month: months,
    ...(days.kind === 'days-of-month' && { day: days.days }),
    ...(days.kind === 'days-of-week' && { weekday: days.days }),
  };
  if (time.kind === 'at-time') return cronSpec({ ...date, ...clockFields(time.time) });
  return time.unit === 'minutes'
    ? cronSpec({ ...date, minute: numbersBetween(0, 59, time.amount) })
    : cronSpec({ ...date, hour: numbersBetween(0, 23, time.amount), minute: [0] });
}

function scheduleCronSpec(
  schedule: Exclude<RoutineSchedule, ScheduleOf<'once' | 'interval'>>,
): CronSpec {
  switch (schedule.kind) {
    case 'hourly':
      return cronSpec({ minute: [schedule.minute] });
    case 'daily':
      return cronSpec(clockFields(schedule.time));
    case 'weekdays':
      return cronSpec({ ...clockFields(schedule.time), weekday: [1, 2, 3, 4, 5] });
    case 'weekly':
      return cronSpec({ ...clockFields(schedule.time), weekday: [schedule.weekday] });
    case 'monthly':
      return cronSpec({ ...clockFields(schedule.time), day: [schedule.day] });
    case 'advanced':
      return advancedSpec(schedule);
    case 'custom':
      return parseCronExpression(schedule.expression);
  }
}

/** Whether a schedule that a server holds can be followed. Throws a `RoutineInputError` if not. */
export function validateStoredRoutineSchedule(
  schedule: unknown,
  timeZone: string,
): asserts schedule is RoutineSchedule {
  if (!isRoutineSchedule(schedule)) throw routineInputError('error.backend.routineScheduleInvalid');
  validateTimezone(timeZone);
  switch (schedule.kind) {
    case 'interval':
      if (schedule.amount * UNIT_MS[schedule.unit] < MINIMUM_GAP_MS) {
        throw routineInputError('error.backend.routineIntervalTooShort', MINIMUM);
      }
      break;
    case 'advanced': {
      const { time } = schedule;
      if (time.kind === 'every' && time.amount * UNIT_MS[time.unit] < MINIMUM_GAP_MS) {
        throw routineInputError('error.backend.routineIntervalTooShortFixed', MINIMUM);
      }
      break;
    }
    case 'custom':
      if (!keepsMinimumGap(parseCronExpression(schedule.expression), timeZone)) {
        throw routineInputError('error.backend.routineCronTooOften', MINIMUM);
      }
      break;
  }
}

/** The stricter check for a schedule that is about to be saved. */
export function validateRoutineSchedule(schedule: unknown, timeZone: string): void {
  validateStoredRoutineSchedule(schedule, timeZone);
  if (schedule.kind === 'custom') validateCronSaveSyntax(schedule.expression);
  // The last gap of an hour or a day may be short: every 59 minutes means at :59 and at :00.
  if (
    schedule.kind === 'advanced' &&
    schedule.time.kind === 'every' &&
    !keepsMinimumGap(advancedSpec(schedule), timeZone)
  ) {
    throw routineInputError('error.backend.routineIntervalTooShortFixed', MINIMUM);
  }
}

/** A time that the clocks skip moves to the first one after it; of one shown twice the first counts. */
export function routineOnceInstant({ date, time }: ScheduleOf<'once'>, timeZone: string): number {
  const local = Date.parse(`${date}T${time}Z`);
  for (let minutes = 0; minutes <= LONGEST_SKIP_MINUTES; minutes += 1) {
    const [instant] = zonedDateTimeCandidates(local + minutes * MINUTE_MS, timeZone);
    if (instant !== undefined) return instant;
  }
  throw routineInputError('error.backend.routineNoOccurrence');
}

function* intervalOccurrences(
  { amount, unit, anchorAt }: ScheduleOf<'interval'>,
  after: number,
): Generator<number, void> {
  const anchor = parseDateTime(anchorAt);
  if (anchor === null) throw routineInputError('error.backend.routineAnchorInvalid');
  const step = amount * UNIT_MS[unit];
  const passed = Math.max(0, Math.floor((after - anchor) / step) + 1);
  for (let next = anchor + passed * step; ; next += step) yield next;
}

/** The runs after an instant, in order, of a schedule that has passed the check for stored ones. */
export function* routineOccurrences(
  schedule: RoutineSchedule,
  timeZone: string,
  after: number,
): Generator<number, void> {
  if (schedule.kind === 'interval') {
    yield* intervalOccurrences(schedule, after);
  } else if (schedule.kind === 'once') {
    const instant = routineOnceInstant(schedule, timeZone);
    if (instant > after) yield instant;
  } else {
    yield* cronOccurrences(scheduleCronSpec(schedule), timeZone, after);
  }
}

function noRunLeft(schedule: RoutineSchedule): Error {
  return routineInputError(
    schedule.kind === 'once'
      ? 'error.backend.routineOncePassed'
      : 'error.backend.routineNoOccurrence',
  );
}

/** The first run after an instant, of a schedule that has passed the check for stored ones. */
export function nextValidRoutineOccurrence(
  schedule: RoutineSchedule,
  timeZone: string,
  after: number,
): number {
  const { value } = routineOccurrences(schedule, timeZone, after).next();
  if (value === undefined) throw noRunLeft(schedule);
  return value;
}

export function nextRoutineOccurrence(schedule: unknown, timeZone: string, after: number): number {
  validateStoredRoutineSchedule(schedule, timeZone);
  return nextValidRoutineOccurrence(schedule, timeZone, after);
}

/** A copy; an interval that nobody can count from starts now. */
export function normalizeRoutineSchedule(
  schedule: RoutineSchedule,
  now = Date.now(),
): RoutineSchedule {
  const copy: RoutineSchedule = JSON.parse(JSON.stringify(schedule));
  if (copy.kind === 'interval' && parseDateTime(copy.anchorAt) === null) {
    copy.anchorAt = new Date(now).toISOString();
  }
  return copy;
}

/** Of all runs that came due, only the last one counts; then the routine goes on as planned. */
export function collapseMissedOccurrences(
  schedule: unknown,
  timeZone: string,
  scheduledFor: number,
  now: number,
): { scheduledFor: number; nextRunAt: number } {
  validateStoredRoutineSchedule(schedule, timeZone);
  let due = scheduledFor;
  for (const next of routineOccurrences(schedule, timeZone, scheduledFor)) {
    if (next > now) return { scheduledFor: due, nextRunAt: next };
    due = next;
  }
  throw noRunLeft(schedule);
}
