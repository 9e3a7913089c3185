import { useRef, useState } from 'react';

/** Does one thing at a time; what is asked for meanwhile is dropped. */
export function useOneAtATime() {
  const [isBusy, setBusy] = useState(false);
  // Known at once, while the state waits for the next drawing.
  const isRunning = useRef(false);
  /** Fails with `work`, which had better tell the user itself. */
  const run = async (work: () => Promise<unknown>): Promise<void> => {
    if (isRunning.current) return;
    isRunning.current = true;
    setBusy(true);
    await work().finally(() => {
      isRunning.current = false;
      setBusy(false);
    });
  };
  return { isBusy, run };
}
