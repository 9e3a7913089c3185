/*
 * Times how long the rows of a chat take to derive from its messages, first for all of them and
 * then after each kind of change. An open chat keeps its summaries and shown rows and hands them
 * back with the next state, so the order of the changes matters. Each round starts a new chat, and
 * the medians go to the parent process in one message.
 */
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { projectChatMessages } from '#/features/chat/model/chat-messages';
import type { TurnSummaries } from '#/features/chat/model/chat-types';
import { type ShownRows, showRows } from '#/features/chat/model/shown-rows';
import { finishedTurnSummaries } from '#/features/chat/model/turn-steps';
import type { RowTimes } from './conversation-store';
import { median } from './measure';

// What it costs to show a chat of 10,000 messages, and then each kind of change.

const MESSAGES = 10_000;
const PAGE = 50;
const ROUNDS = 15;
const TURN = [{ author: 'user' }, { itemType: 'commentary' }, {}, {}] as const;

/**
 * Four messages in a row share a turn: number 6 is in turn 1 and takes the third entry of the
 * pattern, a plain answer. Minutes above 59 carry over into hours and days, so the times rise with
 * the numbers.
 */
const message = (number: number): ConversationMessage => ({
  id: `message-${number}`,
  turnId: `turn-${Math.floor(number / TURN.length)}`,
  author: 'assistant',
  status: 'completed',
  createdAt: new Date(Date.UTC(2026, 0, 1, 0, number)).toISOString(),
  text: 'The ferry leaves at seven, and the gulls know it.',
  ...TURN[number % TURN.length],
});
const messagesFrom = (first: number, count: number) =>
  Array.from({ length: count }, (_, index) => message(first + index));

/** A chat that is open, as far as its rows go. Gives how long each new state of it takes. */
function openChat(): (messages: readonly ConversationMessage[]) => number {
  const lines = new Map();
  let summaries: TurnSummaries | undefined;
  let shown: ShownRows | undefined;
  return (messages) => {
    const start = performance.now();
    // The turn of the newest message counts as the active one, and an empty chat has none.
    const activeTurnId = messages.at(-1)?.turnId ?? null;
    summaries = finishedTurnSummaries(messages, activeTurnId, lines, summaries);
    shown = showRows(projectChatMessages(messages), summaries, shown);
    return performance.now() - start;
  };
}

function timesOfChat(): RowTimes {
  const show = openChat();
  // Starts at number 50, which leaves 0 to 49 for the older page that is put in front at the end.
  let messages = messagesFrom(PAGE, MESSAGES);
  const first = show(messages);
  const replace = (place: number, change: Partial<ConversationMessage>) => {
    // Only this place gets a new object. The other messages stay the same ones in a new array.
    messages = messages.with(place, { ...(messages.at(place) ?? message(0)), ...change });
    return show(messages);
  };
  // Number 10,050 is in turn 2512, like the message before it, so the active turn doesn't change.
  messages = [...messages, message(PAGE + MESSAGES)];
  const news = show(messages);
  const word = replace(-1, { text: 'The ferry' });
  const reaction = replace(MESSAGES / 2, { reaction: '👍' });
  messages = [...messagesFrom(0, PAGE), ...messages];
  return { first, news, word, reaction, older: show(messages) };
}

const rounds = Array.from({ length: ROUNDS }, timesOfChat);
const medianOf = (key: keyof RowTimes) => median(rounds.map((times) => times[key]));
process.send?.({
  first: medianOf('first'),
  news: medianOf('news'),
  word: medianOf('word'),
  reaction: medianOf('reaction'),
  older: medianOf('older'),
} satisfies RowTimes);
