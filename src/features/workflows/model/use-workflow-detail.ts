import { type UseQueryResult, useQuery } from '@tanstack/react-query';
import { isNotFound } from '#/base/error-reference';
import type { WorkflowDetail } from '#/contracts/automation/workflow-runs';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { type DataState, readState } from '#/features/pages/model/page-state';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useWorkflowsAvailable } from './use-workflows-available';

export type WorkflowDetailState = {
  /** The last that was read, also once `state` tells that the workflow is gone. */
  detail: WorkflowDetail | undefined;
  state: DataState;
} & Pick<UseQueryResult<WorkflowDetail>, 'error' | 'isFetching' | 'refetch'>;

/** How the read of one record stands. Once the server no longer knows it, what was read before doesn't count. */
export const recordState = (query: UseQueryResult<unknown>): DataState =>
  isNotFound(query.error) ? 'gone' : readState(query);

/** One workflow with its graph. Without an id, as for a new one, nothing is read. */
export function useWorkflowDetail(serverId: string, workflowId: string): WorkflowDetailState {
  const { loadWorkflow } = useMobileWorkspaceActions();
  const { ready } = useWorkflowsAvailable(serverId);
  const query = useQuery({
    queryKey: queryKeys.workflow(useQueryScope(), serverId, workflowId, 'detail'),
    queryFn: () => loadWorkflow(workflowId, serverId),
    enabled: ready && workflowId !== '',
    retry: false,
  });
  const { data, error, isFetching, refetch } = query;
  return { detail: data, state: recordState(query), error, isFetching, refetch };
}
