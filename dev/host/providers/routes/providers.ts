/*
 * Binds the posts for provider runtimes, sign-in with a code and API keys to the Providers state,
 * once for each protocol generation. Small builders take a generation's table of paths and return
 * its handlers, and the two features spread these into their posts. The handlers are the same
 * throughout, except that the runtimes of one generation are answered as lists instead of records.
 */
import type { ProviderRuntimeSnapshot } from '#/contracts/providers/provider-runtimes';
import {
  PROVIDERS_ADMIN_CAPABILITY,
  PROVIDERS_ADMIN_ROUTES,
} from '#/contracts/team-protocol/features/providers/providers-admin-v1';
import {
  PROVIDERS_RUNTIMES_V2_CAPABILITY,
  PROVIDERS_RUNTIMES_V2_ROUTES,
} from '#/contracts/team-protocol/features/providers/providers-runtimes-v2';
import {
  PROVIDERS_SIGN_IN_V3_CAPABILITY,
  PROVIDERS_SIGN_IN_V3_ROUTES,
} from '#/contracts/team-protocol/features/providers/providers-sign-in-v3';
import {
  PROVIDERS_V4_CAPABILITY,
  PROVIDERS_V4_ROUTES,
} from '#/contracts/team-protocol/features/providers/providers-v4';
import {
  PROVIDERS_V5_CAPABILITY,
  PROVIDERS_V5_ROUTES,
} from '#/contracts/team-protocol/features/providers/providers-v5';
import {
  PROVIDERS_V8_CAPABILITY,
  PROVIDERS_V8_ROUTES,
} from '#/contracts/team-protocol/features/providers/providers-v8';
import { type Call, feature } from '../../feature';
import { Providers } from '../state/providers';

type OfProvider<Body = unknown> = Call<{ provider: string } & Body>;
type Answer = (runtimes: ProviderRuntimeSnapshot) => unknown;

/**
 * The default shape: runtimes go out as the state has them, in records with the provider's id as
 * key.
 */
const asSent: Answer = (runtimes) => runtimes;

/**
 * Moves each key into its row: `{ claude: runtime }` becomes `[{ id: 'claude', ...runtime }]`, and
 * an empty record an empty list. The runtime is spread last, so an id of its own would win over
 * the key.
 */
const rows = (runtimes: object) =>
  Object.entries(runtimes).map(([id, runtime]) => ({ id, ...runtime }));
/** The newest hosts may have runtimes that no phone knows by name. */
const inLists: Answer = ({ revision, providers, toolRuntimes }) => ({
  revision,
  providers: rows(providers),
  toolRuntimes: rows(toolRuntimes),
});

// The generations differ in their paths, and in which providers their codecs let through.

type RuntimeRoutes = typeof PROVIDERS_RUNTIMES_V2_ROUTES;
type SignInRoutes = typeof PROVIDERS_SIGN_IN_V3_ROUTES;

const runtimes = (
  routes: Readonly<Record<keyof RuntimeRoutes, string>>,
  answer: Answer = asSent,
) => {
  // Reads the state anew on each call. Status and check share it, so a check answers just what a
  // status does.
  const read = ({ state }: Call) => answer(state.of(Providers).runtimes);
  return {
    [routes.runtimesStatus]: read,
    [routes.runtimesCheck]: read,
    // The order matters here and in the download below: first the change, then the read, so that
    // the answer already shows what the call has done.
    [routes.runtimesCancel]: (call: OfProvider) => {
      call.state.of(Providers).cancelDownload(call.body.provider);
      return read(call);
    },
    [routes.runtimesDownload]: (call: OfProvider) => {
      call.state.of(Providers).download(call.body.provider);
      return read(call);
    },
  };
};

/**
 * A table needs no path for submitting a code to fit here, which is how the administration routes
 * are used; signInWithCode adds that path for the others.
 */
const signIn = (
  routes: Readonly<Record<Exclude<keyof SignInRoutes, 'codeLoginSubmit'>, string>>,
) => ({
  [routes.codeLoginStart]: ({ state, body }: OfProvider) =>
    state.of(Providers).startSignIn(body.provider),
  [routes.codeLoginCancel]: ({ state, body }: OfProvider) =>
    state.of(Providers).cancelSignIn(body.provider),
});

const signInWithCode = (routes: Readonly<Record<keyof SignInRoutes, string>>) => ({
  ...signIn(routes),
  [routes.codeLoginSubmit]: ({ state, body }: OfProvider<{ code: string }>) =>
    state.of(Providers).submitCode(body.provider, body.code),
});

/**
 * The state of a key is wrapped in an object with `status`; setting and clearing answer with
 * whatever the state returns.
 */
const keys = (routes: Readonly<Record<'apiKeyState' | 'apiKeySet' | 'apiKeyClear', string>>) => ({
  [routes.apiKeyState]: ({ state, body }: OfProvider) => ({
    status: state.of(Providers).keyState(body.provider),
  }),
  [routes.apiKeySet]: ({ state, body }: OfProvider<{ key: string }>) =>
    state.of(Providers).setKey(body.provider, body.key),
  [routes.apiKeyClear]: ({ state, body }: OfProvider) =>
    state.of(Providers).clearKey(body.provider),
});

/**
 * The spreads rely on each generation having paths of its own. If two tables shared a path, the
 * later spread would silently replace the earlier handler.
 */
export const providers = feature({
  capabilities: [
    PROVIDERS_ADMIN_CAPABILITY,
    PROVIDERS_RUNTIMES_V2_CAPABILITY,
    PROVIDERS_SIGN_IN_V3_CAPABILITY,
    PROVIDERS_V4_CAPABILITY,
  ],
  posts: {
    ...runtimes(PROVIDERS_ADMIN_ROUTES),
    ...signIn(PROVIDERS_ADMIN_ROUTES),
    ...keys(PROVIDERS_ADMIN_ROUTES),
    ...runtimes(PROVIDERS_RUNTIMES_V2_ROUTES),
    ...signInWithCode(PROVIDERS_SIGN_IN_V3_ROUTES),
    ...runtimes(PROVIDERS_V4_ROUTES),
    ...signInWithCode(PROVIDERS_V4_ROUTES),
  },
});

/**
 * Only the V8 runtimes pass through inLists. V5 clients still get records, so the two must not be
 * given the same answer.
 */
export const newProviders = feature({
  isNew: true,
  capabilities: [PROVIDERS_V5_CAPABILITY, PROVIDERS_V8_CAPABILITY],
  posts: {
    ...runtimes(PROVIDERS_V5_ROUTES),
    ...signInWithCode(PROVIDERS_V5_ROUTES),
    ...keys(PROVIDERS_V5_ROUTES),
    ...runtimes(PROVIDERS_V8_ROUTES, inLists),
    ...signInWithCode(PROVIDERS_V8_ROUTES),
    ...keys(PROVIDERS_V8_ROUTES),
  },
});
