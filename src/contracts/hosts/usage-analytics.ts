/*
 * Turns unknown values into typed usage reports and throws at the first part that does not fit.
 * Small decoders for amounts, token counts and shares serve the row decoders, which build the
 * days, models, agents and totals of a report. The reports for one agent and for a whole host
 * start from the same base report and add their own fields. A decoded report is then held against
 * the range that was asked for, since decoding alone cannot tell whether it answers the right
 * question.
 */
import { isDateTimeText } from '../values/date-time-text';
import { decodeRecord, listDecoder, nullable } from '../values/decoder-helpers';
import {
  type DynamicRecord,
  isBoundedString,
  isDynamicRecord,
  isFiniteNumber,
} from '../values/value-guards';
import {
  type AgentAnalyticsRange,
  AnalyticsInputError,
  type AnalyticsRange,
  decodeAnalyticsAgentFilter,
  decodeAnalyticsAgentId,
  decodeAnalyticsDate,
  isAnalyticsAgentId,
  parseAnalyticsRange,
} from './analytics-range';

/** The id under which the usage of workflows is counted. */
export const WORKFLOWS_USAGE_ID = 'vosel-bot:workflows';

const PROVIDER_LENGTH = 100;
const MODEL_LENGTH = 256;

/** Null where the provider reports no such figure. */
export type UsageTokens = {
  uncachedInput: number | null;
  /** Cache reads. */
  cachedInput: number | null;
  /** Cache writes. */
  cacheCreation: number | null;
  output: number | null;
};

export type AnalyticsTotals = UsageTokens & {
  processedTokens: number;
  estimatedCostUsd: number | null;
  sessions: number;
  userMessages: number;
  assistantMessages: number;
  turns: number;
  missingUsageTurns: number;
  unpricedRecords: number;
  incompleteRecords: number;
};

export type AnalyticsDay = AnalyticsTotals & { date: string };
/** `share` is the model's part of the whole, from 0 to 1. */
export type AnalyticsModel = AnalyticsTotals & { provider: string; model: string; share: number };
/** `share` is the agent's part of the whole, from 0 to 1. */
export type AnalyticsAgent = AnalyticsTotals & { agentId: string; share: number };
export type AnalyticsProviderDay = {
  date: string;
  provider: string;
  processedTokens: number;
  /**
   * A missing figure and a null one are kept apart: decodeProviderDay leaves the key out for the
   * first and keeps null for the second.
   */
  cachedInput?: number | null;
  estimatedCostUsd: number | null;
};

export type AnalyticsReport = {
  startDate: string;
  endDate: string;
  timeZone: string;
  /** Since when the host counts. */
  collectionStartedAt: string;
  updatedAt: string | null;
  totals: AnalyticsTotals;
  daily: AnalyticsDay[];
  models: AnalyticsModel[];
};
export type AgentAnalytics = AnalyticsReport & { agentId: string };
export type HostAnalytics = AnalyticsReport & {
  agentId?: string;
  agents: AnalyticsAgent[];
  providerDaily: AnalyticsProviderDay[];
};

/**
 * Zero passes and -1 throws. Nothing here asks for a whole number, because costs and shares come
 * through here as well as counters.
 */
function decodeAmount(value: unknown): number {
  if (!isFiniteNumber(value) || value < 0) throw new Error('Invalid analytics number.');
  return value;
}

const decodeNullableAmount = nullable(decodeAmount);

/**
 * Token counts must also be whole and at most 2^53 - 1, so 1.5 passes decodeAmount but throws
 * here. Null skips that check and is returned as it is.
 */
function decodeTokenCount(value: unknown): number | null {
  const count = decodeNullableAmount(value);
  if (count !== null && !Number.isSafeInteger(count)) {
    throw new Error('Invalid analytics token count.');
  }
  return count;
}

/**
 * Both ends are allowed: 0 and 1 pass. A share of 1.2 throws the caller's message, while -0.1 has
 * already failed in decodeAmount with the general one.
 */
function decodeShare(value: unknown, message: string): number {
  const share = decodeAmount(value);
  if (share > 1) throw new Error(message);
  return share;
}

/**
 * Reads its four fields by name and drops the rest, so decodeTotals can hand over its larger
 * record whole.
 */
export function decodeUsageTokens(value: unknown): UsageTokens {
  const record = decodeRecord(value, 'usage tokens');
  return {
    uncachedInput: decodeTokenCount(record.uncachedInput),
    cachedInput: decodeTokenCount(record.cachedInput),
    cacheCreation: decodeTokenCount(record.cacheCreation),
    output: decodeTokenCount(record.output),
  };
}

function decodeTotals(value: unknown): AnalyticsTotals {
  const record = decodeRecord(value, 'analytics totals');
  // The token figures lie flat beside the counters, not in an object of their own, hence the same
  // record goes to decodeUsageTokens.
  return {
    ...decodeUsageTokens(record),
    processedTokens: decodeAmount(record.processedTokens),
    estimatedCostUsd: decodeNullableAmount(record.estimatedCostUsd),
    sessions: decodeAmount(record.sessions),
    userMessages: decodeAmount(record.userMessages),
    assistantMessages: decodeAmount(record.assistantMessages),
    turns: decodeAmount(record.turns),
    missingUsageTurns: decodeAmount(record.missingUsageTurns),
    unpricedRecords: decodeAmount(record.unpricedRecords),
    incompleteRecords: decodeAmount(record.incompleteRecords),
  };
}

function decodeDay(value: unknown): AnalyticsDay {
  const record = decodeRecord(value, 'daily analytics');
  return { ...decodeTotals(record), date: decodeAnalyticsDate(record.date) };
}

function decodeModel(value: unknown): AnalyticsModel {
  const message = 'Invalid model analytics.';
  // These checks also narrow the types, which lets the return below use the provider and the model
  // without a cast.
  if (
    !isDynamicRecord(value) ||
    !isBoundedString(value.provider, PROVIDER_LENGTH) ||
    !isBoundedString(value.model, MODEL_LENGTH)
  ) {
    throw new Error(message);
  }
  const share = decodeShare(value.share, message);
  return { ...decodeTotals(value), provider: value.provider, model: value.model, share };
}

function decodeAgentRow(value: unknown): AnalyticsAgent {
  const message = 'Invalid agent analytics row.';
  if (!isDynamicRecord(value) || !isAnalyticsAgentId(value.agentId)) throw new Error(message);
  // The share is decoded before the totals, so a row with faults in both reports the share.
  const share = decodeShare(value.share, message);
  return { ...decodeTotals(value), agentId: value.agentId, share };
}

function decodeProviderDay(value: unknown): AnalyticsProviderDay {
  if (!isDynamicRecord(value) || !isBoundedString(value.provider, PROVIDER_LENGTH)) {
    throw new Error('Invalid provider analytics row.');
  }
  // When cachedInput is undefined the condition gives false, and spreading false adds no key. Null
  // is not undefined, so it goes through decodeTokenCount and stays null.
  return {
    date: decodeAnalyticsDate(value.date),
    provider: value.provider,
    processedTokens: decodeAmount(value.processedTokens),
    ...(value.cachedInput !== undefined && { cachedInput: decodeTokenCount(value.cachedInput) }),
    estimatedCostUsd: decodeNullableAmount(value.estimatedCostUsd),
  };
}

export const decodeAnalyticsAgents = listDecoder(decodeAgentRow, 'Invalid agent analytics rows.');
export const decodeAnalyticsProviderDays = listDecoder(
  decodeProviderDay,
  'Invalid provider analytics rows.',
);

function decodeTimestamps({ collectionStartedAt, updatedAt }: DynamicRecord) {
  // Only updatedAt may be null. If it is missing it is undefined, not null, and has to pass the
  // text check like any other value.
  if (!isDateTimeText(collectionStartedAt) || (updatedAt !== null && !isDateTimeText(updatedAt))) {
    throw new Error('Invalid analytics timestamp.');
  }
  return { collectionStartedAt, updatedAt };
}

export function decodeAnalyticsReport(value: unknown): AnalyticsReport {
  // The range is read from the report object itself, and first, so a bad range is reported before
  // a missing list.
  const range = parseAnalyticsRange(value);
  if (!isDynamicRecord(value) || !Array.isArray(value.daily) || !Array.isArray(value.models)) {
    throw new Error('Invalid agent analytics.');
  }
  // Empty lists are fine and give empty lists. A single bad day or model throws out of map and so
  // costs the whole report.
  return {
    ...range,
    ...decodeTimestamps(value),
    totals: decodeTotals(value.totals),
    daily: value.daily.map(decodeDay),
    models: value.models.map(decodeModel),
  };
}

export function decodeAgentAnalytics(value: unknown): AgentAnalytics {
  // The agent's id is required here, whereas decodeHostAnalytics takes it from the optional
  // filter.
  return { ...decodeAnalyticsReport(value), agentId: decodeAnalyticsAgentId(value) };
}

/**
 * Null stays null, for callers that may have no report to pass on.
 */
export const decodeOptionalAgentAnalytics = nullable(decodeAgentAnalytics);

export function decodeHostAnalytics(value: unknown): HostAnalytics {
  // Comes before the shared decoder so that anything but a record fails with AnalyticsInputError,
  // and so that the lists can be read from the value below.
  if (!isDynamicRecord(value)) throw new AnalyticsInputError('Invalid analytics request.');
  return {
    ...decodeAnalyticsReport(value),
    ...decodeAnalyticsAgentFilter(value),
    agents: decodeAnalyticsAgents(value.agents),
    providerDaily: decodeAnalyticsProviderDays(value.providerDaily),
  };
}

export const decodeOptionalHostAnalytics = nullable(decodeHostAnalytics);

/**
 * Compares as exact text and hands back the same object with its own type. If a range ending on
 * 2024-01-07 was asked for, a report ending on 2024-01-06 throws, and so does another spelling of
 * the same time zone. An agentId that is undefined on both sides matches; one that is set on one
 * side only does not.
 */
function assertScope<Report extends AnalyticsRange>(report: Report, asked: AnalyticsRange): Report {
  if (
    report.agentId !== asked.agentId ||
    report.startDate !== asked.startDate ||
    report.endDate !== asked.endDate ||
    report.timeZone !== asked.timeZone
  ) {
    throw new Error('Analytics response does not match the request.');
  }
  return report;
}

/** Refuses a host's answer for other days, another time zone or another agent. */
export function assertAnalyticsScope(
  report: AgentAnalytics,
  asked: AgentAnalyticsRange,
): AgentAnalytics {
  return assertScope(report, asked);
}

export function assertHostAnalyticsScope(
  report: HostAnalytics,
  asked: AnalyticsRange,
): HostAnalytics {
  return assertScope(report, asked);
}

/** The tokens by which rows are weighed: cache reads cost next to nothing. */
export function analyticsTokens(
  totals: Pick<AnalyticsTotals, 'processedTokens' | 'cachedInput'>,
): number {
  // With 1000 processed and 900 cached tokens the weight is 100; with null for the cached ones it
  // is the full 1000. The lower bound turns 50 processed and 80 cached into 0, not -30, so no row
  // weighs less than nothing.
  return Math.max(0, totals.processedTokens - (totals.cachedInput ?? 0));
}

/**
 * Builds a new object on each call, so a caller can add to it without changing another's. Counters
 * start at 0, but token figures and the cost start at null, which says that nothing was reported,
 * not that it was zero.
 */
export function emptyAnalyticsTotals(): AnalyticsTotals {
  return {
    uncachedInput: null,
    cachedInput: null,
    cacheCreation: null,
    output: null,
    processedTokens: 0,
    estimatedCostUsd: null,
    sessions: 0,
    userMessages: 0,
    assistantMessages: 0,
    turns: 0,
    missingUsageTurns: 0,
    unpricedRecords: 0,
    incompleteRecords: 0,
  };
}
