/*
 * Builds the query options for an agent's threads, so that each user of them shares one cache
 * entry per scope, server and agent.
 */
import { queryOptions, useQueryClient } from '@tanstack/react-query';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { RequestLane } from '#/team-client/links/link-types';
import { readAgentTasks } from './task-reads';

/** Gives the read of an agent's threads, the same one for whoever shows or changes them. */
export function useAgentTasksQuery(serverId: string) {
  const { loadAgentTasks } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  // The lane only goes along with the request and is not part of the key: reads in different lanes
  // fill the same entry.
  return (agentId: string, lane?: RequestLane) =>
    queryOptions({
      queryKey: queryKeys.agentTasks(scope, serverId, agentId),
      queryFn: () =>
        readAgentTasks(queryClient, scope, serverId, agentId, () =>
          loadAgentTasks(agentId, serverId, lane),
        ),
      retry: false,
    });
}
