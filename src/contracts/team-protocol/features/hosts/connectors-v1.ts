/*
 * Describes the admin calls that connect a host to GitHub and to the messaging platforms. The
 * table maps each path to a codec for the request and one for the answer. Requests are put
 * together from a few shared members, while the answers mostly go through decoders of the host
 * modules.
 */
import {
  decodeHostGitHubConnectorRepositories,
  decodeHostGitHubConnectorStatus,
} from '../../../hosts/github-connector';
import {
  decodeHostMessagingOverview,
  decodeMessagingInstall,
  decodeMessagingOrchestrator,
  decodeMessagingPage,
} from '../../../hosts/messaging-connectors';
import {
  adminRoute,
  boolean,
  empty,
  fields,
  identifier,
  nullable,
  oneOf,
  type RouteCodecs,
  refined,
  string,
} from '../route-codecs';

export const CONNECTORS_CAPABILITY = 'connectors-v1';

export const CONNECTORS_ROUTES = {
  githubStatus: '/v1/admin/connectors/github/status',
  githubConnect: '/v1/admin/connectors/github/connect',
  githubCancel: '/v1/admin/connectors/github/cancel',
  githubDisconnect: '/v1/admin/connectors/github/disconnect',
  githubRepositories: '/v1/admin/connectors/github/repositories',
  messagingOverview: '/v1/admin/connectors/messaging/overview',
  messagingConnect: '/v1/admin/connectors/messaging/connect',
  messagingReconnect: '/v1/admin/connectors/messaging/reconnect',
  messagingComplete: '/v1/admin/connectors/messaging/complete',
  messagingDisconnect: '/v1/admin/connectors/messaging/disconnect',
  messagingEnabled: '/v1/admin/connectors/messaging/enabled',
  messagingOrchestrator: '/v1/admin/connectors/messaging/orchestrator',
} as const;

/** WhatsApp has routes of its own. */
export const CONNECTOR_PLATFORMS = ['slack', 'discord', 'telegram'] as const;
/**
 * Derived from the list, which also feeds the request check in PLATFORM, so a platform added there
 * reaches both.
 */
export type ConnectorPlatform = (typeof CONNECTOR_PLATFORMS)[number];

/** Where a Telegram bot answers; the other platforms have no choice of places. */
export const CONNECTOR_PLACES = ['group', 'direct'] as const;
export type ConnectorPlace = (typeof CONNECTOR_PLACES)[number];

/**
 * The limit is inclusive: an answer with 10,000 repositories passes, one with 10,001 does not.
 */
const GITHUB_REPOSITORY_LIMIT = 10_000;

/**
 * The condition reads the decoded answer, so the shape is settled before the repositories are
 * counted.
 */
const repositories = refined(
  decodeHostGitHubConnectorRepositories,
  (answer) => answer.repositories.length <= GITHUB_REPOSITORY_LIMIT,
  'GitHub connector response',
);

/**
 * A plain object of members and not yet a codec, so that requests can spread it and add their own
 * before `fields` closes the shape.
 */
const PLATFORM = { platform: oneOf(...CONNECTOR_PLATFORMS) };
/**
 * For calls about one existing connection, which takes both the platform and the workspace to
 * name.
 */
const CONNECTION = { ...PLATFORM, workspaceId: identifier };
/**
 * Shared by four GitHub calls: each sends nothing and answers with the connector's status.
 */
const github = adminRoute(empty, decodeHostGitHubConnectorStatus);

/**
 * Connecting and reconnecting both answer with a page, and completing sends a nonce and a grant.
 * The orchestrator call does not use CONNECTION, because its workspace may be null.
 */
export const CONNECTORS_CODECS: RouteCodecs = new Map([
  [CONNECTORS_ROUTES.githubStatus, github],
  [CONNECTORS_ROUTES.githubConnect, github],
  [CONNECTORS_ROUTES.githubCancel, github],
  [CONNECTORS_ROUTES.githubDisconnect, github],
  [CONNECTORS_ROUTES.githubRepositories, adminRoute(empty, repositories)],
  [CONNECTORS_ROUTES.messagingOverview, adminRoute(fields(PLATFORM), decodeHostMessagingOverview)],
  [
    CONNECTORS_ROUTES.messagingConnect,
    adminRoute(
      fields({ ...PLATFORM, place: nullable(oneOf(...CONNECTOR_PLACES)) }),
      decodeMessagingPage,
    ),
  ],
  [CONNECTORS_ROUTES.messagingReconnect, adminRoute(fields(CONNECTION), decodeMessagingPage)],
  [
    CONNECTORS_ROUTES.messagingComplete,
    adminRoute(fields({ ...PLATFORM, nonce: string(), grant: string() }), decodeMessagingInstall),
  ],
  [CONNECTORS_ROUTES.messagingDisconnect, adminRoute(fields(CONNECTION), empty)],
  [
    CONNECTORS_ROUTES.messagingEnabled,
    adminRoute(fields({ ...CONNECTION, enabled: boolean }), empty),
  ],
  [
    CONNECTORS_ROUTES.messagingOrchestrator,
    adminRoute(
      fields({ ...PLATFORM, workspaceId: nullable(identifier) }),
      decodeMessagingOrchestrator,
    ),
  ],
]);
