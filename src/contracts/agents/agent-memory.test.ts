/*
 * Checks the guards of stored memories and of their selection state, then the decoders of two host
 * settings. The guards judge the value as it is, while the decoders return a new object with only
 * the known fields.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  decodeHostAgentMemoryLimit,
  decodeHostMemoryReview,
  isAgentMemory,
  isAgentMemorySelectionState,
} from './agent-memory';

test('a full memory passes', () => {
  // The empty createdAt passes because times are only checked to be strings, while an empty text
  // is refused below.
  const memory = {
    id: 'm1',
    agentId: 'a1',
    text: 'x'.repeat(500),
    origin: 'manual',
    sourceTurnId: 'turn1',
    createdAt: '',
    updatedAt: '2026-03-01T08:00:00Z',
  };
  expect(fieldPresence(isAgentMemory, memory)).toEqual({
    accepted: true,
    mayBeAbsent: [],
    mayBeNull: ['sourceTurnId'],
  });
  expect(isAgentMemory({ ...memory, text: '' })).toBe(false);
});

test('the essential memories fit their budget, each listed once', () => {
  const selection = { memoryId: 'm1', inclusion: 'essential', userControlled: true, revision: 0 };
  const other = { ...selection, memoryId: 'm2', inclusion: 'searchable' };
  const state = { selections: [selection, other], usedBytes: 8192, budgetBytes: 8192 };
  expect(isAgentMemorySelectionState(state)).toBe(true);
  // Usage may equal the budget of 8192 but not exceed it. Raising both to 8193 fails too, as the
  // budget must be exactly 8192.
  for (const change of [
    { usedBytes: 8193 },
    { usedBytes: 8193, budgetBytes: 8193 },
    { selections: [selection, selection] },
    { selections: [{ ...selection, revision: 1.5 }] },
  ]) {
    expect(isAgentMemorySelectionState({ ...state, ...change })).toBe(false);
  }
});

test('a host may keep to a value that it does not offer', () => {
  // 300 is not among the choices and still decodes; the extra unit is left out of the copy.
  const limit = { limit: 300, choices: [128, 256] };
  expect(decodeHostAgentMemoryLimit({ ...limit, unit: 'memories' })).toEqual(limit);
  // An interval may be 0, which means never, whereas a memory limit starts at 1.
  const review = { interval: 0, choices: [0, 10] };
  expect(decodeHostMemoryReview(review)).toEqual(review);
  expect(() => decodeHostAgentMemoryLimit({ limit: 0, choices: [] })).toThrow(
    'Invalid agent memory limit.',
  );
  expect(() => decodeHostMemoryReview({ interval: -10, choices: [] })).toThrow(
    'Invalid memory review setting.',
  );
});
