/*
 * Sends the requests that manage a host's providers: runtimes, API keys, code logins, relayed
 * sign-ins, accounts, defaults, and custom providers and agents. Where paths differ between hosts,
 * a function takes a route table as its last argument and passes it on; the rest are bound to
 * fixed routes. Several changes go through providerChange, which sends the change and then reads
 * the agent status, so their callers get the new state and not the host's direct answer. Other
 * answers are decoded and returned as they come.
 */
import { isAgentStatus } from '#/contracts/agents/agent-status';
import {
  type CustomAgentInput,
  decodeCustomAgentResult,
  decodeCustomAgentSummaries,
} from '#/contracts/providers/custom-agents';
import {
  type CustomProviderInput,
  decodeCustomProviderResult,
  decodeCustomProviderSummaries,
} from '#/contracts/providers/custom-providers';
import {
  decodeProviderRuntimeSnapshot,
  decodeProviderRuntimeSnapshotV8,
} from '#/contracts/providers/provider-runtimes';
import {
  decodeHostProviderAccounts,
  decodeHostProviderAccountUsage,
  decodeProviderApiKeyStatus,
  decodeProviderCodeLoginStart,
  decodeProviderUsageResets,
} from '#/contracts/providers/provider-sign-in';
import {
  decodeSignInRelayFlow,
  decodeSignInRelayStatus,
} from '#/contracts/providers/sign-in-relay';
import { CUSTOM_AGENTS_ROUTES } from '#/contracts/team-protocol/features/providers/custom-agents-v1';
import type { ProviderAccountRelay } from '#/contracts/team-protocol/features/providers/provider-account-relay-v2';
import { PROVIDER_ACCOUNTS_ROUTES } from '#/contracts/team-protocol/features/providers/provider-accounts-v1';
import {
  decodeHostProviderDefault,
  type HostProviderDefault,
  PROVIDER_DEFAULT_ROUTES,
} from '#/contracts/team-protocol/features/providers/provider-default-v1';
import { PROVIDER_USAGE_RESET_ROUTES } from '#/contracts/team-protocol/features/providers/provider-usage-reset-v1';
import { PROVIDERS_ADMIN_ROUTES } from '#/contracts/team-protocol/features/providers/providers-admin-v1';
import { PROVIDERS_V8_ROUTES } from '#/contracts/team-protocol/features/providers/providers-v8';
import { SIGN_IN_RELAY_ROUTES } from '#/contracts/team-protocol/features/providers/sign-in-relay-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { decodeRecord, ignoreResponse } from '#/contracts/values/decoder-helpers';
import type { TeamApiFunction } from '../requests/request-types';
import { adminOperation, adminRequest, copyOf } from './admin-request';

// Hosts of different ages have different paths for the same requests. Whoever knows the host hands over
// the table of its paths; without one, the oldest is taken.

type Routes<Entry extends string> = Readonly<Record<Entry, string>>;
/**
 * Each of these types asks for just the paths its group of requests uses, so a table may offer
 * more or lack other groups.
 */
export type ProviderRuntimeRoutes = Routes<
  'runtimesStatus' | 'runtimesDownload' | 'runtimesCancel' | 'runtimesCheck'
>;
export type ProviderApiKeyRoutes = Routes<'apiKeyState' | 'apiKeySet' | 'apiKeyClear'>;
export type ProviderCodeLoginRoutes = Routes<'codeLoginStart' | 'codeLoginCancel'>;
export type CustomProviderRoutes = Routes<'customList' | 'customSave' | 'customDelete'>;

/**
 * Serves as the decoder for the status request in providerChange. It returns the very value it was
 * given, now typed, and throws if the guard turns it down.
 */
export function decodeAgentStatus(value: unknown) {
  if (!isAgentStatus(value)) throw new Error('The host returned an invalid status.');
  return value;
}

/** Changes a provider, and only then reads how the host's providers stand. */
const providerChange = (api: TeamApiFunction, route: string, body: object) =>
  adminOperation('providerChange', async () => {
    // Has to be awaited: without it, the status could be read before the change took effect. If
    // this request fails, the status is not read. If the status request fails instead, the
    // operation rejects although the host has already accepted the change, so a rejection does not
    // prove that nothing changed.
    await api('POST', route, ignoreResponse, body);
    return api('GET', TEAM_API_ROUTES.agents.status, decodeAgentStatus);
  });

/**
 * Shared path of the four runtime requests. The entry names the path within the table, and the
 * name identifies the operation. Requests without a provider send an empty body.
 */
const runtimesRequest = (
  name: string,
  api: TeamApiFunction,
  routes: ProviderRuntimeRoutes,
  entry: keyof ProviderRuntimeRoutes,
  body = {},
) =>
  adminOperation(name, () => {
    // The newest table is known by itself: only its hosts list their runtimes.
    const isListed = routes === PROVIDERS_V8_ROUTES;
    // The comparison is by identity, so pass the PROVIDERS_V8_ROUTES object itself. A copy with
    // equal paths would send the request to the same place but decode the answer in the older
    // form.
    const decode = isListed ? decodeProviderRuntimeSnapshotV8 : decodeProviderRuntimeSnapshot;
    return api('POST', routes[entry], decode, body);
  });

export const getProviderRuntimes = (
  api: TeamApiFunction,
  routes: ProviderRuntimeRoutes = PROVIDERS_ADMIN_ROUTES,
) => runtimesRequest('getProviderRuntimes', api, routes, 'runtimesStatus');

/**
 * Answers with a runtime snapshot, as getProviderRuntimes does, so the caller can show the state
 * right after asking.
 */
export const downloadProviderRuntime = (
  api: TeamApiFunction,
  provider: string,
  routes: ProviderRuntimeRoutes = PROVIDERS_ADMIN_ROUTES,
) => runtimesRequest('downloadProviderRuntime', api, routes, 'runtimesDownload', { provider });

/**
 * Give it the same route table as the download, so that both requests reach the same set of paths
 * and the answer is decoded the same way.
 */
export const cancelProviderRuntime = (
  api: TeamApiFunction,
  provider: string,
  routes: ProviderRuntimeRoutes = PROVIDERS_ADMIN_ROUTES,
) => runtimesRequest('cancelProviderRuntime', api, routes, 'runtimesCancel', { provider });

export const checkProviderRuntimeUpdates = (
  api: TeamApiFunction,
  routes: ProviderRuntimeRoutes = PROVIDERS_ADMIN_ROUTES,
) => runtimesRequest('checkProviderRuntimeUpdates', api, routes, 'runtimesCheck');

/**
 * Without a route table the oldest paths are used, so a caller that knows the host to be newer has
 * to pass its table.
 */
export const getProviderApiKeyState = (
  api: TeamApiFunction,
  provider: string,
  routes: ProviderApiKeyRoutes = PROVIDERS_ADMIN_ROUTES,
) =>
  adminOperation('getProviderApiKeyState', async () => {
    const status = await api('POST', routes.apiKeyState, decodeProviderApiKeyStatus, { provider });
    // The provider is added from the argument, so a caller that asks about several can tell the
    // answers apart.
    return { provider, status };
  });

/**
 * Resolves to the agent status, not to the state of the key; call getProviderApiKeyState for that.
 */
export const setProviderApiKey = (
  api: TeamApiFunction,
  { provider, key }: { provider: string; key: string },
  routes: ProviderApiKeyRoutes = PROVIDERS_ADMIN_ROUTES,
) => providerChange(api, routes.apiKeySet, { provider, key });

export const clearProviderApiKey = (
  api: TeamApiFunction,
  provider: string,
  routes: ProviderApiKeyRoutes = PROVIDERS_ADMIN_ROUTES,
) => providerChange(api, routes.apiKeyClear, { provider });

/**
 * Starts a login and returns its details. Submitting or cancelling it goes through providerChange
 * and returns the agent status instead.
 */
export const startProviderCodeLogin = (
  api: TeamApiFunction,
  provider: string,
  routes: ProviderCodeLoginRoutes = PROVIDERS_ADMIN_ROUTES,
) =>
  adminOperation('startProviderCodeLogin', () =>
    api('POST', routes.codeLoginStart, decodeProviderCodeLoginStart, { provider }),
  );

/** The oldest table has no path for it. */
export const submitProviderCodeLogin = (
  api: TeamApiFunction,
  { provider, code }: { provider: string; code: string },
  routes: Routes<'codeLoginSubmit'>,
) => providerChange(api, routes.codeLoginSubmit, { provider, code });

/**
 * Identifies the login by provider, since the body carries no id of the login itself.
 */
export const cancelProviderCodeLogin = (
  api: TeamApiFunction,
  provider: string,
  routes: ProviderCodeLoginRoutes = PROVIDERS_ADMIN_ROUTES,
) => providerChange(api, routes.codeLoginCancel, { provider });

// The sign-in relay serves providers and MCP servers alike.

export const startProviderSignInRelay = adminRequest(
  'startProviderSignInRelay',
  SIGN_IN_RELAY_ROUTES.providerStart,
  decodeSignInRelayFlow,
  (provider: string) => ({ provider }),
);
/**
 * Asks about a flow by the id it was started with. The answer is decoded like that of
 * completeSignInRelay, so one handler can serve both.
 */
export const signInRelayStatus = adminRequest(
  'signInRelayStatus',
  SIGN_IN_RELAY_ROUTES.status,
  decodeSignInRelayStatus,
  (flowId: string) => ({ flowId }),
);
/** The query is that of the address on which the browser ended. */
export const completeSignInRelay = adminRequest(
  'completeSignInRelay',
  SIGN_IN_RELAY_ROUTES.complete,
  decodeSignInRelayStatus,
  (flowId: string, query: string) => ({ flowId, query }),
);
/**
 * Uses the same route as cancelSignInRelay of the MCP requests, but through providerChange, so the
 * caller also gets the agent status after the flow is cancelled.
 */
export const cancelProviderSignInRelay = (api: TeamApiFunction, flowId: string) =>
  providerChange(api, SIGN_IN_RELAY_ROUTES.cancel, { flowId });

/**
 * An account is named by its provider and id together; renaming and removing send both.
 */
export type ProviderAccount = { provider: string; accountId: string };

export const listProviderAccounts = adminRequest(
  'listProviderAccounts',
  PROVIDER_ACCOUNTS_ROUTES.list,
  decodeHostProviderAccounts,
);
/**
 * Takes no argument and so is not limited to one account or provider, unlike providerUsageResets,
 * which names a provider.
 */
export const providerAccountUsage = adminRequest(
  'providerAccountUsage',
  PROVIDER_ACCOUNTS_ROUTES.usage,
  decodeHostProviderAccountUsage,
);
/** Null takes the label away. */
export const renameProviderAccount = adminRequest(
  'renameProviderAccount',
  PROVIDER_ACCOUNTS_ROUTES.rename,
  ignoreResponse,
  copyOf<ProviderAccount & { label: string | null }>,
);
/**
 * The answer is ignored, as it is for renaming, so the caller has to list the accounts again to
 * see the result.
 */
export const removeProviderAccount = adminRequest(
  'removeProviderAccount',
  PROVIDER_ACCOUNTS_ROUTES.remove,
  ignoreResponse,
  copyOf<ProviderAccount>,
);
/** Null for the account that the host uses by itself. */
export const setAgentProviderAccount = adminRequest(
  'setAgentProviderAccount',
  PROVIDER_ACCOUNTS_ROUTES.setAgent,
  ignoreResponse,
  copyOf<{ agentId: string; accountId: string | null }>,
);
/** Without an account, the sign-in adds one. */
export const startProviderAccountSignInRelay = (
  api: TeamApiFunction,
  relay: ProviderAccountRelay,
  { provider, accountId }: { provider: string; accountId: string | null },
) =>
  adminOperation('startProviderAccountSignInRelay', () =>
    api('POST', relay.routes.start, decodeSignInRelayFlow, { provider, accountId }),
  );
/**
 * The decoder opens a wrapper first: the answer is a record, and its accounts member is what gets
 * decoded and returned.
 */
export const providerUsageResets = adminRequest(
  'providerUsageResets',
  PROVIDER_USAGE_RESET_ROUTES.list,
  (value) => decodeProviderUsageResets(decodeRecord(value, 'provider usage resets').accounts),
  (provider: string) => ({ provider }),
);

export const getHostProviderDefault = adminRequest(
  'getHostProviderDefault',
  PROVIDER_DEFAULT_ROUTES.settings,
  decodeHostProviderDefault,
);
/**
 * Returns the default as decoded from the host's answer, in the shape that getHostProviderDefault
 * returns.
 */
export const setHostProviderDefault = adminRequest(
  'setHostProviderDefault',
  PROVIDER_DEFAULT_ROUTES.update,
  decodeHostProviderDefault,
  copyOf<HostProviderDefault>,
);

export const listCustomProviders = (
  api: TeamApiFunction,
  routes: CustomProviderRoutes = PROVIDERS_ADMIN_ROUTES,
) =>
  adminOperation('listCustomProviders', () =>
    api('POST', routes.customList, decodeCustomProviderSummaries, {}),
  );
/**
 * Models and headers are rebuilt after the spread, so their cleaned lists replace the originals: a
 * model { id: 'm', name: 'M', open: true } is sent as { id: 'm', name: 'M' }. Other fields of the
 * input go along unchanged.
 */
export const saveCustomProvider = (
  api: TeamApiFunction,
  input: CustomProviderInput,
  routes: CustomProviderRoutes = PROVIDERS_ADMIN_ROUTES,
) =>
  adminOperation('saveCustomProvider', () =>
    api('POST', routes.customSave, decodeCustomProviderResult, {
      ...input,
      models: input.models.map(({ id, name }) => ({ id, name })),
      headers: input.headers.map(({ name, value }) => ({ name, value })),
    }),
  );
/**
 * Decoded like saving, so both changes report their result in one shape, which differs from the
 * summaries of the list.
 */
export const deleteCustomProvider = (
  api: TeamApiFunction,
  { id }: { id: string },
  routes: CustomProviderRoutes = PROVIDERS_ADMIN_ROUTES,
) =>
  adminOperation('deleteCustomProvider', () =>
    api('POST', routes.customDelete, decodeCustomProviderResult, { id }),
  );

export const listCustomAgents = adminRequest(
  'listCustomAgents',
  CUSTOM_AGENTS_ROUTES.list,
  decodeCustomAgentSummaries,
);
/**
 * The body is built from named fields without a spread, so a new field of CustomAgentInput reaches
 * the host only once it is added here. In saveCustomProvider, new top-level fields pass by
 * themselves.
 */
export const saveCustomAgent = adminRequest(
  'saveCustomAgent',
  CUSTOM_AGENTS_ROUTES.save,
  decodeCustomAgentResult,
  ({ id, name, command, args, env, usagePrompt }: CustomAgentInput) => ({
    id,
    name,
    command,
    args: [...args],
    env: env.map((variable) => ({ name: variable.name, value: variable.value })),
    usagePrompt,
  }),
);
/**
 * Takes the bare id, where deleteCustomProvider takes an object with the id in it.
 */
export const deleteCustomAgent = adminRequest(
  'deleteCustomAgent',
  CUSTOM_AGENTS_ROUTES.delete,
  decodeCustomAgentResult,
  (id: string) => ({ id }),
);
