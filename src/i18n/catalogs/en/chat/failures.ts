import { defineMessages } from '#/source-texts/translate';

/** Stand under the titles of several failures. */
export const messages = defineMessages('mobile.chat', {
  'mobile.chat.tryAgain': 'Try again.',
  'mobile.chat.copyFailedMessage': 'Try again.',
});
