import { textMatching, textUpTo } from './record-guard';

// The engines' own parsers differ: some read free text as a date, some turn 30 February into March.
const DATE_TIME =
  /^(\d{4})-(0[1-9]|1[0-2])-(\d\d)(?:T([01]\d|2[0-4]):([0-5]\d)(?::([0-5]\d)(?:[.,](\d+))?)?(Z|[+-]([01]\d|2[0-3])(?::?([0-5]\d))?)?)?$/;

/** Nearly all are written so. On all but the last days of a month, every engine reads them alike. */
const USUAL =
  /^\d{4}-(?:0[1-9]|1[0-2])-(?:0[1-9]|1\d|2[0-8])T(?:[01]\d|2[0-3]):[0-5]\d:[0-5]\d\.\d{3}Z$/;

const MINUTE_MS = 60_000;

function daysInMonth(year: number, month: number): number {
  if (month === 2) return year % 4 === 0 && (year % 100 !== 0 || year % 400 === 0) ? 29 : 28;
  return month === 4 || month === 6 || month === 9 || month === 11 ? 30 : 31;
}

/**
 * The instant of an ISO 8601 date or date-time in milliseconds, or null for any other text.
 * A date alone is midnight UTC; a date-time without an offset is local time.
 */
export function parseDateTime(text: string): number | null {
  if (USUAL.test(text)) return Date.parse(text);
  const match = DATE_TIME.exec(text);
  if (match === null) return null;
  const year = Number(match[1]);
  const month = Number(match[2]);
  const day = Number(match[3]);
  if (day < 1 || day > daysInMonth(year, month)) return null;

  const hour = Number(match[4] ?? 0);
  const minute = Number(match[5] ?? 0);
  const second = Number(match[6] ?? 0);
  const millisecond = Number((match[7] ?? '').slice(0, 3).padEnd(3, '0'));
  // 24:00 is the midnight that ends the day; nothing comes after it.
  if (hour === 24 && minute + second + millisecond > 0) return null;

  const date = new Date(0);
  const zone = match[8];
  if (match[4] !== undefined && zone === undefined) {
    date.setFullYear(year, month - 1, day);
    return date.setHours(hour, minute, second, millisecond);
  }
  const offset = Number(match[9] ?? 0) * 60 + Number(match[10] ?? 0);
  date.setUTCFullYear(year, month - 1, day);
  const instant = date.setUTCHours(hour, minute, second, millisecond);
  return instant + (zone?.startsWith('-') ? offset : -offset) * MINUTE_MS;
}

/** An ISO 8601 date or date-time. */
export function isDateTimeText(value: unknown): value is string {
  return typeof value === 'string' && parseDateTime(value) !== null;
}

/** A real day of the calendar, written YYYY-MM-DD. */
export function isDateText(value: unknown): value is string {
  return typeof value === 'string' && value.length === 10 && parseDateTime(value) !== null;
}

const CLOCK_TIME = /^(?:[01]\d|2[0-3]):[0-5]\d$/;

/** A time of day, written HH:MM on a clock of 24 hours. */
export const isClockTime = textMatching(CLOCK_TIME);

/** A moment as a host wrote it. Most records carry it along unread, so its form is open. */
export const isTimeText = textUpTo(160);
