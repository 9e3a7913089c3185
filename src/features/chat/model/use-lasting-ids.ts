import { useEffect, useState } from 'react';

const NONE: ReadonlySet<string> = new Set();

/** Debounces a list of ids: those that have been there for a while. */
export function useLastingIds(ids: readonly string[], shortMs: number): ReadonlySet<string> {
  const [lasting, setLasting] = useState(NONE);
  const isKnown = ids.every((id) => lasting.has(id));
  const list = JSON.stringify(ids);
  useEffect(() => {
    if (isKnown) return;
    const timer = setTimeout(() => setLasting(new Set(JSON.parse(list))), shortMs);
    return () => clearTimeout(timer);
  }, [isKnown, list, shortMs]);
  return lasting;
}
