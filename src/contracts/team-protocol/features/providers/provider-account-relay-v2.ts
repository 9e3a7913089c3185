import {
  accountRelayCodecs,
  PROVIDER_ACCOUNT_RELAY_CAPABILITY,
  PROVIDER_ACCOUNT_RELAY_PROVIDERS,
  PROVIDER_ACCOUNT_RELAY_ROUTES,
} from './provider-account-relay-v1';
import { SIGN_IN_RELAY_PROVIDERS } from './sign-in-relay-v1';

export const PROVIDER_ACCOUNT_RELAY_V2_CAPABILITY = 'provider-account-relay-v2';

export const PROVIDER_ACCOUNT_RELAY_V2_ROUTES = {
  start: '/v1/admin/provider-accounts/relay/v2/start',
} as const;

export const PROVIDER_ACCOUNT_RELAY_V2_CODECS = accountRelayCodecs(
  PROVIDER_ACCOUNT_RELAY_V2_ROUTES,
  SIGN_IN_RELAY_PROVIDERS,
);

/** How a host signs further accounts in, and for which providers. */
export type ProviderAccountRelay = { providers: readonly string[]; routes: { start: string } };

/** The newest relay that the host has; null when it has none. */
export function providerAccountRelay(
  has: (capability: string) => boolean,
): ProviderAccountRelay | null {
  if (has(PROVIDER_ACCOUNT_RELAY_V2_CAPABILITY)) {
    return { providers: SIGN_IN_RELAY_PROVIDERS, routes: PROVIDER_ACCOUNT_RELAY_V2_ROUTES };
  }
  return has(PROVIDER_ACCOUNT_RELAY_CAPABILITY)
    ? { providers: PROVIDER_ACCOUNT_RELAY_PROVIDERS, routes: PROVIDER_ACCOUNT_RELAY_ROUTES }
    : null;
}
