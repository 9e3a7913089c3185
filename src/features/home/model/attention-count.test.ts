/*
 * Checks that requests of all three sorts are added up for visible agents alone: of five requests,
 * two belong to an agent missing from the list, which leaves 3.
 */
import { expect, test } from 'vitest';
import { countRequests } from './attention-count';

test('what a hidden agent asks for is not counted', () => {
  const requestsOf = (...agentIds: string[]) => agentIds.map((agentId) => ({ agentId }) as never);
  const requests = {
    prompts: requestsOf('mira', 'hidden'),
    approvals: requestsOf('mira'),
    takeovers: requestsOf('ada', 'hidden'),
  };
  expect(countRequests(requests, [{ id: 'mira' }, { id: 'ada' }])).toBe(3);
});
