/*
 * Describes the admin calls that read a Discord server's access and roles and change which roles
 * are allowed. Each request names the server by its workspace id.
 */
import { decodeDiscordAccess, decodeDiscordRoles } from '../../../hosts/messaging-connectors';
import { adminRoute, fields, identifier, list, type RouteCodecs, string } from '../route-codecs';

/** Who may write to the agents in a Discord server. */
export const DISCORD_ACCESS_CAPABILITY = 'discord-access-v1';

export const DISCORD_ACCESS_ROUTES = {
  access: '/v1/admin/connectors/discord/access',
  roles: '/v1/admin/connectors/discord/roles',
  update: '/v1/admin/connectors/discord/update',
} as const;

const SERVER = { workspaceId: identifier };
/**
 * A request may carry at most 1000 roles, each with its id and its name.
 */
const roles = list(fields({ id: identifier, name: string() }), 1000);

/**
 * Reading and updating share one answer decoder, so a caller can treat both results alike.
 */
export const DISCORD_ACCESS_CODECS: RouteCodecs = new Map([
  [DISCORD_ACCESS_ROUTES.access, adminRoute(fields(SERVER), decodeDiscordAccess)],
  [DISCORD_ACCESS_ROUTES.roles, adminRoute(fields(SERVER), decodeDiscordRoles)],
  [
    DISCORD_ACCESS_ROUTES.update,
    adminRoute(fields({ ...SERVER, allowedRoles: roles }), decodeDiscordAccess),
  ],
]);
