import { defineMessages } from '../../../translate';

/** Where messages are written. */
export const messages = defineMessages('mobile.chat.composer', {
  'mobile.chat.composer.messageAgent': 'Message to {name}',
  'mobile.chat.composer.ask': 'Message {name}',
  'mobile.chat.composer.send': 'Send',
});
