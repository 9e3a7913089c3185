import { defineMessages } from '#/source-texts/translate';

/** What can be done with a workflow. */
export const messages = defineMessages('mobile.workflow.action', {
  'mobile.workflow.action.pin': 'Pin',
  'mobile.workflow.action.unpin': 'Unpin',
  'mobile.workflow.action.run': 'Run',
  'mobile.workflow.action.edit': 'Edit',
});
