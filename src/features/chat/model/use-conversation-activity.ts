/*
 * Sorts out where an agent is at work, seen from one conversation with it. Its open turn is
 * compared with its open tasks and with the thread of this conversation; what belongs elsewhere is
 * withheld as activity, and named as channel work if a channel has that thread. Requests to the
 * user are looked up apart from this, so a waiting thread is found even while the agent works
 * here.
 */
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { useOpenAgentTasks } from '#/features/agents/model/use-open-agent-tasks';
import { useChannels } from '#/features/workspace/model/channels/use-channels';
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
  /** Where it works in a channel, or waits for the user, whatever it does here. */
  channelWork?: { channelId: string; channelName: string; isWaiting: boolean };
  /** Its thread in which it waits for the user. */
  waitingThread?: AgentTask;
};

export function useConversationActivity(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  conversation: ConversationWindow | undefined,
): ConversationActivity {
  const activity = openTurnActivity(useAgentActivity(serverId, agentId), conversation);
  const tasks = useOpenAgentTasks(serverId, agentId);
  const channels = useChannels(serverId).channels.filter(({ archived }) => !archived);
  const requests = openRequests(usePersonalAttention(serverId));

  const ownId = conversation?.threadId;
  const { threadId: workId, turnId } = activity ?? {};
  // The last request in the list counts; those of this conversation are left out.
  const waitId = requests.findLast(
    (request) => request.agentId === agentId && request.threadId !== ownId,
  )?.threadId;
  // Each thread shows its own work.
  const isOfThread = tasks.some(
    ({ threadId, activeTurnId }) => threadId === workId || (turnId && activeTurnId === turnId),
  );
  // Without a matching task, both ids must be known and differ: work in 'b' is elsewhere for a
  // conversation in 'a', but stays here while `ownId` is missing.
  const isElsewhere = isOfThread || (workId && ownId && workId !== ownId);
  const channelWith = (id: string | null | undefined) =>
    channels.find(({ threads }) => threads?.some(({ threadId }) => threadId === id));
  const workChannel = isElsewhere ? channelWith(workId) : undefined;
  // The channel it works in goes before one where it waits. A channel found only through a request
  // is waiting by definition; otherwise the phase decides.
  const channel = workChannel ?? channelWith(waitId);
  return {
    activity: isElsewhere ? undefined : activity,
    channelWork: channel && {
      channelId: channel.id,
      channelName: channel.name,
      isWaiting: !workChannel || activity?.phase === 'waiting',
    },
    waitingThread: tasks.find(({ threadId }) => threadId === waitId),
  };
}
