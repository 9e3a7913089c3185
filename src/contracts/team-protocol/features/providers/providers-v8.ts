/*
 * Accepts any provider whose id matches a pattern, where a fixed list would need a change for each
 * new one. As the ids are not known beforehand, runtimes travel as lists whose entries name their
 * own id. One provider codec guards requests and listed entries alike.
 */
import { OPEN_PROVIDER_ID } from '../../../providers/agent-providers';
import { textMatching } from '../../../values/record-guard';
import { count, fields, guarded, list, type RouteCodecs } from '../route-codecs';
import { apiKeyCodecs, codeSignInCodecs, runtimeCodecs, runtimeStatus } from './provider-codecs';

export const PROVIDERS_V8_CAPABILITY = 'providers-v8';

export const PROVIDERS_V8_ROUTES = {
  codeLoginStart: '/v1/admin/providers/v8/code-login/start',
  codeLoginSubmit: '/v1/admin/providers/v8/code-login/submit',
  codeLoginCancel: '/v1/admin/providers/v8/code-login/cancel',
  apiKeyState: '/v1/admin/providers/v8/api-key/state',
  apiKeySet: '/v1/admin/providers/v8/api-key/set',
  apiKeyClear: '/v1/admin/providers/v8/api-key/clear',
  runtimesStatus: '/v1/admin/providers/v8/runtimes/status',
  runtimesDownload: '/v1/admin/providers/v8/runtimes/download',
  runtimesCancel: '/v1/admin/providers/v8/runtimes/cancel',
  runtimesCheck: '/v1/admin/providers/v8/runtimes/check-updates',
} as const;

/** The most runtimes in one list. */
export const PROVIDERS_V8_RUNTIME_LIMIT = 64;

const provider = guarded(textMatching(OPEN_PROVIDER_ID), 'admin provider');
/**
 * Used for `providers` and for `toolRuntimes`, and the limit holds for each list by itself: 64 of
 * both are accepted together.
 */
const runtimes = list(runtimeStatus({ id: provider }), PROVIDERS_V8_RUNTIME_LIMIT);

export const PROVIDERS_V8_CODECS: RouteCodecs = new Map([
  ...codeSignInCodecs(PROVIDERS_V8_ROUTES, provider),
  ...apiKeyCodecs(PROVIDERS_V8_ROUTES, provider),
  ...runtimeCodecs(
    PROVIDERS_V8_ROUTES,
    provider,
    fields({ revision: count, providers: runtimes, toolRuntimes: runtimes }),
  ),
]);
