/*
 * Fetches a host's usage report for a range of days through a request function that the caller
 * supplies. The capability list decides first whether to ask at all; after that, a failed request
 * and a report for another range both end in the same tagged error.
 */
import * as Data from 'effect/Data';
import * as Effect from 'effect/Effect';
import { type AnalyticsRange, hostAnalyticsQuery } from '#/contracts/hosts/analytics-range';
import {
  assertHostAnalyticsScope,
  decodeHostAnalytics,
  type HostAnalytics,
} from '#/contracts/hosts/usage-analytics';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import type { Decoder } from '#/contracts/values/decoder-helpers';

export class AnalyticsRequestError extends Data.TaggedError('AnalyticsRequestError')<{
  readonly cause: unknown;
}> {}

const CAPABILITY = 'host-analytics';

/** What a host's agents have used; null when the host does not keep count. */
export const readHostAnalytics = (
  request: (method: 'GET', path: string, decode: Decoder<HostAnalytics>) => Promise<HostAnalytics>,
  capabilities: readonly string[],
  range: AnalyticsRange,
): Effect.Effect<HostAnalytics | null, AnalyticsRequestError> => {
  // A missing capability is a success with null, not an error, and nothing is sent.
  if (!capabilities.includes(CAPABILITY)) return Effect.succeed(null);
  return Effect.tryPromise({
    try: async () => {
      const path = `${TEAM_API_ROUTES.analytics}?${hostAnalyticsQuery(range)}`;
      // The range is compared after the request, since a well-formed report may still cover other
      // days.
      return assertHostAnalyticsScope(await request('GET', path, decodeHostAnalytics), range);
    },
    catch: (cause) => new AnalyticsRequestError({ cause }),
  });
};
