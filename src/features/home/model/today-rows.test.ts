/*
 * Checks what the day's view makes of routine runs and agent tasks: the schedule, its progress,
 * what is going on now and what is done. Small builders fill in a valid record, and each case
 * names just the facts that matter to it. Times are hours from one fixed midnight in UTC, apart
 * from the last test, which takes the bounds of the day from a real time zone. Saved rows are
 * tested on their own, as they come back as unknown data.
 */
import { describe, expect, test } from 'vitest';
import { localDayRange } from '#/base/calendar-days';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { RoutineCalendarStatus } from '#/contracts/automation/routines';
import {
  dayRuns,
  decodeTodayRow,
  doneRows,
  nowRows,
  runProgress,
  scheduleRows,
  type TodaySource,
  taskRows,
} from './today-rows';

const HOUR = 3_600_000;
const START = Date.parse('2026-06-10T00:00:00Z');
/**
 * Takes fractions and negative hours too: -1 is 23:00 of the day before, and 24 is already the
 * next midnight.
 */
const at = (hours: number) => new Date(START + hours * HOUR).toISOString();

const task = (id: string, facts: Partial<AgentTask>) =>
  ({
    id,
    agentId: 'mira',
    title: id,
    state: 'idle',
    outcome: null,
    updatedAt: at(9),
    closedAt: null,
    ...facts,
  }) as AgentTask;

const routine = (id: string, facts: object = {}) => ({
  id,
  name: id,
  owner: { kind: 'agent' as const, agentId: 'mira' },
  active: true,
  timezone: 'Asia/Tokyo',
  schedule: { kind: 'daily' as const, time: '09:00' },
  ...facts,
});

const run = (id: string, hours: number, status: RoutineCalendarStatus, routineId = 'report') => ({
  id,
  routineId,
  at: at(hours),
  status,
});

const source = (facts: Partial<TodaySource>): TodaySource => ({
  tasks: [],
  agents: [{ id: 'mira', name: 'Mira' }],
  channels: [{ id: 'standup', name: 'Standup' }],
  start: START,
  end: START + 24 * HOUR,
  // All tasks count as unread unless a case says otherwise.
  isUnread: () => true,
  ...facts,
});
const ids = (rows: { id: string }[]) => rows.map(({ id }) => id);

// The start belongs to the day and the end does not, so "first" at 0 stays and "tomorrow" at 24
// goes. A run whose routine is missing is dropped, but one whose agent is missing stays with an
// empty owner. The scheduled run of an inactive routine shows as paused.
test('the schedule holds what is due from one midnight to the next, and of known routines only', () => {
  const calendar = {
    routines: [
      routine('report'),
      routine('nap', { active: false }),
      routine('round', { owner: { kind: 'channel', channelId: 'standup' } }),
      routine('lost', { owner: { kind: 'agent', agentId: 'gone' } }),
    ],
    runs: [
      run('tomorrow', 24, 'scheduled'),
      run('last', 23.99, 'scheduled', 'nap'),
      run('first', 0, 'succeeded'),
      run('yesterday', -0.01, 'succeeded'),
      run('nobodys', 5, 'succeeded', 'deleted'),
      run('talk', 9, 'scheduled', 'round'),
      run('homeless', 10, 'running', 'lost'),
    ],
  };
  expect(scheduleRows(source({ calendar })).map((row) => [row.id, row.state, row.owner])).toEqual([
    ['first', 'succeeded', 'Mira'],
    ['talk', 'scheduled', 'Standup'],
    ['homeless', 'running', ''],
    ['last', 'paused', 'Mira'],
  ]);
});

test('progress counts the runs that the list has no room for, and not those to come', () => {
  // One run each 20 minutes: the last starts at 59 / 3, about 19.7 hours, so all 60 lie within the
  // day. The list stops at 50, while the progress is taken from the uncut runs; the 55 failed ones
  // count as done.
  const runs = Array.from({ length: 60 }, (_, index) =>
    run(`run-${index}`, index / 3, index < 55 ? 'failed' : 'scheduled'),
  );
  const busy = source({ calendar: { routines: [routine('report')], runs } });
  expect(scheduleRows(busy)).toHaveLength(50);
  expect(runProgress(dayRuns(busy))).toEqual({ total: 60, done: 55 });
});

test('what runs comes before what waits and what has ended unread, however old it is', () => {
  const rows = nowRows(
    source({
      calendar: {
        routines: [routine('report')],
        runs: [run('same-time', 9, 'running'), run('over', 8, 'succeeded')],
      },
      tasks: [
        task('failed', { outcome: 'failed', updatedAt: at(11) }),
        task('read', { outcome: 'completed' }),
        task('queued', { state: 'queued', updatedAt: at(10) }),
        task('since-yesterday', { state: 'running', updatedAt: at(-20) }),
        task('running', { state: 'running' }),
        task('new', {}),
      ],
      isUnread: (taskId) => taskId !== 'read',
    }),
  );
  // Within the running ones the latest comes first, and at the same time the routine precedes the
  // task. "failed" is the newest of all at 11 and still goes last. Left out are the finished run,
  // the task already read and the one without an outcome.
  expect(ids(rows)).toEqual(['same-time', 'running', 'since-yesterday', 'queued', 'failed']);
  expect(rows.at(-1)).toMatchObject({ due: true, state: 'failed' });
});

test('a thread is done on the day on which it was closed, and else on that of its answer', () => {
  const tasks = [
    task('closed-yesterday', { state: 'closed', outcome: 'completed', closedAt: at(-1) }),
    task('closed', { state: 'closed', outcome: 'completed', closedAt: at(3), updatedAt: at(-30) }),
    task('answered', { outcome: 'completed', updatedAt: at(7) }),
    task('again', { state: 'running', outcome: 'completed' }),
    task('failed', { outcome: 'failed' }),
    task('dropped', { state: 'closed' }),
  ];
  // "closed" counts by its closing at 3, though its last update lies 30 hours before midnight.
  // "again" has an old outcome but is running, so it isn't done.
  expect(doneRows(source({ tasks })).map((row) => [row.id, row.at])).toEqual([
    ['answered', START + 7 * HOUR],
    ['closed', START + 3 * HOUR],
  ]);
  // Closed threads are not among the task rows. Sorting the ids keeps the order of the rows out of
  // this check.
  expect(ids(taskRows(source({ tasks }))).sort()).toEqual(['again', 'answered', 'failed']);
});

describe('saved rows', () => {
  const run = { kind: 'routine', id: 'r', title: 'T', owner: '', at: 1, state: 'paused' };
  const thread = { ...run, kind: 'task', agentId: 'mira', state: 'new', due: false };

  // The last column is the decoded row, or null where the whole row is refused. Extra fields are
  // dropped and long titles cut to 160 characters, but a wrong state, type or kind is not
  // repaired. "constructor" would pass a plain lookup in an object, since objects inherit it.
  test.each([
    ['a run', run, run],
    ['a thread', thread, thread],
    ['more than a row has', { ...run, due: true }, run],
    ['a long title', { ...run, title: 'x'.repeat(300) }, { ...run, title: 'x'.repeat(160) }],
    ['a state of the server', { ...thread, state: 'idle' }, null],
    ['a state that every object has', { ...run, state: 'constructor' }, null],
    ['no word on whether it is due', { ...thread, due: undefined }, null],
    ['a time as text', { ...run, at: '1' }, null],
    ['another kind', { ...thread, kind: 'file' }, null],
    ['nothing', null, null],
  ])('%s', (_, saved, row) => {
    expect(decodeTodayRow(saved)).toEqual(row);
  });
});

// The clocks go forward on the first date and back on the last, so adding 24 hours to midnight
// would miss the end of the day.
test.each([
  ['2026-03-29', 23],
  ['2026-06-10', 24],
  ['2026-10-25', 25],
])('%s lasts %i hours, and the run of its last minute belongs to it', (date, hours) => {
  const zone = process.env.TZ;
  // Has to be set before the date is built, because a text without an offset is read in the local
  // zone, as are the midnights around it.
  process.env.TZ = 'Europe/Berlin';
  const { start, end } = localDayRange(new Date(`${date}T12:00`).getTime());
  process.env.TZ = zone;
  expect((end - start) / HOUR).toBe(hours);
  // One run a minute before the end and one exactly on it, which belongs to the next day.
  const runs = [end - 60_000, end].map((time) => ({
    id: String(time),
    routineId: 'report',
    at: new Date(time).toISOString(),
    status: 'scheduled' as const,
  }));
  const calendar = { routines: [routine('report')], runs };
  expect(ids(scheduleRows(source({ calendar, start, end })))).toEqual([String(end - 60_000)]);
});
