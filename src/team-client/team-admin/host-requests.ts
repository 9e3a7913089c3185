/*
 * Sends the requests that administer a host: its identity and key, time zone, agent memory and
 * access, updates, hosted sites, storage, vault and browser profiles. Simple requests are declared
 * through adminRequest with a route, a decoder and, where there is input, a function that shapes
 * the body. Where the route depends on the host or the member, the function takes a flag, picks a
 * route table and calls the api itself inside adminOperation. Bodies are built afresh from the
 * input, and many changes are decoded like the matching read, so their answer can replace the
 * state the caller holds.
 */
import { type AgentAccessChange, decodeAgentAccessSnapshot } from '#/contracts/agents/agent-access';
import { decodeHostAgentMemoryLimit } from '#/contracts/agents/agent-memory';
import type { AvatarMimeType } from '#/contracts/agents/avatar-images';
import {
  type ClearBrowserDataInput,
  decodeAgentBrowserProfile,
  decodeBrowserProfileList,
  decodeBrowserProfileSummary,
  type UpdateAgentBrowserProfileInput,
  type UpdateBrowserProfileInput,
} from '#/contracts/agents/browser-profiles';
import { decodeHostReleaseStatus } from '#/contracts/hosts/host-release';
import {
  decodeHostTimezoneSettings,
  decodeHostUpdateStatus,
  type UpdateRestartMode,
} from '#/contracts/hosts/host-update';
import {
  decodeHostVaultImport,
  decodeHostVaultState,
  type VaultSaveInput,
} from '#/contracts/hosts/host-vault';
import { decodeHostedSiteList } from '#/contracts/hosts/hosted-sites';
import {
  assertStorageUsageScope,
  decodeStorageUsage,
  type GetStorageUsageInput,
} from '#/contracts/hosts/storage-usage';
import { AGENT_ACCESS_ROUTES } from '#/contracts/team-protocol/features/agents/agent-access-v1';
import { AGENT_MEMORY_LIMIT_ROUTES } from '#/contracts/team-protocol/features/agents/agent-memory-limit-v1';
import { BROWSER_PROFILES_ROUTES } from '#/contracts/team-protocol/features/browser/browser-profiles-v1';
import { HOST_ADMIN_ROUTES } from '#/contracts/team-protocol/features/hosts/host-admin-v1';
import {
  decodeRotatedHostKey,
  HOST_KEY_ROTATION_ROUTES,
} from '#/contracts/team-protocol/features/hosts/host-key-rotation-v1';
import { HOST_MEMBER_UPDATE_ROUTES } from '#/contracts/team-protocol/features/hosts/host-member-update-v1';
import { HOST_RELEASE_ROUTES } from '#/contracts/team-protocol/features/hosts/host-release-v1';
import { HOST_TIMEZONE_ROUTES } from '#/contracts/team-protocol/features/hosts/host-timezone-v1';
import { HOST_UPDATE_ROUTES } from '#/contracts/team-protocol/features/hosts/host-update-v1';
import { HOSTED_SITES_ROUTES } from '#/contracts/team-protocol/features/hosts/hosted-sites-v1';
import { STORAGE_ROUTES } from '#/contracts/team-protocol/features/hosts/storage-routes';
import { VAULT_IMPORT_ROUTES } from '#/contracts/team-protocol/features/hosts/vault-import-v1';
import { VAULT_ROUTES } from '#/contracts/team-protocol/features/hosts/vault-v1';
import { VAULT_V2_ROUTES } from '#/contracts/team-protocol/features/hosts/vault-v2';
import { bytesToBase64 } from '#/contracts/values/base64';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import type { TeamApiFunction } from '../requests/request-types';
import { aboutAgent, adminOperation, adminRequest, copyOf } from './admin-request';

/** What is absent stays as it is; a logo of null is taken away. */
export type HostIdentityChange = {
  serverName?: string;
  /**
   * Undefined and null differ here: undefined keeps the present logo, null removes it.
   */
  logo?: { mimeType: AvatarMimeType; bytes: Uint8Array } | null;
};

/**
 * Spreading false adds nothing, so a field that is undefined stays out of the body. With { logo:
 * null } the body is { logo: null }, because the inner && passes null on; with { serverName: 'Den'
 * } it is { serverName: 'Den' } and the logo is not mentioned. Image bytes travel as base64, since
 * JSON has no form for a Uint8Array.
 */
export const updateHostIdentity = adminRequest(
  'updateHostIdentity',
  HOST_ADMIN_ROUTES.identity,
  ignoreResponse,
  ({ serverName, logo }: HostIdentityChange) => ({
    ...(serverName !== undefined && { serverName }),
    ...(logo !== undefined && {
      logo: logo && { mimeType: logo.mimeType, data: bytesToBase64(logo.bytes) },
    }),
  }),
);
export const rotateHostKey = adminRequest(
  'rotateHostKey',
  HOST_KEY_ROTATION_ROUTES.rotate,
  decodeRotatedHostKey,
);

/**
 * Reading and updating the time zone use the same decoder, so both return the full settings.
 */
export const getHostTimezone = adminRequest(
  'getHostTimezone',
  HOST_TIMEZONE_ROUTES.settings,
  decodeHostTimezoneSettings,
);
/** Null lets the host follow its computer. */
export const setHostTimezone = adminRequest(
  'setHostTimezone',
  HOST_TIMEZONE_ROUTES.update,
  decodeHostTimezoneSettings,
  (timezone: string | null) => ({ timezone }),
);
/**
 * The answer has the same shape as that of setHostAgentMemoryLimit, so either one can refresh what
 * is displayed.
 */
export const getHostAgentMemoryLimit = adminRequest(
  'getHostAgentMemoryLimit',
  AGENT_MEMORY_LIMIT_ROUTES.settings,
  decodeHostAgentMemoryLimit,
);
export const setHostAgentMemoryLimit = adminRequest(
  'setHostAgentMemoryLimit',
  AGENT_MEMORY_LIMIT_ROUTES.update,
  decodeHostAgentMemoryLimit,
  (limit: number) => ({ limit }),
);
export const getHostAgentAccess = adminRequest(
  'getHostAgentAccess',
  AGENT_ACCESS_ROUTES.read,
  decodeAgentAccessSnapshot,
);
/**
 * Roles are rebuilt from four named fields, so anything else a role object carries stays behind; a
 * new role field has to be added here to reach the host. The revision is passed on unchanged from
 * the input. The nested records and lists are copied one level deep.
 */
export const setHostAgentAccess = adminRequest(
  'setHostAgentAccess',
  AGENT_ACCESS_ROUTES.set,
  decodeAgentAccessSnapshot,
  ({ revision, everyone, roles }: AgentAccessChange) => ({
    revision,
    everyone: { ...everyone },
    roles: roles.map(({ id, name, agents, memberIds }) => ({
      id,
      name,
      agents: { ...agents },
      memberIds: [...memberIds],
    })),
  }),
);

/** A member without rights to administer has routes of their own. */
const updateRoutes = (member: boolean) => (member ? HOST_MEMBER_UPDATE_ROUTES : HOST_UPDATE_ROUTES);

/**
 * The member flag has to match the rights of the signed-in user, and the same value belongs in the
 * status, check and start calls, since it decides which route table they use.
 */
export const getHostUpdateStatus = (api: TeamApiFunction, member: boolean) =>
  adminOperation('getHostUpdateStatus', () =>
    api('POST', updateRoutes(member).status, decodeHostUpdateStatus, {}),
  );
export const checkHostForUpdate = (api: TeamApiFunction, member: boolean) =>
  adminOperation('checkHostForUpdate', () =>
    api('POST', updateRoutes(member).check, decodeHostUpdateStatus, {}),
  );
/**
 * Returns an update status, as the status and check requests do, so the caller can go on from this
 * answer without asking again.
 */
export const startHostUpdate = (api: TeamApiFunction, mode: UpdateRestartMode, member: boolean) =>
  adminOperation('startHostUpdate', () =>
    api('POST', updateRoutes(member).start, decodeHostUpdateStatus, { mode }),
  );
/**
 * Takes no member flag: cancelling, like changing the update settings, goes through the
 * administrator's routes.
 */
export const cancelHostUpdate = adminRequest(
  'cancelHostUpdate',
  HOST_UPDATE_ROUTES.cancel,
  decodeHostUpdateStatus,
);
/**
 * Both settings are optional, so a caller can pass just the one it wants to change.
 */
export const setHostUpdateSettings = adminRequest(
  'setHostUpdateSettings',
  HOST_UPDATE_ROUTES.settings,
  decodeHostUpdateStatus,
  copyOf<{ autoDownload?: boolean; autoInstall?: boolean }>,
);
/**
 * Release status has its own routes and decoder, apart from the update status above; the two
 * answers are not interchangeable.
 */
export const getHostReleaseStatus = adminRequest(
  'getHostReleaseStatus',
  HOST_RELEASE_ROUTES.status,
  decodeHostReleaseStatus,
);
export const checkHostRelease = adminRequest(
  'checkHostRelease',
  HOST_RELEASE_ROUTES.check,
  decodeHostReleaseStatus,
);

export const listHostedSites = adminRequest(
  'listHostedSites',
  HOSTED_SITES_ROUTES.list,
  decodeHostedSiteList,
);
export const deleteHostedSite = adminRequest(
  'deleteHostedSite',
  HOSTED_SITES_ROUTES.remove,
  ignoreResponse,
  (siteId: string) => ({ siteId }),
);

/**
 * Checks the answer against the question: after decoding, the usage has to fit the scope that was
 * asked for.
 */
export const getStorageUsage = (api: TeamApiFunction, scope: GetStorageUsageInput) =>
  adminOperation('getStorageUsage', async () => {
    const usage = await api('POST', STORAGE_ROUTES.usage, decodeStorageUsage, { ...scope });
    // Needs the awaited, decoded usage, which is why this operation is async while its neighbours
    // return the promise of the api directly. An assertion that throws rejects the whole
    // operation.
    return assertStorageUsageScope(usage, scope);
  });

/**
 * Picks between two tables that both offer list, save and delete. Use the same flag for all three
 * on one host, so that reads and changes go to the same version.
 */
const vaultRoutes = (vaultV2: boolean) => (vaultV2 ? VAULT_V2_ROUTES : VAULT_ROUTES);

export const listHostVault = (api: TeamApiFunction, vaultV2: boolean) =>
  adminOperation('listHostVault', () =>
    api('POST', vaultRoutes(vaultV2).list, decodeHostVaultState, {}),
  );
/**
 * Answers with the vault state, decoded as in listHostVault, so no second request is needed after
 * saving.
 */
export const saveHostVaultItem = (api: TeamApiFunction, item: VaultSaveInput, vaultV2: boolean) =>
  adminOperation('saveHostVaultItem', () => {
    // The widened type lets fillSites be read even from kinds of item that do not declare it.
    const { fillSites, ...others }: VaultSaveInput & { fillSites?: string[] } = item;
    // An undefined fillSites leaves the key out of the body, whereas an empty list is sent as [].
    // A given list is copied, so the body does not share it with the caller.
    const body = fillSites === undefined ? others : { ...others, fillSites: [...fillSites] };
    return api('POST', vaultRoutes(vaultV2).save, decodeHostVaultState, body);
  });
export const deleteHostVaultItem = (api: TeamApiFunction, id: string, vaultV2: boolean) =>
  adminOperation('deleteHostVaultItem', () =>
    api('POST', vaultRoutes(vaultV2).delete, decodeHostVaultState, { id }),
  );
/**
 * Sends the CSV text whole, in a single field. The answer is decoded as an import result, not as
 * the vault state that saving and deleting return.
 */
export const importHostVaultCsv = adminRequest(
  'importHostVaultCsv',
  VAULT_IMPORT_ROUTES.import,
  decodeHostVaultImport,
  (csv: string) => ({ csv }),
);

/**
 * Returns the list of profiles, while creating and updating return the summary of a single
 * profile.
 */
export const listHostBrowserProfiles = adminRequest(
  'listHostBrowserProfiles',
  BROWSER_PROFILES_ROUTES.list,
  decodeBrowserProfileList,
);
export const createHostBrowserProfile = adminRequest(
  'createHostBrowserProfile',
  BROWSER_PROFILES_ROUTES.create,
  decodeBrowserProfileSummary,
  (name: string) => ({ name }),
);
export const updateHostBrowserProfile = adminRequest(
  'updateHostBrowserProfile',
  BROWSER_PROFILES_ROUTES.update,
  decodeBrowserProfileSummary,
  copyOf<UpdateBrowserProfileInput>,
);
/**
 * The answer is ignored, so a caller that displays profile details has to read them again
 * afterwards.
 */
export const clearHostBrowserData = adminRequest(
  'clearHostBrowserData',
  BROWSER_PROFILES_ROUTES.clear,
  ignoreResponse,
  copyOf<ClearBrowserDataInput>,
);
export const deleteHostBrowserProfile = adminRequest(
  'deleteHostBrowserProfile',
  BROWSER_PROFILES_ROUTES.delete,
  ignoreResponse,
  (profileId: string) => ({ profileId }),
);
/**
 * Asks about the profile settings of one agent, not about a profile by its own id;
 * updateHostAgentBrowserProfile returns the same shape.
 */
export const getHostAgentBrowserProfile = adminRequest(
  'getHostAgentBrowserProfile',
  BROWSER_PROFILES_ROUTES.agent,
  decodeAgentBrowserProfile,
  aboutAgent,
);
/**
 * The profile is copied separately, because copying the outer object alone would still share it
 * with the caller.
 */
export const updateHostAgentBrowserProfile = adminRequest(
  'updateHostAgentBrowserProfile',
  BROWSER_PROFILES_ROUTES.updateAgent,
  decodeAgentBrowserProfile,
  ({ agentId, profile }: UpdateAgentBrowserProfileInput) => ({ agentId, profile: { ...profile } }),
);
