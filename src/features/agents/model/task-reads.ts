import type { QueryClient } from '@tanstack/react-query';
import type { AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import type { ConversationSnapshot } from '#/contracts/conversation/conversation-messages';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { readWithUpdates } from '#/features/workspace/model/events/query-updates';
import { queryKeys } from '#/features/workspace/model/query-keys';

/** The list of an agent's tasks, no older than what its server has told. */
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
