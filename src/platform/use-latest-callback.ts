import { useInsertionEffect, useRef, useState } from 'react';

/**
 * A function that stays the same and calls what was given last: for effects and listeners that outlive
 * a drawing. React's own `useEffectEvent` keeps its first function for good in components behind `memo`
 * (React 19.2.3).
 */
export function useLatestCallback<Arguments extends unknown[], Result>(
  callback: (...values: Arguments) => Result,
): (...values: Arguments) => Result {
  const latest = useRef(callback);
  useInsertionEffect(() => {
    latest.current = callback;
  });
  const [call] = useState(
    () =>
      (...values: Arguments) =>
        latest.current(...values),
  );
  return call;
}
