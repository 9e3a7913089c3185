/*
 * Gives the runtime routes their v2 paths and codecs. The same provider list feeds both the choice
 * in a request and the runtimes in the answer, so an addition to it widens both at once.
 */
import { oneOf } from '../route-codecs';
import { runtimeCodecs, runtimesOf } from './provider-codecs';

export const PROVIDERS_RUNTIMES_V2_CAPABILITY = 'providers-runtimes-v2';

export const PROVIDERS_RUNTIMES_V2_ROUTES = {
  runtimesStatus: '/v1/admin/providers/v2/runtimes/status',
  runtimesDownload: '/v1/admin/providers/v2/runtimes/download',
  runtimesCancel: '/v1/admin/providers/v2/runtimes/cancel',
  runtimesCheck: '/v1/admin/providers/v2/runtimes/check-updates',
} as const;

export const PROVIDERS_RUNTIMES_V2_PROVIDERS = [
  'codex',
  'claude',
  'grok',
  'opencode',
  'antigravity',
] as const;

export const PROVIDERS_RUNTIMES_V2_CODECS = runtimeCodecs(
  PROVIDERS_RUNTIMES_V2_ROUTES,
  oneOf(...PROVIDERS_RUNTIMES_V2_PROVIDERS),
  runtimesOf(PROVIDERS_RUNTIMES_V2_PROVIDERS),
);
