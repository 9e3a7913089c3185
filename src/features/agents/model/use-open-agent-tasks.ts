import { useQuery, useQueryClient } from '@tanstack/react-query';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { showsOnline } from '#/features/workspace/model/hosts/server-records';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { readAgentTasks } from './task-reads';
import { isAgentTaskOpen } from './task-rules';

const NO_TASKS: readonly AgentTask[] = [];

/** The threads of an agent that are not closed, in the host's order. */
export function useOpenAgentTasks(serverId: string, agentId: string): readonly AgentTask[] {
  const { loadAgentTasks } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const canLoad = useMobileWorkspaceSelector(
    ({ servers, canUseTasks }) =>
      showsOnline(servers.find(({ id }) => id === serverId)) && canUseTasks(serverId),
  );
  const { data = NO_TASKS } = useQuery({
    queryKey: queryKeys.agentTasks(scope, serverId, agentId),
    queryFn: () =>
      readAgentTasks(queryClient, scope, serverId, agentId, () =>
        loadAgentTasks(agentId, serverId),
      ),
    enabled: canLoad,
    retry: false,
    select: ({ tasks }): readonly AgentTask[] => {
      const open = tasks.filter(isAgentTaskOpen);
      return open.length > 0 ? open : NO_TASKS;
    },
  });
  return data;
}
