import { defineMessages } from '#/source-texts/translate';

/** One run, with what its steps did. */
export const messages = defineMessages('mobile.workflow.run', {
  'mobile.workflow.run.title': 'Run {number}',
  'mobile.workflow.run.loadFailed': 'Could not load the run. Try again.',
  'mobile.workflow.run.gone': 'This run no longer exists.',
  'mobile.workflow.run.none': 'No runs yet',
  'mobile.workflow.run.removedStep': 'Deleted step: {status}',
  'mobile.workflow.run.answerYes': 'The answer was yes',
  'mobile.workflow.run.answerNo': 'The answer was no',
  'mobile.workflow.run.showOutput': 'Show result',
  'mobile.workflow.run.hideOutput': 'Hide result',
  'mobile.workflow.run.approve': 'Approve',
  'mobile.workflow.run.decline': 'Decline',
  'mobile.workflow.run.decideFailed': 'Could not send your decision',
  'mobile.workflow.run.decided': 'Someone else decided first',
  'mobile.workflow.run.decidedYes': 'This step was approved.',
  'mobile.workflow.run.decidedNo': 'This step was declined, or the run was stopped.',
  'mobile.workflow.run.retry': 'Retry',
  'mobile.workflow.run.retryFailed': 'Could not retry the step',
  'mobile.workflow.run.stop': 'Stop run',
  'mobile.workflow.run.stopTitle': 'Stop this run?',
  'mobile.workflow.run.stopBody': 'The steps that are still to come will not run.',
  'mobile.workflow.run.stopFailed': 'Could not stop the run',
});
