import { useQueryClient } from '@tanstack/react-query';
import { useNavigation } from 'expo-router';
import { useEffect, useRef, useState } from 'react';
import { createStore, type StoreApi, useStore } from 'zustand';
import type { AgentTask, AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { uploadAgentFile } from '#/features/chat/api/upload-chat-file';
import { DRAFT_THREAD_ID } from '#/features/chat/model/chat-menu';
import type { LocalAttachment } from '#/features/outbox/model/outbox-types';
import { useMobileWorkspaceReader } from '#/features/workspace/components/workspace-contexts';
import { showsOnline } from '#/features/workspace/model/hosts/server-records';
import { queryKeys } from '#/features/workspace/model/query-keys';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { random } from '#/platform/random';
import { createThreadSender, untilAnswered } from '../api/thread-sender';

type Traffic = {
  /** So many messages are on their way. */
  count: StoreApi<number>;
  failedIds: Map<string, string[]>;
};

/** By the thread. Whoever leaves it and comes back sees that a message is on its way, and may send it again. */
const traffic = new Map<string, Traffic>();

function trafficOf(thread: string): Traffic {
  const known = traffic.get(thread) ?? { count: createStore(() => 0), failedIds: new Map() };
  traffic.set(thread, known);
  return known;
}

/** What the host made of a message. */
type Sent = { messageId: string } | { task: AgentTask };

/** Brings messages to a thread. The first one begins it, and the screen then shows the new thread. */
export function useThreadSending(
  { id: agentId, serverId }: Pick<WorkspaceAgent, 'id' | 'serverId'>,
  taskId: string,
  /** Names the thread among those of all hosts and accounts. */
  thread: string,
) {
  const workspace = useMobileWorkspaceReader();
  const showTask = useShowNewTask(agentId, serverId);
  const isDraft = taskId === DRAFT_THREAD_ID;
  const isRepeatSafe = () => {
    const { servers, canRetryMessage } = workspace();
    return showsOnline(servers.find(({ id }) => id === serverId)) && canRetryMessage(serverId);
  };
  const [{ count, failedIds }] = useState(() => {
    const ofThread = trafficOf(thread);
    // The next new thread is another one, and waits for nothing.
    return isDraft ? { ...ofThread, count: createStore(() => 0) } : ofThread;
  });
  const [sendToHost] = useState(() =>
    createThreadSender<LocalAttachment, Sent>({
      upload: (file) => uploadAgentFile(workspace, { agentId, serverId }, file),
      discard: (draftId) => workspace().discardAttachment(agentId, draftId, serverId),
      request: (message) =>
        untilAnswered(async () => {
          const { startAgentTask, sendAgentTaskMessage } = workspace();
          return isDraft
            ? { task: await startAgentTask({ agentId, ...message }, serverId) }
            : sendAgentTaskMessage({ agentId, taskId, ...message }, serverId);
        }, isRepeatSafe),
      randomId: random.uuid,
      failedIds,
    }),
  );

  const countOne = (more: 1 | -1) => count.setState((now) => now + more, true);

  return {
    sending: useStore(count) > 0,
    /** Two may go out before the next drawing. */
    onTheirWay: count.getState,
    forget: sendToHost.forget,
    /** Gives the id of the message, or null where a new thread has begun with it. */
    async send(text: string, files: readonly LocalAttachment[]): Promise<string | null> {
      countOne(1);
      try {
        const sent = await sendToHost(text, files);
        if ('messageId' in sent) {
          countOne(-1);
          return sent.messageId;
        }
        // Nothing more can be sent from here: the new thread takes this place.
        showTask(sent.task);
        return null;
      } catch (error) {
        countOne(-1);
        throw error;
      }
    },
  };
}

function useShowNewTask(agentId: string, serverId: string): (task: AgentTask) => void {
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const navigation = useNavigation<{ setParams(params: { taskId: string }): void }>();
  const isOpen = useIsMounted();
  return (task) => {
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
  const mounted = useRef(false);
  useEffect(() => {
    mounted.current = true;
    return () => {
      mounted.current = false;
    };
  }, []);
  const [ask] = useState(() => () => mounted.current);
  return ask;
}
