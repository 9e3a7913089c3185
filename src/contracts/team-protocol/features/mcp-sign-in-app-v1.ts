/**
 * Names the capability and the admin paths for an MCP server's sign-in app.
 */
export const MCP_SIGN_IN_APP_CAPABILITY = 'mcp-sign-in-app-v1';

export const MCP_SIGN_IN_APP_ROUTES = {
  get: '/v1/admin/mcp-servers/sign-in-app',
  save: '/v1/admin/mcp-servers/sign-in-app/save',
  remove: '/v1/admin/mcp-servers/sign-in-app/remove',
} as const;
