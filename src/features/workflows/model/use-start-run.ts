import { useQueryClient } from '@tanstack/react-query';
import { useState } from 'react';
import type {
  WorkflowDetail,
  WorkflowRunPage,
  WorkflowSummary,
} from '#/contracts/automation/workflow-runs';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { useMobileWorkspaceActions } from '#/features/workspace/components/workspace-contexts';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { readAgain } from '#/shared/lib/query-client';
import { useChange } from '#/shared/lib/use-change';
import { useWorkflowRunsQuery } from './use-workflow-runs';

export type StartRun = {
  /** Gives the id of the new run, or null when none did start, as while another is starting. Never fails. */
  start(workflowId: string): Promise<string | null>;
  isStarting(workflowId: string): boolean;
};

/** Starts one run of a workflow, also when the answer gets lost and the user tries again. */
export function useStartRun(serverId: string): StartRun {
  const { startWorkflowRun } = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const runsQuery = useWorkflowRunsQuery(serverId);
  const change = useChange();
  /** The run that the last press has brought, by workflow. */
  const [startedRuns] = useState(() => new Map<string, string>());

  /** When the newest run known here began, by the server's clock. */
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
      const before = lastRunAt(workflowId);
      const reread = () =>
        Promise.all(
          [
            queryKeys.workflowList(scope, serverId),
            queryKeys.workflow(scope, serverId, workflowId),
          ].map((queryKey) => queryClient.invalidateQueries({ queryKey })),
        );
      const send = async () => {
        startedRuns.delete(workflowId);
        const { run } = await startWorkflowRun(workflowId, serverId);
        startedRuns.set(workflowId, run.id);
        // Until the run is there to be seen, people would start another one.
        await reread();
      };
      const hasWorked = await change.run(send, {
        about: workflowId,
        alert: 'mobile.workflow.alert.runFailedTitle',
        failed: 'mobile.workflow.alert.runFailedBody',
        isFelt: (end) => end === 'error',
        async hasHappened() {
          const { runs } = await readAgain(runsQuery(workflowId));
          const started = runs.find(
            ({ run }) => run.source === 'manual' && Date.parse(run.startedAt) > before,
          );
          if (!started) return false;
          startedRuns.set(workflowId, started.run.id);
          await reread();
          return true;
        },
        // The run that an earlier press has started is the one that the user wants.
        amend: () => {},
      });
      return hasWorked ? (startedRuns.get(workflowId) ?? null) : null;
    },
    isStarting: change.isBusyWith,
  };
}
