import { AVATAR_MIME_TYPES } from '../../../agents/avatar-images';
import { INPUT_LIMITS } from '../../../values/input-limits';
import {
  adminRoute,
  empty,
  fields,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const HOST_ADMIN_CAPABILITY = 'host-admin-v1';

export const HOST_ADMIN_ROUTES = { identity: '/v1/admin/host/identity' } as const;

/** In characters of base64. */
export const HOST_LOGO_DATA_LIMIT = 700_000;

const logo = fields({ mimeType: oneOf(...AVATAR_MIME_TYPES), data: string(HOST_LOGO_DATA_LIMIT) });

export const HOST_ADMIN_CODECS: RouteCodecs = new Map([
  [
    HOST_ADMIN_ROUTES.identity,
    // What is absent stays as it is; a logo of null is taken away.
    adminRoute(
      fields({}, { serverName: string(INPUT_LIMITS.serverName), logo: nullable(logo) }),
      empty,
    ),
  ],
]);
