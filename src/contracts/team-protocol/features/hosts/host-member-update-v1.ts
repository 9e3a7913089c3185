/*
 * Describes the calls by which members read, check for and start a host's update, each answered
 * with the update status.
 */
import { decodeHostUpdateStatus } from '../../../hosts/host-update';
import { adminRoute, empty, fields, oneOf, type RouteCodecs } from '../route-codecs';

/** Every member may update such a host, as long as nobody's work is interrupted. */
export const HOST_MEMBER_UPDATE_CAPABILITY = 'host-member-update-v1';

export const HOST_MEMBER_UPDATE_ROUTES = {
  status: '/v1/host-update/status',
  check: '/v1/host-update/check',
  start: '/v1/host-update/start',
} as const;

/**
 * Starting accepts 'when-idle' alone, which keeps the rule about interrupted work: a request with
 * mode 'now' is refused by the codec.
 */
export const HOST_MEMBER_UPDATE_CODECS: RouteCodecs = new Map([
  [HOST_MEMBER_UPDATE_ROUTES.status, adminRoute(empty, decodeHostUpdateStatus)],
  [HOST_MEMBER_UPDATE_ROUTES.check, adminRoute(empty, decodeHostUpdateStatus)],
  [
    HOST_MEMBER_UPDATE_ROUTES.start,
    adminRoute(fields({ mode: oneOf('when-idle') }), decodeHostUpdateStatus),
  ],
]);
