import { defineMessages } from '#/source-texts/translate';

/** Somebody else has saved the workflow while it was being edited. */
export const messages = defineMessages('mobile.workflow.conflict', {
  'mobile.workflow.conflict.title': 'This workflow was changed elsewhere',
  'mobile.workflow.conflict.body':
    'Keep your version and replace the other one, or load the other one and lose your changes.',
  'mobile.workflow.conflict.keepMine': 'Keep mine',
  'mobile.workflow.conflict.loadSaved': 'Load the other one',
});
