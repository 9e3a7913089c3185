import { type UseQueryResult, useQueries, useQuery, useQueryClient } from '@tanstack/react-query';
import { useEffect, useMemo, useRef } from 'react';
import type { AgentTask, AgentTaskReadState } from '#/contracts/agents/agent-tasks';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/model/use-mobile-workspace';
import { queryStates } from '#/shared/lib/query-states';
import { isAgentTaskOpen } from './task-rules';
import { useReadThread } from './use-read-thread';

/** By task. */
export type ThreadReads = ReadonlyMap<string, AgentTaskReadState>;

const NO_READS: ThreadReads = new Map();

/** The server can tell now how far the user has read the threads of its agents. */
function useReadsThreads(serverId: string): boolean {
  return useMobileWorkspaceSelector(
    ({ servers, canReadThreads }) =>
      showsOnline(servers.find(({ id }) => id === serverId)) && canReadThreads(serverId),
  );
}

const byTask = (reads: readonly AgentTaskReadState[]): ThreadReads =>
  new Map(reads.map((read) => [read.taskId, read]));

/** How far the user has read the threads of one agent. */
export function useAgentThreadReads(serverId: string, agentId: string): ThreadReads {
  const { loadAgentThreadReads } = useMobileWorkspaceActions();
  const scope = useQueryScope();
  const { data = NO_READS } = useQuery({
    queryKey: queryKeys.agentThreadReads(scope, serverId, agentId),
    queryFn: () => loadAgentThreadReads(agentId, serverId),
    enabled: useReadsThreads(serverId),
    retry: false,
    staleTime: 0,
    select: byTask,
  });
  return data;
}

export type ServerThreadReads = {
  /** Null while the server can't be asked. */
  reads: ThreadReads | null;
  /** What it has told so far, also while it can't be asked. */
  known: ThreadReads;
  /** The user has not read to the end of the task's thread, or nobody knows. */
  isUnread: (taskId: string) => boolean;
  /** Nothing more is to come for the agent, unless something changes. */
  settled: (agentId: string) => boolean;
  fetching: boolean;
  /** Fetches the lists that have failed; null while there is none. */
  retry: (() => void) | null;
};

const combineReads = (results: readonly UseQueryResult<AgentTaskReadState[]>[]) => ({
  ...queryStates(results),
  reads: results.flatMap(({ data }) => data ?? []),
});

const always = () => true;

/** How far the user has read the threads of those tasks that are open. */
export function useServerThreadReadState(
  serverId: string,
  tasks: readonly AgentTask[],
  { enabled = true }: { enabled?: boolean } = {},
): ServerThreadReads {
  const { loadAgentThreadReads } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const isReadable = useReadsThreads(serverId);
  const openTasks = tasks.filter(isAgentTaskOpen);
  const agentIds = [...new Set(openTasks.map(({ agentId }) => agentId))].sort();

  const lists = useQueries({
    queries: agentIds.map((agentId) => ({
      queryKey: queryKeys.agentThreadReads(scope, serverId, agentId),
      queryFn: () => loadAgentThreadReads(agentId, serverId),
      enabled: isReadable && enabled,
      retry: false,
    })),
    combine: combineReads,
  });

  const asked = agentIds.join('\n');
  return useMemo(() => {
    const ids = asked === '' ? [] : asked.split('\n');
    const known = byTask(lists.reads);
    // Whoever can't be asked now still counts by what was known last.
    const unknown = new Set(
      ids.filter((_, index) => (lists.failed[index] || !isReadable) && !lists.answered[index]),
    );
    const unknownTasks = new Set(
      tasks.filter(({ agentId }) => unknown.has(agentId)).map(({ id }) => id),
    );
    const isUnread = (taskId: string) =>
      unknownTasks.has(taskId) || (known.get(taskId)?.unreadCount ?? 0) > 0;
    if (!isReadable)
      return { reads: null, known, isUnread, settled: always, fetching: false, retry: null };

    const unsettled = new Set(
      ids.filter((_, index) => !lists.answered[index] && !lists.failed[index]),
    );
    const failed = ids.filter((_, index) => lists.failed[index]);
    return {
      reads: known,
      known,
      isUnread,
      settled: (agentId) => !unsettled.has(agentId),
      fetching: lists.fetching,
      retry:
        failed.length === 0
          ? null
          : () => {
              for (const agentId of failed) {
                const queryKey = queryKeys.agentThreadReads(scope, serverId, agentId);
                void queryClient.refetchQueries({ queryKey, exact: true });
              }
            },
    };
  }, [isReadable, asked, lists, tasks, scope, serverId, queryClient]);
}

export const useServerThreadReads = (
  serverId: string,
  tasks: readonly AgentTask[],
): ThreadReads | null => useServerThreadReadState(serverId, tasks).reads;

/**
 * Tells the server that the user has read the task's thread through the message, once for each
 * `version` of the task. Null while there is nothing to tell.
 */
export function useMarkThreadRead(
  serverId: string,
  agentId: string,
  taskId: string | null,
  messageId: string | null,
  version: unknown,
): void {
  const readThread = useReadThread(serverId);
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const isReadable = useReadsThreads(serverId);
  const lastAttempt = useRef<string | null>(null);
  useEffect(() => {
    if (!isReadable || taskId === null || messageId === null) return;
    const attempt = `${taskId}:${messageId}:${version}`;
    if (attempt === lastAttempt.current) return;
    lastAttempt.current = attempt;
    const queryKey = queryKeys.agentThreadReads(scope, serverId, agentId);
    readThread({ agentId, taskId, throughMessageId: messageId }).then(
      () => void queryClient.invalidateQueries({ queryKey }),
      // The next change tries again.
      () => {
        if (lastAttempt.current === attempt) lastAttempt.current = null;
      },
    );
  }, [isReadable, serverId, agentId, taskId, messageId, version, scope, queryClient, readThread]);
}
