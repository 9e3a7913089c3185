import type { QueryClient } from '@tanstack/react-query';
import type { AgentTaskReadState, AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import type { ConversationSnapshot } from '#/contracts/conversation/conversation-messages';
import { readWithUpdates } from '#/features/workspace/model/events/query-updates';
import { keepItems } from '#/features/workspace/model/live/open-requests';
import type { LiveStore } from '#/features/workspace/model/live-types';
import { type QueryScope, queryKeys } from '#/features/workspace/model/query-keys';
import { withEntry } from '#/shared/lib/read-only-maps';

/** The list of an agent's tasks, no older than what its host has told. */
export const readAgentTasks = (
  queryClient: QueryClient,
  scope: QueryScope,
  serverId: string,
  agentId: string,
  load: () => Promise<AgentTasksSnapshot>,
): Promise<AgentTasksSnapshot> =>
  readWithUpdates(queryClient, queryKeys.agentTasks(scope, serverId, agentId), load);

/** What was said in a task's thread, with every word that was written while it was read. */
export const readTaskConversation = (
  queryClient: QueryClient,
  scope: QueryScope,
  serverId: string,
  taskId: string,
  load: () => Promise<ConversationSnapshot>,
): Promise<ConversationSnapshot> =>
  readWithUpdates(queryClient, queryKeys.agentTaskConversation(scope, serverId, taskId), load);

/** Tells all lists how far the user has read a thread now, and that they know how it failed. */
export function applyThreadRead(
  queryClient: QueryClient,
  scope: QueryScope,
  liveState: LiveStore,
  serverId: string,
  agentId: string,
  marked: AgentTaskReadState,
): void {
  queryClient.setQueryData<AgentTaskReadState[]>(
    queryKeys.agentThreadReads(scope, serverId, agentId),
    (reads) => reads?.map((read) => (read.taskId === marked.taskId ? marked : read)),
  );
  const task = queryClient
    .getQueryData<AgentTasksSnapshot>(queryKeys.agentTasks(scope, serverId, agentId))
    ?.tasks.find(({ id }) => id === marked.taskId);
  liveState.update('personalAttentionByServer', (attentions) => {
    const attention = attentions.get(serverId);
    if (!attention || !task) return attentions;
    const failures = keepItems(attention.failures, ({ threadId }) => threadId !== task.threadId);
    return failures === attention.failures
      ? attentions
      : withEntry(attentions, serverId, { ...attention, failures });
  });
}
