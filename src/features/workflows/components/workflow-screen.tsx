/*
 * Shows one workflow with its actions, steps, triggers and latest runs, and lets the user start,
 * edit, pin or delete it. The screen reads the workflow and its runs side by side; the content
 * appears as soon as the workflow is there, and the runs fill in on their own. One obstacle,
 * derived from server and read state, covers the page and disables starting and deleting. Opening
 * a run goes through the same command, whether it was just started, waits for a decision or is
 * picked from the recent ones.
 */
import type { WorkflowDetail } from '#/contracts/automation/workflow-runs';
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { formatUpdatedAt } from '#/features/workspace/model/agent-records';
import { useServerAgents } from '#/features/workspace/model/servers/use-server-agents';
import { useText } from '#/i18n/text-bundle';
import { useIsInFront } from '#/shared/lib/use-is-in-front';
import { Note } from '#/ui/blocks/cards';
import { Button } from '#/ui/blocks/controls';
import { DestructiveRow } from '#/ui/blocks/destructive-row';
import { Row } from '#/ui/blocks/list';
import { IconButton } from '#/ui/blocks/screen-frame';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { IconTile } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { HStack } from '#/ui/primitives/box';
import { useDeleteWorkflow } from '../model/use-delete-workflow';
import { usePinnedWorkflowIds } from '../model/use-pinned-workflows';
import { useWorkflowCommands } from '../model/use-workflow-commands';
import { useWorkflowDetail } from '../model/use-workflow-detail';
import { useWorkflowPage, WORKFLOW_PAGE_TEXTS } from '../model/use-workflow-page';
import { useWorkflowRuns } from '../model/use-workflow-runs';
import { useWorkflowsAvailable } from '../model/use-workflows-available';
import { workflowOutline } from '../model/workflow-outline';
import { RecentRuns } from './recent-runs';
import { workflowStepRows } from './workflow-step-rows';
import { WorkflowTriggerSection } from './workflow-trigger-section';

/** One workflow: what it does, what starts it, and how its last runs went. */
export function WorkflowScreen() {
  const { t, format } = useText();
  const { serverId, workflowId } = useWorkflowPage();
  const { supported } = useWorkflowsAvailable(serverId);
  const { detail, state, refetch } = useWorkflowDetail(serverId, workflowId);
  const runs = useWorkflowRuns(serverId, workflowId);
  const { togglePin, openRun, openRuns } = useWorkflowCommands(serverId);
  const isPinned = usePinnedWorkflowIds(serverId).includes(workflowId);
  const deletion = useDeleteWorkflow(serverId, workflowId);
  // Only the workflow's own state counts here. If the runs fail to load, the rest of the page
  // stays usable.
  const obstacle = useObstacle(serverId, { allowed: supported, data: state });

  const summary = detail?.summary;
  // Until the workflow is read, the route's general name stands in. The same title is handed to
  // the question before deletion, whose row exists only once the detail is there.
  const title = summary?.title ?? t('mobile.app.route.workflow');
  // A workflow that is gone because this screen is deleting it is no obstacle: without that
  // exception the page would report it as missing in the middle of the deletion. Other obstacles
  // stay in force meanwhile. Pulling to refresh reads workflow and runs together and ends when
  // both are done.
  return (
    <SettingsPage
      title={title}
      subtitle={summary && t('mobile.workflow.detail.steps', { count: summary.steps })}
      obstacle={obstacle === 'gone' && deletion.isGoing ? null : obstacle}
      texts={{ ...WORKFLOW_PAGE_TEXTS, failed: 'mobile.workflow.detail.loadFailed' }}
      onRefresh={() => Promise.all([refetch(), runs.refetch()])}
      right={
        detail && (
          <IconButton
            glyph={GLYPHS.bookmark}
            label={t(`mobile.workflow.action.${isPinned ? 'unpin' : 'pin'}`)}
            tone={isPinned ? 'accentText' : undefined}
            onPress={() => togglePin(workflowId)}
          />
        )
      }
    >
      {detail && (
        <>
          <Actions serverId={serverId} detail={detail} isOnline={canChange(obstacle)} />
          <WaitingRun runs={runs} onOpen={(runId) => openRun(workflowId, runId)} />
          <Steps serverId={serverId} detail={detail} />
          <RecentRuns
            runs={runs}
            onOpen={(runId) => openRun(workflowId, runId)}
            onOpenAll={() => openRuns(workflowId)}
          />
          <ToolsSection
            footer={t('mobile.workflow.detail.revision', {
              revision: detail.revision,
              time: formatUpdatedAt(detail.summary.updatedAt, format),
            })}
          >
            <DestructiveRow
              title={t('mobile.workflow.delete.confirm')}
              disabled={deletion.isBusy || !canChange(obstacle)}
              onPress={() => deletion.ask(title)}
            />
          </ToolsSection>
        </>
      )}
    </SettingsPage>
  );
}

type DetailProps = { serverId: string; detail: WorkflowDetail };

/**
 * Start and edit, the two main actions. Starting needs isOnline; editing does not, but it gives
 * way to a note when the workflow needs a newer app.
 */
function Actions({ serverId, detail, isOnline }: DetailProps & { isOnline: boolean }) {
  const { t } = useText();
  const { run, isStarting, edit, openRun } = useWorkflowCommands(serverId);
  // A function rather than a value, so that it can be asked again after the wait in start.
  const isInFront = useIsInFront();
  const { id } = detail.summary;
  const starts = isStarting(id);
  // Waits for the new run's id and then opens that run. Without an id nothing opens, and neither
  // does it if the user has left the screen in the meantime: the run goes on, but they are not
  // pulled away from where they are.
  const start = async () => {
    const runId = await run(id);
    if (runId && isInFront()) openRun(id, runId);
  };
  return (
    <>
      <HStack gap="m" px="gutter" pt="s">
        <Button
          variant="primary"
          flex
          label={t(starts ? 'mobile.workflow.detail.starting' : 'mobile.workflow.action.run')}
          loading={starts}
          disabled={!isOnline}
          onPress={start}
        />
        {!detail.needsNewerApp && (
          <Button flex label={t('mobile.workflow.action.edit')} onPress={() => edit(id)} />
        )}
      </HStack>
      {detail.needsNewerApp && <Note>{t('mobile.workflow.detail.newerApp')}</Note>}
    </>
  );
}

type WaitingRunProps = {
  runs: ReturnType<typeof useWorkflowRuns>;
  onOpen: (runId: string) => void;
};

/** Leads to the newest run while that waits for a decision. */
function WaitingRun({ runs, onOpen }: WaitingRunProps) {
  const { t } = useText();
  // Takes the first entry as the newest and looks at no other. If run 8 is running while run 7
  // still waits, nothing is shown here. While the runs are unread or there are none, latest is
  // undefined and the section is absent as well.
  const latest = runs.data?.runs[0]?.run;
  if (latest?.status !== 'approval') return null;
  return (
    <ToolsSection>
      <Row
        leading={<IconTile glyph={GLYPHS.shieldCheck} tone="warn" />}
        title={t('mobile.workflow.detail.waits', { number: latest.number })}
        wrap
        chevron
        onPress={() => onOpen(latest.id)}
      />
    </ToolsSection>
  );
}

/**
 * The agents are read once and shared by the step rows and the triggers. If the graph yields no
 * outline, a footer explains the order in which the steps are listed.
 */
function Steps({ serverId, detail: { graph, triggers } }: DetailProps) {
  const { t } = useText();
  const agents = useServerAgents(serverId);
  return (
    <>
      <ToolsSection
        title={t('mobile.workflow.detail.stepsTitle')}
        footer={workflowOutline(graph) ? undefined : t('mobile.workflow.detail.canvasOrder')}
      >
        {workflowStepRows(graph, agents, t)}
      </ToolsSection>
      <WorkflowTriggerSection graph={graph} triggers={triggers} agents={agents} />
    </>
  );
}
