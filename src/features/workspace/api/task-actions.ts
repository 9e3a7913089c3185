/*
 * Builds the calls the workspace makes for agent tasks and their threads, each tied to the server
 * capability it depends on. `required` pairs a capability with a text key, and the wrapper it
 * gives turns a plain request function into an action that takes the server id after its other
 * input. Messages pass through `byFiles`, which picks the capability by their attachments.
 * Starting a task also writes to the query cache, so the new thread is listed without another
 * load.
 */
import type { AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import { AGENT_TASKS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-tasks-v1';
import { AGENT_THREAD_FILES_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-thread-files-v1';
import { AGENT_THREAD_READS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-thread-reads-v1';
import { AGENT_THREADS_CAPABILITY } from '#/contracts/team-protocol/features/agents/agent-threads-v1';
import type { RequestLane } from '#/team-client/links/link-types';
import {
  agentTaskControl,
  deleteAgentThread,
  listAgentTasks,
  listAgentThreadReads,
  markAgentThreadRead,
  readAgentTask,
  renameAgentThread,
  sendAgentTaskMessage,
  startAgentTask,
  type ThreadMessage,
} from '#/team-client/requests/team-api-requests';
import { conversationFromHost } from '../model/conversations/host-messages';
import { updateQuery } from '../model/events/query-updates';
import { queryKeys } from '../model/query-keys';
import { runTeamRequest } from '../model/team-request';
import type { HostRequestContext } from '../model/workspace-types';
import { featureCheck, laneTeamApi, requireServerCapability } from './capability-gates';
import { hostActions } from './host-actions';

const NO_TASKS = 'mobile.server.threads.unsupported';

/**
 * The actions below are gated by these same capabilities, so a flag here and its wrapper there
 * have to name the same constant, or a screen would offer what the action then refuses.
 */
export function taskChecks(context: HostRequestContext) {
  const has = featureCheck(context);
  return {
    canUseTasks: has(AGENT_TASKS_CAPABILITY),
    canEditThreads: has(AGENT_THREADS_CAPABILITY),
    canReadThreads: has(AGENT_THREAD_READS_CAPABILITY),
    canAttachThreadFiles: has(AGENT_THREAD_FILES_CAPABILITY),
  };
}

export function createTaskActions(context: HostRequestContext) {
  const { required } = hostActions(context);

  const tasks = required(AGENT_TASKS_CAPABILITY, NO_TASKS);
  const readThread = tasks(readAgentTask);
  const files = required(AGENT_THREAD_FILES_CAPABILITY, 'mobile.chat.threads.filesUnsupported');
  const threads = required(AGENT_THREADS_CAPABILITY, 'mobile.chat.threads.unsupported');
  const reads = required(AGENT_THREAD_READS_CAPABILITY, 'mobile.chat.threads.unsupported');

  /** Files in a thread are a feature of their own. */
  const byFiles =
    <Message extends ThreadMessage, Value>(
      withoutFiles: (message: Message, serverId: string) => Promise<Value>,
      withFiles: typeof withoutFiles,
    ): typeof withoutFiles =>
    (message, serverId) =>
      (message.attachmentDraftIds?.length ? withFiles : withoutFiles)(message, serverId);

  // Both sides send the same request and differ in the capability they demand. With
  // `attachmentDraftIds` of ['d1'] the `files` side is taken; an empty or absent list takes the
  // `tasks` side.
  const startThread = byFiles(tasks(startAgentTask), files(startAgentTask));

  return {
    // The capability is checked by hand here because the request goes over the `lane` that the
    // caller may name. As the method is async, a throw from that check reaches the caller as a
    // rejected promise.
    async loadAgentTasks(agentId: string, serverId: string, lane?: RequestLane) {
      requireServerCapability(context, serverId, AGENT_TASKS_CAPABILITY, NO_TASKS);
      return runTeamRequest(listAgentTasks(laneTeamApi(context, serverId, lane), agentId));
    },
    loadAgentTaskConversation: async (...thread: Parameters<typeof readThread>) =>
      conversationFromHost(await readThread(...thread)),
    // `message` is the pair of message and server id, so `message[1]` below is the server. A list
    // that was never loaded stays undefined, since a list of just this task would pass for the
    // whole. A task that is listed already leaves the list as it is; otherwise it goes first, so
    // 'c' added to [a, b] gives [c, a, b].
    async startAgentTask(...message: Parameters<typeof startThread>) {
      const task = await startThread(...message);
      // Whoever opens the thread now must not find that there is none.
      updateQuery<AgentTasksSnapshot>(
        context.queryClient,
        queryKeys.agentTasks(context.queryScope, message[1], task.agentId),
        (list) =>
          list?.tasks.some(({ id }) => id === task.id)
            ? list
            : list && { ...list, tasks: [task, ...list.tasks] },
      );
      return task;
    },
    sendAgentTaskMessage: byFiles(tasks(sendAgentTaskMessage), files(sendAgentTaskMessage)),
    controlAgentTask: tasks(agentTaskControl),

    renameAgentThread: threads(renameAgentThread),
    deleteAgentThread: threads(deleteAgentThread),
    loadAgentThreadReads: reads(listAgentThreadReads),
    markAgentThreadRead: reads(markAgentThreadRead),
  };
}
