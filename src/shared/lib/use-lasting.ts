import { useEffect, useState } from 'react';

/** What is over sooner would only make a screen jump. */
const SHORT_MS = 700;

/** Debounces a condition: true once it has held for a while. It may have begun before the caller was drawn. */
export function useLasting(isSo: boolean, since?: number, shortMs = SHORT_MS): boolean {
  const [isLasting, setLasting] = useState(
    () => since !== undefined && Date.now() - since >= shortMs,
  );
  useEffect(() => {
    if (!isSo) return undefined;
    const timer = setTimeout(() => setLasting(true), shortMs);
    return () => {
      clearTimeout(timer);
      setLasting(false);
    };
  }, [isSo, shortMs]);
  return isSo && isLasting;
}

const LONGEST_WAIT_MS = 2000;

/**
 * Whether the rest of a page still waits for what would push it away from the finger. Some answers take a server
 * minutes: the page goes on without them.
 */
export function useAwaited(isLoading: boolean): boolean {
  const isSlow = useLasting(isLoading, undefined, LONGEST_WAIT_MS);
  return isLoading && !isSlow;
}
