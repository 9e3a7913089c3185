/*
 * Defines the form of a failure report and makes an arriving value fit it or refuses it. The word
 * lists at the top serve twice, as source of the types and as run-time guards, so a word added
 * there reaches both. `safeReport` first checks the shape, then hands the inner properties to
 * `safeProperties`, then applies stricter rules to id, version, profile, time and generation; one
 * miss gives null for the whole. Free texts in the properties, the failure code and the model, are
 * replaced when unlisted instead of refused.
 */
import { AGENT_PROVIDERS, type AgentProvider } from '#/contracts/providers/agent-providers';
import { parseDateTime } from '#/contracts/values/date-time-text';
import {
  anyOf,
  copyMembers,
  integerFrom,
  nullableOf,
  recordGuard,
} from '#/contracts/values/record-guard';
import { isNumber, isOneOf, isString } from '#/contracts/values/value-guards';

/**
 * A new cause is accepted at once by `isCauseCode`, which also guards the `cause_code` of mobile
 * events and lets `classifyFailure` pass such a code through.
 */
const CAUSE_CODES = [
  'invalid_upload_request',
  'authentication',
  'permission',
  'rate_limit',
  'usage_limit',
  'billing',
  'network',
  'timeout',
  'storage',
  'not_found',
  'conflict',
  'provider_unavailable',
  'attachment_type_unsupported',
  'attachment_too_large',
  'attachment_upload_failed',
  'cancelled',
  'unknown',
] as const;

const OPERATIONS = [
  'turn',
  'provider',
  'attachment',
  'routine',
  'auth',
  'update',
  'agent',
  'queue',
  'browser',
  'settings',
  'team',
  'search',
  'marketplace',
  'memory',
  'voice',
  'maintenance',
  'other',
] as const;

const SOURCES = ['action', 'host', 'provider', 'upload', 'auth', 'update', 'system'] as const;
const AREAS = ['agent'] as const;
/** Wider than the efforts that the agent settings offer. */
const REPORTED_EFFORTS = [
  'none',
  'minimal',
  'low',
  'medium',
  'high',
  'xhigh',
  'max',
  'ultra',
] as const;
const SEVERITIES = ['error', 'warning'] as const;
const PRESENTATIONS = ['toast', 'banner', 'alert'] as const;
const ORIGINS = ['user', 'routine', 'agent', 'unknown'] as const;
const REPORT_NAMES = [
  'system_operation_failed',
  'notification_shown',
  'client_operation_failed',
] as const;
const PLATFORMS = ['darwin', 'win32', 'linux', 'web', 'ios', 'android'] as const;

/** The newest generation of the report's form that each surface may write. */
export const ANALYTICS_GENERATIONS = { desktop_host: 11, desktop: 12, web: 2, mobile: 4 } as const;

/**
 * Each surface needs its entry in `ANALYTICS_GENERATIONS`, since `safeReport` looks up its highest
 * generation there.
 */
const SURFACES = ['desktop_host', 'desktop', 'web', 'mobile'] as const;

/** What made an operation fail. */
export type CauseCode = (typeof CAUSE_CODES)[number];
/** The area of work that failed. */
export type Operation = (typeof OPERATIONS)[number];

export type NotificationMetadata = {
  operation: Operation;
  source: (typeof SOURCES)[number];
  cause_code: CauseCode;
};

export type ReportProperties = NotificationMetadata & {
  area?: (typeof AREAS)[number];
  reasoning_effort?: (typeof REPORTED_EFFORTS)[number];
  severity: (typeof SEVERITIES)[number];
  presentation?: (typeof PRESENTATIONS)[number];
  failure_code?: string;
  provider?: AgentProvider;
  model?: string;
  origin?: (typeof ORIGINS)[number];
};

export type ReportName = (typeof REPORT_NAMES)[number];

/** One failed operation, told in listed words only. */
export type Report = {
  id: string;
  timestamp: string;
  /** Null while nobody is signed in. */
  profileId: string | null;
  name: ReportName;
  surface: (typeof SURFACES)[number];
  app_version: string;
  platform: (typeof PLATFORMS)[number];
  event_schema_version: number;
  properties: ReportProperties;
};

/**
 * Codes that may leave unchanged; `safeProperties` turns the others into 'unknown'. Each provider
 * adds three, so 'codex' yields codex_diagnostic, codex_exited and codex_start_failed.
 */
export const REPORT_FAILURE_CODES: readonly string[] = [
  'unknown',
  'agent_event_failed',
  'context_compaction_failed',
  'delivery_start_failed',
  'delivery_turn_association_failed',
  'interrupt_failed',
  'memory_commit_failed',
  'provider_history_backfill_pending',
  'provider_metadata_refresh_failed',
  'routine_delivery_failed',
  'routine_delivery_recovery_failed',
  'routine_scheduler_failed',
  'server_request_failed',
  'operation_failed',
  ...AGENT_PROVIDERS.flatMap((provider) => [
    `${provider}_diagnostic`,
    `${provider}_exited`,
    `${provider}_start_failed`,
  ]),
];

/** Any other model may be named after its user's work, so a report calls it "custom". */
const KNOWN_MODEL =
  /^(?:(?:openai|anthropic|google|opencode|codex|claude)\/)?(?:gpt-\d+(?:\.\d+)*(?:-(?:mini|nano|pro|codex|max|sol|astra|luna|terra|chat|latest|preview))*|o[134](?:-(?:mini|pro|preview))*|claude-(?:opus|sonnet|haiku|fable)(?:-\d+)*(?:\[1m\])?|gemini-\d+(?:\.\d+)*(?:-(?:pro|flash|lite|preview))*|big-pickle|auto)$/u;

const REPORT_ID = /^[0-9a-f-]{36}$/;
/**
 * Three numbers with an optional suffix, or the words 'web' and 'unknown': '1.4.0-beta.2' fits,
 * '1.4' does not.
 */
const APP_VERSION = /^(?:\d+\.\d+\.\d+(?:[-+][a-zA-Z0-9.-]+)?|web|unknown)$/;
/**
 * The narrow alphabet has no @ or dot, so an e-mail address cannot pass as a profile id.
 */
const PROFILE_ID = /^[A-Za-z0-9_-]{1,100}$/;

export const isCauseCode = anyOf(CAUSE_CODES);

export function isReportProfileId(value: unknown): value is string | null {
  return value === null || (isString(value) && PROFILE_ID.test(value));
}

/**
 * The first record holds the required members, the second the optional ones. Members in neither
 * are tolerated here and left behind by the copy in `safeProperties`.
 */
const isReportProperties = recordGuard<ReportProperties>(
  {
    operation: anyOf(OPERATIONS),
    source: anyOf(SOURCES),
    cause_code: isCauseCode,
    severity: anyOf(SEVERITIES),
  },
  {
    area: anyOf(AREAS),
    reasoning_effort: anyOf(REPORTED_EFFORTS),
    presentation: anyOf(PRESENTATIONS),
    failure_code: isString,
    provider: anyOf(AGENT_PROVIDERS),
    model: isString,
    origin: anyOf(ORIGINS),
  },
);

/**
 * A first look at types and listed words; `safeReport` relies on it before it reads `surface` or
 * matches a pattern against a text.
 */
const isReport = recordGuard<Report>({
  id: isString,
  timestamp: isString,
  profileId: nullableOf(isString),
  name: anyOf(REPORT_NAMES),
  surface: anyOf(SURFACES),
  app_version: isString,
  platform: anyOf(PLATFORMS),
  event_schema_version: isNumber,
  properties: isReportProperties,
});

/** The properties that a report may carry, without anything of the user's own; null when they make none. */
export function safeProperties(candidate: unknown): ReportProperties | null {
  if (!isReportProperties(candidate)) return null;
  // The list decides what goes out. A new property needs a rule in `isReportProperties` and a name
  // here, or it is lost without a sign.
  const properties = copyMembers(candidate, [
    'area',
    'reasoning_effort',
    'operation',
    'source',
    'cause_code',
    'severity',
    'presentation',
    'failure_code',
    'provider',
    'model',
    'origin',
  ]);
  if (properties.failure_code !== undefined) {
    // Replaced, not refused: 'disk_on_fire' becomes 'unknown' and the rest of the report survives.
    properties.failure_code = isOneOf(REPORT_FAILURE_CODES, properties.failure_code)
      ? properties.failure_code
      : 'unknown';
  }
  // For this provider even a known name such as 'gpt-5' is left out, so this branch must come
  // before the test of the model.
  if (properties.provider === 'acp') {
    delete properties.model;
  } else if (properties.model !== undefined && !KNOWN_MODEL.test(properties.model)) {
    properties.model = 'custom';
  }
  return properties;
}

/** A clean copy of a report, its time in UTC; null when anything in it is not allowed. */
export function safeReport(candidate: unknown): Report | null {
  if (!isReport(candidate)) return null;
  const { id, profileId, name, surface, app_version, platform, event_schema_version } = candidate;
  const properties = safeProperties(candidate.properties);
  const time = parseDateTime(candidate.timestamp);
  // The range depends on the surface: 'web' takes 1 to 2, 'mobile' 1 to 4, so 3 is refused for one
  // and taken for the other.
  const isGeneration = integerFrom(1, ANALYTICS_GENERATIONS[surface]);
  if (
    properties === null ||
    time === null ||
    !REPORT_ID.test(id) ||
    !APP_VERSION.test(app_version) ||
    !isReportProfileId(profileId) ||
    !isGeneration(event_schema_version)
  ) {
    return null;
  }
  // Built member by member, so additions such as `email` stay out, and `properties` is the
  // reworded copy, not the candidate's.
  return {
    id,
    timestamp: new Date(time).toISOString(),
    profileId,
    name,
    surface,
    app_version,
    platform,
    event_schema_version,
    properties,
  };
}

/** The words of a failure code tell its operation; the first that is found counts. */
const OPERATION_WORDS: readonly (readonly [Operation, readonly string[]])[] = [
  ['routine', ['routine']],
  ['attachment', ['attachment', 'upload']],
  ['provider', ['provider', 'diagnostic', 'exited', 'start_failed']],
  ['turn', ['turn', 'delivery', 'agent_', 'interrupt', 'compaction']],
  ['memory', ['memory']],
];

export function operationForCode(code: string): Operation {
  // Words match anywhere in the code, and the rows are tried in order: 'routine_delivery_failed'
  // stops at routine, and 'delivery_start_failed' finds 'start_failed' under provider before turn
  // is reached.
  const found = OPERATION_WORDS.find(([, words]) => words.some((word) => code.includes(word)));
  return found?.[0] ?? 'other';
}
