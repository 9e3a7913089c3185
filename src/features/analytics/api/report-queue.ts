/*
 * Stores failure reports and sends them one by one, so that an undelivered report can outlive a
 * restart. A recorded report is written first; then one loop takes the first of the list, sends
 * it, and removes it or puts it last and sets a timer for the next run. Loading, writing and
 * sending happen under one lock. A change of consent and a close set their flags and abort the
 * delivery without waiting for that lock, so running steps check the flags again after each wait.
 * Until the first configure(), reports stay in memory.
 */
import * as Effect from 'effect/Effect';
import * as Semaphore from 'effect/Semaphore';
import { random as secureRandom } from '#/platform/random';
import {
  isReportProfileId,
  type Report,
  type ReportName,
  type ReportProperties,
  safeReport,
} from '../model/failure-report';
import type { FailureReports, ReportRecorder } from '../model/mobile-analytics';
import { ReportList, type ReportStorage } from './report-list';
import { TelemetryFailure, telemetryIO } from './telemetry-io';

/** Whether the report was delivered. */
export type ReportTransport = (
  report: Report,
  signal: AbortSignal,
) => Effect.Effect<boolean, TelemetryFailure>;

/** What a surface stamps on each of its reports. */
export type ReportContext = Pick<
  Report,
  'surface' | 'app_version' | 'platform' | 'event_schema_version'
>;

const DELIVERY_LIMIT_MS = 10_000;
const FIRST_RETRY_MS = 1000;
const LONGEST_RETRY_MS = 300_000;
/**
 * 1000 * 2 ** 9 is 512,000, already above the longest delay, so further doublings would change
 * nothing.
 */
const MAX_DOUBLINGS = 9;

/**
 * Keeps failure reports until they are delivered, one after another. A change of consent or profile
 * starts a new generation: work of an earlier one writes, sends and schedules nothing more.
 */
export class ReportQueue implements FailureReports {
  private readonly lock = Semaphore.makeUnsafe(1);
  private readonly list: ReportList;
  private enabled = false;
  private configured = false;
  private sending = false;
  private closing = false;
  private closed = false;
  private generation = 0;
  private attempt = 0;
  /**
   * Undefined means that no retry is due; record() relies on this.
   */
  private retry: ReturnType<typeof setTimeout> | undefined;
  private delivery: AbortController | undefined;

  constructor(
    private readonly storage: ReportStorage,
    private readonly transport: ReportTransport,
    private readonly context: ReportContext,
    private readonly now: () => number = Date.now,
    private readonly random: () => number = Math.random,
    private readonly makeId: () => string = secureRandom.uuid,
  ) {
    this.list = new ReportList(storage, context.surface, now);
  }

  configure(enabled: boolean, profileId: string | null): Effect.Effect<void> {
    return Effect.suspend(() => {
      // An invalid profile counts as no consent. null has to pass this check, or the call would
      // repeat itself without end.
      if (!isReportProfileId(profileId)) return this.configure(false, null);
      const previous = this.list.profileId;
      const isFirst = !this.configured;
      // The same answer given again must not abort a delivery under way or reset the retry delay.
      if (this.closed || (!isFirst && this.enabled === enabled && previous === profileId)) {
        return Effect.void;
      }
      this.configured = true;
      this.enabled = enabled;
      this.list.profileId = profileId;
      // This and the steps up to startOver don't wait for the lock, so work that holds it sees the
      // change at its next check.
      const generation = ++this.generation;
      this.delivery?.abort();
      this.cancelRetry();
      this.attempt = 0;
      if (!enabled || (!isFirst && previous !== profileId)) this.list.disownStored();

      const startOver = telemetryIO(async () => {
        // A later configure() brings its own cleanup, so this one leaves the list alone.
        if (this.generation !== generation) return;
        // Reports from before the first answer may stay when they turn out to be anonymous.
        if (!isFirst || !enabled || profileId !== null) this.list.forget();
        await this.list.clearDisowned();
      });
      return this.locked(startOver).pipe(Effect.ignore, Effect.andThen(this.flush()));
    });
  }

  record(name: ReportName, properties: ReportProperties, at?: number): Effect.Effect<void> {
    return Effect.suspend(() => {
      if ((this.configured && !this.enabled) || this.closing) return Effect.void;
      const report = safeReport({
        ...this.context,
        id: this.makeId(),
        timestamp: new Date(at ?? this.now()).toISOString(),
        profileId: this.list.profileId,
        name,
        properties,
      });
      if (report === null) return Effect.void;
      // Without an answer about the consent nothing is written; configure() decides what becomes
      // of the report.
      if (!this.configured) {
        this.list.add(report);
        return Effect.void;
      }
      const { generation } = this;
      const keep = telemetryIO(async () => {
        // A record begun before close() may still be stored while closing, but not once closed is
        // set.
        if (this.generation !== generation || this.closed) return;
        this.list.add(report);
        await this.list.load();
        // The generation can change during the load, even though the lock is held, and the list
        // then belongs to the new one.
        if (this.generation === generation) await this.list.persist();
      });
      return this.locked(keep).pipe(
        Effect.ignore,
        // While a retry is due, the report waits for it.
        Effect.andThen(() => (this.retry === undefined ? this.flush() : Effect.void)),
      );
    });
  }

  scope(): ReportRecorder {
    const { generation } = this;
    return {
      record: (name, properties) =>
        Effect.suspend(() =>
          this.generation === generation ? this.record(name, properties) : Effect.void,
        ),
    };
  }

  flush(): Effect.Effect<void> {
    return Effect.suspend(() => {
      const { generation } = this;
      // One loop is enough: it goes on until the list is empty, so a second call has nothing to
      // add.
      if (this.sending || !this.mayGoOn(generation)) return Effect.void;
      this.sending = true;
      // Needed even when the timer has just fired: while retry is set, record() starts no
      // delivery.
      this.cancelRetry();
      return this.sendAll(generation).pipe(
        Effect.catch(() => Effect.sync(() => this.scheduleRetry(generation))),
        Effect.ensuring(
          Effect.sync(() => {
            this.delivery = undefined;
            // Must come before the flush() below, which would otherwise return at once. That call
            // serves a new generation, whose own flush() may have come while this loop was still
            // sending.
            this.sending = false;
          }),
        ),
        Effect.andThen(() => (this.generation === generation ? Effect.void : this.flush())),
      );
    });
  }

  close(): Effect.Effect<void> {
    return Effect.suspend(() => {
      this.closing = true;
      // The consent was never given, so what is in memory is dropped and not stored.
      if (!this.configured) {
        this.list.forget();
        this.closed = true;
        return Effect.void;
      }
      this.delivery?.abort();
      this.cancelRetry();
      const store = telemetryIO(async () => {
        await this.list.load();
        await this.list.persist();
      });
      return this.locked(store).pipe(
        Effect.ignore,
        Effect.ensuring(
          Effect.sync(() => {
            this.closed = true;
          }),
        ),
      );
    });
  }

  private mayGoOn(generation: number): boolean {
    return this.enabled && !this.closing && this.generation === generation;
  }

  private sendAll(generation: number): Effect.Effect<void, TelemetryFailure> {
    return Effect.gen({ self: this }, function* () {
      let hasMore = true;
      // Takes the lock anew for each report, so that a record or a close can get its turn in
      // between.
      while (hasMore) hasMore = yield* this.locked(this.sendNext(generation));
    });
  }

  /** Gives true when the next report may follow. */
  private sendNext(generation: number): Effect.Effect<boolean, TelemetryFailure> {
    return Effect.gen({ self: this }, function* () {
      const { list } = this;
      if (!this.mayGoOn(generation)) return false;
      // Brings in what another queue on the same storage has kept since the last step.
      yield* telemetryIO(async () => {
        await list.load();
        await list.persist();
      });
      const report = list.first();
      if (report === undefined || !this.mayGoOn(generation)) return false;
      const isDelivered = yield* this.deliver(report);
      // A change during the delivery makes the answer void. After close() the report is still in
      // the list, which close() then stores.
      if (!this.mayGoOn(generation)) return false;
      list.remove(report.id);
      // The others come first the next time: one that keeps failing holds none of them back.
      if (!isDelivered) list.append(report);
      yield* telemetryIO(() => list.persist());
      // Ends the loop in sendAll() and makes flush() schedule the retry.
      if (!isDelivered) return yield* new TelemetryFailure();
      this.attempt = 0;
      return true;
    });
  }

  private deliver(report: Report): Effect.Effect<boolean> {
    return Effect.suspend(() => {
      const delivery = new AbortController();
      this.delivery = delivery;
      // A timeout and an error both become false. The abort at the end is what stops a request
      // that ran out of time, since telemetryIO() passes no signal to its task.
      return this.transport(report, delivery.signal).pipe(
        Effect.timeoutOrElse({ duration: DELIVERY_LIMIT_MS, orElse: () => Effect.succeed(false) }),
        Effect.orElseSucceed(() => false),
        Effect.ensuring(Effect.sync(() => delivery.abort())),
      );
    });
  }

  /** One step at a time, and none while another holder of the storage is at work. */
  private locked<Value>(
    section: Effect.Effect<Value, TelemetryFailure>,
  ): Effect.Effect<Value, TelemetryFailure> {
    const { storage } = this;
    // The queue's own lock is taken first, then the storage. There is one permit, so a section
    // that calls locked() again would wait forever. If acquire fails, the section doesn't run; a
    // failing release leaves its result as it is.
    return this.lock.withPermit(
      storage.acquire === undefined
        ? section
        : Effect.acquireUseRelease(
            telemetryIO(async () => storage.acquire?.()),
            () => section,
            (release) => Effect.ignore(telemetryIO(async () => release?.())),
          ),
    );
  }

  private scheduleRetry(generation: number): void {
    if (!this.mayGoOn(generation)) return;
    // Attempts 0, 1 and 8 give 1000, 2000 and 256,000 ms; from attempt 9 on it is 300,000. The
    // random factor then takes off up to a quarter, so that phones don't all retry at the same
    // moment.
    const delay = Math.min(
      FIRST_RETRY_MS * 2 ** Math.min(this.attempt, MAX_DOUBLINGS),
      LONGEST_RETRY_MS,
    );
    this.attempt++;
    this.retry = setTimeout(
      () => Effect.runFork(this.flush()),
      delay * (0.75 + 0.25 * this.random()),
    );
  }

  private cancelRetry(): void {
    clearTimeout(this.retry);
    this.retry = undefined;
  }
}
