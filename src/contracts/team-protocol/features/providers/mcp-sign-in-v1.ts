/*
 * Pairs the paths for MCP sign-in with their codecs. Starting takes the server's whole
 * configuration and answers with nothing; listing and signing out answer with the sign-in states.
 */
import { decodeMcpSignInStates } from '../../../providers/sign-in-relay';
import { adminRoute, empty, fields, identifier, type RouteCodecs } from '../route-codecs';
import { mcpServerConfig } from './mcp-routes';

export const MCP_SIGN_IN_CAPABILITY = 'mcp-sign-in-v1';

export const MCP_SIGN_IN_ROUTES = {
  list: '/v1/mcp-sign-in/list',
  start: '/v1/mcp-sign-in/start',
  signOut: '/v1/mcp-sign-in/sign-out',
} as const;

export const MCP_SIGN_IN_CODECS: RouteCodecs = new Map([
  [MCP_SIGN_IN_ROUTES.list, adminRoute(empty, decodeMcpSignInStates)],
  [MCP_SIGN_IN_ROUTES.start, adminRoute(fields({ config: mcpServerConfig }), empty)],
  [
    MCP_SIGN_IN_ROUTES.signOut,
    adminRoute(fields({ mcpServerId: identifier }), decodeMcpSignInStates),
  ],
]);
