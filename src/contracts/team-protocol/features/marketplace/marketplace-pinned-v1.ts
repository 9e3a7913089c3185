/*
 * Checks requests that install or update an agent at a given version of its listing, and reads
 * both answers with the decoder that plain installs use. Installing a skill borrows the request
 * codec of the skills routes, so its fields change with those.
 */
import { decodeAddedAgentRecord } from '../../../agents/agent-permission-settings';
import { decodeInstalledSkill } from '../../../marketplace/skills';
import { skillInstall } from '../agents/skills-admin-v1';
import { adminRoute, fields, identifier, type RouteCodecs } from '../route-codecs';
import { LISTING, RECEIPT } from './agent-install-v1';

/** Installs the exact version that the user owns. */
export const MARKETPLACE_PINNED_CAPABILITY = 'marketplace-pinned-v1';

export const MARKETPLACE_PINNED_ROUTES = {
  installAgent: '/v1/admin/marketplace/pinned/install-agent',
  updateAgent: '/v1/admin/marketplace/pinned/update-agent',
  installSkill: '/v1/admin/marketplace/pinned/install-skill',
} as const;

/**
 * LISTING brings the phone's time zone as well as the listing.
 */
const VERSION = { ...LISTING, versionId: identifier };

/**
 * Only installAgent takes the optional receipt; an update names the agent that it changes.
 */
export const MARKETPLACE_PINNED_CODECS: RouteCodecs = new Map([
  [
    MARKETPLACE_PINNED_ROUTES.installAgent,
    adminRoute(fields(VERSION, RECEIPT), decodeAddedAgentRecord),
  ],
  [
    MARKETPLACE_PINNED_ROUTES.updateAgent,
    adminRoute(fields({ agentId: identifier, ...VERSION }), decodeAddedAgentRecord),
  ],
  [MARKETPLACE_PINNED_ROUTES.installSkill, adminRoute(skillInstall, decodeInstalledSkill)],
]);
