import { useState } from 'react';
import { haptics } from '#/shared/lib/haptics';
import { useOneAtATime } from '#/shared/lib/use-one-at-a-time';

/** Sends one answer at a time to an agent that waits, and knows what became of the last one. */
export function useOneAnswer<Decision extends string>() {
  const { run } = useOneAtATime();
  const [sending, setSending] = useState<Decision | null>(null);
  const [failure, setFailure] = useState<unknown>(null);

  const send = (decision: Decision, respond: () => Promise<void>) =>
    run(async () => {
      setSending(decision);
      setFailure(null);
      try {
        await respond();
        haptics.notification('success');
      } catch (error) {
        haptics.notification('error');
        setFailure(error);
      }
      setSending(null);
    });

  return { sending, failure, send };
}
