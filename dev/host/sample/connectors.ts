/*
 * Sample data for the connections of a host to messaging platforms and GitHub. The pieces refer to
 * each other by id: `PLACES` is keyed by the `workspaceId` of a connection, and the `connectionId`
 * of a routine's destination is meant in the same way. Changing an id in one of them means
 * changing it in the others.
 */
import type { RoutineResultDestination } from '#/contracts/automation/routine-results';
import type { HostGitHubConnectorStatus } from '#/contracts/hosts/github-connector';
import type {
  MessagingConnection,
  MessagingPlatform,
} from '#/contracts/hosts/messaging-connectors';
import type { HostName } from './host-content';

/**
 * Starts from a healthy connection, so a sample names just what differs. `members` comes last and
 * can replace any default, the state as well as `enabled`.
 */
const connection = (
  workspaceId: string,
  workspaceName: string,
  members: Partial<MessagingConnection> = {},
): MessagingConnection => ({
  workspaceId,
  workspaceName,
  state: 'connected',
  enabled: true,
  orchestratorAgentId: null,
  missingScopes: [],
  retryAt: null,
  ...members,
});

type Connections = Partial<Record<MessagingPlatform, MessagingConnection[]>>;

/**
 * The four connections show four states: connected, invalid token, rate limited and paused.
 * `retryAt` is computed when the module loads, as 12 × 60,000 = 720,000 ms, so it lies twelve
 * minutes after the start and not after a request.
 */
export const CONNECTIONS: Partial<Record<HostName, Connections>> = {
  studio: {
    slack: [
      connection('T0STUDIO', 'Studio', { orchestratorAgentId: 'sana' }),
      connection('T0HAFEN', 'Hafenverein e. V.', {
        state: 'invalid_token',
        missingScopes: ['files:read', 'channels:history'],
      }),
    ],
    discord: [
      connection('D0TESTERS', 'Ahoy testers', {
        state: 'rate_limited',
        retryAt: Date.now() + 12 * 60_000,
      }),
    ],
    telegram: [connection('-100062', 'Fährfreunde 62', { state: 'paused', enabled: false })],
  },
};

/** Where the results of routines can go, by the connection. */
export const PLACES: Readonly<Record<string, { id: string; name: string }[]>> = {
  T0STUDIO: [
    { id: 'C0REPORTS', name: '#reports' },
    { id: 'C0GULLS', name: '#möwen' },
    { id: 'C0NEWS', name: '#お知らせ' },
  ],
  D0TESTERS: [{ id: 'D0BUILDS', name: 'builds' }],
};

/** By the routine. The studio has left this office, and its workspace. */
export const ROUTINE_PLACES: Readonly<Record<string, RoutineResultDestination>> = {
  'weekly-numbers': {
    connectionId: 'T0OFFICE',
    platform: 'slack',
    connectionName: 'Old office',
    placeId: 'C0NUMBERS',
    placeName: '#numbers',
  },
};

export const DISCORD_ROLES = [
  { id: 'role-team', name: 'Team' },
  { id: 'role-testers', name: 'Testers' },
  { id: 'role-fans', name: 'Möwenfreunde' },
];

export const WHATSAPP_GROUPS = [
  { id: 'group-crew', name: 'Crew ⛴️' },
  { id: 'group-family', name: 'Familie' },
];

const GITHUB_PAGES = 'https://github.com/settings';

/**
 * Already connected, so the members for signing in, `userCode` and `verificationUri`, are null.
 */
export const GITHUB: HostGitHubConnectorStatus = {
  available: true,
  state: 'connected',
  login: 'ada-harbour',
  avatarUrl: null,
  userCode: null,
  verificationUri: null,
  error: null,
  installUrl: `${GITHUB_PAGES}/installations`,
  revokeUrl: `${GITHUB_PAGES}/apps/authorizations`,
};
