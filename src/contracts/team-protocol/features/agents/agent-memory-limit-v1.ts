/*
 * Pairs the routes of the host's memory limit with their codecs; a read sends nothing, an update
 * sends one count, and both answers pass through the same decoder.
 */
import { decodeHostAgentMemoryLimit } from '../../../agents/agent-memory';
import { adminRoute, count, empty, fields, type RouteCodecs } from '../route-codecs';

export const AGENT_MEMORY_LIMIT_CAPABILITY = 'agent-memory-limit-v1';

export const AGENT_MEMORY_LIMIT_ROUTES = {
  settings: '/v1/admin/host/memory-limit',
  update: '/v1/admin/host/memory-limit/update',
} as const;

export const AGENT_MEMORY_LIMIT_CODECS: RouteCodecs = new Map([
  [AGENT_MEMORY_LIMIT_ROUTES.settings, adminRoute(empty, decodeHostAgentMemoryLimit)],
  [
    AGENT_MEMORY_LIMIT_ROUTES.update,
    adminRoute(fields({ limit: count }), decodeHostAgentMemoryLimit),
  ],
]);
