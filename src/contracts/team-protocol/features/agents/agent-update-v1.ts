/*
 * Pairs one admin route with its codec: the request joins an agent identifier with the LISTING
 * members of the install feature, and the answer is decoded as an added agent record.
 */
import { decodeAddedAgentRecord } from '../../../agents/agent-permission-settings';
import { LISTING } from '../marketplace/agent-install-v1';
import { adminRoute, fields, identifier, type RouteCodecs } from '../route-codecs';

export const AGENT_UPDATE_CAPABILITY = 'agent-update-v1';

export const AGENT_UPDATE_ROUTES = {
  marketplace: '/v1/admin/agents/update-marketplace',
} as const;

export const AGENT_UPDATE_CODECS: RouteCodecs = new Map([
  [
    AGENT_UPDATE_ROUTES.marketplace,
    adminRoute(fields({ agentId: identifier, ...LISTING }), decodeAddedAgentRecord),
  ],
]);
