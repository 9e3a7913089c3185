/*
 * Connects the host to 1Password and Bitwarden, each with a route for its status, for connecting
 * and for disconnecting. Both services are kept in one `PasswordConnectors` state but have their
 * own methods, so ending one connection does not go through the other.
 */
import {
  BITWARDEN_CONNECTOR_CAPABILITY,
  BITWARDEN_CONNECTOR_ROUTES,
} from '#/contracts/team-protocol/features/hosts/bitwarden-connector-v1';
import {
  ONEPASSWORD_CONNECTOR_CAPABILITY,
  ONEPASSWORD_CONNECTOR_ROUTES,
} from '#/contracts/team-protocol/features/hosts/onepassword-connector-v1';
import { type Call, feature } from '../../feature';
import { type BitwardenSignIn, PasswordConnectors } from '../state/password-connectors';

export const passwordConnectors = feature({
  capabilities: [ONEPASSWORD_CONNECTOR_CAPABILITY, BITWARDEN_CONNECTOR_CAPABILITY],
  posts: {
    [ONEPASSWORD_CONNECTOR_ROUTES.status]: ({ state }) => state.of(PasswordConnectors).onePassword,
    // 1Password needs a single token, which is taken out of the body.
    [ONEPASSWORD_CONNECTOR_ROUTES.connect]: ({ state, body }: Call<{ token: string }>) =>
      state.of(PasswordConnectors).connectOnePassword(body.token),
    [ONEPASSWORD_CONNECTOR_ROUTES.disconnect]: ({ state }) =>
      state.of(PasswordConnectors).disconnectOnePassword(),

    [BITWARDEN_CONNECTOR_ROUTES.status]: ({ state }) => state.of(PasswordConnectors).bitwarden,
    // Bitwarden needs several details to sign in, so the whole body is passed on.
    [BITWARDEN_CONNECTOR_ROUTES.connect]: ({ state, body }: Call<BitwardenSignIn>) =>
      state.of(PasswordConnectors).connectBitwarden(body),
    [BITWARDEN_CONNECTOR_ROUTES.disconnect]: ({ state }) =>
      state.of(PasswordConnectors).disconnectBitwarden(),
  },
});
