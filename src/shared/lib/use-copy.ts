import { useEffect, useState } from 'react';
import { type CopyRules, copyText } from './copy-text';

type Options = CopyRules & {
  /** For how long `copied` tells it; until the next text without one. */
  forMs?: number;
};

/** Copies texts, and knows which one was copied last, so that its button can say so. */
export function useCopy({ forMs, ...rules }: Options = {}) {
  // A new object each time, so that the moment begins anew.
  const [last, setLast] = useState<{ text: string }>();
  useEffect(() => {
    if (!last || forMs === undefined) return undefined;
    const timer = setTimeout(() => setLast(undefined), forMs);
    return () => clearTimeout(timer);
  }, [last, forMs]);

  /** Resolves to false after it has told the user of a failure. */
  const copy = async (text: string): Promise<boolean> => {
    const hasWorked = await copyText(text, rules);
    if (hasWorked) setLast({ text });
    return hasWorked;
  };
  return { copied: last?.text, copy };
}
