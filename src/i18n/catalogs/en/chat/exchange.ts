import { defineMessages } from '#/source-texts/translate';

/** Messages between agents. The agents' names follow the texts that have none. */
export const messages = defineMessages('mobile.chat.exchange', {
  'mobile.chat.exchange.informed': 'Informed',
  'mobile.chat.exchange.updateFrom': 'Update from',
  'mobile.chat.exchange.messaged': 'Messaged',
  'mobile.chat.exchange.messageFrom': 'Message from',
  'mobile.chat.exchange.group': { one: '{count} message with', other: '{count} messages with' },
  'mobile.chat.exchange.agentCount': { one: '{count} agent', other: '{count} agents' },
  'mobile.chat.exchange.showMessages': {
    one: 'Show {count} message with {agents}',
    other: 'Show {count} messages with {agents}',
  },
  'mobile.chat.exchange.hideMessages': {
    one: 'Hide {count} message with {agents}',
    other: 'Hide {count} messages with {agents}',
  },
  'mobile.chat.exchange.unknownAgent': 'Unknown agent',
});
