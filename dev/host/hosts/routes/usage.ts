/*
 * Answers with usage and analytics, for one agent or for the whole host. The query is parsed into
 * a range first, and the counting is left to the functions in `analytics`.
 */
import {
  AnalyticsInputError,
  parseAgentAnalyticsInput,
  parseHostAnalyticsInput,
} from '#/contracts/hosts/analytics-range';
import { feature } from '../../feature';
import { Refusal } from '../../refusal';
import { usageNow } from '../../sample/usage';
import { agentAnalytics, hostAnalytics } from '../state/analytics';

/**
 * Turns a bad range into a 400 with the parser's message. Other errors are thrown on unchanged, so
 * a bug does not pass for wrong input.
 */
function parsed<Range>(parse: (value: unknown) => Range, value: object): Range {
  try {
    return parse(value);
  } catch (error) {
    throw error instanceof AnalyticsInputError ? new Refusal(400, error.message) : error;
  }
}

export const usage = feature({
  isCore: true,
  capabilities: ['agent-analytics'],
  routes: {
    'GET /v1/agents/usage': usageNow,
    'GET /v1/agents/:agentId/analytics': ({ state, ids: { agentId }, query }) => {
      // `agentId` comes last, so the id in the path wins over one in the query:
      // `/v1/agents/finn/analytics?agentId=x` is parsed for `finn`.
      const range = parsed(parseAgentAnalyticsInput, { ...Object.fromEntries(query), agentId });
      return agentAnalytics(state.chat(agentId).agent, range);
    },
  },
});

/** Older hosts count for each agent alone. */
export const hostUsage = feature({
  isNew: true,
  capabilities: ['host-analytics'],
  routes: {
    'GET /v1/analytics': ({ state, query }) =>
      hostAnalytics(state.agents, parsed(parseHostAnalyticsInput, Object.fromEntries(query))),
  },
});
