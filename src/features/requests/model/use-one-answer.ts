import { useState } from 'react';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useChange } from '#/shared/lib/use-change';

/** Sends one answer at a time to an agent that waits, and knows what became of the last one. */
export function useOneAnswer<Decision extends string>(failed: MobileKey) {
  const { run, isBusy, error } = useChange();
  const [decision, setDecision] = useState<Decision | null>(null);
  return {
    sending: isBusy ? decision : null,
    /** What the user chose last. */
    decision,
    error,
    send: (chosen: Decision, respond: () => Promise<void>) =>
      run(
        () => {
          setDecision(chosen);
          return respond();
        },
        // The agent goes on waiting wherever it asks.
        { failed, endsWithPage: true },
      ),
  };
}
