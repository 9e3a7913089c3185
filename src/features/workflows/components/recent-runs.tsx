/*
 * Shows the first few runs of the loaded list, with a row to all of them when there are more. An
 * empty list gives one row that says why it is empty.
 */
import { useText } from '#/i18n/text-bundle';
import { Row } from '#/ui/blocks/list';
import { ToolsSection } from '#/ui/blocks/settings-rows';
import type { useWorkflowRuns } from '../model/use-workflow-runs';
import { WorkflowRunRow } from './workflow-run-row';

const SHOWN_RUNS = 3;

type Props = {
  runs: ReturnType<typeof useWorkflowRuns>;
  onOpen: (runId: string) => void;
  onOpenAll: () => void;
};

/** The latest runs of a workflow. */
export function RecentRuns({ runs: { data, error }, onOpen, onOpenAll }: Props) {
  const { t, errorMessage } = useText();
  const runs = data?.runs ?? [];
  // Three runs without nextBefore fill the section exactly, so no further row appears. A fourth
  // run or a nextBefore brings it.
  const hasMore = runs.length > SHOWN_RUNS || Boolean(data?.nextBefore);
  // Used only when there are no runs, so an error stays unseen while earlier runs are still in
  // data.
  const withoutRuns = () => {
    if (error) return errorMessage(error, t('mobile.workflow.detail.runsFailed'));
    return t(data ? 'mobile.workflow.detail.noRuns' : 'mobile.workflow.list.loading');
  };
  return (
    <ToolsSection title={t('mobile.workflow.detail.runs')}>
      {runs.slice(0, SHOWN_RUNS).map((detail) => (
        <WorkflowRunRow key={detail.run.id} detail={detail} onOpen={onOpen} />
      ))}
      {runs.length === 0 && <Row title={withoutRuns()} wrap />}
      {hasMore && <Row title={t('mobile.workflow.detail.allRuns')} chevron onPress={onOpenAll} />}
    </ToolsSection>
  );
}
