import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { useOpenAgentTasks } from '#/features/agents/model/use-open-agent-tasks';
import { useChannels } from '#/features/channels/model/use-channels';
import { openTurnActivity } from '#/features/workspace/model/live/agent-activity';
import { useAgentActivity } from '#/features/workspace/model/live/use-live-workspace';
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
  /** Its thread in which it waits for the user instead. */
  waitingThread?: AgentTask;
};

export function useConversationActivity(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  conversation: ConversationWindow | undefined,
): ConversationActivity {
  const activity = openTurnActivity(useAgentActivity(serverId, agentId), conversation);
  const { channels } = useChannels(serverId);
  const tasks = useOpenAgentTasks(serverId, agentId);
  if (!activity) return {};
  const { threadId, turnId, phase } = activity;
  const isElsewhere =
    threadId && conversation?.threadId ? threadId !== conversation.threadId : false;
  const channel =
    isElsewhere &&
    channels.find(
      ({ archived, threads }) =>
        !archived && threads?.some((thread) => thread.threadId === threadId),
    );
  if (channel) {
    return { channelWork: { channelId: channel.id, channelName: channel.name, activity } };
  }
  const thread = tasks.find(
    (task) => task.threadId === threadId || (turnId !== null && task.activeTurnId === turnId),
  );
  // Each thread shows its own work. Who came to answer has to be led there.
  if (thread) return phase === 'waiting' ? { waitingThread: thread } : {};
  return isElsewhere ? {} : { activity };
}
