/*
 * Works out, from what has been read so far, what a thread's screen can show and whether the user
 * can write. The list and the conversation arrive separately, so each has its own state, worked
 * out by its own chain of checks in which the first match wins. Nothing is fetched or kept here.
 */
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import type { ConversationSnapshot } from '#/contracts/conversation/conversation-messages';
import { DRAFT_THREAD_ID } from '#/features/chat/model/chat-menu';
import type { ChatHistoryState } from '#/features/chat/model/chat-types';
import type { TaskThreadState } from '#/features/chat/model/task-thread-types';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceServer } from '#/features/workspace/model/workspace-types';

type Known = {
  taskId: string;
  server: Pick<WorkspaceServer, 'state' | 'initialConnectionPending'> | undefined;
  canUseTasks: boolean;
  /** The user may read here, and nothing more. */
  viewOnly: boolean;
  /** Undefined until the agent's list has arrived. */
  tasks: readonly AgentTask[] | undefined;
  tasksFailed: boolean;
  conversation: ConversationSnapshot | undefined;
  conversationFailed: boolean;
};

export type TaskThreadStatus = {
  task: AgentTask | undefined;
  state: TaskThreadState;
  historyState: ChatHistoryState;
  canSend: boolean;
};

/** What can be shown of a thread, and whether anything can be written in it. */
export function taskThreadStatus(known: Known): TaskThreadStatus {
  const { taskId, server, tasks, viewOnly } = known;
  const isDraft = taskId === DRAFT_THREAD_ID;
  const isOnline = showsOnline(server);
  // Online is not enough to ask for threads: the server must offer them too.
  const canAsk = isOnline && known.canUseTasks;
  const task = tasks?.find(({ id }) => id === taskId);

  const state = (): TaskThreadState => {
    // A thread that is already known stays on screen even when a later read of the list has
    // failed.
    if (task || isDraft) return 'ready';
    if (known.tasksFailed) return 'loadFailed';
    // It is about to tell.
    if (!isOnline && server?.initialConnectionPending) return 'loading';
    // Has to come before `notFound`: a list kept from earlier does not prove that the thread is
    // gone while the server cannot be asked.
    if (!canAsk) return 'offline';
    return tasks ? 'notFound' : 'loading';
  };
  // Unlike above, a failure is looked at last, so a pending first connection shows as `connecting`
  // even after a failed read.
  const historyState = (): ChatHistoryState => {
    if (known.conversation || isDraft) return 'ready';
    if (server?.initialConnectionPending) return 'connecting';
    if (!canAsk) return 'waiting';
    return known.conversationFailed ? 'error' : 'loading';
  };
  // A task that is not found does not count as closed, so writing is possible while the list
  // loads. A draft needs `canAsk`, an existing thread only an online server.
  return {
    task,
    state: state(),
    historyState: historyState(),
    canSend: !viewOnly && task?.state !== 'closed' && (isDraft ? canAsk : isOnline),
  };
}
