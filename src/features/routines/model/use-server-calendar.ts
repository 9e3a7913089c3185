import { useState } from 'react';
import { readState } from '#/features/pages/model/page-state';
import { useMobileWorkspaceSelector } from '#/features/workspace/components/workspace-contexts';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
import { haptics } from '#/shared/lib/haptics';
import {
  addCalendarDays,
  type CalendarDay,
  calendarDayDate,
  calendarDayOf,
} from '#/shared/time/calendar-days';
import { usePassingTime } from '#/shared/time/use-passing-time';
import { calendarOwners, calendarWeek, daysOfWeek, weekOf, weekWindow } from './calendar-entries';
import type { CalendarView } from './calendar-lines';
import { phoneTimezone } from './routine-form';
import { useRoutineCalendar } from './use-routine-calendar';

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;

const startOfMinute = () => Math.floor(Date.now() / MINUTE_MS) * MINUTE_MS;

/** Which days the calendar shows, and how the user moves among them. */
export function useCalendarDays() {
  const [timeZone] = useState(phoneTimezone);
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

function useCalendarWeek(serverId: string, week: CalendarDay, timeZone: string) {
  const query = useRoutineCalendar(serverId, weekWindow(week), { enabled: true });
  return { query, runs: calendarWeek(week, query.data, timeZone) };
}

/** The runs of a week. The weeks around it are read too: they are the next that the user turns to. */
export function useServerCalendar(serverId: string, week: CalendarDay, timeZone: string) {
  const before = useCalendarWeek(serverId, addCalendarDays(week, -7), timeZone);
  const shown = useCalendarWeek(serverId, week, timeZone);
  const after = useCalendarWeek(serverId, addCalendarDays(week, 7), timeZone);
  return {
    state: readState(shown.query),
    /** Undefined until the week has been read. */
    routines: shown.query.data?.routines,
    week: shown.runs,
    weeks: [before.runs, shown.runs, after.runs],
    refetch: shown.query.refetch,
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
