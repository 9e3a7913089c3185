import { defineMessages } from '../../../translate';

/** The text of messages. */
export const messages = defineMessages('mobile.chat.markdown', {
  'mobile.chat.markdown.image': 'Image',
  'mobile.chat.markdown.linkFailedTitle': 'The link did not open',
  'mobile.chat.markdown.linkFailedMessage': 'No app on this phone opens this link.',
});
