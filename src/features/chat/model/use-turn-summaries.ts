/*
 * Keeps the last summaries in state and passes them back into the calculation, which can then
 * return the same map while nothing has changed.
 */
import { useState } from 'react';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { TurnLines } from '#/features/workspace/model/live/turn-step-lines';
import type { TurnSummaries } from './chat-types';
import { finishedTurnSummaries } from './turn-steps';

const NO_SUMMARIES: TurnSummaries = new Map();

/** What each finished turn took: the same result until one more has finished. */
export function useTurnSummaries(
  messages: readonly ConversationMessage[],
  activeTurnId: string | null,
  stepLines: TurnLines,
): TurnSummaries {
  const [last, setLast] = useState(NO_SUMMARIES);
  const summaries = finishedTurnSummaries(messages, activeTurnId, stepLines, last);
  // React allows a component to set its own state while rendering; without this comparison it
  // would render again without end.
  if (summaries !== last) setLast(summaries);
  return summaries;
}
