/*
 * Builds the route maps for provider administration out of parts: code sign-in, API keys and
 * runtimes. Each builder takes its paths and a codec for provider names, so one generation can
 * combine the parts it has with its own names. Runtime routes also take the codec of their answer,
 * which `runtimesOf` makes for a fixed list of providers.
 */
import {
  PROVIDER_RUNTIME_PHASES,
  type ProviderRuntimeStatus,
} from '../../../providers/provider-runtimes';
import {
  PROVIDER_API_KEY_STATES,
  type ProviderCodeLoginStart,
} from '../../../providers/provider-sign-in';
import {
  adminRoute,
  type CodecsOf,
  count,
  empty,
  fields,
  nullable,
  oneOf,
  type RouteCodec,
  type RouteCodecs,
  string,
  type ValueCodec,
  variant,
} from '../route-codecs';

// What the generations of provider administration have in common. Each has paths, and names providers,
// of its own.

type Routes<Entry extends string> = Readonly<Record<Entry, string>>;

const url = string(2048);
/**
 * Plain members to spread into each kind that sends the user to a page.
 */
const PAGE = { verificationUrl: url, expiresAt: count };

/**
 * Only `code` shows the user a code, and only it may add a complete URL, which can be absent.
 * `connected` has no page at all.
 */
const signInStart = variant({
  code: fields(
    { kind: oneOf('code'), userCode: string(64), ...PAGE } satisfies CodecsOf<
      Extract<ProviderCodeLoginStart, { kind: 'code' }>,
      'verificationUrlComplete'
    >,
    { verificationUrlComplete: url },
  ),
  paste: fields({ kind: oneOf('paste'), ...PAGE }),
  link: fields({ kind: oneOf('link'), ...PAGE }),
  connected: fields({ kind: oneOf('connected') }),
});

/** The oldest hosts take no code back from the user. */
export function codeSignInCodecs(
  routes: Routes<'codeLoginStart' | 'codeLoginCancel'> & { codeLoginSubmit?: string },
  provider: ValueCodec<string>,
): RouteCodecs {
  const named = fields({ provider });
  // Holds just the two routes that every host has; the third is added below when there is a path
  // for it.
  const codecs = new Map<string, RouteCodec>([
    [routes.codeLoginStart, adminRoute(named, signInStart)],
    [routes.codeLoginCancel, adminRoute(named, empty)],
  ]);
  // Without this check, a table that lacks the path would put an entry under the key undefined.
  if (routes.codeLoginSubmit !== undefined) {
    const code = fields({ provider, code: string(2048) });
    codecs.set(routes.codeLoginSubmit, adminRoute(code, empty));
  }
  return codecs;
}

export function apiKeyCodecs(
  routes: Routes<'apiKeyState' | 'apiKeySet' | 'apiKeyClear'>,
  provider: ValueCodec<string>,
): RouteCodecs {
  const named = fields({ provider });
  // The key goes to the host in the set request alone; the state route answers with one of the
  // known states, not with the key.
  return new Map([
    [routes.apiKeyState, adminRoute(named, fields({ status: oneOf(...PROVIDER_API_KEY_STATES) }))],
    [routes.apiKeySet, adminRoute(fields({ provider, key: string(512) }), empty)],
    [routes.apiKeyClear, adminRoute(named, empty)],
  ]);
}

/** How far a host is with one runtime. In a list, `head` tells which. */
export function runtimeStatus(
  head: Readonly<Record<string, ValueCodec<unknown>>> = {},
): ValueCodec<unknown> {
  // Serves both version members: `version` must be there and may be null, `availableVersion` may
  // also be missing.
  const version = nullable(string(128));
  return fields(
    {
      ...head,
      phase: oneOf(...PROVIDER_RUNTIME_PHASES),
      progress: nullable(count),
      message: nullable(string(1024)),
      version,
    } satisfies CodecsOf<ProviderRuntimeStatus, 'availableVersion'>,
    { availableVersion: version },
  );
}

/**
 * One codec for every entry of a listing by id, where the key already names the runtime and no
 * `head` is needed.
 */
const runtime = runtimeStatus();

/** The runtimes of just these providers, by their ids. */
export function runtimesOf(providers: readonly string[]): ValueCodec<unknown> {
  // Each given id becomes a required key: for `['codex', 'claude']` an answer needs both entries,
  // besides `revision` and the entry for `bun`.
  return fields({
    revision: count,
    providers: fields(Object.fromEntries(providers.map((provider) => [provider, runtime]))),
    toolRuntimes: fields({ bun: runtime }),
  });
}

/** Each route answers with all runtimes. */
export function runtimeCodecs(
  routes: Routes<'runtimesStatus' | 'runtimesDownload' | 'runtimesCancel' | 'runtimesCheck'>,
  provider: ValueCodec<string>,
  runtimes: ValueCodec<unknown>,
): RouteCodecs {
  const named = fields({ provider });
  // Status and update check concern all runtimes and take no provider; download and cancel name
  // one.
  return new Map([
    [routes.runtimesStatus, adminRoute(empty, runtimes)],
    [routes.runtimesDownload, adminRoute(named, runtimes)],
    [routes.runtimesCancel, adminRoute(named, runtimes)],
    [routes.runtimesCheck, adminRoute(empty, runtimes)],
  ]);
}
