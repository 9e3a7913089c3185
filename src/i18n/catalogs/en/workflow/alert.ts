/*
 * English texts for a workflow that fails to start, split into title and body.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.workflow.alert', {
  'mobile.workflow.alert.runFailedTitle': 'Could not start the workflow',
  'mobile.workflow.alert.runFailedBody': 'Try again.',
  'mobile.workflow.alert.tryAgain': 'Try again.',
});
