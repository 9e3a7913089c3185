/*
 * Picks the set of paths to use for each area of provider administration, going by the
 * capabilities of a server. Most areas are an ordered list of capability and routes with a
 * fallback behind it, and the first capability the server has decides. The result is a plain
 * object that is settled during the call and does not ask has again afterwards.
 */
import {
  CUSTOM_PROVIDER_HARNESS_CAPABILITY,
  CUSTOM_PROVIDER_HARNESS_ROUTES,
} from '#/contracts/team-protocol/features/providers/custom-provider-harness-v1';
import { PROVIDERS_ADMIN_ROUTES } from '#/contracts/team-protocol/features/providers/providers-admin-v1';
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
import type {
  CustomProviderRoutes,
  ProviderApiKeyRoutes,
  ProviderCodeLoginRoutes,
  ProviderRuntimeRoutes,
} from '#/team-client/team-admin/provider-requests';

type Choice<Routes> = readonly [capability: string, routes: Routes];

/** Which paths a server has for its AI providers: servers of each age brought some of their own. */
export function providerRoutes(has: (capability: string) => boolean) {
  // Takes the first match, so each list must run from newest to oldest. For runtimes, a server
  // with both V4 and V5 gets the V5 routes, one with only V4 gets those of V4, and one with none
  // of the three gets the fallback.
  const newest = <Routes>(choices: readonly Choice<Routes>[], oldest: Routes): Routes =>
    choices.find(([capability]) => has(capability))?.[1] ?? oldest;

  // Each area is decided by itself, as the lists differ. A server with V4 and V5 reads runtimes
  // over V5 but starts a code sign-in over V4, because V5 is no choice there.
  return {
    runtimes: newest<ProviderRuntimeRoutes>(
      [
        [PROVIDERS_V5_CAPABILITY, PROVIDERS_V5_ROUTES],
        [PROVIDERS_V4_CAPABILITY, PROVIDERS_V4_ROUTES],
        [PROVIDERS_RUNTIMES_V2_CAPABILITY, PROVIDERS_RUNTIMES_V2_ROUTES],
      ],
      PROVIDERS_ADMIN_ROUTES,
    ),
    codeSignIn: newest<ProviderCodeLoginRoutes>(
      [
        [PROVIDERS_V4_CAPABILITY, PROVIDERS_V4_ROUTES],
        [PROVIDERS_SIGN_IN_V3_CAPABILITY, PROVIDERS_SIGN_IN_V3_ROUTES],
      ],
      PROVIDERS_ADMIN_ROUTES,
    ),
    /** The oldest servers have no path for a code that the user brings back. */
    submittedCode: has(PROVIDERS_V4_CAPABILITY) ? PROVIDERS_V4_ROUTES : PROVIDERS_SIGN_IN_V3_ROUTES,
    keys: newest<ProviderApiKeyRoutes>(
      [
        [PROVIDERS_V8_CAPABILITY, PROVIDERS_V8_ROUTES],
        [PROVIDERS_V5_CAPABILITY, PROVIDERS_V5_ROUTES],
      ],
      PROVIDERS_ADMIN_ROUTES,
    ),
    custom: newest<CustomProviderRoutes>(
      [[CUSTOM_PROVIDER_HARNESS_CAPABILITY, CUSTOM_PROVIDER_HARNESS_ROUTES]],
      PROVIDERS_ADMIN_ROUTES,
    ),
  };
}
