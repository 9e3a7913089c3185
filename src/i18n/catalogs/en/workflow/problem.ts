import { defineMessages } from '#/source-texts/translate';

/** What keeps a workflow from being saved. Those of a step also stand behind its name. */
export const messages = defineMessages('mobile.workflow.problem', {
  'mobile.workflow.problem.noTitle': 'Give the workflow a name.',
  'mobile.workflow.problem.inStep': '{step}: {problem}',
  'mobile.workflow.problem.schedule': 'Correct the schedule.',
  'mobile.workflow.problem.noAgent': 'Choose an agent.',
  'mobile.workflow.problem.agentGone': 'This agent no longer exists. Choose another one.',
  'mobile.workflow.problem.promptTarget': 'Add a step after this prompt.',
  'mobile.workflow.problem.annotation':
    'A line joins this step and a note. Remove the line on a computer.',
  'mobile.workflow.problem.port':
    'This step can’t use the input that it gets. Change it on a computer.',
  'mobile.workflow.problem.branch':
    'The line to this step needs an answer, yes or no. Change it on a computer.',
  'mobile.workflow.problem.duplicate':
    'Two lines from one step lead to this one. Remove one on a computer.',
  'mobile.workflow.problem.more': {
    one: '{count} more step needs a change.',
    other: '{count} more steps need a change.',
  },
});
