/**
 * Names the capability and the admin paths of providers v8, with a limit of 64 for runtimes. The
 * path keys equal those of `PROVIDERS_V5_ROUTES`, so the table also fits code that is typed by
 * those keys.
 */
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

export const PROVIDERS_V8_RUNTIME_LIMIT = 64;
