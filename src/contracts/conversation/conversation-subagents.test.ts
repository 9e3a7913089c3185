/*
 * Tests the guard for a list of subagents, the clean-up that makes a list fit the limits, and the
 * plain text made from it. One complete subagent serves as the base, and each case overrides just
 * the fields it is about.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  type ConversationSubagent,
  clampConversationSubagents,
  conversationSubagentsText,
  isConversationSubagents,
} from './conversation-subagents';

/**
 * Required makes the compiler ask for the optional fields too, so the presence check below also
 * covers background.
 */
const subagent: Required<ConversationSubagent> = {
  id: 's1',
  title: 'Read the log',
  agentType: 'explorer',
  prompt: 'Read it.',
  status: 'running',
  startedAt: '2026-03-01T08:00:00Z',
  endedAt: '2026-03-01T08:00:00Z',
  steps: [],
  error: 'Stopped',
  background: true,
};
const steps = Array.from({ length: 60 }, (_, index) => ({
  id: `step-${index}`,
  kind: 'tool' as const,
  text: 'Look',
}));

test('a list of subagents keeps within its limits', () => {
  expect(fieldPresence((value) => isConversationSubagents([value]), subagent)).toEqual({
    accepted: true,
    mayBeAbsent: ['background'],
    mayBeNull: ['agentType', 'prompt', 'endedAt', 'error'],
  });
  expect(isConversationSubagents([{ ...subagent, background: false }])).toBe(false);
  // 41 steps here, and 25 subagents on the next line, are each one more than the limit allows.
  expect(isConversationSubagents([{ ...subagent, steps: steps.slice(0, 41) }])).toBe(false);
  expect(isConversationSubagents(Array(25).fill(subagent))).toBe(false);
});

test('cleaned subagents fit the limits', () => {
  // The second entry repeats the id s1 and the third has an empty id, so one subagent is left. Of
  // its 60 steps the last 40 stay, from step-20 on.
  const cleaned = clampConversationSubagents([
    { ...subagent, title: ' a\n b ', agentType: ' ', prompt: ' one\n  two ', error: null, steps },
    { ...subagent, title: 'Same id' },
    { ...subagent, id: '' },
  ]);
  expect(cleaned).toStrictEqual([
    {
      ...subagent,
      title: 'a b',
      agentType: null,
      prompt: 'one\n  two',
      error: null,
      steps: steps.slice(20),
    },
  ]);
  expect(clampConversationSubagents([])).toBeNull();
});

test('a subagent without a title is listed by its type or id', () => {
  const untitled = { ...subagent, title: '' };
  expect(conversationSubagentsText([subagent, untitled, { ...untitled, agentType: null }])).toBe(
    '- Read the log\n- explorer\n- s1',
  );
});
