/*
 * Describes the admin calls that follow, start, cancel and configure a host's update. All answer
 * with the update status, so one decoder serves the whole table.
 */
import { decodeHostUpdateStatus, UPDATE_RESTART_MODES } from '../../../hosts/host-update';
import { adminRoute, boolean, empty, fields, oneOf, type RouteCodecs } from '../route-codecs';

export const HOST_UPDATE_CAPABILITY = 'host-update-v1';

export const HOST_UPDATE_ROUTES = {
  status: '/v1/admin/host/update',
  check: '/v1/admin/host/update/check',
  start: '/v1/admin/host/update/start',
  cancel: '/v1/admin/host/update/cancel',
  settings: '/v1/admin/host/update/settings',
} as const;

/**
 * Starting takes any of the shared restart modes. Both settings are optional, so { autoInstall:
 * true } is a valid request by itself.
 */
export const HOST_UPDATE_CODECS: RouteCodecs = new Map([
  [HOST_UPDATE_ROUTES.status, adminRoute(empty, decodeHostUpdateStatus)],
  [HOST_UPDATE_ROUTES.check, adminRoute(empty, decodeHostUpdateStatus)],
  [
    HOST_UPDATE_ROUTES.start,
    adminRoute(fields({ mode: oneOf(...UPDATE_RESTART_MODES) }), decodeHostUpdateStatus),
  ],
  [HOST_UPDATE_ROUTES.cancel, adminRoute(empty, decodeHostUpdateStatus)],
  [
    HOST_UPDATE_ROUTES.settings,
    adminRoute(fields({}, { autoDownload: boolean, autoInstall: boolean }), decodeHostUpdateStatus),
  ],
]);
