import type { CalendarDay } from './calendar-days';

/** Noon of the day in the phone's own zone, for its pickers: no change of the clocks moves that. */
export function localDate(day: CalendarDay): Date {
  const [year = 1970, month = 1, date = 1] = day.split('-').map(Number);
  return new Date(year, month - 1, date, 12);
}

/** The day that a date is on the phone's calendar. */
export const localDay = (date: Date): CalendarDay =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()]
    .map((part) => String(part).padStart(2, '0'))
    .join('-');
