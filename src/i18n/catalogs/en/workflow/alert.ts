import { defineMessages } from '../../../translate';

export const messages = defineMessages('mobile.workflow.alert', {
  'mobile.workflow.alert.runFailedTitle': 'The workflow did not start',
  'mobile.workflow.alert.runFailedBody': 'Try again.',
});
