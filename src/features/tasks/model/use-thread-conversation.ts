/*
 * Reads a thread through two queries, the agent's task list and the thread's conversation, and
 * joins them into one result. Both run by themselves only while the server is online and can do
 * tasks, and a draft has no conversation to ask for. The raw results go to `taskThreadStatus`,
 * which makes the status of them, while the messages are turned into rows for the signed-in user.
 */
import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { ConversationMessage } from '#/contracts/conversation/conversation-messages';
import { readTaskConversation } from '#/features/agents/model/task-reads';
import { useAgentTasksQuery } from '#/features/agents/model/use-agent-tasks-query';
import { useMobileSession, useQueryScope } from '#/features/auth/model/mobile-session';
import { DRAFT_THREAD_ID } from '#/features/chat/model/chat-menu';
import { projectChatMessages } from '#/features/chat/model/chat-messages';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useAgentViewOnly } from '#/features/workspace/model/servers/use-agent-view-only';
import { useServer } from '#/features/workspace/model/servers/use-server';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { taskThreadStatus } from './task-thread-status';

/**
 * One constant list, so that `messages` stays the same object between renders while there is no
 * data. A fresh `[]` would look like a change to hooks that depend on it.
 */
const NO_MESSAGES: readonly ConversationMessage[] = [];

/** What the server says of a thread, kept up to date. */
export function useThreadConversation(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  taskId: string,
) {
  const { loadAgentTaskConversation } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const userId = useMobileSession().session?.user.id;
  const server = useServer(serverId);
  const canUseTasks = useMobileWorkspaceSelector((workspace) => workspace.canUseTasks(serverId));
  const viewOnly = useAgentViewOnly(serverId, agentId);
  const online = showsOnline(server);
  // Switching a query off keeps what it has loaded: messages already there stay when the server
  // goes offline.
  const enabled = online && canUseTasks;

  const tasksQuery = useAgentTasksQuery(serverId);
  const list = useQuery({ ...tasksQuery(agentId), enabled });
  const conversation = useQuery({
    queryKey: queryKeys.agentTaskConversation(scope, serverId, taskId),
    queryFn: () =>
      readTaskConversation(queryClient, scope, serverId, taskId, () =>
        loadAgentTaskConversation({ agentId, taskId }, serverId),
      ),
    enabled: enabled && taskId !== DRAFT_THREAD_ID,
    retry: false,
  });

  const messages = conversation.data?.messages ?? NO_MESSAGES;
  // `hasLatest` is false during a background refetch as well, although messages are there: newer
  // ones may be about to arrive. `limit` is 1 until the list has loaded.
  return {
    ...taskThreadStatus({
      taskId,
      server,
      canUseTasks,
      viewOnly,
      tasks: arrivedTasks(list.data?.tasks, taskId, list.isFetching),
      tasksFailed: list.isError,
      conversation: conversation.data,
      conversationFailed: conversation.isError,
    }),
    online,
    viewOnly,
    /** The server is there, and knows no threads. */
    isUnsupported: online && !canUseTasks,
    limit: list.data?.limit ?? 1,
    conversation: conversation.data,
    messages,
    rows: projectChatMessages(messages, server?.membershipId, userId),
    hasLatest: conversation.isSuccess && !conversation.isFetching,
    retryList: () => void list.refetch(),
    retryHistory: () => void conversation.refetch(),
  };
}

/** An older list may not have heard of the thread yet: only one that has just arrived can miss it. */
function arrivedTasks(
  tasks: readonly AgentTask[] | undefined,
  taskId: string,
  isFetching: boolean,
): readonly AgentTask[] | undefined {
  // Undefined stands for not known yet, unlike a list without the task. With tasks a and b cached
  // and c wanted, the result is undefined while fetching; once that has ended, the list itself
  // shows that c is missing. A list that has the task is used at once, even during a refetch.
  return isFetching && !tasks?.some(({ id }) => id === taskId) ? undefined : tasks;
}
