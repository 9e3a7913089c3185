import { defineMessages } from '#/source-texts/translate';

/** Code in messages: the language above it, and the button that copies it. */
export const messages = defineMessages('mobile.chat.code', {
  'mobile.chat.code.copy': 'Copy code',
  'mobile.chat.code.copied': 'Code copied',
  'mobile.chat.code.copyFailed': 'Could not copy the code',
  'mobile.chat.code.language.assembly': 'Assembly',
  'mobile.chat.code.language.diff': 'Changes',
  'mobile.chat.code.language.plain': 'Code',
  'mobile.chat.code.language.regex': 'Regular expression',
  'mobile.chat.code.language.shell': 'Shell',
});
