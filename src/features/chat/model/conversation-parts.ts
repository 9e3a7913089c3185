import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { changedPlaces } from '#/shared/lib/changed-places';
import { madeOnce } from '#/shared/lib/made-once';
import { routineMarker } from './routine-markers';
import { hasSamePlace, orderTurns, placesByTurnStart } from './sort-conversation-messages';

/**
 * A chunk of a conversation, so that long chats are updated incrementally: some turns that have nothing to do with
 * the others. What is made of a part holds until one of its messages changes.
 */
export type ConversationPart = {
  /** Each turn in the order in which the server told it. */
  told: readonly ConversationMessage[];
  /** In the order in which people read them. */
  messages: readonly ConversationMessage[];
  /** Messages about routine runs of which a later one tells more. */
  outdated: ReadonlySet<string>;
};

type KnownPart = ConversationPart & {
  /** Of its turns and routine runs. */
  ids: readonly string[];
  /** When the first of its turns began, and the last one. */
  firstStart: number;
  lastStart: number;
};

/** A part ends with the turn that brings it to so many messages. */
const LENGTH = 50;

/** The latest parts, by the first message of each. */
const knownParts = new WeakMap<ConversationMessage, KnownPart>();

function keep(part: KnownPart): KnownPart {
  if (part.told[0]) knownParts.set(part.told[0], part);
  return part;
}

function partOf(told: readonly ConversationMessage[]): KnownPart {
  const { messages, turnIds, firstStart, lastStart } = orderTurns(told);
  const latestOfRuns = new Map<string, string>();
  const outdated = new Set<string>();
  for (const message of messages) {
    const runId = routineMarker(message)?.runId;
    if (runId === undefined) continue;
    const earlier = latestOfRuns.get(runId);
    if (earlier !== undefined) outdated.add(earlier);
    latestOfRuns.set(runId, message.id);
  }
  const ids = [...turnIds, ...latestOfRuns.keys()];
  return keep({ told, messages, outdated, ids, firstStart, lastStart });
}

/** The part with a streamed message in place of its last version. Null when more has changed than contents. */
function withContents(part: KnownPart, told: readonly ConversationMessage[]): KnownPart | null {
  const changed = changedPlaces(part.told, told);
  if (!changed) return null;
  let { messages } = part;
  for (const place of changed) {
    const [before, after] = [part.told[place], told[place]];
    if (!before || !after || !hasSamePlace(before, after)) return null;
    if (routineMarker(before) || routineMarker(after)) return null;
    messages = messages.with(messages.lastIndexOf(before), after);
  }
  return changed.length === 0 ? part : keep({ ...part, told, messages });
}

/** Never within a turn. */
function mayEnd(messages: readonly ConversationMessage[], start: number, end: number): boolean {
  const next = messages[end];
  if (!next) return true;
  if (next.turnId !== undefined && next.turnId === messages[end - 1]?.turnId) return false;
  return end - start >= LENGTH || knownParts.has(next);
}

/** The next few turns. Others may still have to do with them. */
function partFrom(messages: readonly ConversationMessage[], start: number): KnownPart {
  const first = messages[start];
  const known = first && knownParts.get(first);
  let end = start + (known?.told.length ?? 1);
  const same =
    known && mayEnd(messages, start, end) && withContents(known, messages.slice(start, end));
  if (same) return same;
  end = start + 1;
  while (!mayEnd(messages, start, end)) end += 1;
  return partOf(messages.slice(start, end));
}

/** Joins those that share a turn or a routine run, or of which the later one would stand before the other. */
function joined(pieces: readonly KnownPart[]): readonly KnownPart[] {
  /** Each goes from a piece up to the next group. */
  const groups: { start: number; lastStart: number }[] = [];
  /** By turn or routine run, the first piece that tells of it. */
  const firstPieces = new Map<string, number>();
  pieces.forEach(({ ids, firstStart, lastStart }, place) => {
    const group = { start: place, lastStart };
    let reach = place;
    for (const id of ids) {
      const first = firstPieces.get(id) ?? place;
      firstPieces.set(id, first);
      reach = Math.min(reach, first);
    }
    for (;;) {
      const before = groups.at(-1);
      if (!before || (reach >= group.start && before.lastStart <= firstStart)) break;
      groups.pop();
      group.start = before.start;
      group.lastStart = Math.max(group.lastStart, before.lastStart);
    }
    groups.push(group);
  });
  return groups.flatMap(({ start }, index) => {
    const members = pieces.slice(start, groups[index + 1]?.start);
    return members.length === 1 ? members : partOf(members.flatMap(({ told }) => told));
  });
}

type Outline = readonly KnownPart['ids'][];

/** Lists of parts that need no joining, by the first part of each. */
const knownOutlines = new WeakMap<KnownPart['ids'], Outline>();

function piecesOf(messages: readonly ConversationMessage[]): readonly KnownPart[] {
  const pieces: KnownPart[] = [];
  for (let start = 0; start < messages.length; start += pieces.at(-1)?.told.length ?? 0) {
    pieces.push(partFrom(messages, start));
  }
  return pieces;
}

type TurnOrder = { told: readonly ConversationMessage[]; places: readonly number[] };

/** Of chats that were told out of order, by their first message. */
const knownOrders = new WeakMap<ConversationMessage, TurnOrder>();

/** Such as a turn without a readable time, which people read last: it would join all parts up to there. */
const isToldOutOfOrder = (pieces: readonly KnownPart[]) =>
  pieces.some(({ firstStart }, place) => (pieces[place - 2]?.lastStart ?? firstStart) > firstStart);

function inTurnOrder(messages: readonly ConversationMessage[]): readonly ConversationMessage[] {
  const [first] = messages;
  if (!first) return messages;
  const known = knownOrders.get(first);
  const holds = changedPlaces(known?.told ?? [], messages)?.every((place) => {
    const [before, after] = [known?.told[place], messages[place]];
    return before && after && hasSamePlace(before, after);
  });
  const places = known && holds ? known.places : placesByTurnStart(messages);
  knownOrders.set(first, { told: messages, places });
  return places.flatMap((place) => messages[place] ?? []);
}

function partsOf(messages: readonly ConversationMessage[]): readonly KnownPart[] {
  const outlineOf = (parts: readonly KnownPart[]): Outline => parts.map(({ ids }) => ids);
  const isKnownOutOfOrder = messages[0] !== undefined && knownOrders.has(messages[0]);
  let pieces = piecesOf(isKnownOutOfOrder ? inTurnOrder(messages) : messages);
  const outline = outlineOf(pieces);
  const known = outline[0] && knownOutlines.get(outline[0]);
  // Only contents have changed, so these need no joining either.
  if (known && changedPlaces(known, outline)?.length === 0) return pieces;
  if (!isKnownOutOfOrder && isToldOutOfOrder(pieces)) pieces = piecesOf(inTurnOrder(messages));
  const parts = joined(pieces);
  if (parts[0]) knownOutlines.set(parts[0].ids, outlineOf(parts));
  return parts;
}

const knownLists = madeOnce<readonly ConversationPart[]>();

/** Gives the same parts again where the messages are the same. */
export const conversationParts = (messages: readonly ConversationMessage[]) =>
  knownLists(messages, () => partsOf(messages));
