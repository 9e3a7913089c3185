/*
 * Sample calls for server settings: time zone, memory limit, roles, connectors to outside
 * services, the vault and updates. A value is set by one entry and checked by the next, which
 * loads it and throws if it differs, so these pairs must keep their order. Connectors likewise go
 * from connecting through loading to disconnecting. Where a write first needs something read, a
 * failed read is replaced by a made-up value, so that the write is still sent and its own outcome
 * is what counts.
 */
import type { createSettingsActions } from '../../api/settings-actions';
import { asSet, type HostActions, kept, keptId, type SampleCalls } from './sample-call';

const CONNECTORS = 'mobile.server.connectors.unsupported';
const VAULT = 'mobile.server.vault.unsupported';
const UPDATE = 'mobile.server.update.unavailable';

/**
 * The starting point for setServerRoles when the present roles cannot be loaded.
 */
const NO_ROLES = { revision: 0, everyone: {}, roles: [] };

/** The first place where the server's agents answer, on a platform that it is connected with. */
async function placeOf(a: HostActions, on: string) {
  // Only a rejected load gets the made-up connection, which lets kept succeed and the request go
  // out with 'none'. A server that answers with an empty list makes kept throw instead.
  const { connections } = await a
    .loadMessagingConnections('slack', on)
    .catch(() => ({ connections: [{ workspaceId: 'none' }] }));
  return { platform: 'slack' as const, workspaceId: kept(connections, () => true).workspaceId };
}

/**
 * Finds the login that saveVaultItem stores, by kind and website. The loadVault entry uses it as a
 * check before loading: a vault without the login throws. If the vault cannot be loaded, the id is
 * 'none', which counts as true, so the vault is loaded a second time and that error reaches the
 * caller.
 */
const loginOf = (a: HostActions, on: string) =>
  keptId(
    a.loadVault(on).then(({ items }) => items),
    (item) => item.kind === 'login' && item.website === 'tea.example',
  );

export const SETTINGS_CALLS = {
  setServerTimezone: [
    'mobile.server.settings.timezoneUnsupported',
    (a, _, on) => a.setServerTimezone('Asia/Tokyo', on),
  ],
  loadServerTimezone: [
    'mobile.server.settings.timezoneUnsupported',
    (a, _, on) => asSet(a.loadServerTimezone(on), { timezone: 'Asia/Tokyo' }),
  ],
  setAgentMemoryLimit: [
    'mobile.server.settings.memoryLimitUnsupported',
    (a, _, on) => a.setAgentMemoryLimit(512, on),
  ],
  loadAgentMemoryLimit: [
    'mobile.server.settings.memoryLimitUnsupported',
    (a, _, on) => asSet(a.loadAgentMemoryLimit(on), { limit: 512 }),
  ],
  setServerRoles: [
    'mobile.server.roles.unsupported',
    async (a, id, on) => {
      const access = await a.loadServerRoles(on).catch(() => NO_ROLES);
      // The defaults cover an answer that leaves these members out, as the spread of roles below
      // needs a list.
      const { revision, everyone = {}, roles = [] } = access;
      // The key is the agent's id, so the new role lets its members view this one agent.
      const agents = { [id]: 'view' as const };
      const guests = { id: 'guests', name: 'Guests', agents, memberIds: [] };
      // Sends back what was loaded with one role added, so roles a, b become a, b, guests and the
      // others are kept. The revision goes along unchanged to say which state the edit started
      // from. The loadServerRoles entry then looks for the id 'guests'.
      return a.setServerRoles({ revision, everyone, roles: [...roles, guests] }, on);
    },
  ],
  loadServerRoles: [
    'mobile.server.roles.unsupported',
    async (a, _, on) =>
      kept((await a.loadServerRoles(on)).roles ?? [], ({ id }) => id === 'guests'),
  ],

  githubConnector: [CONNECTORS, (a, _, on) => a.githubConnector('githubStatus', on)],
  loadGitHubRepositories: [CONNECTORS, (a, _, on) => a.loadGitHubRepositories(on)],
  connectOnePassword: [CONNECTORS, (a, _, on) => a.connectOnePassword('ops_token', on)],
  loadOnePasswordConnector: [CONNECTORS, (a, _, on) => a.loadOnePasswordConnector(on)],
  disconnectOnePassword: [CONNECTORS, (a, _, on) => a.disconnectOnePassword(on)],
  connectBitwarden: [
    CONNECTORS,
    (a, _, on) => {
      const account = { clientId: 'user.1', clientSecret: 'secret', masterPassword: 'tea' };
      // The address is kept apart from the account fields, and the spread joins them into one flat
      // request.
      return a.connectBitwarden({ serverUrl: 'https://vault.example', ...account }, on);
    },
  ],
  loadBitwardenConnector: [CONNECTORS, (a, _, on) => a.loadBitwardenConnector(on)],
  disconnectBitwarden: [CONNECTORS, (a, _, on) => a.disconnectBitwarden(on)],

  connectMessaging: [
    CONNECTORS,
    (a, _, on) => a.connectMessaging({ platform: 'slack', place: null }, on),
  ],
  completeMessagingInstall: [
    CONNECTORS,
    async (a, _, on) => {
      // The install can only be completed with the nonce of a connection that was begun, so this
      // entry begins one itself and does not use the answer of the entry above.
      const { nonce } = await a.connectMessaging({ platform: 'slack', place: null }, on);
      return a.completeMessagingInstall({ platform: 'slack', nonce, grant: 'grant-1' }, on);
    },
  ],
  loadMessagingConnections: [CONNECTORS, (a, _, on) => a.loadMessagingConnections('slack', on)],
  reconnectMessaging: [
    CONNECTORS,
    async (a, _, on) => a.reconnectMessaging(await placeOf(a, on), on),
  ],
  setMessagingEnabled: [
    CONNECTORS,
    async (a, _, on) => a.setMessagingEnabled({ ...(await placeOf(a, on)), enabled: false }, on),
  ],
  addMessagingOrchestrator: [
    CONNECTORS,
    async (a, _, on) => a.addMessagingOrchestrator(await placeOf(a, on), on),
  ],
  disconnectMessaging: [
    CONNECTORS,
    async (a, _, on) => a.disconnectMessaging(await placeOf(a, on), on),
  ],

  saveVaultItem: [
    VAULT,
    (a, _, on) => {
      // The website must stay equal to the one in loginOf, or the entries that load and delete the
      // login will not find it.
      const login = { website: 'tea.example', username: 'ada', notes: '', password: 'oolong' };
      return a.saveVaultItem({ id: null, kind: 'login', ...login }, on);
    },
  ],
  loadVault: [VAULT, async (a, _, on) => (await loginOf(a, on)) && a.loadVault(on)],
  deleteVaultItem: [VAULT, async (a, _, on) => a.deleteVaultItem(await loginOf(a, on), on)],
  importVaultCsv: [
    VAULT,
    (a, _, on) => a.importVaultCsv('url,username,password\nhttps://tea.example,ada,oolong', on),
  ],

  loadServerUpdate: [UPDATE, (a, _, on) => a.loadServerUpdate(on, 'admin')],
  checkServerUpdate: [UPDATE, (a, _, on) => a.checkServerUpdate(on, 'admin')],
  setServerUpdateSettings: [
    UPDATE,
    (a, _, on) => a.setServerUpdateSettings({ autoDownload: true }, on),
  ],
  startServerUpdate: [UPDATE, (a, _, on) => a.startServerUpdate(on, 'admin', 'when-idle')],
  cancelServerUpdate: [UPDATE, (a, _, on) => a.cancelServerUpdate(on)],
  loadServerRelease: [UPDATE, (a, _, on) => a.loadServerRelease(on)],
  checkServerRelease: [UPDATE, (a, _, on) => a.checkServerRelease(on)],
} satisfies SampleCalls<keyof ReturnType<typeof createSettingsActions>>;
