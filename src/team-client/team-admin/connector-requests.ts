/*
 * Defines the admin requests for a host's connections to GitHub, password managers, messaging
 * platforms, Discord and WhatsApp. Requests with a fixed route come from `adminRequest`. Those for
 * GitHub's connection and the password managers choose their route by an action, so they call
 * `adminOperation` directly and look the route up when the operation runs. Bodies are copied whole
 * or rebuilt from named members before they are sent, and answers pass a decoder, except where
 * only success matters and `ignoreResponse` stands in.
 */
import {
  decodeHostGitHubConnectorRepositories,
  decodeHostGitHubConnectorStatus,
} from '#/contracts/hosts/github-connector';
import {
  type DiscordAccess,
  decodeDiscordAccess,
  decodeDiscordRoles,
  decodeHostMessagingOverview,
  decodeHostWhatsAppLinkState,
  decodeHostWhatsAppOverview,
  decodeMessagingInstall,
  decodeMessagingOrchestrator,
  decodeMessagingPage,
  decodeWhatsAppGroups,
} from '#/contracts/hosts/messaging-connectors';
import {
  decodeHostBitwardenConnectorStatus,
  decodeHostOnePasswordConnectorStatus,
} from '#/contracts/hosts/password-connectors';
import { BITWARDEN_CONNECTOR_ROUTES } from '#/contracts/team-protocol/features/hosts/bitwarden-connector-v1';
import {
  CONNECTORS_ROUTES,
  type ConnectorPlace,
  type ConnectorPlatform,
} from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { DISCORD_ACCESS_ROUTES } from '#/contracts/team-protocol/features/hosts/discord-access-v1';
import { ONEPASSWORD_CONNECTOR_ROUTES } from '#/contracts/team-protocol/features/hosts/onepassword-connector-v1';
import { WHATSAPP_CONNECTOR_ROUTES } from '#/contracts/team-protocol/features/hosts/whatsapp-connector-v1';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import type { TeamApiFunction } from '../requests/request-types';
import { adminOperation, adminRequest, copyOf } from './admin-request';

/**
 * Names the entries that answer with the connector's status. The same table also holds messaging
 * routes and the repository list, whose answers need other decoders, so `keyof` of the table would
 * be too wide here.
 */
export type GitHubConnectorAction =
  'githubStatus' | 'githubConnect' | 'githubCancel' | 'githubDisconnect';

/**
 * All actions run under one operation name, so the name alone doesn't tell which of them failed.
 */
export const githubConnectorRequest = (api: TeamApiFunction, action: GitHubConnectorAction) =>
  adminOperation('githubConnectorRequest', () =>
    api('POST', CONNECTORS_ROUTES[action], decodeHostGitHubConnectorStatus, {}),
  );
export const githubConnectorRepositories = adminRequest(
  'githubConnectorRepositories',
  CONNECTORS_ROUTES.githubRepositories,
  decodeHostGitHubConnectorRepositories,
);

/** Only "connect" sends something: what the user typed in. */
export const onePasswordConnectorRequest = (
  api: TeamApiFunction,
  action: keyof typeof ONEPASSWORD_CONNECTOR_ROUTES,
  body: { token?: string } = {},
) =>
  adminOperation('onePasswordConnectorRequest', () =>
    api('POST', ONEPASSWORD_CONNECTOR_ROUTES[action], decodeHostOnePasswordConnectorStatus, {
      ...body,
    }),
  );

/**
 * `bitwardenConnectorRequest` takes this as a `Partial`, because its other actions have nothing to
 * send.
 */
export type BitwardenSignIn = {
  serverUrl: string;
  clientId: string;
  clientSecret: string;
  masterPassword: string;
};

/**
 * The actions are the keys of the route table, so a new route there becomes an action by itself.
 * It must then answer with the connector's status, the only form decoded here. Without a body the
 * request sends `{}`.
 */
export const bitwardenConnectorRequest = (
  api: TeamApiFunction,
  action: keyof typeof BITWARDEN_CONNECTOR_ROUTES,
  body: Partial<BitwardenSignIn> = {},
) =>
  adminOperation('bitwardenConnectorRequest', () =>
    api('POST', BITWARDEN_CONNECTOR_ROUTES[action], decodeHostBitwardenConnectorStatus, {
      ...body,
    }),
  );

type Platform = { platform: ConnectorPlatform };
/**
 * Names one connection: a workspace ID is sent together with its platform.
 */
export type MessagingConnectionInput = Platform & { workspaceId: string };

export const messagingConnectorOverview = adminRequest(
  'messagingConnectorOverview',
  CONNECTORS_ROUTES.messagingOverview,
  decodeHostMessagingOverview,
  copyOf<Platform>,
);
/**
 * `place` must be given, but may be null. Connecting and reconnecting share a decoder, so both
 * answer in the same form.
 */
export const messagingConnectorConnect = adminRequest(
  'messagingConnectorConnect',
  CONNECTORS_ROUTES.messagingConnect,
  decodeMessagingPage,
  copyOf<Platform & { place: ConnectorPlace | null }>,
);
export const messagingConnectorReconnect = adminRequest(
  'messagingConnectorReconnect',
  CONNECTORS_ROUTES.messagingReconnect,
  decodeMessagingPage,
  copyOf<MessagingConnectionInput>,
);
/** Whether the host accepted the installation. */
export const messagingConnectorComplete = adminRequest(
  'messagingConnectorComplete',
  CONNECTORS_ROUTES.messagingComplete,
  (value) => decodeMessagingInstall(value).accepted,
  copyOf<Platform & { nonce: string; grant: string }>,
);
export const messagingConnectorDisconnect = adminRequest(
  'messagingConnectorDisconnect',
  CONNECTORS_ROUTES.messagingDisconnect,
  ignoreResponse,
  copyOf<MessagingConnectionInput>,
);
export const messagingConnectorSetEnabled = adminRequest(
  'messagingConnectorSetEnabled',
  CONNECTORS_ROUTES.messagingEnabled,
  ignoreResponse,
  copyOf<MessagingConnectionInput & { enabled: boolean }>,
);
/**
 * Null is allowed for the workspace here, unlike in `MessagingConnectionInput`.
 */
export const messagingConnectorAddOrchestrator = adminRequest(
  'messagingConnectorAddOrchestrator',
  CONNECTORS_ROUTES.messagingOrchestrator,
  decodeMessagingOrchestrator,
  copyOf<Platform & { workspaceId: string | null }>,
);

type DiscordServer = { workspaceId: string };

export const discordAccess = adminRequest(
  'discordAccess',
  DISCORD_ACCESS_ROUTES.access,
  decodeDiscordAccess,
  copyOf<DiscordServer>,
);
export const discordRoles = adminRequest(
  'discordRoles',
  DISCORD_ACCESS_ROUTES.roles,
  decodeDiscordRoles,
  copyOf<DiscordServer>,
);
/**
 * Members are picked at both levels, so a role held as `{ id, name, color }` is sent as `{ id,
 * name }`. The answer has the same form as that of `discordAccess`.
 */
export const setDiscordAccess = adminRequest(
  'setDiscordAccess',
  DISCORD_ACCESS_ROUTES.update,
  decodeDiscordAccess,
  ({ workspaceId, allowedRoles }: DiscordServer & DiscordAccess) => ({
    workspaceId,
    allowedRoles: allowedRoles.map(({ id, name }) => ({ id, name })),
  }),
);

export type WhatsAppSenderInput = {
  workspaceId: string;
  sender: { id: string; kind: string; name: string };
};

export const whatsappConnectorOverview = adminRequest(
  'whatsappConnectorOverview',
  WHATSAPP_CONNECTOR_ROUTES.overview,
  decodeHostWhatsAppOverview,
);
/**
 * Answers in the same form as `whatsappConnectorLinkState`, so a caller can handle the first state
 * and later ones alike.
 */
export const whatsappConnectorStartLink = adminRequest(
  'whatsappConnectorStartLink',
  WHATSAPP_CONNECTOR_ROUTES.linkStart,
  decodeHostWhatsAppLinkState,
  copyOf<object>,
);
export const whatsappConnectorLinkState = adminRequest(
  'whatsappConnectorLinkState',
  WHATSAPP_CONNECTOR_ROUTES.linkState,
  decodeHostWhatsAppLinkState,
);
export const whatsappConnectorCancelLink = adminRequest(
  'whatsappConnectorCancelLink',
  WHATSAPP_CONNECTOR_ROUTES.linkCancel,
  ignoreResponse,
);
/**
 * Takes no input, while the messaging request of the same kind needs a platform and a workspace.
 */
export const whatsappConnectorAddOrchestrator = adminRequest(
  'whatsappConnectorAddOrchestrator',
  WHATSAPP_CONNECTOR_ROUTES.orchestrator,
  decodeMessagingOrchestrator,
);
export const whatsappConnectorGroups = adminRequest(
  'whatsappConnectorGroups',
  WHATSAPP_CONNECTOR_ROUTES.groups,
  decodeWhatsAppGroups,
  copyOf<object>,
);
/**
 * Rebuilds the body member by member, so extra members on the input or on `sender` are not sent.
 */
export const whatsappConnectorAddSender = adminRequest(
  'whatsappConnectorAddSender',
  WHATSAPP_CONNECTOR_ROUTES.senderAdd,
  ignoreResponse,
  ({ workspaceId, sender }: WhatsAppSenderInput) => ({
    workspaceId,
    sender: { id: sender.id, kind: sender.kind, name: sender.name },
  }),
);

/**
 * For changes whose answer has no use. `name` labels the operation and `entry` picks the route;
 * the two are separate because they don't always match. `copyOf<object>` accepts any object, so
 * the compiler doesn't check which members a caller passes.
 */
const whatsappChange = (name: string, entry: keyof typeof WHATSAPP_CONNECTOR_ROUTES) =>
  adminRequest(name, WHATSAPP_CONNECTOR_ROUTES[entry], ignoreResponse, copyOf<object>);

export const whatsappConnectorDisconnect = whatsappChange(
  'whatsappConnectorDisconnect',
  'disconnect',
);
export const whatsappConnectorReconnect = whatsappChange('whatsappConnectorReconnect', 'reconnect');
/**
 * The route entry is `enabled`, not `setEnabled`; a wrong key would not compile.
 */
export const whatsappConnectorSetEnabled = whatsappChange('whatsappConnectorSetEnabled', 'enabled');
export const whatsappConnectorRemoveSender = whatsappChange(
  'whatsappConnectorRemoveSender',
  'senderRemove',
);
export const whatsappConnectorAnswerRequest = whatsappChange(
  'whatsappConnectorAnswerRequest',
  'requestAnswer',
);
export const whatsappConnectorSetOwnNumber = whatsappChange(
  'whatsappConnectorSetOwnNumber',
  'ownNumber',
);
