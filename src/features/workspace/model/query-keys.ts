/*
 * Builds the arrays under which fetched data is cached, and puts saved records into cached lists.
 * Keys for a server's data open with a kind, the account scope and the server id, followed by
 * narrower parts; those for chats and routine webhooks go without the scope. Nested builders
 * spread the shorter builder's result instead of repeating its words, which keeps the shorter key
 * a true prefix. Changing the order or a word in a shared helper therefore changes what every
 * invalidation through it reaches.
 */
import type { QueryClient } from '@tanstack/react-query';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { putAnswer } from '#/shared/lib/query-client';

type Parts = readonly unknown[];

/**
 * The empty tuple lets a builder be called without an account, which gives the bare kind and so
 * matches the entries of all accounts.
 */
type OptionalScope = QueryScope | readonly [];

/** For data of a server as a whole. */
const hostKey =
  <Kind extends string>(kind: Kind) =>
  (scope: QueryScope, serverId: string) =>
    [kind, ...scope, serverId] as const;

/**
 * Starts with the same word as agentInfo and sharedTables, so what is cached under an agent here
 * is also reached by agentInfo(scope, serverId). For server 'h' and agent 'a' the key is
 * ['agent-info', ...scope, 'h', 'a'].
 */
const agentKey = (scope: QueryScope, serverId: string, agentId: string) =>
  [...hostKey('agent-info')(scope, serverId), agentId] as const;

/**
 * Takes extra parts so that serverRoutineSearch can extend it. Without them it is the prefix that
 * covers the searches too.
 */
const serverRoutines = (scope: QueryScope, serverId: string, ...parts: Parts) =>
  [...hostKey('server-routines')(scope, serverId), ...parts] as const;

const serverTasks = hostKey('server-tasks');

const serverWorkflows = hostKey('server-workflows');

/**
 * Holds no account scope, so invalidating by scope cannot reach it; the server id is what tells
 * entries apart.
 */
const routineWebhooks = (serverId: string) => ['routine-webhooks', serverId] as const;

/**
 * The keys under which the app caches what it has fetched. A key also stands for every longer key
 * that begins with it, so a builder called with less gives the key to invalidate or remove more.
 */
export const queryKeys = {
  // The account
  accountSessions: (scope: OptionalScope = []) => ['account-sessions', ...scope] as const,
  mailbox: (scope: OptionalScope = []) => ['mailbox', ...scope] as const,
  hostedServers: (scope: OptionalScope = []) => ['hosted-servers', ...scope] as const,
  hostedServerPlans: (scope: OptionalScope = []) => ['hosted-server-plans', ...scope] as const,
  hostedSetup: hostKey('hosted-setup'),

  // The app itself
  appUpdateNotes: (apiUrl: string | null, installedVersion: string | null) =>
    ['app-update-notes', apiUrl, installedVersion] as const,

  // The marketplace, the same for everybody
  agentTemplate: (apiUrl: string, templateId: string) =>
    ['agent-template', apiUrl, templateId] as const,
  marketplace: (apiUrl: string, ...parts: Parts) => ['marketplace', apiUrl, ...parts] as const,

  // Agents
  agentModels: hostKey('agent-models'),
  agentMemoryLimit: hostKey('agent-memory-limit'),
  // The parts are untyped, but must follow the order of agentKey: server id, agent id, then the
  // part. Called with nothing it gives ['agent-info'], which covers the agents of every account
  // and server, and their shared tables.
  agentInfo: (scope: OptionalScope = [], ...parts: Parts) =>
    ['agent-info', ...scope, ...parts] as const,
  // One part below an agent may be a prefix itself: 'routines' also covers the event routines, the
  // result options and the result destinations.
  agentRecord: (scope: QueryScope, serverId: string, agentId: string, part: string) =>
    [...agentKey(scope, serverId, agentId), part] as const,
  // The flag is part of the key, so the two variants are cached apart. agentRecord with the part
  // 'skills' is a prefix of both.
  agentSkills: (scope: QueryScope, serverId: string, agentId: string, forAdmin: boolean) =>
    [...agentKey(scope, serverId, agentId), 'skills', forAdmin] as const,
  // Query keys are compared by content and not by identity, so a new range object with equal
  // fields finds the same entry, while another range or availability gets its own.
  agentUsage: (
    scope: QueryScope,
    serverId: string,
    agentId: string,
    available: boolean,
    range: unknown,
  ) => [...agentKey(scope, serverId, agentId), 'usage', available, range] as const,
  // Lies below the 'routines' record of the agent, so invalidating that record refreshes this too.
  agentEventRoutines: (scope: QueryScope, serverId: string, agentId: string) =>
    [...agentKey(scope, serverId, agentId), 'routines', 'events'] as const,
  agentRoutineResultOptions: (scope: QueryScope, serverId: string, agentId: string) =>
    [...agentKey(scope, serverId, agentId), 'routines', 'result-options'] as const,
  /** A new routine has the empty id. */
  agentRoutineResultDestination: (
    scope: QueryScope,
    serverId: string,
    agentId: string,
    routineId: string,
  ) =>
    [...agentKey(scope, serverId, agentId), 'routines', 'result-destination', routineId] as const,
  agentProviderAccounts: (scope: QueryScope, serverId: string, agentId: string) =>
    [...agentKey(scope, serverId, agentId), 'provider-accounts'] as const,
  // The fixed word comes last, after provider and model, which lets this key be recognised by its
  // last part like the others in AGENT_SETTINGS_PARTS. The price is that agentRecord with
  // 'session-settings' is no prefix of it; to reach all variants, start from the agent's own key.
  agentSessionSettings: (
    scope: QueryScope,
    serverId: string,
    agentId: string,
    provider: string,
    model: string,
  ) => [...agentKey(scope, serverId, agentId), provider, model, 'session-settings'] as const,
  // Has a kind of its own, so invalidating the agent's information does not load folders again. A
  // null path is a separate entry from every string path.
  agentFolderBrowse: (scope: QueryScope, serverId: string, agentId: string, path: string | null) =>
    [...hostKey('agent-folder-browse')(scope, serverId), agentId, path] as const,
  // Kept outside 'agent-info' and listed in FILE_KINDS by its first part; renaming the kind here
  // means renaming it there.
  agentAvatar: (scope: QueryScope, serverId: string, ...parts: Parts) =>
    [...hostKey('agent-avatar')(scope, serverId), ...parts] as const,
  // The word 'tables' stands where an agent id would, directly below the server. Invalidating the
  // server's agents reaches it, invalidating a single agent does not.
  sharedTables: (scope: QueryScope, serverId: string) =>
    [...hostKey('agent-info')(scope, serverId), 'tables'] as const,

  // Channels
  channelInfo: (scope: QueryScope, serverId: string, channelId: string, ...parts: Parts) =>
    [...hostKey('channel-info')(scope, serverId), channelId, ...parts] as const,

  // The server and who uses it
  serverMembers: hostKey('server-members'),
  serverInvites: hostKey('server-invites'),
  serverTimezone: hostKey('server-timezone'),
  serverRoles: hostKey('server-roles'),
  serverUpdate: hostKey('server-update'),
  serverStorage: hostKey('server-storage'),
  serverSites: hostKey('server-sites'),
  serverVault: hostKey('server-vault'),
  serverBrowserProfiles: hostKey('server-browser-profiles'),
  instanceTransferSummary: hostKey('instance-transfer-summary'),
  serverConnector: (scope: QueryScope, serverId: string, connector: string) =>
    [...hostKey('server-connector')(scope, serverId), connector] as const,
  // Also one of the FILE_KINDS, matched by its first part. Without further parts it covers every
  // logo entry of that server.
  serverLogo: (scope: QueryScope, serverId: string, ...parts: Parts) =>
    [...hostKey('server-logo')(scope, serverId), ...parts] as const,
  serverUsage: (scope: QueryScope, serverId: string, range: unknown) =>
    [...hostKey('server-usage')(scope, serverId), range] as const,

  // AI providers
  providerStatus: hostKey('provider-status'),
  providerRuntimes: hostKey('provider-runtimes'),
  providerDefault: hostKey('provider-default'),
  providerAccounts: hostKey('provider-accounts'),
  providerKey: (scope: QueryScope, serverId: string, provider: string) =>
    [...hostKey('provider-key')(scope, serverId), provider] as const,
  customAgents: hostKey('custom-agents'),
  agentRegistry: (scope: QueryScope, serverId: string, ...parts: Parts) =>
    [...hostKey('agent-registry')(scope, serverId), ...parts] as const,
  customProviders: hostKey('custom-providers'),
  mcpServers: hostKey('mcp-servers'),
  mcpSignIns: hostKey('mcp-sign-ins'),
  planLimits: hostKey('plan-limits'),

  // Routines
  serverRoutines,
  /** `owners` names agents as "a:<id>" and channels as "c:<id>", joined by commas. */
  serverRoutineSearch: (scope: QueryScope, serverId: string, owners: string) =>
    serverRoutines(scope, serverId, 'search', owners),
  routineWebhooks,
  // Extends routineWebhooks, so that key with the server id alone invalidates the activity of all
  // its routines.
  routineWebhookActivity: (
    serverId: string,
    ownerKind: string,
    ownerId: string,
    routineId: string,
  ) => [...routineWebhooks(serverId), ownerKind, ownerId, routineId, 'activity'] as const,

  // Tasks
  serverTasks,
  // The words 'agent', 'reads' and 'task' keep the three kinds of id apart: an agent and a task
  // with the same id would otherwise share an entry. All three lie below serverTasks and are
  // invalidated with it.
  agentTasks: (scope: QueryScope, serverId: string, agentId: string) =>
    [...serverTasks(scope, serverId), 'agent', agentId] as const,
  agentThreadReads: (scope: QueryScope, serverId: string, agentId: string) =>
    [...serverTasks(scope, serverId), 'reads', agentId] as const,
  agentTaskConversation: (scope: QueryScope, serverId: string, taskId: string) =>
    [...serverTasks(scope, serverId), 'task', taskId] as const,

  // Workflows
  serverWorkflows,
  // The fixed word keeps the list separate from single workflows, so it can be invalidated alone,
  // while serverWorkflows reaches both.
  workflowList: (scope: QueryScope, serverId: string) =>
    [...serverWorkflows(scope, serverId), 'list'] as const,
  workflow: (scope: QueryScope, serverId: string, workflowId: string, ...parts: Parts) =>
    [...serverWorkflows(scope, serverId), 'workflow', workflowId, ...parts] as const,

  // Search
  messageSearch: (scope: QueryScope, serverId: string, text: string) =>
    [...hostKey('message-search')(scope, serverId), text] as const,
  // The text is part of the key, so each search text has its own entry.
  fileSearch: (scope: QueryScope, serverId: string, text: string) =>
    [...hostKey('file-search')(scope, serverId), text] as const,

  // Chats. Ids of servers are enough here.
  chatQueue: (...parts: Parts) => ['chat-queue', ...parts] as const,
  // The first part is repeated in FILE_KINDS, and the two must stay the same.
  chatAttachment: (serverId: string, attachmentId: string) =>
    ['chat-attachment', serverId, attachmentId] as const,
  chatMediaFile: (serverId: string, fileId: string) =>
    ['chat-media-file', serverId, fileId] as const,
};

/** The last parts of the keys under which an agent's settings are cached. */
export const AGENT_SETTINGS_PARTS: readonly string[] = [
  'admin',
  'host',
  'backup-models',
  'task-limit',
  'new-chat',
  'plan-card',
  'session-settings',
  'provider-accounts',
  'browser-profile',
  'folders',
];

/** The first parts of the keys of files. A file never changes under its key, and may be large. */
export const FILE_KINDS: readonly unknown[] = [
  'chat-attachment',
  'chat-media-file',
  'agent-avatar',
  'server-logo',
];

/** Puts what the server has saved into the cached list of its kind, if there is one, and gives it back. */
export async function saveAgentRecord<Item extends { id: string }>(
  queryClient: QueryClient,
  queryKey: readonly unknown[],
  save: () => Promise<Item>,
): Promise<Item> {
  // Nothing is cached before the save succeeds. If it rejects, the error goes to the caller and
  // the cached list stays as it was.
  const saved = await save();
  const withSaved = (items: Item[] | undefined) => {
    // Handles two cases: without a cached list it returns undefined, so a list holding just this
    // record is never mistaken for the complete one; with a list that lacks the id it appends.
    // Saving 'a' into [b] gives [b, a].
    if (!items?.some(({ id }) => id === saved.id)) return items && [...items, saved];
    // Builds a new array and keeps the position, so saving 'a' into [a, b] gives [new a, b]
    // without changing the old list.
    return items.map((item) => (item.id === saved.id ? saved : item));
  };
  // Awaited, so that the cache has been dealt with by the time the caller gets the record.
  await putAnswer(queryKey, withSaved, queryClient);
  return saved;
}
