import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import { requestFate } from '#/shared/lib/request-fate';
import { RoutineInputError } from './routine-input-error';
import { validateRoutineSchedule } from './routine-schedule';
import { validateTimezone } from './zoned-time';

/**
 * Why a routine could not be saved. The words of a server are not shown, so the phone looks for itself what
 * is wrong with a schedule that was refused.
 */
export function refusalOfSchedule(
  error: unknown,
  schedule: RoutineSchedule | null,
  timezone: string,
): unknown {
  if (requestFate(error) !== 'refused') return error;
  try {
    if (schedule) validateRoutineSchedule(schedule, timezone);
    else validateTimezone(timezone);
    return error;
  } catch (reason) {
    if (!(reason instanceof RoutineInputError)) throw reason;
    // With the answer as its cause, as it tells that nothing was saved.
    return new Error(reason.message, { cause: error instanceof Error ? error.cause : error });
  }
}
