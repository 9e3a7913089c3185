import { useMemo, useSyncExternalStore } from 'react';
import type { BrowserTakeoverRequest } from '#/contracts/agents/browser-takeover';
import type {
  AgentActivity,
  AgentWaitReason,
  LiveWorkspaceState,
  MobileBrowserTab,
  PendingApproval,
  PersonalAttention,
  TurnStepLine,
} from '../live-types';
import { useServerOnline } from '../servers/use-server';
import { useMobileWorkspaceSelector } from '../use-mobile-workspace';
import type { WorkspaceValue } from '../workspace-value-types';
import { agentBrowserTab, agentBrowserTabs } from './browser-tabs';
import { type OpenRequest, openRequests } from './open-requests';
import { EMPTY_PERSONAL_ATTENTION } from './personal-attention';
import type { TurnLines } from './turn-step-lines';

// What is live on a server, for screens. Each hook draws its caller only when its own answer changes.

// Always the same ones, so that what stays empty is not drawn again.
const NO_IDS: readonly string[] = [];
const NO_LINES: TurnLines = new Map();

const selectLiveState = ({ liveState }: WorkspaceValue) => liveState;

function useLive<Part>(select: (state: LiveWorkspaceState) => Part): Part {
  const liveState = useMobileWorkspaceSelector(selectLiveState);
  const read = () => select(liveState.get());
  return useSyncExternalStore(liveState.subscribe, read, read);
}

const attentionOf = ({ personalAttentionByServer }: LiveWorkspaceState, serverId: string) =>
  personalAttentionByServer.get(serverId) ?? EMPTY_PERSONAL_ATTENTION;

export function usePersonalAttention(serverId: string): PersonalAttention {
  return useLive((state) => attentionOf(state, serverId));
}

/** Undefined for an agent that is idle, or on a server that is not online. */
export function useAgentActivity(serverId: string, agentId: string): AgentActivity | undefined {
  // What was known of a server before it went offline may no longer be so.
  const isOnline = useServerOnline(serverId);
  return useLive(({ activityByServer }) =>
    isOnline ? activityByServer.get(serverId)?.get(agentId) : undefined,
  );
}

/** A part of what the agent waits for most, in its chat or elsewhere. Undefined while its server is away. */
function useAgentRequest<Part extends string>(
  serverId: string,
  agentId: string,
  partOf: (request: OpenRequest) => Part,
): Part | undefined {
  const isOnline = useServerOnline(serverId);
  return useLive((state) => {
    const requests = isOnline ? openRequests(attentionOf(state, serverId)) : [];
    const request = requests.findLast((open) => open.agentId === agentId);
    return request && partOf(request);
  });
}

export const useAgentWaitReason = (serverId: string, agentId: string) =>
  useAgentRequest(serverId, agentId, ({ reason }) => reason);

export const useAgentWaitThread = (serverId: string, agentId: string) =>
  useAgentRequest(serverId, agentId, ({ threadId }) => threadId);

export type AgentWait = { reason: AgentWaitReason; detail: string | null };

/** The same set until an agent begins or ends to wait. */
export function useWaitingAgentIds(serverId: string): ReadonlySet<string> {
  const isOnline = useServerOnline(serverId);
  // Compared as a text: the requests may be others, and the agents the same.
  const ids = useLive((state) => {
    const requests = isOnline ? openRequests(attentionOf(state, serverId)) : [];
    return JSON.stringify([...new Set(requests.map(({ agentId }) => agentId))].sort());
  });
  return useMemo(() => new Set<string>(JSON.parse(ids)), [ids]);
}

/** What each agent waits for in its chat. */
export function useAgentWaits(serverId: string, enabled: boolean): ReadonlyMap<string, AgentWait> {
  const waits = useLive(({ activityByServer }) =>
    JSON.stringify(
      [...((enabled && activityByServer.get(serverId)) || [])].flatMap(
        ([agentId, { reason, detail }]) => (reason ? [[agentId, { reason, detail }]] : []),
      ),
    ),
  );
  return useMemo(() => new Map<string, AgentWait>(JSON.parse(waits)), [waits]);
}

/** By turn. */
export function useTurnStepLines(serverId: string): ReadonlyMap<string, readonly TurnStepLine[]> {
  return useLive(({ turnLinesByServer }) => turnLinesByServer.get(serverId) ?? NO_LINES);
}

/**
 * The servers that have told which agents they have, since they came online. Told together with the
 * agents: else a server would look for a moment as if it had none.
 */
export const useServersWithAgents = (): ReadonlyMap<string, true> =>
  useMobileWorkspaceSelector(({ serversWithAgents }) => serversWithAgents);

export function useAgentUnread(serverId: string, agentId: string): boolean {
  return useLive(({ unreadAgentIds }) => !!unreadAgentIds.get(serverId)?.includes(agentId));
}

/** How many messages of the agent are unread; at least one for an agent that the user marked unread. */
export function useAgentUnreadCount(serverId: string, agentId: string): number {
  return useLive(({ unreadAgentIds, unreadCounts }) =>
    unreadAgentIds.get(serverId)?.includes(agentId)
      ? Math.max(1, unreadCounts.get(serverId)?.get(agentId) ?? 1)
      : 0,
  );
}

export function useUnreadAgentIds(serverId: string): readonly string[] {
  return useLive(({ unreadAgentIds }) => unreadAgentIds.get(serverId) ?? NO_IDS);
}

/** False until the server has told, since the app started, what is unread. */
export function useUnreadKnown(serverId: string): boolean {
  return useLive(({ unreadAgentIds }) => unreadAgentIds.has(serverId));
}

export function useBrowserRequests(serverId: string): readonly BrowserTakeoverRequest[] {
  return useLive((state) => attentionOf(state, serverId).takeovers);
}

export function useApprovalRequests(serverId: string): readonly PendingApproval[] {
  return useLive((state) => attentionOf(state, serverId).approvals);
}

/** The agent's tab with the id, or else the one that it uses. */
export function useAgentBrowserTab(
  serverId: string,
  agentId: string,
  tabId: string | null,
  threadId: string | null = null,
): MobileBrowserTab | null {
  return useLive(({ browserTabs }) =>
    agentBrowserTab(browserTabs.get(serverId), agentId, tabId, threadId),
  );
}

export function useAgentBrowserTabs(
  serverId: string,
  agentId: string,
  threadId: string | null = null,
): readonly MobileBrowserTab[] {
  const state = useLive(({ browserTabs }) => browserTabs.get(serverId));
  return useMemo(() => agentBrowserTabs(state, agentId, threadId), [state, agentId, threadId]);
}

/** False until the server has told its tabs, which may be none. */
export function useBrowserTabsLoaded(serverId: string): boolean {
  return useLive(({ browserTabs }) => browserTabs.has(serverId));
}
