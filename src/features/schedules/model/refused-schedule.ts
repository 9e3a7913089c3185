import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import { requestFate } from '#/shared/lib/request-fate';
import { RoutineInputError } from './routine-input-error';
import { validateRoutineSchedule } from './routine-schedule';
import { validateTimezone } from './zoned-time';

/** What keeps a new schedule from ever running, or null. Without a schedule, only the time zone is looked at. */
export function faultOfSchedule(
  schedule: RoutineSchedule | null,
  timezone: string,
): RoutineInputError | null {
  try {
    if (schedule) validateRoutineSchedule(schedule, timezone);
    else validateTimezone(timezone);
    return null;
  } catch (error) {
    if (error instanceof RoutineInputError) return error;
    throw error;
  }
}

/**
 * Why a routine could not be saved. The words of a server are not shown, so the phone looks for itself what
 * is wrong with a schedule that was refused.
 */
export function refusalOfSchedule(
  error: unknown,
  schedule: RoutineSchedule | null,
  timezone: string,
): unknown {
  const fault = requestFate(error) === 'refused' ? faultOfSchedule(schedule, timezone) : null;
  if (!fault) return error;
  // With the answer as its cause, as it tells that nothing was saved.
  return new Error(fault.message, { cause: error instanceof Error ? error.cause : error });
}
