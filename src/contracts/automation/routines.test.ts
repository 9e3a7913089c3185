/*
 * Checks the guards for routines, their runs and the calendar that shows both. A full routine and
 * a full run serve as bases; each table row spreads a small change over one of them and states
 * whether the result still passes. Setting a member to undefined in such a change stands for
 * leaving it out.
 */
import { expect, test } from 'vitest';
import { isRoutine, isRoutineCalendar, isRoutineRun } from './routines';

const AT = '2026-03-02T08:00:00.000Z';

/**
 * The last member is unknown to the guard and must not matter, so that data with additional
 * members stays readable.
 */
const routine = {
  id: 'routine-1',
  agentId: 'agent-1',
  name: 'Morning report',
  instruction: 'Summarise the night.',
  active: true,
  timezone: 'Europe/Berlin',
  trigger: {
    id: 'trigger-1',
    routineId: 'routine-1',
    schedule: { kind: 'weekdays', time: '08:00' },
    nextRunAt: AT,
    createdAt: AT,
    updatedAt: AT,
  },
  limitPolicy: 'wait',
  missedPolicy: 'run-once',
  createdAt: AT,
  updatedAt: AT,
  fromNewerHost: true,
};

/**
 * The missed count of 5000 is above ROUTINE_MISSED_COUNT_LIMIT, which the guard does not apply, so
 * the run passes.
 */
const run = {
  id: 'run-1',
  agentId: 'agent-1',
  deliveryId: 'delivery-1',
  routineId: 'routine-1',
  triggerId: 'trigger-1',
  kind: 'scheduled',
  source: 'webhook',
  scheduledFor: AT,
  routineName: 'Morning report',
  instruction: 'Summarise the night.',
  status: 'needs-attention',
  error: 'The agent has a question.',
  missed: { count: 5000, until: AT },
  createdAt: AT,
  updatedAt: AT,
};

// The policies may be absent but not null, and each has its own list: 'wait' is a limit policy and
// therefore no missed policy. The agentId is required, which sets a Routine apart from the common
// RoutineFields.
test.each([
  ['full', {}, true],
  ['without policies', { limitPolicy: undefined, missedPolicy: undefined }, true],
  ['a policy of null', { missedPolicy: null }, false],
  ['the policy of the other question', { missedPolicy: 'wait' }, false],
  ['a trigger without a schedule', { trigger: { ...routine.trigger, schedule: null } }, false],
  ['of no agent', { agentId: undefined }, false],
])('routine: %s', (_, change, accepted) => {
  expect(isRoutine({ ...routine, ...change })).toBe(accepted);
});

// A run with nothing missed leaves the member out; a count of 0 is refused, as counting starts at
// 1. The status 'scheduled' belongs to calendar entries only, not to real runs. A null deliveryId
// is fine, a missing one is not.
test.each([
  ['full', {}, true],
  [
    'manual, nothing missed',
    { kind: 'manual', triggerId: null, deliveryId: null, missed: undefined, source: undefined },
    true,
  ],
  ['nothing missed, but counted', { missed: { count: 0, until: null } }, false],
  ['only predicted', { status: 'scheduled' }, false],
  ['without a delivery member', { deliveryId: undefined }, false],
])('run: %s', (_, change, accepted) => {
  expect(isRoutineRun({ ...run, ...change })).toBe(accepted);
});

test('a calendar holds routines of agents and channels, and predicted runs', () => {
  const { schedule } = routine.trigger;
  const entry = { id: 'routine-1', name: 'Report', active: true, timezone: 'UTC', schedule };
  const calendar = {
    routines: [
      { ...entry, owner: { kind: 'agent', agentId: 'agent-1' } },
      { ...entry, owner: { kind: 'channel', channelId: 'channel-1' } },
    ],
    runs: [{ id: `routine-1@${AT}`, routineId: 'routine-1', at: AT, status: 'scheduled' }],
  };
  expect(isRoutineCalendar(calendar)).toBe(true);
  // The kind decides which id is read: a channel owner needs a channelId, and an agentId in its
  // place does not help.
  const foreign = { ...entry, owner: { kind: 'channel', agentId: 'agent-1' } };
  expect(isRoutineCalendar({ ...calendar, routines: [foreign] })).toBe(false);
});
