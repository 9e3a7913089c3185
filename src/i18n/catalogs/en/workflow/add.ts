import { defineMessages } from '#/source-texts/translate';

/** What each kind of step is good for. */
export const messages = defineMessages('mobile.workflow.add', {
  'mobile.workflow.add.title': 'Add a step',
  'mobile.workflow.add.agent': 'One of your agents does a task',
  'mobile.workflow.add.llm': 'An AI model writes a reply',
  'mobile.workflow.add.condition': 'Takes one of two paths',
  'mobile.workflow.add.approval': 'Waits until someone says yes',
  'mobile.workflow.add.prompt': 'Passes text to the next step',
  'mobile.workflow.add.output': 'Gives you the result',
  'mobile.workflow.add.oneCondition':
    'A workflow can have only one condition, and it can’t be under “If yes” or “If no”.',
});
