import { defineMessages } from '#/source-texts/translate';

/** What an agent can do with the text of a selected message. */
export const messages = defineMessages('mobile.chat.selection', {
  'mobile.chat.selection.label': 'What to do with the selected text',
  'mobile.chat.selection.describe': 'What should happen with this text?',
  'mobile.chat.selection.explain': 'Explain',
  'mobile.chat.selection.improve': 'Improve',
  'mobile.chat.selection.shorten': 'Shorten',
  'mobile.chat.selection.tone': 'Change the tone',
  'mobile.chat.selection.grammar': 'Fix the grammar',
});
