/*
 * Connects the posts for installing, updating and publishing agents to the state that does the
 * work. Agents go to MarketplaceAgents, single skills to Skills, and sharing an agent as a
 * template to Templates. The handlers hold no logic of their own; they take the body apart and
 * return what the state answers.
 */
import {
  AGENT_UPDATE_CAPABILITY,
  AGENT_UPDATE_ROUTES,
} from '#/contracts/team-protocol/features/agents/agent-update-v1';
import {
  AGENT_INSTALL_CAPABILITY,
  AGENT_INSTALL_ROUTES,
} from '#/contracts/team-protocol/features/marketplace/agent-install-v1';
import {
  AGENT_PUBLISH_CAPABILITY,
  AGENT_PUBLISH_ROUTES,
} from '#/contracts/team-protocol/features/marketplace/agent-publish-v1';
import {
  MARKETPLACE_PINNED_CAPABILITY,
  MARKETPLACE_PINNED_ROUTES,
} from '#/contracts/team-protocol/features/marketplace/marketplace-pinned-v1';
import { Skills, type SkillVersion } from '../../agents/state/skills';
import { type Call, feature } from '../../feature';
import { MarketplaceAgents } from '../state/marketplace-agents';
import { Templates } from '../state/templates';

type Listing = { listingId: string; receiptId?: string; versionId?: string };
type OfAgent<Body = unknown> = Call<{ agentId: string } & Body>;

/**
 * Serves the plain and the pinned route alike. The difference lies in the body, where versionId
 * may be given or left out.
 */
const install = ({ state, body }: Call<Listing>) => state.of(MarketplaceAgents).install(body);
/**
 * The whole body is passed as the listing, so the agentId travels along in it as an extra field.
 */
const update = ({ state, body }: OfAgent<Listing>) =>
  state.of(MarketplaceAgents).update(body.agentId, body);

export const marketplace = feature({
  capabilities: [AGENT_INSTALL_CAPABILITY, AGENT_UPDATE_CAPABILITY, MARKETPLACE_PINNED_CAPABILITY],
  posts: {
    [AGENT_INSTALL_ROUTES.marketplace]: install,
    // expectedUpdatedAt is the state of the template that the person has seen; the install is
    // refused when the template has another one by now.
    [AGENT_INSTALL_ROUTES.template]: ({
      state,
      body,
    }: Call<{ templateId: string; expectedUpdatedAt: string; timezone?: string }>) =>
      state
        .of(MarketplaceAgents)
        .installTemplate(body.templateId, body.expectedUpdatedAt, body.timezone),
    [AGENT_UPDATE_ROUTES.marketplace]: update,
    [MARKETPLACE_PINNED_ROUTES.installAgent]: install,
    [MARKETPLACE_PINNED_ROUTES.updateAgent]: update,
    [MARKETPLACE_PINNED_ROUTES.installSkill]: ({ state, body }: Call<SkillVersion>) =>
      state.of(Skills).install(body),
  },
});

/**
 * A feature of its own, so publishing has its own capability beside those for installing.
 */
export const templates = feature({
  capabilities: [AGENT_PUBLISH_CAPABILITY],
  posts: {
    [AGENT_PUBLISH_ROUTES.preview]: ({ state, body }: OfAgent) =>
      state.of(Templates).preview(body.agentId),
    [AGENT_PUBLISH_ROUTES.publish]: ({ state, body }: OfAgent) =>
      state.of(Templates).publish(body.agentId),
    [AGENT_PUBLISH_ROUTES.unpublish]: ({ state, body }: OfAgent) =>
      state.of(Templates).unpublish(body.agentId),
  },
});
