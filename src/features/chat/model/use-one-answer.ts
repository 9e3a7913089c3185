import { useRef, useState } from 'react';
import { haptics } from '#/shared/lib/haptics';

/** Sends one answer at a time to an agent that waits, and knows what became of the last one. */
export function useOneAnswer<Decision extends string>() {
  // Read and set at once: two presses may come before the card is drawn again.
  const isBusy = useRef(false);
  const [sending, setSending] = useState<Decision | null>(null);
  const [failure, setFailure] = useState<unknown>(null);

  async function send(decision: Decision, respond: () => Promise<void>): Promise<void> {
    if (isBusy.current) return;
    isBusy.current = true;
    setSending(decision);
    setFailure(null);
    try {
      await respond();
      haptics.notification('success');
    } catch (error) {
      haptics.notification('error');
      setFailure(error);
    }
    isBusy.current = false;
    setSending(null);
  }

  return { sending, failure, send };
}
