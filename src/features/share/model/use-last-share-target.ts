/*
 * Gives a component the last share target of one account as state, and follows anew when apiUrl or
 * userId changes.
 */
import { useEffect, useState } from 'react';
import { followLastShareTarget } from './last-share-target';
import type { ShareTarget } from './share-types';

/** Null until the phone has read it, too. */
export function useLastShareTarget(apiUrl: string, userId: string): ShareTarget | null {
  const [target, setTarget] = useState<ShareTarget | null>(null);
  useEffect(() => followLastShareTarget(apiUrl, userId, setTarget), [apiUrl, userId]);
  return target;
}
