import { useEffect, useState } from 'react';
import { parseDateTime } from '#/contracts/values/date-time-text';

/** Counts down to a moment; 0 or less once it has passed, or where none is named. */
export function useSecondsUntil(at: string | undefined): number {
  const end = parseDateTime(at ?? '');
  const [now, setNow] = useState(Date.now);
  useEffect(() => {
    if (end === null) return undefined;
    const tick = () => setNow(Date.now());
    tick();
    const timer = setInterval(tick, 1000);
    return () => clearInterval(timer);
  }, [end]);
  return end === null ? 0 : Math.ceil((end - now) / 1000);
}
