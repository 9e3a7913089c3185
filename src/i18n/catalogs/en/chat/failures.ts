import { defineMessages } from '../../../translate';

/** Stand under the titles of several failures. */
export const messages = defineMessages('mobile.chat', {
  'mobile.chat.tryAgain': 'Please try again.',
  'mobile.chat.copyFailedMessage': 'Please try again.',
});
