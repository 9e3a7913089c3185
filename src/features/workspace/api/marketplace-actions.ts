/*
 * Offers the marketplace actions: installing agents and skills, publishing templates, and signing
 * in to an MCP server. Each action is tied to a capability and to the text shown where a server
 * lacks it. Most gates are fixed when the actions are made; installing a marketplace agent picks
 * its gate from the input at each call. The sign-in is a small set of steps bound to one server,
 * joined by the id that the first step gives.
 */
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { AGENT_UPDATE_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-update-v1';
import { AGENT_INSTALL_CAPABILITY } from '#/contracts/team-protocol/features/marketplace/agent-install-v1';
import { AGENT_PUBLISH_CAPABILITY } from '#/contracts/team-protocol/features/marketplace/agent-publish-v1';
import { MARKETPLACE_PINNED_CAPABILITY } from '#/contracts/team-protocol/features/marketplace/marketplace-pinned-v1';
import { SIGN_IN_RELAY_CAPABILITY } from '#/contracts/team-protocol/features/providers/sign-in-relay-v1';
import type { MobileKey } from '#/i18n/mobile-translate';
import {
  type InstallMarketplaceAgentInput,
  installAgentTemplate,
  installMarketplaceAgent,
  installPinnedAgentSkill,
  previewAgentTemplate,
  publishAgentTemplate,
  unpublishAgentTemplate,
} from '#/team-client/team-admin/marketplace-requests';
import { cancelSignInRelay, startMcpSignInRelay } from '#/team-client/team-admin/mcp-requests';
import { completeSignInRelay, signInRelayStatus } from '#/team-client/team-admin/provider-requests';
import { runTeamRequest } from '../model/team-request';
import type { HostRequestContext } from '../model/workspace-types';
import { capabilityApi, featureCheck } from './capability-gates';
import { hostActions } from './host-actions';

/**
 * Shared by the two ways to install a pinned version, that of an agent and that of a skill.
 */
const NO_EXACT_VERSIONS = 'mobile.personal.owned.updateRequired';

/** The feature that a server needs for it, and what the user is told where it is missing. */
function installNeeds({
  versionId,
  agentId,
}: InstallMarketplaceAgentInput): [capability: string, refusal: MobileKey] {
  // The version is looked at first: with versionId 'v2' and agentId 'mira' the pinned capability
  // is needed, not the update one. Without a version, an agent id means an update of that agent
  // and its absence a new install. An empty versionId counts as none, but an empty agentId still
  // counts as given.
  if (versionId) return [MARKETPLACE_PINNED_CAPABILITY, NO_EXACT_VERSIONS];
  return agentId === undefined
    ? [AGENT_INSTALL_CAPABILITY, 'mobile.marketplace.error.agentUnsupported']
    : [AGENT_UPDATE_CAPABILITY, 'mobile.marketplace.error.agentUpdateUnsupported'];
}

/**
 * The check asks for the same capability as the template actions below, so a screen can hide what
 * they would refuse.
 */
export function marketplaceChecks(context: HostRequestContext) {
  return { canInstallAgentTemplate: featureCheck(context)(AGENT_INSTALL_CAPABILITY) };
}

export function createMarketplaceActions(context: HostRequestContext) {
  // Takes a capability and a refusal, then a request function, and gives an action that takes the
  // server id after its own arguments.
  const { required } = hostActions(context);
  // One gate for preview, publishing and unpublishing, so the three can't differ in what they need
  // or say.
  const publishing = required(AGENT_PUBLISH_CAPABILITY, 'mobile.agent.publish.unsupported');
  const templates = required(AGENT_INSTALL_CAPABILITY, 'mobile.link.template.error.unsupported');
  return {
    installPinnedAgentSkill: required(
      MARKETPLACE_PINNED_CAPABILITY,
      NO_EXACT_VERSIONS,
    )(installPinnedAgentSkill),
    installAgentTemplate: templates(installAgentTemplate),
    // The gate is built inside the call, since what is needed depends on the input; the tuple
    // fills both of its arguments.
    installMarketplaceAgent: (input: InstallMarketplaceAgentInput, serverId: string) =>
      required(...installNeeds(input))(installMarketplaceAgent)(input, serverId),

    loadAgentTemplatePreview: publishing(previewAgentTemplate),
    publishAgentTemplate: publishing((api, agentId: string) =>
      publishAgentTemplate(api, { agentId, card: null }),
    ),
    unpublishAgentTemplate: publishing(unpublishAgentTemplate),

    /** Signs a server's MCP server in with a browser of the phone. Fails at once where a server can't. */
    mcpSignInRelay(serverId: string) {
      // Made once for all the steps below, so they go to the same server and the capability is
      // checked before the first of them can run.
      const api = capabilityApi(
        context,
        serverId,
        SIGN_IN_RELAY_CAPABILITY,
        'mobile.marketplace.error.signInUnsupported',
      );
      // The steps keep no state here. The caller starts, holds on to the id, and passes it to each
      // later step until the sign-in is completed or cancelled.
      return {
        /** Gives the id of the sign-in. */
        start: async (config: McpServerConfig) =>
          (await runTeamRequest(startMcpSignInRelay(api, { config }))).flowId,
        // Asks once; repeating it while the sign-in is open is up to the caller.
        status: (flowId: string) => runTeamRequest(signInRelayStatus(api, flowId)),
        /** The query is that of the address on which the browser ended. */
        complete: (flowId: string, query: string) =>
          runTeamRequest(completeSignInRelay(api, flowId, query)),
        cancel: (flowId: string) => runTeamRequest(cancelSignInRelay(api, flowId)),
      };
    },
  };
}
