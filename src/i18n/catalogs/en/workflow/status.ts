import { defineMessages } from '#/source-texts/translate';

/** Where a run is, or one of its steps. */
export const messages = defineMessages('mobile.workflow.status', {
  'mobile.workflow.status.running': 'Running',
  'mobile.workflow.status.approval': 'Waiting for approval',
  'mobile.workflow.status.stopping': 'Stopping',
  'mobile.workflow.status.done': 'Done',
  'mobile.workflow.status.failed': 'Failed',
  'mobile.workflow.status.stopped': 'Stopped',
  'mobile.workflow.status.skipped': 'Skipped',
  'mobile.workflow.status.notRun': 'Not run',
});
