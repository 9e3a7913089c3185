import { defineMessages } from '#/source-texts/translate';

/** The conversation of a channel. */
export const messages = defineMessages('mobile.channel.chat', {
  'mobile.channel.chat.fallbackName': 'Channel',
  'mobile.channel.chat.deletedNotice': 'This channel has been deleted. You can still read it.',
});
