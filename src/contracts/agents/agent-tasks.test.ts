/*
 * Checks the task guards at their limits and the two helpers that work out a task limit and a
 * thread title. A queued message of the longest allowed length goes into one complete task, and
 * that task in turn fills the snapshots, so a change to either fixture reaches several tests.
 */
import { expect, test } from 'vitest';
import { AGENT_PROVIDER_DESCRIPTORS } from '../providers/agent-providers';
import { fieldPresence } from '../testing/field-presence';
import {
  type AgentTask,
  agentTaskLimit,
  agentThreadTitle,
  isAgentTask,
  isAgentTaskReadState,
  isAgentTasksSnapshot,
} from './agent-tasks';

/**
 * 500 characters is exactly the longest preview a queued message may have; the first test adds one
 * more to get a refusal.
 */
const queued = { deliveryId: 'd1', text: 'x'.repeat(500), createdAt: '2026-03-01T08:00:00Z' };

/**
 * The guard judges each field by itself, so a queued task may also carry an outcome and a closing
 * time. The 10,000 messages show that the queue is not held to a small count.
 */
const task: Required<AgentTask> = {
  id: 't1',
  agentId: 'a1',
  threadId: 'th1',
  origin: 'agent',
  title: 'Sort the inbox',
  state: 'queued',
  outcome: 'interrupted',
  hold: 'one-turn',
  activeTurnId: 'turn1',
  progress: 'Reading',
  error: 'Stopped',
  queuedMessages: Array(10_000).fill(queued),
  createdAt: '2026-03-01T08:00:00Z',
  updatedAt: '2026-03-01T08:00:00Z',
  closedAt: '2026-03-01T08:00:00Z',
  branch: {
    sourceTaskId: null,
    sourceTitle: null,
    sourceMessageId: 'm1',
    throughMessageId: 'm2',
  },
};

test('a full task passes, and each field may be absent or null as agreed', () => {
  expect(fieldPresence(isAgentTask, task)).toEqual({
    accepted: true,
    mayBeAbsent: ['branch'],
    mayBeNull: ['outcome', 'hold', 'activeTurnId', 'progress', 'error', 'closedAt', 'branch'],
  });
  const tooLong = { ...queued, text: 'x'.repeat(501) };
  // One overlong message refuses the whole task, even behind a valid one.
  expect(isAgentTask({ ...task, queuedMessages: [queued, tooLong] })).toBe(false);
});

test('a snapshot holds 50 tasks and a limit of 1 to 8', () => {
  const accepts = (count: number, limit: number) =>
    isAgentTasksSnapshot({ agentId: 'a1', tasks: Array(count).fill(task), limit });
  // Count and limit are checked independently: 50 tasks pass with a limit of 8, and an empty list
  // passes with a limit of 1. The repeated task shows that ids need not be unique.
  expect([accepts(50, 8), accepts(0, 1)]).toEqual([true, true]);
  expect([accepts(51, 8), accepts(0, 0), accepts(0, 9)]).toEqual([false, false, false]);
});

test('a read state names its task', () => {
  const state = { unreadCount: 2, firstUnreadMessageId: 'm1', throughMessageId: null };
  expect(isAgentTaskReadState({ ...state, taskId: 't1' })).toBe(true);
  expect(isAgentTaskReadState(state)).toBe(false);
});

test('an agent runs one task at a time where its provider runs one turn', () => {
  for (const { id, concurrentTurns } of AGENT_PROVIDER_DESCRIPTORS) {
    expect(agentTaskLimit({ provider: id, taskLimit: 6 })).toBe(concurrentTurns ? 6 : 1);
    // A null limit falls back to the default of 2, but only after the provider check, so a
    // one-turn provider still gives 1.
    expect(agentTaskLimit({ provider: id, taskLimit: null })).toBe(concurrentTurns ? 2 : 1);
  }
});

// Trimming comes before the other checks. The outer line break in the first row is therefore
// harmless while an inner one is refused, and 120 letters between two spaces fit although 122
// characters were typed.
test.each([
  ['  Sort the inbox \n', 'Sort the inbox'],
  ['Sort\nthe inbox', null],
  ['Sort\u2028the inbox', null],
  ['   ', null],
  [` ${'x'.repeat(120)} `, 'x'.repeat(120)],
  ['x'.repeat(121), null],
  [5, null],
])('the thread title %j becomes %j', (typed, title) => {
  expect(agentThreadTitle(typed)).toBe(title);
});
