/*
 * Builds the actions behind a server's settings: time zone, memory limit, roles, connectors, vault
 * and updates. Most are a request function wrapped by `required`, so all actions from one wrapper
 * depend on the same capability. Those for the vault and for updates are partly written out,
 * because one fixed check is not enough there: the vault also asks for its second version, and an
 * update depends on whether an admin or a member wants it.
 */
import type { UpdateRestartMode } from '#/contracts/hosts/host-update';
import type { VaultSaveInput } from '#/contracts/hosts/host-vault';
import { AGENT_ACCESS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-access-v1';
import { AGENT_MEMORY_LIMIT_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-memory-limit-v1';
import { BITWARDEN_CONNECTOR_CAPABILITY } from '#/contracts/team-protocol/features/hosts/bitwarden-connector-v1';
import {
  CONNECTORS_CAPABILITY,
  type ConnectorPlatform,
} from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { HOST_MEMBER_UPDATE_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-member-update-v1';
import { HOST_RELEASE_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-release-v1';
import { HOST_TIMEZONE_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-timezone-v1';
import { HOST_UPDATE_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-update-v1';
import { ONEPASSWORD_CONNECTOR_CAPABILITY } from '#/contracts/team-protocol/features/hosts/onepassword-connector-v1';
import { VAULT_IMPORT_CAPABILITY } from '#/contracts/team-protocol/features/hosts/vault-import-v1';
import { VAULT_CAPABILITY } from '#/contracts/team-protocol/features/hosts/vault-v1';
import { VAULT_V2_CAPABILITY } from '#/contracts/team-protocol/features/hosts/vault-v2';
import {
  type BitwardenSignIn,
  bitwardenConnectorRequest,
  githubConnectorRepositories,
  githubConnectorRequest,
  messagingConnectorAddOrchestrator,
  messagingConnectorComplete,
  messagingConnectorConnect,
  messagingConnectorDisconnect,
  messagingConnectorOverview,
  messagingConnectorReconnect,
  messagingConnectorSetEnabled,
  onePasswordConnectorRequest,
} from '#/team-client/team-admin/connector-requests';
import {
  cancelHostUpdate,
  checkHostForUpdate,
  checkHostRelease,
  deleteHostVaultItem,
  getHostAgentAccess,
  getHostAgentMemoryLimit,
  getHostReleaseStatus,
  getHostTimezone,
  getHostUpdateStatus,
  importHostVaultCsv,
  listHostVault,
  saveHostVaultItem,
  setHostAgentAccess,
  setHostAgentMemoryLimit,
  setHostTimezone,
  setHostUpdateSettings,
  startHostUpdate,
} from '#/team-client/team-admin/host-requests';
import { runTeamRequest } from '../model/team-request';
import type { HostRequestContext } from '../model/workspace-types';
import { capabilityApi, serverHas } from './capability-gates';
import { hostActions } from './host-actions';

/**
 * Each message covers several capabilities: three for connectors, two for the vault and three for
 * updates. The user is not told which of them the server lacks.
 */
const NO_CONNECTOR = 'mobile.server.connectors.unsupported';
const NO_VAULT = 'mobile.server.vault.unsupported';
const NO_UPDATE = 'mobile.server.update.unavailable';

/** As whom the user updates a server: plain members may where the server lets them. */
type UpdateAccess = 'admin' | 'member';

export function createSettingsActions(context: HostRequestContext) {
  const { required } = hostActions(context);

  // One wrapper serves both loading and saving, so a server that shows its time zone is not
  // refused for lack of the capability when it is changed. Memory limit and roles work the same
  // way.
  const timezone = required(HOST_TIMEZONE_CAPABILITY, 'mobile.server.settings.timezoneUnsupported');
  const memoryLimit = required(
    AGENT_MEMORY_LIMIT_CAPABILITY,
    'mobile.server.settings.memoryLimitUnsupported',
  );
  const roles = required(AGENT_ACCESS_CAPABILITY, 'mobile.server.roles.unsupported');
  // Covers GitHub and the messaging platforms together. The two password managers below have a
  // capability each, so a server may offer one without the other.
  const connectors = required(CONNECTORS_CAPABILITY, NO_CONNECTOR);
  const onePassword = required(ONEPASSWORD_CONNECTOR_CAPABILITY, NO_CONNECTOR);
  const bitwarden = required(BITWARDEN_CONNECTOR_CAPABILITY, NO_CONNECTOR);
  // Importing is checked apart from the vault itself, so a server can have a vault and still
  // refuse a CSV file.
  const vaultImport = required(VAULT_IMPORT_CAPABILITY, NO_VAULT);
  // Used for cancelling and for the update settings. Both demand the admin's capability, so a
  // server with only the one for members refuses them.
  const update = required(HOST_UPDATE_CAPABILITY, NO_UPDATE);
  // The release has its own capability: it can be loaded from a server that can't be updated from
  // here.
  const release = required(HOST_RELEASE_CAPABILITY, NO_UPDATE);

  // Only the first vault capability is demanded. The second version changes how a request is made,
  // not whether it is allowed.
  const vaultApi = (serverId: string) =>
    capabilityApi(context, serverId, VAULT_CAPABILITY, NO_VAULT);
  // Gives false instead of failing, and the vault requests take that as an argument.
  const hasVaultV2 = (serverId: string) => serverHas(context, serverId, VAULT_V2_CAPABILITY);

  const updateApi = (serverId: string, access: UpdateAccess) => {
    // The two don't replace each other: a member on a server with only the admin's capability gets
    // the message that updates are unavailable.
    const capability = access === 'member' ? HOST_MEMBER_UPDATE_CAPABILITY : HOST_UPDATE_CAPABILITY;
    return capabilityApi(context, serverId, capability, NO_UPDATE);
  };

  // A request function that is passed bare gives the action its own parameters, so a change to
  // them reaches the callers of the action. An arrow fixes part of the request instead: the word
  // 'status', 'connect' or 'disconnect', or the object around a token or platform.
  return {
    loadServerTimezone: timezone(getHostTimezone),
    setServerTimezone: timezone(setHostTimezone),
    loadAgentMemoryLimit: memoryLimit(getHostAgentMemoryLimit),
    setAgentMemoryLimit: memoryLimit(setHostAgentMemoryLimit),
    loadServerRoles: roles(getHostAgentAccess),
    setServerRoles: roles(setHostAgentAccess),

    githubConnector: connectors(githubConnectorRequest),
    loadGitHubRepositories: connectors(githubConnectorRepositories),
    loadOnePasswordConnector: onePassword((api) => onePasswordConnectorRequest(api, 'status')),
    connectOnePassword: onePassword((api, token: string) =>
      onePasswordConnectorRequest(api, 'connect', { token }),
    ),
    disconnectOnePassword: onePassword((api) => onePasswordConnectorRequest(api, 'disconnect')),
    loadBitwardenConnector: bitwarden((api) => bitwardenConnectorRequest(api, 'status')),
    connectBitwarden: bitwarden((api, input: BitwardenSignIn) =>
      bitwardenConnectorRequest(api, 'connect', input),
    ),
    disconnectBitwarden: bitwarden((api) => bitwardenConnectorRequest(api, 'disconnect')),

    loadMessagingConnections: connectors((api, platform: ConnectorPlatform) =>
      messagingConnectorOverview(api, { platform }),
    ),
    connectMessaging: connectors(messagingConnectorConnect),
    completeMessagingInstall: connectors(messagingConnectorComplete),
    reconnectMessaging: connectors(messagingConnectorReconnect),
    disconnectMessaging: connectors(messagingConnectorDisconnect),
    setMessagingEnabled: connectors(messagingConnectorSetEnabled),
    addMessagingOrchestrator: connectors(messagingConnectorAddOrchestrator),

    // The api and the version flag must be for the same server, and both are looked up at each
    // call, so a server that gains the second version is treated accordingly from the next call
    // on. Being async, it turns a failed check into a rejection.
    loadVault: async (serverId: string) =>
      runTeamRequest(listHostVault(vaultApi(serverId), hasVaultV2(serverId))),
    saveVaultItem: async (item: VaultSaveInput, serverId: string) =>
      runTeamRequest(saveHostVaultItem(vaultApi(serverId), item, hasVaultV2(serverId))),
    // Deleting needs the flag as well, not only reading and saving. The server's id comes last, as
    // in the other vault actions.
    deleteVaultItem: async (id: string, serverId: string) =>
      runTeamRequest(deleteHostVaultItem(vaultApi(serverId), id, hasVaultV2(serverId))),
    importVaultCsv: vaultImport(importHostVaultCsv),

    // `access` counts twice: it picks the capability to check and tells the request whether a
    // member asks. Both must come from the same value, or the check would be for one kind of user
    // and the request for the other.
    loadServerUpdate: async (serverId: string, access: UpdateAccess) =>
      runTeamRequest(getHostUpdateStatus(updateApi(serverId, access), access === 'member')),
    checkServerUpdate: async (serverId: string, access: UpdateAccess) =>
      runTeamRequest(checkHostForUpdate(updateApi(serverId, access), access === 'member')),
    // The order changes on the way: callers give `timing` last, the request takes it right after
    // the api. Here and in the two actions above, the server's id comes first, unlike in the vault
    // actions.
    startServerUpdate: async (serverId: string, access: UpdateAccess, timing: UpdateRestartMode) =>
      runTeamRequest(startHostUpdate(updateApi(serverId, access), timing, access === 'member')),
    cancelServerUpdate: update(cancelHostUpdate),
    setServerUpdateSettings: update(setHostUpdateSettings),
    loadServerRelease: release(getHostReleaseStatus),
    checkServerRelease: release(checkHostRelease),
  };
}
