import { type Clock, ClockTimer, systemClock } from '../clock';
import { type BackgroundHold, createBackgroundHold } from './background-hold';
import type { RequestLane } from './link-types';

/** A background request that has waited this long is treated as a visible one. */
export const BACKGROUND_PROMOTION_MS = 5000;
const HEAVY_LIMIT = 2;
const BACKGROUND_HEAVY_LIMIT = 1;
const RANKS: Record<RequestLane, number> = { interactive: 0, visible: 1, background: 2 };

/** What the work is told when its turn has come. */
export type Turn = { lane: RequestLane; waitedMs: number };

export type ScheduledRequest<Result> = {
  lane: RequestLane;
  heavy: boolean;
  /** A link carries one file at a time. */
  hasFile?: boolean;
  /** How long it may wait while the host can't be reached: for ever when absent. */
  patienceMs?: number | undefined;
  /** Requests with equal keys share one run, unless `separateRunning` was called in between. */
  shareKey: string | null;
  signal?: AbortSignal | undefined;
  run(turn: Turn): Promise<Result>;
};

export type RequestScheduler<Result> = {
  schedule(request: ScheduledRequest<Result>): Promise<Result>;
  /** Work that already runs is not touched. */
  setOpen(open: boolean): void;
  holdBackgroundUntilVisibleSettles(): void;
  /** Something has changed that running work may have missed: no later request shares its result. */
  separateRunning(): void;
  rejectWaiting(error: unknown): void;
  stats(): { waiting: number; running: number; heavyRunning: number; held: boolean };
  /** Nothing starts any more. Whoever waits goes on waiting: reject them first. */
  dispose(): void;
};

type Options = {
  clock?: Clock;
  /** Whether failed work is put back, to run again. */
  requeue?(error: unknown): boolean;
  abortError?(): unknown;
  /** For what has waited too long. */
  offlineError?(): unknown;
};

type Caller<Result> = {
  signal: AbortSignal | undefined;
  onAbort(): void;
  resolve(result: Result): void;
  reject(error: unknown): void;
};

type Entry<Result> = Readonly<Omit<ScheduledRequest<Result>, 'lane' | 'signal'>> & {
  readonly seq: number;
  lane: RequestLane;
  readonly enqueuedAt: number;
  readonly callers: Set<Caller<Result>>;
};

/** Decides when each request of one host may run. */
export function createRequestScheduler<Result>({
  clock = systemClock,
  requeue = () => false,
  abortError = () => new Error('The request was aborted.'),
  offlineError = () => new Error('The host is offline.'),
}: Options = {}): RequestScheduler<Result> {
  const waiting = new Set<Entry<Result>>();
  const running = new Set<Entry<Result>>();
  const shared = new Map<string, Entry<Result>>();
  const due = new ClockTimer(clock);
  const hold: BackgroundHold = createBackgroundHold(clock, {
    hasVisibleWork: () => [...waiting, ...running].some(({ lane }) => lane !== 'background'),
    pump: () => pump(),
  });
  /** Since when nothing can start; null while requests can. */
  let closedAt: number | null = clock.now();
  let disposed = false;
  let lastSeq = 0;

  const heavyRunning = (lane?: RequestLane) =>
    [...running].filter((entry) => entry.heavy && (lane === undefined || entry.lane === lane))
      .length;

  function canStart(entry: Entry<Result>): boolean {
    if (entry.lane === 'background' && hold.isHeld()) return false;
    if (entry.hasFile && [...running].some(({ hasFile }) => hasFile)) return false;
    if (!entry.heavy) return true;
    if (heavyRunning() >= HEAVY_LIMIT) return false;
    if (entry.lane !== 'background') return true;
    const isOtherWaiting = [...waiting].some(({ heavy, lane }) => heavy && lane !== 'background');
    return !isOtherWaiting && heavyRunning('background') < BACKGROUND_HEAVY_LIMIT;
  }

  function startReady(): void {
    for (const entry of [...waiting].sort(inOrder)) {
      // Work that starts may close the scheduler or change what waits.
      if (closedAt === null && !disposed && waiting.has(entry) && canStart(entry)) start(entry);
    }
  }

  async function start(entry: Entry<Result>): Promise<void> {
    waiting.delete(entry);
    running.add(entry);
    if (entry.lane !== 'background') hold.visibleWorkStarted();
    const turn = { lane: entry.lane, waitedMs: Math.max(0, clock.now() - entry.enqueuedAt) };
    try {
      const result = await entry.run(turn);
      finish(entry, (caller) => caller.resolve(result));
    } catch (error) {
      if (!putBack(entry, error)) finish(entry, (caller) => caller.reject(error));
    }
    pump();
  }

  function putBack(entry: Entry<Result>, error: unknown): boolean {
    if (disposed || !requeue(error)) return false;
    // A signal that fired while the work ran does not fire again.
    for (const caller of entry.callers) if (caller.signal?.aborted) abandon(entry, caller);
    if (entry.callers.size === 0) return false;
    running.delete(entry);
    waiting.add(entry);
    share(entry);
    return true;
  }

  function finish(entry: Entry<Result>, settle: (caller: Caller<Result>) => void): void {
    waiting.delete(entry);
    running.delete(entry);
    unshare(entry);
    for (const caller of entry.callers) {
      caller.signal?.removeEventListener('abort', caller.onAbort);
      settle(caller);
    }
  }

  function share(entry: Entry<Result>): void {
    const { shareKey } = entry;
    if (shareKey !== null && !shared.has(shareKey)) shared.set(shareKey, entry);
  }

  function unshare(entry: Entry<Result>): void {
    const { shareKey } = entry;
    if (shareKey !== null && shared.get(shareKey) === entry) shared.delete(shareKey);
  }

  function abandon(entry: Entry<Result>, caller: Caller<Result>): void {
    entry.callers.delete(caller);
    caller.signal?.removeEventListener('abort', caller.onAbort);
    caller.reject(abortError());
  }

  function join(entry: Entry<Result>, signal: AbortSignal | undefined): Promise<Result> {
    return new Promise((resolve, reject) => {
      const caller: Caller<Result> = {
        signal,
        resolve,
        reject,
        onAbort() {
          if (!waiting.has(entry)) return;
          abandon(entry, caller);
          if (entry.callers.size > 0) return;
          finish(entry, () => {});
          pump();
        },
      };
      signal?.addEventListener('abort', caller.onAbort);
      entry.callers.add(caller);
    });
  }

  const promotionAt = ({ lane, enqueuedAt }: Entry<Result>) =>
    lane === 'background' ? enqueuedAt + BACKGROUND_PROMOTION_MS : Number.POSITIVE_INFINITY;

  const endAt = ({ enqueuedAt, patienceMs }: Entry<Result>) =>
    closedAt === null || patienceMs === undefined
      ? Number.POSITIVE_INFINITY
      : Math.max(enqueuedAt, closedAt) + patienceMs;

  /** After every change. */
  function pump(): void {
    if (disposed) return;
    const now = clock.now();
    for (const entry of [...waiting]) {
      if (promotionAt(entry) <= now) entry.lane = 'visible';
      if (endAt(entry) <= now) finish(entry, (caller) => caller.reject(offlineError()));
    }
    startReady();
    if (closedAt === null && hold.review()) startReady();
    planNext();
  }

  function planNext(): void {
    due.stop();
    const dueAt = Math.min(...[...waiting].flatMap((entry) => [promotionAt(entry), endAt(entry)]));
    if (disposed || dueAt === Number.POSITIVE_INFINITY) return;
    due.start(Math.max(0, dueAt - clock.now()), pump);
  }

  return {
    schedule({ signal, shareKey, ...request }) {
      if (signal?.aborted) return Promise.reject(abortError());
      let entry = shareKey === null ? undefined : shared.get(shareKey);
      if (entry === undefined) {
        lastSeq += 1;
        entry = {
          ...request,
          shareKey,
          seq: lastSeq,
          enqueuedAt: clock.now(),
          callers: new Set(),
        };
        waiting.add(entry);
        share(entry);
      } else if (waiting.has(entry) && RANKS[request.lane] < RANKS[entry.lane]) {
        entry.lane = request.lane;
      }
      const result = join(entry, signal);
      pump();
      return result;
    },
    setOpen(open) {
      if (open === (closedAt === null)) return;
      // The phone may have stopped the timer that ends what has waited too long.
      if (open) pump();
      closedAt = open ? null : clock.now();
      pump();
    },
    holdBackgroundUntilVisibleSettles() {
      if (disposed) return;
      hold.begin();
      pump();
    },
    separateRunning() {
      for (const entry of running) unshare(entry);
    },
    rejectWaiting(error) {
      for (const entry of [...waiting]) finish(entry, (caller) => caller.reject(error));
      pump();
    },
    stats: () => ({
      waiting: waiting.size,
      running: running.size,
      heavyRunning: heavyRunning(),
      held: hold.isHeld(),
    }),
    dispose() {
      disposed = true;
      due.stop();
      hold.end();
    },
  };
}

type Place = Pick<Entry<unknown>, 'lane' | 'seq' | 'enqueuedAt'>;

/** Lane by lane; the first come first, but of the background lane the last come. */
function inOrder(one: Place, other: Place): number {
  if (one.lane !== other.lane) return RANKS[one.lane] - RANKS[other.lane];
  if (one.lane === 'background') return other.seq - one.seq;
  return one.enqueuedAt - other.enqueuedAt || one.seq - other.seq;
}
