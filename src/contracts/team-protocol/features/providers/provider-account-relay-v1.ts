import { decodeSignInRelayFlow } from '../../../providers/sign-in-relay';
import { adminRoute, fields, nullable, oneOf, type RouteCodecs } from '../route-codecs';
import { providerAccountId } from './provider-accounts-v1';

export const PROVIDER_ACCOUNT_RELAY_CAPABILITY = 'provider-account-relay-v1';

/** From the start on, a sign-in takes the routes of the sign-in relay. */
export const PROVIDER_ACCOUNT_RELAY_ROUTES = {
  start: '/v1/admin/provider-accounts/relay/start',
} as const;

export const PROVIDER_ACCOUNT_RELAY_PROVIDERS = ['codex', 'claude'] as const;

export function accountRelayCodecs(
  routes: { start: string },
  providers: readonly string[],
): RouteCodecs {
  // Without an account, the sign-in adds one.
  const account = fields({ provider: oneOf(...providers), accountId: nullable(providerAccountId) });
  return new Map([[routes.start, adminRoute(account, decodeSignInRelayFlow)]]);
}

export const PROVIDER_ACCOUNT_RELAY_CODECS = accountRelayCodecs(
  PROVIDER_ACCOUNT_RELAY_ROUTES,
  PROVIDER_ACCOUNT_RELAY_PROVIDERS,
);
