/*
 * Runs the periodic account check on fake timers, with a check that counts its starts and stays
 * open until the test ends it. Time moves only when a test lets it pass, which also lets waiting
 * promises settle.
 */
import * as Effect from 'effect/Effect';
import { beforeEach, expect, test, vi } from 'vitest';
import { createRemoteAccountRefresh, type RemoteAccountRefresh } from './account-refresh';
import { runTeamEffect } from './run-team-effect';

/** Ends the check that runs; with an error, it fails. */
let endCheck: (error?: Error) => void;
let checks: number;
let account: RemoteAccountRefresh<Error>;

const MINUTE = 60_000;
const pass = (minutes: number) => vi.advanceTimersByTimeAsync(minutes * MINUTE);

beforeEach(() => {
  vi.useFakeTimers();
  checks = 0;
  account = createRemoteAccountRefresh(
    Effect.callback<void, Error>((resume) => {
      checks += 1;
      endCheck = (error) => resume(error ? Effect.fail(error) : Effect.void);
    }),
  );
  return () => {
    account.dispose();
    vi.useRealTimers();
  };
});

/**
 * The second activation must change nothing. Passing zero minutes is needed because a check begins
 * a moment after it is asked for.
 */
async function started(): Promise<void> {
  account.setActive(true);
  account.setActive(true);
  await pass(0);
}

test('a check follows every quarter of an hour, while the account is active', async () => {
  await started();
  expect(checks).toBe(1);
  endCheck();
  await pass(14.9);
  expect(checks).toBe(1);
  account.setActive(false);
  await pass(60);
  // Even a forced refresh does nothing while the account is inactive.
  await runTeamEffect(account.refresh(true));
  expect(checks).toBe(1);
  account.setActive(true);
  await pass(0);
  expect(checks).toBe(2);
});

test('a clock that is set back does not hold up the checks', async () => {
  await started();
  endCheck();
  await pass(0);
  // Now the timer fires 5 ms before the check is due by the clock; it has to run all the same.
  vi.setSystemTime(Date.now() - 5);
  await pass(15);
  expect(checks).toBe(2);
  endCheck();
  await pass(0);
  account.setActive(false);
  // The next check now seems a day away, more than the interval allows, so it counts as due.
  vi.setSystemTime(Date.now() - 24 * 60 * MINUTE);
  account.setActive(true);
  await pass(0);
  expect(checks).toBe(3);
});

test('whoever asks during a check gets its outcome, and a failed one is soon repeated', async () => {
  await started();
  const outcomes = Promise.allSettled([
    runTeamEffect(account.refresh()),
    runTeamEffect(account.refresh(true)),
  ]);
  await pass(0);
  const error = new Error('No answer.');
  endCheck(error);
  expect(await outcomes).toEqual([
    { status: 'rejected', reason: error },
    { status: 'rejected', reason: error },
  ]);
  // Not forced, and within the minute before the retry: it succeeds without a check.
  await runTeamEffect(account.refresh());
  expect(checks).toBe(1);
  await pass(1);
  expect(checks).toBe(2);
});

test('what changes during a check is checked right after it', async () => {
  await started();
  // The running check began too early to count, so another follows as soon as it ends, but not
  // beside it.
  account.invalidate();
  await pass(1);
  expect(checks).toBe(1);
  endCheck();
  await pass(0);
  expect(checks).toBe(2);
});

test('nothing is checked any more once it is over', async () => {
  await started();
  account.dispose();
  endCheck();
  account.invalidate();
  account.setActive(false);
  account.setActive(true);
  await runTeamEffect(account.refresh(true));
  await pass(60);
  // The check that was still running at the end must not plan another, so no timer is left.
  expect([checks, vi.getTimerCount()]).toEqual([1, 0]);
});
