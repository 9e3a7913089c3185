/** Tells the milliseconds since its start. */
export type Stopwatch = () => number;

/**
 * The phone's clock can be changed, and the engine's own stands still while the phone sleeps: neither makes the
 * time shorter than the other tells. A clock that has been set back before the start counts as all time.
 */
export function startStopwatch(): Stopwatch {
  const startTime = Date.now();
  const startTick = performance.now();
  return () => {
    const byClock = Date.now() - startTime;
    return byClock < 0
      ? Number.POSITIVE_INFINITY
      : Math.max(byClock, performance.now() - startTick);
  };
}

export type Deadline = { isAhead(): boolean };

export const PAST: Deadline = { isAhead: () => false };

/** The moment after so many milliseconds from now; no change of the phone's clock puts it off. */
export function deadlineIn(ms: number): Deadline {
  const passed = startStopwatch();
  return { isAhead: () => passed() < ms };
}
