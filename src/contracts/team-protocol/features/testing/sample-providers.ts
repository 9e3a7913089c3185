/*
 * Builds example requests and answers for the provider, custom agent, account, sign-in and MCP
 * routes, and gathers them in one exported array of route, request and answer tuples. Small
 * fixtures come first and are spread into larger ones, so that an id in a request matches the id
 * in its answer. Helper functions take a route table and return the tuples for one group of
 * routes, which lets several protocol versions share the same examples. All of it runs once while
 * the module loads, so a fixture must stand above the first constant that reads it.
 */
import { ACP_REGISTRY_ROUTES } from '../providers/acp-registry-v1';
import { CUSTOM_AGENTS_ROUTES } from '../providers/custom-agents-v1';
import { CUSTOM_PROVIDER_HARNESS_ROUTES } from '../providers/custom-provider-harness-v1';
import { MCP_ROUTES } from '../providers/mcp-routes';
import { MCP_SIGN_IN_APP_ROUTES } from '../providers/mcp-sign-in-app-v1';
import { MCP_SIGN_IN_ROUTES } from '../providers/mcp-sign-in-v1';
import { PROVIDER_ACCOUNT_RELAY_ROUTES } from '../providers/provider-account-relay-v1';
import { PROVIDER_ACCOUNT_RELAY_V2_ROUTES } from '../providers/provider-account-relay-v2';
import { PROVIDER_ACCOUNTS_ROUTES } from '../providers/provider-accounts-v1';
import { PROVIDER_DEFAULT_ROUTES } from '../providers/provider-default-v1';
import { PROVIDER_USAGE_RESET_ROUTES } from '../providers/provider-usage-reset-v1';
import { PROVIDERS_ADMIN_ROUTES } from '../providers/providers-admin-v1';
import { PROVIDERS_RUNTIMES_V2_ROUTES } from '../providers/providers-runtimes-v2';
import { PROVIDERS_SIGN_IN_V3_ROUTES } from '../providers/providers-sign-in-v3';
import { PROVIDERS_V4_ROUTES, PROVIDERS_V4_RUNTIME_PROVIDERS } from '../providers/providers-v4';
import { PROVIDERS_V5_ROUTES, PROVIDERS_V5_RUNTIME_PROVIDERS } from '../providers/providers-v5';
import { PROVIDERS_V8_ROUTES } from '../providers/providers-v8';
import { SIGN_IN_RELAY_ROUTES } from '../providers/sign-in-relay-v1';
import type { RouteExample } from './sample-route';

/**
 * Keyed answers hold this very object under each provider and under bun, so changing it in place
 * would change them all.
 */
const runtime = {
  phase: 'downloading',
  progress: 40,
  message: null,
  version: '1.4.0',
  availableVersion: '1.5.0',
};
/**
 * Keys the runtimes by provider id: ['codex', 'grok'] gives providers { codex: runtime, grok:
 * runtime }. An id listed twice would collapse into one key, and an empty list gives an empty
 * object.
 */
const runtimesOf = (providers: readonly string[]) => ({
  revision: 7,
  providers: Object.fromEntries(providers.map((provider) => [provider, runtime])),
  toolRuntimes: { bun: runtime },
});
/**
 * The same facts as runtimesOf gives, but as arrays whose entries carry their own id. The V8
 * routes answer in this form, so the two shapes can't be swapped.
 */
const listedRuntimes = {
  revision: 7,
  providers: PROVIDERS_V5_RUNTIME_PROVIDERS.map((id) => ({ id, ...runtime })),
  toolRuntimes: [{ id: 'bun', ...runtime }],
};

/**
 * Names just the four keys that runtimeExamples reads. A route table with further routes still
 * fits, while one that lacks any of these fails to compile.
 */
type RuntimeRoutes = Readonly<
  Record<'runtimesStatus' | 'runtimesDownload' | 'runtimesCancel' | 'runtimesCheck', string>
>;

/**
 * All four routes answer with the full set of runtimes, even those that name one provider. The
 * answer is typed unknown because it may be keyed by provider or listed, depending on the version
 * of the routes.
 */
const runtimeExamples = (routes: RuntimeRoutes, runtimes: unknown): RouteExample[] => [
  [routes.runtimesStatus, {}, runtimes],
  [routes.runtimesDownload, { provider: 'codex' }, runtimes],
  [routes.runtimesCancel, { provider: 'codex' }, runtimes],
  [routes.runtimesCheck, {}, runtimes],
];

/**
 * The complete URL is the plain verification URL with the userCode added as a query, so the three
 * values must be changed together.
 */
const signInStart = {
  kind: 'code',
  userCode: 'ABCD-1234',
  verificationUrl: 'https://login.example/device',
  expiresAt: 1_772_352_000_000,
  verificationUrlComplete: 'https://login.example/device?code=ABCD-1234',
};

/**
 * Only the start route answers with data. The code sent on submit is unrelated to the userCode of
 * the start answer, and it contains a space.
 */
const signInExamples = (
  routes: Readonly<Record<'codeLoginStart' | 'codeLoginSubmit' | 'codeLoginCancel', string>>,
): RouteExample[] => [
  [routes.codeLoginStart, { provider: 'codex' }, signInStart],
  [routes.codeLoginSubmit, { provider: 'codex', code: '481 516' }, {}],
  [routes.codeLoginCancel, { provider: 'codex' }, {}],
];

/**
 * The key travels in the set request alone; the state route answers with a status and never
 * repeats the key.
 */
const apiKeyExamples = (
  routes: Readonly<Record<'apiKeyState' | 'apiKeySet' | 'apiKeyClear', string>>,
): RouteExample[] => [
  [routes.apiKeyState, { provider: 'opencode' }, { status: 'saved' }],
  [routes.apiKeySet, { provider: 'opencode', key: 'sk-example' }, {}],
  [routes.apiKeyClear, { provider: 'opencode' }, {}],
];

/**
 * The provider as a host answers it: hasApiKey tells that a key exists, without the key itself.
 */
const customProvider = {
  id: 'studio',
  name: 'Studio models',
  baseUrl: 'http://10.0.0.5:8080/v1',
  hasApiKey: true,
  models: [{ id: 'coder-2', name: 'Coder 2' }],
};
/**
 * Turns the answer into a save request. The rest pattern drops hasApiKey, which belongs to
 * answers, and keeps id, name, baseUrl and models beside the added apiKey and headers.
 */
const { hasApiKey: _, ...customProviderChange } = {
  ...customProvider,
  apiKey: null,
  headers: [{ name: 'X-Team', value: 'design' }],
};
/**
 * Only the answers gain the harness; the save request in customProviderExamples stays the same for
 * both route tables.
 */
const withHarness = { ...customProvider, harness: 'opencode' };

/**
 * The list route answers with a bare array, while save and delete wrap theirs in providers.
 * Deleting the one example provider therefore leaves an empty list.
 */
const customProviderExamples = (
  routes: Readonly<Record<'customList' | 'customSave' | 'customDelete', string>>,
  provider: unknown,
): RouteExample[] => [
  [routes.customList, {}, [provider]],
  [routes.customSave, customProviderChange, { providers: [provider] }],
  [routes.customDelete, { id: customProvider.id }, { providers: [] }],
];

const customAgent = {
  id: 'goose',
  name: 'Goose',
  command: 'goose',
  args: ['acp'],
  usagePrompt: '/usage',
};
/**
 * An answer gives only the names of the environment variables; the change below sends name and
 * value pairs instead.
 */
const customAgents = [{ ...customAgent, envNames: ['GOOSE_TOKEN'] }];
const customAgentChange = { ...customAgent, env: [{ name: 'GOOSE_TOKEN', value: null }] };

const registryEntry = {
  id: 'goose',
  name: 'Goose',
  description: 'An agent for the command line.',
  version: '2.1.0',
  installedVersion: null,
  distributions: [],
  customAgentId: null,
};

/**
 * Serves as both request and answer of the update route, which thus echoes what was set.
 */
const providerDefault = { provider: 'claude', model: 'sonnet-5' };

/**
 * Requests call this id accountId, while the account list below calls the same value id.
 */
const account = { provider: 'codex', accountId: 'a0123456789abcdef' };
const accounts = {
  providers: [
    {
      provider: account.provider,
      accounts: [
        {
          id: account.accountId,
          label: 'Work',
          email: 'mira@example.com',
          state: 'connected',
          message: null,
        },
      ],
    },
  ],
  agents: [{ agentId: 'mira', accountId: account.accountId }],
};
/**
 * Inside this module the name hides the global window.
 */
const window = { usedPercent: 62, windowDurationMins: 300, resetsAt: 1_772_352_000 };
const usage = {
  limits: [{ id: 'codex', accountId: account.accountId, primary: window, secondary: null }],
};

/**
 * With the http transport, url and headers are filled, and the fields for starting a command are
 * left empty.
 */
const server = {
  id: '',
  name: 'Issues',
  transport: 'http',
  enabled: true,
  command: '',
  args: [],
  env: [],
  envPassthrough: [],
  workingDirectory: '',
  url: 'https://issues.example/mcp',
  headers: [{ key: 'X-Team', value: 'design' }],
};
const serverId = { mcpServerId: 'mcp-1' };
/**
 * Answers say only whether a secret is saved; the save request has a clientSecret field instead,
 * here null.
 */
const signInApp = {
  redirectUrl: 'https://host.example/return',
  app: { clientId: 'c-1', secretSaved: true, scope: 'read' },
};
const signIns = [{ ...serverId, signedIn: false, needsSignIn: true }];
/**
 * The start routes answer with this id, and the status, complete and cancel requests send it back.
 */
const flow = { flowId: 'flow-1' };
/**
 * The state 's1' appears in the URL, in the callback and in the query of the complete request, and
 * has to be the same in all three.
 */
const waiting = {
  authorizeUrl: 'https://login.example/authorize?state=s1',
  callback: { port: 41_234, path: '/callback', state: 's1' },
  result: null,
};
/**
 * The reverse of waiting: the URL and callback are null once there is a result, which here is a
 * failure with its error text.
 */
const finished = {
  authorizeUrl: null,
  callback: null,
  result: { toolCount: 0, error: 'The sign-in took too long.' },
};

/**
 * The admin and V2 runtime examples spell out their providers, four and five of them, whereas V4
 * and V5 take theirs from the contract's own constants and follow any change there. The admin code
 * login is written by hand because its start answers { kind: 'connected' } and it has no submit
 * example.
 */
export const PROVIDER_EXAMPLES: readonly RouteExample[] = [
  [PROVIDERS_ADMIN_ROUTES.codeLoginStart, { provider: 'grok' }, { kind: 'connected' }],
  [PROVIDERS_ADMIN_ROUTES.codeLoginCancel, { provider: 'grok' }, {}],
  ...apiKeyExamples(PROVIDERS_ADMIN_ROUTES),
  ...runtimeExamples(PROVIDERS_ADMIN_ROUTES, runtimesOf(['codex', 'claude', 'grok', 'opencode'])),
  ...customProviderExamples(PROVIDERS_ADMIN_ROUTES, customProvider),
  ...runtimeExamples(
    PROVIDERS_RUNTIMES_V2_ROUTES,
    runtimesOf(['codex', 'claude', 'grok', 'opencode', 'antigravity']),
  ),
  ...signInExamples(PROVIDERS_SIGN_IN_V3_ROUTES),
  ...signInExamples(PROVIDERS_V4_ROUTES),
  ...runtimeExamples(PROVIDERS_V4_ROUTES, runtimesOf(PROVIDERS_V4_RUNTIME_PROVIDERS)),
  ...signInExamples(PROVIDERS_V5_ROUTES),
  ...apiKeyExamples(PROVIDERS_V5_ROUTES),
  ...runtimeExamples(PROVIDERS_V5_ROUTES, runtimesOf(PROVIDERS_V5_RUNTIME_PROVIDERS)),
  ...signInExamples(PROVIDERS_V8_ROUTES),
  ...apiKeyExamples(PROVIDERS_V8_ROUTES),
  ...runtimeExamples(PROVIDERS_V8_ROUTES, listedRuntimes),
  ...customProviderExamples(CUSTOM_PROVIDER_HARNESS_ROUTES, withHarness),

  [CUSTOM_AGENTS_ROUTES.list, {}, customAgents],
  [CUSTOM_AGENTS_ROUTES.save, customAgentChange, { agents: customAgents }],
  [CUSTOM_AGENTS_ROUTES.delete, { id: 'goose' }, { agents: [] }],
  [ACP_REGISTRY_ROUTES.search, { query: 'goose' }, [registryEntry]],
  [
    ACP_REGISTRY_ROUTES.status,
    {},
    [{ registryId: 'goose', state: 'failed', message: 'The download broke off.' }],
  ],
  [ACP_REGISTRY_ROUTES.install, { registryId: 'goose', customAgentId: 'goose' }, {}],
  [ACP_REGISTRY_ROUTES.cancel, { registryId: 'goose' }, {}],
  [ACP_REGISTRY_ROUTES.remove, { registryId: 'goose' }, {}],

  [PROVIDER_DEFAULT_ROUTES.settings, {}, { provider: null, model: null }],
  [PROVIDER_DEFAULT_ROUTES.update, providerDefault, providerDefault],
  [PROVIDER_ACCOUNTS_ROUTES.list, {}, accounts],
  [PROVIDER_ACCOUNTS_ROUTES.usage, {}, usage],
  [PROVIDER_ACCOUNTS_ROUTES.rename, { ...account, label: null }, {}],
  [PROVIDER_ACCOUNTS_ROUTES.remove, account, {}],
  [PROVIDER_ACCOUNTS_ROUTES.setAgent, { agentId: 'mira', accountId: null }, {}],
  [
    PROVIDER_USAGE_RESET_ROUTES.list,
    { provider: 'codex' },
    { accounts: [{ ...account, available: 2 }] },
  ],

  [SIGN_IN_RELAY_ROUTES.mcpStart, { config: server }, flow],
  [SIGN_IN_RELAY_ROUTES.providerStart, { provider: 'antigravity' }, flow],
  [SIGN_IN_RELAY_ROUTES.status, flow, waiting],
  [SIGN_IN_RELAY_ROUTES.complete, { ...flow, query: 'code=1&state=s1' }, finished],
  [SIGN_IN_RELAY_ROUTES.cancel, flow, {}],
  [PROVIDER_ACCOUNT_RELAY_ROUTES.start, account, flow],
  [PROVIDER_ACCOUNT_RELAY_V2_ROUTES.start, { provider: 'grok', accountId: null }, flow],
  [MCP_SIGN_IN_ROUTES.list, {}, signIns],
  [MCP_SIGN_IN_ROUTES.start, { config: server }, {}],
  [MCP_SIGN_IN_ROUTES.signOut, serverId, signIns],
  [MCP_SIGN_IN_APP_ROUTES.get, serverId, signInApp],
  [
    MCP_SIGN_IN_APP_ROUTES.save,
    { ...serverId, clientId: 'c-1', clientSecret: null, scope: 'read' },
    signInApp,
  ],
  [MCP_SIGN_IN_APP_ROUTES.remove, serverId, { redirectUrl: null, app: null }],

  [MCP_ROUTES.list, {}, [server]],
  [MCP_ROUTES.save, { config: server }, [server]],
  [MCP_ROUTES.remove, serverId, []],
  [MCP_ROUTES.toggle, { ...serverId, enabled: false }, [server]],
  [MCP_ROUTES.test, { config: server }, { toolCount: 12, error: null }],
];
