import { useMemo } from 'react';
import { type DayRange, localDayRange } from '#/features/servers/model/server-rings';
import { usePassingTime } from '#/shared/lib/use-passing-time';

const startOfToday = () => localDayRange(Date.now()).start;

/** The phone's own day. Draws the caller anew when the next one begins. */
export function useToday(): DayRange {
  const start = usePassingTime(startOfToday);
  return useMemo(() => localDayRange(start), [start]);
}
