import { defineMessages } from '../../../translate';

/** What a step does; the defaults stand for what nobody has written. */
export const messages = defineMessages('mobile.workflow.step', {
  'mobile.workflow.step.taskDefault': 'Work on what comes in',
  'mobile.workflow.step.promptDefault': 'Reply to what comes in',
  'mobile.workflow.step.ruleDefault': 'Is the answer yes?',
  'mobile.workflow.step.questionDefault': 'Continue?',
  'mobile.workflow.step.textEmpty': 'No text yet',
  'mobile.workflow.step.computerOnly': 'Edit this step on a computer',
});
