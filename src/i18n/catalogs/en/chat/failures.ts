import { defineMessages } from '../../../translate';

/** Stands under the title of several failures, such as those to copy and to react. */
export const messages = defineMessages('mobile.chat', {
  'mobile.chat.copyFailedMessage': 'Please try again.',
});
