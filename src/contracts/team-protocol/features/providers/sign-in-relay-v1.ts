/*
 * Describes a sign-in that is started for an MCP server or a provider and then followed by its
 * flow id. Both starts answer with a flow, and the later requests send `flowId` back. Asking for
 * the status and completing the flow share one answer decoder, so a caller can treat both answers
 * alike.
 */
import { decodeSignInRelayFlow, decodeSignInRelayStatus } from '../../../providers/sign-in-relay';
import { INPUT_LIMITS } from '../../../values/input-limits';
import {
  adminRoute,
  empty,
  fields,
  identifier,
  oneOf,
  type RouteCodecs,
  string,
} from '../route-codecs';
import { mcpServerConfig } from './mcp-routes';

/** The host runs the sign-in, and the user finishes it in a browser of the phone. */
export const SIGN_IN_RELAY_CAPABILITY = 'sign-in-relay-v1';

export const SIGN_IN_RELAY_ROUTES = {
  mcpStart: '/v1/admin/sign-in-relay/mcp/start',
  providerStart: '/v1/admin/sign-in-relay/provider/start',
  status: '/v1/admin/sign-in-relay/status',
  complete: '/v1/admin/sign-in-relay/complete',
  cancel: '/v1/admin/sign-in-relay/cancel',
} as const;

export const SIGN_IN_RELAY_PROVIDERS = ['codex', 'claude', 'grok', 'antigravity'] as const;

/**
 * Spread or passed whole into each request after the start, so that these name the flow in the
 * same way.
 */
const FLOW = { flowId: identifier };
/** Of the address on which the browser ended. */
const query = string(INPUT_LIMITS.signInRelayAddress);

/**
 * The answer to `cancel` goes through `empty`, so whatever members it has are dropped.
 */
export const SIGN_IN_RELAY_CODECS: RouteCodecs = new Map([
  [
    SIGN_IN_RELAY_ROUTES.mcpStart,
    adminRoute(fields({ config: mcpServerConfig }), decodeSignInRelayFlow),
  ],
  [
    SIGN_IN_RELAY_ROUTES.providerStart,
    adminRoute(fields({ provider: oneOf(...SIGN_IN_RELAY_PROVIDERS) }), decodeSignInRelayFlow),
  ],
  [SIGN_IN_RELAY_ROUTES.status, adminRoute(fields(FLOW), decodeSignInRelayStatus)],
  [SIGN_IN_RELAY_ROUTES.complete, adminRoute(fields({ ...FLOW, query }), decodeSignInRelayStatus)],
  [SIGN_IN_RELAY_ROUTES.cancel, adminRoute(fields(FLOW), empty)],
]);
