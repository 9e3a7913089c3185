/*
 * Binds the posts for a host's MCP servers, for signing in to them and for the apps used in
 * signing in to the McpServers state. A change to a server answers with the whole list, signing
 * out with all sign-ins, and a change to an app with the state of that app, so a caller needs no
 * second request to be up to date.
 */
import { MCP_SERVERS_CAPABILITY, type McpServerConfig } from '#/contracts/providers/mcp-servers';
import { MCP_ROUTES } from '#/contracts/team-protocol/features/providers/mcp-routes';
import {
  MCP_SIGN_IN_APP_CAPABILITY,
  MCP_SIGN_IN_APP_ROUTES,
} from '#/contracts/team-protocol/features/providers/mcp-sign-in-app-v1';
import {
  MCP_SIGN_IN_CAPABILITY,
  MCP_SIGN_IN_ROUTES,
} from '#/contracts/team-protocol/features/providers/mcp-sign-in-v1';
import { type Call, feature } from '../../feature';
import { McpServers, type SignInApp } from '../state/mcp-servers';

type WithConfig = Call<{ config: McpServerConfig }>;
type OfServer<Body = unknown> = Call<{ mcpServerId: string } & Body>;

export const mcpServers = feature({
  capabilities: [MCP_SERVERS_CAPABILITY, MCP_SIGN_IN_CAPABILITY, MCP_SIGN_IN_APP_CAPABILITY],
  posts: {
    [MCP_ROUTES.list]: ({ state }) => state.of(McpServers).list,
    [MCP_ROUTES.save]: ({ state, body }: WithConfig) => state.of(McpServers).save(body.config),
    [MCP_ROUTES.remove]: ({ state, body }: OfServer) =>
      state.of(McpServers).remove(body.mcpServerId),
    [MCP_ROUTES.toggle]: ({ state, body }: OfServer<{ enabled: boolean }>) =>
      state.of(McpServers).enable(body.mcpServerId, body.enabled),
    [MCP_ROUTES.test]: ({ state, body }: WithConfig) => state.of(McpServers).test(body.config),

    [MCP_SIGN_IN_ROUTES.list]: ({ state }) => state.of(McpServers).signIns,
    // The braces drop the number of tools that signIn returns, so this post answers with nothing.
    [MCP_SIGN_IN_ROUTES.start]: ({ state, body }: WithConfig) => {
      state.of(McpServers).signIn(body.config);
    },
    [MCP_SIGN_IN_ROUTES.signOut]: ({ state, body }: OfServer) =>
      state.of(McpServers).signOut(body.mcpServerId),

    [MCP_SIGN_IN_APP_ROUTES.get]: ({ state, body }: OfServer) =>
      state.of(McpServers).signInApp(body.mcpServerId),
    // The body holds the server's id next to the fields of the app. saveSignInApp picks the fields
    // that it needs, so the id does not get into the stored app.
    [MCP_SIGN_IN_APP_ROUTES.save]: ({ state, body }: OfServer<SignInApp>) =>
      state.of(McpServers).saveSignInApp(body.mcpServerId, body),
    [MCP_SIGN_IN_APP_ROUTES.remove]: ({ state, body }: OfServer) =>
      state.of(McpServers).removeSignInApp(body.mcpServerId),
  },
});
