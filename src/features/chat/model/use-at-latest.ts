import { useState } from 'react';

type Place = { isAtLatest: boolean; seesLatest: boolean };

const AWAY: Place = { isAtLatest: false, seesLatest: false };
const AT_LATEST: Place = { isAtLatest: true, seesLatest: true };

/**
 * Whether the latest messages are in view. The list tells only changes: it begins at the end, or at the
 * message that the chat was opened for.
 */
export function useAtLatest(
  isListShown: boolean,
  hasFocus: boolean,
): Place & { onAtLatestChange: (isAtLatest: boolean, seesLatest: boolean) => void } {
  const [told, setTold] = useState<Place | null>(null);
  const next = isListShown ? (told ?? (hasFocus ? AWAY : AT_LATEST)) : null;
  if (next !== told) setTold(next);
  return {
    ...(next ?? AWAY),
    onAtLatestChange: (isAtLatest, seesLatest) => setTold({ isAtLatest, seesLatest }),
  };
}
