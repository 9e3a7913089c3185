/*
 * Defines the routes that show, set up and end a host's 1Password connection. All three answer
 * with the same status decoder, so a caller can handle each answer alike. The token appears only
 * in the request to connect, and one longer than 4096 is refused.
 */
import { decodeHostOnePasswordConnectorStatus } from '../../../hosts/password-connectors';
import { adminRoute, empty, fields, type RouteCodecs, string } from '../route-codecs';

export const ONEPASSWORD_CONNECTOR_CAPABILITY = 'onepassword-connector-v1';

export const ONEPASSWORD_CONNECTOR_ROUTES = {
  status: '/v1/admin/connectors/onepassword/status',
  connect: '/v1/admin/connectors/onepassword/connect',
  disconnect: '/v1/admin/connectors/onepassword/disconnect',
} as const;

export const ONEPASSWORD_CONNECTOR_TOKEN_LIMIT = 4096;

const token = string(ONEPASSWORD_CONNECTOR_TOKEN_LIMIT);

export const ONEPASSWORD_CONNECTOR_CODECS: RouteCodecs = new Map([
  [ONEPASSWORD_CONNECTOR_ROUTES.status, adminRoute(empty, decodeHostOnePasswordConnectorStatus)],
  [
    ONEPASSWORD_CONNECTOR_ROUTES.connect,
    adminRoute(fields({ token }), decodeHostOnePasswordConnectorStatus),
  ],
  [
    ONEPASSWORD_CONNECTOR_ROUTES.disconnect,
    adminRoute(empty, decodeHostOnePasswordConnectorStatus),
  ],
]);
