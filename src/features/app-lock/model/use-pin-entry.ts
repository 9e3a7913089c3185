import { useRef, useState } from 'react';
import { PIN_LENGTH } from './pin-verifier';

/** The digits typed so far. */
export function usePinEntry() {
  const [entry, setEntry] = useState('');
  // Known at once: quick fingers press twice before the next drawing.
  const current = useRef('');
  const change = (next: string) => {
    current.current = next;
    setEntry(next);
  };
  return {
    entry,
    clear: () => change(''),
    /** Gives the PIN once it is complete, which takes no more digits then. */
    addDigit(digit: string): string | null {
      if (current.current.length >= PIN_LENGTH) return null;
      change(current.current + digit);
      return current.current.length === PIN_LENGTH ? current.current : null;
    },
    removeDigit: () => change(current.current.slice(0, -1)),
  };
}
