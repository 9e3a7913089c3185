import type { WorkflowRunStatus } from '#/contracts/automation/workflow-runs';
import type { MobileKey } from '#/i18n/mobile-translate';

export const RUN_STATUS_LABEL: Record<WorkflowRunStatus, MobileKey> = {
  running: 'mobile.workflow.status.running',
  approval: 'mobile.workflow.status.approval',
  stopping: 'mobile.workflow.status.stopping',
  done: 'mobile.workflow.status.done',
  failed: 'mobile.workflow.status.failed',
  stopped: 'mobile.workflow.status.stopped',
};
