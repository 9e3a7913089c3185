import * as Effect from 'effect/Effect';
import { normalizeEmailAddress } from '#/contracts/values/account-text-rules';
import { mobileReportQueue } from '#/shared/errors/failure-alert';
import { classifyFailure } from './classify-failure';
import {
  type EventValue,
  MOBILE_EVENT_OPERATIONS,
  type MobileEventName,
  type MobileEventProperties,
  sanitizeMobileEvent,
} from './event-catalogue';
import { type ReportName, type ReportProperties, safeProperties } from './failure-report';

export type AnalyticsClient = {
  identify(profile: { profileId: string; email: string }): unknown;
  /** `timestamp`, an ISO 8601 text, is there for events that happened earlier. */
  track(name: string, properties: Record<string, EventValue>, timestamp?: string): unknown;
  clear(): unknown;
};

export type ReportRecorder = {
  record(name: ReportName, properties: ReportProperties): Effect.Effect<void>;
};

/** What is asked of a queue of failure reports. Its tasks run in the background. */
export type FailureReports = ReportRecorder & {
  configure(enabled: boolean, profileId: string | null): Effect.Effect<void>;
  /** Records only for the user and consent of this moment. */
  scope(): ReportRecorder;
  flush(): Effect.Effect<void>;
};

export type AnalyticsScope = {
  track(name: MobileEventName, properties: MobileEventProperties): void;
};

type AnonymousEvent = {
  name: MobileEventName;
  properties: Record<string, EventValue>;
  timestamp: string;
};

const ANONYMOUS_WINDOW_MS = 30 * 60_000;
const MAX_WAITING = 100;

/**
 * The one entry point for product analytics. It holds the user's consent, and keeps the events of a
 * signed-out user for a while, so that they count for the user who then signs in.
 */
export class MobileAnalytics {
  private enabled = false;
  private consentReady = false;
  private closing = false;
  private user: { id: string; email: string } | null = null;
  private userReady = false;
  /** Ties scopes to one user, one consent and one time of being signed out. */
  private generation = 0;
  private consentGeneration = 0;
  private client: AnalyticsClient | null = null;
  private anonymous: AnonymousEvent[] = [];
  private anonymousStartedAt: number | null = null;
  private anonymousTimer: ReturnType<typeof setTimeout> | undefined;
  private tail: Promise<void> = Promise.resolve();
  private pending = 0;

  /** `createReports` gives the same queue at every call. */
  constructor(
    private readonly createClient: () => AnalyticsClient | undefined,
    private readonly createReports: () => FailureReports | undefined,
  ) {}

  isEnabled(): boolean {
    return this.enabled;
  }

  setEnabled(enabled: boolean): void {
    if (this.consentReady && this.enabled === enabled) return;
    this.consentReady = true;
    this.enabled = enabled;
    this.closing = false;
    this.configureReports();
    this.consentGeneration++;
    this.generation++;
    if (enabled) {
      this.identify();
      return;
    }
    this.clearAnonymous();
    const { client } = this;
    if (client !== null) void quietly(() => client.clear());
  }

  setUser(account?: { id: string; email: string }): void {
    const email = account && normalizeEmailAddress(account.email);
    const user = account && email ? { id: account.id, email } : null;
    if (this.userReady && this.user?.id === user?.id && this.user?.email === user?.email) return;
    this.userReady = true;
    this.expireAnonymous();
    if (this.user !== null) {
      this.generation++;
      this.clearAnonymous();
    }
    this.user = user;
    this.configureReports();
    this.enqueue((client) => client.clear());
    this.identify();
    if (user === null) return;
    const events = this.anonymous;
    this.clearAnonymous();
    for (const { name, properties, timestamp } of events) {
      this.enqueue((client) => client.track(name, properties, timestamp));
    }
  }

  identify(): void {
    if (!this.enabled) return;
    if (this.client === null) {
      try {
        this.client = this.createClient() ?? null;
      } catch {
        // The next call asks again; analytics must never stand in the way of the app.
        return;
      }
    }
    const { user } = this;
    if (user === null) return;
    this.enqueue((client) => client.identify({ profileId: user.id, email: user.email }));
  }

  /** Calls of the client run one after another, and only under the consent they were made with. */
  enqueue(task: (client: AnalyticsClient) => unknown): void {
    const { client, consentGeneration } = this;
    if (!this.enabled || client === null) return;
    this.pending++;
    this.tail = this.tail.then(async () => {
      if (this.enabled && this.consentGeneration === consentGeneration) {
        await quietly(() => task(client));
      }
      this.pending--;
    });
  }

  /** For work that may outlast a change of user or consent: its events are then dropped. */
  scope(): AnalyticsScope {
    this.expireAnonymous();
    const { generation, enabled } = this;
    const reports = this.createReports()?.scope() ?? null;
    return {
      track: (name, properties) => {
        this.expireAnonymous();
        if (enabled && this.generation === generation) this.track(name, properties, reports);
      },
    };
  }

  /** `reports` is where a scope sends failures to: null when there was no queue to take. */
  track(
    name: MobileEventName,
    properties: MobileEventProperties,
    reports?: ReportRecorder | null,
  ): void {
    if (!this.enabled || this.closing) return;
    this.expireAnonymous();
    const kept = sanitizeMobileEvent(name, properties);
    if (kept.result === 'failed') {
      this.reportFailure(name, kept, reports === undefined ? this.createReports() : reports);
    }
    if (this.client === null || this.pending >= MAX_WAITING) return;
    if (this.user === null) {
      this.keepAnonymous({ name, properties: kept, timestamp: new Date().toISOString() });
    } else {
      this.enqueue((client) => client.track(name, kept));
    }
  }

  /** Runs the work, records how it ended and how long it took, and passes its result or failure on. */
  async operation<Result>(
    name: MobileEventName,
    properties: MobileEventProperties,
    work: () => Promise<Result>,
  ): Promise<Result> {
    const scope = this.scope();
    const startedAt = performance.now();
    try {
      const result = await work();
      scope.track(name, {
        ...properties,
        result: 'succeeded',
        duration_ms: performance.now() - startedAt,
      });
      return result;
    } catch (error) {
      scope.track(name, {
        ...properties,
        result: 'failed',
        failure_code: 'operation_failed',
        cause_code: classifyFailure(error),
        duration_ms: performance.now() - startedAt,
      });
      throw error;
    }
  }

  /** Records a last event and waits for it, `limit` milliseconds at most; none is taken after it. */
  async sendLast(
    name: MobileEventName,
    properties: MobileEventProperties,
    limit: number,
  ): Promise<void> {
    this.track(name, properties);
    this.closing = true;
    let timer: ReturnType<typeof setTimeout> | undefined;
    const timeUp = new Promise<void>((resolve) => {
      timer = setTimeout(resolve, limit);
    });
    await Promise.race([this.settled(), timeUp]);
    clearTimeout(timer);
  }

  retryReports(): void {
    const reports = this.createReports();
    if (reports) Effect.runFork(reports.flush());
  }

  settled(): Promise<void> {
    return this.tail;
  }

  clearAnonymous(): void {
    clearTimeout(this.anonymousTimer);
    this.anonymous = [];
    this.anonymousStartedAt = null;
  }

  /** The phone may hold back the timer in the background, so each event looks at the clock too. */
  expireAnonymous(): void {
    const { anonymousStartedAt } = this;
    if (anonymousStartedAt === null || Date.now() - anonymousStartedAt < ANONYMOUS_WINDOW_MS) {
      return;
    }
    this.clearAnonymous();
    this.generation++;
  }

  private keepAnonymous(event: AnonymousEvent): void {
    if (this.anonymousStartedAt === null) {
      this.anonymousStartedAt = Date.now();
      this.anonymousTimer = setTimeout(() => this.expireAnonymous(), ANONYMOUS_WINDOW_MS);
    }
    if (this.anonymous.length >= MAX_WAITING) this.anonymous.shift();
    this.anonymous.push(event);
  }

  private configureReports(): void {
    if (!this.consentReady || !this.userReady) return;
    const reports = this.createReports();
    if (reports) Effect.runFork(reports.configure(this.enabled, this.user?.id ?? null));
  }

  private reportFailure(
    name: MobileEventName,
    event: Record<string, EventValue>,
    reports: ReportRecorder | null | undefined,
  ): void {
    const properties = safeProperties({
      ...event,
      operation: MOBILE_EVENT_OPERATIONS[name],
      source: 'action',
      severity: 'error',
      cause_code: event.cause_code ?? 'unknown',
      failure_code: 'operation_failed',
    });
    if (reports && properties) {
      Effect.runFork(reports.record('client_operation_failed', properties));
    }
  }
}

/** A failure of the analytics client concerns nobody. */
async function quietly(call: () => unknown): Promise<void> {
  try {
    await call();
  } catch {}
}

/** This app sends no analytics: there is no client, and no queue of failure reports. */
export const mobileAnalytics = new MobileAnalytics(() => undefined, mobileReportQueue);
