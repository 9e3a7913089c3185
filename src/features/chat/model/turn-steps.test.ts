/*
 * Checks what is told of an agent's turn: its summary, its start and end, the order of its
 * thinking steps and how its duration reads. Most tests share one turn, t1, whose messages are
 * deliberately not in order of time.
 */
import { describe, expect, test } from 'vitest';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { textFor } from '#/i18n/text-bundle';
import { finishedTurnSummaries, turnDuration, turnThinkingSteps, turnTimes } from './turn-steps';

function message(id: string, time: string, members: Partial<ConversationMessage> = {}) {
  // An empty time stays an empty string instead of becoming a malformed date.
  const createdAt = time && `2026-03-01T${time}Z`;
  const base = { id, createdAt, text: id, status: 'completed', author: 'assistant' } as const;
  return { ...base, turnId: 't1', ...members };
}

const THOUGHT = { itemType: 'commentary' };
const asked = message('ask', '10:00:00.000', { author: 'user' });
const thoughts = [message('a', '10:00:10', THOUGHT), message('b', '10:00:20', THOUGHT)];
/**
 * The first answer in the list is the later one in time, so position and time can be told apart.
 */
const answers = [message('c', '10:01:05.400'), message('d', '10:00:30')];
const turn = [asked, ...thoughts, ...answers];
const lines = [
  { id: 't1:0', text: 'Reading', after: null },
  { id: 't1:1', text: 'Writing', after: 'a' },
];

describe('what a finished turn took', () => {
  const summaries = finishedTurnSummaries(turn, 't2', new Map([['t1', lines]]));

  test('stands with its first answer', () => {
    // Two thoughts and two lines make 4 steps. From 10:00:00 to 10:01:05.4 is 65.4 seconds, told
    // as 65.
    expect([...summaries]).toEqual([['c', { turnId: 't1', steps: 4, seconds: 65 }]]);
  });

  test('stands with the answer to the user, also when the agent wrote to others before', () => {
    const exchange = { direction: 'outgoing' } as ConversationMessage['exchange'];
    // The outgoing message stands before "c" and is by the assistant too, yet must not take the
    // summary.
    const messages = [asked, ...thoughts, message('sent', '10:00:25', { exchange }), ...answers];
    expect([...finishedTurnSummaries(messages, null, new Map()).keys()]).toEqual(['c']);
  });

  test('is the same result while nothing has changed, also when another turn goes on', () => {
    const next = [...turn, message('e', '10:02:00', { turnId: 't2', status: 'streaming' })];
    // The array of lines is a new one with the same entries, so a copy alone must not lead to a
    // new result.
    const again = finishedTurnSummaries(next, 't2', new Map([['t1', [...lines]]]), summaries);
    expect(again).toBe(summaries);
    // Now the lines are missing and no turn is active, so the earlier result no longer holds.
    expect(finishedTurnSummaries(next, null, new Map(), summaries)).not.toBe(summaries);
  });

  // In the last case the only answer is a single space, which does not count as one.
  test.each<[string, ConversationMessage[], string | null]>([
    ['it goes on', turn, 't1'],
    ['it had no steps', [asked, ...answers], null],
    ['it had no answer', [asked, ...thoughts, message('e', '10:00:30', { text: ' ' })], null],
  ])('is not told when %s', (_, messages, activeTurnId) => {
    expect(finishedTurnSummaries(messages, activeTurnId, new Map()).size).toBe(0);
  });

  test('has no time when no message has one', () => {
    const timeless = [message('a', '', THOUGHT), message('b', '')];
    expect(finishedTurnSummaries(timeless, null, new Map()).get('b')?.seconds).toBeNull();
  });
});

test('a turn ends with its last thought or answer', () => {
  const start = Date.parse('2026-03-01T10:00:00Z');
  // The end comes from "c", the latest in time, although "d" is last in the list.
  expect(turnTimes(turn, 't1')).toEqual({ startedAt: start, endedAt: start + 65_400 });
  // With nothing but the question, the turn ends when it starts.
  expect(turnTimes([asked], 't1')).toEqual({ startedAt: start, endedAt: start });
  expect(turnTimes(turn, 't2')).toBeNull();
});

test('steps follow the thought that they came after', () => {
  // No message has the id "elsewhere". Such a line is kept, and joins those that stand before the
  // first thought.
  const strayed = { id: 't1:2', text: 'Strayed', after: 'elsewhere' };
  const steps = turnThinkingSteps(turn, 't1', [...lines, strayed]);
  expect(steps.map(({ text }) => text)).toEqual(['Reading', 'Strayed', 'a', 'Writing', 'b']);
});

// Rounding comes before the split into minutes: 59.5 becomes 60 and reads as a full minute.
// Negative values read as zero, and minutes run on past 60, as 3725 is 62 times 60 plus 5.
test.each([
  [-1, '0s'],
  [59.4, '59s'],
  [59.5, '1m 00s'],
  [3725, '62m 05s'],
])('%d seconds read %s', (seconds, expected) => {
  expect(turnDuration(seconds, textFor('en', 'en-GB'))).toBe(expected);
});
