import { defineMessages } from '#/source-texts/translate';

/** Messages that have not reached their server yet. */
export const messages = defineMessages('mobile.chat.outbox', {
  'mobile.chat.outbox.waiting': 'Waiting to be sent',
  'mobile.chat.outbox.sendsWhenOnline': 'Sends when the server is online',
  'mobile.chat.outbox.failed': 'Could not send the message. Try again.',
  'mobile.chat.outbox.failedHold': 'Not sent. Tap to try again.',
  'mobile.chat.outbox.undelivered': 'Message not delivered',
  'mobile.chat.outbox.undeliveredBody':
    'The agent no longer exists, or you no longer have access to it.',
  'mobile.chat.outbox.unconfirmed': 'May not have arrived. Tap for options.',
  'mobile.chat.outbox.menuHint': 'Shows what you can do with this message',
  'mobile.chat.outbox.cancelSend': 'Delete',
  'mobile.chat.outbox.editFailed': 'Could not open the message. Try again.',
  'mobile.chat.outbox.saveFailed':
    'This phone could not save your unsent messages. Keep the app open until they are sent.',
});
