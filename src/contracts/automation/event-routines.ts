/*
 * Guards and decodes the data of routines that an event or a schedule starts: triggers, filters,
 * routines, runs, activity and webhook secrets. Small guards are combined into larger ones, and
 * the decoders at the end wrap these to throw on a mismatch; a list is refused as a whole when one
 * entry fails. Event bodies and filter pointers have checks of their own with fixed limits. The
 * constant lists of outcomes and reasons feed types and guards alike.
 */
import { isDateTimeText } from '../values/date-time-text';
import { guardedDecoder, guardedListDecoder } from '../values/decoder-helpers';
import { anyOf, listOf, nonEmptyTextUpTo, nullableOf, recordGuard } from '../values/record-guard';
import {
  isBoolean,
  isBoundedString,
  isDynamicRecord,
  isFiniteNumber,
  isString,
} from '../values/value-guards';
import { isRoutineSchedule, type RoutineSchedule } from './routine-schedule';
import {
  isRoutineRunFields,
  ROUTINE_POLICY_GUARDS,
  type RoutinePolicies,
  type RoutineRunFields,
} from './routines';

export const EVENT_DELIVERY_ID_MAX_LENGTH = 512;

/** What became of an event, and why it was ignored. */
export const EVENT_OUTCOMES = ['started', 'ignored'] as const;
export const EVENT_IGNORE_REASONS = ['event-type', 'filter', 'inactive'] as const;
/**
 * The outermost value is at depth 0, so 32 lists around a number pass and 33 don't.
 */
const MAX_JSON_DEPTH = 32;
/**
 * Lists and records count as values too, not only what is in them.
 */
const MAX_JSON_VALUES = 10_000;
const MAX_POINTER_LENGTH = 2048;
// RFC 6901: "~" is written "~0" and "/" is written "~1".
const JSON_POINTER = /^(?:\/(?:[^~]|~[01])*)?$/;

export type EventRoutineOwner = { kind: 'agent' | 'channel'; id: string };

/** A condition on the body of an incoming event. */
export type EventFilter = {
  /** A JSON Pointer; the empty text is the whole body. */
  pointer: string;
  value: string | number | boolean | null;
};

type ScheduleTrigger = { kind: 'schedule'; schedule: RoutineSchedule };

type WebhookTriggerInput = {
  kind: 'webhook';
  /** Null for every event type. */
  eventType: string | null;
  filters: EventFilter[];
};

export type EventRoutineTriggerInput = ScheduleTrigger | WebhookTriggerInput;

export type EventRoutineTrigger =
  | ScheduleTrigger
  /** The address is null until the host has one. */
  | (WebhookTriggerInput & { url: string | null });

export type EventRoutine = RoutinePolicies & {
  id: string;
  owner: EventRoutineOwner;
  name: string;
  instruction: string;
  active: boolean;
  timezone: string;
  trigger: EventRoutineTrigger;
  createdAt: string;
  updatedAt: string;
};

export type SaveEventRoutineResult = {
  routine: EventRoutine;
  /** Given once, when the host made a new secret with this save. */
  secret: string | null;
};

export type WebhookSecret = { secret: string };

type EventOutcome = {
  eventType: string;
  status: (typeof EVENT_OUTCOMES)[number];
  /** Why the event was ignored. */
  reason: (typeof EVENT_IGNORE_REASONS)[number] | null;
  runId: string | null;
};

export type WebhookTestResult = EventOutcome;

export type EventActivity = EventOutcome & {
  id: string;
  occurredAt: string;
  kind: 'received';
  /** The sender's id of the delivery. */
  deliveryId: string;
};

export type EventStatus = { supported: boolean; connected: boolean };

export type EventRoutineRun = RoutineRunFields & {
  deliveryId?: string | null;
  requestMessageId?: string | null;
};

/** Plain JSON of bounded depth and size. Every value visited takes one from the shared budget. */
export function isEventJsonValue(
  value: unknown,
  depth = 0,
  budget = { left: MAX_JSON_VALUES },
): boolean {
  // The depth limit also ends the walk through a value that contains itself. The budget is tested
  // before it is spent, so the 10,001st value finds 0 left and is refused. The default budget is
  // made anew for each outer call and then handed down, so sibling branches draw on the same one.
  if (depth > MAX_JSON_DEPTH || budget.left <= 0) return false;
  budget.left -= 1;
  if (value === null || isString(value) || isBoolean(value) || isFiniteNumber(value)) return true;
  if (typeof value !== 'object') return false;
  // For a record only the values are walked; keys take nothing from the budget.
  const members: unknown[] = Array.isArray(value) ? value : Object.values(value);
  // Refuses an oversized list or record before its members are visited.
  if (members.length > MAX_JSON_VALUES) return false;
  for (const member of members) {
    if (!isEventJsonValue(member, depth + 1, budget)) return false;
  }
  return true;
}

export function isEventFilterPointer(value: unknown): value is string {
  // Length first, so the pattern never runs on a longer text. It takes the empty text, or a text
  // that starts with a slash and has 0 or 1 after each tilde: "/a~0b" passes, "/a~2" and "a"
  // don't.
  return isBoundedString(value, MAX_POINTER_LENGTH) && JSON_POINTER.test(value);
}

export function isEventFilterValue(value: unknown): value is EventFilter['value'] {
  return value === null || isString(value) || isBoolean(value) || isFiniteNumber(value);
}

export const isEventFilter = recordGuard<EventFilter>({
  pointer: isEventFilterPointer,
  value: isEventFilterValue,
});

export const isEventRoutineOwner = recordGuard<EventRoutineOwner>({
  kind: anyOf(['agent', 'channel']),
  id: isString,
});

const isWebhookTriggerInput = recordGuard<WebhookTriggerInput>({
  kind: anyOf(['webhook']),
  eventType: nullableOf(isString),
  filters: listOf(isEventFilter),
});

export function isEventRoutineTriggerInput(value: unknown): value is EventRoutineTriggerInput {
  return (
    isWebhookTriggerInput(value) ||
    (isDynamicRecord(value) && value.kind === 'schedule' && isRoutineSchedule(value.schedule))
  );
}

/**
 * Adds the address to the rules for new triggers. A webhook without the url key is refused, as
 * undefined is neither null nor text, while a schedule skips that test. The last call settles the
 * rest and refuses an unknown kind.
 */
export function isEventRoutineTrigger(value: unknown): value is EventRoutineTrigger {
  return (
    isDynamicRecord(value) &&
    (value.kind === 'schedule' || value.url === null || isString(value.url)) &&
    isEventRoutineTriggerInput(value)
  );
}

/**
 * The policies are passed as the optional part, so a routine without them is accepted.
 */
const isEventRoutine = recordGuard<EventRoutine>(
  {
    id: isString,
    owner: isEventRoutineOwner,
    name: isString,
    instruction: isString,
    active: isBoolean,
    timezone: isString,
    trigger: isEventRoutineTrigger,
    createdAt: isDateTimeText,
    updatedAt: isDateTimeText,
  },
  ROUTINE_POLICY_GUARDS,
);

/**
 * Shared by activity and test results, so both describe an outcome by the same rules.
 */
const OUTCOME_GUARDS = {
  eventType: isString,
  status: anyOf(EVENT_OUTCOMES),
  reason: nullableOf(anyOf(EVENT_IGNORE_REASONS)),
  runId: nullableOf(isString),
};

export const isEventActivity = recordGuard<EventActivity>({
  ...OUTCOME_GUARDS,
  id: isString,
  occurredAt: isDateTimeText,
  kind: anyOf(['received']),
  deliveryId: nonEmptyTextUpTo(EVENT_DELIVERY_ID_MAX_LENGTH),
});

/**
 * The two ids may be missing, null or text; the remaining fields are left to the guard for the
 * common run fields.
 */
function isEventRoutineRun(value: unknown): value is EventRoutineRun {
  return (
    isDynamicRecord(value) &&
    [value.deliveryId, value.requestMessageId].every(
      (id) => id === undefined || id === null || isString(id),
    ) &&
    isRoutineRunFields(value)
  );
}

export const decodeEventStatus = guardedDecoder(
  recordGuard<EventStatus>({ supported: isBoolean, connected: isBoolean }),
  'event status response',
);
export const decodeEventActivity = guardedListDecoder(isEventActivity, 'event activity response');
export const decodeEventRoutines = guardedListDecoder(isEventRoutine, 'event routine response');
/**
 * Carries the same label as the list decoder above, so both failures read alike.
 */
export const decodeSaveEventRoutineResult = guardedDecoder(
  recordGuard<SaveEventRoutineResult>({ routine: isEventRoutine, secret: nullableOf(isString) }),
  'event routine response',
);
/**
 * With infinity as the bound, only the empty text is refused for its length.
 */
export const decodeWebhookSecret = guardedDecoder(
  recordGuard<WebhookSecret>({ secret: nonEmptyTextUpTo(Number.POSITIVE_INFINITY) }),
  'webhook secret response',
);
export const decodeWebhookTestResult = guardedDecoder(
  recordGuard<WebhookTestResult>(OUTCOME_GUARDS),
  'webhook test response',
);
export const decodeEventRoutineRuns = guardedListDecoder(isEventRoutineRun, 'routine run response');
