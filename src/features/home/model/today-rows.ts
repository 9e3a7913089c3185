/*
 * Turns a day's routine runs and the agent tasks into rows for four lists. The list builders take
 * the same source, get their runs from dayRuns and their tasks from taskRow, and cut the ordered
 * result to TODAY_ROWS. The comparators, the key and the source name are exported, so that saved
 * rows can be merged with live ones in the same order and under the same identity. decodeTodayRow
 * reads saved rows back and refuses what does not fit.
 */
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { RoutineCalendar, RoutineCalendarOwner } from '#/contracts/automation/routines';
import { anyOf } from '#/contracts/values/record-guard';
import { isDynamicRecord, isNumber, isString } from '#/contracts/values/value-guards';
import {
  isAgentTaskActive,
  isAgentTaskOpen,
  plainTaskTitle,
  taskNeedsYou,
  timeOf,
} from '#/features/agents/model/task-rules';
import type {
  RoutineRowState,
  TabReads,
  TaskRowState,
  TodayRoutineRow,
  TodayRow,
  TodayTaskRow,
} from './home-types';
import { clipTitle } from './tab-frames';

export type TodayTab = 'now' | 'schedule' | 'tasks' | 'done';

/**
 * Which reads the rows of a tab draw on. A tab that uses a read without naming it here would count
 * as complete before that read has come.
 */
export const TODAY_READS: TabReads<TodayTab> = {
  now: ['tasks', 'calendar'],
  schedule: ['calendar'],
  tasks: ['tasks'],
  done: ['tasks', 'calendar'],
};

/** The most rows of a list. */
export const TODAY_ROWS = 50;

type Named = { id: string; name: string };

export type TodaySource = {
  /** Absent until it has come. */
  calendar?: RoutineCalendar;
  tasks: readonly AgentTask[];
  agents: readonly Named[];
  channels: readonly Named[];
  /** The day in milliseconds since 1970. */
  start: number;
  /**
   * Exclusive: a run at exactly this moment belongs to the next day.
   */
  end: number;
  isUnread: (taskId: string) => boolean;
};

/**
 * An id that is not listed gives an empty name, so the row still shows, without its owner.
 */
const nameOf = (items: readonly Named[], id: string) =>
  items.find((item) => item.id === id)?.name ?? '';
const isWithin = ({ start, end }: Pick<TodaySource, 'start' | 'end'>, at: number) =>
  at >= start && at < end;

/** All routine runs of the day, the earliest first. */
export function dayRuns(source: TodaySource): TodayRoutineRow[] {
  const { calendar, agents, channels } = source;
  const ownerName = (owner: RoutineCalendarOwner) =>
    owner.kind === 'agent' ? nameOf(agents, owner.agentId) : nameOf(channels, owner.channelId);
  // Without a calendar this map is empty and the rows below are undefined, which ends as an empty
  // list.
  const routines = new Map(calendar?.routines.map((routine) => [routine.id, routine]));
  const rows = calendar?.runs.flatMap(({ id, routineId, at: time, status }): TodayRoutineRow[] => {
    const routine = routines.get(routineId);
    const at = timeOf(time);
    // A run needs its routine for title and owner, so one whose routine is not in the calendar is
    // dropped, as is one outside the day.
    if (!routine || !isWithin(source, at)) return [];
    // Only a run still to start turns paused: one that is already running keeps its state when its
    // routine is switched off.
    const state = status === 'scheduled' && !routine.active ? 'paused' : status;
    const title = clipTitle(routine.name);
    return [{ kind: 'routine', id, title, owner: ownerName(routine.owner), at, state }];
  });
  // Sorting in place is fine here, since flatMap has made a new array and the calendar keeps its
  // order.
  return rows?.sort(compareScheduleRows) ?? [];
}

export function taskState({ state, outcome }: AgentTask): TaskRowState {
  // An active state wins over an outcome: a queued task that carries 'completed' shows as queued.
  // With neither, it is 'new'.
  return state === 'running' || state === 'queued' ? state : (outcome ?? 'new');
}

/** The task has ended, and the user has not read how. */
export const isTaskDue = (task: AgentTask, { isUnread }: Pick<TodaySource, 'isUnread'>): boolean =>
  taskNeedsYou(task) && isUnread(task.id);

const taskRow = (
  task: AgentTask,
  source: TodaySource,
  at = timeOf(task.updatedAt),
): TodayTaskRow => ({
  kind: 'task',
  id: task.id,
  agentId: task.agentId,
  title: clipTitle(plainTaskTitle(task.title)),
  owner: nameOf(source.agents, task.agentId),
  at,
  state: taskState(task),
  due: isTaskDue(task, source),
});

const finishedAt = ({ closedAt, updatedAt }: AgentTask) => timeOf(closedAt ?? updatedAt);

const newestFirst = (one: TodayRow, other: TodayRow) => other.at - one.at;
/**
 * Running is 0, queued 1, the rest 2. So a task queued at 8:00 stands above a due one of 11:00,
 * and time decides only between equal ranks.
 */
const rank = ({ state }: TodayRow) => (state === 'running' ? 0 : state === 'queued' ? 1 : 2);

export const compareNowRows = (one: TodayRow, other: TodayRow): number =>
  rank(one) - rank(other) || newestFirst(one, other);
export const compareScheduleRows = (one: TodayRow, other: TodayRow): number => one.at - other.at;
export const compareTaskRows = newestFirst;
export const compareDoneRows = newestFirst;

/** What runs, or waits for the user. It may have begun days ago. */
export function nowRows(source: TodaySource): TodayRow[] {
  return [
    ...dayRuns(source).filter(({ state }) => state === 'running' || state === 'queued'),
    ...source.tasks
      .filter((task) => isAgentTaskActive(task) || isTaskDue(task, source))
      .map((task) => taskRow(task, source)),
  ]
    .sort(compareNowRows)
    .slice(0, TODAY_ROWS);
}

export const scheduleRows = (source: TodaySource): TodayRow[] =>
  dayRuns(source).slice(0, TODAY_ROWS);

export function taskRows(source: TodaySource): TodayRow[] {
  return source.tasks
    .filter(isAgentTaskOpen)
    .map((task) => taskRow(task, source))
    .sort(compareTaskRows)
    .slice(0, TODAY_ROWS);
}

/** What came to a good end today. */
export function doneRows(source: TodaySource): TodayRow[] {
  // The outcome alone is not enough, as an active task may carry one. The finishing time serves
  // both the day check and the row, so a row never shows a time outside the day.
  return [
    ...dayRuns(source).filter(({ state }) => state === 'succeeded'),
    ...source.tasks
      .filter((task) => task.outcome === 'completed' && !isAgentTaskActive(task))
      .filter((task) => isWithin(source, finishedAt(task)))
      .map((task) => taskRow(task, source, finishedAt(task))),
  ]
    .sort(compareDoneRows)
    .slice(0, TODAY_ROWS);
}

/**
 * The kind keeps a run and a task with the same id apart.
 */
export const todayRowKey = ({ kind, id }: TodayRow): string => `${kind}:${id}`;

export const todayRowSource = (row: TodayRow): string =>
  row.kind === 'routine' ? 'calendar' : `agent:${row.agentId}`;

/**
 * A run in any other state counts as over, failed and cancelled ones too: 'succeeded', 'failed'
 * and 'scheduled' give 2 done of 3.
 */
const TO_COME: readonly RoutineRowState[] = ['scheduled', 'paused', 'queued', 'running'];

/** How many routine runs there are, and how many of them are over. */
export function runProgress(rows: readonly TodayRow[]): { done: number; total: number } {
  const runs = rows.filter((row) => row.kind === 'routine');
  return { total: runs.length, done: runs.filter(({ state }) => !TO_COME.includes(state)).length };
}

const isRoutineState = anyOf<RoutineRowState>([
  ...TO_COME,
  'needs-attention',
  'succeeded',
  'failed',
  'interrupted',
  'cancelled',
]);

const isTaskState = anyOf<TaskRowState>([
  'running',
  'queued',
  'new',
  'completed',
  'failed',
  'interrupted',
]);

/** A row as it was saved; null for anything else. */
export function decodeTodayRow(value: unknown): TodayRow | null {
  if (!isDynamicRecord(value)) return null;
  const { kind, id, title: whole, owner, at, state, agentId, due } = value;
  if (!isString(id) || !isString(whole) || !isString(owner) || !isNumber(at)) return null;
  // Clipped again, so a saved title keeps to the same limit as a live one.
  const title = clipTitle(whole);
  if (kind === 'routine') {
    return isRoutineState(state) ? { kind, id, title, owner, at, state } : null;
  }
  if (kind !== 'task' || !isTaskState(state)) return null;
  if (!isString(agentId) || typeof due !== 'boolean') return null;
  return { kind, id, agentId, title, owner, at, state, due };
}
