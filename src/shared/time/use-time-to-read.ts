import { useEffect, useRef, useState } from 'react';

/** A second tap on what opened the card may land on its buttons. */
const OPENING_MS = 500;
const CHANGE_MS = 1000;

/** Whether the user has had the time to see that this, and nothing else, is what they answer now. */
export function useTimeToRead(shown: unknown, changeMs = CHANGE_MS): boolean {
  const [seen, setSeen] = useState<unknown>();
  const delay = useRef(OPENING_MS);
  useEffect(() => {
    const timer = setTimeout(() => setSeen(shown), delay.current);
    delay.current = changeMs;
    return () => clearTimeout(timer);
  }, [shown, changeMs]);
  return seen === shown;
}
