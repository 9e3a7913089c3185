/*
 * The action that pins a chat, and its reverse.
 */
import { defineMessages } from '#/source-texts/translate';

export const messages = defineMessages('mobile.agent.pin', {
  'mobile.agent.pin.pin': 'Pin',
  'mobile.agent.pin.unpin': 'Unpin',
});
