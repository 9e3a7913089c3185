/** Runs once the app has nothing else to do, or after that time. The result calls it off. */
export const whenIdle: (run: () => void, longestWaitMs: number) => () => void =
  // Not every browser can tell when a page is idle.
  typeof requestIdleCallback === 'function'
    ? (run, timeout) => {
        const request = requestIdleCallback(run, { timeout });
        return () => cancelIdleCallback(request);
      }
    : (run) => {
        const timer = setTimeout(run, 1);
        return () => clearTimeout(timer);
      };
