/*
 * Answers what the user may do on a server, going by whether it shows online, the user's role
 * there and the capabilities listed for it. A table names the capabilities behind each check that
 * is meant for owners and admins, and one shared rule turns its rows into functions. The other
 * checks are written out because they differ in the role, in whether the server must be online, or
 * in what they return. No answer is stored: each call looks everything up again through what the
 * caller handed in.
 */
import { canAdministerServer } from '#/contracts/hosts/team-roles';
import { MCP_SERVERS_CAPABILITY } from '#/contracts/providers/mcp-servers';
import { AGENT_ACCESS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-access-v1';
import { AGENT_ADMIN_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-admin-v1';
import { AGENT_BACKUP_MODELS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-backup-models-v1';
import { AGENT_FOLDERS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-folders-v1';
import { AGENT_HOST_SETTINGS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-host-settings-v1';
import { AGENT_MEMORY_LIMIT_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-memory-limit-v1';
import { AGENT_NEW_CHAT_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-new-chat-v1';
import { AGENT_PLAN_CARD_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-plan-card-v1';
import { AGENT_TASK_LIMIT_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-task-limit-v1';
import { AGENT_UPDATE_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-update-v1';
import { SHARED_TABLES_CAPABILITY } from '#/contracts/team-protocol/features/agents/shared-tables-v1';
import { SKILLS_ADMIN_CAPABILITY } from '#/contracts/team-protocol/features/agents/skills-admin-v1';
import { EVENTS_CAPABILITY } from '#/contracts/team-protocol/features/automation/events-v1';
import { ROUTINE_RECOVERY_CAPABILITY } from '#/contracts/team-protocol/features/automation/routine-recovery-v1';
import { ROUTINE_RESULTS_CAPABILITY } from '#/contracts/team-protocol/features/automation/routine-results-v1';
import { BROWSER_PROFILES_CAPABILITY } from '#/contracts/team-protocol/features/browser/browser-profiles-v1';
import { BITWARDEN_CONNECTOR_CAPABILITY } from '#/contracts/team-protocol/features/hosts/bitwarden-connector-v1';
import { CONNECTORS_CAPABILITY } from '#/contracts/team-protocol/features/hosts/connectors-v1';
import { HOST_ADMIN_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-admin-v1';
import { HOST_KEY_ROTATION_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-key-rotation-v1';
import { HOST_MEMBER_UPDATE_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-member-update-v1';
import { HOST_RELEASE_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-release-v1';
import { HOST_TIMEZONE_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-timezone-v1';
import { HOST_UPDATE_CAPABILITY } from '#/contracts/team-protocol/features/hosts/host-update-v1';
import { HOSTED_SITES_CAPABILITY } from '#/contracts/team-protocol/features/hosts/hosted-sites-v1';
import { INSTANCE_TRANSFER_CAPABILITY } from '#/contracts/team-protocol/features/hosts/instance-transfer-v1';
import { ONEPASSWORD_CONNECTOR_CAPABILITY } from '#/contracts/team-protocol/features/hosts/onepassword-connector-v1';
import { VAULT_IMPORT_CAPABILITY } from '#/contracts/team-protocol/features/hosts/vault-import-v1';
import { VAULT_CAPABILITY } from '#/contracts/team-protocol/features/hosts/vault-v1';
import { VAULT_V2_CAPABILITY } from '#/contracts/team-protocol/features/hosts/vault-v2';
import { AGENT_IMPORT_CAPABILITY } from '#/contracts/team-protocol/features/marketplace/agent-import-v1';
import { AGENT_INSTALL_CAPABILITY } from '#/contracts/team-protocol/features/marketplace/agent-install-v1';
import { AGENT_PUBLISH_CAPABILITY } from '#/contracts/team-protocol/features/marketplace/agent-publish-v1';
import { MARKETPLACE_PINNED_CAPABILITY } from '#/contracts/team-protocol/features/marketplace/marketplace-pinned-v1';
import { PROVIDER_ACCOUNTS_CAPABILITY } from '#/contracts/team-protocol/features/providers/provider-accounts-v1';
import { PROVIDERS_ADMIN_CAPABILITY } from '#/contracts/team-protocol/features/providers/providers-admin-v1';
import { SIGN_IN_RELAY_CAPABILITY } from '#/contracts/team-protocol/features/providers/sign-in-relay-v1';
import { hasCapability } from '../api/capability-gates';
import { hostOwnsHide } from '../api/host-hidden-agents';
import { showsOnline } from './servers/server-records';
import type { WorkspaceServer } from './workspace-types';
import type { WorkspaceChecks } from './workspace-value-types';

/** What an owner or an admin of a server may do while it is online, and what the server has to know for it. */
const ADMIN_CAPABILITIES = {
  canEditServerIdentity: [HOST_ADMIN_CAPABILITY],
  canManageServerTimezone: [HOST_TIMEZONE_CAPABILITY],
  canManageAgentMemoryLimit: [AGENT_MEMORY_LIMIT_CAPABILITY],
  canManageServerRoles: [AGENT_ACCESS_CAPABILITY],
  canManageConnectors: [CONNECTORS_CAPABILITY],
  canManageOnePasswordConnector: [ONEPASSWORD_CONNECTOR_CAPABILITY],
  canManageBitwardenConnector: [BITWARDEN_CONNECTOR_CAPABILITY],
  canManageVault: [VAULT_CAPABILITY],
  canImportVault: [VAULT_IMPORT_CAPABILITY],
  canTransferServer: [INSTANCE_TRANSFER_CAPABILITY],
  canManageVaultApiKeys: [VAULT_V2_CAPABILITY],
  canManageBrowserProfiles: [BROWSER_PROFILES_CAPABILITY],
  canDeleteHostedSites: [HOSTED_SITES_CAPABILITY],
  canManageProviders: [PROVIDERS_ADMIN_CAPABILITY],
  canManageMcpServers: [MCP_SERVERS_CAPABILITY],
  canRelayMcpSignIn: [MCP_SERVERS_CAPABILITY, SIGN_IN_RELAY_CAPABILITY],
  canAddMarketplaceAgents: [AGENT_INSTALL_CAPABILITY],
  canInstallPinnedMarketplace: [MARKETPLACE_PINNED_CAPABILITY],
  canUpdateMarketplaceAgents: [AGENT_UPDATE_CAPABILITY],
  canManageEvents: [EVENTS_CAPABILITY],
  canManageMissedRuns: [EVENTS_CAPABILITY, ROUTINE_RECOVERY_CAPABILITY],
  canManageRoutineResults: [ROUTINE_RESULTS_CAPABILITY],
  canManageAgentSkills: [SKILLS_ADMIN_CAPABILITY],
  canManageSharedTables: [SHARED_TABLES_CAPABILITY],
  canManageAgentFolders: [AGENT_FOLDERS_CAPABILITY],
  canManageAgentAccess: [AGENT_ADMIN_CAPABILITY],
  canManageAgentHostSettings: [AGENT_HOST_SETTINGS_CAPABILITY],
  canManageAgentBackupModels: [AGENT_BACKUP_MODELS_CAPABILITY],
  canManageAgentTaskLimit: [AGENT_TASK_LIMIT_CAPABILITY],
  canManageAgentNewChat: [AGENT_NEW_CHAT_CAPABILITY],
  canManageAgentPlanCard: [AGENT_PLAN_CARD_CAPABILITY],
  canPublishAgent: [AGENT_PUBLISH_CAPABILITY],
  canManageProviderAccounts: [PROVIDER_ACCOUNTS_CAPABILITY],
} as const satisfies Partial<Record<keyof WorkspaceChecks, readonly string[]>>;

/**
 * Taken from the table's keys, which `satisfies` holds to names that `WorkspaceChecks` has. A new
 * row thus extends this type by itself, while a misspelt one does not compile.
 */
type AdminCheck = keyof typeof ADMIN_CAPABILITIES;

type Needs = {
  /**
   * Undefined for a server that is not known. The checks then see neither a state nor a role.
   */
  server(serverId: string): WorkspaceServer | undefined;
  /**
   * By the server's id. The map is taken once, when the checks are made, so news must go into this
   * same map: another map put in its place by the caller would not be seen here.
   */
  capabilities: ReadonlyMap<string, readonly string[]>;
  /**
   * Takes the server first, whereas `canUnhideAgent` takes the agent first. Both are strings, so
   * the compiler does not notice a swap.
   */
  hostHides(serverId: string, agentId: string): boolean;
  /** Differs between the platforms. */
  pushCapability: string;
};

/** The checks answer from what the workspace knows when they are called. */
export function createWorkspaceChecks({
  server,
  capabilities,
  hostHides,
  pushCapability,
}: Needs): WorkspaceChecks {
  // Every capability must be there. An empty list passes, so a table row without capabilities
  // would ask only for the role and the connection.
  const has = (serverId: string, ...needed: readonly string[]) =>
    needed.every((capability) => hasCapability(capabilities, serverId, capability));
  const isOnline = (serverId: string) => showsOnline(server(serverId));
  const administers = (serverId: string) => canAdministerServer(server(serverId)?.role);
  // All three must hold. An online admin whose server lists `mcp-servers-v1` alone passes
  // `canManageMcpServers`, but not `canRelayMcpSignIn`, which needs `sign-in-relay-v1` as well.
  const adminCan = (serverId: string, ...needed: readonly string[]) =>
    isOnline(serverId) && administers(serverId) && has(serverId, ...needed);
  // Turns owners and admins away even where the capability is there, so this is no weaker form of
  // `adminCan` but its counterpart. An unknown server has no administering role either and would
  // pass that part: the online check is what refuses it.
  const memberCan = (serverId: string, needed: string) =>
    isOnline(serverId) && !administers(serverId) && has(serverId, needed);
  // Leaves the role out, so owners, admins and members get the same answer.
  const anyoneCan = (serverId: string, needed: string) =>
    isOnline(serverId) && has(serverId, needed);
  // Does not ask whether the server is online. Both arguments may be undefined, the capabilities
  // when none are listed for this server and the role when the server is unknown.
  const hidesAgentsOnServer = (serverId: string) =>
    hostOwnsHide(capabilities.get(serverId), server(serverId)?.role);

  // `Object.fromEntries` forgets the single names, hence the cast. It also hides the parameters
  // from the compiler: a check belongs in the table only if its first argument is the server's id
  // and its answer a plain yes or no.
  const adminChecks = Object.fromEntries(
    Object.entries(ADMIN_CAPABILITIES).map(([check, needed]) => [
      check,
      (serverId: string) => adminCan(serverId, ...needed),
    ]),
  ) as Pick<WorkspaceChecks, AdminCheck>;

  return {
    ...adminChecks,
    isServerOnline: isOnline,
    hidesAgentsOnServer,
    // An agent that the host does not hide passes for everybody, whatever the role or the
    // connection. Only for one that it does hide does the right to hide on the server count.
    canUnhideAgent: (agentId, serverId) =>
      !hostHides(serverId, agentId) || hidesAgentsOnServer(serverId),
    // `adminCan` lets admins through as well, so the owner's role is asked for separately. An
    // online admin is refused here even with the capability.
    canRotateServerKey: (serverId) =>
      server(serverId)?.role === 'owner' && adminCan(serverId, HOST_KEY_ROTATION_CAPABILITY),
    // Needs the same capability as `canManageServerRoles` but the opposite role, so for one server
    // at most one of the two is true.
    hasAgentAccessLimits: (serverId) => memberCan(serverId, AGENT_ACCESS_CAPABILITY),
    // Gives the way in which the user may update the server, or null for none. The two ways have
    // separate capabilities: an admin whose server lists only `host-member-update-v1` gets null,
    // not 'member', because `memberCan` refuses admins.
    serverUpdateAccess: (serverId) => {
      if (adminCan(serverId, HOST_UPDATE_CAPABILITY)) return 'admin';
      return memberCan(serverId, HOST_MEMBER_UPDATE_CAPABILITY) ? 'member' : null;
    },
    // What has been read of a server's release can be shown while it is away.
    canReadServerRelease: (serverId) => has(serverId, HOST_RELEASE_CAPABILITY),
    canImportAgents: (serverId) => anyoneCan(serverId, AGENT_IMPORT_CAPABILITY),
    // Viewing is open to every role. Deleting takes the same capability, but goes through the
    // table and so needs an owner or an admin.
    canViewHostedSites: (serverId) => anyoneCan(serverId, HOSTED_SITES_CAPABILITY),
    canSendNotifications: (serverId) => anyoneCan(serverId, pushCapability),
  };
}
