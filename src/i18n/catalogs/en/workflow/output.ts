import { defineMessages } from '#/source-texts/translate';

/** Where a workflow sends its result. */
export const messages = defineMessages('mobile.workflow.output', {
  'mobile.workflow.output.notify': 'Notify me',
  'mobile.workflow.output.channel': 'Post in a channel',
  'mobile.workflow.output.file': 'Save as a file',
  'mobile.workflow.output.github': 'GitHub',
});
