import { useQueryClient } from '@tanstack/react-query';
import type {
  WorkflowDetail,
  WorkflowRunPage,
  WorkflowSummary,
} from '#/contracts/automation/workflow-runs';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import { madeOnce } from '#/shared/lib/made-once';
import { readAgain } from '#/shared/lib/query-client';
import { createSharedChanges, type SharedChanges, useChange } from '#/shared/lib/use-change';
import { useWorkflowRunsQuery } from './use-workflow-runs';

export type StartRun = {
  /** Gives the id of the new run, or null when none did start, as while another is starting. Never fails. */
  start(workflowId: string): Promise<string | null>;
  isStarting(workflowId: string): boolean;
};

/** One request for a run. */
type Start = {
  /** When the newest run known before it began, by the server's clock. */
  lastRunAt: number;
  runId?: string;
};

type Starts = {
  changes: SharedChanges;
  /** By server and workflow. */
  latest: Map<string, Start>;
};

/** Those of an account, whichever screen they were asked for on: a run that may have started is not started again. */
const startsOfAccounts = madeOnce<Starts>();

/** Starts one run of a workflow, also when the answer gets lost and the user tries again. */
export function useStartRun(serverId: string): StartRun {
  const actions = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const runsQuery = useWorkflowRunsQuery(serverId);
  const { changes, latest } = startsOfAccounts(actions, () => ({
    changes: createSharedChanges(),
    latest: new Map(),
  }));
  const change = useChange(changes);
  const keyOf = (workflowId: string) => `${serverId} ${workflowId}`;

  const lastRunAt = (workflowId: string): number => {
    const ofWorkflow = (part: string) => queryKeys.workflow(scope, serverId, workflowId, part);
    const list = queryClient.getQueryData<WorkflowSummary[]>(
      queryKeys.workflowList(scope, serverId),
    );
    const detail = queryClient.getQueryData<WorkflowDetail>(ofWorkflow('detail'));
    const page = queryClient.getQueryData<WorkflowRunPage>(ofWorkflow('runs'));
    const times = [
      list?.find(({ id }) => id === workflowId)?.lastRun?.at,
      detail?.summary.lastRun?.at,
      page?.runs[0]?.run.startedAt,
    ];
    return Math.max(0, ...times.map((time) => Date.parse(time ?? '') || 0));
  };

  return {
    async start(workflowId) {
      const key = keyOf(workflowId);
      const reread = () =>
        Promise.all(
          [
            queryKeys.workflowList(scope, serverId),
            queryKeys.workflow(scope, serverId, workflowId),
          ].map((queryKey) => queryClient.invalidateQueries({ queryKey })),
        );
      const send = async () => {
        const start: Start = { lastRunAt: lastRunAt(workflowId) };
        latest.set(key, start);
        const { run } = await actions.startWorkflowRun(workflowId, serverId);
        start.runId = run.id;
        // Until the run is there to be seen, people would start another one.
        await reread();
      };
      const hasWorked = await change.run(send, {
        about: key,
        alert: 'mobile.workflow.alert.runFailedTitle',
        failed: 'mobile.workflow.alert.runFailedBody',
        isFelt: (end) => end === 'error',
        async hasHappened() {
          const start = latest.get(key);
          const { runs } = await readAgain(runsQuery(workflowId));
          const started = runs.find(
            ({ run }) =>
              run.source === 'manual' && start && Date.parse(run.startedAt) > start.lastRunAt,
          );
          if (!start || !started) return false;
          start.runId = started.run.id;
          await reread();
          return true;
        },
        // The run that an earlier press has started is the one that the user wants.
        amend() {},
        addsOne: true,
      });
      return hasWorked ? (latest.get(key)?.runId ?? null) : null;
    },
    isStarting: (workflowId) => change.isBusyWith(keyOf(workflowId)),
  };
}
