/*
 * Lays one change at a time over a valid trace, so that a refusal comes from that change, and
 * checks how exactly the failure text must match.
 */
import { expect, test } from 'vitest';
import { isConversationTurnTrace, isToolFailureProgress } from './turn-traces';

const at = '2026-03-01T08:00:00Z';
const step = { id: 's1', kind: 'tool', startedAt: at, endedAt: null };
const trace = { startedAt: at, endedAt: null, steps: [step] };

// 501 is one more than is allowed, both for the steps and for the characters of a command.
test.each([
  ['500 steps', { steps: Array(500).fill(step) }, true],
  ['501 steps', { steps: Array(501).fill(step) }, false],
  ['a cost that is not known', { costUsd: null }, true],
  ['a cost below 0', { costUsd: -0.01 }, false],
  ['half a token', { tokens: 12.5 }, false],
  ['no end', { endedAt: undefined }, false],
  ['a step that did not fail', { steps: [{ ...step, failed: false }] }, false],
  ['a long command', { steps: [{ ...step, command: 'x'.repeat(501) }] }, false],
])('a trace with %s', (_, change, accepted) => {
  expect(isConversationTurnTrace({ ...trace, ...change })).toBe(accepted);
});

test('the text of a failed tool step is recognised', () => {
  // Leaves out the ending, so that the one character '…' can be told from three full stops.
  const text = 'A tool step failed; reviewing the result and deciding what to try next';
  expect(isToolFailureProgress(` ${text}…\n`)).toBe(true);
  expect(isToolFailureProgress(`${text}...`)).toBe(false);
  expect(isToolFailureProgress(undefined)).toBe(false);
});
