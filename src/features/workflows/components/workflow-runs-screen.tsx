/*
 * Lists the runs of a workflow and loads older ones on request. The workflow read supplies the
 * subtitle and tells whether the workflow still exists; the history read supplies the rows. Both
 * feed one obstacle, which covers the page and also blocks loading more when changes are not
 * possible. A press on a row opens that run.
 */
import { SettingsPage } from '#/features/pages/components/settings-page';
import { canChange, readState } from '#/features/pages/model/page-state';
import { useObstacle } from '#/features/pages/model/use-obstacle';
import { useText } from '#/i18n/text-bundle';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import { EmptyState, Spinning } from '#/ui/blocks/states';
import { GLYPHS } from '#/ui/icons/glyphs';
import { useWorkflowCommands } from '../model/use-workflow-commands';
import { useWorkflowDetail } from '../model/use-workflow-detail';
import { useWorkflowPage, WORKFLOW_PAGE_TEXTS } from '../model/use-workflow-page';
import { useWorkflowRunHistory } from '../model/use-workflow-runs';
import { useWorkflowsAvailable } from '../model/use-workflows-available';
import { WorkflowRunRow } from './workflow-run-row';

/** All runs of a workflow, the newest first. */
export function WorkflowRunsScreen() {
  const { t } = useText();
  const { serverId, workflowId } = useWorkflowPage();
  const { supported } = useWorkflowsAvailable(serverId);
  const { detail, state } = useWorkflowDetail(serverId, workflowId);
  const history = useWorkflowRunHistory(serverId, workflowId);
  const { openRun } = useWorkflowCommands(serverId);
  // Binds the workflow, because a row knows nothing but its run's id.
  const open = (runId: string) => openRun(workflowId, runId);
  const { runs, isFetching, isLoadingOlder, isFetchNextPageError } = history;
  // The failure of an older page stands where that page would.
  const isError = history.isError && !isFetchNextPageError;
  // The history's state matters only while the workflow exists; once that is gone, its runs are
  // not considered.
  const obstacle = useObstacle(serverId, {
    allowed: supported,
    data: state === 'gone' ? 'gone' : readState({ data: runs, isError, isFetching }),
  });
  // While runs is undefined, neither the empty state nor the list is drawn: an empty array says
  // that there are no runs, undefined that nothing has been read yet. After a failed older page
  // the rows stay, the section shows the error, and the row for older runs remains as the way to
  // try again while hasNextPage holds.
  return (
    <SettingsPage
      title={t('mobile.workflow.detail.runs')}
      subtitle={detail?.summary.title}
      obstacle={obstacle}
      texts={{ ...WORKFLOW_PAGE_TEXTS, failed: 'mobile.workflow.detail.runsFailed' }}
      onRefresh={history.refetch}
    >
      {runs?.length === 0 && (
        <EmptyState glyph={GLYPHS.hierarchy} title={t('mobile.workflow.detail.noRuns')} />
      )}
      {runs && runs.length > 0 && (
        <ToolsSection
          error={isFetchNextPageError ? t('mobile.workflow.detail.runsFailed') : undefined}
        >
          {runs.map((run) => (
            <WorkflowRunRow key={run.run.id} detail={run} onOpen={open} />
          ))}
          {history.hasNextPage && (
            <Row
              title={t(`mobile.workflow.${isLoadingOlder ? 'list.loading' : 'runs.older'}`)}
              trailing={isLoadingOlder && <Spinning />}
              disabled={isLoadingOlder || !canChange(obstacle)}
              onPress={history.loadOlder}
            />
          )}
        </ToolsSection>
      )}
    </SettingsPage>
  );
}
