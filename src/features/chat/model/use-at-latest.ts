import { useState } from 'react';

/**
 * Whether the latest messages are in view. The list tells only changes: it begins at the end, or at the
 * message that the chat was opened for.
 */
export function useAtLatest(
  isListShown: boolean,
  hasFocus: boolean,
): [isAtLatest: boolean, tell: (isAtLatest: boolean) => void] {
  const [told, setTold] = useState<boolean | null>(null);
  const next = isListShown ? (told ?? !hasFocus) : null;
  if (next !== told) setTold(next);
  return [next ?? false, setTold];
}
