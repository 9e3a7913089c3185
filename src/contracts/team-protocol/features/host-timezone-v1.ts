/**
 * Names the capability and the two admin paths for a host's timezone.
 */
export const HOST_TIMEZONE_CAPABILITY = 'host-timezone-v1';

export const HOST_TIMEZONE_ROUTES = {
  settings: '/v1/admin/host/timezone',
  update: '/v1/admin/host/timezone/update',
} as const;
