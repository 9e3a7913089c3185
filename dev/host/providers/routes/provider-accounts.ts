/*
 * Binds the posts for the accounts that a host has with its providers, for connecting them through
 * the sign-in relay and for the host's default provider. ProviderAccounts keeps the accounts,
 * SignInRelay runs the flow that connects one, and ProviderDefault keeps the choice. Both
 * generations of the relay share one start handler, so a change to it reaches both.
 */
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import { CLAUDE_API_KEY_CAPABILITY } from '#/contracts/team-protocol/features/providers/claude-api-key-v1';
import {
  PROVIDER_ACCOUNT_RELAY_CAPABILITY,
  PROVIDER_ACCOUNT_RELAY_ROUTES,
} from '#/contracts/team-protocol/features/providers/provider-account-relay-v1';
import {
  PROVIDER_ACCOUNT_RELAY_V2_CAPABILITY,
  PROVIDER_ACCOUNT_RELAY_V2_ROUTES,
} from '#/contracts/team-protocol/features/providers/provider-account-relay-v2';
import {
  PROVIDER_ACCOUNTS_CAPABILITY,
  PROVIDER_ACCOUNTS_ROUTES,
} from '#/contracts/team-protocol/features/providers/provider-accounts-v1';
import {
  type HostProviderDefault,
  PROVIDER_DEFAULT_CAPABILITY,
  PROVIDER_DEFAULT_ROUTES,
} from '#/contracts/team-protocol/features/providers/provider-default-v1';
import {
  PROVIDER_USAGE_RESET_CAPABILITY,
  PROVIDER_USAGE_RESET_ROUTES,
} from '#/contracts/team-protocol/features/providers/provider-usage-reset-v1';
import { type Call, feature } from '../../feature';
import { ProviderAccounts } from '../state/provider-accounts';
import { ProviderDefault } from '../state/provider-default';
import { SignInRelay } from '../state/sign-in-relay';

type OfProvider<Body = unknown> = Call<{ provider: AgentProvider } & Body>;
/**
 * Built on OfProvider because an account is looked up within its provider; its id alone is not
 * enough.
 */
type OfAccount<Body = unknown> = OfProvider<{ accountId: string } & Body>;

const startRelay = ({
  state,
  body: { provider, accountId },
}: OfProvider<{ accountId: string | null }>) => {
  // Has to come before the start: it throws if the account is gone or the provider has its full
  // number of accounts, and then no flow begins.
  state.of(ProviderAccounts).mayConnect(provider, accountId);
  return state.of(SignInRelay).start(provider, () => {
    // Only this callback changes the accounts. Its 0 fills the place in which the sign-in to an
    // MCP server gives its number of tools.
    state.of(ProviderAccounts).connect(provider, accountId);
    return 0;
  });
};

export const providerAccounts = feature({
  capabilities: [
    PROVIDER_ACCOUNTS_CAPABILITY,
    PROVIDER_ACCOUNT_RELAY_CAPABILITY,
    PROVIDER_USAGE_RESET_CAPABILITY,
    CLAUDE_API_KEY_CAPABILITY,
  ],
  posts: {
    [PROVIDER_ACCOUNTS_ROUTES.list]: ({ state }) => state.of(ProviderAccounts).list,
    [PROVIDER_ACCOUNTS_ROUTES.usage]: ({ state }) => state.of(ProviderAccounts).usage,
    [PROVIDER_ACCOUNTS_ROUTES.rename]: ({ state, body }: OfAccount<{ label: string | null }>) =>
      state.of(ProviderAccounts).rename(body.provider, body.accountId, body.label),
    [PROVIDER_ACCOUNTS_ROUTES.remove]: ({ state, body }: OfAccount) =>
      state.of(ProviderAccounts).remove(body.provider, body.accountId),
    // No provider is sent, since the state takes it from the agent itself.
    [PROVIDER_ACCOUNTS_ROUTES.setAgent]: ({
      state,
      body,
    }: Call<{ agentId: string; accountId: string | null }>) =>
      state.of(ProviderAccounts).setAgent(body.agentId, body.accountId),
    [PROVIDER_ACCOUNT_RELAY_ROUTES.start]: startRelay,
    // Wrapped here because resets returns a bare array, while list and usage above are objects
    // already.
    [PROVIDER_USAGE_RESET_ROUTES.list]: ({ state, body }: OfProvider) => ({
      accounts: state.of(ProviderAccounts).resets(body.provider),
    }),
  },
});

export const newProviderAccounts = feature({
  isNew: true,
  capabilities: [PROVIDER_ACCOUNT_RELAY_V2_CAPABILITY, PROVIDER_DEFAULT_CAPABILITY],
  posts: {
    [PROVIDER_ACCOUNT_RELAY_V2_ROUTES.start]: startRelay,
    [PROVIDER_DEFAULT_ROUTES.settings]: ({ state }) => state.of(ProviderDefault).chosen,
    [PROVIDER_DEFAULT_ROUTES.update]: ({ state, body }: Call<HostProviderDefault>) =>
      state.of(ProviderDefault).choose(body),
  },
});
