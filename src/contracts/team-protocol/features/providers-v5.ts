/*
 * Defines the provider administration routes of v5: code login, API keys and runtimes.
 * `providerCodecs` turns a table of paths and three codecs, which say how providers are named and
 * how runtimes are listed, into the route map. The v5 map at the end calls it with fixed provider
 * lists, so an id outside them is refused.
 */
import { PROVIDER_RUNTIME_PHASES } from '../../providers/provider-runtimes';
import { PROVIDER_API_KEY_STATES } from '../../providers/provider-sign-in';
import {
  adminRoute,
  count,
  empty,
  fields,
  nullable,
  oneOf,
  type RouteCodecs,
  string,
  type ValueCodec,
  variant,
} from './route-codecs';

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

/**
 * Each of these is also in the runtime list below; `opencode`, `antigravity`, `pi` and `muse` are
 * there only and so cannot start a code login.
 */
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

const url = string(2048);
/**
 * Plain members, not a codec, so that each kind of sign-in that sends the user to a page can
 * spread them in.
 */
const PAGE = { verificationUrl: url, expiresAt: count };

/**
 * Each alternative repeats its own key as `kind`. `connected` carries no page, as there is nothing
 * left for the user to open.
 */
const signInStart = variant({
  code: fields(
    { kind: oneOf('code'), userCode: string(64), ...PAGE },
    { verificationUrlComplete: url },
  ),
  paste: fields({ kind: oneOf('paste'), ...PAGE }),
  link: fields({ kind: oneOf('link'), ...PAGE }),
  connected: fields({ kind: oneOf('connected') }),
});

/** How far a host is with one runtime. In a list, `head` tells which. */
export function runtimeStatus(
  head: Readonly<Record<string, ValueCodec<unknown>>> = {},
): ValueCodec<unknown> {
  // Used twice: the current version must be present but may be null, while `availableVersion` may
  // also be missing.
  const version = nullable(string(128));
  return fields(
    {
      ...head,
      phase: oneOf(...PROVIDER_RUNTIME_PHASES),
      progress: nullable(count),
      message: nullable(string(1024)),
      version,
    },
    { availableVersion: version },
  );
}

/**
 * What differs between the versions. Sign-in has its own provider codec because fewer providers
 * support it than have an API key or a runtime.
 */
type ProviderRecords = {
  signInProvider: ValueCodec<string>;
  provider: ValueCodec<string>;
  runtimes: ValueCodec<unknown>;
};

/** Both versions have the same routes; they name providers and list runtimes in their own ways. */
export function providerCodecs(
  routes: Readonly<Record<keyof typeof PROVIDERS_V5_ROUTES, string>>,
  { signInProvider, provider, runtimes }: ProviderRecords,
): RouteCodecs {
  // Left as plain members because submitting a code adds one more; `named` is used as it is and
  // can be a finished codec.
  const signIn = { provider: signInProvider };
  const named = fields({ provider });
  // The four runtime routes answer with the same full listing, so a caller can replace what it
  // holds after a download or a cancel. Reading the status and checking for updates name no
  // provider.
  return new Map([
    [routes.codeLoginStart, adminRoute(fields(signIn), signInStart)],
    [routes.codeLoginSubmit, adminRoute(fields({ ...signIn, code: string(2048) }), empty)],
    [routes.codeLoginCancel, adminRoute(fields(signIn), empty)],
    [routes.apiKeyState, adminRoute(named, fields({ status: oneOf(...PROVIDER_API_KEY_STATES) }))],
    [routes.apiKeySet, adminRoute(fields({ provider, key: string(512) }), empty)],
    [routes.apiKeyClear, adminRoute(named, empty)],
    [routes.runtimesStatus, adminRoute(empty, runtimes)],
    [routes.runtimesDownload, adminRoute(named, runtimes)],
    [routes.runtimesCancel, adminRoute(named, runtimes)],
    [routes.runtimesCheck, adminRoute(empty, runtimes)],
  ]);
}

const runtime = runtimeStatus();

/**
 * Every runtime provider becomes a required key of `providers`, nine in all. Adding an id to the
 * list therefore also changes the shape that each runtime answer must have.
 */
export const PROVIDERS_V5_CODECS = providerCodecs(PROVIDERS_V5_ROUTES, {
  signInProvider: oneOf(...PROVIDERS_V5_SIGN_IN_PROVIDERS),
  provider: oneOf(...PROVIDERS_V5_RUNTIME_PROVIDERS),
  runtimes: fields({
    revision: count,
    providers: fields(
      Object.fromEntries(PROVIDERS_V5_RUNTIME_PROVIDERS.map((provider) => [provider, runtime])),
    ),
    toolRuntimes: fields({ bun: runtime }),
  }),
});
