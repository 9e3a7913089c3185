/*
 * Covers reading and setting notification levels, for one agent or for the server, and the event
 * that reports a change. The three routes and the event share one decoder, so a client gets the
 * whole snapshot each time and can replace what it holds.
 */
import {
  type AgentNotificationLevelsSnapshot,
  isAgentNotificationLevelsSnapshot,
  SERVER_NOTIFICATION_LEVELS,
} from '../../../hosts/notification-levels';
import { eventDecoder } from '../codec-combinators';
import {
  adminRoute,
  empty,
  fields,
  identifier,
  nullable,
  oneOf,
  type RouteCodecs,
} from '../route-codecs';

export const AGENT_NOTIFICATION_LEVELS_CAPABILITY = 'agent-notification-levels-v1';

/** Each member has levels of their own. */
export const AGENT_NOTIFICATION_LEVELS_ROUTES = {
  read: '/v1/agent-notification-levels',
  set: '/v1/agent-notification-levels/set',
  server: '/v1/agent-notification-levels/server',
} as const;

/** Null takes the stored level away. */
const LEVEL = { level: nullable(oneOf(...SERVER_NOTIFICATION_LEVELS)) };

/**
 * Throws where the guard fails, so a caller never gets part of a snapshot.
 */
export function decodeAgentNotificationLevels(value: unknown): AgentNotificationLevelsSnapshot {
  if (!isAgentNotificationLevelsSnapshot(value)) {
    throw new Error('Invalid agent notification levels.');
  }
  // Builds a new object from the two known members, which drops anything else the value carried.
  return { server: value.server, agents: value.agents };
}

export const AGENT_NOTIFICATION_LEVELS_CODECS: RouteCodecs = new Map([
  [AGENT_NOTIFICATION_LEVELS_ROUTES.read, adminRoute(empty, decodeAgentNotificationLevels)],
  [
    AGENT_NOTIFICATION_LEVELS_ROUTES.set,
    adminRoute(fields({ agentId: identifier, ...LEVEL }), decodeAgentNotificationLevels),
  ],
  [
    AGENT_NOTIFICATION_LEVELS_ROUTES.server,
    adminRoute(fields(LEVEL), decodeAgentNotificationLevels),
  ],
]);

/**
 * The decoder reads the event itself, so `server` and `agents` stand beside `type`, not inside a
 * nested snapshot.
 */
export const agentNotificationLevelsEvent = eventDecoder(
  'agent-notification-levels-changed',
  decodeAgentNotificationLevels,
);
