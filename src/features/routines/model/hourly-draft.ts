import { ascending } from '#/features/schedules/model/cron-expression';

/** A part of the day, in times HH:MM. An end before the start lies on the next day. */
export type RoutineWindow = { start: string; end: string };

export type HourlyDraft = {
  kind: 'hourly';
  /** One of `ROUTINE_EVERY_HOURS`. */
  everyHours: number;
  days: readonly number[];
  /** The first run is at its start. Null for all day. */
  window: RoutineWindow | null;
  /** Of each run; absent at the full hour. A window has its own, that of its start. */
  minute?: number;
};

/** Each divides a day, so the runs of all days fall on the same hours. */
export const ROUTINE_EVERY_HOURS: readonly number[] = [1, 2, 3, 4, 6, 8, 12];
/** Sets of weekdays are ascending, from 0 (Sunday), and never empty. */
export const ROUTINE_EVERY_DAY: readonly number[] = [0, 1, 2, 3, 4, 5, 6];

const DAY_MINUTES = 24 * 60;

const HOURS = /^(?:\*|(\d\d?)-(\d\d?))(?:\/(\d\d?))?$/;
const WEEKDAYS = /^([0-7])(?:-([0-7]))?$/;

export function routineTimeMinutes(time: string): number {
  const [hours = 0, minutes = 0] = time.split(':').map(Number);
  return hours * 60 + minutes;
}

const clockTime = (hour: number, minute: number): string =>
  [hour, minute].map((part) => String(part).padStart(2, '0')).join(':');

export function routineHourlyMinute({ window, minute = 0 }: HourlyDraft): number {
  return window === null ? minute : routineTimeMinutes(window.start) % 60;
}

/** Both ends of a window in minutes from the midnight before it. */
function windowMinutes({ start, end }: RoutineWindow): [from: number, to: number] {
  const from = routineTimeMinutes(start);
  const to = routineTimeMinutes(end);
  return [from, to < from ? to + DAY_MINUTES : to];
}

export function routineRunsPerDay(window: RoutineWindow | null, everyHours: number): number {
  const [from, to] = window === null ? [0, DAY_MINUTES - 1] : windowMinutes(window);
  return Math.floor((to - from) / (Math.max(1, everyHours) * 60)) + 1;
}

export function cronWeekdays(days: readonly number[]): string {
  const set = ascending(days);
  return set.length === ROUTINE_EVERY_DAY.length ? '*' : set.join(',');
}

function cronHours(window: RoutineWindow | null, everyHours: number): string {
  const step = everyHours === 1 ? '' : `/${everyHours}`;
  if (window === null) return `*${step}`;

  const [from, to] = windowMinutes(window);
  const first = Math.floor(from / 60);
  const last = first + Math.floor((to - from) / 60);
  if (last < 24) return `${first}-${last}${step}`;

  // Past midnight the field starts again at 0, so the hours after it are a range of their own.
  const evening = `${first}-23${step}`;
  const morningFirst = first % everyHours;
  const morningLast = last - 24;
  return morningFirst > morningLast ? evening : `${evening},${morningFirst}-${morningLast}${step}`;
}

/**
 * The weekdays are those on which the runs fall: with a window past midnight, a run at 01:00 on a
 * chosen day belongs to the evening before.
 */
export function routineHourlyCron(draft: HourlyDraft): string {
  const hours = cronHours(draft.window, draft.everyHours);
  return `${routineHourlyMinute(draft)} ${hours} * * ${cronWeekdays(draft.days)}`;
}

function readWeekdays(field: string): readonly number[] | null {
  if (field === '*') return ROUTINE_EVERY_DAY;
  const days: number[] = [];
  for (const item of field.split(',')) {
    const [, first, last = first] = WEEKDAYS.exec(item) ?? [];
    if (first === undefined || Number(first) > Number(last)) return null;
    // Sunday has two numbers, 0 and 7.
    for (let day = Number(first); day <= Number(last); day += 1) days.push(day % 7);
  }
  return ascending(days);
}

type HourRange = { first: number; last: number };

/** The window of an hour field: null for all day, undefined for hours that no window has. */
function readHours(field: string): { everyHours: number; range: HourRange | null } | undefined {
  const parts = field.split(',').map((part) => HOURS.exec(part));
  const [evening, morning] = parts;
  if (!evening || parts.length > 2) return undefined;
  const everyHours = Number(evening[3] ?? 1);
  if (!ROUTINE_EVERY_HOURS.includes(everyHours)) return undefined;
  if (evening[1] === undefined) {
    return parts.length === 1 ? { everyHours, range: null } : undefined;
  }

  const first = Number(evening[1]);
  const last = Number(evening[2]);
  if (first > last || last > 23) return undefined;
  if (parts.length === 1) return { everyHours, range: { first, last } };

  if (!morning || morning[1] === undefined || last !== 23) return undefined;
  const morningFirst = Number(morning[1]);
  const morningLast = Number(morning[2]);
  const goesOn =
    Number(morning[3] ?? 1) === everyHours &&
    morningFirst === first % everyHours &&
    morningFirst <= morningLast &&
    morningLast < first;
  return goesOn ? { everyHours, range: { first, last: morningLast } } : undefined;
}

/** The draft with the same runs as the cron expression; null where an hourly one can't have them. */
export function hourlyCronDraft(expression: string): HourlyDraft | null {
  const fields = expression.trim().split(/\s+/);
  const [minuteField = '', hourField = '', dayOfMonth, month, weekdayField = ''] = fields;
  if (fields.length !== 5 || dayOfMonth !== '*' || month !== '*') return null;
  if (!/^[0-5]?\d$/.test(minuteField)) return null;

  const minute = Number(minuteField);
  const hours = readHours(hourField);
  const days = readWeekdays(weekdayField);
  if (hours === undefined || days === null) return null;

  const { everyHours, range } = hours;
  if (range === null) {
    return { kind: 'hourly', everyHours, days, window: null, ...(minute > 0 && { minute }) };
  }
  const window = { start: clockTime(range.first, minute), end: clockTime(range.last, minute) };
  return { kind: 'hourly', everyHours, days, window };
}
