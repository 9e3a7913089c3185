import { isDateTimeText } from '../values/date-time-text';
import { anyOf, integerFrom, listOf, nullableOf, recordGuard } from '../values/record-guard';
import { isBoolean, isDynamicRecord, isString } from '../values/value-guards';
import { isRoutineSchedule, type RoutineSchedule } from './routine-schedule';

export const ROUTINE_LIMIT_POLICIES = ['wait', 'skip'] as const;
/** What happens to a run that came due while the host was off. */
export const ROUTINE_MISSED_POLICIES = ['skip', 'run-once'] as const;
export const ROUTINE_RUN_SOURCES = ['test', 'script', 'webhook'] as const;
export const ROUTINE_RUN_STATUSES = [
  'queued',
  'running',
  'needs-attention',
  'succeeded',
  'failed',
  'interrupted',
  'cancelled',
] as const;
const ROUTINE_CALENDAR_STATUSES = ['scheduled', ...ROUTINE_RUN_STATUSES] as const;
/** Not applied by the guards: a run with a higher count stays readable. */
export const ROUTINE_MISSED_COUNT_LIMIT = 999;

export type RoutineLimitPolicy = (typeof ROUTINE_LIMIT_POLICIES)[number];
export type RoutineMissedPolicy = (typeof ROUTINE_MISSED_POLICIES)[number];
export type RoutineRunSource = (typeof ROUTINE_RUN_SOURCES)[number];
export type RoutineRunStatus = (typeof ROUTINE_RUN_STATUSES)[number];
export type RoutineCalendarStatus = (typeof ROUTINE_CALENDAR_STATUSES)[number];

export type RoutinePolicies = {
  limitPolicy?: RoutineLimitPolicy;
  missedPolicy?: RoutineMissedPolicy;
};

export type RoutineScheduleTrigger = {
  id: string;
  routineId: string;
  schedule: RoutineSchedule;
  nextRunAt: string;
  createdAt: string;
  updatedAt: string;
};

/** What the routines of agents and of channels have in common. */
export type RoutineFields = RoutinePolicies & {
  id: string;
  name: string;
  instruction: string;
  active: boolean;
  timezone: string;
  trigger: RoutineScheduleTrigger;
  createdAt: string;
  updatedAt: string;
};

export type Routine = RoutineFields & { agentId: string };

/** How many occurrences were missed, and until when. */
export type MissedRuns = { count: number; until: string | null };

/** What the runs of agent, channel and event routines have in common. */
export type RoutineRunFields = {
  id: string;
  routineId: string;
  triggerId: string | null;
  kind: 'scheduled' | 'manual';
  source?: RoutineRunSource;
  scheduledFor: string;
  /** Name and instruction as they were when the run was made. */
  routineName: string;
  instruction: string;
  status: RoutineRunStatus;
  error: string | null;
  missed?: MissedRuns;
  createdAt: string;
  updatedAt: string;
};

export type RoutineRun = RoutineRunFields & {
  agentId: string;
  /** The agent's queue delivery that belongs to the run. */
  deliveryId: string | null;
};

/** Whose routine it is. */
export type RoutineCalendarOwner =
  { kind: 'agent'; agentId: string } | { kind: 'channel'; channelId: string };

export type RoutineCalendarRoutine = {
  id: string;
  name: string;
  owner: RoutineCalendarOwner;
  active: boolean;
  timezone: string;
  schedule: RoutineSchedule;
};

export type RoutineCalendarRun = {
  /** A predicted occurrence has the id "<routine id>@<instant>" and the status "scheduled". */
  id: string;
  routineId: string;
  at: string;
  status: RoutineCalendarStatus;
};

export type RoutineCalendar = { routines: RoutineCalendarRoutine[]; runs: RoutineCalendarRun[] };

/** The address of the calendar feed, null when there is none. */
export type RoutineFeed = { url: string | null };

/** Both may be absent, but not null. */
export const ROUTINE_POLICY_GUARDS = {
  limitPolicy: anyOf(ROUTINE_LIMIT_POLICIES),
  missedPolicy: anyOf(ROUTINE_MISSED_POLICIES),
};

const ROUTINE_GUARDS = {
  id: isString,
  name: isString,
  instruction: isString,
  active: isBoolean,
  timezone: isString,
  trigger: recordGuard<RoutineScheduleTrigger>({
    id: isString,
    routineId: isString,
    schedule: isRoutineSchedule,
    nextRunAt: isString,
    createdAt: isString,
    updatedAt: isString,
  }),
  createdAt: isString,
  updatedAt: isString,
};

export const isRoutineFields = recordGuard<RoutineFields>(ROUTINE_GUARDS, ROUTINE_POLICY_GUARDS);

export const isRoutine = recordGuard<Routine>(
  { ...ROUTINE_GUARDS, agentId: isString },
  ROUTINE_POLICY_GUARDS,
);

const RUN_GUARDS = {
  id: isString,
  routineId: isString,
  triggerId: nullableOf(isString),
  kind: anyOf(['scheduled', 'manual']),
  scheduledFor: isString,
  routineName: isString,
  instruction: isString,
  status: anyOf(ROUTINE_RUN_STATUSES),
  error: nullableOf(isString),
  createdAt: isString,
  updatedAt: isString,
};

const OPTIONAL_RUN_GUARDS = {
  source: anyOf(ROUTINE_RUN_SOURCES),
  missed: recordGuard<MissedRuns>({ count: integerFrom(1), until: nullableOf(isString) }),
};

export const isRoutineRunFields = recordGuard<RoutineRunFields>(RUN_GUARDS, OPTIONAL_RUN_GUARDS);

export const isRoutineRun = recordGuard<RoutineRun>(
  { ...RUN_GUARDS, agentId: isString, deliveryId: nullableOf(isString) },
  OPTIONAL_RUN_GUARDS,
);

function isCalendarOwner(value: unknown): value is RoutineCalendarOwner {
  if (!isDynamicRecord(value)) return false;
  if (value.kind === 'agent') return isString(value.agentId);
  return value.kind === 'channel' && isString(value.channelId);
}

const isRoutineCalendarRoutine = recordGuard<RoutineCalendarRoutine>({
  id: isString,
  name: isString,
  owner: isCalendarOwner,
  active: isBoolean,
  timezone: isString,
  schedule: isRoutineSchedule,
});

const isRoutineCalendarRun = recordGuard<RoutineCalendarRun>({
  id: isString,
  routineId: isString,
  at: isDateTimeText,
  status: anyOf(ROUTINE_CALENDAR_STATUSES),
});

export const isRoutineCalendar = recordGuard<RoutineCalendar>({
  routines: listOf(isRoutineCalendarRoutine),
  runs: listOf(isRoutineCalendarRun),
});

export const isRoutineFeed = recordGuard<RoutineFeed>({ url: nullableOf(isString) });
