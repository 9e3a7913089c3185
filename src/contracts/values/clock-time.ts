import { isString } from './value-guards';

const CLOCK_TIME = /^(?:[01]\d|2[0-3]):[0-5]\d$/;

/** A time of day, written HH:MM on a clock of 24 hours. */
export function isClockTime(value: unknown): value is string {
  return isString(value) && CLOCK_TIME.test(value);
}
