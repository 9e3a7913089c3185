import { defineMessages } from '#/source-texts/translate';

/** The text of messages. */
export const messages = defineMessages('mobile.chat.markdown', {
  'mobile.chat.markdown.image': 'Image',
  'mobile.chat.markdown.linkFailedTitle': 'Could not open the link',
  'mobile.chat.markdown.linkFailedMessage': 'No app on this phone opens this link.',
});
