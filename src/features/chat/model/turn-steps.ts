import { shallow } from 'zustand/shallow';
import {
  type ConversationMessage,
  isAgentAnswer,
} from '#/contracts/conversation/conversation-messages';
import type { ChatMessageRow, ChatRowItem } from '#/features/message-content/model/chat-rows';
import { isTurnThought, type TurnLines } from '#/features/workspace/model/live/turn-step-lines';
import type { TurnStepLine } from '#/features/workspace/model/live-types';
import type { TextBundle } from '#/i18n/text-bundle';
import { changedPlaces } from '#/shared/lib/changed-places';
import { madeOnce } from '#/shared/lib/made-once';
import type { TurnSummaries, TurnSummary } from './chat-types';
import { type ConversationPart, conversationParts } from './conversation-parts';
import { messageTime } from './message-time';

/** What was thought and answered in a turn, and when. */
type TurnWork = { thoughts: number; answerId?: string; start: number; end: number };

const noWork = (): TurnWork => ({
  thoughts: 0,
  start: Number.POSITIVE_INFINITY,
  end: Number.NEGATIVE_INFINITY,
});

/** Changes the record in place: long chats have thousands of turns. */
function addMessage(work: TurnWork, message: ConversationMessage): void {
  const time = messageTime(message);
  if (time !== null) work.start = Math.min(work.start, time);
  const isThought = isTurnThought(message);
  if (!isThought && !isAgentAnswer(message)) return;
  if (isThought) work.thoughts += 1;
  // What it wrote to other agents is a marker in the chat, which has no place for the steps.
  else if (!message.exchange) work.answerId ??= message.id;
  if (time !== null) work.end = Math.max(work.end, time);
}

/** In milliseconds since the epoch; null when no message of the turn has a readable time. */
function timesOf({ start, end }: TurnWork): { startedAt: number; endedAt: number } | null {
  return Number.isFinite(start) ? { startedAt: start, endedAt: Math.max(start, end) } : null;
}

export function turnTimes(messages: readonly ConversationMessage[], turnId: string) {
  const work = noWork();
  for (const message of messages) if (message.turnId === turnId) addMessage(work, message);
  return timesOf(work);
}

type Inputs = {
  messages: readonly ConversationMessage[];
  activeTurnId: string | null;
  stepLines: TurnLines;
};

const madeFrom = new WeakMap<TurnSummaries, Inputs>();

/** While an agent writes, only messages of its open turn change: the finished ones need no look. */
function isFinishedSame(before: Inputs, now: Inputs): boolean {
  const { activeTurnId } = now;
  if (activeTurnId !== before.activeTurnId || now.stepLines !== before.stepLines) return false;
  const changed = changedPlaces(before.messages, now.messages);
  const isOpen = (message: ConversationMessage | undefined) => message?.turnId === activeTurnId;
  return (
    changed?.every((place) => isOpen(before.messages[place]) && isOpen(now.messages[place])) ??
    false
  );
}

type Turns = readonly (readonly [string, TurnWork])[];

const knownTurns = madeOnce<Turns>();

function turnsOf({ told }: ConversationPart): Turns {
  const works = new Map<string, TurnWork>();
  for (const message of told) {
    const { turnId } = message;
    if (turnId === undefined) continue;
    const work = works.get(turnId) ?? noWork();
    works.set(turnId, work);
    addMessage(work, message);
  }
  return [...works];
}

/** With the id of the turn's first answer. */
type Entry = readonly [string, TurnSummary];

const settledEntries = madeOnce<readonly Entry[]>();

function entriesOf(part: ConversationPart, { activeTurnId, stepLines }: Inputs): readonly Entry[] {
  const turns = knownTurns(part, () => turnsOf(part));
  const summarize = () =>
    turns.flatMap(([turnId, work]): Entry[] => {
      const steps = work.thoughts + (stepLines.get(turnId)?.length ?? 0);
      if (turnId === activeTurnId || work.answerId === undefined || steps === 0) return [];
      const times = timesOf(work);
      const seconds = times && Math.round((times.endedAt - times.startedAt) / 1000);
      return [[work.answerId, { turnId, steps, seconds }]];
    });
  // Only the latest turns have lines.
  const isSettled = !turns.some(([turnId]) => turnId === activeTurnId || stepLines.has(turnId));
  return isSettled ? settledEntries(part, summarize) : summarize();
}

/**
 * What each finished turn took. Pass the last result back in: it is returned while it holds, so that no
 * row is drawn again for it.
 */
export function finishedTurnSummaries(
  messages: readonly ConversationMessage[],
  activeTurnId: string | null,
  stepLines: TurnLines,
  previous?: TurnSummaries,
): TurnSummaries {
  const inputs = { messages, activeTurnId, stepLines };
  const before = previous && madeFrom.get(previous);
  if (before && isFinishedSame(before, inputs)) return previous;
  const summaries = new Map<string, TurnSummary>();
  let isSame = true;
  for (const part of conversationParts(messages)) {
    for (const [answerId, summary] of entriesOf(part, inputs)) {
      const known = previous?.get(answerId);
      const holds = known === summary || (known && shallow(known, summary));
      isSame &&= holds === true;
      summaries.set(answerId, holds ? known : summary);
    }
  }
  const result = previous && isSame && previous.size === summaries.size ? previous : summaries;
  madeFrom.set(result, inputs);
  return result;
}

export type ThinkingStep =
  | { kind: 'thought'; id: string; text: string; createdAt: string; streaming: boolean }
  | { kind: 'progress'; id: string; text: string };

/** The thoughts of one turn, each with what the agent did after it. */
export function turnThinkingSteps(
  messages: readonly ConversationMessage[],
  turnId: string,
  stepLines: readonly TurnStepLine[] = [],
): ThinkingStep[] {
  const thoughts = messages.filter(
    (message) => message.turnId === turnId && isTurnThought(message),
  );
  const thoughtIds = new Set<string | null>(thoughts.map(({ id }) => id));
  const progress = (belongs: (line: TurnStepLine) => boolean) =>
    stepLines.filter(belongs).map(({ id, text }): ThinkingStep => ({ kind: 'progress', id, text }));
  return [
    ...progress(({ after }) => !thoughtIds.has(after)),
    ...thoughts.flatMap(({ id, text, createdAt, status }): ThinkingStep[] => [
      { kind: 'thought', id, text: text.trim(), createdAt, streaming: status === 'streaming' },
      ...progress(({ after }) => after === id),
    ]),
  ];
}

export function turnDuration(seconds: number, { t, format }: TextBundle): string {
  const whole = Math.max(0, Math.round(seconds));
  if (whole < 60) return t('mobile.chat.thinking.seconds', { seconds: format.number(whole) });
  return t('mobile.chat.thinking.minutes', {
    minutes: format.number(Math.floor(whole / 60)),
    seconds: String(whole % 60).padStart(2, '0'),
  });
}

/** The agent is writing this answer. */
export function isStreamingReply(row: ChatRowItem): row is ChatMessageRow {
  return row.kind === 'message' && row.author === 'agent' && row.streaming;
}
