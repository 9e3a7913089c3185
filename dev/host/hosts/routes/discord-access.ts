/*
 * Reads and changes who may use the Discord connector of one workspace. The settings are kept in
 * `Messaging`, while the roles to choose from come from the sample data and are the same for every
 * workspace.
 */
import type { DiscordAccess } from '#/contracts/hosts/messaging-connectors';
import {
  DISCORD_ACCESS_CAPABILITY,
  DISCORD_ACCESS_ROUTES,
} from '#/contracts/team-protocol/features/hosts/discord-access-v1';
import { type Call, feature } from '../../feature';
import { DISCORD_ROLES } from '../../sample/connectors';
import { Messaging } from '../state/messaging';

type InWorkspace<Body = unknown> = Call<{ workspaceId: string } & Body>;

export const discordAccess = feature({
  capabilities: [DISCORD_ACCESS_CAPABILITY],
  posts: {
    [DISCORD_ACCESS_ROUTES.access]: ({ state, body }: InWorkspace) =>
      state.of(Messaging).discordAccess(body.workspaceId),
    [DISCORD_ACCESS_ROUTES.roles]: ({ state, body }: InWorkspace) => {
      // The result is dropped. The call matters for the case that it throws, which keeps the roles
      // from being answered for that workspace.
      state.of(Messaging).discordAccess(body.workspaceId);
      return DISCORD_ROLES;
    },
    [DISCORD_ACCESS_ROUTES.update]: ({ state, body }: InWorkspace<DiscordAccess>) =>
      state.of(Messaging).setDiscordAccess(body.workspaceId, body),
  },
});
