/*
 * Covers code sign-in, API keys and runtimes on v5 paths with fixed provider lists. Sign-in has a
 * list of its own, while API keys and runtimes share one. The helpers turn the route table and
 * these lists into codecs, which end up in a single map keyed by path.
 */
import { oneOf, type RouteCodecs } from '../route-codecs';
import { apiKeyCodecs, codeSignInCodecs, runtimeCodecs, runtimesOf } from './provider-codecs';

export const PROVIDERS_V5_CAPABILITY = 'providers-v5';

export const PROVIDERS_V5_ROUTES = {
  codeLoginStart: '/v1/admin/providers/v5/code-login/start',
  codeLoginSubmit: '/v1/admin/providers/v5/code-login/submit',
  codeLoginCancel: '/v1/admin/providers/v5/code-login/cancel',
  apiKeyState: '/v1/admin/providers/v5/api-key/state',
  apiKeySet: '/v1/admin/providers/v5/api-key/set',
  apiKeyClear: '/v1/admin/providers/v5/api-key/clear',
  runtimesStatus: '/v1/admin/providers/v5/runtimes/status',
  runtimesDownload: '/v1/admin/providers/v5/runtimes/download',
  runtimesCancel: '/v1/admin/providers/v5/runtimes/cancel',
  runtimesCheck: '/v1/admin/providers/v5/runtimes/check-updates',
} as const;

export const PROVIDERS_V5_SIGN_IN_PROVIDERS = [
  'codex',
  'claude',
  'grok',
  'cursor',
  'cline',
] as const;
/** Those that take an API key or have a runtime to download. */
export const PROVIDERS_V5_RUNTIME_PROVIDERS = [
  'codex',
  'claude',
  'grok',
  'opencode',
  'antigravity',
  'cursor',
  'cline',
  'pi',
  'muse',
] as const;

/**
 * Shared by the API key and runtime routes. A provider added to the list is accepted by both, and
 * a status answer must then have a runtime for it, or it is refused.
 */
const provider = oneOf(...PROVIDERS_V5_RUNTIME_PROVIDERS);

export const PROVIDERS_V5_CODECS: RouteCodecs = new Map([
  ...codeSignInCodecs(PROVIDERS_V5_ROUTES, oneOf(...PROVIDERS_V5_SIGN_IN_PROVIDERS)),
  ...apiKeyCodecs(PROVIDERS_V5_ROUTES, provider),
  ...runtimeCodecs(PROVIDERS_V5_ROUTES, provider, runtimesOf(PROVIDERS_V5_RUNTIME_PROVIDERS)),
]);
