/*
 * Describes how the sign-in app of an MCP server is read, saved and removed. Each of the three
 * routes answers with the same state, so a caller has the current one after a change.
 */
import { INPUT_LIMITS } from '../../../values/input-limits';
import {
  adminRoute,
  boolean,
  fields,
  identifier,
  nullable,
  type RouteCodecs,
  string,
} from '../route-codecs';

export const MCP_SIGN_IN_APP_CAPABILITY = 'mcp-sign-in-app-v1';

export const MCP_SIGN_IN_APP_ROUTES = {
  get: '/v1/admin/mcp-servers/sign-in-app',
  save: '/v1/admin/mcp-servers/sign-in-app/save',
  remove: '/v1/admin/mcp-servers/sign-in-app/remove',
} as const;

const clientId = string(INPUT_LIMITS.mcpClientId);
const scope = string(INPUT_LIMITS.mcpScope);

/** The secret stays on the host. */
const state = fields({
  redirectUrl: nullable(string(INPUT_LIMITS.mcpUrl)),
  app: nullable(fields({ clientId, secretSaved: boolean, scope })),
});

const SERVER = { mcpServerId: identifier };

/**
 * The client secret travels only in the save request, where it may be null; the answer has just
 * `secretSaved`. `clientId` and `scope` have the same limits both ways.
 */
export const MCP_SIGN_IN_APP_CODECS: RouteCodecs = new Map([
  [MCP_SIGN_IN_APP_ROUTES.get, adminRoute(fields(SERVER), state)],
  [
    MCP_SIGN_IN_APP_ROUTES.save,
    adminRoute(fields({ ...SERVER, clientId, clientSecret: nullable(string(4096)), scope }), state),
  ],
  [MCP_SIGN_IN_APP_ROUTES.remove, adminRoute(fields(SERVER), state)],
]);
