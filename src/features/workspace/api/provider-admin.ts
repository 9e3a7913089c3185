/*
 * Builds the object through which the AI providers of one server are read and changed.
 * createProviderAdmin takes the server's api function and its capability list, has providerRoutes
 * settle one set of paths for each area, and passes the fitting set to the request helpers, so
 * callers need not choose paths. Four optional areas come from functions of their own, each made
 * only when its capability is present. Calls go through runTeamRequest, except the status read and
 * the registry, which hand a route and a decoder straight to api. Sign-ins that start by relay
 * give an id for the calls that follow.
 */
import type { AgentProviderRef } from '#/contracts/providers/agent-providers';
import {
  decodeRegistryEntries,
  decodeRegistryInstallResult,
  decodeRegistryOperations,
} from '#/contracts/providers/agent-registry';
import type { CustomAgentInput } from '#/contracts/providers/custom-agents';
import type { CustomProviderInput } from '#/contracts/providers/custom-providers';
import {
  ACP_REGISTRY_CAPABILITY,
  ACP_REGISTRY_ROUTES,
} from '#/contracts/team-protocol/features/providers/acp-registry-v1';
import { CUSTOM_AGENTS_CAPABILITY } from '#/contracts/team-protocol/features/providers/custom-agents-v1';
import { providerAccountRelay } from '#/contracts/team-protocol/features/providers/provider-account-relay-v2';
import { PROVIDER_ACCOUNTS_CAPABILITY } from '#/contracts/team-protocol/features/providers/provider-accounts-v1';
import { PROVIDER_DEFAULT_CAPABILITY } from '#/contracts/team-protocol/features/providers/provider-default-v1';
import { SIGN_IN_RELAY_PROVIDERS } from '#/contracts/team-protocol/features/providers/sign-in-relay-v1';
import { TEAM_API_ROUTES } from '#/contracts/team-protocol/team-api-routes';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { isOneOf } from '#/contracts/values/value-guards';
import { textError } from '#/i18n/text-error';
import type { TeamApiFunction } from '#/team-client/requests/request-types';
import {
  cancelProviderCodeLogin,
  cancelProviderRuntime,
  cancelProviderSignInRelay,
  checkProviderRuntimeUpdates,
  clearProviderApiKey,
  completeSignInRelay,
  decodeAgentStatus,
  deleteCustomAgent,
  deleteCustomProvider,
  downloadProviderRuntime,
  getHostProviderDefault,
  getProviderApiKeyState,
  getProviderRuntimes,
  listCustomAgents,
  listCustomProviders,
  listProviderAccounts,
  removeProviderAccount,
  renameProviderAccount,
  saveCustomAgent,
  saveCustomProvider,
  setHostProviderDefault,
  setProviderApiKey,
  signInRelayStatus,
  startProviderAccountSignInRelay,
  startProviderCodeLogin,
  startProviderSignInRelay,
  submitProviderCodeLogin,
} from '#/team-client/team-admin/provider-requests';
import { runTeamRequest } from '../model/team-request';
import { providerRoutes } from './provider-routes';

/**
 * Derived from what the function returns, so a new method is part of the type at once. The four
 * optional areas are nullable in it, and callers have to check them before use.
 */
export type ProviderAdmin = ReturnType<typeof createProviderAdmin>;

/**
 * Makes the error at the moment of a refusal. Both relay starts throw it before they send
 * anything.
 */
const signInRefusal = () => textError('mobile.server.providers.signInUnsupported');

/** What the user changes about the AI providers of one server, as it was able to when this is made. */
export function createProviderAdmin(api: TeamApiFunction, capabilities: readonly string[]) {
  // Compares whole capability strings. Routes and optional areas are settled with it once, while
  // the object is built, so a changed capability list calls for a new object.
  const has = (capability: string) => capabilities.includes(capability);
  const routes = providerRoutes(has);
  return {
    capabilities,
    // Gives the caller what api itself returns or throws, without the step through runTeamRequest
    // that readRuntimes takes.
    readStatus: () => api('GET', TEAM_API_ROUTES.agents.status, decodeAgentStatus),

    // Reading, downloading, checking and cancelling share routes.runtimes: a download has to be
    // cancelled on the same set of paths on which it was started.
    readRuntimes: () => runTeamRequest(getProviderRuntimes(api, routes.runtimes)),
    download: (provider: string) =>
      runTeamRequest(downloadProviderRuntime(api, provider, routes.runtimes)),
    checkUpdates: () => runTeamRequest(checkProviderRuntimeUpdates(api, routes.runtimes)),
    cancelDownload: (provider: string) =>
      runTeamRequest(cancelProviderRuntime(api, provider, routes.runtimes)),

    // Starting and cancelling share one set of routes, while submitCode uses a set chosen on its
    // own. For a server with the V4 capability, both choices come to the V4 routes.
    startCodeSignIn: (provider: string) =>
      runTeamRequest(startProviderCodeLogin(api, provider, routes.codeSignIn)),
    submitCode: (provider: string, code: string) =>
      runTeamRequest(submitProviderCodeLogin(api, { provider, code }, routes.submittedCode)),
    cancelCodeSignIn: (provider: string) =>
      runTeamRequest(cancelProviderCodeLogin(api, provider, routes.codeSignIn)),

    /** Gives the id of the sign-in, which goes on in a browser of the phone. */
    async startRelay(provider: string) {
      // Refuses a provider outside the fixed list before a request is made. As the method is
      // async, the caller sees a rejected promise and not a direct throw.
      if (!isOneOf(SIGN_IN_RELAY_PROVIDERS, provider)) throw signInRefusal();
      return (await runTeamRequest(startProviderSignInRelay(api, provider))).flowId;
    },
    // Takes the id that startRelay gave. Status, completion and cancelling name the sign-in by
    // this id alone, without the provider.
    relayStatus: (flowId: string) => runTeamRequest(signInRelayStatus(api, flowId)),
    /** The query is that of the address on which the browser ended. */
    completeRelay: (flowId: string, query: string) =>
      runTeamRequest(completeSignInRelay(api, flowId, query)),
    cancelRelay: (flowId: string) => runTeamRequest(cancelProviderSignInRelay(api, flowId)),

    // Unwraps the answer to its status field. Reading, setting and clearing a key use the same
    // routes.keys, so a key is looked up where it was stored.
    keyState: async (provider: string) =>
      (await runTeamRequest(getProviderApiKeyState(api, provider, routes.keys))).status,
    setKey: (provider: string, key: string) =>
      runTeamRequest(setProviderApiKey(api, { provider, key }, routes.keys)),
    clearKey: (provider: string) => runTeamRequest(clearProviderApiKey(api, provider, routes.keys)),

    listCustom: () => runTeamRequest(listCustomProviders(api, routes.custom)),
    saveCustom: (input: CustomProviderInput) =>
      runTeamRequest(saveCustomProvider(api, input, routes.custom)),
    deleteCustom: (id: string) => runTeamRequest(deleteCustomProvider(api, { id }, routes.custom)),

    // Null where the server can't.
    accounts: has(PROVIDER_ACCOUNTS_CAPABILITY) ? accountAdmin(api, has) : null,
    customAgents: has(CUSTOM_AGENTS_CAPABILITY) ? customAgentAdmin(api) : null,
    registry: has(ACP_REGISTRY_CAPABILITY) ? registryAdmin(api) : null,
    defaultProvider: has(PROVIDER_DEFAULT_CAPABILITY) ? defaultProviderAdmin(api) : null,
  };
}

/**
 * Having accounts does not mean being able to sign in: that also takes a relay. Without one,
 * accounts can still be listed, renamed and removed, while canSignIn is false for every provider.
 */
function accountAdmin(api: TeamApiFunction, has: (capability: string) => boolean) {
  // Looked up once and then used twice: its provider list decides who may sign in, and the relay
  // itself goes along with the request that starts the sign-in.
  const relay = providerAccountRelay(has);
  return {
    list: () => runTeamRequest(listProviderAccounts(api)),
    /** Null takes the label away. */
    rename: (provider: string, accountId: string, label: string | null) =>
      runTeamRequest(renameProviderAccount(api, { provider, accountId, label })),
    remove: (provider: string, accountId: string) =>
      runTeamRequest(removeProviderAccount(api, { provider, accountId })),
    // Without a relay the optional chain gives undefined; the comparison turns that into a plain
    // false.
    canSignIn: (provider: string) => relay?.providers.includes(provider) === true,
    /** Signs the account in, or a new one when none is named. Gives the id of the sign-in. */
    async startRelay(provider: string, accountId: string | null) {
      // The same test as canSignIn, made again for callers that did not ask first. A missing relay
      // counts as a refusal too, so below this line relay is known to be set.
      if (!relay?.providers.includes(provider)) throw signInRefusal();
      const account = { provider, accountId };
      return (await runTeamRequest(startProviderAccountSignInRelay(api, relay, account))).flowId;
    },
  };
}

function customAgentAdmin(api: TeamApiFunction) {
  return {
    list: () => runTeamRequest(listCustomAgents(api)),
    save: (agent: CustomAgentInput) => runTeamRequest(saveCustomAgent(api, agent)),
    remove: (id: string) => runTeamRequest(deleteCustomAgent(api, id)),
  };
}

/** The public registry from which a server installs command-line agents. */
function registryAdmin(api: TeamApiFunction) {
  // The two reads are POST requests as well: the search text travels in the body, and status sends
  // an empty object.
  const { search, status, install, cancel, remove } = ACP_REGISTRY_ROUTES;
  return {
    search: (query: string) => api('POST', search, decodeRegistryEntries, { query }),
    status: () => api('POST', status, decodeRegistryOperations, {}),
    // Sends both ids in a copy of the entry. Cancelling and removing later need only the
    // registryId.
    install: (entry: { registryId: string; customAgentId: string }) =>
      api('POST', install, decodeRegistryInstallResult, { ...entry }),
    cancel: (registryId: string) => api('POST', cancel, ignoreResponse, { registryId }),
    remove: (registryId: string) => api('POST', remove, ignoreResponse, { registryId }),
  };
}

function defaultProviderAdmin(api: TeamApiFunction) {
  return {
    read: () => runTeamRequest(getHostProviderDefault(api)),
    /** The server chooses the model. */
    set: (provider: AgentProviderRef) =>
      runTeamRequest(setHostProviderDefault(api, { provider, model: null })),
  };
}
