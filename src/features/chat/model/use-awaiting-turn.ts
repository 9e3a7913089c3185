import { useEffect, useState } from 'react';

import type { ChatRowItem } from '#/features/message-content/model/chat-rows';

/** An agent that has shown no sign by then will show none. */
const PATIENCE_MS = 10_000;

/** The agent has begun to answer the user's last message, or will not. */
function isTaken(rows: readonly ChatRowItem[]): boolean {
  const last = rows.findLastIndex((row) => row.kind === 'message' && row.author === 'user');
  const message = rows[last];
  if (last < rows.length - 1) return true;
  return message?.kind === 'message' && message.status === 'failed';
}

/**
 * Whether the server has the user's message, and the agent has yet to begin with it. Takes the last message
 * that the server has confirmed, if there is one.
 */
export function useAwaitingTurn(
  confirmedId: string | undefined,
  hasTurn: boolean,
  rows: readonly ChatRowItem[],
): boolean {
  const [awaitedId, setAwaitedId] = useState(confirmedId);
  const [endedId, setEndedId] = useState<string>();
  // The outbox soon forgets the message.
  if (confirmedId !== undefined && confirmedId !== awaitedId) setAwaitedId(confirmedId);
  const isAwaited = awaitedId !== endedId;
  const hasEnded = isAwaited && (hasTurn || isTaken(rows));
  if (hasEnded) setEndedId(awaitedId);

  useEffect(() => {
    if (!isAwaited) return;
    const timer = setTimeout(() => setEndedId(awaitedId), PATIENCE_MS);
    return () => clearTimeout(timer);
  }, [isAwaited, awaitedId]);
  return isAwaited && !hasEnded;
}
