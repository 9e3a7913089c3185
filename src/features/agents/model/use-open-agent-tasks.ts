/*
 * Narrows the cached task list of one agent to its open tasks, and asks the server only while it
 * shows as online and lets the user use tasks.
 */
import { useQuery } from '@tanstack/react-query';
import type { AgentTask } from '#/contracts/agents/agent-tasks';
import { showsOnline } from '#/features/workspace/model/servers/server-records';
import { useMobileWorkspaceSelector } from '#/features/workspace/model/use-mobile-workspace';
import { isAgentTaskOpen } from './task-rules';
import { useAgentTasksQuery } from './use-agent-tasks-query';

/**
 * One shared array, so that an empty result keeps its identity from render to render.
 */
const NO_TASKS: readonly AgentTask[] = [];

/** The threads of an agent that are not closed, in the server's order. */
export function useOpenAgentTasks(serverId: string, agentId: string): readonly AgentTask[] {
  const tasksQuery = useAgentTasksQuery(serverId);
  const canLoad = useMobileWorkspaceSelector(
    ({ servers, canUseTasks }) =>
      showsOnline(servers.find(({ id }) => id === serverId)) && canUseTasks(serverId),
  );
  // While `canLoad` is false, tasks cached earlier still pass through `select`.
  const { data = NO_TASKS } = useQuery({
    ...tasksQuery(agentId),
    enabled: canLoad,
    select: ({ tasks }): readonly AgentTask[] => {
      const open = tasks.filter(isAgentTaskOpen);
      return open.length > 0 ? open : NO_TASKS;
    },
  });
  return data;
}
