/*
 * Puts refused and failed requests through refusalOfSchedule and checks the message that comes
 * out. A 400 sends it to look for the fault in the schedule and the zone itself; the 500 row has
 * the same bad zone, yet must keep the server's words, since that answer is no refusal.
 */
import { expect, test } from 'vitest';
import type { RoutineSchedule } from '#/contracts/automation/routine-schedule';
import { requestFate } from '#/shared/lib/request-fate';
import { sourceText } from '#/source-texts/source-text';
import { TransportError } from '#/team-client/links/transport-error';
import { refusalOfSchedule } from './refused-schedule';

const answer = (status: number) =>
  new Error('The server could not do this.', {
    cause: new TransportError('http', 'No.', { status }),
  });
const daily: RoutineSchedule = { kind: 'daily', time: '09:00' };
const cron = (expression: string): RoutineSchedule => ({ kind: 'custom', expression });
const unknownZone = sourceText('error.backend.routineTimezoneInvalid');

test.each([
  ['a city is no time zone', 400, daily, 'Berlin', unknownZone],
  ['nor is it one for a webhook', 400, null, 'Berlin', unknownZone],
  [
    'words are no cron expression',
    400,
    cron('on fridays'),
    'Europe/Berlin',
    sourceText('error.backend.routineCronFields'),
  ],
  ['something else was wrong', 400, daily, 'Europe/Berlin', 'The server could not do this.'],
  ['the server has failed', 500, daily, 'Berlin', 'The server could not do this.'],
])('%s', (_, status, schedule, timezone, message) => {
  const error = answer(status);
  const reason = refusalOfSchedule(error, schedule, timezone);
  expect(reason).toMatchObject({ message });
  // The rewritten error takes over the TransportError as its cause, so rewording a refusal must
  // not change what requestFate reads from it.
  expect(requestFate(reason), 'what became of the request').toBe(requestFate(error));
});
