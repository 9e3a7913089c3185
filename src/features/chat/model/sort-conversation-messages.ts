import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { messageTime } from './message-time';

/** A message without a readable time stands behind all others. */
const NO_TIME = Number.MAX_SAFE_INTEGER;

type Place = {
  message: ConversationMessage;
  index: number;
  time: number;
  turn: Turn;
  isAfterSteer: boolean;
  rank: number;
};

/** The messages of one turn, or one message that belongs to none. */
type Turn = { start: number; firstIndex: number; requestTimes: number[] };

const REQUEST = 0;

/** What asks the agent for something comes first, then its thoughts, what it does, and its answers. */
function rankInTurn({ author, itemType, exchange }: ConversationMessage): number {
  if (exchange?.direction === 'incoming' || author === 'user') return REQUEST;
  if (author === 'assistant' && (itemType === 'commentary' || itemType === 'plan')) return 1;
  return author === 'assistant' && exchange?.direction !== 'outgoing' ? 3 : 2;
}

function placesOf(messages: readonly ConversationMessage[], turns: Map<string, Turn>): Place[] {
  const places = messages.map((message, index): Place => {
    const time = messageTime(message) ?? NO_TIME;
    const rank = rankInTurn(message);
    const known = message.turnId === undefined ? undefined : turns.get(message.turnId);
    const turn = known ?? { start: time, firstIndex: index, requestTimes: [] };
    if (message.turnId !== undefined) turns.set(message.turnId, turn);
    turn.start = Math.min(turn.start, time);
    if (rank === REQUEST) turn.requestTimes.push(time);
    return { message, index, time, turn, isAfterSteer: false, rank };
  });
  for (const { requestTimes } of turns.values()) requestTimes.sort((a, b) => a - b);
  for (const place of places) {
    // A second request steers the turn: from there on, the messages stand as they came.
    const steered = place.turn.requestTimes[1];
    place.isAfterSteer = steered !== undefined && place.time >= steered;
  }
  return places;
}

function comparePlaces(a: Place, b: Place): number {
  if (a.turn !== b.turn) {
    return a.turn.start - b.turn.start || a.turn.firstIndex - b.turn.firstIndex;
  }
  return (
    Number(a.isAfterSteer) - Number(b.isAfterSteer) ||
    (a.isAfterSteer ? 0 : a.rank - b.rank) ||
    a.time - b.time ||
    a.index - b.index
  );
}

export type OrderedTurns = {
  /** In the order in which people read them: turn after turn. */
  messages: readonly ConversationMessage[];
  turnIds: readonly string[];
  /** When the first of the turns began, and the last one. */
  firstStart: number;
  lastStart: number;
};

export function orderTurns(messages: readonly ConversationMessage[]): OrderedTurns {
  const turns = new Map<string, Turn>();
  const places = placesOf(messages, turns).sort(comparePlaces);
  return {
    messages: places.map(({ message }) => message),
    turnIds: [...turns.keys()],
    firstStart: places[0]?.turn.start ?? NO_TIME,
    lastStart: places.at(-1)?.turn.start ?? NO_TIME,
  };
}

/** Of the messages with their turns as they began, but each turn as it was told. `orderTurns` gives the same for them. */
export const placesByTurnStart = (messages: readonly ConversationMessage[]): number[] =>
  placesOf(messages, new Map())
    .sort((a, b) => a.turn.start - b.turn.start)
    .map(({ index }) => index);

/** Puts the messages into the order in which people read them. */
export function sortConversationMessages(messages: ConversationMessage[]): ConversationMessage[] {
  orderTurns(messages).messages.forEach((message, index) => {
    messages[index] = message;
  });
  return messages;
}

/** Whether one message stands where the other does: only its contents differ. */
export function hasSamePlace(a: ConversationMessage, b: ConversationMessage): boolean {
  return (
    a.id === b.id &&
    a.turnId === b.turnId &&
    a.createdAt === b.createdAt &&
    a.author === b.author &&
    a.itemType === b.itemType &&
    a.exchange?.direction === b.exchange?.direction
  );
}
