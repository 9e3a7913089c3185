import { defineMessages } from '#/source-texts/translate';

/** What stands around the text of a message, and between messages. */
export const messages = defineMessages('mobile.chat', {
  'mobile.chat.reply.to': 'Reply to: {text}',
  'mobile.chat.reply.attachment': 'Attachment',
  'mobile.chat.reply.unavailable': 'An earlier message',
  'mobile.chat.speaker.memberFallback': 'A member',
  'mobile.chat.upload.cancel': 'Cancel · {completed} of {total} sent',
  'mobile.chat.upload.cancelled': 'The upload was cancelled.',
  'mobile.chat.upload.cancelling': 'Cancelling…',
  'mobile.chat.failure.title': 'Message failed',
  'mobile.chat.failure.fallback': 'The agent could not take this message. Send it again.',
  'mobile.chat.contextReset': 'A new conversation starts here',
});
