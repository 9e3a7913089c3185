import {
  addCalendarDays,
  type CalendarDay,
  calendarDayOf,
  calendarDays,
  calendarWeekStart,
} from '#/base/calendar-days';
import type {
  RoutineCalendar,
  RoutineCalendarOwner,
  RoutineCalendarRoutine,
  RoutineCalendarRun,
} from '#/contracts/automation/routines';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

const MONDAY = 1;
const WEEK_DAYS = 7;
const UPCOMING_ENTRIES = 6;

/** How a run stands, as far as a calendar tells. */
export type CalendarStatus = 'active' | 'paused' | 'completed' | 'stopped' | 'failed';

/** A run of a routine, recorded or planned. */
export type CalendarRun = {
  run: RoutineCalendarRun;
  routine: RoutineCalendarRoutine;
  status: CalendarStatus;
  /** In the time zone of the phone. */
  day: CalendarDay;
};

/** Who does it: an agent, or the agents of a channel. */
export type CalendarOwner = {
  /** Null where the phone does not know the agent or channel. */
  owner: string | null;
  agents: readonly Pick<WorkspaceAgent, 'id' | 'avatarSeed' | 'avatarHue'>[];
};

/** A run as it is shown. */
export type CalendarEntry = CalendarRun & CalendarOwner;

const RECORDED: Record<Exclude<RoutineCalendarRun['status'], 'scheduled'>, CalendarStatus> = {
  queued: 'active',
  running: 'active',
  succeeded: 'completed',
  cancelled: 'stopped',
  failed: 'failed',
  interrupted: 'failed',
  'needs-attention': 'failed',
};

function statusOf(
  { status }: RoutineCalendarRun,
  { active }: RoutineCalendarRoutine,
): CalendarStatus {
  if (status !== 'scheduled') return RECORDED[status];
  return active ? 'active' : 'paused';
}

/** Names a week by its Monday. */
export const weekOf = (day: CalendarDay): CalendarDay => calendarWeekStart(day, MONDAY);

export const daysOfWeek = (week: CalendarDay): CalendarDay[] => calendarDays(week, WEEK_DAYS);

/** Holds the whole week in every time zone. */
export function weekWindow(week: CalendarDay): { from: string; to: string } {
  const midnight = (day: CalendarDay) => `${day}T00:00:00.000Z`;
  return {
    from: midnight(addCalendarDays(week, -1)),
    to: midnight(addCalendarDays(week, WEEK_DAYS + 1)),
  };
}

/** The runs of each day of a week, in the order of time. */
export type CalendarWeek = ReadonlyMap<CalendarDay, readonly CalendarRun[]>;

const NOTHING: CalendarWeek = new Map();

/** Leaves out what the window holds of the weeks around: it would count twice. */
export function calendarWeek(
  week: CalendarDay,
  calendar: RoutineCalendar | undefined,
  timeZone: string,
): CalendarWeek {
  if (!calendar) return NOTHING;
  const routines = new Map(calendar.routines.map((routine) => [routine.id, routine]));
  const days = new Map<CalendarDay, { at: number; entry: CalendarRun }[]>(
    daysOfWeek(week).map((day) => [day, []]),
  );
  for (const run of calendar.runs) {
    const routine = routines.get(run.routineId);
    if (!routine) continue;
    const at = Date.parse(run.at);
    const day = calendarDayOf(at, timeZone);
    days.get(day)?.push({ at, entry: { run, routine, status: statusOf(run, routine), day } });
  }
  const inOrder = [...days].map(
    ([day, timed]) =>
      [day, timed.sort((one, other) => one.at - other.at).map(({ entry }) => entry)] as const,
  );
  return new Map(inOrder);
}

/** The next runs of all that is not paused. The weeks come in their order. */
export function upcomingRuns(weeks: readonly CalendarWeek[], now: number): CalendarRun[] {
  const upcoming: CalendarRun[] = [];
  const days = weeks.flatMap((week) => [...week.values()]);
  for (const entries of days) {
    const last = entries.at(-1);
    if (!last || Date.parse(last.run.at) < now) continue;
    for (const entry of entries) {
      if (entry.status !== 'active' || Date.parse(entry.run.at) < now) continue;
      upcoming.push(entry);
      if (upcoming.length === UPCOMING_ENTRIES) return upcoming;
    }
  }
  return upcoming;
}

type Channel = { id: string; name: string; members: readonly { agentId: string }[] };

/** Finds whose routine it is among the agents and channels of its server. */
export function calendarOwners(
  agents: readonly WorkspaceAgent[],
  channels: readonly Channel[],
): (owner: RoutineCalendarOwner) => CalendarOwner {
  const looks = new Map(
    agents.map(({ id, avatarSeed, avatarHue }) => [id, { id, avatarSeed, avatarHue }]),
  );
  const owners = new Map<string, CalendarOwner>();
  const among = (ids: readonly string[]) =>
    ids.flatMap((id) => {
      const look = looks.get(id);
      return look ? [look] : [];
    });
  for (const { id, name } of agents) {
    owners.set(`agent ${id}`, { owner: name, agents: among([id]) });
  }
  for (const { id, name, members } of channels) {
    const ids = members.map(({ agentId }) => agentId);
    owners.set(`channel ${id}`, { owner: name, agents: among(ids) });
  }
  return (owner) => {
    const id = owner.kind === 'agent' ? owner.agentId : owner.channelId;
    return owners.get(`${owner.kind} ${id}`) ?? { owner: null, agents: [] };
  };
}
