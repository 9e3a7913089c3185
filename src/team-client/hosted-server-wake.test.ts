/*
 * Checks when a wake sends a request, when it holds back, and how the status check decides between
 * a kept answer, a new read and a wake. The account service is replaced by functions that count
 * their calls and return prepared responses. Time is a number that the tests move by hand, so
 * limits of many minutes are tested to the millisecond without waiting. Two tests use Effect's
 * test clock instead, because there the request itself takes time. The last table covers the step
 * that a starting server waits for.
 */
import * as Effect from 'effect/Effect';
import * as Fiber from 'effect/Fiber';
import * as TestClock from 'effect/testing/TestClock';
import { describe, expect, test } from 'vitest';
import {
  createHostedServerStatusCheck,
  createHostedServerWake,
  hostedStartStep,
} from './hosted-server-wake';

const MINUTE = 60_000;

const serverIn = (state: string) =>
  Response.json({
    serverId: 'cloud',
    name: 'Cloud',
    size: 'small',
    plan: 'starter',
    interval: 'month',
    currency: 'eur',
    state,
    error: null,
    createdAt: '',
    updatedAt: '',
  });

/**
 * The default code is not the one that marks a server as not hosted, so a plain `failure(404)`
 * stands for another kind of 404.
 */
const failure = (status: number, code = 'any') => Response.json({ error: { code } }, { status });

/** An account service that gives `answer` until it is changed, and a clock that is set by hand. */
function service(answer: () => Response) {
  // Starts well above zero, so that tests can set the clock back by up to 40 minutes.
  const state = { answer, time: 50 * MINUTE, requests: 0 };
  const wake = createHostedServerWake(
    () =>
      Effect.sync(() => {
        state.requests += 1;
        return state.answer();
      }),
    () => state.time,
  );
  return {
    state,
    wake: (fresh = false) => Effect.runPromise(wake('cloud', { fresh })),
    /** Whether a wake at this time sends a request. */
    async asksAt(time: number, fresh = false) {
      const before = state.requests;
      state.time = time;
      await Effect.runPromise(wake('cloud', { fresh }));
      return state.requests > before;
    },
  };
}

describe('a wake', () => {
  test.each([
    ['waking', true],
    ['stopping', true],
    ['stopped', false],
    ['awaiting_payment', false],
    ['a state from later', false],
  ])('answered with "%s" gives %s and blocks nothing', async (state, isAwake) => {
    const { wake, asksAt } = service(() => serverIn(state));
    expect(await wake()).toBe(isAwake);
    // Asked again at the very same time: a block left by the first answer would still hold.
    expect(await asksAt(50 * MINUTE)).toBe(true);
  });

  // An unreadable body counts as no server, and a 500 leaves no mark; only 404 and 402 do.
  test.each([
    ['an answer that is no JSON', () => new Response('<html>')],
    ['a failure of the service', () => failure(500)],
  ])('gives false for %s and blocks nothing', async (_, answer) => {
    const { wake, asksAt } = service(answer);
    expect(await wake()).toBe(false);
    expect(await asksAt(50 * MINUTE)).toBe(true);
  });

  // `fresh` clears the mark of a 402 but not that of a 404, hence the last column.
  test.each([
    ['an unknown server', 404, false],
    ['a server whose plan has ended', 402, true],
  ])('is not repeated for ten minutes for %s', async (_, status, freshAsks) => {
    const { asksAt } = service(() => failure(status));
    expect(await asksAt(50 * MINUTE)).toBe(true);
    expect(await asksAt(60 * MINUTE - 1)).toBe(false);
    // The block ends exactly ten minutes after the request at 50. This request fails as well and
    // sets a new mark at 60, which is what the fresh wake at 61 meets.
    expect(await asksAt(60 * MINUTE)).toBe(true);
    expect(await asksAt(61 * MINUTE, true)).toBe(freshAsks);
  });

  test.each([404, 402])('is sent after the clock was set back behind a %i', async (status) => {
    const { asksAt } = service(() => failure(status));
    await asksAt(50 * MINUTE);
    // The mark from minute 50 now lies ahead of the clock. Its age is unknown, so it must not
    // block; otherwise the server would stay blocked for 50 minutes.
    expect(await asksAt(10 * MINUTE)).toBe(true);
  });

  test('gives up a server that runs for 15 minutes and is not reached', async () => {
    const { state, wake, asksAt } = service(() => serverIn('running'));
    const start = state.time;
    // Wakes at minutes 50 to 64 succeed, the last one 14 minutes after the first. The one at 65
    // reaches the limit of 15 and blocks the server until 75, which is `start` plus 25.
    for (; state.time < start + 15 * MINUTE; state.time += MINUTE) expect(await wake()).toBe(true);
    expect(await wake()).toBe(false);
    expect(await asksAt(start + 25 * MINUTE - 1)).toBe(false);
    // `fresh` removes both the block and the old watch, so the 15 minutes begin again.
    expect(await wake(true)).toBe(true);
  });

  // The last wake is at 63 and the loop leaves the clock at 64. One more minute makes a gap of
  // exactly two, which is already too long; 30 minutes back puts the last wake in the future.
  test.each([
    ['two minutes without a wake', (state: { time: number }) => (state.time += MINUTE)],
    ['a clock that was set back', (state: { time: number }) => (state.time -= 30 * MINUTE)],
  ])('begins to wait anew after %s', async (_, interrupt) => {
    const { state, wake } = service(() => serverIn('running'));
    for (let minute = 0; minute < 14; minute++, state.time += MINUTE) await wake();
    interrupt(state);
    // After the gap these wakes run from 65 to 79. Had the wait still counted from 50, the first
    // of them would fail already.
    for (let minute = 0; minute < 15; minute++, state.time += MINUTE) {
      expect(await wake()).toBe(true);
    }
    expect(await wake()).toBe(false);
  });

  test('begins to wait anew after the server was started again', async () => {
    const { state, wake } = service(() => serverIn('running'));
    for (let minute = 0; minute < 14; minute++, state.time += MINUTE) await wake();
    // The wakes stay a minute apart, so no gap ends the wait here; only the state "starting" does.
    // Without that, the wake at 65 would be 15 minutes after the first and give false.
    state.answer = () => serverIn('starting');
    await wake();
    state.answer = () => serverIn('running');
    state.time += MINUTE;
    expect(await wake()).toBe(true);
  });

  test('is shared, and ends although the one who began it stops waiting', async () => {
    let requests = 0;
    const answers: Response[] = [];
    const wake = createHostedServerWake(() => {
      requests += 1;
      return Effect.sync(() => answers.shift() ?? failure(500)).pipe(Effect.delay('1 second'));
    });
    // Only one good answer is prepared. A second request would get the 500, so the count and the
    // outcome both show the sharing.
    answers.push(serverIn('waking'));
    const outcome = Effect.gen(function* () {
      const first = yield* Effect.forkChild(wake('cloud'));
      // Lets the first wake start and register its run before the second one looks for it.
      yield* Effect.yieldNow;
      const second = yield* Effect.forkChild(wake('cloud', { fresh: true }));
      yield* Effect.yieldNow;
      // Forked, because interrupting waits until the wake has ended, and that needs the clock to
      // move on the next line. Awaited here, it would hang.
      yield* Effect.forkChild(Fiber.interrupt(first));
      yield* TestClock.adjust('1 second');
      return yield* Fiber.join(second);
    });
    expect(await Effect.runPromise(outcome.pipe(Effect.provide(TestClock.layer())))).toBe(true);
    expect(requests).toBe(1);
  });

  test('ends with the time limit of its request', async () => {
    // The request never answers, so its own time limit is what ends the wake; that failure turns
    // into false.
    const wake = createHostedServerWake(() => Effect.never.pipe(Effect.timeout('10 seconds')));
    const outcome = Effect.gen(function* () {
      const waking = yield* Effect.forkChild(wake('cloud'));
      yield* TestClock.adjust('10 seconds');
      return yield* Fiber.join(waking);
    });
    expect(await Effect.runPromise(outcome.pipe(Effect.provide(TestClock.layer())))).toBe(false);
  });
});

describe('the status check', () => {
  const status = (changes: object) =>
    Response.json({
      serverId: 'cloud',
      state: 'running',
      error: null,
      sleeping: false,
      ...changes,
    });

  // `wakes` is what the replaced wake answers, while `state.wakes` counts how often it was called.
  function checkOf(answer: () => Response, wakes = true) {
    const state = { time: 50 * MINUTE, reads: 0, wakes: 0 };
    const check = createHostedServerStatusCheck(
      () =>
        Effect.sync(() => {
          state.reads += 1;
          return answer();
        }),
      () =>
        Effect.sync(() => {
          state.wakes += 1;
          return wakes;
        }),
      () => state.time,
    );
    return {
      state,
      check,
      run: (wake = true) => Effect.runPromise(check.unavailable('cloud', { wake })),
    };
  }

  test.each([
    ['sleeping', () => status({ sleeping: true }), MINUTE],
    ['ended', () => status({ state: 'stopped', error: 'plan_ended' }), MINUTE],
    ['not_hosted', () => failure(404, 'hosted_server_not_found'), 10 * MINUTE],
  ])('keeps "%s" for its time, without a wake', async (result, answer, kept) => {
    const { state, check, run } = checkOf(answer);
    expect(await run()).toBe(result);
    // One millisecond before its time is over the result still comes from memory; at the full time
    // the status is read again.
    state.time += kept - 1;
    expect(await run()).toBe(result);
    expect(state.reads).toBe(1);
    state.time += 1;
    await run();
    expect(state.reads).toBe(2);
    // That read was kept as well, so only forgetting it explains the third one. `wakeForInput`
    // forgets the result too, which leads to the fourth.
    check.forget('cloud');
    await run();
    expect(state).toMatchObject({ reads: 3, wakes: 0 });
    await Effect.runPromise(check.wakeForInput('cloud'));
    await run();
    expect(state).toMatchObject({ reads: 4, wakes: 1 });
  });

  test.each([
    ['a server that should be there', () => status({}), true, 'waking'],
    ['another 404', () => failure(404), true, 'waking'],
    ['a server that does not wake', () => status({}), false, 'offline'],
  ])('wakes %s only if it may', async (_, answer, wakes, result) => {
    const { state, run } = checkOf(answer, wakes);
    // This "offline" must not be kept, or the next check would return it without waking the
    // server.
    expect(await run(false)).toBe('offline');
    expect(state.wakes).toBe(0);
    expect(await run()).toBe(result);
    expect(state.wakes).toBe(1);
  });
});

// An ended plan wins over the state "running", and the provider's limit counts only while the
// server is waking: with "starting" the same error still gives "machine".
test.each([
  ['stopped', 'plan_ended', null],
  ['stopped', null, 'machine'],
  ['deleted', null, null],
  ['running', 'plan_ended', null],
  ['running', null, 'vosel-bot'],
  ['waking', 'provider_limit', 'provider_limit'],
  ['starting', 'provider_limit', 'machine'],
] as const)('a server that is %s with the error %s starts with %s', (state, error, step) => {
  expect(hostedStartStep({ state, error })).toBe(step);
});
