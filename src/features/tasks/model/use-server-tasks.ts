import { type UseQueryResult, useQueries, useQueryClient } from '@tanstack/react-query';
import { useMemo } from 'react';
import type { AgentTask, AgentTasksSnapshot } from '#/contracts/agents/agent-tasks';
import { useAgentTasksQuery } from '#/features/agents/model/use-agent-tasks-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';
import { useListedAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import type { WorkspaceAgent } from '#/features/workspace/model/workspace-types';
import { queryStates } from '#/shared/lib/query-states';
import type { RequestLane } from '#/team-client/links/link-types';

export type ServerTasksOptions = {
  /** Only that agent's. */
  agentId?: string;
  /** While false, nothing is asked, and what is cached already counts. */
  enabled?: boolean;
  lane?: RequestLane;
};

export type ServerTasks = {
  /** The agents that lists show. */
  agents: readonly WorkspaceAgent[];
  /** Agent after agent, each in the server's order. */
  tasks: readonly AgentTask[];
  online: boolean;
  /** The server has tasks, as far as it has told since the app started. */
  supported: boolean;
  /** Every agent's list has come or has failed. */
  ready: boolean;
  /** What a lost connection has cut short is still to come. */
  settledAgentIds: ReadonlySet<string>;
  fetching: boolean;
  /** Fetches the lists that have failed; null while there is none, or nobody to ask. */
  retry: (() => void) | null;
};

/** With the agents' ids in the order of their queries; the same objects while nothing changes. */
const combineLists = (results: readonly UseQueryResult<AgentTasksSnapshot>[]) => ({
  ...queryStates(results),
  tasks: results.flatMap(
    ({ data }) => data?.tasks.filter(({ agentId }) => agentId === data.agentId) ?? [],
  ),
});

/** The tasks of one server's agents. */
export function useServerTasks(
  serverId: string,
  { agentId, enabled = true, lane }: ServerTasksOptions = {},
): ServerTasks {
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const agents = useListedAgents(serverId, agentId);
  const online = useServerOnline(serverId);
  const supported = useMobileWorkspaceSelector(({ canUseTasks }) => canUseTasks(serverId));

  const tasksQuery = useAgentTasksQuery(serverId);
  const { tasks, answered, failed, fetching } = useQueries({
    queries: agents.map(({ id }) => ({
      ...tasksQuery(id, lane),
      enabled: enabled && online && supported,
    })),
    combine: combineLists,
  });

  const settledAgentIds = useMemo(
    () =>
      new Set(
        agents
          .filter((_, index) => answered[index] || (online && failed[index]))
          .map(({ id }) => id),
      ),
    [agents, answered, online, failed],
  );
  const retry = useMemo(() => {
    if (!online || !failed.includes(true)) return null;
    return () => {
      for (const [index, { id }] of agents.entries()) {
        if (!failed[index]) continue;
        const queryKey = queryKeys.agentTasks(scope, serverId, id);
        void queryClient.refetchQueries({ queryKey, exact: true });
      }
    };
  }, [queryClient, scope, serverId, agents, online, failed]);
  return useMemo(
    () => ({
      agents,
      tasks,
      online,
      supported,
      ready: settledAgentIds.size === agents.length,
      settledAgentIds,
      fetching,
      retry,
    }),
    [agents, tasks, online, supported, settledAgentIds, fetching, retry],
  );
}
