/*
 * Declares the shapes that check agent status, usage, models, memories, routines and their runs,
 * and answers about messages. A shape maps member names to predicates or nested shapes, while
 * `optional` and `orNull` mark what may be absent or null. Pieces such as the schedule and the
 * routine settings are declared once and reused in larger shapes, so a changed limit reaches each
 * place that uses them. The `accepts` functions are exported as plain guards too, for code that
 * needs only a yes or no.
 */
import { isClockTime } from '../../values/date-time-text';
import { anyOf, integerFrom, nonEmptyTextUpTo, textUpTo } from '../../values/record-guard';
import { isBoolean } from '../../values/runtime-values';
import { isFiniteNumber } from '../../values/value-guards';
import { anything, list, optional, orNull, record, taggedRecord } from './record-shapes';
import { CONVERSATION_MESSAGE, DELIVERY_PLACE } from './records';
import { isV1Identifier, isV1Provider, isV1ReasoningEffort, isV1Timestamp } from './values';

// Answers about the agents' runtime, their models, memories and routines, and their messages.

export const PROVIDER_STATUS = record({
  id: isV1Provider,
  state: anyOf([
    'not-started',
    'checking',
    'available',
    'sign-in-required',
    'not-installed',
    'outdated',
    'error',
  ]),
  version: orNull(textUpTo(160)),
  message: orNull(textUpTo(2000)),
  email: optional(orNull(textUpTo(254))),
  connectionState: optional(anyOf(['connecting'])),
  checkError: optional(orNull(textUpTo(2000))),
});

const isReadiness = anyOf(['ready', 'setup-required', 'unavailable']);
/**
 * One object shared by three account kinds, so a change here reaches all of them. `email` may be
 * null but not absent.
 */
const SIGNED_IN = { email: orNull(textUpTo(254)) };

export const AGENT_STATUS = record({
  phase: anyOf(['idle', 'starting', 'ready', 'restarting', 'blocked', 'stopped']),
  cliVersion: orNull(textUpTo(160)),
  auth: taggedRecord('kind', {
    unknown: {},
    'signed-out': {},
    unsupported: { accountType: textUpTo(160) },
    chatgpt: SIGNED_IN,
    claude: SIGNED_IN,
    grok: SIGNED_IN,
  }),
  providers: optional(list(PROVIDER_STATUS)),
  capabilities: record({ chat: isReadiness, browser: isReadiness, computerUse: isReadiness }),
  message: orNull(textUpTo(2000)),
  // Only the literal `true` passes; `false` or 1 makes the whole status invalid.
  fullAccess: (value) => value === true,
});

/**
 * No range is set for the percentage, so code that draws it cannot count on 0 to 100.
 */
const USAGE_WINDOW = record({
  usedPercent: isFiniteNumber,
  windowDurationMins: orNull(integerFrom(0)),
  /** In seconds since 1970. */
  resetsAt: orNull(isFiniteNumber),
});

/**
 * Both windows may be null at once, so a limit without any figures is valid.
 */
export const USAGE_LIMIT = record({
  id: isV1Identifier,
  primary: orNull(USAGE_WINDOW),
  secondary: orNull(USAGE_WINDOW),
});

export const ACCOUNT_USAGE = record({ limits: list(USAGE_LIMIT) });

export const AGENT_MODEL_OPTION = record({
  provider: isV1Provider,
  id: textUpTo(160),
  name: nonEmptyTextUpTo(160),
  description: textUpTo(2000),
  defaultReasoningEffort: isV1ReasoningEffort,
  supportedReasoningEfforts: list(isV1ReasoningEffort),
});

export const MEMORY = record({
  id: isV1Identifier,
  botId: isV1Identifier,
  text: textUpTo(20_000),
  origin: anyOf(['automatic', 'manual']),
  sourceTurnId: orNull(isV1Identifier),
  createdAt: isV1Timestamp,
  updatedAt: isV1Timestamp,
});

const AT_TIME = { time: isClockTime };
/**
 * The same bounds hold whatever the unit is, so 100,000 passes for minutes as well as for days.
 */
const isIntervalAmount = integerFrom(1, 100_000);

/** At least one number of the range; repeats pass. */
function someOf(min: number, max: number) {
  // The length is tested apart because `list` is given no lower bound, and the cast holds only
  // once `accepts` has confirmed an array. With the range 0 to 6, `[1, 1]` passes, while `[]` and
  // `[7]` do not.
  const numbers = list(integerFrom(min, max));
  return (value: unknown) => numbers.accepts(value) && (value as unknown[]).length > 0;
}

/**
 * The ranges match `weekday` and `day` in the simple schedules below, so a change to one side
 * needs the same change on the other.
 */
const SCHEDULE_DAYS = taggedRecord('kind', {
  'every-day': {},
  'days-of-week': { days: someOf(0, 6) },
  'days-of-month': { days: someOf(1, 31) },
});
const SCHEDULE_TIME = taggedRecord('kind', {
  'at-time': AT_TIME,
  every: { amount: isIntervalAmount, unit: anyOf(['minutes', 'hours']) },
});

/**
 * The `kind` picks which members are checked. The checks look at single values only: day 31 passes
 * although some months are shorter, and a custom expression is checked for its length, not its
 * syntax.
 */
export const ROUTINE_SCHEDULE = taggedRecord(
  'kind',
  {
    hourly: { minute: integerFrom(0, 59) },
    daily: AT_TIME,
    weekdays: AT_TIME,
    weekly: { weekday: integerFrom(0, 6), ...AT_TIME },
    monthly: { day: integerFrom(1, 31), ...AT_TIME },
    interval: {
      amount: isIntervalAmount,
      unit: anyOf(['minutes', 'hours', 'days']),
      anchorAt: isV1Timestamp,
    },
    // The rules for days and time are only checked: they stay whole.
    advanced: {
      months: someOf(1, 12),
      days: SCHEDULE_DAYS.accepts,
      time: SCHEDULE_TIME.accepts,
    },
    custom: { expression: nonEmptyTextUpTo(512) },
  },
  true,
);

/**
 * Spread whole into a routine and into the body of a new one; the update body wraps each setting
 * in `optional` instead. A setting added here must therefore be added to the update by hand.
 */
const ROUTINE_SETTINGS = {
  name: nonEmptyTextUpTo(160),
  instruction: textUpTo(100_000),
  active: isBoolean,
  timezone: nonEmptyTextUpTo(128),
};

/**
 * Nothing here compares the trigger's `routineId` with the routine's own `id`; each is only
 * checked as an identifier.
 */
export const ROUTINE = record({
  id: isV1Identifier,
  botId: isV1Identifier,
  ...ROUTINE_SETTINGS,
  trigger: record({
    id: isV1Identifier,
    routineId: isV1Identifier,
    schedule: ROUTINE_SCHEDULE,
    nextRunAt: isV1Timestamp,
    createdAt: isV1Timestamp,
    updatedAt: isV1Timestamp,
  }),
  createdAt: isV1Timestamp,
  updatedAt: isV1Timestamp,
});

/** The bodies that make and change a routine. Their ids repeat the path and are not looked at. */
export const NEW_ROUTINE = record({
  botId: anything,
  ...ROUTINE_SETTINGS,
  schedule: ROUTINE_SCHEDULE,
});
/**
 * A setting may be left out, but one that is sent must pass the same rule as in a new routine.
 */
export const ROUTINE_UPDATE = record({
  botId: anything,
  routineId: anything,
  name: optional(ROUTINE_SETTINGS.name),
  instruction: optional(ROUTINE_SETTINGS.instruction),
  active: optional(ROUTINE_SETTINGS.active),
  timezone: optional(ROUTINE_SETTINGS.timezone),
  schedule: optional(ROUTINE_SCHEDULE),
});

/**
 * The run carries its own name and instruction beside `routineId`, so it can be shown without the
 * routine. `error` is not tied to `status`: either may hold any of its values whatever the other
 * says.
 */
export const ROUTINE_RUN = record({
  id: isV1Identifier,
  routineId: isV1Identifier,
  botId: isV1Identifier,
  triggerId: orNull(isV1Identifier),
  kind: anyOf(['scheduled', 'manual']),
  scheduledFor: isV1Timestamp,
  routineName: nonEmptyTextUpTo(160),
  instruction: textUpTo(100_000),
  deliveryId: orNull(isV1Identifier),
  status: anyOf([
    'queued',
    'running',
    'needs-attention',
    'succeeded',
    'failed',
    'interrupted',
    'cancelled',
  ]),
  error: orNull(textUpTo(100_000)),
  createdAt: isV1Timestamp,
  updatedAt: isV1Timestamp,
});

/**
 * `total` is not compared with the number of results, so a page may hold fewer than it tells.
 */
export const CONVERSATION_SEARCH = record({
  results: list(record({ botId: isV1Identifier, message: CONVERSATION_MESSAGE })),
  total: integerFrom(0),
  nextCursor: orNull(textUpTo(512)),
});

export const QUEUED_MESSAGE_RECEIPT = record({
  messageId: isV1Identifier,
  deliveries: list(
    record({ id: isV1Identifier, recipientBotId: isV1Identifier, ...DELIVERY_PLACE }),
  ),
});

/**
 * These guards are taken off their shapes as bare functions, so `accepts` must keep working
 * without its object as `this`.
 */
export const isV1AgentStatus = AGENT_STATUS.accepts;
export const isV1ProviderStatus = PROVIDER_STATUS.accepts;
export const isV1AccountUsage = ACCOUNT_USAGE.accepts;
export const isV1UsageWindow = USAGE_WINDOW.accepts;
export const isV1AgentModelOption = AGENT_MODEL_OPTION.accepts;
export const isV1Memory = MEMORY.accepts;
export const isV1Routine = ROUTINE.accepts;
export const isV1RoutineRun = ROUTINE_RUN.accepts;
export const isV1RoutineSchedule = ROUTINE_SCHEDULE.accepts;
export const isV1ConversationSearch = CONVERSATION_SEARCH.accepts;
export const isV1QueuedMessageReceipt = QUEUED_MESSAGE_RECEIPT.accepts;

/**
 * A body with the ids and a name alone passes as an update but fails as a new routine, which must
 * bring all settings and a schedule.
 */
export function isV1RoutineMutation(body: unknown, isNew: boolean): boolean {
  return (isNew ? NEW_ROUTINE : ROUTINE_UPDATE).accepts(body);
}
