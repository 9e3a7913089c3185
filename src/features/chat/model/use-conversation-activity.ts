import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { useOpenAgentTasks } from '#/features/agents/model/use-open-agent-tasks';
import { useChannels } from '#/features/channels/model/use-channels';
import { openTurnActivity } from '#/features/workspace/model/live/agent-activity';
import { openRequests } from '#/features/workspace/model/live/open-requests';
import {
  useAgentActivity,
  usePersonalAttention,
} from '#/features/workspace/model/live/use-live-workspace';
import type { AgentActivity } from '#/features/workspace/model/live-types';
import type {
  ConversationWindow,
  WorkspaceAgent,
} from '#/features/workspace/model/workspace-types';

type ConversationActivity = {
  /** What the agent does in this conversation. */
  activity?: AgentActivity;
  /** What it does in a channel instead. */
  channelWork?: { channelId: string; channelName: string; activity: AgentActivity };
  /** Its thread in which it waits for the user, whatever it does here. */
  waitingThread?: AgentTask;
};

export function useConversationActivity(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  conversation: ConversationWindow | undefined,
): ConversationActivity {
  const activity = openTurnActivity(useAgentActivity(serverId, agentId), conversation);
  const { channels } = useChannels(serverId);
  const tasks = useOpenAgentTasks(serverId, agentId);
  const requests = openRequests(usePersonalAttention(serverId));
  const waitingThread = tasks.find(({ threadId }) =>
    requests.some((request) => request.agentId === agentId && request.threadId === threadId),
  );
  if (!activity) return { waitingThread };

  const { threadId, turnId } = activity;
  const isElsewhere =
    threadId && conversation?.threadId ? threadId !== conversation.threadId : false;
  const channel =
    isElsewhere &&
    channels.find(
      ({ archived, threads }) =>
        !archived && threads?.some((thread) => thread.threadId === threadId),
    );
  if (channel) {
    const channelWork = { channelId: channel.id, channelName: channel.name, activity };
    return { channelWork, waitingThread };
  }
  // Each thread shows its own work.
  const isOfThread = tasks.some(
    (task) => task.threadId === threadId || (turnId !== null && task.activeTurnId === turnId),
  );
  return isElsewhere || isOfThread ? { waitingThread } : { activity, waitingThread };
}
