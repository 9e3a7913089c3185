import { defineMessages } from '#/source-texts/translate';

/** What a step does; the defaults stand for what nobody has written. */
export const messages = defineMessages('mobile.workflow.step', {
  'mobile.workflow.step.taskDefault': 'Work on the input',
  'mobile.workflow.step.promptDefault': 'Reply to the input',
  'mobile.workflow.step.ruleDefault': 'Is the answer yes?',
  'mobile.workflow.step.questionDefault': 'Continue?',
  'mobile.workflow.step.textEmpty': 'No text yet',
  'mobile.workflow.step.computerOnly': 'Edit this step on a computer',
  'mobile.workflow.step.gone': 'This step no longer exists',
  'mobile.workflow.step.agent': 'Who does it',
  'mobile.workflow.step.agentHint': 'It uses everything that it knows and can do.',
  'mobile.workflow.step.noAgents': 'This server has no agents yet.',
  'mobile.workflow.step.task': 'Task',
  'mobile.workflow.step.model': 'Model',
  'mobile.workflow.step.defaultModel': 'Server default',
  'mobile.workflow.step.modelsFailed': 'Could not load the other models.',
  'mobile.workflow.step.effort': 'Reasoning effort',
  'mobile.workflow.step.prompt': 'Prompt',
  'mobile.workflow.step.rule': 'What must be true?',
  'mobile.workflow.step.ruleHint':
    'If it’s true, the steps under “If yes” run. If not, those under “If no” do.',
  'mobile.workflow.step.question': 'Question',
  'mobile.workflow.step.questionHint':
    'The workflow waits for the answer. It stops when someone declines.',
  'mobile.workflow.step.text': 'Text',
  'mobile.workflow.step.textPlaceholder': 'What the next step needs to know',
  'mobile.workflow.step.sendTo': 'What to do with the result',
  'mobile.workflow.step.channelHint': 'Choose another channel on a computer.',
});
