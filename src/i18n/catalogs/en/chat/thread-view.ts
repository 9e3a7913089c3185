import { defineMessages } from '#/source-texts/translate';

/** Around the messages of a chat. */
export const messages = defineMessages('mobile.chat', {
  'mobile.chat.scrollToLatest': 'Go to the latest message',
  'mobile.chat.viewOnly': 'You can read this chat. Ask the server’s owner to let you write.',
  'mobile.chat.readOnly': 'Read only',
});
