/*
 * Binds the posts of the sign-in relay, which serves MCP servers and providers alike. A start
 * gives SignInRelay a name and a callback that does the actual sign-in; status, complete and
 * cancel then refer to the flow by its id.
 */
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import {
  SIGN_IN_RELAY_CAPABILITY,
  SIGN_IN_RELAY_ROUTES,
} from '#/contracts/team-protocol/features/providers/sign-in-relay-v1';
import { type Call, feature } from '../../feature';
import { McpServers } from '../state/mcp-servers';
import { Providers } from '../state/providers';
import { SignInRelay } from '../state/sign-in-relay';

type OfFlow<Body = unknown> = Call<{ flowId: string } & Body>;

export const signInRelay = feature({
  capabilities: [SIGN_IN_RELAY_CAPABILITY],
  posts: {
    // The callback passes on the number of tools that signIn returns.
    [SIGN_IN_RELAY_ROUTES.mcpStart]: ({
      state,
      body: { config },
    }: Call<{ config: McpServerConfig }>) =>
      state.of(SignInRelay).start(config.name, () => state.of(McpServers).signIn(config)),
    [SIGN_IN_RELAY_ROUTES.providerStart]: ({
      state,
      body: { provider },
    }: Call<{ provider: string }>) =>
      state.of(SignInRelay).start(provider, () => {
        // Connecting a provider yields no tools, hence the 0 after it, which keeps the callback's
        // result a number.
        state.of(Providers).connect(provider);
        return 0;
      }),
    [SIGN_IN_RELAY_ROUTES.status]: ({ state, body }: OfFlow) =>
      state.of(SignInRelay).status(body.flowId),
    [SIGN_IN_RELAY_ROUTES.complete]: ({ state, body }: OfFlow<{ query: string }>) =>
      state.of(SignInRelay).complete(body.flowId, body.query),
    [SIGN_IN_RELAY_ROUTES.cancel]: ({ state, body }: OfFlow) =>
      state.of(SignInRelay).cancel(body.flowId),
  },
});
