/*
 * Checks the guards that accept or refuse routine flow data: a whole canvas, single node keys, and
 * the inputs that add or change a link. A valid canvas or input comes first, and a copy with one
 * member changed or left out is then expected to fail, so the refusal can be put down to that
 * member.
 */
import { expect, test } from 'vitest';
import {
  isConnectRoutineFlowInput,
  isRoutineFlowCanvas,
  isRoutineFlowNodeKey,
  isUpdateRoutineFlowLinkInput,
  routineFlowAgentKey,
} from './routine-flows';

const AT = '2026-03-02T08:00:00.000Z';

/**
 * Valid at its loosest: the routine carries no policies, and its createdAt is a phrase, because
 * the dates here only have to be strings.
 */
const canvas = {
  agentId: 'agent-1',
  routines: [
    {
      routine: {
        id: 'routine-1',
        agentId: 'agent-1',
        name: 'Report',
        instruction: 'Report.',
        active: true,
        timezone: 'UTC',
        trigger: { kind: 'schedule', schedule: { kind: 'daily', time: '08:00' } },
        createdAt: 'a while ago',
        updatedAt: AT,
      },
      recentRuns: [],
      upcomingRuns: [AT],
      steps: [
        {
          id: 'step-1',
          runId: 'run-1',
          agentId: 'agent-2',
          deliveryId: null,
          input: 'Translate.',
          output: null,
          status: 'skipped',
          error: null,
          createdAt: AT,
          updatedAt: AT,
        },
      ],
    },
  ],
  links: [
    {
      id: 'link-1',
      routineId: 'routine-1',
      fromAgentId: 'agent-1',
      toAgentId: 'agent-2',
      instruction: 'Translate.',
      createdAt: AT,
    },
  ],
  positions: [{ nodeKey: routineFlowAgentKey('agent-2'), x: -1_000_000, y: 0.5 }],
  placedAgentIds: ['agent-2'],
};

test('a canvas passes whole, but with no position outside it', () => {
  expect(isRoutineFlowCanvas(canvas)).toBe(true);
  // The limit is inclusive and counts in both directions: -1,000,000 passes above, half a unit
  // beyond 1,000,000 does not.
  const outside = [{ nodeKey: 'agent:agent-2', x: 1_000_000.5, y: 0 }];
  expect(isRoutineFlowCanvas({ ...canvas, positions: outside })).toBe(false);
});

test.each([
  ['routine:routine-1', true],
  ['agent:a:b', false],
  ['agent:', false],
  ['Agent:agent-1', false],
  ['agent-1', false],
])('node key %s', (key, accepted) => {
  expect(isRoutineFlowNodeKey(key)).toBe(accepted);
});

test('a new link may have no instruction, a changed one must', () => {
  const ends = { routineId: 'routine-1', fromAgentId: 'agent-1', toAgentId: 'agent-2' };
  expect(isConnectRoutineFlowInput(ends)).toBe(true);
  // Leaving the instruction out and sending null are different things; only the first is accepted.
  expect(isConnectRoutineFlowInput({ ...ends, instruction: null })).toBe(false);
  expect(isUpdateRoutineFlowLinkInput({ linkId: 'link-1' })).toBe(false);
});
