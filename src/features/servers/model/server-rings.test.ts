/*
 * Checks the figures behind the rings of a server and the helpers that choose their data. The
 * routine and calendar cases share TODAY, a day in UTC whose start belongs to it and whose end
 * does not. The remaining fixtures are small builders that fill in what a case does not care
 * about.
 */
import { afterEach, describe, expect, test, vi } from 'vitest';
import { localDayRange } from '#/base/calendar-days';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { RoutineCalendar, RoutineCalendarStatus } from '#/contracts/automation/routines';
import {
  countThreads,
  hostedPlanOf,
  pickDayCalendar,
  ROUTINE_LOOKAHEAD_MS,
  ringProgress,
  routinesRing,
  usageRing,
} from './server-rings';

const at = (text: string) => Date.parse(text);
const HOUR_MS = 60 * 60_000;
const TODAY = { start: at('2026-06-02T00:00Z'), end: at('2026-06-03T00:00Z') };

// The test of local days changes TZ, which would otherwise leak into the tests after it.
afterEach(() => {
  vi.unstubAllEnvs();
});

// In March the day begins at UTC+1 and ends at UTC+2, from 23:00Z to 22:00Z, which is 23 hours. In
// October it is the other way round, from 22:00Z to 23:00Z, and 22:59Z is still 23:59 of that day.
// The last case asks at the very first instant of a day.
test.each([
  ['2026-03-29T10:00Z', '2026-03-28T23:00Z', 23],
  ['2026-10-25T22:59Z', '2026-10-24T22:00Z', 25],
  ['2026-06-01T22:00Z', '2026-06-01T22:00Z', 24],
])('the day of %s begins at %s and has %i hours', (time, start, hours) => {
  vi.stubEnv('TZ', 'Europe/Warsaw');
  expect(localDayRange(at(time))).toEqual({
    start: at(start),
    end: at(start) + hours * HOUR_MS,
  });
});

// A total of 0 gives 0 instead of the Infinity of 5 / 0, and 30 / 20 is capped at 1. Unknown gives
// null, which keeps it apart from an empty ring.
test.each([
  ['a total of nothing', { state: 'value' as const, done: 5, total: 0 }, 0],
  ['more than all', { state: 'value' as const, done: 30, total: 20 }, 1],
  ['unknown', { state: 'unknown' as const }, null],
])('a ring with %s', (_, ring, progress) => {
  expect(ringProgress(ring)).toBe(progress);
});

test('there is no spend ring without a cap', () => {
  const snapshot = {
    capCents: null,
    warnAtPercent: 80,
    hardStop: false,
    spentCents: 300,
    monthStart: '2026-06',
    state: 'normal',
    agents: [],
    notCounted: [],
  };
  // A missing snapshot is unknown, while a snapshot without a cap is none, even with 300 cents
  // spent.
  expect(usageRing(true, undefined)).toEqual({ state: 'unknown' });
  expect(usageRing(true, snapshot)).toEqual({ state: 'none' });
  expect(usageRing(true, { ...snapshot, capCents: 2000 })).toEqual({
    state: 'value',
    done: 300,
    total: 2000,
  });
});

const schedule = { kind: 'daily', time: '09:00' } as const;
const routine = (id: string, active: boolean): RoutineCalendar['routines'][number] => ({
  id,
  name: id,
  owner: { kind: 'agent', agentId: 'a1' },
  active,
  timezone: 'UTC',
  schedule,
});
const run = (routineId: string, time: string, status: RoutineCalendarStatus) => ({
  id: `${routineId}@${time}`,
  routineId,
  at: time,
  status,
});

test("the routines ring counts today's runs, also those to come, of active routines", () => {
  const calendar = {
    routines: [routine('on', true), routine('off', false)],
    runs: [
      run('on', '2026-06-01T23:59:59.999Z', 'succeeded'),
      run('on', '2026-06-02T00:00:00.000Z', 'succeeded'),
      run('on', '2026-06-02T08:00:00.000Z', 'failed'),
      run('on', '2026-06-02T20:00:00.000Z', 'scheduled'),
      run('on', '2026-06-03T00:00:00.000Z', 'scheduled'),
      run('off', '2026-06-02T08:00:00.000Z', 'succeeded'),
    ],
  };
  // The first and the fifth run lie just outside the day and the last belongs to an inactive
  // routine. Three are left, of which only the succeeded one is done.
  expect(routinesRing(calendar, TODAY)).toEqual({ state: 'value', done: 1, total: 3 });
});

test('a thread of which the server has yet to tell what was read is not called unread', () => {
  const tasks = (['running', 'idle', 'idle', 'closed'] as const).map(
    (state, index) => ({ id: `t${index}`, state }) as AgentTask,
  );
  const reads = new Map([
    ['t1', { unreadCount: 2 }],
    ['t3', { unreadCount: 1 }],
  ]);
  // Threads are counted, not messages, so the two unread in t1 make one. The idle t2 has no entry
  // in reads and is left out, as is the closed t3 despite its unread message; t0 is the one at
  // work.
  expect(countThreads(tasks, reads)).toEqual({ unread: 1, working: 1 });
});

describe('the cached calendar of a day', () => {
  // These five parts precede the window in a key, and their number tells pickDayCalendar where the
  // start and the end are found.
  const BASE = ['server-routines', 'https://account', 'user', 1, 'host'];
  const cached = (name: string, from: number, to: number, updatedAt: number) => ({
    key: [...BASE, new Date(from).toISOString(), new Date(to).toISOString()],
    data: { routines: [routine(name, true)], runs: [] },
    updatedAt,
  });
  const { start, end } = TODAY;
  const week = cached('week', start, start + 7 * 24 * HOUR_MS, 5);
  // As old as the week, so that only the order in the list can decide between them.
  const day = cached('day', start, end, 5);

  test.each([
    ['covers all of it', [week], 'week'],
    ['is the newest', [week, cached('newer', start, end, 6)], 'newer'],
    ['is the first of two as new', [day, week], 'day'],
    ['does not begin during the day', [cached('late', start + 1, end, 9), day], 'day'],
    ['does not look ahead', [cached('ahead', start, start + ROUTINE_LOOKAHEAD_MS, 9)], undefined],
    ['has an answer', [{ ...week, data: undefined }], undefined],
    ['has a window', [{ ...week, key: [...BASE, 'search', 'all'] }], undefined],
  ])('%s', (_, calendars, expected) => {
    // The routine bears the name of its calendar, which shows the one that was picked. The late
    // calendar loses although it is newer, 9 against 5, because it begins one millisecond into the
    // day.
    expect(pickDayCalendar(calendars, BASE.length, TODAY)?.routines[0]?.id).toBe(expected);
  });
});

test('the first entry of a hosted server decides its plan', () => {
  // The list opens with a null entry, which has to be passed over.
  const answer = (...plans: string[]) => ({
    list: { servers: [null, ...plans.map((plan) => ({ serverId: 'h1', plan }))] },
  });
  expect(hostedPlanOf(answer('pro', 'starter'), 'h1')).toBe('pro');
  // The unknown plan comes first and gives null; the later 'pro' of the same server does not stand
  // in for it.
  expect(hostedPlanOf(answer('huge', 'pro'), 'h1')).toBe(null);
  expect(hostedPlanOf(answer('pro'), 'h2')).toBe(null);
  expect(hostedPlanOf({ list: null }, 'h1')).toBe(null);
});
