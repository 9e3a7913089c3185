import { useMemo } from 'react';

import { type DayRange, localDayRange } from '#/base/calendar-days';
import { usePassingTime } from '#/shared/time/use-passing-time';
import { type RoutineCalendarOptions, useRoutineCalendar } from './use-routine-calendar';

const startOfToday = () => localDayRange(Date.now()).start;

/** The phone's own day. Draws the caller anew when the next one begins. */
export function useToday(): DayRange {
  const start = usePassingTime(startOfToday);
  return useMemo(() => localDayRange(start), [start]);
}

/** The routine runs of one day on a server. All tabs share the answer. */
export function useDayCalendar(
  serverId: string,
  { start, end }: DayRange,
  options: RoutineCalendarOptions,
) {
  const range = { from: new Date(start).toISOString(), to: new Date(end).toISOString() };
  return useRoutineCalendar(serverId, range, options);
}
