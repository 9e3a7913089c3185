/*
 * Finds the earliest run still to come among active routines owned by agents, and words such a
 * time relative to now. nextRoutineAt compares instants, whereas upcomingTimeText compares
 * calendar days in the given zone, so a run an hour away may already be tomorrow.
 */
import { addCalendarDays, calendarDayOf } from '#/base/calendar-days';
import type { RoutineCalendar } from '#/contracts/automation/routines';
import type { TextBundle } from '#/i18n/text-bundle';

/** When the next routine of an agent is due; null while none is. */
export function nextRoutineAt(calendar: RoutineCalendar, now: number): number | null {
  const owned = new Set(
    calendar.routines
      .filter(({ active, owner }) => active && owner.kind === 'agent')
      .map(({ id }) => id),
  );
  const due = calendar.runs
    .filter(({ status, routineId }) => {
      return (status === 'scheduled' || status === 'queued') && owned.has(routineId);
    })
    .map(({ at }) => Date.parse(at))
    .filter((at) => at >= now);
  // Math.min without arguments gives Infinity, so an empty list is handled first.
  return due.length > 0 ? Math.min(...due) : null;
}

/** A time within the next days, as one says it. */
export function upcomingTimeText(
  at: number,
  now: number,
  timeZone: string,
  { t, format }: TextBundle,
): string {
  const time = format.date(at, { hour: 'numeric', minute: '2-digit', timeZone });
  const today = calendarDayOf(now, timeZone);
  const day = calendarDayOf(at, timeZone);
  if (day === today) return t('mobile.server.routines.todayAt', { time });
  // Adds a calendar day, not 24 hours, as a day may have 23 or 25 hours.
  if (day === addCalendarDays(today, 1)) return t('mobile.server.routines.tomorrowAt', { time });
  // A weekday is unambiguous only within a week.
  const weekday = format.date(at, { weekday: 'short', timeZone });
  return t('mobile.server.routines.dayAt', { day: weekday, time });
}
