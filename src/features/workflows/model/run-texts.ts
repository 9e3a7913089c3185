import type { WorkflowRun, WorkflowSummary } from '#/contracts/automation/workflow-runs';
import { formatUpdatedAt } from '#/features/workspace/model/agent-records';
import type { TextBundle } from '#/i18n/text-bundle';
import { joinFacts } from '#/shared/lib/join-facts';
import { formatRunDuration } from './run-duration';
import { RUN_STATUS_LABEL } from './workflow-labels';

type Texts = Pick<TextBundle, 't' | 'format'>;

/** How the last run of a workflow ended, or stands. */
export function lastRunText({ lastRun }: WorkflowSummary, { t, format }: Texts): string {
  if (!lastRun) return t('mobile.workflow.list.neverRun');
  return t('mobile.workflow.list.lastRun', {
    status: t(RUN_STATUS_LABEL[lastRun.status]),
    time: formatUpdatedAt(lastRun.at, format),
  });
}

/** Its status, when it began, and how long it took. */
export function runText({ status, startedAt, endedAt }: WorkflowRun, { t, format }: Texts): string {
  return joinFacts(
    t(RUN_STATUS_LABEL[status]),
    formatUpdatedAt(startedAt, format),
    formatRunDuration(startedAt, endedAt, t),
  );
}
