import { useEffect, useRef, useState } from 'react';

/** A second tap on what opened the card may land on its buttons. */
const OPENING_MS = 500;
const CHANGE_MS = 1000;

/** Whether the user has had the time to see that this, and nothing else, is what they answer now. */
export function useTimeToRead(shown: unknown): boolean {
  const [seen, setSeen] = useState<unknown>();
  const delay = useRef(OPENING_MS);
  useEffect(() => {
    const timer = setTimeout(() => setSeen(shown), delay.current);
    delay.current = CHANGE_MS;
    return () => clearTimeout(timer);
  }, [shown]);
  return seen === shown;
}
