/*
 * Describes the admin calls that read and change a host's timezone, both answered with the full
 * settings.
 */
import { adminRoute, empty, fields, nullable, type RouteCodecs, string } from '../route-codecs';

export const HOST_TIMEZONE_CAPABILITY = 'host-timezone-v1';

export const HOST_TIMEZONE_ROUTES = {
  settings: '/v1/admin/host/timezone',
  update: '/v1/admin/host/timezone/update',
} as const;

const timezone = string(128);
/** Null where the host follows its system. */
const CHOICE = { timezone: nullable(timezone) };
/**
 * Adds the system's timezone to the choice, so a client can still show a zone when the choice is
 * null.
 */
const settings = fields({ ...CHOICE, systemTimezone: timezone });

export const HOST_TIMEZONE_CODECS: RouteCodecs = new Map([
  [HOST_TIMEZONE_ROUTES.settings, adminRoute(empty, settings)],
  [HOST_TIMEZONE_ROUTES.update, adminRoute(fields(CHOICE), settings)],
]);
