import * as Effect from 'effect/Effect';
import * as Exit from 'effect/Exit';
import { ClockTimer } from '../clock';

/** From one successful check of the account to the next. */
export const REMOTE_ACCOUNT_CHECK_INTERVAL_MS = 900_000;
const RETRY_MS = 60_000;

/** Checks something of the account now and then, as long as it is active. */
export type RemoteAccountRefresh<Failure> = {
  /** Checks when it is time to, or when forced. All who ask during a check share its outcome. */
  refresh(force?: boolean): Effect.Effect<void, Failure>;
  /** What the last check found is out of date. */
  invalidate(): void;
  setActive(active: boolean): void;
  dispose(): void;
};

export function createRemoteAccountRefresh<Failure>(
  check: Effect.Effect<unknown, Failure>,
  now: () => number = Date.now,
): RemoteAccountRefresh<Failure> {
  const timer = new ClockTimer();
  let active = false;
  let disposed = false;
  let running: Promise<Exit.Exit<void, Failure>> | null = null;
  let dueAt = Number.NEGATIVE_INFINITY;
  /** Rises with every invalidation, so that a check can tell whether it began too early. */
  let generation = 0;

  /** No check is planned further ahead than the interval: one that seems to be shows a changed clock. */
  function untilDue(): number {
    const left = dueAt - now();
    return left > REMOTE_ACCOUNT_CHECK_INTERVAL_MS ? 0 : Math.max(0, left);
  }

  async function run(): Promise<Exit.Exit<void, Failure>> {
    timer.stop();
    const startedIn = generation;
    // Whoever changes several things at once has finished by then.
    await Promise.resolve();
    let outcome: Exit.Exit<void, Failure> = Exit.void;
    if (active && !disposed) {
      outcome = await Effect.runPromiseExit(Effect.asVoid(check));
      if (Exit.isFailure(outcome)) dueAt = now() + RETRY_MS;
      else if (generation === startedIn) dueAt = now() + REMOTE_ACCOUNT_CHECK_INTERVAL_MS;
      else dueAt = Number.NEGATIVE_INFINITY;
    }
    running = null;
    schedule();
    return outcome;
  }

  const refresh = (force = false): Effect.Effect<void, Failure> =>
    Effect.suspend(() => {
      if (disposed) return Effect.void;
      if (running === null) {
        if (!active || (!force && untilDue() > 0)) return Effect.void;
        running = run();
      }
      const outcome = running;
      return Effect.flatten(Effect.promise(() => outcome));
    });

  /** Nobody waits for these checks; one that fails is repeated. */
  const refreshInBackground = (force?: boolean) => void Effect.runPromiseExit(refresh(force));

  function schedule(): void {
    timer.stop();
    if (active && !disposed && running === null) {
      // Forced: by a clock that runs slower than the timer the check would not be due yet, and no
      // other would follow.
      timer.start(untilDue(), () => refreshInBackground(true));
    }
  }

  return {
    refresh,
    invalidate() {
      generation += 1;
      dueAt = Number.NEGATIVE_INFINITY;
      schedule();
    },
    setActive(next) {
      if (disposed || next === active) return;
      active = next;
      if (active) refreshInBackground();
      schedule();
    },
    dispose() {
      disposed = true;
      timer.stop();
    },
  };
}
