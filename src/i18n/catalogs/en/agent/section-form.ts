/*
 * The form that creates a section or renames one.
 */
import { defineMessages } from '#/source-texts/translate';

/**
 * `save` reads “Rename” to match `renameTitle`. The two errors speak of saving, so they fit both
 * cases.
 */
export const messages = defineMessages('mobile.agent.sectionForm', {
  'mobile.agent.sectionForm.newTitle': 'New section',
  'mobile.agent.sectionForm.renameTitle': 'Rename section',
  'mobile.agent.sectionForm.name': 'Name',
  'mobile.agent.sectionForm.create': 'Create',
  'mobile.agent.sectionForm.save': 'Rename',
  'mobile.agent.sectionForm.saveFailed': 'Could not save the section. Try again.',
  'mobile.agent.sectionForm.unavailable':
    'The server is not connected. Connect to it to save the section.',
});
