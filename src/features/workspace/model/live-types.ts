import type { AgentApproval } from '#/contracts/agents/agent-approvals';
import type { RuntimePrompt } from '#/contracts/agents/agent-runtime-snapshot';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type { AgentEvent } from '#/contracts/conversation/agent-events';

// What changes many times a second. The live store owns it, and no value is ever changed in place.

/** What an agent does now; an agent without one is idle. */
export type AgentActivity = {
  /** Null for work in the background that has no turn. */
  turnId: string | null;
  threadId?: string;
  phase: 'working' | 'responding' | 'waiting';
  /** The last progress, or what the agent waits for. */
  detail: string | null;
  reason?: AgentWaitReason;
};

export type AgentWaitReason = 'approval' | 'takeover' | 'question';

/** One line of what an agent did in a turn. */
export type TurnStepLine = {
  id: string;
  text: string;
  /** The thought that it followed. */
  after: string | null;
};

/** What a server tells. */
export type ServerEvent = { serverId: string; event: AgentEvent };

export type AgentEventOf<Type extends AgentEvent['type']> = Extract<AgentEvent, { type: Type }>;

export type PendingPrompt = RuntimePrompt | Omit<AgentEventOf<'prompt'>, 'type'>;
/** An approval that a server told in its short form may be cut. */
export type PendingApproval = AgentApproval & { truncated?: boolean };
export type FailedTurn = { agentId: string; turnId: string; threadId?: string };

/** What waits for the user on one server. */
export type PersonalAttention = {
  /** The server has told all that is live on it. */
  loaded: boolean;
  /** The lists hold every open request of the server, in the order in which they came. */
  complete: boolean;
  /** The link was lost since. */
  stale: boolean;
  prompts: readonly PendingPrompt[];
  approvals: readonly PendingApproval[];
  takeovers: readonly BrowserTakeoverRequest[];
  failures: readonly FailedTurn[];
};

export type MobileBrowserTab = {
  id: string;
  title: string;
  url: string;
  ownerAgentId: string | null;
  ownerThreadId: string | null;
};

export type BrowserTabState = {
  tabs: readonly MobileBrowserTab[];
  activeTabId: string | null;
};

/** All maps are by server first: ids of agents are unique within a server only. */
export type LiveWorkspaceState = {
  /** Server, then agent. */
  activityByServer: ReadonlyMap<string, ReadonlyMap<string, AgentActivity>>;
  /** Server, then turn. */
  turnLinesByServer: ReadonlyMap<string, ReadonlyMap<string, readonly TurnStepLine[]>>;
  unreadAgentIds: ReadonlyMap<string, readonly string[]>;
  /** Server, then agent. */
  unreadCounts: ReadonlyMap<string, ReadonlyMap<string, number>>;
  browserTabs: ReadonlyMap<string, BrowserTabState>;
  personalAttentionByServer: ReadonlyMap<string, PersonalAttention>;
  /** True once the server's agents have arrived since it came online. */
  agentListLoaded: ReadonlyMap<string, true>;
};

export type LiveStore = {
  get(): LiveWorkspaceState;
  subscribe(listener: () => void): () => void;
  /** Nobody is told when the function gives back the very value that it got. */
  update<Key extends keyof LiveWorkspaceState>(
    key: Key,
    change: (value: LiveWorkspaceState[Key]) => LiveWorkspaceState[Key],
  ): void;
};
