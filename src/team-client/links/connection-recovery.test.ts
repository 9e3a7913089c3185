/*
 * Drives the recovery machine with attempts that end when a test says so, on a fake clock that
 * starts at 0. `startRecovery` records the statuses, failures and start times, and `end` settles
 * the latest attempt and gives the statuses told since they were last read. The tests follow the
 * retry delays, lost connections, background and network changes, giving up and disposal. With the
 * random share fixed at 0, the delays are exactly 2, 4, 8 and 16 seconds, then 30.
 */
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { sourceText } from '#/source-texts/source-text';
import { createRemoteConnectionRecovery, type RecoveryStatus } from './connection-recovery';

beforeEach(() => {
  vi.useFakeTimers({ now: 0 });
  // A delay is its base times 1 + 0.2 × random, so 0 leaves the bare base and the times below can
  // be exact.
  vi.spyOn(Math, 'random').mockReturnValue(0);
});

afterEach(() => {
  vi.useRealTimers();
});

type Outcome = { succeed(): void; fail(message?: string): void };

function startRecovery() {
  const statuses: string[] = [];
  const failures: string[] = [];
  const attempts: Outcome[] = [];
  const startedAt: number[] = [];
  const onStatus = vi.fn(({ phase, attempt, remainingSeconds }: RecoveryStatus) => {
    // In one line: phase, attempt and seconds, so `waiting 1 2` means that attempt 1 failed and
    // the next is 2 seconds away.
    statuses.push(`${phase} ${attempt} ${remainingSeconds}`);
  });
  const recovery = createRemoteConnectionRecovery(
    () => {
      startedAt.push(Date.now());
      return new Promise<void>((resolve, reject) => {
        attempts.push({ succeed: resolve, fail: (message = 'No.') => reject(new Error(message)) });
      });
    },
    ({ message }) => failures.push(message),
    onStatus,
  );

  /** Ends the running attempt, and gives what was told since the last call. */
  async function end(outcome: keyof Outcome, message?: string): Promise<string[]> {
    attempts.at(-1)?.[outcome](message);
    // Moves no time, but lets the promise callbacks run, so that the machine has taken in the
    // outcome before the statuses are read.
    await pass(0);
    return told();
  }
  // Empties the list as well, so each call gives only what is new.
  const told = () => statuses.splice(0);
  return { recovery, onStatus, failures, attempts, startedAt, end, told };
}

const pass = (ms: number) => vi.advanceTimersByTimeAsync(ms);

test('failed attempts follow at growing distances, then after a pause, and never end', async () => {
  const { recovery, startedAt, end, told } = startRecovery();
  expect(told()).toEqual([]);
  recovery.setActive(true);
  expect(told()).toEqual(['connecting 1 2']);
  // One failure is told twice, by the failed attempt and again when it settles; the set leaves the
  // repetition out of the comparison.
  expect(new Set(await end('fail'))).toEqual(new Set(['waiting 1 2']));
  await pass(1999);
  expect(told()).toEqual(['waiting 1 1']);
  await pass(1);
  expect(told()).toEqual(['connecting 2 4']);
  for (const ms of [4000, 8000, 16_000]) {
    await end('fail');
    await pass(ms);
  }
  expect(new Set(await end('fail'))).toContain('cooldown 5 30');
  await pass(30_000);
  // The gaps are 2, 4, 8, 16 and 30 seconds. The sixth start is attempt 1 of a new cycle.
  expect(startedAt).toEqual([0, 2000, 6000, 14_000, 30_000, 60_000]);
  expect(told().at(-1)).toBe('connecting 1 2');
});

test('a lost connection is tried again at once, also when it is lost while it is checked', async () => {
  const { recovery, attempts, failures, end, told } = startRecovery();
  recovery.setActive(true);
  expect(await end('succeed')).toEqual(['connecting 1 2', 'online 0 0']);
  // The loss comes while nothing runs and is the first short connection, so its deadline is now
  // and an attempt starts within the call.
  recovery.offline(new Error('Gone.'));
  expect(told()).toEqual(['connecting 1 2']);
  expect(await end('succeed')).toEqual(['online 0 0']);

  // A check of a connection that seems well is silent until it fails.
  recovery.refresh();
  expect(told()).toEqual([]);
  recovery.offline(new Error('Gone again.'));
  expect(attempts).toHaveLength(3);
  // The check succeeded, but the loss reported during it outweighs that, and another attempt
  // follows at once.
  expect((await end('succeed')).at(-1)).toBe('connecting 1 2');
  expect(failures).toEqual(['Gone.', 'Gone again.']);
});

test('a host that breaks every connection at once is not connected to without a pause', async () => {
  const { recovery, attempts, end, told } = startRecovery();
  recovery.setActive(true);
  const lose = async (afterMs = 0) => {
    await end('succeed');
    await pass(afterMs);
    told();
    recovery.offline(new Error('Malformed event.'));
    return told();
  };
  // Up to five short connections in a row leave the count at 0, which means no delay.
  for (let lost = 1; lost <= 5; lost++) expect(await lose()).toEqual(['connecting 1 2']);
  // The sixth gives count 6 - 5 = 1 and so 2 seconds; the seventh, below, gives 2 and so 4
  // seconds.
  expect(await lose()).toEqual(['waiting 1 2']);
  await pass(2000);
  expect(await lose()).toEqual(['waiting 2 4']);
  await pass(4000);
  // The first attempt, five at once after a loss, and two after a wait.
  expect(attempts).toHaveLength(8);
  // A connection of exactly 10,000 ms no longer counts as short, so the row starts again from 0.
  expect(await lose(10_000)).toEqual(['connecting 1 2']);
  expect(await lose()).toEqual(['connecting 1 2']);
});

test('a loss during the first attempt counts against it, even if it succeeds later', async () => {
  const { recovery, attempts, end } = startRecovery();
  recovery.setActive(true);
  // No connection stood when this attempt began, so the loss does not earn an immediate retry: the
  // planned 2 seconds apply, and the success at the end does not cancel them.
  recovery.offline(new Error('Gone.'));
  await end('succeed');
  expect(attempts).toHaveLength(1);
  await pass(2000);
  expect(attempts).toHaveLength(2);
});

test('an attempt that the background cut off is no failure, and follows on return', async () => {
  const { recovery, attempts, failures, end, told } = startRecovery();
  recovery.setActive(true);
  told();
  recovery.setActive(false);
  // The failure is known by its text. It reaches neither `onFailure` nor the statuses and sets no
  // deadline, so the return starts an attempt at once.
  expect(await end('fail', sourceText('error.remote.appInBackground'))).toEqual([]);
  expect(failures).toEqual([]);
  await pass(60_000);
  expect(attempts).toHaveLength(1);
  recovery.setActive(true);
  expect(attempts).toHaveLength(2);

  // Gone and back before the attempt has ended: what it finds may be out of date.
  recovery.setActive(false);
  recovery.setActive(true);
  await end('succeed');
  // The attempt was marked as interrupted when the app left, so even its success leads to another
  // one.
  expect(attempts).toHaveLength(3);
});

test('a wait goes on in the background by the clock, not by a timer', async () => {
  const { recovery, attempts, end, told } = startRecovery();
  recovery.setActive(true);
  await end('fail');
  recovery.setActive(false);
  // The countdown is stopped, while the deadline at 2000 stays.
  expect(vi.getTimerCount()).toBe(0);
  await pass(500);
  told();
  recovery.setActive(true);
  // 1500 ms are left, and seconds are rounded up.
  expect(told()).toEqual(['waiting 1 2']);
  recovery.setActive(false);
  await pass(10_000);
  recovery.setActive(true);
  // The deadline has passed meanwhile, so the return starts the attempt without a wait.
  expect(attempts).toHaveLength(2);
});

test('a restored network ends a pause, but disturbs nothing that works', async () => {
  const { recovery, attempts, end, told } = startRecovery();
  recovery.setActive(true);
  for (const ms of [2000, 4000]) {
    await end('fail');
    await pass(ms);
  }
  await end('fail');
  recovery.networkRestored();
  // The third attempt had failed with 8 seconds to go. The restored network drops that wait and
  // begins a new cycle.
  expect(told().at(-1)).toBe('connecting 1 2');
  recovery.networkRestored();
  await end('succeed');
  recovery.networkRestored();
  // The second call came while an attempt ran and the third while online; neither started
  // anything.
  expect(attempts).toHaveLength(4);
});

test.each<[string, (recovery: ReturnType<typeof createRemoteConnectionRecovery>) => void]>([
  ['the network', (recovery) => recovery.networkRestored()],
  [
    'the app',
    (recovery) => {
      recovery.setActive(false);
      recovery.setActive(true);
    },
  ],
])('an attempt that began before %s came back does not delay the next', async (_, comeBack) => {
  const { recovery, attempts, end, told } = startRecovery();
  recovery.setActive(true);
  for (const ms of [2000, 4000, 8000, 16_000]) {
    await end('fail');
    await pass(ms);
  }
  comeBack(recovery);
  // This was the fifth attempt, whose failure would normally bring the 30 second cooldown.
  expect((await end('fail', 'No network.')).at(-1)).toBe('connecting 1 2');
  expect(attempts).toHaveLength(6);
  await end('fail', 'No host.');
  await pass(1999);
  expect(attempts).toHaveLength(6);
  // The immediate retry is granted once: the attempt after the return fails into the ordinary 2
  // second wait.
  expect(told().at(-1)).toBe('waiting 1 1');
});

test('the fifth attempt ends a cycle, also when the background cut it off', async () => {
  const { recovery, end } = startRecovery();
  recovery.setActive(true);
  for (const ms of [2000, 4000, 8000, 16_000]) {
    await end('fail');
    await pass(ms);
  }
  recovery.setActive(false);
  recovery.setActive(true);
  // The interrupted fifth attempt is followed at once, and as the cycle is full, the count goes
  // back to 1 instead of on to 6.
  expect((await end('succeed')).at(-1)).toBe('connecting 1 2');
});

test('what was given up stays so until it is asked for again', async () => {
  const { recovery, attempts, end, told } = startRecovery();
  recovery.setActive(true);
  told();
  recovery.suspend(new Error('Update the app.'));
  recovery.networkRestored();
  // The attempt goes on after `suspend`, but its success is not told and does not bring the
  // machine back online.
  expect(await end('succeed')).toEqual(['suspended 0 0']);
  await pass(60_000);
  expect(attempts).toHaveLength(1);

  recovery.refresh();
  // The first call starts an attempt; this one finds it running and only notes the wish.
  recovery.refresh();
  expect(attempts).toHaveLength(2);
  // Asked while an attempt ran: another one follows, whatever came of it.
  await end('succeed');
  expect(attempts).toHaveLength(3);
});

test('nothing is left after the end, also when the end comes with a status', async () => {
  const { recovery, onStatus, attempts, failures, end } = startRecovery();
  recovery.setActive(true);
  onStatus.mockImplementation(() => recovery.dispose());
  await end('fail');
  // The timer is started before the status is told. In the other order, a `dispose` from within
  // the status would be followed by a new timer.
  expect(vi.getTimerCount()).toBe(0);
  onStatus.mockClear();
  recovery.offline(new Error('Late.'));
  recovery.refresh();
  expect(attempts).toHaveLength(1);
  // The failure was passed on before the status that led to the disposal; the late loss is no
  // longer heard.
  expect(failures).toEqual(['No.']);
  expect(onStatus).not.toHaveBeenCalled();
});

test('a clock that is set back does not hold up the next attempt', async () => {
  const { recovery, attempts, end } = startRecovery();
  recovery.setActive(true);
  await end('fail');
  // Back by an hour during a wait of 2 seconds, which must not grow by that hour.
  vi.setSystemTime(-3_600_000);
  await pass(4000);
  expect(attempts).toHaveLength(2);
});
