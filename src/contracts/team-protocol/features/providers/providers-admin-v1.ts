/*
 * Ties the admin routes for code sign-in, API keys, runtimes and custom providers to their codecs,
 * in one map keyed by path. Each helper gets the whole route table, and all but the custom one get
 * the providers that their group accepts. The groups differ: `opencode` has an API key and a
 * runtime here but no code sign-in.
 */
import { decodeCustomProviderSummaries } from '../../../providers/custom-providers';
import { oneOf, type RouteCodecs } from '../route-codecs';
import { customProviderCodecs } from './custom-provider-harness-v1';
import { apiKeyCodecs, codeSignInCodecs, runtimeCodecs, runtimesOf } from './provider-codecs';

export const PROVIDERS_ADMIN_CAPABILITY = 'providers-admin-v1';

export const PROVIDERS_ADMIN_ROUTES = {
  codeLoginStart: '/v1/admin/providers/code-login/start',
  codeLoginCancel: '/v1/admin/providers/code-login/cancel',
  apiKeyState: '/v1/admin/providers/api-key/state',
  apiKeySet: '/v1/admin/providers/api-key/set',
  apiKeyClear: '/v1/admin/providers/api-key/clear',
  runtimesStatus: '/v1/admin/providers/runtimes/status',
  runtimesDownload: '/v1/admin/providers/runtimes/download',
  runtimesCancel: '/v1/admin/providers/runtimes/cancel',
  runtimesCheck: '/v1/admin/providers/runtimes/check-updates',
  customList: '/v1/admin/providers/custom',
  customSave: '/v1/admin/providers/custom/save',
  customDelete: '/v1/admin/providers/custom/delete',
} as const;

export const PROVIDERS_ADMIN_CODE_SIGN_IN_PROVIDERS = ['codex', 'grok'] as const;

export const PROVIDERS_ADMIN_RUNTIME_PROVIDERS = ['codex', 'claude', 'grok', 'opencode'] as const;

/** Hosts of this age do not know which runtime serves a custom provider. */
function customProviders(value: unknown) {
  // Rest destructuring makes a new object without `harness`, so the decoded summary itself stays
  // as it was.
  return decodeCustomProviderSummaries(value).map(({ harness: _, ...provider }) => provider);
}

/**
 * In a `Map` a later entry replaces an earlier one with the same key, so the paths must stay
 * distinct across the groups.
 */
export const PROVIDERS_ADMIN_CODECS: RouteCodecs = new Map([
  ...codeSignInCodecs(PROVIDERS_ADMIN_ROUTES, oneOf(...PROVIDERS_ADMIN_CODE_SIGN_IN_PROVIDERS)),
  ...apiKeyCodecs(PROVIDERS_ADMIN_ROUTES, oneOf('opencode')),
  ...runtimeCodecs(
    PROVIDERS_ADMIN_ROUTES,
    oneOf(...PROVIDERS_ADMIN_RUNTIME_PROVIDERS),
    runtimesOf(PROVIDERS_ADMIN_RUNTIME_PROVIDERS),
  ),
  ...customProviderCodecs(PROVIDERS_ADMIN_ROUTES, customProviders),
]);
