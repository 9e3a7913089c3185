import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.workflow.delete', {
  'mobile.workflow.delete.confirm': 'Delete workflow',
  'mobile.workflow.delete.title': 'Delete “{name}”?',
  'mobile.workflow.delete.body':
    'It stops running for everyone on this server, and its past runs are deleted too.',
  'mobile.workflow.delete.failed': 'Could not delete the workflow',
});
