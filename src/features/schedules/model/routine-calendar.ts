import * as Effect from 'effect/Effect';
import type {
  RoutineCalendar,
  RoutineCalendarOwner,
  RoutineCalendarRun,
  RoutineFields,
  RoutineRunFields,
} from '#/contracts/automation/routines';
import { parseDateTime } from '#/contracts/values/date-time-text';
import { INPUT_LIMITS } from '#/contracts/values/input-limits';
import { RoutineInputError } from './routine-input-error';
import { routineOccurrences, validateStoredRoutineSchedule } from './routine-schedule';

const CONCURRENCY = 8;
/** Longer work without a rest makes the app feel stuck. */
const FRAME_MS = 16;

/** In milliseconds; the end does not belong to it. */
export type CalendarWindow = { from: number; to: number };

type RecordedRun = Pick<RoutineRunFields, 'id' | 'scheduledFor' | 'status'>;

/** What a calendar is made from, read from one server. */
export type RoutineCalendarSource<Failure> = {
  owners(): Effect.Effect<readonly RoutineCalendarOwner[], Failure>;
  routines(owner: RoutineCalendarOwner): Effect.Effect<readonly RoutineFields[], Failure>;
  runs(
    owner: RoutineCalendarOwner,
    routineId: string,
    limit: number,
  ): Effect.Effect<readonly RecordedRun[], Failure>;
};

/** Ends early for a schedule that can't be followed: its routine shows what has run, and no more. */
function* plannedInstants(
  { timezone, trigger: { schedule } }: RoutineFields,
  { from, to }: CalendarWindow,
  now: number,
): Generator<number, void> {
  const after = Math.max(from - 1, now);
  // The check alone may take some time, and a search of routines asks for no runs at all.
  if (after + 1 >= to) return;
  try {
    validateStoredRoutineSchedule(schedule, timezone);
    for (const instant of routineOccurrences(schedule, timezone, after)) {
      if (instant >= to) return;
      yield instant;
    }
  } catch (error) {
    if (!(error instanceof RoutineInputError)) throw error;
  }
}

function calendarRun(
  routineId: string,
  instant: number,
  status: RoutineCalendarRun['status'],
  recordedId?: string,
): RoutineCalendarRun {
  const at = new Date(instant).toISOString();
  return { id: recordedId ?? `${routineId}@${at}`, routineId, at, status };
}

/** What the server has recorded, in its order, then what is still planned. */
function* routineRuns(
  routine: RoutineFields,
  history: readonly RecordedRun[],
  window: CalendarWindow,
  now: number,
): Generator<RoutineCalendarRun, void> {
  const recorded = new Set<number>();
  for (const { id, scheduledFor, status } of history) {
    const instant = parseDateTime(scheduledFor);
    if (instant === null || instant < window.from || instant >= window.to) continue;
    recorded.add(instant);
    yield calendarRun(routine.id, instant, status, id);
  }
  for (const instant of plannedInstants(routine, window, now)) {
    if (!recorded.has(instant)) yield calendarRun(routine.id, instant, 'scheduled');
  }
}

/** All routines of a server, with their runs in the window. */
export const buildRoutineCalendar = <Failure>(
  window: CalendarWindow,
  now: number,
  source: RoutineCalendarSource<Failure>,
): Effect.Effect<RoutineCalendar, Failure> =>
  Effect.gen(function* () {
    const owners = yield* source.owners();
    const routinesOfOwners = yield* Effect.forEach(
      owners,
      (owner) =>
        Effect.map(source.routines(owner), (routines) =>
          routines.map((routine) => ({ owner, routine })),
        ),
      { concurrency: CONCURRENCY },
    );
    const entries = yield* Effect.forEach(
      routinesOfOwners.flat(),
      ({ owner, routine }) =>
        Effect.map(
          window.from < now
            ? source.runs(owner, routine.id, INPUT_LIMITS.routineRunsPage)
            : Effect.succeed([]),
          (history) => ({ owner, routine, history }),
        ),
      { concurrency: CONCURRENCY },
    );

    const calendar: RoutineCalendar = { routines: [], runs: [] };
    let restedAt = Date.now();
    const isTired = () => Date.now() - restedAt >= FRAME_MS;
    // A phone looks for touches only between two timers.
    const rest = Effect.map(Effect.sleep(1), () => {
      restedAt = Date.now();
    });
    for (const { owner, routine, history } of entries) {
      const { id, name, active, timezone, trigger } = routine;
      calendar.routines.push({ id, name, owner, active, timezone, schedule: trigger.schedule });
      if (isTired()) yield* rest;
      for (const run of routineRuns(routine, history, window, now)) {
        calendar.runs.push(run);
        if (isTired()) yield* rest;
      }
    }
    return calendar;
  }).pipe(Effect.withSpan('RoutineCalendar.build'));
