/*
 * Describes the admin routes for custom providers. `customProviderCodecs` builds the map from a
 * table of paths and a codec for the provider list, so another set of routes can keep the requests
 * and list providers its own way. The map at the end uses the shared summary decoder.
 */
import {
  CUSTOM_PROVIDER_LIMITS,
  type CustomProviderInput,
  decodeCustomProviderResult,
  decodeCustomProviderSummaries,
} from '../../../providers/custom-providers';
import {
  adminRoute,
  type CodecsOf,
  empty,
  fields,
  identifier,
  list,
  nullable,
  type RouteCodecs,
  string,
  type ValueCodec,
} from '../route-codecs';

/** A host with it tells which runtime serves a custom provider. */
export const CUSTOM_PROVIDER_HARNESS_CAPABILITY = 'custom-provider-harness-v1';

export const CUSTOM_PROVIDER_HARNESS_ROUTES = {
  customList: '/v1/admin/custom-providers',
  customSave: '/v1/admin/custom-providers/save',
  customDelete: '/v1/admin/custom-providers/delete',
} as const;

/**
 * Header values share the length limit of an API key, so changing that limit changes both. Model
 * ids and names use the default limit of `string`.
 */
const input = fields({
  id: identifier,
  name: string(),
  baseUrl: string(CUSTOM_PROVIDER_LIMITS.baseUrl),
  apiKey: nullable(string(CUSTOM_PROVIDER_LIMITS.apiKey)),
  models: list(fields({ id: string(), name: string() }), CUSTOM_PROVIDER_LIMITS.models),
  headers: list(
    fields({ name: string(128), value: string(CUSTOM_PROVIDER_LIMITS.apiKey) }),
    CUSTOM_PROVIDER_LIMITS.headers,
  ),
} satisfies CodecsOf<CustomProviderInput>);

/** A change is answered with the whole list after it. */
export function customProviderCodecs(
  routes: Readonly<Record<keyof typeof CUSTOM_PROVIDER_HARNESS_ROUTES, string>>,
  providers: ValueCodec<unknown>,
): RouteCodecs {
  // Decodes twice: the shared decoder checks the answer as a whole, then `providers` gives the
  // list the form of this set of routes. The second step sees only what the first returned, so a
  // member that the shared decoder drops cannot be brought back here.
  const result = (value: unknown) => ({
    providers: providers(decodeCustomProviderResult(value).providers),
  });
  return new Map([
    [routes.customList, adminRoute(empty, providers)],
    [routes.customSave, adminRoute(input, result)],
    [routes.customDelete, adminRoute(fields({ id: identifier }), result)],
  ]);
}

export const CUSTOM_PROVIDER_HARNESS_CODECS = customProviderCodecs(
  CUSTOM_PROVIDER_HARNESS_ROUTES,
  decodeCustomProviderSummaries,
);
