import { decodeAddedAgentRecord } from '../../../agents/agent-permission-settings';
import { adminRoute, fields, identifier, type RouteCodecs, string } from '../route-codecs';

export const AGENT_INSTALL_CAPABILITY = 'agent-install-v1';

export const AGENT_INSTALL_ROUTES = {
  marketplace: '/v1/admin/agents/install-marketplace',
  template: '/v1/admin/agents/install-template',
} as const;

/** The time zone of the phone, for the routines that come with the agent. */
const TIMEZONE = { timezone: string(128) };
export const LISTING = { listingId: identifier, ...TIMEZONE };
/** New for each press of the user: a host that gets one again answers with the agent it made then. */
export const RECEIPT = { receiptId: identifier };

export const AGENT_INSTALL_CODECS: RouteCodecs = new Map([
  [AGENT_INSTALL_ROUTES.marketplace, adminRoute(fields(LISTING, RECEIPT), decodeAddedAgentRecord)],
  [
    AGENT_INSTALL_ROUTES.template,
    adminRoute(
      // A host refuses a template that has changed since the user saw it.
      fields({ templateId: identifier, ...TIMEZONE, expectedUpdatedAt: string(64) }),
      decodeAddedAgentRecord,
    ),
  ],
]);
