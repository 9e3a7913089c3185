/*
 * Builds the actions for looking after a server: its storage, imports, transfers, hosted sites,
 * providers and MCP servers. Many are a request function wrapped by `required`, which ties it to a
 * capability and to the message for a server that lacks it. The others check for themselves,
 * because they report progress, download a file, or answer with null or an empty list instead of
 * failing. The context is the only thing they share; no results are kept here.
 */
import type {
  ApplyInstanceTransferInput,
  ExportInstanceInput,
} from '#/contracts/hosts/instance-transfer';
import {
  type ClearableStorageCategory,
  type GetStorageUsageInput,
  STORAGE_CAPABILITY,
} from '#/contracts/hosts/storage-usage';
import type { ApplyAgentImportInput } from '#/contracts/marketplace/agent-import';
import { MCP_SERVERS_CAPABILITY, type McpServerConfig } from '#/contracts/providers/mcp-servers';
import { HOSTED_SITES_CAPABILITY } from '#/contracts/team-protocol/features/hosts/hosted-sites-v1';
import {
  INSTANCE_TRANSFER_CAPABILITY,
  INSTANCE_TRANSFER_ROUTES,
} from '#/contracts/team-protocol/features/hosts/instance-transfer-v1';
import { STORAGE_ROUTES } from '#/contracts/team-protocol/features/hosts/storage-routes';
import { AGENT_IMPORT_CAPABILITY } from '#/contracts/team-protocol/features/marketplace/agent-import-v1';
import { MCP_SIGN_IN_CAPABILITY } from '#/contracts/team-protocol/features/providers/mcp-sign-in-v1';
import { PROVIDERS_ADMIN_CAPABILITY } from '#/contracts/team-protocol/features/providers/providers-admin-v1';
import { ignoreResponse } from '#/contracts/values/decoder-helpers';
import { phoneLocale } from '#/platform/phone-locale';
import type { FileSource, RemoteFileUpload } from '#/team-client/peer/remote-peer-types';
import {
  applyAgentImport,
  applyInstanceTransfer,
  discardAgentImport,
  discardInstanceTransfer,
  loadInstanceTransferSummary,
  stageAgentImport,
  stageInstanceTransfer,
} from '#/team-client/requests/team-api-requests';
import {
  deleteHostedSite,
  getStorageUsage,
  listHostedSites,
} from '#/team-client/team-admin/host-requests';
import {
  listMcpServers,
  listMcpSignIns,
  removeMcpServer,
  saveMcpServer,
  setMcpServerEnabled,
  signOutMcpServer,
  testMcpServer,
} from '#/team-client/team-admin/mcp-requests';
import { withoutPreview } from '../model/conversations/host-messages';
import { runTeamRequest } from '../model/team-request';
import type { HostRequestContext } from '../model/workspace-types';
import {
  advertisedCapabilities,
  capabilityApi,
  featureCheck,
  requireServerCapability,
  serverHas,
} from './capability-gates';
import { downloadFile } from './download-file';
import { hostActions } from './host-actions';
import { createProviderAdmin } from './provider-admin';

/**
 * Keys of messages that are used more than once below. A key with a single use stands where it is
 * used.
 */
const NO_FILES = 'mobile.workspace.error.filesUnsupported';
const NO_IMPORT = 'mobile.server.import.unsupported';
const NO_TRANSFER = 'mobile.server.transfer.unsupported';
const NO_MCP = 'mobile.server.mcp.unsupported';

/**
 * The two forms that `sendTeamRequest` takes as an upload. It tells them apart itself, so the
 * actions pass a file on as it comes.
 */
type StagedFile = FileSource | RemoteFileUpload;
type OnProgress = (fraction: number) => void;

/**
 * Tests the same capability that `loadServerStorage` demands, so a screen can leave out what would
 * fail.
 */
export function serverChecks(context: HostRequestContext) {
  return { canReadServerStorage: featureCheck(context)(STORAGE_CAPABILITY) };
}

export function createServerActions(context: HostRequestContext) {
  // `always` is given no capability. Whatever is built with it must therefore be called after a
  // check, as the storage loaders and `listMcpSignIns` do.
  const { always, required } = hostActions(context);

  const storage = required(STORAGE_CAPABILITY, NO_FILES);
  const agentImport = required(AGENT_IMPORT_CAPABILITY, NO_IMPORT);
  const transfer = required(INSTANCE_TRANSFER_CAPABILITY, NO_TRANSFER);
  const sites = required(HOSTED_SITES_CAPABILITY, 'mobile.server.sites.unsupported');
  const mcp = required(MCP_SERVERS_CAPABILITY, NO_MCP);
  // Signing in is a capability of its own: a server may manage MCP servers and still not offer it.
  // The user gets the same message for both.
  const mcpSignIn = required(MCP_SIGN_IN_CAPABILITY, NO_MCP);

  // `force` is sent only when it is true: `{ scope: 'host' }` stays as it is, or becomes `{ scope:
  // 'host', force: true }`. The server's id is not among these parameters; callers add it as the
  // last argument.
  const readStorage = always((api, scope: GetStorageUsageInput, force: boolean) =>
    getStorageUsage(api, force ? { ...scope, force } : scope),
  );
  // Both loaders go through here and not through `readStorage`, so the files of an agent and of a
  // whole server are treated by `withoutPreview` alike. The answer is copied, not changed.
  const measureStorage: typeof readStorage = async (...request) => {
    const usage = await readStorage(...request);
    return { ...usage, files: usage.files.map(withoutPreview) };
  };

  // Applying an import or a transfer sends a selection and no file, so the file has to be staged
  // before. Both ask for the phone's time zone at the moment of the call, so a change of zone
  // after these actions were built still counts. `providerAdmin` is not async: a server without
  // the capability makes it throw right away, where the async actions reject.
  return {
    /** Null where the server does not tell. With `force`, it measures anew. */
    loadAgentStorage: async (agentId: string, serverId: string, force = false) =>
      serverHas(context, serverId, STORAGE_CAPABILITY)
        ? measureStorage({ scope: 'agent', agentId }, force, serverId)
        : null,
    // Where `loadAgentStorage` gives null, this one fails: a server that can't tell is an error
    // here. The check has to come first, as `measureStorage` makes none.
    async loadServerStorage(serverId: string, force = false) {
      requireServerCapability(context, serverId, STORAGE_CAPABILITY, NO_FILES);
      return measureStorage({ scope: 'host' }, force, serverId);
    },
    clearServerStorage: storage((api, category: ClearableStorageCategory) =>
      api('POST', STORAGE_ROUTES.clear, ignoreResponse, { category }),
    ),
    deleteStoredFile: storage((api, fileId: string) =>
      api('POST', STORAGE_ROUTES.deleteFile, ignoreResponse, { fileId }),
    ),

    // Written out because `onProgress` must reach the api, and the wrapper takes only a capability
    // and a message. Being async, it turns a failed check into a rejection.
    async stageAgentImport(file: StagedFile, serverId: string, onProgress?: OnProgress) {
      const api = capabilityApi(context, serverId, AGENT_IMPORT_CAPABILITY, NO_IMPORT, onProgress);
      return runTeamRequest(stageAgentImport(api, file));
    },
    applyAgentImport: agentImport((api, selection: ApplyAgentImportInput) =>
      applyAgentImport(api, selection, phoneLocale.timeZone()),
    ),
    discardAgentImport: agentImport(discardAgentImport),

    loadInstanceTransferSummary: transfer(loadInstanceTransferSummary),
    async downloadInstanceTransfer(selection: ExportInstanceInput, serverId: string) {
      // The download below gets the plain `context.request`, which is not tied to this capability,
      // so it is checked here before anything is sent.
      requireServerCapability(context, serverId, INSTANCE_TRANSFER_CAPABILITY, NO_TRANSFER);
      const { agentIds, includeFiles, includeSettings } = selection;
      // Built field by field, so other properties that the caller's object happens to have don't
      // travel along.
      const body = { agentIds, includeFiles, includeSettings };
      return downloadFile(context.request, 'POST', INSTANCE_TRANSFER_ROUTES.export, body, serverId);
    },
    async stageInstanceTransfer(file: StagedFile, serverId: string, onProgress?: OnProgress) {
      const capability = INSTANCE_TRANSFER_CAPABILITY;
      // Tied to the same capability as applying and discarding, so a server that takes the file
      // also passes the check for the steps after it.
      const api = capabilityApi(context, serverId, capability, NO_TRANSFER, onProgress);
      return runTeamRequest(stageInstanceTransfer(api, file));
    },
    applyInstanceTransfer: transfer((api, selection: ApplyInstanceTransferInput) =>
      applyInstanceTransfer(api, selection, phoneLocale.timeZone()),
    ),
    discardInstanceTransfer: transfer(discardInstanceTransfer),

    loadHostedSites: sites(listHostedSites),
    deleteHostedSite: sites(deleteHostedSite),

    /** Fails at once where a server can't. */
    providerAdmin: (serverId: string) =>
      createProviderAdmin(
        capabilityApi(
          context,
          serverId,
          PROVIDERS_ADMIN_CAPABILITY,
          'mobile.server.providers.unsupported',
        ),
        advertisedCapabilities(context.capabilities, serverId),
      ),

    listMcpServers: mcp(listMcpServers),
    saveMcpServer: mcp((api, config: McpServerConfig) => saveMcpServer(api, { config })),
    removeMcpServer: mcp((api, mcpServerId: string) => removeMcpServer(api, { mcpServerId })),
    setMcpServerEnabled: mcp((api, mcpServerId: string, enabled: boolean) =>
      setMcpServerEnabled(api, { mcpServerId, enabled }),
    ),
    testMcpServer: mcp((api, config: McpServerConfig) => testMcpServer(api, { config })),
    /** None where the server can't sign anybody in to MCP servers. */
    listMcpSignIns: async (serverId: string) =>
      serverHas(context, serverId, MCP_SIGN_IN_CAPABILITY) ? always(listMcpSignIns)(serverId) : [],
    signOutMcpServer: mcpSignIn((api, mcpServerId: string) =>
      signOutMcpServer(api, { mcpServerId }),
    ),
  };
}
