/*
 * Sample calls for what a server stores and hosts: files, agent imports, transfers of a whole
 * server, sites, provider administration and MCP servers. Entries for imports and transfers each
 * stage a file of their own and use the token from that answer, so none depends on a token of
 * another entry. The MCP entries do depend on order, as the server saved by one is listed,
 * switched off, signed out and removed by those after it. Helpers look up the ids, and give 'none'
 * where the list itself cannot be loaded.
 */
import type { McpServerConfig } from '#/contracts/providers/mcp-servers';
import { files } from '#/platform/files';
import { fileSourceFromBytes, fileSourceFromUri } from '#/team-client/files/file-source';
import type { createServerActions } from '../../api/server-actions';
import { type HostActions, kept, keptId, type SampleCalls } from './sample-call';

const FILES = 'mobile.workspace.error.filesUnsupported';
const IMPORT = 'mobile.server.import.unsupported';
const TRANSFER = 'mobile.server.transfer.unsupported';
const SITES = 'mobile.server.sites.unsupported';
const MCP = 'mobile.server.mcp.unsupported';

/** A development server looks at its first bytes only. */
const archive = () =>
  fileSourceFromBytes('agents.zip', 'application/zip', new TextEncoder().encode('PK\x03\x04 …'));

/** The export of the server itself. */
async function transferFile(a: HostActions, id: string, on: string) {
  // Selects the one agent with its files and the settings; the staged file therefore comes from
  // the same server that receives it.
  const selection = { agentIds: [id], includeFiles: true, includeSettings: true };
  const { uri, name, mimeType } = await a.downloadInstanceTransfer(selection, on);
  // The download gives a place on the device, not the bytes, so the file is wrapped as a source
  // that is read through the platform's files.
  return fileSourceFromUri(files, uri, name, mimeType);
}

/**
 * After saving, this server is found again by its name, which must therefore be unique among the
 * servers listed. The sign-in relay of the marketplace calls starts with the same configuration.
 */
export const TEA_SERVER: McpServerConfig = {
  id: '',
  name: 'tea',
  transport: 'http',
  enabled: true,
  command: '',
  args: [],
  env: [],
  envPassthrough: [],
  workingDirectory: '',
  url: 'https://tea.example/mcp',
  headers: [],
};

/**
 * Reads the name from the configuration itself, so renaming it there keeps the lookup right.
 */
const teaServerOf = (a: HostActions, on: string) =>
  keptId(a.listMcpServers(on), ({ name }) => name === TEA_SERVER.name);

/**
 * Picks the first file that the server marks as deletable, so a server whose files are all fixed
 * makes this throw. Within the callback, files is the list from the answer and hides the imported
 * module of that name.
 */
const fileOf = (a: HostActions, on: string) =>
  keptId(
    a.loadServerStorage(on).then(({ files }) => files),
    ({ deletable }) => deletable,
  );

export const SERVER_CALLS = {
  loadAgentStorage: [null, (a, id, on) => a.loadAgentStorage(id, on)],
  loadServerStorage: [FILES, (a, _, on) => a.loadServerStorage(on, true)],
  deleteStoredFile: [FILES, async (a, _, on) => a.deleteStoredFile(await fileOf(a, on), on)],
  clearServerStorage: [FILES, (a, _, on) => a.clearServerStorage('logs', on)],

  stageAgentImport: [IMPORT, (a, _, on) => a.stageAgentImport(archive(), on)],
  applyAgentImport: [
    IMPORT,
    async (a, _, on) => {
      const { token, agents } = await a.stageAgentImport(archive(), on);
      // Takes one agent at most: a, b, c gives only a, and an empty list stays empty where an
      // index would give undefined.
      const keys = agents.slice(0, 1).map(({ key }) => key);
      return a.applyAgentImport({ token, keys, channelKeys: [] }, on);
    },
  ],
  discardAgentImport: [
    IMPORT,
    async (a, _, on) => a.discardAgentImport((await a.stageAgentImport(archive(), on)).token, on),
  ],

  loadInstanceTransferSummary: [TRANSFER, (a, _, on) => a.loadInstanceTransferSummary(on)],
  downloadInstanceTransfer: [
    TRANSFER,
    (a, id, on) => {
      const selection = { agentIds: [id], includeFiles: true, includeSettings: true };
      return a.downloadInstanceTransfer(selection, on);
    },
  ],
  stageInstanceTransfer: [
    TRANSFER,
    async (a, id, on) => a.stageInstanceTransfer(await transferFile(a, id, on), on),
  ],
  applyInstanceTransfer: [
    TRANSFER,
    async (a, id, on) => {
      // Download, staging and applying are awaited one after the other, because each needs the
      // answer of the one before.
      const file = await transferFile(a, id, on);
      const { token, agents } = await a.stageInstanceTransfer(file, on);
      const keys = agents.slice(0, 1).map(({ key }) => key);
      // Applies the agent without the settings, although the export was made with them.
      return a.applyInstanceTransfer({ token, keys, includeSettings: false }, on);
    },
  ],
  discardInstanceTransfer: [
    TRANSFER,
    async (a, id, on) => {
      // Stages anew, so the token discarded is not one that the entry above has already applied.
      const { token } = await a.stageInstanceTransfer(await transferFile(a, id, on), on);
      return a.discardInstanceTransfer(token, on);
    },
  ],

  loadHostedSites: [SITES, (a, _, on) => a.loadHostedSites(on)],
  deleteHostedSite: [
    SITES,
    async (a, _, on) => {
      // Any site will do, so the first is taken. A load that fails leads to the id 'none', but a
      // list without sites throws before the delete is sent.
      const sites = a.loadHostedSites(on).then((list) => list.sites);
      return a.deleteHostedSite(await keptId(sites, () => true), on);
    },
  ],

  /** Its operations have a test of their own. */
  providerAdmin: [
    'mobile.server.providers.unsupported',
    (a, _, on) => a.providerAdmin(on).readStatus(),
  ],

  testMcpServer: [MCP, (a, _, on) => a.testMcpServer(TEA_SERVER, on)],
  saveMcpServer: [MCP, (a, _, on) => a.saveMcpServer(TEA_SERVER, on)],
  listMcpServers: [
    MCP,
    async (a, _, on) => kept(await a.listMcpServers(on), ({ name }) => name === TEA_SERVER.name),
  ],
  setMcpServerEnabled: [
    MCP,
    async (a, _, on) => a.setMcpServerEnabled(await teaServerOf(a, on), false, on),
  ],
  listMcpSignIns: ['nothing', (a, _, on) => a.listMcpSignIns(on)],
  signOutMcpServer: [MCP, async (a, _, on) => a.signOutMcpServer(await teaServerOf(a, on), on)],
  removeMcpServer: [MCP, async (a, _, on) => a.removeMcpServer(await teaServerOf(a, on), on)],
} satisfies SampleCalls<keyof ReturnType<typeof createServerActions>>;
