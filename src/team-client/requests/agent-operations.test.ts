/*
 * Checks two agent operations against fake senders that record what they are given, so that both
 * the answer and the traffic are compared. The analytics read must send nothing without its
 * capability and must refuse an answer for another range. The profile save must submit once or
 * twice, depending on the earlier save.
 */
import { expect, test } from 'vitest';
import { runTeamEffect } from '../directory/run-team-effect';
import { readAgentAnalytics } from './agent-analytics';
import type { TeamApiFunction } from './request-types';
import { saveReviewedAgentProfile } from './reviewed-agent-profile';

const range = { agentId: 'mira', startDate: '2026-02-01', endDate: '2026-02-02', timeZone: 'UTC' };

test('an agent is counted only where the host keeps count, and for these days', async () => {
  const asked: string[] = [];
  const read = (capabilities: string[], answer: object) => {
    // Gives the prepared answer back without running the decoder, so a mismatch below is found by
    // the read itself.
    const api = (async (_method, route) => {
      asked.push(route);
      return answer;
    }) as TeamApiFunction;
    return runTeamEffect(readAgentAnalytics(api, capabilities, range));
  };
  expect(await read([], range)).toBeNull();
  expect(asked).toEqual([]);
  expect(await read(['agent-analytics'], range)).toEqual(range);
  expect(asked).toEqual([
    '/v1/agents/mira/analytics?startDate=2026-02-01&endDate=2026-02-02&timeZone=UTC',
  ]);
  await expect(read(['agent-analytics'], { ...range, timeZone: 'Asia/Tokyo' })).rejects.toThrow(
    expect.objectContaining({
      _tag: 'AnalyticsRequestError',
      cause: new Error('Analytics response does not match the request.'),
    }),
  );
});

const draft = {
  name: 'Mira',
  title: '',
  description: '',
  avatarSeed: 'mira',
  avatarHue: null,
  sectionId: null,
};
const input = { operationId: 'new', draft, initialMessage: 'Hi' };
const earlier = { ...input, operationId: 'old' };

// In the changed row the old save goes first under its own id. The new id then goes to agent mira
// with the draft alone, so the initial message is not repeated under it.
test.each([
  ['first', undefined, [input]],
  ['repeated', input, [input]],
  ['changed', earlier, [earlier, { operationId: 'new', agentId: 'mira', draft }]],
])('a %s save of a profile makes one agent', async (_, previous, expected) => {
  const submitted: unknown[] = [];
  const submit = async (save: object) => {
    submitted.push(save);
    return { agent: { id: 'mira' } };
  };
  await runTeamEffect(saveReviewedAgentProfile(submit, input, previous));
  expect(submitted).toStrictEqual(expected);
});
