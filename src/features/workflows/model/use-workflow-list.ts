import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { useEffect } from 'react';
import type { WorkflowSummary } from '#/contracts/automation/workflow-runs';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import {
  useMobileWorkspaceActions,
  useMobileWorkspaceSelector,
} from '#/features/workspace/components/workspace-contexts';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useServerOnline } from '#/features/workspace/model/servers/use-server';

export type WorkflowListState = {
  list: UseQueryResult<WorkflowSummary[]>;
  online: boolean;
  /** The server has workflows. */
  supported: boolean;
};

function useWorkflowsAvailable(serverId: string) {
  const online = useServerOnline(serverId);
  const supported = useMobileWorkspaceSelector(({ canUseWorkflows }) => canUseWorkflows(serverId));
  return { online, supported, ready: online && supported };
}

/** The workflows of a server, in its order. What has been deleted there is no longer pinned here. */
export function useWorkflowList(serverId: string, enabled = true): WorkflowListState {
  const { listWorkflows, reconcileWorkflowPins } = useMobileWorkspaceActions();
  const { online, supported, ready } = useWorkflowsAvailable(serverId);
  const list = useQuery({
    queryKey: queryKeys.workflowList(useQueryScope(), serverId),
    queryFn: () => listWorkflows(serverId),
    enabled: enabled && ready,
    retry: false,
  });
  const { data } = list;
  useEffect(() => {
    if (data) {
      reconcileWorkflowPins(
        serverId,
        data.map(({ id }) => id),
      );
    }
  }, [data, serverId, reconcileWorkflowPins]);
  return { list, online, supported };
}
