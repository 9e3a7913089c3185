/*
 * Pairs the routes for GitHub, messaging platforms, password managers, routine results and Discord
 * roles with example inputs and answers. Several routes of one connector share a single status
 * object, so a connect and a disconnect row can show the same answer: the rows give the form of
 * the data, not the effect of a call. Ids such as the workspace and the nonce are spread from one
 * place, which keeps requests and answers matched.
 */
import { ROUTINE_RESULTS_ROUTES } from '../automation/routine-results-v1';
import { BITWARDEN_CONNECTOR_ROUTES } from '../hosts/bitwarden-connector-v1';
import { CONNECTORS_ROUTES } from '../hosts/connectors-v1';
import { DISCORD_ACCESS_ROUTES } from '../hosts/discord-access-v1';
import { ONEPASSWORD_CONNECTOR_ROUTES } from '../hosts/onepassword-connector-v1';
import { WHATSAPP_CONNECTOR_ROUTES } from '../hosts/whatsapp-connector-v1';
import type { RouteExample } from './sample-route';

/**
 * A sign-in that is still pending: the user code and the verification page are set, while login
 * and avatarUrl are null because no account is known yet.
 */
const github = {
  available: true,
  state: 'pending',
  login: null,
  avatarUrl: null,
  userCode: 'ABCD-1234',
  verificationUri: 'https://github.com/login/device',
  error: null,
  installUrl: null,
  revokeUrl: 'https://github.com/settings/apps/authorizations',
};

const slack = { platform: 'slack' };
const workspace = { workspaceId: 'T0001' };
/**
 * Contains no platform field, which lets the Slack and WhatsApp overviews share it. retryAt is a
 * number here, not an ISO string.
 */
const overview = {
  connections: [
    {
      ...workspace,
      workspaceName: 'Studio',
      state: 'connected',
      enabled: true,
      orchestratorAgentId: 'mira',
      missingScopes: ['files:read'],
      retryAt: 1_772_352_000_000,
    },
  ],
};
const nonce = { nonce: 'n-1' };
/**
 * The state parameter in the url repeats the nonce 'n-1', so change both together. The Telegram
 * connect row shows the other form, a nonce with url null.
 */
const page = { url: 'https://slack.com/oauth/v2/authorize?state=n-1', ...nonce };
const orchestrator = { agentId: 'mira' };

const onePassword = {
  state: 'connected',
  loginCount: 12,
  vaultNames: ['Agents'],
  error: null,
};

const serverUrl = { serverUrl: 'https://vault.example' };
const bitwarden = { state: 'connected', ...serverUrl, error: null };

/**
 * The same array is used bare as the answer of the roles route and wrapped as allowedRoles in
 * access, so the allowed role is one that the roles list contains.
 */
const roles = [{ id: 'role-1', name: 'Team' }];
const access = { allowedRoles: roles };

/**
 * connectionId has the same value as workspaceId above, under another name.
 */
const connection = { connectionId: 'T0001', platform: 'slack', connectionName: 'Studio' };
const place = { placeId: 'C0001', placeName: '#reports' };
const routine = { agentId: 'mira', routineId: 'routine-1' };
/**
 * The answer form of a destination, with platform and connection name. The setDestination input
 * sends just connectionId and the place; the destination read shows null for a routine that has
 * none.
 */
const destination = { destination: { ...connection, ...place } };

/**
 * In the repositories row total is 40 although one repository is listed, so total must not be
 * taken for the length of the list.
 */
export const CONNECTOR_EXAMPLES: readonly RouteExample[] = [
  [CONNECTORS_ROUTES.githubStatus, {}, github],
  [CONNECTORS_ROUTES.githubConnect, {}, github],
  [CONNECTORS_ROUTES.githubCancel, {}, github],
  [CONNECTORS_ROUTES.githubDisconnect, {}, github],
  [
    CONNECTORS_ROUTES.githubRepositories,
    {},
    { repositories: [{ fullName: 'studio/site', private: true }], total: 40 },
  ],
  [CONNECTORS_ROUTES.messagingOverview, slack, overview],
  [
    CONNECTORS_ROUTES.messagingConnect,
    { platform: 'telegram', place: 'group' },
    { url: null, ...nonce },
  ],
  [CONNECTORS_ROUTES.messagingReconnect, { ...slack, ...workspace }, page],
  [CONNECTORS_ROUTES.messagingComplete, { ...slack, ...nonce, grant: 'g-1' }, { accepted: true }],
  [CONNECTORS_ROUTES.messagingDisconnect, { ...slack, ...workspace }, {}],
  [CONNECTORS_ROUTES.messagingEnabled, { ...slack, ...workspace, enabled: false }, {}],
  [CONNECTORS_ROUTES.messagingOrchestrator, { ...slack, workspaceId: null }, orchestrator],

  [ONEPASSWORD_CONNECTOR_ROUTES.status, {}, onePassword],
  [ONEPASSWORD_CONNECTOR_ROUTES.connect, { token: 'ops_example' }, onePassword],
  [ONEPASSWORD_CONNECTOR_ROUTES.disconnect, {}, onePassword],
  [BITWARDEN_CONNECTOR_ROUTES.status, {}, bitwarden],
  [
    BITWARDEN_CONNECTOR_ROUTES.connect,
    { ...serverUrl, clientId: 'c-1', clientSecret: 's-1', masterPassword: 'hunter2' },
    bitwarden,
  ],
  [BITWARDEN_CONNECTOR_ROUTES.disconnect, {}, bitwarden],

  [
    ROUTINE_RESULTS_ROUTES.options,
    {},
    {
      connections: [
        { ...connection, places: [{ id: 'C0001', name: '#reports' }], placesFailed: false },
      ],
    },
  ],
  [ROUTINE_RESULTS_ROUTES.destination, routine, { destination: null }],
  [
    ROUTINE_RESULTS_ROUTES.setDestination,
    { ...routine, destination: { connectionId: 'T0001', ...place } },
    destination,
  ],

  [DISCORD_ACCESS_ROUTES.access, workspace, access],
  [DISCORD_ACCESS_ROUTES.roles, workspace, roles],
  [DISCORD_ACCESS_ROUTES.update, { ...workspace, ...access }, access],

  [WHATSAPP_CONNECTOR_ROUTES.overview, {}, overview],
  [WHATSAPP_CONNECTOR_ROUTES.linkStart, {}, { state: 'waiting' }],
  [WHATSAPP_CONNECTOR_ROUTES.linkState, {}, { state: 'linked' }],
  [WHATSAPP_CONNECTOR_ROUTES.linkCancel, {}, {}],
  [WHATSAPP_CONNECTOR_ROUTES.disconnect, {}, {}],
  [WHATSAPP_CONNECTOR_ROUTES.reconnect, {}, {}],
  [WHATSAPP_CONNECTOR_ROUTES.enabled, {}, {}],
  [WHATSAPP_CONNECTOR_ROUTES.orchestrator, {}, orchestrator],
  [WHATSAPP_CONNECTOR_ROUTES.groups, {}, [{ id: 'group-1', name: 'Family' }]],
  [WHATSAPP_CONNECTOR_ROUTES.senderAdd, {}, {}],
  [WHATSAPP_CONNECTOR_ROUTES.senderRemove, {}, {}],
  [WHATSAPP_CONNECTOR_ROUTES.requestAnswer, {}, {}],
  [WHATSAPP_CONNECTOR_ROUTES.ownNumber, {}, {}],
];
