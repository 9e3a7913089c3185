/*
 * Describes the routes that list, rename and remove provider accounts, read their usage and choose
 * an agent's account. The two guarded codecs are exported so that other routes check providers and
 * accounts in the same way.
 */
import {
  isProviderAccountId,
  PROVIDER_ACCOUNT_LABEL_MAX_LENGTH,
} from '../../../agents/agent-status';
import { isAgentProvider } from '../../../providers/agent-providers';
import {
  decodeHostProviderAccounts,
  decodeHostProviderAccountUsage,
} from '../../../providers/provider-sign-in';
import {
  adminRoute,
  empty,
  fields,
  guarded,
  identifier,
  nullable,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const PROVIDER_ACCOUNTS_CAPABILITY = 'provider-accounts-v1';

export const PROVIDER_ACCOUNTS_ROUTES = {
  list: '/v1/admin/provider-accounts',
  usage: '/v1/admin/provider-accounts/usage',
  rename: '/v1/admin/provider-accounts/rename',
  remove: '/v1/admin/provider-accounts/remove',
  setAgent: '/v1/admin/provider-accounts/set-agent',
} as const;

export const agentProvider = guarded(isAgentProvider, 'provider');
export const providerAccountId = guarded(isProviderAccountId, 'provider account');

/**
 * An account is named by its provider and its id together when it is renamed or removed.
 */
const ACCOUNT = { provider: agentProvider, accountId: providerAccountId };
const label = string(PROVIDER_ACCOUNT_LABEL_MAX_LENGTH);

/**
 * Choosing an agent's account sends no provider, just the agent and the account id. The three
 * routes that change something answer with nothing, so the new state has to be read through the
 * list.
 */
export const PROVIDER_ACCOUNTS_CODECS: RouteCodecs = new Map([
  [PROVIDER_ACCOUNTS_ROUTES.list, adminRoute(empty, decodeHostProviderAccounts)],
  [PROVIDER_ACCOUNTS_ROUTES.usage, adminRoute(empty, decodeHostProviderAccountUsage)],
  [
    PROVIDER_ACCOUNTS_ROUTES.rename,
    // Null takes the label away.
    adminRoute(fields({ ...ACCOUNT, label: nullable(label) }), empty),
  ],
  [PROVIDER_ACCOUNTS_ROUTES.remove, adminRoute(fields(ACCOUNT), empty)],
  [
    PROVIDER_ACCOUNTS_ROUTES.setAgent,
    // Null for the account that the host uses by itself.
    adminRoute(fields({ agentId: identifier, accountId: nullable(providerAccountId) }), empty),
  ],
]);
