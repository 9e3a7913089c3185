import { useEffect, useState } from 'react';
import { loadLastShareTarget } from './last-share-target';
import type { ShareTarget } from './share-types';

/** Null until the phone has read it, too. */
export function useLastShareTarget(apiUrl: string, userId: string): ShareTarget | null {
  const [target, setTarget] = useState<ShareTarget | null>(null);
  useEffect(() => {
    let isCurrent = true;
    void loadLastShareTarget(apiUrl, userId).then((stored) => {
      if (isCurrent) setTarget(stored);
    });
    return () => {
      isCurrent = false;
    };
  }, [apiUrl, userId]);
  return target;
}
