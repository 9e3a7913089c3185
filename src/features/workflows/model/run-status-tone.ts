/*
 * Picks the text colour for a run's status; one without an entry in the table gets the same
 * "text2" as none.
 */
import type { WorkflowRunStatus } from '#/contracts/automation/workflow-runs';
import type { ColorToken } from '#/ui/tokens';

const TONE: Partial<Record<WorkflowRunStatus, ColorToken>> = {
  running: 'accentText',
  stopping: 'accentText',
  approval: 'warn',
  failed: 'bad',
};

/** Without a status, the workflow has never run. */
export function runStatusTone(status?: WorkflowRunStatus | null): ColorToken {
  return (status && TONE[status]) ?? 'text2';
}
