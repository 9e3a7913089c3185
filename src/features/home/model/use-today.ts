import { useMemo, useSyncExternalStore } from 'react';
import { type DayRange, localDayRange } from '#/features/servers/model/server-rings';
import { appForeground } from '#/shared/lib/app-foreground';

const CHECK_MS = 60_000;

const startOfToday = () => localDayRange(Date.now()).start;

/** The phone stops timers in the background, so a return to the app counts as well. */
function subscribe(listener: () => void): () => void {
  const timer = setInterval(listener, CHECK_MS);
  const stopForeground = appForeground.subscribe(listener);
  return () => {
    clearInterval(timer);
    stopForeground();
  };
}

/** The phone's own day. Draws the caller anew when the next one begins. */
export function useToday(): DayRange {
  const start = useSyncExternalStore(subscribe, startOfToday, startOfToday);
  return useMemo(() => localDayRange(start), [start]);
}
