import { useSyncExternalStore } from 'react';
import { appForeground } from '../lib/app-foreground';

const CHECK_MS = 60_000;

/** The phone stops timers in the background, so a return to the app counts as well. */
function subscribe(listener: () => void): () => void {
  const timer = setInterval(listener, CHECK_MS);
  const stopForeground = appForeground.subscribe(listener);
  return () => {
    clearInterval(timer);
    stopForeground();
  };
}

/** Draws the caller anew when what it reads of the clock, such as the day or the time zone, becomes another. */
export const usePassingTime = <Value extends number | string>(read: () => Value): Value =>
  useSyncExternalStore(subscribe, read, read);
