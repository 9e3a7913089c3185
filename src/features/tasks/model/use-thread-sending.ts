/*
 * Takes a message to the server, either into an existing thread or as the start of a new one. The
 * sender is given the steps it needs: uploading a file, discarding an upload and making the
 * request. The shape of the reply decides what follows: a message id goes back to the caller,
 * while a new task is put into the cached list and the screen is pointed at it.
 */
import { useQueryClient } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import type { AgentTask, AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { DRAFT_THREAD_ID } from '#/features/chat/model/chat-menu';
import { uploadAgentFile } from '#/features/files/api/upload-chat-file';
import { useMobileWorkspaceReader } from '#/features/workspace/components/workspace-contexts';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { createThreadSender, untilAnswered } from '../api/thread-sender';
import type { ThreadMessage } from './thread-outbox';

/** What the server made of a message. */
type Sent = { messageId: string } | { task: AgentTask };

/**
 * Brings a message to a thread, and gives its id there. The first one begins the thread, which the screen then
 * shows in its place: that gives null.
 */
export function useThreadSending(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  taskId: string,
): (message: ThreadMessage) => Promise<string | null> {
  const workspace = useMobileWorkspaceReader();
  const showTask = useShowNewTask(agentId, serverId);
  // Reads the workspace at each call, so a server that has gone offline since sending began gives
  // false.
  const isRepeatSafe = () => {
    const { servers, canRetryMessage } = workspace();
    return showsOnline(servers.find(({ id }) => id === serverId)) && canRetryMessage(serverId);
  };
  const sendToServer = createThreadSender<Sent>({
    upload: (file) => uploadAgentFile(workspace, { agentId, serverId }, file),
    discard: (draftId) => workspace().discardAttachment(agentId, draftId, serverId),
    request: (message) =>
      untilAnswered(async () => {
        // Taken inside the callback, so a repeated request uses the workspace as it is then.
        const { startAgentTask, sendAgentTaskMessage } = workspace();
        // Wrapping the new task in `{ task }` lets the caller tell the two replies apart by
        // whether `messageId` is there.
        return taskId === DRAFT_THREAD_ID
          ? { task: await startAgentTask({ agentId, ...message }, serverId) }
          : sendAgentTaskMessage({ agentId, taskId, ...message }, serverId);
      }, isRepeatSafe),
  });
  return async (message) => {
    const sent = await sendToServer(message);
    if ('messageId' in sent) return sent.messageId;
    showTask(sent.task);
    return null;
  };
}

function useShowNewTask(agentId: string, serverId: string): (task: AgentTask) => void {
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const navigation = useNavigation<{ setParams(params: { taskId: string }): void }>();
  const isOpen = useIsMounted();
  return (task) => {
    // The list gets the task before the screen gets its id, so the screen can find it at once. A
    // task that is in the list already isn't added twice, and a list that hasn't been loaded stays
    // undefined.
    queryClient.setQueryData<AgentTasksSnapshot>(
      queryKeys.agentTasks(scope, serverId, agentId),
      (list) =>
        list?.tasks.some(({ id }) => id === task.id)
          ? list
          : list && { ...list, tasks: [task, ...list.tasks] },
    );
    // Of this screen, whichever is in front now.
    if (isOpen()) navigation.setParams({ taskId: task.id });
  };
}

/** Asks now, not when the screen was last drawn. */
export function useIsMounted(): () => boolean {
  // False until the first effect has run, since rendering alone doesn't mean that the component is
  // mounted, and false again after it has gone.
  const mounted = useRef(false);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);
  // Stays the same function for the life of the component and reads the ref when called, so it
  // still tells the truth after an await.
  const [ask] = useState(() => () => mounted.current);
  return ask;
}
