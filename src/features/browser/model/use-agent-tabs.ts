import { useChatThreadId } from '#/features/workspace/model/conversations/use-conversation';
import {
  useAgentBrowserTab,
  useAgentBrowserTabs,
} from '#/features/workspace/model/live/use-live-workspace';
import type { MobileBrowserTab } from '#/features/workspace/model/live-types';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';

export type AgentTabs = {
  /** All of the agent, in the server's order. */
  tabs: readonly MobileBrowserTab[];
  /** The one that is shown. */
  tab: MobileBrowserTab | null;
  /** The thread that the agent's chat continues. */
  threadId: string | null;
};

export function useAgentTabs(
  { id, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  preferredTabId: string | null,
): AgentTabs {
  const threadId = useChatThreadId(serverId, id);
  return {
    tabs: useAgentBrowserTabs(serverId, id, threadId),
    tab: useAgentBrowserTab(serverId, id, preferredTabId, threadId),
    threadId,
  };
}
