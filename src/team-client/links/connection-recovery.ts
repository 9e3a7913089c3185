import * as Data from 'effect/Data';
import { errorReference } from '#/base/error-reference';
import { sourceText } from '#/source-texts/source-text';
import { type Clock, ClockTimer, systemClock } from '../clock';

export const REMOTE_RETRY_INTERVAL_MS = 2000;
/** So many attempts make a cycle; a longer pause follows it. */
export const REMOTE_RETRY_LIMIT = 5;
export const REMOTE_RETRY_COOLDOWN_MS = 30_000;
/** Delays vary by up to this share, so that phones do not all come back at once. */
const JITTER = 0.2;
const TICK_MS = 1000;
/** A connection that is lost sooner may have been broken by something that breaks the next one too. */
const SHORT_CONNECTION_MS = 10_000;

export type RecoveryStatus = {
  phase: 'connecting' | 'online' | 'waiting' | 'cooldown' | 'suspended';
  /** The attempt that runs or that failed; 0 when none has. */
  attempt: number;
  /** Until the next attempt; while one runs, the wait that follows if it fails. */
  remainingSeconds: number;
};

export class RemoteRecoveryError extends Data.TaggedError('RemoteRecoveryError')<{
  readonly message: string;
  readonly reference?: string | null;
}> {}

export type ConnectionRecovery = {
  /** An inactive machine starts nothing and tells nothing; an attempt that runs goes on. */
  setActive(active: boolean): void;
  /** The connection is lost. */
  offline(error?: Error): void;
  /** Ends a wait at once. */
  networkRestored(): void;
  /** Gives up, until `refresh` or until the machine becomes active again. */
  suspend(error?: Error): void;
  /** Tries at once, also when all seems well. */
  refresh(): void;
  dispose(): void;
};

/** Decides when a connection is tried: at once, after a growing delay, or not at all. */
export function createRemoteConnectionRecovery(
  attempt: () => Promise<unknown>,
  onFailure: (error: Error) => void,
  onStatus: (status: RecoveryStatus) => void = () => {},
  clock: Clock = systemClock,
): ConnectionRecovery {
  const countdown = new ClockTimer(clock);
  let active = false;
  let disposed = false;
  let suspended = false;
  let online = false;
  let onlineSince = 0;
  /** Connections in a row that did not last. */
  let shortConnections = 0;
  /** Attempts of this cycle. A success, a refresh or the last attempt ends it. */
  let count = 0;
  let deadline: number | null = null;
  /** Drawn when an attempt starts, so that its status can tell what follows a failure. */
  let plannedDelay: number | null = null;

  // Of the attempt that runs.
  let running = false;
  /** It began with a working connection, or before the app or the network came back. */
  let retriesAtOnce = false;
  let failed = false;
  /** The machine was inactive meanwhile, so the outcome says nothing. */
  let interrupted = false;
  let refreshRequested = false;

  const mayRun = () => active && !disposed && !suspended;

  function publish(phase: RecoveryStatus['phase'], attempt = 0, remainingMs = 0): void {
    onStatus({ phase, attempt, remainingSeconds: Math.ceil(remainingMs / 1000) });
  }

  function scheduleRetry(onDue: () => void = run): void {
    if (disposed || suspended) return;
    deadline ??= clock.now() + (plannedDelay ?? remoteRetryDelay(count));
    plannedDelay = null;
    if (!active) return;
    const remaining = Math.max(0, deadline - clock.now());
    if (remaining === 0 && !running) {
      deadline = null;
      onDue();
      return;
    }
    // Before the status is told: whoever hears it may dispose of the machine.
    if (remaining > 0 && !countdown.isRunning) {
      countdown.start(Math.min(TICK_MS, remaining), scheduleRetry);
    }
    publish(count >= REMOTE_RETRY_LIMIT ? 'cooldown' : 'waiting', count, remaining);
  }

  async function run(): Promise<void> {
    while (mayRun() && !running) {
      if (!(await runAttempt())) return;
    }
  }

  /** Tells whether another attempt follows at once. */
  async function runAttempt(): Promise<boolean> {
    countdown.stop();
    running = true;
    retriesAtOnce = online;
    failed = false;
    refreshRequested = false;
    interrupted = false;
    count = count >= REMOTE_RETRY_LIMIT ? 1 : count + 1;
    plannedDelay = remoteRetryDelay(count);
    if (!online) publish('connecting', count, plannedDelay);
    try {
      if (mayRun()) await attempt();
    } catch (error) {
      attemptFailed(error);
    }
    running = false;
    return mayRun() && settle();
  }

  function attemptFailed(error: unknown): void {
    const failure = new RemoteRecoveryError({
      message: error instanceof Error ? error.message : sourceText('error.remote.operationFailed'),
      reference: errorReference(error),
    });
    if (failure.message === sourceText('error.remote.appInBackground')) {
      interrupted = true;
      failed = false;
      deadline = null;
      return;
    }
    if (active) {
      online = false;
      if (!disposed) onFailure(failure);
    }
    failed = true;
    if (retriesAtOnce) retryAtOnce();
    scheduleRetry();
  }

  /** A new cycle begins, and its first attempt does not wait. */
  function retryAtOnce(): void {
    count = 0;
    deadline = clock.now();
  }

  /** The next attempt follows at once, unless one connection after the other has not lasted. */
  function retryLost(): void {
    const isShort = clock.now() - onlineSince < SHORT_CONNECTION_MS;
    shortConnections = isShort ? shortConnections + 1 : 0;
    count = Math.min(REMOTE_RETRY_LIMIT, Math.max(0, shortConnections - REMOTE_RETRY_LIMIT));
    deadline = clock.now() + (count === 0 ? 0 : remoteRetryDelay(count));
  }

  function settle(): boolean {
    if (refreshRequested) {
      deadline = null;
      return true;
    }
    if (failed) {
      let isDue = false;
      scheduleRetry(() => {
        isDue = true;
      });
      return isDue;
    }
    if (interrupted) return true;
    if (!online) onlineSince = clock.now();
    online = true;
    count = 0;
    deadline = null;
    publish('online');
    return false;
  }

  return {
    setActive(value) {
      if (disposed || value === active) return;
      active = value;
      countdown.stop();
      if (!active) {
        interrupted ||= running;
        return;
      }
      suspended = false;
      if (running) retriesAtOnce = true;
      else if (deadline === null) run();
      else scheduleRetry();
    },
    offline(error) {
      if (disposed) return;
      online = false;
      if (error) onFailure(error);
      failed = true;
      if (deadline === null && (!running || retriesAtOnce)) {
        if (running) retryAtOnce();
        else retryLost();
      }
      scheduleRetry();
    },
    networkRestored() {
      if (disposed || suspended || online) return;
      if (running) retriesAtOnce = true;
      if (running || deadline === null) return;
      deadline = null;
      count = 0;
      countdown.stop();
      run();
    },
    suspend(error) {
      if (disposed) return;
      online = false;
      failed = false;
      suspended = true;
      deadline = null;
      countdown.stop();
      if (error) onFailure(error);
      publish('suspended');
    },
    refresh() {
      if (disposed) return;
      suspended = false;
      deadline = null;
      count = 0;
      countdown.stop();
      if (running || !active) refreshRequested = true;
      else run();
    },
    dispose() {
      disposed = true;
      countdown.stop();
    },
  };
}

/** After the last attempt of a cycle comes the cooldown. */
function remoteRetryDelay(attempt: number): number {
  const base =
    attempt >= REMOTE_RETRY_LIMIT
      ? REMOTE_RETRY_COOLDOWN_MS
      : REMOTE_RETRY_INTERVAL_MS * 2 ** Math.max(0, attempt - 1);
  return Math.round(base * (1 + JITTER * Math.random()));
}
