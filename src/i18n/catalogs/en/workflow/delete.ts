/*
 * English texts for confirming a workflow's deletion, which warn that it affects everyone on the
 * server and removes past runs too.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.workflow.delete', {
  'mobile.workflow.delete.confirm': 'Delete workflow',
  'mobile.workflow.delete.title': 'Delete “{name}”?',
  'mobile.workflow.delete.body':
    'It will stop running for everyone on this server, and its past runs will be deleted too.',
  'mobile.workflow.delete.failed': 'Could not delete the workflow',
});
