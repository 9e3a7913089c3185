/*
 * Lets the user decide a waiting step, retry a step or stop a run. All three go through `act`,
 * which sends the request inside one shared change, so a single `isBusy` covers them, and then has
 * the workflow's cached queries read anew. Each brings its own test of a freshly loaded run, by
 * which a refused request still counts as done if the run already shows the wanted result.
 */
import { useQueryClient } from '@tanstack/react-query';
import type { WorkflowRunDetail, WorkflowStep } from '#/contracts/automation/workflow-runs';
import { useQueryScope } from '#/features/auth/model/mobile-session';
import { queryKeys } from '#/features/workspace/model/query-keys';
import { useMobileWorkspaceActions } from '#/features/workspace/model/use-mobile-workspace';
import type { MobileKey } from '#/i18n/mobile-translate';
import { useText } from '#/i18n/text-bundle';
import { showWarningAlert } from '#/shared/errors/failure-alert';
import { askFirst } from '#/shared/lib/ask-first';
import { requestFate } from '#/shared/lib/request-fate';
import { useChange } from '#/shared/lib/use-change';
import { isActiveRun } from './workflow-labels';

/** What the user can do with a run: one thing at a time. */
export function useRunActions(serverId: string, workflowId: string) {
  const { t } = useText();
  const requests = useMobileWorkspaceActions();
  const queryClient = useQueryClient();
  const scope = useQueryScope();
  const change = useChange();

  const act = async (
    runId: string,
    failure: MobileKey,
    send: () => Promise<unknown>,
    isDone: (latest: WorkflowRunDetail) => boolean,
  ): Promise<void> => {
    const queryKey = queryKeys.workflow(scope, serverId, workflowId);
    const reread = () => queryClient.invalidateQueries({ queryKey });
    // Asks the server for the run itself, not the cache, so the answer doesn't depend on the
    // reread, which is started here but not awaited.
    const hasHappened = async () => {
      void reread();
      return isDone(await requests.loadWorkflowRun(runId, serverId));
    };
    await change.run(
      async () => {
        try {
          // Only a refusal is checked against the run. Other errors go straight on to
          // `change.run`, which has `hasHappened` too.
          await send();
        } catch (error) {
          // Somebody else may have done the same.
          if (requestFate(error) !== 'refused' || !(await hasHappened())) throw error;
        }
        // Until it is there, a second press would find what the first one has changed.
        await reread();
      },
      {
        alert: failure,
        failed: 'mobile.workflow.alert.tryAgain',
        isFelt: (end) => end === 'error',
        hasHappened,
        reread,
      },
    );
  };

  /** When somebody else has decided first, the user is told how. */
  const sendDecision = async (runId: string, stepId: string, approved: boolean) => {
    try {
      await requests.decideWorkflowStep({ stepId, approved }, serverId);
    } catch (error) {
      if (requestFate(error) !== 'refused') throw error;
      const { steps } = await requests.loadWorkflowRun(runId, serverId);
      const status = steps.find(({ id }) => id === stepId)?.status;
      // A step that is missing or still waits was decided by nobody, so the refusal stands.
      // Otherwise this returns normally and `act` goes on as after a success: whoever approves a
      // step that is already "stopped" reads `decidedNo`, and gets no failure alert.
      if (!status || status === 'approval') throw error;
      const decision = status === 'done' ? 'decidedYes' : 'decidedNo';
      showWarningAlert(
        'team',
        t('mobile.workflow.run.decided'),
        t(`mobile.workflow.run.${decision}`),
      );
    }
  };

  return {
    isBusy: change.isBusy,
    decide: (runId: string, { id: stepId }: WorkflowStep, approved: boolean) =>
      act(
        runId,
        'mobile.workflow.run.decideFailed',
        () => sendDecision(runId, stepId, approved),
        ({ steps }) =>
          steps.some(
            ({ id, status }) => id === stepId && status === (approved ? 'done' : 'stopped'),
          ),
      ),
    // A retry shows as a higher attempt of the same node: after a retry of attempt 1, a step with
    // that `nodeId` and attempt 2 proves it.
    retry: (runId: string, step: WorkflowStep) =>
      act(
        runId,
        'mobile.workflow.run.retryFailed',
        () => requests.retryWorkflowStep(step.id, serverId),
        ({ steps }) =>
          steps.some(({ nodeId, attempt }) => nodeId === step.nodeId && attempt > step.attempt),
      ),
    async stop(runId: string): Promise<void> {
      const question = {
        title: t('mobile.workflow.run.stopTitle'),
        body: t('mobile.workflow.run.stopBody'),
        yes: t('mobile.workflow.run.stop'),
      };
      if (!(await askFirst(question))) return;
      // A run that is still "stopping" counts as stopped, and so does one that is no longer active
      // for another reason.
      await act(
        runId,
        'mobile.workflow.run.stopFailed',
        () => requests.stopWorkflowRun(runId, serverId),
        ({ run: { status } }) => status === 'stopping' || !isActiveRun(status),
      );
    },
  };
}
