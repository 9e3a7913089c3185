import { defineMessages } from '../../../translate';

/** Where messages are written. */
export const messages = defineMessages('mobile.chat.composer', {
  'mobile.chat.composer.messageAgent': 'Message to {name}',
  'mobile.chat.composer.ask': 'Message {name}',
  'mobile.chat.composer.send': 'Send',
  'mobile.chat.composer.stop': 'Stop {name}',
  'mobile.chat.composer.stopFailed': 'The agent could not be stopped. Try again.',
});
