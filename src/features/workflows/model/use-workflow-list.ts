import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import type { WorkflowSummary } from '#/contracts/automation/workflow-runs';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useWorkflowsAvailable, type WorkflowAvailability } from './use-workflows-available';

export type WorkflowListState = {
  list: UseQueryResult<WorkflowSummary[]>;
} & Omit<WorkflowAvailability, 'ready'>;

/** The workflows of a server, in its order. What has been deleted there is no longer pinned here. */
export function useWorkflowList(serverId: string, enabled = true): WorkflowListState {
  const { listWorkflows, reconcileWorkflowPins } = useMobileWorkspaceActions();
  const { online, supported, ready } = useWorkflowsAvailable(serverId);
  const list = useQuery({
    queryKey: queryKeys.workflowList(useQueryScope(), serverId),
    async queryFn({ signal }) {
      const workflows = await listWorkflows(serverId);
      // An older list knows nothing of a workflow that was made and pinned since.
      if (!signal.aborted) {
        reconcileWorkflowPins(
          serverId,
          workflows.map(({ id }) => id),
        );
      }
      return workflows;
    },
    enabled: enabled && ready,
    retry: false,
  });
  return { list, online, supported };
}
