/*
 * Reports connection attempts and losses of a server to analytics. Calling attempt fixes the start
 * time and the kind of action, and the function it returns reports the outcome. Success sets two
 * flags: one lets a later loss be reported, the other makes later attempts count as reconnects.
 */
import { mobileAnalytics } from '#/features/analytics/model/mobile-analytics';
import type { ServerLoadContext } from '../workspace-types';

type Result = 'succeeded' | 'failed';

/** Tells how often one server is reached, reached again and lost. */
export class MobileConnectionAnalytics {
  #isConnected = false;
  /**
   * Stays true after a loss, unlike the flag above.
   */
  #hasConnected = false;

  /** For an attempt that begins now; gives what ends it. */
  attempt(): (result: Result, stage: ServerLoadContext['stage']) => void {
    // Taken when the attempt begins, so its outcome is reported through that same scope.
    const scope = mobileAnalytics.scope();
    const startedAt = Date.now();
    const action = this.#hasConnected ? 'reconnect' : 'connect';
    return (result, stage) => {
      if (result === 'succeeded') {
        mobileAnalytics.retryReports();
        this.#isConnected = true;
        this.#hasConnected = true;
      }
      scope.track('mobile_connection_action', {
        action,
        result,
        stage,
        duration_ms: Date.now() - startedAt,
        ...(result === 'failed' && { failure_code: 'connection_failed' }),
      });
    };
  }

  lost(): void {
    // A loss counts once per connection, and failed attempts before any success are no loss.
    if (!this.#isConnected) return;
    this.#isConnected = false;
    const failure = { result: 'failed', failure_code: 'connection_failed' };
    mobileAnalytics.track('mobile_connection_action', { action: 'lost', ...failure });
  }
}
