import { ROUTINE_MINIMUM_INTERVAL_MINUTES } from '#/contracts/automation/routine-schedule';
import type { CronSpec } from './cron-expression';
import { routineInputError } from './routine-input-error';
import {
  offsetOfDay,
  utcParts,
  type ZonedParts,
  zonedDateTimeCandidates,
  zonedParts,
} from './zoned-time';

const MINUTE_MS = 60_000;
const DAY_MS = 24 * 60 * MINUTE_MS;
export const MINIMUM_GAP_MS = ROUTINE_MINIMUM_INTERVAL_MINUTES * MINUTE_MS;

/** Five years: a day that none of them has, such as 30 February, never comes. */
const HORIZON_MS = 1830 * DAY_MS;
const GAP_SCAN_START = Date.UTC(2026, 0, 1);
const GAP_SCAN_LENGTH = 200;

function isMatchingDay({ day, weekday }: CronSpec, date: ZonedParts): boolean {
  const hasDay = day.values.includes(date.day);
  const hasWeekday = weekday.values.includes(date.weekday);
  // As everywhere in cron: when both are given, one of them is enough.
  return day.wildcard || weekday.wildcard ? hasDay && hasWeekday : hasDay || hasWeekday;
}

/** The matching instants of a local day, given as its midnight in UTC. */
function occurrencesOfDay({ hour, minute }: CronSpec, timeZone: string, midnight: number) {
  const offset = offsetOfDay(midnight, timeZone);
  return hour.values
    .flatMap((hours) =>
      minute.values.map((minutes) => midnight + (hours * 60 + minutes) * MINUTE_MS),
    )
    .flatMap((local) =>
      offset === null ? zonedDateTimeCandidates(local, timeZone) : local - offset,
    )
    .sort((first, second) => first - second);
}

/**
 * The instants after the given one at which the zone's clocks show a matching time, in order. A time
 * that the clocks skip is left out, one that they show twice comes twice.
 */
export function* cronOccurrences(
  spec: CronSpec,
  timeZone: string,
  after: number,
): Generator<number, void> {
  const { year, month, day } = zonedParts(after, timeZone);
  let midnight = Date.UTC(year, month - 1, day);
  let horizon = midnight + HORIZON_MS;
  while (midnight <= horizon) {
    const date = utcParts(midnight);
    if (!spec.month.values.includes(date.month)) {
      // To the next month at once: the gaps of a yearly routine are looked up for two centuries.
      midnight = Date.UTC(date.year, date.month, 1);
      continue;
    }
    const instants = isMatchingDay(spec, date) ? occurrencesOfDay(spec, timeZone, midnight) : [];
    for (const instant of instants) {
      if (instant <= after) continue;
      yield instant;
      horizon = midnight + HORIZON_MS;
    }
    midnight += DAY_MS;
  }
}

export function nextCronOccurrence(spec: CronSpec, timeZone: string, after: number): number {
  const { value } = cronOccurrences(spec, timeZone, after).next();
  if (value === undefined) {
    throw routineInputError('error.backend.routineNoOccurrence');
  }
  return value;
}

/** Looks at the first 200 gaps since a fixed day, so that the answer doesn't change with time. */
export function keepsMinimumGap(spec: CronSpec, timeZone: string): boolean {
  let previous = nextCronOccurrence(spec, timeZone, GAP_SCAN_START);
  let gaps = 0;
  for (const instant of cronOccurrences(spec, timeZone, previous)) {
    if (instant - previous < MINIMUM_GAP_MS) return false;
    previous = instant;
    gaps += 1;
    if (gaps === GAP_SCAN_LENGTH) break;
  }
  return true;
}
