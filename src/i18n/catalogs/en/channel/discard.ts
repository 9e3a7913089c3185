import { defineMessages } from '#/source-texts/translate';

/** Asked before changes to a channel are lost. */
export const messages = defineMessages('mobile.channel.discard', {
  'mobile.channel.discard.title': 'Discard changes?',
  'mobile.channel.discard.body': 'Your changes to the channel are not saved.',
  'mobile.channel.discard.keepEditing': 'Keep editing',
  'mobile.channel.discard.discard': 'Discard',
});
