import { parseBrowserSecretResponse } from '../../../agents/browser-takeover';
import { adminRoute, empty, type RouteCodecs } from '../route-codecs';

export const BROWSER_SECRET_VAULT_CAPABILITY = 'browser-secret-vault-v1';

/** Answers an agent's request for a secret, and the host's vault keeps the login. */
export const BROWSER_SECRET_VAULT_ROUTES = {
  respond: '/v1/browser-secrets/respond-and-save',
} as const;

export const BROWSER_SECRET_VAULT_CODECS: RouteCodecs = new Map([
  [BROWSER_SECRET_VAULT_ROUTES.respond, adminRoute(parseBrowserSecretResponse, empty)],
]);
