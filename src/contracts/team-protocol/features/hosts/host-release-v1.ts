/*
 * Describes two calls about a host's release, one for its status and one to check; both send
 * nothing and share one answer decoder.
 */
import { decodeHostReleaseStatus } from '../../../hosts/host-release';
import { adminRoute, empty, type RouteCodecs } from '../route-codecs';

export const HOST_RELEASE_CAPABILITY = 'host-release-v1';

export const HOST_RELEASE_ROUTES = {
  status: '/v1/host-release/status',
  check: '/v1/host-release/check',
} as const;

export const HOST_RELEASE_CODECS: RouteCodecs = new Map([
  [HOST_RELEASE_ROUTES.status, adminRoute(empty, decodeHostReleaseStatus)],
  [HOST_RELEASE_ROUTES.check, adminRoute(empty, decodeHostReleaseStatus)],
]);
