import { defineMessages } from '../../translate';

/** What a server does step by step, with or without its agents. */
export const messages = defineMessages('mobile.workflow', {
  'mobile.workflow.unsupported': 'Update Dovik on this server to use workflows.',
  'mobile.workflow.offline': 'Connect to this server to see its workflows.',
  'mobile.workflow.list.new': 'New workflow',
  'mobile.workflow.list.empty': 'No workflows yet',
  'mobile.workflow.list.loadFailed': 'Could not load the workflows. Try again.',
  'mobile.workflow.list.lastRun': '{status}, {time}',
  'mobile.workflow.list.neverRun': 'Never run',
  'mobile.workflow.list.rowHint': 'Opens the workflow',
  'mobile.workflow.detail.steps': { one: '{count} step', other: '{count} steps' },
  'mobile.workflow.alert.runFailedTitle': 'The workflow did not start',
  'mobile.workflow.alert.runFailedBody': 'Try again.',
  'mobile.workflow.status.running': 'Running',
  'mobile.workflow.status.approval': 'Waiting for approval',
  'mobile.workflow.status.stopping': 'Stopping',
  'mobile.workflow.status.done': 'Done',
  'mobile.workflow.status.failed': 'Failed',
  'mobile.workflow.status.stopped': 'Stopped',
});
