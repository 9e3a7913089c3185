/*
 * Defines the English texts for failures in the browser view, MCP sign-in, the message queue and
 * above all the schedules of routines. The routine texts follow the ways a schedule can be wrong:
 * malformed, too frequent, already past or never due. Five entries are not sentences but names of
 * cron fields, meant to be put into the {field} slot of other entries. Each key starts with the
 * prefix given as the first argument, and a new key should do the same.
 */
import { defineMessages } from '../translate';

/**
 * The cronField names are lower case because they land in mid-sentence: with "hour",
 * routineCronStepInvalid reads "The cron hour step is invalid." They match, in the same order, the
 * five parts that routineCronFields lists, so a change to one wording needs the same change in the
 * other. The smallest allowed gap is not written here but arrives as {minutes}, which lets the
 * limit change without touching the texts; a value of 15 gives "Leave at least 15 minutes between
 * two runs." The surrounding noun is a fixed plural. A schedule that never occurs and a single
 * time already past have separate texts, since only the latter is cured by simply picking a later
 * time.
 */
export const messages = defineMessages('error.backend', {
  'error.backend.browserViewFailed': 'The browser view stopped. Open it again.',
  'error.backend.mcpSignInOnHost':
    'Sign in to this MCP server on the computer where the agents run.',
  'error.backend.mcpSignInRequired': 'This MCP server needs you to sign in first.',
  'error.backend.mcpSignInTimedOut':
    'The sign-in to this MCP server took too long. Start it again.',
  'error.backend.queuedMessageUnavailable':
    'This message has left the queue, so it can no longer be changed.',
  'error.backend.routineAnchorInvalid':
    'The start time of this routine is not valid. Choose another one.',
  'error.backend.routineCronFields':
    'A custom schedule needs five parts: minute, hour, day, month and weekday.',
  'error.backend.routineCronStepInvalid': 'The cron {field} step is invalid.',
  'error.backend.routineCronRangeInvalid': 'The cron {field} range is invalid.',
  'error.backend.cronField.minute': 'minute',
  'error.backend.cronField.hour': 'hour',
  'error.backend.cronField.day': 'day',
  'error.backend.cronField.month': 'month',
  'error.backend.cronField.weekday': 'weekday',
  'error.backend.routineCronTooOften':
    'This schedule runs too often. Leave at least {minutes} minutes between two runs.',
  'error.backend.routineCronValueInvalid':
    'The "{field}" part of the schedule is not valid. Correct it, then save again.',
  'error.backend.routineIntervalTooShort':
    'This routine repeats too soon. Choose {minutes} minutes or more.',
  'error.backend.routineIntervalTooShortFixed':
    'Two runs of this routine are too close together. Leave at least {minutes} minutes between them.',
  'error.backend.routineNoOccurrence': 'This schedule never comes up. Choose another date or time.',
  'error.backend.routineOncePassed': 'This time has already passed. Choose a later one.',
  'error.backend.routineScheduleInvalid':
    'This schedule is not complete. Check the days and times, then save again.',
  'error.backend.routineTimezoneInvalid': 'This time zone is not known here. Choose another one.',
});
