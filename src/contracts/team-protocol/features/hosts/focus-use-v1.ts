import { adminRoute, empty, type RouteCodecs } from '../route-codecs';

/** Such a host wants to know while somebody looks at it. */
export const FOCUS_USE_CAPABILITY = 'focus-use-v1';

export const FOCUS_USE_ROUTES = { ping: '/v1/focus-use/ping' } as const;

export const FOCUS_USE_INTERVAL_MS = 60_000;

export const FOCUS_USE_CODECS: RouteCodecs = new Map([
  [FOCUS_USE_ROUTES.ping, adminRoute(empty, empty)],
]);
