/*
 * Checks that a full canvas crosses its codec unchanged, where the bounds of node keys and
 * coordinates lie, and how the change event is decoded.
 */
import { expect, test } from 'vitest';
import { ROUTINE_FLOWS_CODECS, ROUTINE_FLOWS_ROUTES, routineFlowsEvent } from './routine-flows-v1';

const createdAt = '2026-03-01T08:00:00.000Z';
const times = { createdAt, updatedAt: createdAt };

/**
 * Several members sit on their limits: the step input has the full 4000 characters, x is the
 * lowest coordinate, and the link has an empty instruction, which is allowed. The y of 0.5 shows
 * that coordinates need not be whole. The run has neither source nor missed, which this feature's
 * codec does not know.
 */
const canvas = {
  agentId: 'agent-1',
  routines: [
    {
      routine: {
        id: 'routine-1',
        agentId: 'agent-1',
        name: 'Digest',
        instruction: 'Sum up the news.',
        active: true,
        timezone: 'Europe/Paris',
        trigger: { kind: 'schedule', schedule: { kind: 'daily', time: '08:00' } },
        ...times,
        limitPolicy: 'wait',
      },
      recentRuns: [
        {
          id: 'run-1',
          routineId: 'routine-1',
          triggerId: 'trigger-1',
          kind: 'manual',
          scheduledFor: createdAt,
          routineName: 'Digest',
          instruction: 'Sum up the news.',
          status: 'succeeded',
          error: null,
          ...times,
          agentId: 'agent-1',
          deliveryId: null,
        },
      ],
      upcomingRuns: ['2026-03-02T07:00:00.000Z'],
      steps: [
        {
          id: 'step-1',
          runId: 'run-1',
          agentId: 'agent-2',
          deliveryId: 'delivery-1',
          input: 'x'.repeat(4000),
          output: null,
          status: 'skipped',
          error: null,
          ...times,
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
      instruction: '',
      createdAt,
    },
  ],
  positions: [{ nodeKey: 'agent:agent-1', x: -1_000_000, y: 0.5 }],
  placedAgentIds: ['agent-2'],
};

test('a whole canvas crosses', () => {
  const codec = ROUTINE_FLOWS_CODECS.get(ROUTINE_FLOWS_ROUTES.canvas);
  expect(codec?.response(200, canvas)).toStrictEqual(canvas);
});

// A null in the last column means that the position passes. The identifier after the prefix may
// have 128 characters but not 129, must not be empty and must not contain a second colon. Only the
// prefixes 'routine' and 'agent' occur in valid keys here; 'channel' is refused. The coordinate
// 1,000,000 passes, and half a unit more fails.
test.each([
  [`routine:${'r'.repeat(128)}`, 1_000_000, null],
  [`routine:${'r'.repeat(129)}`, 0, 'Invalid routine flow node.'],
  ['agent:', 0, 'Invalid routine flow node.'],
  ['agent:a:b', 0, 'Invalid routine flow node.'],
  ['channel:a', 0, 'Invalid routine flow node.'],
  ['agent:a', 1_000_000.5, 'Invalid routine flow coordinate.'],
  ['agent:a', Number.NaN, 'Invalid routine flow coordinate.'],
])('the node %s at %d', (nodeKey, x, failure) => {
  const codec = ROUTINE_FLOWS_CODECS.get(ROUTINE_FLOWS_ROUTES.savePosition);
  // Since y stays 0, a coordinate failure can come only from x.
  const position = { agentId: 'agent-1', nodeKey, x, y: 0 };
  if (failure === null) expect(codec?.request(position)).toStrictEqual(position);
  else expect(() => codec?.request(position)).toThrow(failure);
});

// An event of another type gives null, not an error. An event of the right type with a bad agent
// throws, and an unknown member is dropped.
test('its event names the agent', () => {
  const event = { type: 'routine-flows-changed', agentId: 'agent-1' };
  expect(routineFlowsEvent({ ...event, extra: 1 })).toStrictEqual(event);
  expect(routineFlowsEvent({ type: 'routines-changed' })).toBeNull();
  expect(() => routineFlowsEvent({ ...event, agentId: '' })).toThrow(
    'Invalid routine flows event.',
  );
});
