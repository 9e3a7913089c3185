import { type AnalyticsRange, analyticsRange } from '#/contracts/hosts/analytics-range';
import { wallClock } from './wall-clock';

const DAY_MS = 24 * 60 * 60_000;

/** A date written YYYY-MM-DD, which belongs to no time zone. */
export type CalendarDay = string;

const dayAt = (utcTime: number): CalendarDay => new Date(utcTime).toISOString().slice(0, 10);

/** Noon of the day in UTC: to show the day, format this instant in the zone "UTC". */
export function calendarDayDate(day: CalendarDay): number {
  return Date.parse(`${day}T12:00:00.000Z`);
}

export function calendarDayOf(instant: number, timeZone: string): CalendarDay {
  return dayAt(wallClock(instant, timeZone));
}

/** 0 to 23. */
export function calendarHourOf(instant: number, timeZone: string): number {
  return new Date(wallClock(instant, timeZone)).getUTCHours();
}

export function addCalendarDays(day: CalendarDay, count: number): CalendarDay {
  return dayAt(calendarDayDate(day) + count * DAY_MS);
}

/** Weekdays count from 0 (Sunday). */
export function calendarWeekStart(day: CalendarDay, firstWeekday: number): CalendarDay {
  const weekday = new Date(calendarDayDate(day)).getUTCDay();
  return addCalendarDays(day, -((weekday - firstWeekday + 7) % 7));
}

export function calendarMonthStart(day: CalendarDay): CalendarDay {
  return `${day.slice(0, 8)}01`;
}

/** The first day of the month that lies so many months from the one of the day. */
export function addCalendarMonths(day: CalendarDay, count: number): CalendarDay {
  const date = new Date(calendarDayDate(calendarMonthStart(day)));
  return dayAt(date.setUTCMonth(date.getUTCMonth() + count));
}

export function calendarDays(start: CalendarDay, length: number): CalendarDay[] {
  return Array.from({ length }, (_, index) => addCalendarDays(start, index));
}

/** The first of the days on which the zone's clocks are moved; null when they stay as they are. */
export function clockChangeDay(days: readonly CalendarDay[], timeZone: string): CalendarDay | null {
  const offsetOn = (day: CalendarDay) => {
    const noon = calendarDayDate(day);
    return wallClock(noon, timeZone) - noon;
  };
  return days.find((day) => offsetOn(day) !== offsetOn(addCalendarDays(day, -1))) ?? null;
}

/** So many days, the last of them today, in the phone's time zone. */
export function lastUsageDays(days?: number, now?: number): AnalyticsRange {
  const { startDate, endDate, timeZone } = analyticsRange('', days, now);
  return { startDate, endDate, timeZone };
}

/** In milliseconds; the end does not belong to it. */
export type DayRange = { start: number; end: number };

/** The phone's own day that holds the time: 23 or 25 hours long where the clocks change. */
export function localDayRange(time: number): DayRange {
  const date = new Date(time);
  const midnight = (days: number) =>
    new Date(date.getFullYear(), date.getMonth(), date.getDate() + days).getTime();
  return { start: midnight(0), end: midnight(1) };
}
