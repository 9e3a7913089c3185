import type { QueryClient } from '@tanstack/react-query';
import type { AgentTask, AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import type { AgentEvent, ConversationDelta } from '#/contracts/conversation/agent-events';
import type {
  ConversationMessage,
  ConversationSnapshot,
} from '#/contracts/conversation/conversation-messages';
import type { QueryScope } from '#/features/auth/model/query-scope';
import { conversationFromHost } from '../conversations/host-messages';
import type { PersonalAttention } from '../live-types';
import { queryKeys } from '../query-keys';
import { updateQuery } from './query-updates';

// An agent works on tasks beside its chat, each in a thread of its own. Screens fetch them into the
// query cache; what is not there belongs to the chat as far as anybody can tell.

type OfThread = { agentId: string; threadId: string };

function cachedTasks(
  queryClient: QueryClient,
  queryScope: QueryScope,
  serverId: string,
  agentId: string,
): readonly AgentTask[] {
  const queryKey = queryKeys.agentTasks(queryScope, serverId, agentId);
  return queryClient.getQueryData<AgentTasksSnapshot>(queryKey)?.tasks ?? [];
}

/** Gives a test for what an agent does in its chat or in a channel, and not for a task. */
const outsideTasks =
  (queryClient: QueryClient, queryScope: QueryScope, serverId: string) =>
  ({ agentId, threadId }: OfThread) =>
    !cachedTasks(queryClient, queryScope, serverId, agentId).some(
      (task) => task.threadId === threadId,
    );

/** The event without what belongs to tasks; null when all of it does. */
export function withoutTaskTurns(
  queryClient: QueryClient,
  queryScope: QueryScope,
  serverId: string,
  event: AgentEvent,
): AgentEvent | null {
  const tasksOf = (agentId: string) => cachedTasks(queryClient, queryScope, serverId, agentId);
  const isOutside = outsideTasks(queryClient, queryScope, serverId);

  switch (event.type) {
    case 'turn-started':
    case 'turn-progress':
    case 'prompt':
      return isOutside(event) ? event : null;
    case 'approval':
      return isOutside(event.approval) ? event : null;
    case 'browser-takeover-requested':
      return isOutside(event.request) ? event : null;
    case 'runtime-snapshot': {
      const { snapshot } = event;
      return {
        ...event,
        snapshot: {
          ...snapshot,
          activeTurns: snapshot.activeTurns.filter(isOutside),
          pendingPrompts: snapshot.pendingPrompts.filter(isOutside),
          pendingApprovals: snapshot.pendingApprovals.filter(isOutside),
          pendingBrowserTakeovers: snapshot.pendingBrowserTakeovers.filter(isOutside),
          work: snapshot.work.filter(
            ({ agentId, turnId }) =>
              turnId === null || !tasksOf(agentId).some((task) => task.activeTurnId === turnId),
          ),
        },
      };
    }
    default:
      return event;
  }
}

/** What waits for the user, tasks aside. */
export function withoutTaskRequests(
  queryClient: QueryClient,
  queryScope: QueryScope,
  serverId: string,
  attention: PersonalAttention,
): PersonalAttention {
  const isOutside = outsideTasks(queryClient, queryScope, serverId);
  return {
    ...attention,
    prompts: attention.prompts.filter(isOutside),
    approvals: attention.approvals.filter(isOutside),
    takeovers: attention.takeovers.filter(isOutside),
  };
}

/** The messages of the task with the thread, as far as they are known; null when no task has it. */
export function taskThreadMessages(
  queryClient: QueryClient,
  queryScope: QueryScope,
  serverId: string,
  agentId: string,
  threadId: string,
): readonly ConversationMessage[] | null {
  const tasks = cachedTasks(queryClient, queryScope, serverId, agentId);
  const task = tasks.find((one) => one.threadId === threadId);
  if (!task) return null;
  const queryKey = queryKeys.agentTaskConversation(queryScope, serverId, task.id);
  return queryClient.getQueryData<ConversationSnapshot>(queryKey)?.messages ?? [];
}

function withDelta(
  conversation: ConversationSnapshot,
  { messageId: id, turnId, delta, createdAt, revision }: ConversationDelta,
): ConversationSnapshot {
  const { messages } = conversation;
  const status = 'streaming';
  const isKnown = messages.some((message) => message.id === id);
  return {
    ...conversation,
    revision,
    messages: isKnown
      ? messages.map((message) =>
          message.id === id ? { ...message, text: message.text + delta, status } : message,
        )
      : [...messages, { id, turnId, author: 'assistant', text: delta, createdAt, status }],
  };
}

/** Keeps the fetched tasks and their conversations as the server tells them. */
export function applyTaskEvent(
  queryClient: QueryClient,
  queryScope: QueryScope,
  serverId: string,
  event: AgentEvent,
): void {
  switch (event.type) {
    case 'agent-tasks-changed': {
      const { agentId } = event.snapshot;
      updateQuery<AgentTasksSnapshot>(
        queryClient,
        queryKeys.agentTasks(queryScope, serverId, agentId),
        () => event.snapshot,
      );
      const queryKey = queryKeys.agentThreadReads(queryScope, serverId, agentId);
      void queryClient.invalidateQueries({ queryKey });
      break;
    }
    case 'agent-task-conversation':
      updateQuery<ConversationSnapshot>(
        queryClient,
        queryKeys.agentTaskConversation(queryScope, serverId, event.taskId),
        (held) =>
          held && held.revision > event.snapshot.revision
            ? held
            : conversationFromHost(event.snapshot),
      );
      break;
    case 'agent-task-conversation-delta':
      updateQuery<ConversationSnapshot>(
        queryClient,
        queryKeys.agentTaskConversation(queryScope, serverId, event.taskId),
        (held) => (held && event.revision > held.revision ? withDelta(held, event) : held),
      );
      break;
  }
}
