/*
 * Checks the reading of memories and of their selection, and the change of a selection, against a
 * scripted host. The host hands out prepared answers in order and records what it was sent, so the
 * cases can compare both the results and the requests behind them. Bad answers are told apart by
 * the message of the failure's cause.
 */
import { expect, test } from 'vitest';
import { runTeamEffect } from '../directory/run-team-effect';
import {
  readAgentMemories,
  readAgentMemorySelection,
  setAgentMemoryInclusion,
} from './agent-memory-requests';
import { effectRequest, type TeamApiFunction } from './request-types';

const memory = (id: string, updatedAt = '1', agentId = 'mira') => ({
  id,
  agentId,
  text: 'Likes tea',
  origin: 'manual',
  sourceTurnId: null,
  createdAt: '1',
  updatedAt,
});
const selection = (memoryId: string) => ({
  memoryId,
  inclusion: 'essential',
  userControlled: true,
  revision: 1,
});
const selectionPage = (memoryIds: string[], nextCursor: string | null, members = {}) => ({
  agentId: 'mira',
  selections: memoryIds.map(selection),
  usedBytes: memoryIds.length,
  budgetBytes: 8192,
  nextCursor,
  ...members,
});

/** A host that gives one answer after the other, the last for ever. */
function hostAnswering(...answers: unknown[]) {
  const sent: unknown[] = [];
  const api: TeamApiFunction = async (_method, route, decode, body) => {
    // Once the answers run out, the last one is given again. A case with a single page that names
    // a next one therefore sees the same page twice.
    const answer = answers[Math.min(sent.length, answers.length - 1)];
    sent.push([route.split('/').at(-1), body]);
    return decode(typeof answer === 'function' ? answer(body) : answer);
  };
  return { request: effectRequest(api), sent };
}

/**
 * Gives the message of the cause. A run that succeeds gives its value instead, so the comparison
 * fails then too.
 */
const causeOf = (running: Promise<unknown>) => running.catch(({ cause }) => cause.message);

test('memories come from all pages, the last changed first', async () => {
  const { request, sent } = hostAnswering(
    { memories: [memory('Z', '2'), memory('b', '1')], nextCursor: 'b' },
    { memories: [memory('c', '2')], nextCursor: null },
  );
  const memories = await runTeamEffect(readAgentMemories(request, 'mira', true));
  // Z and c both changed at "2", so their ids decide, and a capital letter sorts before a small
  // one. b changed at "1" and comes last, though it was on the first page.
  expect(memories.map(({ id }) => id)).toEqual(['Z', 'c', 'b']);
  expect(sent).toEqual([
    ['page', { agentId: 'mira', after: null }],
    ['page', { agentId: 'mira', after: 'b' }],
  ]);
});

const CURSOR = 'The host returned an invalid memory cursor.';
const MEMORIES = 'The host returned invalid memories.';
/**
 * The ids run from "1000" to "1256", all of four digits, so they rise as strings too. Only their
 * number can be the reason to refuse them.
 */
const full = Array.from({ length: 257 }, (_, index) => memory(String(1000 + index)));

test.each<[string, string, unknown[]]>([
  ['a cursor that comes round again', CURSOR, [{ memories: [memory('a')], nextCursor: 'a' }]],
  ['a cursor without memories', CURSOR, [{ memories: [], nextCursor: 'a' }]],
  ['a cursor that is not the last', CURSOR, [{ memories: [memory('a')], nextCursor: 'b' }]],
  ['memories out of order', CURSOR, [{ memories: [memory('a'), memory('Z')], nextCursor: null }]],
  ['too many memories', CURSOR, [{ memories: full, nextCursor: null }]],
  [
    'pages that never end',
    CURSOR,
    [
      ({ after }: { after: string | null }) => {
        // Gives "a", "aa", "aaa" and so on. Each page is in order and its cursor fits, so nothing
        // but the limit on pages can end the reading.
        const id = `${after ?? ''}a`;
        return { memories: [memory(id)], nextCursor: id };
      },
    ],
  ],
  [
    "another agent's memories",
    MEMORIES,
    [{ memories: [memory('a', '1', 'nora')], nextCursor: null }],
  ],
  ['no page', 'The host returned an invalid memory page.', [[memory('a')]]],
])('%s', async (_, message, answers) => {
  const { request } = hostAnswering(...answers);
  expect(await causeOf(runTeamEffect(readAgentMemories(request, 'mira', true)))).toBe(message);
});

test('a host without pages gives its list as it is, and makes no selection', async () => {
  // Its people may have written more than fits into the form of this app.
  const list = [{ ...memory('b', '1'), text: 'x'.repeat(20_000) }, memory('a', '2')];
  const { request, sent } = hostAnswering(list);
  expect(await runTeamEffect(readAgentMemories(request, 'mira', false))).toEqual(list);
  expect(await runTeamEffect(readAgentMemorySelection(request, 'mira', false))).toBeNull();
  // Only the list was asked for: the selection came back as null without a request.
  expect(sent).toHaveLength(1);
  // The host still answers with the memories of mira, which must not pass as those of nora.
  expect(await causeOf(runTeamEffect(readAgentMemories(request, 'nora', false)))).toBe(MEMORIES);
});

test('after a change the selection is read again', async () => {
  // One answer for each request in turn: nothing of use for the change, then two pages of the
  // selection.
  const { request, sent } = hostAnswering(
    null,
    selectionPage(['a'], 'a'),
    selectionPage(['b'], null, { usedBytes: 7 }),
  );
  const change = { memoryId: 'a', inclusion: 'automatic', expectedRevision: 1 } as const;
  const operation = setAgentMemoryInclusion(request, {
    agentId: 'mira',
    changes: [{ ...change, ...{ text: 'Likes tea' } }],
  });
  // Building the operation sends nothing; the requests go out when it is run.
  expect(sent).toEqual([]);
  expect(await runTeamEffect(operation)).toEqual({
    selections: [selection('a'), selection('b')],
    usedBytes: 7,
    budgetBytes: 8192,
  });
  expect(sent).toEqual([
    ['inclusion', { agentId: 'mira', changes: [change] }],
    ['selection', { agentId: 'mira', after: null }],
    ['selection', { agentId: 'mira', after: 'a' }],
  ]);
});

// In the first case the page comes a second time, and "a" does not follow "a". In the last, 8193
// used bytes are one more than the budget of 8192.
test.each([
  ['The host returned an invalid selection cursor.', selectionPage(['a'], 'a')],
  ['The host returned invalid memory selection.', selectionPage([], null, { agentId: 'nora' })],
  ['The host returned invalid memory selection.', selectionPage([], null, { usedBytes: 8193 })],
])('%s', async (message, page) => {
  const { request } = hostAnswering(page);
  expect(await causeOf(runTeamEffect(readAgentMemorySelection(request, 'mira', true)))).toBe(
    message,
  );
});
