/*
 * Reads what an agent has used from a host. The host's capabilities decide first whether anything
 * is sent; then the answer is decoded and checked against the range that was asked for.
 */
import * as Effect from 'effect/Effect';
import { type AgentAnalyticsRange, analyticsQuery } from '#/contracts/hosts/analytics-range';
import {
  type AgentAnalytics,
  assertAnalyticsScope,
  decodeAgentAnalytics,
} from '#/contracts/hosts/usage-analytics';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { AnalyticsRequestError } from '../directory/host-analytics';
import { requestOperations, type TeamApiFunction } from './request-types';

const CAPABILITY = 'agent-analytics';

const analyticsOperation = requestOperations(
  'TeamClient',
  (cause) => new AnalyticsRequestError({ cause }),
);

/** What an agent has used; null when the host does not keep count. */
export function readAgentAnalytics(
  request: TeamApiFunction,
  capabilities: readonly string[],
  range: AgentAnalyticsRange,
): Effect.Effect<AgentAnalytics | null, AnalyticsRequestError> {
  // Null is a success, so a caller can tell a host that keeps no count from a request that failed.
  if (!capabilities.includes(CAPABILITY)) return Effect.succeed(null);
  return analyticsOperation('readAgentAnalytics', async () => {
    const route = `${TEAM_API_ROUTES.agent.analytics(range.agentId)}?${analyticsQuery(range)}`;
    // The decoder is not given the range, so the check against it comes after decoding.
    return assertAnalyticsScope(await request('GET', route, decodeAgentAnalytics), range);
  });
}
