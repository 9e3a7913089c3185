import { defineMessages } from '#/source-texts/translate';

/** Asked before an editor with unsaved changes closes. */
export const messages = defineMessages('mobile.agent.discard', {
  'mobile.agent.discard.title': 'Discard changes?',
  'mobile.agent.discard.body': 'Your changes are not saved.',
  'mobile.agent.discard.keepEditing': 'Keep editing',
  'mobile.agent.discard.discard': 'Discard',
});
