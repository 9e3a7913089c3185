/*
 * English label for loading the older runs of a workflow.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.workflow.runs', {
  'mobile.workflow.runs.older': 'Load older runs',
});
