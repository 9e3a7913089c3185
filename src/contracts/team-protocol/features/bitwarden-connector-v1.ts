/**
 * Holds the capability name, the three admin paths and the length limits for a Bitwarden
 * connector; these are plain constants, and whoever reads input must apply the limits.
 */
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
