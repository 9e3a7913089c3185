/*
 * English labels for a chat's options and for leaving selection mode.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.thread', {
  'mobile.thread.chat.options': 'Chat options',
  'mobile.thread.chat.endSelection': 'Done selecting',
});
