import { useEffect, useId } from 'react';
import { keepAwake } from '#/platform/keep-awake';

/** A screen that goes dark, or stays on a little longer, is no failure of what the user does. */
const ignore = () => {};

/** Keeps the phone's screen on while the condition holds. */
export function useKeepAwake(isNeeded: boolean): void {
  const tag = useId();
  useEffect(() => {
    if (!isNeeded) return;
    keepAwake.hold(tag).catch(ignore);
    return () => void keepAwake.release(tag).catch(ignore);
  }, [isNeeded, tag]);
}
