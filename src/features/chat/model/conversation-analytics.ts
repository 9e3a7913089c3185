/*
 * Measures the time from a conversation becoming active to its first load or failure, and tracks
 * it once. The visit carries the start time from one update to the next; an inactive update drops
 * it, so the next active one starts a new clock.
 */
import type { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';

type Analytics = Pick<typeof mobileAnalytics, 'scope'>;
type Visit = { scope: ReturnType<Analytics['scope']>; startedAt: number; isReported: boolean };

/** Tells once per visit to a conversation how long it took to open. */
export class MobileConversationAnalytics {
  #visit: Visit | null = null;

  constructor(private readonly analytics: Analytics) {}

  /** To be called after each change. */
  update(isActive: boolean, isLoaded: boolean, hasFailed: boolean): void {
    if (!isActive) {
      this.#visit = null;
      return;
    }
    // Later updates of the same visit keep the first scope and start time.
    this.#visit ??= {
      scope: this.analytics.scope(),
      startedAt: performance.now(),
      isReported: false,
    };
    const visit = this.#visit;
    if (visit.isReported || !(isLoaded || hasFailed)) return;
    visit.isReported = true;
    // When both flags are set, loaded wins and no failure code is sent.
    visit.scope.track('conversation_opened', {
      result: isLoaded ? 'succeeded' : 'failed',
      duration_ms: performance.now() - visit.startedAt,
      ...(!isLoaded && { failure_code: 'load_failed' }),
    });
  }
}
