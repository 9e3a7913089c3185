/*
 * Joins code sign-in and runtimes in one set of v4 routes. Each group has its own provider list,
 * and the two codec groups are spread into a single map keyed by path.
 */
import { oneOf, type RouteCodecs } from '../route-codecs';
import { codeSignInCodecs, runtimeCodecs, runtimesOf } from './provider-codecs';

export const PROVIDERS_V4_CAPABILITY = 'providers-v4';

export const PROVIDERS_V4_ROUTES = {
  codeLoginStart: '/v1/admin/providers/v4/code-login/start',
  codeLoginSubmit: '/v1/admin/providers/v4/code-login/submit',
  codeLoginCancel: '/v1/admin/providers/v4/code-login/cancel',
  runtimesStatus: '/v1/admin/providers/v4/runtimes/status',
  runtimesDownload: '/v1/admin/providers/v4/runtimes/download',
  runtimesCancel: '/v1/admin/providers/v4/runtimes/cancel',
  runtimesCheck: '/v1/admin/providers/v4/runtimes/check-updates',
} as const;

export const PROVIDERS_V4_RUNTIME_PROVIDERS = [
  'codex',
  'claude',
  'grok',
  'opencode',
  'antigravity',
  'cursor',
  'cline',
] as const;
/**
 * Shorter than the runtime list: `opencode` and `antigravity` have a runtime but no code sign-in,
 * so a provider added above does not become a sign-in choice by itself.
 */
export const PROVIDERS_V4_SIGN_IN_PROVIDERS = [
  'codex',
  'claude',
  'grok',
  'cursor',
  'cline',
] as const;

export const PROVIDERS_V4_CODECS: RouteCodecs = new Map([
  ...codeSignInCodecs(PROVIDERS_V4_ROUTES, oneOf(...PROVIDERS_V4_SIGN_IN_PROVIDERS)),
  ...runtimeCodecs(
    PROVIDERS_V4_ROUTES,
    oneOf(...PROVIDERS_V4_RUNTIME_PROVIDERS),
    runtimesOf(PROVIDERS_V4_RUNTIME_PROVIDERS),
  ),
]);
