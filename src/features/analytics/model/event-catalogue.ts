/*
 * Lists the events that may be recorded, with a rule for each property, and strips from a caller's
 * properties whatever fits no rule. The event names are derived from that list, and the table of
 * operations is typed by those names, so a new event without an operation does not compile.
 * `sanitizeMobileEvent` looks up the event's rules and tests each value in turn; an unfit property
 * is dropped in silence while the others stay.
 */
import { AGENT_REASONING_EFFORTS, isAgentModel } from '#/contracts/providers/agent-models';
import { AGENT_PROVIDERS } from '#/contracts/providers/agent-providers';
import { integerFrom } from '#/contracts/values/record-guard';
import { isBoolean, isNumber, isOneOf } from '#/contracts/values/value-guards';
import { isCauseCode, type Operation } from './failure-report';

/** The texts that a property may take, or a test of its value. */
type PropertyRule = readonly string[] | ((value: unknown) => boolean);
/**
 * The shape that the rule sets are checked against with `satisfies`, which keeps their exact keys
 * for the types derived below.
 */
type EventRules = Readonly<Record<string, PropertyRule>>;

/**
 * Upper bound of `duration_ms`, itself allowed: 86_400_000 passes, 86_400_001 is dropped.
 */
const DAY_MS = 86_400_000;
const DAY_SECONDS = 86_400;

/**
 * Whole numbers up to 1_000_000 inclusive; 1.5 and 1_000_001 are dropped.
 */
const isCount = integerFrom(0, 1_000_000);

function numberUpTo(max: number): PropertyRule {
  // Fractions pass, as a measured time may be 12.75 ms. NaN fails, since no comparison with it
  // holds.
  return (value) => isNumber(value) && value >= 0 && value <= max;
}

/**
 * Spread into events that can succeed or fail. An event without a `result` rule loses its
 * `result`, so `MobileAnalytics.track` finds no 'failed' there and files no failure report. A key
 * written after the spread replaces the shared rule: account_sign_in_started takes 'code_sent' but
 * not 'succeeded'.
 */
const outcome = {
  result: ['succeeded', 'failed', 'cancelled'],
  duration_ms: numberUpTo(DAY_MS),
  failure_code: [
    'operation_failed',
    'connection_failed',
    'permission_denied',
    'pairing_failed',
    'load_failed',
  ],
  cause_code: isCauseCode,
} satisfies EventRules;

/**
 * `model` is tested by a guard instead of a list: 'gpt-5' passes, a free text such as 'my secret
 * plan' does not.
 */
const agentModel = {
  provider: AGENT_PROVIDERS,
  model: isAgentModel,
  reasoning_effort: AGENT_REASONING_EFFORTS,
} satisfies EventRules;

const voice = {
  server_kind: ['remote'],
  transcription: ['local', 'cloud'],
} satisfies EventRules;

/** Every event that the app may record, with the properties that it may carry. */
export const MOBILE_EVENTS = {
  mobile_app_opened: { kind: ['cold_start', 'foreground'], signed_in: isBoolean },
  mobile_pairing_action: {
    ...outcome,
    action: ['scanner_opened', 'camera_permission', 'redeem', 'cancel'],
    entry_point: ['qr', 'link'],
  },
  mobile_connection_action: {
    ...outcome,
    action: ['connect', 'reconnect', 'lost'],
    stage: ['preferences', 'connection', 'compatibility', 'agents', 'reads'],
  },
  conversation_opened: { ...outcome, ...agentModel },
  message_send: {
    ...outcome,
    ...agentModel,
    channel: ['agent'],
    server_kind: ['remote'],
    attachment_count: isCount,
    is_reply: isBoolean,
  },
  agent_input_action: {
    ...outcome,
    kind: ['prompt', 'approval'],
    decision: ['answered', 'accept', 'decline'],
  },
  attachment_action: {
    ...outcome,
    action: ['select', 'upload', 'remove'],
    attachment_count: isCount,
    size_bucket: ['under_100kb', 'under_1mb', 'under_10mb', 'over_10mb'],
  },
  agent_action: {
    ...outcome,
    ...agentModel,
    action: ['create', 'update', 'duplicate', 'delete'],
  },
  routine_action: {
    ...outcome,
    action: ['create', 'update', 'delete', 'test'],
    trigger_type: [
      'hourly',
      'daily',
      'weekdays',
      'weekly',
      'monthly',
      'interval',
      'advanced',
      'custom',
      'once',
    ],
  },
  memory_action: { ...outcome, action: ['create', 'update', 'delete'] },
  search_action: { ...outcome, scope: ['global'], result_count: isCount },
  team_action: {
    ...outcome,
    action: ['server_selected', 'server_joined', 'server_left', 'server_removed'],
    server_kind: ['remote'],
  },
  conversation_action: { ...outcome, action: ['pin', 'unpin', 'hide', 'unhide'] },
  usage_viewed: { scope: ['agent', 'server'] },
  account_sign_out: outcome,
  account_sign_in_started: { ...outcome, result: ['code_sent', 'failed'], method: ['email'] },
  account_sign_in_completed: { ...outcome, method: ['email'] },
  hosted_server_plans_action: {
    action: ['viewed', 'setup_opened', 'closed'],
    entry_point: ['drawer', 'onboarding'],
  },
  onboarding_step: {
    step: ['hello', 'server', 'agent', 'look', 'name', 'role', 'task', 'ready'],
    action: ['viewed', 'next', 'back', 'skipped'],
  },
  onboarding_completed: { skipped: isBoolean },
  notification_settings_action: {
    action: [
      'enabled',
      'disabled',
      'preview_toggled',
      'permission_prompted',
      'live_activities_toggled',
    ],
    permission: ['granted', 'denied', 'undetermined'],
    enabled: isBoolean,
  },
  live_activity_action: { action: ['started', 'ended'] },
  voice_conversation_action: {
    ...outcome,
    ...voice,
    action: ['start', 'end'],
    turn_count: isCount,
  },
  voice_turn: { ...outcome, ...voice, audio_duration_seconds: numberUpTo(DAY_SECONDS) },
  agent_template_action: { ...outcome, action: ['installed'], entry_point: ['deep_link'] },
  marketplace_action: {
    ...outcome,
    entity: ['agent', 'skill', 'plugin'],
    action: ['install', 'update'],
  },
  analytics_preference_changed: { enabled: isBoolean },
} satisfies Record<string, EventRules>;

/**
 * Derived from the keys, so adding an event to `MOBILE_EVENTS` extends this type and makes the
 * compiler ask for its entry in `MOBILE_EVENT_OPERATIONS`.
 */
export type MobileEventName = keyof typeof MOBILE_EVENTS;

/** The operation under which a failed event is reported. */
export const MOBILE_EVENT_OPERATIONS: Readonly<Record<MobileEventName, Operation>> = {
  mobile_app_opened: 'other',
  mobile_pairing_action: 'team',
  mobile_connection_action: 'team',
  conversation_opened: 'turn',
  message_send: 'turn',
  agent_input_action: 'team',
  attachment_action: 'attachment',
  agent_action: 'agent',
  routine_action: 'routine',
  memory_action: 'memory',
  search_action: 'search',
  team_action: 'team',
  conversation_action: 'team',
  usage_viewed: 'other',
  account_sign_out: 'auth',
  account_sign_in_started: 'auth',
  account_sign_in_completed: 'auth',
  hosted_server_plans_action: 'team',
  onboarding_step: 'other',
  onboarding_completed: 'other',
  notification_settings_action: 'settings',
  live_activity_action: 'settings',
  voice_conversation_action: 'voice',
  voice_turn: 'voice',
  agent_template_action: 'agent',
  marketplace_action: 'marketplace',
  analytics_preference_changed: 'settings',
};

export type EventValue = string | number | boolean;
/** What a caller hands over; whatever the catalogue does not allow is left out. */
export type MobileEventProperties = Readonly<Record<string, unknown>>;

export function sanitizeMobileEvent(
  name: MobileEventName,
  properties: MobileEventProperties,
): Record<string, EventValue> {
  const rules: EventRules = MOBILE_EVENTS[name];
  // A fresh object, so the caller's properties stay as they are. It may end up empty; that does
  // not keep `MobileAnalytics.track` from recording the event by its name.
  const kept: Record<string, EventValue> = {};
  for (const [key, value] of Object.entries(properties)) {
    // Own keys only: without hasOwn, a property called `constructor` or `toString` would find the
    // function that plain objects inherit and take it for a rule.
    const rule = Object.hasOwn(rules, key) ? rules[key] : undefined;
    // The value's type is tested first, both to narrow it for `kept` and to keep objects from
    // reaching the rule.
    if (rule !== undefined && isEventValue(value) && isAllowed(rule, value)) kept[key] = value;
  }
  return kept;
}

function isEventValue(value: unknown): value is EventValue {
  return typeof value === 'string' || typeof value === 'number' || typeof value === 'boolean';
}

function isAllowed(rule: PropertyRule, value: EventValue): boolean {
  // A list holds texts alone, so a boolean or number fails against it: `result: true` is dropped.
  return typeof rule === 'function' ? rule(value) : isOneOf(rule, value);
}

/** The size class that attachment events carry in place of a byte count. */
export function attachmentSizeBucket(bytes: number) {
  if (bytes < 100_000) return 'under_100kb';
  if (bytes < 1_000_000) return 'under_1mb';
  // The last limit is 10 MiB, 10_485_760 bytes, and belongs to the lower class, while the two
  // limits above use < and thus belong to the higher one.
  return bytes <= 10 * 1024 * 1024 ? 'under_10mb' : 'over_10mb';
}
