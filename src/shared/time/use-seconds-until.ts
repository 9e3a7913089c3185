import { useLayoutEffect, useState } from 'react';

/** Counts down to a time in milliseconds since 1970, and stays at 0 from then on. */
export function useSecondsUntil(target: number): number {
  const [now, setNow] = useState(Date.now);
  // Before the next frame: the time of the last countdown would show too many seconds.
  useLayoutEffect(() => {
    const start = Date.now();
    setNow(start);
    if (target <= start) return;
    const timer = setInterval(() => {
      const time = Date.now();
      setNow(time);
      if (time >= target) clearInterval(timer);
    }, 1000);
    return () => clearInterval(timer);
  }, [target]);
  return Math.max(0, Math.ceil((target - now) / 1000));
}
