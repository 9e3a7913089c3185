/*
 * Works out calendar-day ranges in a given time zone, checks ranges that come in as untyped
 * values, and writes them as query strings. The asking side starts with analyticsRange and passes
 * the result to one of the query functions; the receiving side uses the parse functions, which
 * throw AnalyticsInputError on bad input. Both sides treat the first and the last day as part of
 * the range. Day formatters are kept per time zone and shared between calls.
 */
import { isDateText, parseDateTime } from '../values/date-time-text';
import { nonEmptyTextUpTo } from '../values/record-guard';
import { isBoundedString, isDynamicRecord } from '../values/value-guards';

const DEFAULT_RANGE_DAYS = 30;
/**
 * Measured between the two dates, so 366 days apart is 367 days with both ends: 2024-01-01 to
 * 2025-01-01 is still accepted, one day more is not.
 */
const MAX_DAYS_APART_MS = 366 * 24 * 60 * 60 * 1000;
const TIME_ZONE_LENGTH = 100;

export const isAnalyticsAgentId = nonEmptyTextUpTo(256);

/** Calendar days of one time zone; the last day counts too. */
export type AnalyticsRange = {
  /** YYYY-MM-DD */
  startDate: string;
  /** YYYY-MM-DD */
  endDate: string;
  timeZone: string;
  /** The one agent asked about; absent for a whole host. */
  agentId?: string;
};
export type AgentAnalyticsRange = AnalyticsRange & { agentId: string };

/** The range, the time zone or the agent asked about can't be used. */
export class AnalyticsInputError extends Error {
  override readonly name = 'AnalyticsInputError';
}

/**
 * Keyed by the zone name as given; only names that Intl accepted get in, since its constructor
 * throws before the entry is set.
 */
const dayFormats = new Map<string, Intl.DateTimeFormat>();

function dayFormat(timeZone: string): Intl.DateTimeFormat {
  let format = dayFormats.get(timeZone);
  if (format === undefined) {
    // The locale fixes the Gregorian calendar and Latin digits, which the YYYY-MM-DD text depends
    // on.
    format = new Intl.DateTimeFormat('en-US-u-ca-gregory-nu-latn', {
      timeZone,
      year: 'numeric',
      month: '2-digit',
      day: '2-digit',
    });
    dayFormats.set(timeZone, format);
  }
  return format;
}

/**
 * A cached name has been accepted before. Others are tried out but not stored, so checking names
 * doesn't make the map grow.
 */
export function isTimeZone(name: string): boolean {
  if (dayFormats.has(name)) return true;
  try {
    Intl.DateTimeFormat('en-US', { timeZone: name });
    return name !== '';
  } catch {
    return false;
  }
}

/** The calendar day of the instant in that time zone, as YYYY-MM-DD. */
export function analyticsDate(instant: Date | number, timeZone: string): string {
  const parts = dayFormat(timeZone).formatToParts(instant);
  // Picked by type because en-US puts the month first.
  const part = (type: string) => parts.find((entry) => entry.type === type)?.value;
  return `${part('year')}-${part('month')}-${part('day')}`;
}

/** So many days, the last of them today in the phone's time zone. */
export function analyticsRange(
  agentId: string,
  days = DEFAULT_RANGE_DAYS,
  now: Date | number = Date.now(),
): AgentAnalyticsRange {
  const { timeZone } = Intl.DateTimeFormat().resolvedOptions();
  const endDate = analyticsDate(now, timeZone);
  // From here on the day is counted in UTC, where no clock change can shift it; noon is only an
  // anchor within the day.
  const start = new Date(`${endDate}T12:00:00Z`);
  // Today counts as one of the days: 30 days ending on 2024-03-30 start on 2024-03-01. Going below
  // the first of a month rolls back into the month before.
  start.setUTCDate(start.getUTCDate() - (days - 1));
  return { agentId, startDate: start.toISOString().slice(0, 10), endDate, timeZone };
}

export function decodeAnalyticsDate(value: unknown): string {
  if (!isDateText(value)) throw new AnalyticsInputError('Invalid analytics date.');
  return value;
}

export function parseAnalyticsRange(value: unknown): AnalyticsRange {
  if (!isDynamicRecord(value) || !isBoundedString(value.timeZone, TIME_ZONE_LENGTH)) {
    throw new AnalyticsInputError('Invalid analytics request.');
  }
  const startDate = decodeAnalyticsDate(value.startDate);
  const endDate = decodeAnalyticsDate(value.endDate);
  const apart = Number(parseDateTime(endDate)) - Number(parseDateTime(startDate));
  // Also refuses an end before the start; equal dates are 0 apart and make a range of one day.
  if (apart < 0 || apart > MAX_DAYS_APART_MS) {
    throw new AnalyticsInputError('Choose an analytics range of at most 367 days.');
  }
  // Reached only with a name whose length was checked above.
  if (!isTimeZone(value.timeZone)) throw new AnalyticsInputError('Invalid analytics time zone.');
  return { startDate, endDate, timeZone: value.timeZone };
}

export function decodeAnalyticsAgentId(value: unknown): string {
  if (!isDynamicRecord(value) || !isAnalyticsAgentId(value.agentId)) {
    throw new AnalyticsInputError('Invalid analytics request.');
  }
  return value.agentId;
}

export function decodeAnalyticsAgentFilter(value: unknown): { agentId?: string } {
  // A missing agent means the whole host, but one that is present and unusable throws, so a bad
  // filter never widens the question.
  if (!isDynamicRecord(value) || value.agentId === undefined) return {};
  if (!isAnalyticsAgentId(value.agentId)) {
    throw new AnalyticsInputError('Invalid analytics agent filter.');
  }
  return { agentId: value.agentId };
}

export function parseAgentAnalyticsInput(value: unknown): AgentAnalyticsRange {
  // Checked first, so a bad agent is reported before a bad range.
  const agentId = decodeAnalyticsAgentId(value);
  return { ...parseAnalyticsRange(value), agentId };
}

export function parseHostAnalyticsInput(value: unknown): AnalyticsRange {
  // The agentId member is absent, not undefined, when no agent was asked for.
  return { ...parseAnalyticsRange(value), ...decodeAnalyticsAgentFilter(value) };
}

/**
 * Leaves the agent out even if the range has one; hostAnalyticsQuery adds it. Values are encoded,
 * so Europe/Berlin becomes Europe%2FBerlin.
 */
export function analyticsQuery({ startDate, endDate, timeZone }: AnalyticsRange): string {
  return new URLSearchParams({ startDate, endDate, timeZone }).toString();
}

export function hostAnalyticsQuery(range: AnalyticsRange): string {
  const query = analyticsQuery(range);
  return range.agentId === undefined
    ? query
    : `${query}&${new URLSearchParams({ agentId: range.agentId })}`;
}
