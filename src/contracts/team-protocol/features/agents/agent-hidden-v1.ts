/*
 * Reads and changes the list of hidden agents. One decoder serves both answers and the event, so
 * whichever arrives, the result has passed the same snapshot guard.
 */
import { isHiddenAgentsSnapshot } from '../../../agents/agent-summary';
import { copyDecoder } from '../../../values/decoder-helpers';
import { eventDecoder } from '../codec-combinators';
import { adminRoute, boolean, empty, fields, identifier, type RouteCodecs } from '../route-codecs';

/** A host with it keeps the list of hidden agents itself. */
export const AGENT_HIDDEN_CAPABILITY = 'agent-hidden-v1';

export const AGENT_HIDDEN_ROUTES = {
  read: '/v1/agent-hidden',
  set: '/v1/agent-hidden/set',
} as const;

/**
 * Throws this message when the guard refuses the value, also for a malformed event, as
 * agentHiddenEvent uses it too.
 */
export const decodeHiddenAgents = copyDecoder(isHiddenAgentsSnapshot, 'Invalid hidden agents.');

export const AGENT_HIDDEN_CODECS: RouteCodecs = new Map([
  [AGENT_HIDDEN_ROUTES.read, adminRoute(empty, decodeHiddenAgents)],
  [
    AGENT_HIDDEN_ROUTES.set,
    adminRoute(fields({ agentId: identifier, hidden: boolean }), decodeHiddenAgents),
  ],
]);

export const agentHiddenEvent = eventDecoder('hidden-agents-changed', decodeHiddenAgents);
