/*
 * Checks the guards for an agent's waits and scheduled checks, using one filled record of each
 * kind. The tests try every field as absent and as null, then the lowest attempt number and the
 * largest snapshot.
 */
import { expect, test } from 'vitest';
import { fieldPresence } from '../testing/field-presence';
import {
  isAgentCheck,
  isAgentChecksSnapshot,
  isAgentWaitsSnapshot,
} from './agent-waits-and-checks';

const at = '2026-03-01T08:00:00Z';
const wait = {
  id: 'w1',
  agentId: 'a1',
  note: 'Until the build is green',
  requestMessageId: 'm1',
  requestText: 'Tell me when it is green',
  routineId: 'r1',
  createdAt: at,
  wokenAt: at,
  wakeDeliveryId: 'd1',
};
const check = {
  id: '',
  agentId: 'a1',
  note: 'Look at the build',
  jobRef: 'build 42',
  attempt: 20,
  state: 'gave_up',
  firstAt: at,
  dueAt: at,
  deliveredAt: at,
};

test('a full wait and a full check pass, and each field may be null as agreed', () => {
  // The guard for a single wait is not exported, so each variant is tested inside a snapshot that
  // holds just that wait.
  const acceptsWait = (value: unknown) => isAgentWaitsSnapshot({ agentId: 'a1', waits: [value] });
  expect(fieldPresence(acceptsWait, wait)).toEqual({
    accepted: true,
    mayBeAbsent: [],
    mayBeNull: ['routineId', 'wokenAt', 'wakeDeliveryId'],
  });
  expect(fieldPresence(isAgentCheck, check)).toEqual({
    accepted: true,
    mayBeAbsent: [],
    mayBeNull: ['jobRef', 'deliveredAt'],
  });
  // Attempts have a lower bound of 1 and no upper one in the guard: the fixture's 20 passes
  // although the scheduling limit is 12.
  expect(isAgentCheck({ ...check, attempt: 0 })).toBe(false);
});

test('a snapshot holds 12 checks', () => {
  const accepts = (count: number) =>
    isAgentChecksSnapshot({ agentId: 'a1', checks: Array(count).fill(check) });
  // The bound is a product: 3 chains per agent times 4 checks per chain gives 12.
  expect([accepts(12), accepts(13)]).toEqual([true, false]);
});
