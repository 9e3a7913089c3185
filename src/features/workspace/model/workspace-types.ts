import type { QueryClient } from '@tanstack/react-query';
import type { AvatarHue } from '#/contracts/agents/avatar-values';
import type { ConversationDelta } from '#/contracts/conversation/agent-events';
import type { ConversationPage } from '#/contracts/conversation/conversation-messages';
import type { SidebarLayoutSnapshot } from '#/contracts/conversation/sidebar-layout';
import type { TeamRole } from '#/contracts/hosts/team-roles';
import type { ReasoningEffort } from '#/contracts/providers/agent-models';
import type { AgentProvider, AgentProviderRef } from '#/contracts/providers/agent-providers';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import type { QueryScope } from '#/features/auth/model/query-scope';
import type { RecoveryStatus } from '#/team-client/links/connection-recovery';
import type { RequestLane } from '#/team-client/links/link-types';
import type {
  DownloadSink,
  FileSource,
  RemoteFileUpload,
} from '#/team-client/peer/remote-peer-types';
import type { TeamApiFunction, TeamApiMethod } from '#/team-client/requests/request-types';

// Types alone: what the parts of the workspace hand each other. Whoever owns the data is named in the comments.

// Servers and agents, which the workspace provider owns.

export type ConnectionFailure = { message: string; reference: string | null };

/** A server of the account with the state of its link. */
export type WorkspaceServer = {
  id: string;
  name: string;
  /** Changes with the logo. */
  logoKey: string | null;
  /** "local" is the computer that the phone was paired with. */
  kind: 'local' | 'remote';
  /** "unknown" until the link has told its first status. */
  state: 'unknown' | 'connecting' | 'online' | 'offline' | 'error';
  /** True until the link has first succeeded or failed. */
  initialConnectionPending: boolean;
  /** In English: screens put it into the user's language. */
  connectionMessage: string | null;
  connectionFailure?: ConnectionFailure | null;
  recoveryStatus?: RecoveryStatus;
  /** "#" and six hexadecimal digits. */
  accent: string;
  publicKey: string;
  membershipId: string;
  role: TeamRole;
  memberLimit?: number;
  /** The account service runs it. */
  hosted?: boolean;
  /** The account service has said that it will soon be there. */
  isStarting?: boolean;
  keyChangedAt?: number;
};

/** An agent as its server lists it; what this app does not know of its provider or model is absent. */
export type ListedAgent = {
  id: string;
  name: string;
  title: string;
  description: string;
  preview: string;
  updatedAt: string | null;
  provider?: AgentProvider;
  /** Set where the app does not know the provider. */
  foreignProvider?: AgentProviderRef;
  model?: string;
  reasoningEffort?: ReasoningEffort;
  notifications?: boolean;
  workspacePath?: string;
  avatarUrl: string | null;
  avatarSeed: string;
  avatarHue: AvatarHue | null;
  marketplaceSource?: AgentListingSource;
};

export type AgentListingSource = { listingId: string; versionId: string; version: number };

/** An agent as screens see it. Its id is unique within its server only. */
export type WorkspaceAgent = ListedAgent & { serverId: string };

/** What the user has chosen for one server on this phone. */
export type WorkspacePreferences = {
  hidden: string[];
  pinned: string[];
  pinnedChannels?: string[];
  hiddenChannels?: string[];
  pinnedWorkflows?: string[];
};

export type ServerSidebar = { layout: SidebarLayoutSnapshot | null; error: string | null };

// Requests to servers.

export type HostRequestOptions = {
  /** Follows from method and route when absent. */
  lane?: RequestLane;
  /** Where an answer goes that is a file. */
  download?: DownloadSink;
  timeoutMs?: number;
  signal?: AbortSignal;
};

/** Goes to the active server when no server is named. */
export type HostRequest = <Value>(
  method: TeamApiMethod,
  route: string,
  decode: Decoder<Value>,
  body?: unknown,
  serverId?: string,
  upload?: FileSource | RemoteFileUpload,
  onUploadProgress?: (fraction: number) => void,
  options?: HostRequestOptions,
) => Promise<Value>;

/** What the groups of actions are made from. */
export type HostRequestContext = {
  request: HostRequest;
  /** The same request, bound to one server: the active one when none is named. */
  teamApi(
    serverId?: string,
    onUploadProgress?: (fraction: number) => void,
    signal?: AbortSignal,
  ): TeamApiFunction;
  queryClient: QueryClient;
  queryScope: QueryScope;
  /** By server. The same map for good, filled as servers tell what they can do: read it when an action runs. */
  capabilities: ReadonlyMap<string, readonly string[]>;
  /** By server, the end of the chain in which its attachments are downloaded one after another. */
  attachmentDownloads: Map<string, Promise<unknown>>;
};

/** One load of a server, as its link started it. */
export type ServerLoadContext = {
  /** What the load is at; the load itself sets it. */
  stage: 'preferences' | 'connection' | 'compatibility' | 'agents' | 'reads';
  signal: AbortSignal;
  /** False once a newer load has begun or the link has gone. */
  isCurrent(): boolean;
};

// Conversations, which the conversation store of each server owns.

/** The part of an agent's conversation that the phone holds. Never changed in place. */
export type ConversationWindow = ConversationPage & {
  olderLoading: boolean;
  olderError: boolean;
  /** Opened around an older message, and not joined to the latest ones. */
  detached: boolean;
};

export type FetchConversationPage = () => Promise<ConversationPage>;
export type FetchOlderMessages = (cursor: string | null) => Promise<ConversationPage>;

/** The conversations of one server, by agent id. */
export type ConversationStore = {
  hydrate(page: ConversationPage): void;
  get(agentId: string): ConversationWindow | undefined;
  /** The conversation is held, being read or looked at, so that what the server tells of it counts. */
  follows(agentId: string): boolean;
  isObserved(agentId: string): boolean;
  /** The window was confirmed by the server and ends with the latest message. */
  isUpToDate(agentId: string): boolean;
  holdsRevision(agentId: string, revision: number, threadId?: string | null): boolean;
  markStale(): void;
  /** Whether somebody looks at the conversation, so that it has to be read again now. */
  invalidate(agentId: string): boolean;
  subscribe(agentId: string, listener: () => void): () => void;
  remove(agentId: string): void;
  cancelRequests(): void;
  dispose(): void;
  /** A latest page, or with the cursor it was read with, an older one. */
  applyPage(page: ConversationPage, olderCursor?: string | null, attach?: boolean): void;
  applyAround(page: ConversationPage): void;
  loadLatest(
    agentId: string,
    fetchPage: FetchConversationPage,
    isCurrent: () => boolean,
    dirty?: boolean,
    attach?: boolean,
  ): Promise<ConversationPage>;
  loadOlder(
    agentId: string,
    fetchOlder: FetchOlderMessages,
    isCurrent: () => boolean,
  ): Promise<void>;
  enqueue(delta: ConversationDelta): void;
  flush(): void;
};
