import { useMemo, useState } from 'react';
import {
  addCalendarDays,
  type CalendarDay,
  calendarDayDate,
  calendarDayOf,
} from '#/base/calendar-days';
import { readState } from '#/features/pages/model/page-state';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { phoneLocale } from '#/platform/phone-locale';
import { haptics } from '#/shared/lib/haptics';
import { usePassingTime } from '#/shared/time/use-passing-time';
import {
  calendarOwners,
  calendarWeek,
  daysOfWeek,
  upcomingRuns,
  weekOf,
  weekWindow,
} from './calendar-entries';
import type { CalendarView } from './calendar-lines';
import { useRoutineCalendar } from './use-routine-calendar';

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
/** From one week to the next. */
const DAYS_APART = 7;

const startOfMinute = () => Math.floor(Date.now() / MINUTE_MS) * MINUTE_MS;

/** Which days the calendar shows, and how the user moves among them. */
export function useCalendarDays() {
  const timeZone = usePassingTime(phoneLocale.timeZone);
  const now = usePassingTime(startOfMinute);
  const today = calendarDayOf(now, timeZone);
  const [view, setView] = useState<CalendarView>('week');
  const [selected, setSelected] = useState(today);
  const [week, setWeek] = useState(() => weekOf(today));
  const days = daysOfWeek(week);

  const openDay = (day: CalendarDay) => {
    haptics.selection();
    setSelected(day);
    setView('day');
  };
  const changeView = (next: CalendarView) => {
    haptics.selection();
    setView(next);
  };
  const moveStart = (start: CalendarDay) => {
    const moved = Math.round((calendarDayDate(start) - calendarDayDate(week)) / DAY_MS);
    setWeek(start);
    setSelected(addCalendarDays(selected, moved));
  };
  const showToday = () => {
    haptics.selection();
    setSelected(today);
    setWeek(weekOf(today));
  };
  return {
    timeZone,
    now,
    today,
    view,
    selected,
    week,
    days,
    showsToday: view === 'day' ? selected === today : days.includes(today),
    openDay,
    changeView,
    moveStart,
    showToday,
  };
}

export type CalendarDays = ReturnType<typeof useCalendarDays>;

const useWeek = (serverId: string, week: CalendarDay) =>
  useRoutineCalendar(serverId, weekWindow(week), { enabled: true });

/** The runs of the week that is shown, and what comes next where today is. */
export function useServerCalendar(serverId: string, days: CalendarDays) {
  const { week, timeZone, view, selected, today, now } = days;
  const nextWeek = addCalendarDays(week, DAYS_APART);
  // Asked first. The user turns to the weeks around it next.
  const shown = useWeek(serverId, week);
  const { data: following } = useWeek(serverId, nextWeek);
  useWeek(serverId, addCalendarDays(week, -DAYS_APART));

  const { data: calendar } = shown;
  // By hand: the compiler takes `upcomingRuns` for a change of them, and would sort them anew for each day.
  const runs = useMemo(() => calendarWeek(week, calendar, timeZone), [week, calendar, timeZone]);
  const showsNext = view === 'day' && selected === today;
  // A phone takes its time for thousands of runs.
  const later = calendarWeek(nextWeek, showsNext ? following : undefined, timeZone);
  return {
    state: readState(shown),
    /** Undefined until the week has been read. */
    routines: calendar?.routines,
    runs,
    /** Null unless all of today is shown. */
    upcoming: showsNext ? upcomingRuns([runs, later], now) : null,
    refetch: shown.refetch,
  };
}

export function useCalendarOwners(serverId: string) {
  const agents = useMobileWorkspaceSelector((workspace) => workspace.agents);
  const { channels } = useChannels(serverId);
  return calendarOwners(
    agents.filter((agent) => agent.serverId === serverId),
    channels,
  );
}
