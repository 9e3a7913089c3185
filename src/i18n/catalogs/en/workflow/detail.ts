import { defineMessages } from '#/source-texts/translate';

/** The page of one workflow. */
export const messages = defineMessages('mobile.workflow.detail', {
  'mobile.workflow.detail.steps': { one: '{count} step', other: '{count} steps' },
  'mobile.workflow.detail.loadFailed': 'Could not load the workflow. Try again.',
  'mobile.workflow.detail.gone': 'This workflow no longer exists.',
  'mobile.workflow.detail.starting': 'Starting…',
  'mobile.workflow.detail.waits': 'Run {number} is waiting for you',
  'mobile.workflow.detail.newerApp': 'Update the app to see and edit all of this workflow.',
  'mobile.workflow.detail.stepsTitle': 'Steps',
  'mobile.workflow.detail.canvasOrder':
    'Listed as on the canvas, from left to right. They may run in another order.',
  'mobile.workflow.detail.trigger': 'Start',
  'mobile.workflow.detail.nextRun': 'Next run: {time}',
  'mobile.workflow.detail.copyWebhook': 'Copy webhook address',
  'mobile.workflow.detail.runs': 'Runs',
  'mobile.workflow.detail.noRuns': 'No runs yet',
  'mobile.workflow.detail.runsFailed': 'Could not load the runs. Try again.',
  'mobile.workflow.detail.allRuns': 'All runs',
  'mobile.workflow.detail.revision': 'Version {revision}, saved {time}',
});
