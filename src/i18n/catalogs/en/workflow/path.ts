import { defineMessages } from '#/source-texts/translate';

/** The two ways on from a condition, and where they meet. */
export const messages = defineMessages('mobile.workflow.path', {
  'mobile.workflow.path.yes': 'If yes',
  'mobile.workflow.path.no': 'If no',
  'mobile.workflow.path.after': 'Then, either way',
  'mobile.workflow.path.joined': 'Without a step, the workflow simply continues.',
  'mobile.workflow.path.ends': 'Without a step, the workflow ends here.',
});
