import { defineMessages } from '#/source-texts/translate';

/** What a step is. */
export const messages = defineMessages('mobile.workflow.kind', {
  'mobile.workflow.kind.trigger': 'Trigger',
  'mobile.workflow.kind.agent': 'Agent',
  'mobile.workflow.kind.agentNamed': 'Agent: {name}',
  'mobile.workflow.kind.llm': 'Model',
  'mobile.workflow.kind.llmNamed': 'Model: {model}',
  'mobile.workflow.kind.condition': 'Condition',
  'mobile.workflow.kind.approval': 'Approval',
  'mobile.workflow.kind.output': 'Result',
  'mobile.workflow.kind.prompt': 'Prompt',
  'mobile.workflow.kind.image': 'Picture',
  'mobile.workflow.kind.asset': 'Files',
  'mobile.workflow.kind.note': 'Note',
});
