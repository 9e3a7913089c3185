/*
 * Shows one workflow run with its steps and lets the user stop it, decide on a step or retry one.
 * The address, or a run held in state, determines which run is read; the workflow is read
 * separately because its graph gives the steps their order. Both read states merge into one
 * obstacle for the page, and that obstacle also decides whether the steps accept a press. RunSteps
 * then joins the graph's nodes with the newest step recorded for them.
 */
import { useState } from 'react';
import type {
  WorkflowRun,
  WorkflowRunDetail,
  WorkflowStep,
} from '#/contracts/automation/workflow-runs';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useText } from '#/i18n/text-bundle';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { Skeleton } from '#/ui/blocks/skeleton';
import { EmptyState, ErrorState } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { Box } from '#/ui/primitives/box';
import { Text } from '#/ui/primitives/text';
import { runStatusTone } from '../model/run-status-tone';
import { runText } from '../model/run-texts';
import { useRunActions } from '../model/use-run-actions';
import { useWorkflowDetail } from '../model/use-workflow-detail';
import { useWorkflowPage, WORKFLOW_PAGE_TEXTS } from '../model/use-workflow-page';
import { useWorkflowRun } from '../model/use-workflow-runs';
import { useWorkflowsAvailable } from '../model/use-workflows-available';
import { latestSteps, STEP_STATUS_LABEL } from '../model/workflow-labels';
import { readingOrder } from '../model/workflow-outline';
import { RunStepRow } from './run-step-row';

/** One run, as it goes on; without one in the address the newest, until that asks the user something. */
export function WorkflowRunScreen() {
  const text = useText();
  const { t } = text;
  const { serverId, workflowId, runId: givenId } = useWorkflowPage();
  // Who reads its question is not to answer that of a run that has begun since.
  const [asking, setAsking] = useState<WorkflowRun | null>(null);
  // An id in the address wins. The held run counts only for its own workflow, so it is dropped
  // when the screen moves on to another one. Null asks for the newest run.
  const runId = givenId ?? (asking?.workflowId === workflowId ? asking.id : null);
  const { supported } = useWorkflowsAvailable(serverId);
  const workflow = useWorkflowDetail(serverId, workflowId);
  const { run: detail, state, isFetching, refetch } = useWorkflowRun(serverId, workflowId, runId);
  const actions = useRunActions(serverId, workflowId);
  // Nothing found without having asked for a particular run means that the workflow has never run.
  // That is passed on as 'ready', so the page shows the empty state rather than an obstacle.
  const isWithoutRuns = state === 'gone' && runId === null && workflow.state !== 'gone';
  const runState = isWithoutRuns ? 'ready' : state;
  // A workflow that is gone outranks whatever was read of the run.
  const obstacle = useObstacle(serverId, {
    allowed: supported,
    data: workflow.state === 'gone' ? 'gone' : runState,
  });
  const run = detail?.run;
  // What was read on an earlier visit may have been answered since.
  const isCurrent = obstacle === null && !isFetching;
  // Holds on to the run that asks. If run 7 waits for approval and run 8 begins, the screen stays
  // with 7. Setting state while rendering makes React render again at once; runId is then filled,
  // so this condition no longer holds and the update does not repeat.
  if (runId === null && isCurrent && run?.status === 'approval') setAsking(run);
  // That of a step stands with the step.
  const ownError = detail?.steps.some(({ error }) => error === run?.error) ? null : run?.error;
  // A run that waits for approval has not ended either, so it can be stopped like a running one.
  const canStop = run?.status === 'running' || run?.status === 'approval';
  return (
    <SettingsPage
      title={
        run
          ? t('mobile.workflow.run.title', { number: run.number })
          : t('mobile.app.route.workflowRun')
      }
      subtitle={workflow.detail?.summary.title}
      obstacle={obstacle}
      texts={{
        ...WORKFLOW_PAGE_TEXTS,
        failed: 'mobile.workflow.run.loadFailed',
        ...(workflow.state !== 'gone' && { gone: 'mobile.workflow.run.gone' }),
      }}
      onRefresh={refetch}
      right={
        run &&
        canStop && (
          <IconButton
            glyph={GLYPHS.pause}
            label={t('mobile.workflow.run.stop')}
            disabled={actions.isBusy}
            onPress={() => actions.stop(run.id)}
          />
        )
      }
    >
      {isWithoutRuns && (
        <EmptyState glyph={GLYPHS.hierarchy} title={t('mobile.workflow.run.none')} />
      )}
      {run && (
        <>
          <Box px="xxl" gap="xs">
            <Text variant="small" tone={runStatusTone(run.status)}>
              {runText(run, text)}
            </Text>
            {ownError && (
              <Text variant="caption" tone="bad" selectable>
                {text.sourceText(ownError)}
              </Text>
            )}
          </Box>
          <RunSteps
            serverId={serverId}
            run={detail}
            workflow={workflow}
            actions={actions}
            canAct={canChange(obstacle) && !actions.isBusy}
          />
        </>
      )}
    </SettingsPage>
  );
}

type StepsProps = {
  serverId: string;
  run: WorkflowRunDetail;
  /**
   * The whole result of the hook, not just the graph: RunSteps needs the state to tell a failed
   * read from a pending one, and refetch to try again.
   */
  workflow: ReturnType<typeof useWorkflowDetail>;
  actions: ReturnType<typeof useRunActions>;
  canAct: boolean;
};

function RunSteps({ serverId, run: { run, steps }, workflow, actions, canAct }: StepsProps) {
  const { t } = useText();
  const agents = useServerAgents(serverId);
  const { detail, state, refetch } = workflow;
  // The run's id is bound here, so a row hands back just its step and the answer.
  const decide = (step: WorkflowStep, approved: boolean) => actions.decide(run.id, step, approved);
  const retry = (step: WorkflowStep) => actions.retry(run.id, step);
  // Without the graph, a step that waits for the user would look as if it had been deleted.
  if (!detail) {
    // The run itself may be readable while the workflow failed to load. The error therefore stands
    // in place of the steps, with its own retry, and the run's status above stays visible.
    return state === 'failed' ? (
      <ErrorState message={t('mobile.workflow.detail.loadFailed')} onRetry={() => refetch()} />
    ) : (
      <Skeleton rows={4} />
    );
  }
  const nodes = readingOrder(detail.graph);
  // Looked up by node id. A node that the run has not reached has no entry, and its row gets an
  // undefined step.
  const latest = latestSteps(steps);
  const known = new Set(nodes.map(({ id }) => id));
  // Steps whose node is no longer in the graph. With nodes a and b in the graph and steps for a
  // and c, the step of c ends up here and is shown below the others with its status alone.
  const removed = [...latest.values()].filter(({ nodeId }) => !known.has(nodeId));
  return (
    <ToolsSection title={t('mobile.workflow.detail.stepsTitle')}>
      {nodes.map((node) => (
        <RunStepRow
          // A newer run brings rows of its own: a press never decides what the user has not read.
          key={`${run.id} ${node.id}`}
          node={node}
          step={latest.get(node.id)}
          agents={agents}
          busy={!canAct}
          onDecide={decide}
          onRetry={retry}
        />
      ))}
      {removed.map(({ id, status }) => (
        <Box key={id} p="l">
          <Text variant="caption" tone="text2">
            {t('mobile.workflow.run.removedStep', { status: t(STEP_STATUS_LABEL[status]) })}
          </Text>
        </Box>
      ))}
    </ToolsSection>
  );
}
