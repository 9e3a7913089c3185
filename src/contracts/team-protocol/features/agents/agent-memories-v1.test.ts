/*
 * Tests the codecs for pages of memories, pages of selections and changes of inclusion. Valid data
 * must come back equal, members that the client does not know are dropped, and lists over their
 * limit throw.
 */
import { expect, test } from 'vitest';
import {
  AGENT_MEMORIES_CODECS,
  AGENT_MEMORIES_PAGE_ROUTE,
  AGENT_MEMORY_INCLUSION_ROUTE,
  AGENT_MEMORY_SELECTION_PAGE_ROUTE,
} from './agent-memories-v1';

const memory = {
  id: 'memory-1',
  agentId: 'agent-1',
  text: 'Likes short answers.',
  origin: 'automatic',
  sourceTurnId: null,
  createdAt: '2026-03-01T08:00:00.000Z',
  updatedAt: '2026-03-01T08:00:00.000Z',
};
const selection = {
  memoryId: 'memory-1',
  inclusion: 'essential',
  userControlled: true,
  revision: 3,
};
const selections = (entry: object) => ({
  agentId: 'agent-1',
  selections: [entry],
  usedBytes: 20,
  budgetBytes: 8192,
  nextCursor: null,
});
const change = { memoryId: 'memory-1', inclusion: 'automatic', expectedRevision: 3 };

const pages = AGENT_MEMORIES_CODECS.get(AGENT_MEMORIES_PAGE_ROUTE);
const selectionPages = AGENT_MEMORIES_CODECS.get(AGENT_MEMORY_SELECTION_PAGE_ROUTE);
const inclusion = AGENT_MEMORIES_CODECS.get(AGENT_MEMORY_INCLUSION_ROUTE);

test('the first page comes after null', () => {
  const first = { agentId: 'agent-1', after: null };
  expect(pages?.request(first)).toStrictEqual(first);
  // Leaving after out is not the same as null: the first page has to be asked for explicitly.
  expect(() => pages?.request({ agentId: 'agent-1' })).toThrow();
});

test('a page holds up to 256 memories, without what this client does not know', () => {
  const memories = Array(256).fill(memory);
  // Still 256 entries: 255 plain ones and one with an unknown score, which the decoder must
  // remove. The refused page below has 257.
  const page = {
    memories: [...memories.slice(1), { ...memory, score: 1 }],
    nextCursor: 'memory-1',
  };
  expect(pages?.response(200, page)).toStrictEqual({ memories, nextCursor: 'memory-1' });
  expect(() => pages?.response(200, { ...page, memories: [...memories, memory] })).toThrow();
});

test('the host may be asked to choose, but its answer is a choice', () => {
  const changes = (length: number) => ({ agentId: 'agent-1', changes: Array(length).fill(change) });
  expect(inclusion?.request(changes(25))).toStrictEqual(changes(25));
  // A request takes 25 changes and no more.
  expect(() => inclusion?.request(changes(26))).toThrow();
  expect(selectionPages?.response(200, selections(selection))).toStrictEqual(selections(selection));
  // The word 'automatic' passes in a change, as above, but not in a selection that the host
  // returns.
  expect(() =>
    selectionPages?.response(200, selections({ ...selection, inclusion: 'automatic' })),
  ).toThrow();
});
