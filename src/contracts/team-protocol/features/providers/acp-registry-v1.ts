/*
 * Pairs the agent registry's admin paths with their codecs. Requests are described here, while the
 * answers with entries or operations go through decoders shared with the rest of the program.
 */
import { decodeRegistryEntries, decodeRegistryOperations } from '../../../providers/agent-registry';
import { adminRoute, empty, fields, identifier, type RouteCodecs, string } from '../route-codecs';

export const ACP_REGISTRY_CAPABILITY = 'acp-registry-v1';

export const ACP_REGISTRY_ROUTES = {
  search: '/v1/admin/agent-registry/search',
  status: '/v1/admin/agent-registry/status',
  install: '/v1/admin/agent-registry/install',
  cancel: '/v1/admin/agent-registry/cancel',
  remove: '/v1/admin/agent-registry/remove',
} as const;

export const ACP_REGISTRY_QUERY_LIMIT = 256;

const ENTRY = { registryId: identifier };

/**
 * Installing, cancelling and removing are answered with nothing; the operations come from the
 * status route. Only an install also names a `customAgentId`, whereas cancel and remove find their
 * entry by `registryId` alone.
 */
export const ACP_REGISTRY_CODECS: RouteCodecs = new Map([
  [
    ACP_REGISTRY_ROUTES.search,
    adminRoute(fields({ query: string(ACP_REGISTRY_QUERY_LIMIT) }), decodeRegistryEntries),
  ],
  [ACP_REGISTRY_ROUTES.status, adminRoute(empty, decodeRegistryOperations)],
  [ACP_REGISTRY_ROUTES.install, adminRoute(fields({ ...ENTRY, customAgentId: identifier }), empty)],
  [ACP_REGISTRY_ROUTES.cancel, adminRoute(fields(ENTRY), empty)],
  [ACP_REGISTRY_ROUTES.remove, adminRoute(fields(ENTRY), empty)],
]);
