import { defineMessages } from '#/source-texts/translate';

/** The list of a server's threads and workflows. */
export const messages = defineMessages('mobile.home.tasks', {
  'mobile.home.tasks.title': 'Threads',
  'mobile.home.tasks.tabTasks': 'Threads',
  'mobile.home.tasks.tabWorkflows': 'Workflows',
  'mobile.home.tasks.running': 'Working',
  'mobile.home.tasks.queued': 'Waiting',
  'mobile.home.tasks.idle': 'New',
  'mobile.home.tasks.done': 'Answered',
  'mobile.home.tasks.failed': 'Failed',
  'mobile.home.tasks.archived': 'Archived',
  'mobile.home.tasks.failedRetry': 'Send a message to try again',
  'mobile.home.tasks.detail': '{status} · {agent}',
  'mobile.home.tasks.workflowDetail': '{steps} · {lastRun}',
});
