/*
 * Drives `MobileAnalytics` through consent, sign-in and failure with a recording client and a
 * recording queue of reports. Calls to the client are chained on a promise, so the tests wait for
 * `settled` or `sendLast` before they compare what was recorded. The clock is faked, which makes
 * time stamps exact and lets half an hour pass at once. The order of `setEnabled` and `setUser`
 * matters, as both can queue calls of their own.
 */
import * as Effect from 'effect/Effect';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import {
  type AnalyticsClient,
  type FailureReports,
  MobileAnalytics,
  mobileAnalytics,
} from './mobile-analytics';

const ADA = { id: 'ada', email: ' Ada@Example.com ' };
const HALF_HOUR_MS = 30 * 60_000;

beforeEach(() => {
  vi.useFakeTimers({ now: Date.parse('2026-01-02T03:04:05Z') });
});
afterEach(() => {
  vi.useRealTimers();
});

function withClient() {
  const calls: unknown[][] = [];
  const client: AnalyticsClient = {
    identify: (profile) => calls.push(['identify', profile]),
    track: (...event) => calls.push(event.filter((part) => part !== undefined)),
    clear: () => calls.push(['clear']),
  };
  const analytics = new MobileAnalytics(
    () => client,
    () => undefined,
  );
  return { calls, client, analytics };
}

function recordingReports() {
  const records: unknown[] = [];
  const recorder = {
    record: (_name: string, properties: unknown) => Effect.sync(() => records.push(properties)),
  };
  const reports = {
    ...recorder,
    scope: () => recorder,
    configure: () => Effect.void,
    flush: () => Effect.void,
  } as unknown as FailureReports;
  return { records, reports };
}

test('the app itself sends nothing, and passes results and failures on', async () => {
  mobileAnalytics.setEnabled(true);
  mobileAnalytics.setUser(ADA);
  const failure = new Error('No luck.');
  await expect(mobileAnalytics.operation('account_sign_out', {}, async () => 7)).resolves.toBe(7);
  await expect(
    mobileAnalytics.operation('account_sign_out', {}, () => Promise.reject(failure)),
  ).rejects.toBe(failure);
  // The clock stands still: this ends without waiting for its limit.
  await mobileAnalytics.sendLast('analytics_preference_changed', { enabled: false }, 2000);
});

test('events from before the sign-in count for the user who signs in', async () => {
  const { calls, analytics } = withClient();
  // Made before consent was given, so it is dropped and does not appear below.
  analytics.track('usage_viewed', { scope: 'agent' });
  analytics.setEnabled(true);
  // An address that cannot be normalized counts as signed out. The call still queues a `clear`,
  // the first of the two expected.
  analytics.setUser({ id: 'nobody', email: 'no address' });
  analytics.track('onboarding_completed', { skipped: true });
  vi.advanceTimersByTime(1000);
  analytics.setUser(ADA);
  analytics.track('usage_viewed', { scope: 'server' });
  await analytics.settled();
  // The kept event bears the time at which it happened, not the one a second later when the user
  // signed in.
  expect(calls).toEqual([
    ['clear'],
    ['clear'],
    ['identify', { profileId: 'ada', email: 'ada@example.com' }],
    ['onboarding_completed', { skipped: true }, '2026-01-02T03:04:05.000Z'],
    ['usage_viewed', { scope: 'server' }],
  ]);
});

test('events of a signed-out user are dropped after half an hour, and with them their scopes', async () => {
  const { calls, analytics } = withClient();
  analytics.setEnabled(true);
  analytics.track('onboarding_completed', { skipped: true });
  const scope = analytics.scope();
  // The window ends exactly here, at 30 * 60_000 ms. Expiry raises the generation, so the older
  // `scope` no longer matches and its event is dropped too.
  vi.advanceTimersByTime(HALF_HOUR_MS);
  scope.track('onboarding_completed', { skipped: false });
  analytics.setUser(ADA);
  await analytics.settled();
  expect(calls.map(([name]) => name)).toEqual(['clear', 'identify']);
});

test('a withdrawn consent stops what still waits, and a failing client stops nothing', async () => {
  const { calls, client, analytics } = withClient();
  vi.spyOn(client, 'identify').mockRejectedValue(new Error('Offline.'));
  analytics.setEnabled(true);
  analytics.setUser(ADA);
  for (let count = 0; count < 200; count++) analytics.track('usage_viewed', { scope: 'agent' });
  await analytics.settled();
  // `clear` and `identify` take two of the 100 places, leaving 98 events; the failing `identify`
  // records nothing, so 1 + 98 = 99.
  expect(calls, 'at most 100 wait').toHaveLength(99);

  analytics.track('usage_viewed', { scope: 'agent' });
  // The event above is queued but has not run yet. Withdrawing consent makes it skip its turn, and
  // `clear` is called directly, outside the queue.
  analytics.setEnabled(false);
  await analytics.settled();
  expect(calls.slice(99)).toEqual([['clear']]);
});

test('the last event is waited for, but not for ever, and none follows it', async () => {
  const { calls, client, analytics } = withClient();
  analytics.setUser(ADA);
  analytics.setEnabled(true);
  await analytics.sendLast('analytics_preference_changed', { enabled: false }, 2000);
  analytics.track('usage_viewed', { scope: 'agent' });
  await analytics.settled();
  // The first call, `identify`, is cut off. `sendLast` closes the instance, so the event after it
  // is missing.
  expect(calls.slice(1)).toEqual([['analytics_preference_changed', { enabled: false }]]);

  // A change of consent opens the instance again.
  analytics.setEnabled(false);
  analytics.setEnabled(true);
  // A call that does not end: `sendLast` can return only through its limit of 2000 ms.
  vi.spyOn(client, 'track').mockReturnValue(new Promise(() => {}));
  const last = analytics.sendLast('analytics_preference_changed', { enabled: false }, 2000);
  await vi.advanceTimersByTimeAsync(2000);
  await last;
});

test('a failed event is reported, but not by a scope from before there was a queue', async () => {
  const { records, reports } = recordingReports();
  let queue: FailureReports | undefined;
  const analytics = new MobileAnalytics(
    () => undefined,
    () => queue,
  );
  analytics.setEnabled(true);
  // Taken while there is no queue, so this scope keeps null and does not look for one later.
  const early = analytics.scope();
  queue = reports;
  const failed = { result: 'failed', failure_code: 'load_failed', is_reply: true };
  early.track('message_send', failed);
  analytics.track('message_send', failed);
  const failure = new Error('Request timed out');
  await expect(
    analytics.operation('agent_action', { model: 'gpt-5' }, () => Promise.reject(failure)),
  ).rejects.toBe(failure);
  const told = { source: 'action', severity: 'error', failure_code: 'operation_failed' };
  // `is_reply` and the duration are not among the members of a report and fall away. 'Request
  // timed out' becomes 'timeout'; the tracked event without a cause gets 'unknown'.
  expect(records).toEqual([
    { ...told, operation: 'turn', cause_code: 'unknown' },
    { ...told, operation: 'agent', cause_code: 'timeout', model: 'gpt-5' },
  ]);
});
