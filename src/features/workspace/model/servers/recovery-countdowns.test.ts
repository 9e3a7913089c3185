/*
 * Runs one sequence of published countdowns through the store, to pin down which entries survive,
 * which are dropped and who is told.
 */
import { expect, test, vi } from 'vitest';
import type { RecoveryStatus } from '#/team-client/links/connection-recovery';
import { createRecoveryCountdowns } from './recovery-countdowns';

test('a server has the latest countdown of its last two phases', () => {
  const countdowns = createRecoveryCountdowns();
  const changed = vi.fn();
  const stop = countdowns.subscribe('studio', changed);
  const publish = (phase: RecoveryStatus['phase'], attempt: number, remainingSeconds: number) =>
    countdowns.publish('studio', { status: { phase, attempt, remainingSeconds }, message: null });
  const secondsOf = (phase: RecoveryStatus['phase'], attempt: number) =>
    countdowns.get('studio', { phase, attempt, remainingSeconds: 0 })?.status.remainingSeconds;

  publish('waiting', 1, 9);
  publish('connecting', 1, 4);
  publish('waiting', 1, 8);
  expect([secondsOf('waiting', 1), secondsOf('connecting', 1)]).toEqual([8, 4]);
  // The second waiting entry was taken out and put back at the end, so connecting is now the older
  // of the two kept, and the new key cooldown:5 pushes it out.
  publish('cooldown', 5, 30);
  expect([secondsOf('waiting', 1), secondsOf('connecting', 1)]).toEqual([8, undefined]);
  expect(countdowns.get('library', { phase: 'waiting', attempt: 1, remainingSeconds: 8 })).toBe(
    undefined,
  );
  stop();
  publish('waiting', 1, 7);
  // Four publishes came before stop(); the fifth reaches nobody.
  expect(changed).toHaveBeenCalledTimes(4);
});
