import {
  type UseInfiniteQueryResult,
  type UseQueryResult,
  useInfiniteQuery,
  useQuery,
} from '@tanstack/react-query';
import type { WorkflowRunDetail, WorkflowRunPage } from '#/contracts/automation/workflow-runs';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { type DataState, readState, stateOfAll } from '#/features/pages/model/page-state';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { useRefreshing } from '#/shared/lib/use-refreshing';
import { recordState } from './use-workflow-detail';
import { useWorkflowsAvailable } from './use-workflows-available';

/** The newest runs of a workflow of the server, as they are read and cached. */
export function useWorkflowRunsQuery(serverId: string) {
  const { loadWorkflowRuns } = useMobileWorkspaceActions();
  const scope = useQueryScope();
  return (workflowId: string) => ({
    queryKey: queryKeys.workflow(scope, serverId, workflowId, 'runs'),
    queryFn: () => loadWorkflowRuns(workflowId, serverId),
  });
}

/** The newest runs. */
export function useWorkflowRuns(
  serverId: string,
  workflowId: string,
): UseQueryResult<WorkflowRunPage> {
  const { ready } = useWorkflowsAvailable(serverId);
  return useQuery({
    ...useWorkflowRunsQuery(serverId)(workflowId),
    enabled: ready && workflowId !== '',
    retry: false,
  });
}

export type WorkflowRunHistory = Pick<
  UseInfiniteQueryResult,
  'isError' | 'isFetching' | 'refetch' | 'hasNextPage' | 'isFetchNextPageError'
> & {
  /** Of all pages read so far, the newest first. */
  runs: readonly WorkflowRunDetail[] | undefined;
  loadOlder(): Promise<void>;
  isLoadingOlder: boolean;
};

const MOST_TRIES = 5;

/** All runs, page by page. */
export function useWorkflowRunHistory(serverId: string, workflowId: string): WorkflowRunHistory {
  const { loadWorkflowRuns } = useMobileWorkspaceActions();
  const { ready } = useWorkflowsAvailable(serverId);
  const { data, fetchNextPage, ...history } = useInfiniteQuery({
    queryKey: queryKeys.workflow(useQueryScope(), serverId, workflowId, 'history'),
    queryFn: ({ pageParam }) => loadWorkflowRuns(workflowId, serverId, pageParam || undefined),
    initialPageParam: '',
    getNextPageParam: ({ nextBefore }: WorkflowRunPage) => nextBefore,
    enabled: ready && workflowId !== '',
    retry: false,
  });
  const older = useRefreshing(async () => {
    const known = data?.pages.length ?? 0;
    // News of the workflow has all known pages read anew, and drops the request for a further one.
    for (let tries = 0; tries < MOST_TRIES; tries += 1) {
      const { isError, data: now } = await fetchNextPage();
      if (isError || (now?.pages.length ?? 0) > known) return;
    }
  });
  return {
    ...history,
    runs: data?.pages.flatMap(({ runs }) => runs),
    loadOlder: older.refresh,
    isLoadingOlder: older.refreshing,
  };
}

export type WorkflowRunState = {
  run: WorkflowRunDetail | undefined;
  /** "gone" where the workflow has no such run, or none at all. */
  state: DataState;
  /** A newer answer is on its way. */
  isFetching: boolean;
  refetch(): Promise<unknown>;
};

/** One run with its steps; without an id, always the newest one. */
export function useWorkflowRun(
  serverId: string,
  workflowId: string,
  runId: string | null,
): WorkflowRunState {
  const { loadWorkflowRun } = useMobileWorkspaceActions();
  const { ready } = useWorkflowsAvailable(serverId);
  const newest = useWorkflowRuns(serverId, workflowId);
  const listed = newest.data?.runs.find(({ run }) => runId === null || run.id === runId);
  const isOlder = runId !== null && newest.data !== undefined && !listed;
  const single = useQuery({
    queryKey: queryKeys.workflow(useQueryScope(), serverId, workflowId, 'run', runId ?? ''),
    queryFn: () => loadWorkflowRun(runId ?? '', serverId),
    enabled: ready && isOlder,
    retry: false,
  });
  return {
    run: listed ?? single.data,
    state: isOlder
      ? stateOfAll([readState(newest), recordState(single)])
      : readState(newest, () => listed !== undefined),
    isFetching: newest.isFetching || single.isFetching,
    refetch: () => Promise.all([newest.refetch(), isOlder && single.refetch()]),
  };
}
