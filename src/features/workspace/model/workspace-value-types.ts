import type { AvatarMimeType } from '#/contracts/agents/avatar-images';
import type {
  BrowserSecretAnswer,
  BrowserTakeoverRequest,
} from '#/contracts/agents/browser-takeover';
import type { AttachmentSummary } from '#/contracts/conversation/attachments';
import type { ConversationPage } from '#/contracts/conversation/conversation-messages';
import type { PromptAnswers } from '#/contracts/conversation/question-prompts';
import type { AgentAnalyticsRange } from '#/contracts/hosts/analytics-range';
import type { AgentAnalytics } from '#/contracts/hosts/usage-analytics';
import type { ReasoningEffort } from '#/contracts/providers/agent-models';
import type { AgentProvider } from '#/contracts/providers/agent-providers';
import type { Decoder } from '#/contracts/values/decoder-helpers';
import type { RequestId } from '#/contracts/values/value-guards';
import type { RemoteTeamDirectoryClient } from '#/team-client/directory/remote-team-directory';
import type { FileSource, RemoteFileUpload } from '#/team-client/peer/remote-peer-types';
import type { TeamApiMethod } from '#/team-client/requests/request-types';
import type { HostIdentityChange } from '#/team-client/team-admin/host-requests';
import type { BrowserActions } from '../api/browser-actions';
import type { HostRequestActions } from '../api/host-request-actions';
import type { WorkflowActions } from '../api/workflow-actions';
import type { AgentUpdate } from './agent-records';
import type { ChannelStore } from './channel-store-types';
import type { LiveStore, PendingApproval, PendingPrompt } from './live-types';
import type {
  ConversationStore,
  HostRequestOptions,
  ServerSidebar,
  WorkspaceAgent,
  WorkspacePreferences,
  WorkspaceServer,
} from './workspace-types';

// What screens read of the workspace, and what they change it with.

/** Redraws whoever reads it with each change: select what is needed. */
export type WorkspaceValue = HostRequestActions['checks'] &
  Pick<BrowserActions, 'browserViewSupport'> &
  WorkspaceState &
  WorkspaceChecks &
  WorkspaceActions & {
    /** The servers that have told which agents they have, since they came online. */
    serversWithAgents: ReadonlyMap<string, true>;
  };

export type WorkspaceState = {
  /** In the user's order. */
  servers: readonly WorkspaceServer[];
  serverDirectoryState: 'loading' | 'ready' | 'error';
  /** In the user's language. */
  serverDirectoryError: string | null;
  /** One with the id "unavailable" while there is none. */
  activeServer: WorkspaceServer;
  /** Those of all servers, hidden ones too. */
  agents: readonly WorkspaceAgent[];
  sidebarByServer: ReadonlyMap<string, ServerSidebar>;
  /** How many people a server has, without those whose access is off. */
  memberCountByServer: ReadonlyMap<string, number>;
  /** By server, what the user has chosen there; nothing for a server that has yet to be read. */
  preferencesByServer: ReadonlyMap<string, WorkspacePreferences>;
  /** By server, what the user has pinned there. */
  pinnedWorkflowIds: ReadonlyMap<string, readonly string[]>;

  // Of the active server alone.
  activeAgents: readonly WorkspaceAgent[];
  hiddenAgents: readonly WorkspaceAgent[];
  pinnedAgentIds: readonly string[];
  pinnedChannelIds: readonly string[];
  hiddenChannelIds: readonly string[];
};

type ServerCheck = (serverId: string) => boolean;

/** Whether to offer something: the server has the feature, is online, and lets this user. */
export type WorkspaceChecks = {
  /** The server itself keeps which agents are hidden, for everyone. */
  hidesAgentsOnServer: ServerCheck;
  canUnhideAgent(agentId: string, serverId: string): boolean;
  /** As whom the user may update the server's software. */
  serverUpdateAccess(serverId: string): 'admin' | 'member' | null;
  hasAgentAccessLimits: ServerCheck;
  canReadServerRelease: ServerCheck;
  canImportAgents: ServerCheck;
  canViewHostedSites: ServerCheck;
  canSendNotifications: ServerCheck;
  canEditServerIdentity: ServerCheck;
  canRotateServerKey: ServerCheck;
  canManageServerTimezone: ServerCheck;
  canManageAgentMemoryLimit: ServerCheck;
  canManageServerRoles: ServerCheck;
  canManageConnectors: ServerCheck;
  canManageOnePasswordConnector: ServerCheck;
  canManageBitwardenConnector: ServerCheck;
  canManageVault: ServerCheck;
  canImportVault: ServerCheck;
  canTransferServer: ServerCheck;
  canManageVaultApiKeys: ServerCheck;
  canManageBrowserProfiles: ServerCheck;
  canDeleteHostedSites: ServerCheck;
  canManageProviders: ServerCheck;
  canManageMcpServers: ServerCheck;
  canRelayMcpSignIn: ServerCheck;
  canAddMarketplaceAgents: ServerCheck;
  canInstallPinnedMarketplace: ServerCheck;
  canUpdateMarketplaceAgents: ServerCheck;
  /** As the other checks know it, which is before `servers` says so. */
  isServerOnline: ServerCheck;
  canManageEvents: ServerCheck;
  canManageMissedRuns: ServerCheck;
  canManageRoutineResults: ServerCheck;
  canManageAgentSkills: ServerCheck;
  canManageSharedTables: ServerCheck;
  canManageAgentFolders: ServerCheck;
  canManageAgentAccess: ServerCheck;
  canManageAgentHostSettings: ServerCheck;
  canManageAgentBackupModels: ServerCheck;
  canManageAgentTaskLimit: ServerCheck;
  canManageAgentNewChat: ServerCheck;
  canManageAgentPlanCard: ServerCheck;
  canPublishAgent: ServerCheck;
  canManageProviderAccounts: ServerCheck;
};

/**
 * The only way to change a server or the workspace. The object stays the same while the workspace
 * changes. Whatever fails does so with a text for the user. An action on an agent takes its server last.
 */
export type WorkspaceActions = HostRequestActions['actions'] &
  WorkflowActions &
  Omit<BrowserActions, 'browserViewSupport'> &
  WorkspaceStores &
  AgentActions &
  AnswerActions &
  ConversationActions &
  ChatListActions &
  MembershipActions;

export type WorkspaceStores = {
  liveState: LiveStore;
  /** The conversations of one server; the same store each time. */
  conversationStore(serverId: string): ConversationStore;
  channelStore: ChannelStore;
  teamDirectory: RemoteTeamDirectoryClient;
};

export type NewAgent = {
  name: string;
  description: string;
  avatarSeed: string;
  avatarHue: WorkspaceAgent['avatarHue'];
  initialMessage: string;
  /** The model counts only together with its provider, and where the server lets one choose. */
  provider?: AgentProvider;
  model?: string;
  reasoningEffort?: ReasoningEffort;
};

export type AgentImage = { mimeType: AvatarMimeType; base64: string };

export type AgentActions = {
  /** One request to a server, for what has no action of its own. */
  sendRequest<Value>(
    serverId: string,
    method: TeamApiMethod,
    route: string,
    decode: Decoder<Value>,
    body?: unknown,
    options?: HostRequestOptions,
  ): Promise<Value>;
  /** On the active server; gives the new agent's id. */
  createAgent(input: NewAgent): Promise<string>;
  updateAgent(update: AgentUpdate, serverId?: string): Promise<void>;
  /** Null removes it. */
  setAgentAvatar(agentId: string, image: AgentImage | null, serverId: string): Promise<void>;
  deleteAgent(agentId: string, serverId: string): Promise<void>;
  interruptTurn(agentId: string, turnId: string, serverId: string): Promise<void>;
  loadAgentAnalytics(
    query: AgentAnalyticsRange,
    serverId: string,
    signal?: AbortSignal,
  ): Promise<AgentAnalytics | null>;
  /** To the questions that are open in the agent's chat, which is then read again. */
  respondToPrompt(
    agentId: string,
    response: { requestId: RequestId; answers: PromptAnswers },
    serverId: string,
  ): Promise<void>;
};

/** A chat does not know the turn of all that is asked in it. */
export type AskedQuestions = Pick<PendingPrompt, 'agentId' | 'requestId'> & { turnId?: string };

/** They fail with an `InactiveRequestError` for what no longer waits. */
export type AnswerActions = {
  /** Resolves once the phone knows what waits on the server: for a while after a return, it does not. */
  untilRequestsKnown(serverId: string): Promise<void>;
  respondToApproval(
    serverId: string,
    approval: PendingApproval,
    decision: 'accept' | 'decline',
  ): Promise<void>;
  respondToBrowserTakeover(
    serverId: string,
    request: BrowserTakeoverRequest,
    decision: 'complete' | 'cancel',
  ): Promise<void>;
  respondToBrowserSecret(
    serverId: string,
    request: BrowserTakeoverRequest,
    answer: BrowserSecretAnswer,
  ): Promise<void>;
  respondToQuestions(
    serverId: string,
    asked: AskedQuestions,
    answers: PromptAnswers,
  ): Promise<void>;
};

/** The server is the active one when none is named. */
export type ConversationActions = {
  /** With `dirty`, a load that runs already is followed by another. */
  loadConversation(
    agentId: string,
    serverId?: string,
    dirty?: boolean,
    attach?: boolean,
  ): Promise<ConversationPage>;
  /** Leaves an older part of the conversation for its end. */
  loadLatestMessages(agentId: string, serverId?: string): Promise<void>;
  /** False when the message could not be shown. */
  loadConversationAround(agentId: string, messageId: string, serverId?: string): Promise<boolean>;
  loadOlderMessages(agentId: string, serverId?: string): Promise<void>;
  uploadAttachment(
    agentId: string,
    file: FileSource | RemoteFileUpload,
    serverId?: string,
    onProgress?: (fraction: number) => void,
    signal?: AbortSignal,
  ): Promise<AttachmentSummary>;
  discardAttachment(agentId: string, draftId: string, serverId?: string): Promise<void>;
  /** Screens send through the outbox. Gives the id that the message has on its server. */
  sendMessage(
    agentId: string,
    text: string,
    attachmentDraftIds?: readonly string[],
    replyToMessageId?: string | null,
    serverId?: string,
    clientMessageId?: string,
  ): Promise<string>;
};

export type PinResult = 'pinned' | 'unpinned' | 'error';

/** None of them fails: what can't be saved is told in an alert. */
export type ChatListActions = {
  hideAgent(agentId: string, serverId: string): void;
  /** Whether the phone has saved it; a server that refuses tells so later. */
  unhideAgent(agentId: string, serverId: string): boolean;
  toggleAgentPin(agentId: string, serverId: string): PinResult;
  /** Through the latest message when none is named; null marks it unread. */
  markAgentRead(
    agentId: string,
    throughMessageId: string | null | undefined,
    serverId: string,
  ): void;
  markAgentUnread(agentId: string, serverId: string): void;
  /** The agents and channels of the active server. This one can fail. */
  markAllRead(): Promise<void>;
  /** Whether it was saved. */
  hideChannel(channelId: string, serverId: string): boolean;
  unhideChannel(channelId: string, serverId: string): boolean;
  toggleChannelPin(channelId: string, serverId: string): PinResult;
  toggleWorkflowPin(workflowId: string, serverId: string): PinResult;
  /** Drops the pins of workflows that are not among the ids. */
  reconcileWorkflowPins(serverId: string, workflowIds: readonly string[]): void;
};

export type SidebarMutation =
  | { type: 'create'; name: string; agentId?: string }
  | { type: 'rename'; sectionId: string; name: string }
  | { type: 'delete'; sectionId: string }
  | { type: 'move'; sectionId: string; direction: 'up' | 'down'; steps?: number }
  /** Null for the agents without a section. */
  | { type: 'assign'; agentId: string; sectionId: string | null }
  | {
      type: 'move-agent';
      agentId: string;
      sectionId: string | null;
      beforeAgentId: string | null;
    };

export type MembershipActions = {
  selectServer(serverId: string): void;
  /** Whether it was saved. */
  reorderServers(serverIds: readonly string[]): boolean;
  /** Connects anew, and reads the account's list of servers. */
  refreshServer(serverId: string): Promise<void>;
  refreshServers(): Promise<void>;
  reloadServerList(): Promise<void>;
  /** Connects anew in a while, when the server will be up. */
  hostedServerStarting(serverId: string): void;
  /** Accepts an invitation; gives the id of the new server, which is then the active one. */
  addRemoteServer(input: { inviteUrl: string }): Promise<string>;
  leaveServer(serverId: string): Promise<void>;
  /** For its owner: the server leaves the account of everybody. */
  removeServer(serverId: string): Promise<void>;
  updateServerIdentity(serverId: string, identity: HostIdentityChange): Promise<void>;
  rotateServerKey(serverId: string): Promise<{ publicKey: string }>;
  mutateSidebarLayout(serverId: string, mutation: SidebarMutation): Promise<void>;
};
