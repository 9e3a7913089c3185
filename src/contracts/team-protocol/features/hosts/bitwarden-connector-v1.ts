/*
 * Describes the admin calls that read, make and end a host's connection to Bitwarden. All of them
 * answer with the same status shape, and only connecting sends anything.
 */
import { adminRoute, empty, fields, nullable, type RouteCodecs, string } from '../route-codecs';

export const BITWARDEN_CONNECTOR_CAPABILITY = 'bitwarden-connector-v1';

export const BITWARDEN_CONNECTOR_ROUTES = {
  status: '/v1/admin/connectors/bitwarden/status',
  connect: '/v1/admin/connectors/bitwarden/connect',
  disconnect: '/v1/admin/connectors/bitwarden/disconnect',
} as const;

export const BITWARDEN_CONNECTOR_URL_LIMIT = 2048;
/** For the client id and the client secret alike. */
export const BITWARDEN_CONNECTOR_KEY_LIMIT = 256;
export const BITWARDEN_CONNECTOR_PASSWORD_LIMIT = 1024;

const serverUrl = string(BITWARDEN_CONNECTOR_URL_LIMIT);
/**
 * One codec serves the client id and the secret, so their limit cannot drift apart.
 */
const clientKey = string(BITWARDEN_CONNECTOR_KEY_LIMIT);

/**
 * The answer gives back the server's address but has no member for the client id, the secret or
 * the password.
 */
const status = fields({
  state: string(64),
  serverUrl: nullable(serverUrl),
  error: nullable(string(2000)),
});

export const BITWARDEN_CONNECTOR_CODECS: RouteCodecs = new Map([
  [BITWARDEN_CONNECTOR_ROUTES.status, adminRoute(empty, status)],
  [
    BITWARDEN_CONNECTOR_ROUTES.connect,
    adminRoute(
      fields({
        serverUrl,
        clientId: clientKey,
        clientSecret: clientKey,
        masterPassword: string(BITWARDEN_CONNECTOR_PASSWORD_LIMIT),
      }),
      status,
    ),
  ],
  [BITWARDEN_CONNECTOR_ROUTES.disconnect, adminRoute(empty, status)],
]);
