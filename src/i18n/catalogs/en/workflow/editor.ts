import { defineMessages } from '#/source-texts/translate';

/** Where a workflow is made and changed. */
export const messages = defineMessages('mobile.workflow.editor', {
  'mobile.workflow.editor.title': 'Edit workflow',
  'mobile.workflow.editor.newTitle': 'New workflow',
  'mobile.workflow.editor.name': 'Name',
  'mobile.workflow.editor.save': 'Save',
  'mobile.workflow.editor.create': 'Create',
  'mobile.workflow.editor.saveFailed': 'Could not save the workflow. Try again.',
  'mobile.workflow.editor.step': 'Step',
  'mobile.workflow.editor.stepMenu': 'More for {step}',
  'mobile.workflow.editor.addStep': 'Add a step',
  'mobile.workflow.editor.addAfter': 'Add a step after this one',
  'mobile.workflow.editor.moveUp': 'Move up',
  'mobile.workflow.editor.moveDown': 'Move down',
  'mobile.workflow.editor.duplicate': 'Duplicate',
  'mobile.workflow.editor.connect': 'Add to the end',
  'mobile.workflow.editor.delete': 'Delete',
  'mobile.workflow.editor.deleteConditionTitle': 'Delete the condition?',
  'mobile.workflow.editor.deleteConditionBody': 'The steps before and after it will stay.',
  'mobile.workflow.editor.deleteConditionPaths': {
    one: 'This also deletes the {count} step that depends on it.',
    other: 'This also deletes the {count} steps that depend on it.',
  },
  'mobile.workflow.editor.afterHint': 'Steps here run after either path.',
  'mobile.workflow.editor.loose': 'Not in use',
  'mobile.workflow.editor.looseHint': 'These steps never run. Add them to the end, or delete them.',
  'mobile.workflow.editor.fieldsOnly':
    'Here you can change what each step does. Add and move steps on a computer.',
  'mobile.workflow.editor.annotationsKept':
    'This workflow also has notes or drawings. They stay as they are.',
});
