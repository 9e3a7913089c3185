import { useQuery } from '@tanstack/react-query';
import type { AgentTaskReadState } from '#/contracts/agents/agent-tasks';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { showsOnline } from '#/features/workspace/model/hosts/server-records';
import { queryKeys } from '#/features/workspace/model/query-keys';

/** By task. */
export type ThreadReads = ReadonlyMap<string, AgentTaskReadState>;

const NO_READS: ThreadReads = new Map();

/** The host can tell now how far the user has read the threads of its agents. */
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
