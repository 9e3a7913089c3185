import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import type { TurnStepLine } from '../live-types';

const KEPT_LINES = 200;
const KEPT_TURNS = 50;

/** By turn, in the order in which they last got a line. */
export type TurnLines = ReadonlyMap<string, readonly TurnStepLine[]>;

export function isTurnThought({ author, itemType, text }: ConversationMessage): boolean {
  return author === 'assistant' && itemType === 'commentary' && text.trim() !== '';
}

export function latestThoughtId(
  messages: readonly ConversationMessage[],
  turnId: string,
): string | null {
  const thought = messages.findLast(
    (message) => message.turnId === turnId && isTurnThought(message),
  );
  return thought?.id ?? null;
}

/** Gives the lines themselves when the text says nothing new. */
export function appendTurnStepLine(
  linesByTurn: TurnLines,
  turnId: string,
  text: string,
  after: string | null,
): TurnLines {
  const lines = linesByTurn.get(turnId) ?? [];
  const last = lines.at(-1);
  if (text.trim() === '' || text === last?.text) return linesByTurn;
  // Not the number of lines: the first ones may have gone.
  const number = last ? Number(last.id.slice(last.id.lastIndexOf(':') + 1)) + 1 : 0;
  const line = { id: `${turnId}:${number}`, text, after };
  const others = [...linesByTurn].filter(([id]) => id !== turnId);
  return new Map([
    ...others.slice(1 - KEPT_TURNS),
    [turnId, [...lines, line].slice(-KEPT_LINES)] as const,
  ]);
}
