/*
 * Sends the requests that install agents and skills from the marketplace and that preview, publish
 * and withdraw an agent as a template. Installing an agent is the one case with a choice:
 * marketplaceInstall turns the input into a route and a body, and installMarketplaceAgent sends
 * them. The other requests have a fixed route. Installs and updates of an agent share one decoder,
 * so the caller handles both answers alike.
 */
import { decodeHostAddedAgent } from '#/contracts/agents/agent-permission-settings';
import {
  decodeHostAgentTemplatePreview,
  decodeHostAgentTemplatePublication,
} from '#/contracts/marketplace/agent-template-publication';
import { decodeInstalledSkill } from '#/contracts/marketplace/skills';
import { AGENT_UPDATE_ROUTES } from '#/contracts/team-protocol/features/agents/agent-update-v1';
import { AGENT_INSTALL_ROUTES } from '#/contracts/team-protocol/features/marketplace/agent-install-v1';
import {
  AGENT_PUBLISH_IMAGE_BYTES,
  AGENT_PUBLISH_ROUTES,
} from '#/contracts/team-protocol/features/marketplace/agent-publish-v1';
import { MARKETPLACE_PINNED_ROUTES } from '#/contracts/team-protocol/features/marketplace/marketplace-pinned-v1';
import { bytesToBase64 } from '#/contracts/values/base64';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import type { TeamApiFunction } from '../requests/request-types';
import { aboutAgent, adminOperation, adminRequest, copyOf } from './admin-request';
import type { InstallAgentSkillInput } from './agent-requests';

export type InstallMarketplaceAgentInput = {
  listingId: string;
  /** The phone's. */
  timezone: string;
  /** The installed agent to update; absent for a new one. */
  agentId?: string;
  /** An exact version; absent for the latest. */
  versionId?: string;
  /** New for each press of the user, so that a repeated request installs nothing twice. */
  receiptId?: string;
};

/**
 * Two questions give four routes: is a version named, and is there an agent to update? For
 * example, listing 'a' with version '3' and receipt 'r' goes to the pinned install route with all
 * three and the time zone. Add an agentId and it goes to the pinned update route without the
 * receipt.
 */
function marketplaceInstall(input: InstallMarketplaceAgentInput): [route: string, body: object] {
  const { agentId, versionId, receiptId, listingId, timezone } = input;
  const listing = { listingId, timezone };
  const update = { agentId, ...listing };
  // The receipt is added to new installs only; the update body never carries it. The key is left
  // out when there is no receipt.
  const install = receiptId === undefined ? listing : { ...listing, receiptId };
  if (versionId) {
    return agentId === undefined
      ? [MARKETPLACE_PINNED_ROUTES.installAgent, { ...install, versionId }]
      : [MARKETPLACE_PINNED_ROUTES.updateAgent, { ...update, versionId }];
  }
  // Without a version the body has no versionId, and the routes are those for the latest version.
  return agentId === undefined
    ? [AGENT_INSTALL_ROUTES.marketplace, install]
    : [AGENT_UPDATE_ROUTES.marketplace, update];
}

export const installMarketplaceAgent = (
  api: TeamApiFunction,
  input: InstallMarketplaceAgentInput,
) =>
  adminOperation('installMarketplaceAgent', () => {
    // Route and body come as a pair from one decision, so they cannot get out of step.
    const [route, body] = marketplaceInstall(input);
    return api('POST', route, decodeHostAddedAgent, body);
  });

export const installPinnedAgentSkill = adminRequest(
  'installPinnedAgentSkill',
  MARKETPLACE_PINNED_ROUTES.installSkill,
  decodeInstalledSkill,
  copyOf<InstallAgentSkillInput>,
);

export const previewAgentTemplate = adminRequest(
  'previewAgentTemplate',
  AGENT_PUBLISH_ROUTES.preview,
  decodeHostAgentTemplatePreview,
  aboutAgent,
);
/** A card image that is too large for a host is left out. */
export const publishAgentTemplate = adminRequest(
  'publishAgentTemplate',
  AGENT_PUBLISH_ROUTES.publish,
  decodeHostAgentTemplatePublication,
  ({ agentId, card }: { agentId: string; card: Uint8Array | null }) => ({
    agentId,
    card: card && card.length <= AGENT_PUBLISH_IMAGE_BYTES ? bytesToBase64(card) : null,
  }),
);
/**
 * Names the agent, not the template, just as previewing does.
 */
export const unpublishAgentTemplate = adminRequest(
  'unpublishAgentTemplate',
  AGENT_PUBLISH_ROUTES.unpublish,
  ignoreResponse,
  aboutAgent,
);
/** The host refuses a template that was changed after the user saw it. */
export const installAgentTemplate = adminRequest(
  'installAgentTemplate',
  AGENT_INSTALL_ROUTES.template,
  decodeHostAddedAgent,
  copyOf<{ templateId: string; timezone: string; expectedUpdatedAt: string }>,
);
