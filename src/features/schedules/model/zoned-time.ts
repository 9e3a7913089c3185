import { wallClock } from '#/base/wall-clock';
import { routineInputError } from './routine-input-error';

const HOUR_MS = 60 * 60_000;

/** What a calendar and a clock on the wall show. Months count from 1, weekdays from 0 (Sunday). */
export type ZonedParts = {
  year: number;
  month: number;
  day: number;
  weekday: number;
  hour: number;
  minute: number;
};

export function utcParts(instant: number): ZonedParts {
  const date = new Date(instant);
  return {
    year: date.getUTCFullYear(),
    month: date.getUTCMonth() + 1,
    day: date.getUTCDate(),
    weekday: date.getUTCDay(),
    hour: date.getUTCHours(),
    minute: date.getUTCMinutes(),
  };
}

export function zonedParts(instant: number, timeZone: string): ZonedParts {
  return utcParts(wallClock(instant, timeZone));
}

const offsetAt = (instant: number, timeZone: string) => wallClock(instant, timeZone) - instant;

/**
 * How far the zone's clocks are ahead of UTC all through a local day, given as its midnight in UTC. Null when they
 * may be moved that day.
 */
export function offsetOfDay(midnight: number, timeZone: string): number | null {
  // Far enough apart for every zone, and near enough for a single change.
  const offset = offsetAt(midnight - 18 * HOUR_MS, timeZone);
  return offset === offsetAt(midnight + 42 * HOUR_MS, timeZone) ? offset : null;
}

/**
 * The instants at which the zone's clocks show a local time, given as a time of UTC: mostly one, none
 * where they are put forward over it, two where they are put back.
 */
export function zonedDateTimeCandidates(local: number, timeZone: string): number[] {
  // Far enough apart to see the offsets on both sides of a change, whatever the zone.
  const offsets = [-18 * HOUR_MS, 0, 18 * HOUR_MS].map((distance) =>
    offsetAt(local + distance, timeZone),
  );
  return [...new Set(offsets)]
    .map((offset) => local - offset)
    .filter((instant) => wallClock(instant, timeZone) === local)
    .sort((first, second) => first - second);
}

export function validateTimezone(timeZone: string): void {
  try {
    wallClock(Date.now(), timeZone);
  } catch {
    throw routineInputError('error.backend.routineTimezoneInvalid');
  }
}
