/*
 * Translates between saved schedules and the simpler drafts that the editors work on. Opening a
 * schedule picks the plainest form that can express it and falls back to a cron expression; saving
 * goes the other way and picks the narrowest saved kind, so that most forms return to the kind
 * they came from. Sets of days are sorted before they are compared or written, so their order
 * carries no meaning. Saving doesn't check the draft: routineDraftProblemCode is the separate step
 * that tells what stands in the way. Switching kinds carries over time and days where both kinds
 * have them.
 */
import { clockText } from '#/base/clock-date';
import { localDay } from '#/base/local-days';
import { isRoutineDate, type RoutineSchedule } from '#/contracts/automation/routine-schedule';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { ascending } from '#/features/schedules/model/cron-expression';
import {
  cronWeekdays,
  type HourlyDraft,
  hourlyCronDraft,
  ROUTINE_EVERY_DAY,
  ROUTINE_EVERY_HOURS,
  type RoutineWindow,
  routineHourlyCron,
  routineHourlyMinute,
  routineTimeMinutes,
} from './hourly-draft';

/**
 * What the editors of routines show of a schedule. It may say less than the saved one, which is
 * therefore kept as it is until the user changes the draft.
 */
export type RoutineScheduleDraft =
  /** A `date` is written YYYY-MM-DD, a `time` HH:MM. */
  | { kind: 'once'; date: string; time: string }
  | HourlyDraft
  | { kind: 'daily'; days: readonly number[]; time: string }
  | { kind: 'weekly'; weekday: number; time: string }
  | { kind: 'monthly'; day: number; time: string }
  | { kind: 'yearly'; month: number; day: number; time: string }
  /** A cron expression as typed. */
  | { kind: 'custom'; expression: string };

export type RoutineDraftKind = RoutineScheduleDraft['kind'];
export type RoutineDraftProblem = 'invalidDate' | 'cronRequired' | 'cronTooLong';

/**
 * Picks the one member of the union with this kind, so that a helper can read its fields without
 * checking the kind again.
 */
type Saved<Kind extends RoutineSchedule['kind']> = Extract<RoutineSchedule, { kind: Kind }>;

/** What a user can choose. A routine that runs once is only shown. */
export const ROUTINE_SAVED_DRAFT_KIND_VALUES = [
  'hourly',
  'daily',
  'weekly',
  'monthly',
  'yearly',
  'custom',
] as const satisfies readonly RoutineDraftKind[];
/**
 * Includes 'once', so isRoutineDraftKind accepts it although it isn't among the kinds to choose
 * from.
 */
export const ROUTINE_DRAFT_KIND_VALUES = ['once', ...ROUTINE_SAVED_DRAFT_KIND_VALUES] as const;

/**
 * Weekdays count from Sunday as 0, as Date.getDay does.
 */
export const ROUTINE_WORKDAYS: readonly number[] = [1, 2, 3, 4, 5];
/** Days are chosen for all years to come; in this one, February has 29. */
export const ROUTINE_YEARLY_CALENDAR_YEAR = 2024;
export const ROUTINE_DEFAULT_WINDOW: Readonly<RoutineWindow> = { start: '09:00', end: '18:00' };

/**
 * Used when the earlier draft has no time of its own, which is so for hourly and custom ones.
 */
const DEFAULT_TIME = '09:00';
const ALL_MONTHS: readonly number[] = [1, 2, 3, 4, 5, 6, 7, 8, 9, 10, 11, 12];

export function isRoutineDraftKind(value: unknown): value is RoutineDraftKind {
  // Uses some, since includes on this typed list would not take an unknown value.
  return ROUTINE_DRAFT_KIND_VALUES.some((kind) => kind === value);
}

export function routineYearlyDaysInMonth(month: number): number {
  // Day 0 of a month is the last day of the one before. As Date counts months from 0, the month
  // counted from 1 already points to the next one: 2 gives day 0 of March, which is 29 February.
  return new Date(ROUTINE_YEARLY_CALENDAR_YEAR, month, 0).getDate();
}

/** A set never becomes empty: its last day stays. */
export function toggleRoutineDay(days: readonly number[], day: number): readonly number[] {
  if (!days.includes(day)) return ascending([...days, day]);
  return days.length === 1 ? days : days.filter((other) => other !== day);
}

export function sameRoutineDays(first: readonly number[], second: readonly number[]): boolean {
  // Order doesn't matter. The second list must hold no day twice: then equal lengths and finding
  // each of its days in the first prove that the sets are the same.
  return first.length === second.length && second.every((day) => first.includes(day));
}

/**
 * Tries the saved forms from the narrowest to the widest. Every hour on all days is 'hourly';
 * every 2 hours on workdays at minute 0 is 'advanced'; the same at minute 15 needs a cron
 * expression.
 */
function savedHourly(draft: HourlyDraft): RoutineSchedule {
  const { everyHours, window } = draft;
  const days = ascending(draft.days);
  const isEveryDay = sameRoutineDays(days, ROUTINE_EVERY_DAY);
  const minute = routineHourlyMinute(draft);
  if (window === null && everyHours === 1 && isEveryDay) return { kind: 'hourly', minute };
  // The 'advanced' form written below has no place for a window or for a minute other than 0, so
  // both would be lost there.
  if (window !== null || minute !== 0) {
    return { kind: 'custom', expression: routineHourlyCron(draft) };
  }
  return {
    kind: 'advanced',
    months: [...ALL_MONTHS],
    days: isEveryDay ? { kind: 'every-day' } : { kind: 'days-of-week', days },
    time: { kind: 'every', amount: everyHours, unit: 'hours' },
  };
}

export function routineScheduleFromDraft(draft: RoutineScheduleDraft): RoutineSchedule {
  switch (draft.kind) {
    case 'hourly':
      return savedHourly(draft);
    case 'daily': {
      const { time } = draft;
      const days = ascending(draft.days);
      // The two named sets come before the general form. Otherwise a schedule saved as 'daily' or
      // 'weekdays' would come back as 'advanced' without any change by the user.
      if (sameRoutineDays(days, ROUTINE_EVERY_DAY)) return { kind: 'daily', time };
      if (sameRoutineDays(days, ROUTINE_WORKDAYS)) return { kind: 'weekdays', time };
      return {
        kind: 'advanced',
        months: [...ALL_MONTHS],
        days: { kind: 'days-of-week', days },
        time: { kind: 'at-time', time },
      };
    }
    // One month with one day of the month is the shape that advancedDraft recognises as yearly
    // again.
    case 'yearly':
      return {
        kind: 'advanced',
        months: [draft.month],
        days: { kind: 'days-of-month', days: [draft.day] },
        time: { kind: 'at-time', time: draft.time },
      };
    case 'custom':
      return { kind: 'custom', expression: draft.expression.trim() };
    // The remaining kinds, once, weekly and monthly, have the same fields in a draft and in a
    // schedule, so a copy is enough.
    default:
      return { ...draft };
  }
}

/**
 * An approximation: a cron step counts from the start of the hour, day or month, not from the
 * anchor, so the anchor is left out.
 */
function intervalCron({ amount, unit }: Saved<'interval'>): string {
  if (unit === 'minutes' && amount < 60) return `*/${amount} * * * *`;
  // Works out the length in hours for all three units and picks the one that applies: 90 minutes
  // give 1.5.
  const exactHours = { minutes: amount / 60, hours: amount, days: amount * 24 }[unit];
  const hours = Math.max(1, Math.round(exactHours));
  // From 24 hours on, the step moves to the days field: 36 hours are 1.5 days and round to 2. That
  // field ends at 31, so longer intervals are cut to it.
  return hours < 24 ? `0 */${hours} * * *` : `0 0 */${Math.min(31, Math.round(hours / 24))} * *`;
}

/** The minute and the hour field. */
function cronTime(time: string): string {
  // '09:05' is minute 545 and gives '5 9', without leading zeros.
  const minutes = routineTimeMinutes(time);
  return `${minutes % 60} ${Math.floor(minutes / 60)}`;
}

function cronRepeat({ amount, unit }: { amount: number; unit: 'minutes' | 'hours' }): string {
  // Gives the minute and hour fields, like cronTime. A step in hours pins the minute to 0; with
  // '*' there it would run every minute of those hours.
  return unit === 'minutes' ? `*/${amount} *` : `0 */${amount}`;
}

/**
 * Joins the fields in cron order: minute and hour, day of the month, month, weekday. As days has
 * one kind at a time, at most one of the two day fields is restricted.
 */
function advancedCron({ months, days, time }: Saved<'advanced'>): string {
  const monthSet = ascending(months);
  return [
    time.kind === 'at-time' ? cronTime(time.time) : cronRepeat(time),
    days.kind === 'days-of-month' ? ascending(days.days).join(',') : '*',
    monthSet.length === ALL_MONTHS.length ? '*' : monthSet.join(','),
    days.kind === 'days-of-week' ? ascending(days.days).join(',') : '*',
  ].join(' ');
}

function advancedDraft(schedule: Saved<'advanced'>): RoutineScheduleDraft {
  const { days, time } = schedule;
  const [month = 1, ...moreMonths] = ascending(schedule.months);
  // The first month has been taken off, so eleven others mean the whole year. This relies on no
  // month being listed twice.
  const isEveryMonth = moreMonths.length === ALL_MONTHS.length - 1;

  if (days.kind === 'days-of-month') {
    const [day = 1, ...moreDays] = ascending(days.days);
    // A form has room for one day only. Days 1 and 15 together, or a repeating time, go on to the
    // cron expression at the end.
    if (time.kind === 'at-time' && moreDays.length === 0) {
      if (moreMonths.length === 0) return { kind: 'yearly', month, day, time: time.time };
      if (isEveryMonth) return { kind: 'monthly', day, time: time.time };
    }
  } else if (isEveryMonth) {
    const weekdays = days.kind === 'every-day' ? ROUTINE_EVERY_DAY : ascending(days.days);
    if (time.kind === 'at-time') return { kind: 'daily', days: weekdays, time: time.time };
    if (time.unit === 'hours' && ROUTINE_EVERY_HOURS.includes(time.amount)) {
      return { kind: 'hourly', everyHours: time.amount, days: weekdays, window: null };
    }
  }
  return { kind: 'custom', expression: advancedCron(schedule) };
}

export function routineScheduleToDraft(schedule: RoutineSchedule): RoutineScheduleDraft {
  switch (schedule.kind) {
    case 'hourly': {
      const { minute } = schedule;
      const everyHour = { everyHours: 1, days: ROUTINE_EVERY_DAY, window: null };
      // A minute of 0 is left out, which gives the same shape as the hourly draft that
      // advancedDraft builds.
      return { kind: 'hourly', ...everyHour, ...(minute !== 0 && { minute }) };
    }
    case 'daily':
      return { kind: 'daily', days: ROUTINE_EVERY_DAY, time: schedule.time };
    case 'weekdays':
      return { kind: 'daily', days: ROUTINE_WORKDAYS, time: schedule.time };
    case 'advanced':
      return advancedDraft(schedule);
    case 'interval':
      return { kind: 'custom', expression: intervalCron(schedule) };
    case 'custom':
      // A cron expression that the hourly form can express opens there, such as '0 9-17 * * *';
      // any other is shown as it is.
      return hourlyCronDraft(schedule.expression) ?? { ...schedule };
    default:
      return { ...schedule };
  }
}

function draftCron(draft: RoutineScheduleDraft): string {
  switch (draft.kind) {
    case 'once': {
      // The year is skipped, as these five fields have none, so the result repeats every year.
      // Number also drops leading zeros: '03' becomes 3.
      const [, month, day] = draft.date.split('-').map(Number);
      return `${cronTime(draft.time)} ${day} ${month} *`;
    }
    case 'hourly':
      return routineHourlyCron(draft);
    case 'daily':
      return `${cronTime(draft.time)} * * ${cronWeekdays(draft.days)}`;
    case 'weekly':
      return `${cronTime(draft.time)} * * ${draft.weekday}`;
    case 'monthly':
      return `${cronTime(draft.time)} ${draft.day} * *`;
    case 'yearly':
      return `${cronTime(draft.time)} ${draft.day} ${draft.month} *`;
    // switchDraftKind returns before it gets here with a custom draft; the case makes the switch
    // cover every kind.
    case 'custom':
      return draft.expression;
  }
}

/**
 * Undefined lets the caller choose its own fallback: all days for daily and hourly, today for
 * weekly.
 */
function chosenDays(draft: RoutineScheduleDraft): readonly number[] | undefined {
  if (draft.kind === 'weekly') return [draft.weekday];
  return draft.kind === 'daily' || draft.kind === 'hourly' ? draft.days : undefined;
}

/** The next day on which the phone's clock shows the time. */
function nextDateAt(time: string, now: Date): string {
  // Text in the form HH:MM sorts in clock order. The minute that is showing counts as passed, so
  // the same time means tomorrow.
  const hasPassed = time <= clockText(now);
  const day = now.getDate() + (hasPassed ? 1 : 0);
  // Date carries a day past the end of the month over, so 32 December becomes 1 January.
  return localDay(new Date(now.getFullYear(), now.getMonth(), day));
}

/** The draft of another kind, with what both kinds have in common. */
export function switchDraftKind(
  draft: RoutineScheduleDraft,
  kind: RoutineDraftKind,
  now: Date,
): RoutineScheduleDraft {
  // Choosing the current kind again must not reset its fields, so the same object comes back.
  if (draft.kind === kind) return draft;
  const time = 'time' in draft ? draft.time : DEFAULT_TIME;
  const days = chosenDays(draft);
  switch (kind) {
    case 'once':
      return { kind, date: nextDateAt(time, now), time };
    case 'hourly':
      return {
        kind,
        everyHours: 1,
        days: days ?? ROUTINE_EVERY_DAY,
        window: ROUTINE_DEFAULT_WINDOW,
      };
    case 'daily':
      return { kind, days: days ?? ROUTINE_EVERY_DAY, time };
    case 'weekly':
      // Only the first of several days can be kept: [0, 3] becomes Sunday.
      return { kind, weekday: days?.[0] ?? now.getDay(), time };
    case 'monthly':
      return { kind, day: draft.kind === 'yearly' ? draft.day : now.getDate(), time };
    case 'yearly': {
      const month = now.getMonth() + 1;
      const day = draft.kind === 'monthly' ? draft.day : now.getDate();
      // The month is today's, so a monthly day 31 is cut to 29 in February.
      return { kind, month, day: Math.min(day, routineYearlyDaysInMonth(month)), time };
    }
    case 'custom':
      return { kind, expression: draftCron(draft) };
  }
}

/** Why the draft can't be saved. Whether a cron expression can be read is for the engine to say. */
export function routineDraftProblemCode(draft: RoutineScheduleDraft): RoutineDraftProblem | null {
  if (draft.kind === 'once') return isRoutineDate(draft.date) ? null : 'invalidDate';
  if (draft.kind === 'yearly') {
    // Measured in the leap year, so 29 February passes. A monthly day 31 is no problem either and
    // falls through to null.
    return draft.day > routineYearlyDaysInMonth(draft.month) ? 'invalidDate' : null;
  }
  if (draft.kind !== 'custom') return null;
  // Trimmed just as it is on saving, so blanks around the expression don't count towards the
  // limit.
  const { length } = draft.expression.trim();
  if (length === 0) return 'cronRequired';
  return length > INPUT_LIMITS.routineCron ? 'cronTooLong' : null;
}
