/*
 * Binds the posts for custom model providers, for custom agents and for the agent registry to the
 * state that holds them. A handler takes its state class with `state.of`, then reads a getter or
 * passes on fields of the body, so the checks and refusals lie in the state classes. The posts for
 * providers are offered under the paths of two protocol features, with the same handlers behind
 * both.
 */
import type { CustomAgentInput } from '#/contracts/providers/custom-agents';
import type { CustomProviderInput } from '#/contracts/providers/custom-providers';
import {
  ACP_REGISTRY_CAPABILITY,
  ACP_REGISTRY_ROUTES,
} from '#/contracts/team-protocol/features/providers/acp-registry-v1';
import {
  CUSTOM_AGENTS_CAPABILITY,
  CUSTOM_AGENTS_ROUTES,
} from '#/contracts/team-protocol/features/providers/custom-agents-v1';
import {
  CUSTOM_PROVIDER_HARNESS_CAPABILITY,
  CUSTOM_PROVIDER_HARNESS_ROUTES,
} from '#/contracts/team-protocol/features/providers/custom-provider-harness-v1';
import { PROVIDERS_ADMIN_ROUTES } from '#/contracts/team-protocol/features/providers/providers-admin-v1';
import { type Call, feature } from '../../feature';
import { CustomAgents } from '../state/custom-agents';
import { CustomProviders } from '../state/custom-providers';

type ById = Call<{ id: string }>;
type OfRegistry<Body = unknown> = Call<{ registryId: string } & Body>;

/**
 * Takes a table of paths, because the two features differ in nothing else. A table may have
 * further routes, but one without customList, customSave or customDelete does not compile.
 */
const providerRoutes = (
  routes: Readonly<Record<keyof typeof CUSTOM_PROVIDER_HARNESS_ROUTES, string>>,
) => ({
  [routes.customList]: ({ state }: Call) => state.of(CustomProviders).list,
  [routes.customSave]: ({ state, body }: Call<CustomProviderInput>) =>
    state.of(CustomProviders).save(body),
  [routes.customDelete]: ({ state, body }: ById) => state.of(CustomProviders).delete(body.id),
});

/** The first hosts that had them said so with the administration of all providers. */
export const customProviders = feature({ posts: providerRoutes(PROVIDERS_ADMIN_ROUTES) });

export const customProviderHarness = feature({
  isNew: true,
  capabilities: [CUSTOM_PROVIDER_HARNESS_CAPABILITY],
  posts: providerRoutes(CUSTOM_PROVIDER_HARNESS_ROUTES),
});

/**
 * Agents and registry belong together here: a first install from the registry adds an agent to the
 * list, and a removal deletes it again.
 */
export const customAgents = feature({
  isNew: true,
  capabilities: [CUSTOM_AGENTS_CAPABILITY, ACP_REGISTRY_CAPABILITY],
  posts: {
    [CUSTOM_AGENTS_ROUTES.list]: ({ state }) => state.of(CustomAgents).list,
    [CUSTOM_AGENTS_ROUTES.save]: ({ state, body }: Call<CustomAgentInput>) =>
      state.of(CustomAgents).save(body),
    [CUSTOM_AGENTS_ROUTES.delete]: ({ state, body }: ById) =>
      state.of(CustomAgents).delete(body.id),

    [ACP_REGISTRY_ROUTES.search]: ({ state, body }: Call<{ query: string }>) =>
      state.of(CustomAgents).search(body.query),
    // Answers before the download is over; the status post shows whether it still runs or has
    // failed.
    [ACP_REGISTRY_ROUTES.install]: ({ state, body }: OfRegistry<{ customAgentId: string }>) =>
      state.of(CustomAgents).install(body.registryId, body.customAgentId),
    [ACP_REGISTRY_ROUTES.remove]: ({ state, body }: OfRegistry) =>
      state.of(CustomAgents).uninstall(body.registryId),
    [ACP_REGISTRY_ROUTES.status]: ({ state }) => state.of(CustomAgents).installs,
    [ACP_REGISTRY_ROUTES.cancel]: ({ state, body }: OfRegistry) =>
      state.of(CustomAgents).cancelInstall(body.registryId),
  },
});
