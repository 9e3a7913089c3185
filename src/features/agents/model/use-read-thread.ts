/*
 * Reports a reading to the server and then brings two local copies into line: the cached read
 * states of the agent's threads and the failures in the live state that ask for the user's
 * attention. The server's answer comes first, so a rejected call changes neither.
 */
import { useQueryClient } from '@tanstack/react-query';
import type { AgentTaskReadState, AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { keepItems } from '#/features/workspace/model/live/open-requests';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useLatestCallback } from '#/platform/use-latest-callback';
import { withEntry } from '#/shared/lib/read-only-maps';

type Reading = { agentId: string; taskId: string; throughMessageId: string };

/**
 * Gives the function that tells a server how far the user has read a thread, and then all lists here. Whoever has
 * read it also knows how it failed.
 */
export function useReadThread(serverId: string): (reading: Reading) => Promise<void> {
  const { liveState, markAgentThreadRead } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();

  const forgetFailures = ({ agentId, taskId }: Reading) => {
    const task = queryClient
      .getQueryData<AgentTasksSnapshot>(queryKeys.agentTasks(scope, serverId, agentId))
      ?.tasks.find(({ id }) => id === taskId);
    // Failures are known by thread and readings by task, so the cached task links the two. Without
    // that task, or without an entry for this server, the same map is returned.
    liveState.update('personalAttentionByServer', (attentions) => {
      const attention = attentions.get(serverId);
      if (!attention || !task) return attentions;
      const failures = keepItems(attention.failures, ({ threadId }) => threadId !== task.threadId);
      return failures === attention.failures
        ? attentions
        : withEntry(attentions, serverId, { ...attention, failures });
    });
  };
  return useLatestCallback(async (reading) => {
    const marked = await markAgentThreadRead(reading, serverId);
    // Replaces only an entry that is already there: a list that isn't cached stays absent, and a
    // task missing from it isn't added.
    queryClient.setQueryData<AgentTaskReadState[]>(
      queryKeys.agentThreadReads(scope, serverId, reading.agentId),
      (reads) => reads?.map((read) => (read.taskId === marked.taskId ? marked : read)),
    );
    forgetFailures(reading);
  });
}
