/*
 * Builds the codecs that check event routines and their activity as they cross the admin routes.
 * Small guards for numbers, times and texts are combined into schedules and triggers, and these
 * into the routine record. The list and save routes come from a function that takes the known
 * policies, so the recovery feature can build its own pair with one more. Routine flows and
 * recovery also reuse the exported member codecs, so a changed limit here reaches their routes
 * too.
 */
import {
  EVENT_DELIVERY_ID_MAX_LENGTH,
  EVENT_IGNORE_REASONS,
  EVENT_OUTCOMES,
  type EventActivity,
  type EventRoutine,
  isEventFilterPointer,
  isEventFilterValue,
} from '../../../automation/event-routines';
import type { ReleasedRoutineSchedule } from '../../../automation/routine-schedule';
import { ROUTINE_LIMIT_POLICIES, type RoutinePolicies } from '../../../automation/routines';
import { isClockTime, isDateTimeText } from '../../../values/date-time-text';
import { INPUT_LIMITS } from '../../../values/input-limits';
import { integerFrom } from '../../../values/record-guard';
import { byKind } from '../codec-combinators';
import {
  adminRoute,
  boolean,
  type CodecsOf,
  count,
  empty,
  fields,
  guarded,
  identifier,
  list,
  nullable,
  oneOf,
  type RouteCodecs,
  refined,
  string,
  type ValueCodec,
  type VariantsOf,
} from '../route-codecs';

export const EVENTS_CAPABILITY = 'events-v1';

export const EVENTS_ROUTES = {
  status: '/v1/admin/events/status',
  listRoutines: '/v1/admin/events/routines/list',
  saveRoutine: '/v1/admin/events/routines/save',
  deleteRoutine: '/v1/admin/events/routines/delete',
  testRoutine: '/v1/admin/events/routines/test',
  rotateSecret: '/v1/admin/events/routines/rotate-secret',
  listActivity: '/v1/admin/events/activity',
} as const;

/**
 * The label ends up in the error text, so a bad member of a schedule reads 'Invalid routine
 * schedule.' whichever it is.
 */
const SCHEDULE = 'routine schedule';

const isFilled = ({ length }: string | unknown[]) => length > 0;

/**
 * Both bounds are included and fractions are refused: for 0 to 59, the values 0 and 59 pass, but
 * 60 and 59.5 fail.
 */
function scheduleNumber(min: number, max: number): ValueCodec<number> {
  return guarded(integerFrom(min, max), SCHEDULE);
}

/** At least one number of the range; repeats pass. */
function someOf(min: number, max: number): ValueCodec<number[]> {
  // The list may be as long as the range has numbers, so 0 to 6 allows 7 entries. A repeat uses up
  // a place: eight entries fail even if they name only two days.
  return refined(list(scheduleNumber(min, max), max - min + 1), isFilled, SCHEDULE);
}

export const routineTime = guarded(isClockTime, SCHEDULE);

const time = { time: routineTime };
/**
 * The bound applies to the bare number whatever the unit, so 100,000 days pass just as 100,000
 * minutes do.
 */
const amount = scheduleNumber(1, 100_000);

/**
 * The kind selects which members are read, and members unknown to that kind are dropped. Each
 * member is checked on its own, not against the others: an advanced schedule with months [2] and
 * days of month [31] passes. The satisfies clause makes the compiler compare the variants with
 * ReleasedRoutineSchedule.
 */
export const routineSchedule = byKind({
  hourly: { minute: scheduleNumber(0, 59) },
  daily: time,
  weekdays: time,
  weekly: { weekday: scheduleNumber(0, 6), ...time },
  monthly: { day: scheduleNumber(1, 31), ...time },
  interval: {
    amount,
    unit: oneOf('minutes', 'hours', 'days'),
    anchorAt: refined(string(64), isDateTimeText, SCHEDULE),
  },
  advanced: {
    months: someOf(1, 12),
    days: byKind({
      'every-day': {},
      'days-of-week': { days: someOf(0, 6) },
      'days-of-month': { days: someOf(1, 31) },
    }),
    time: byKind({ 'at-time': time, every: { amount, unit: oneOf('minutes', 'hours') } }),
  },
  custom: { expression: refined(string(255), isFilled, SCHEDULE) },
} satisfies VariantsOf<ReleasedRoutineSchedule>);

const eventFilter = fields({
  pointer: guarded(isEventFilterPointer, 'event filter pointer'),
  value: guarded(isEventFilterValue, 'event filter value'),
});

export const routineOwner = byKind({ agent: { id: identifier }, channel: { id: identifier } });

/**
 * A trigger may have null here, but an activity entry must name its event type.
 */
const eventType = string(256);
const schedule = { schedule: routineSchedule };
/**
 * Shared by the saved and the stored trigger, so both take the same filters, at most 128 of them.
 */
const webhook = { eventType: nullable(eventType), filters: list(eventFilter, 128) };

/**
 * The form a client saves. It has no url member, so an address sent along is dropped.
 */
export const routineTriggerInput = byKind({ schedule, webhook });
/** A stored webhook trigger also has the address that receives the events. */
export const routineTrigger = byKind({
  schedule,
  webhook: { url: nullable(string(2048)), ...webhook },
});

/** A moment as the host wrote it. */
export const routineMoment = string(64);

/**
 * The members that a save request and a stored routine have in common. The trigger is kept apart
 * because its two forms differ.
 */
const ROUTINE_TEXTS = {
  name: string(INPUT_LIMITS.routineName),
  instruction: string(INPUT_LIMITS.routineInstruction),
  active: boolean,
  timezone: string(128),
};

/** What the routines of every owner have in common. */
export const ROUTINE_FIELDS = {
  ...ROUTINE_TEXTS,
  trigger: routineTrigger,
  createdAt: routineMoment,
  updatedAt: routineMoment,
};

/**
 * An object of members rather than a bare codec, so that it can serve as the optional part of a
 * record or be spread beside other policies.
 */
export const LIMIT_POLICY = { limitPolicy: oneOf(...ROUTINE_LIMIT_POLICIES) };

/** The routes that list and save routines, for the policies that a feature knows. */
export function eventRoutineRoutes(policies: Readonly<Record<string, ValueCodec<unknown>>>) {
  const owner = { owner: routineOwner };
  // The policies are passed as optional members, so a routine without them still decodes. CodecsOf
  // leaves out their keys, as the first argument holds only what is required.
  const eventRoutine = fields(
    { id: identifier, ...owner, ...ROUTINE_FIELDS } satisfies CodecsOf<
      EventRoutine,
      keyof RoutinePolicies
    >,
    policies,
  );
  // A save request may omit the id, while the routine in the answer must have one. The answer must
  // also carry a secret, which may be null.
  return {
    list: adminRoute(fields(owner), list(eventRoutine, 10_000)),
    save: adminRoute(
      fields(
        { ...owner, ...ROUTINE_TEXTS, trigger: routineTriggerInput },
        { id: identifier, ...policies },
      ),
      fields({ routine: eventRoutine, secret: nullable(string(1024)) }),
    ),
  };
}

const eventActivity = fields({
  kind: oneOf('received'),
  id: identifier,
  deliveryId: refined(string(EVENT_DELIVERY_ID_MAX_LENGTH), isFilled, 'event delivery identifier'),
  eventType,
  status: oneOf(...EVENT_OUTCOMES),
  reason: nullable(oneOf(...EVENT_IGNORE_REASONS)),
  runId: nullable(identifier),
  occurredAt: routineMoment,
} satisfies CodecsOf<EventActivity>);

/**
 * Deleting, testing and rotating the secret all take this same request.
 */
const routineRequest = fields({ id: identifier, owner: routineOwner });
/**
 * Only limitPolicy is known on these routes, so a missedPolicy is dropped from requests and
 * answers alike.
 */
const routines = eventRoutineRoutes(LIMIT_POLICY);

/**
 * The limit of an activity request is optional. Whatever it says, an answer with more than 10,000
 * entries is refused.
 */
export const EVENTS_CODECS: RouteCodecs = new Map([
  [EVENTS_ROUTES.status, adminRoute(empty, fields({ supported: boolean, connected: boolean }))],
  [EVENTS_ROUTES.listRoutines, routines.list],
  [EVENTS_ROUTES.saveRoutine, routines.save],
  [EVENTS_ROUTES.deleteRoutine, adminRoute(routineRequest, empty)],
  [EVENTS_ROUTES.testRoutine, adminRoute(routineRequest, empty)],
  [EVENTS_ROUTES.rotateSecret, adminRoute(routineRequest, fields({ secret: string(1024) }))],
  [
    EVENTS_ROUTES.listActivity,
    adminRoute(
      fields({ owner: routineOwner, routineId: identifier }, { limit: count }),
      list(eventActivity, 10_000),
    ),
  ],
]);
