import type { DayRange } from '#/base/calendar-days';
import type { AgentTask, AgentTaskReadState } from '#/contracts/agents/agent-tasks';
import type { RoutineCalendar } from '#/contracts/automation/routines';
import { BILLING_PLAN_IDS, type BillingPlanId } from '#/contracts/hosting-plans';
import type { SpendCapSnapshot } from '#/contracts/team-protocol/features/hosts/spend-cap-v1';
import { parseDateTime } from '#/contracts/values/date-time-text';
import { isDynamicRecord, isOneOf } from '#/contracts/values/value-guards';
import { isAgentTaskOpen } from '#/features/agents/model/task-rules';

/** A calendar in the query cache, as it was when it was last fetched. */
export type CachedCalendar = {
  key: readonly unknown[];
  data: RoutineCalendar | undefined;
  updatedAt: number;
};

/** How far calendars look ahead for the next routine: eight days. */
export const ROUTINE_LOOKAHEAD_MS = 8 * 24 * 60 * 60_000;

const NOTHING: RingValue = { state: 'none' };

const UNKNOWN: RingValue = { state: 'unknown' };

/** How full the ring is, from 0 to 1; null when nobody knows. */
export function ringProgress(ring: RingValue): number | null {
  if (ring.state !== 'value') return null;
  return ring.total > 0 ? Math.min(Math.max(ring.done / ring.total, 0), 1) : 0;
}

export function usageRing(available: boolean, snapshot: SpendCapSnapshot | undefined): RingValue {
  if (!available) return NOTHING;
  if (snapshot === undefined) return UNKNOWN;
  const { capCents, spentCents } = snapshot;
  if (capCents === null || capCents <= 0) return NOTHING;
  return { state: 'value', done: spentCents, total: capCents };
}

/** Today's runs of all routines that are switched on. */
export function routinesRing(
  calendar: RoutineCalendar | null | undefined,
  { start, end }: DayRange,
): RingValue {
  if (!calendar) return UNKNOWN;
  const active = new Set(calendar.routines.filter((routine) => routine.active).map(({ id }) => id));
  const runs = calendar.runs.filter(({ routineId, at }) => {
    const time = Date.parse(at);
    return active.has(routineId) && time >= start && time < end;
  });
  const done = runs.filter(({ status }) => status === 'succeeded').length;
  return { state: 'value', done, total: runs.length };
}

/** How many of the agents are busy. */
export function agentsRing(
  agentIds: readonly string[],
  activity: ReadonlyMap<string, unknown> | undefined,
  known: boolean,
): RingValue {
  if (agentIds.length === 0) return NOTHING;
  if (!known) return UNKNOWN;
  const busy = agentIds.filter((id) => activity?.has(id));
  return { state: 'value', done: busy.length, total: agentIds.length };
}

/** Of the open threads. One counts as unread only where the server says so. */
export function countThreads(
  tasks: readonly AgentTask[],
  reads: ReadonlyMap<string, Pick<AgentTaskReadState, 'unreadCount'>>,
): { unread: number; working: number } {
  const open = tasks.filter(isAgentTaskOpen);
  return {
    unread: open.filter(({ id }) => (reads.get(id)?.unreadCount ?? 0) > 0).length,
    working: open.filter(({ state }) => state === 'running').length,
  };
}

/**
 * The newest cached calendar that covers the whole day. The keys of a server's calendars begin with
 * the same members, `baseLength` of them; then come the ends of the window.
 */
export function pickDayCalendar(
  calendars: readonly CachedCalendar[],
  baseLength: number,
  { start, end }: DayRange,
): RoutineCalendar | null {
  let newest: CachedCalendar | null = null;
  for (const calendar of calendars) {
    if (calendar.data === undefined || calendar.key.length !== baseLength + 2) continue;
    const [from, to] = calendar.key.slice(baseLength).map(timeInKey);
    if (from == null || to == null || from > start || to < end) continue;
    // One that looks ahead was read from its present on: the runs of the morning are missing.
    if (to - from === ROUTINE_LOOKAHEAD_MS) continue;
    if (newest === null || calendar.updatedAt > newest.updatedAt) newest = calendar;
  }
  return newest?.data ?? null;
}

function timeInKey(member: unknown): number | null {
  return typeof member === 'string' ? parseDateTime(member) : null;
}

/** The plan of a hosted server, out of the account's cached list of servers and plans. */
export function hostedPlanOf(answer: unknown, serverId: string): BillingPlanId | null {
  if (!isDynamicRecord(answer) || !isDynamicRecord(answer.list)) return null;
  const { servers } = answer.list;
  if (!Array.isArray(servers)) return null;
  const server = servers.find((entry) => isDynamicRecord(entry) && entry.serverId === serverId);
  return isOneOf(BILLING_PLAN_IDS, server?.plan) ? server.plan : null;
}

/** What one activity ring measures. */
export type RingValue =
  /** There is nothing to measure, and no ring. */
  { state: 'none' } | { state: 'unknown' } | { state: 'value'; done: number; total: number };
