import { defineMessages } from '#/source-texts/translate';

/** What only the conversation of a channel shows. The agents' names follow the texts that have none. */
export const messages = defineMessages('mobile.chat', {
  'mobile.chat.header.actionsNeeded': 'Tasks that need you',
  'mobile.chat.header.info': 'About {name}',
  'mobile.chat.exchange.assignedTo': 'Assigned to',
  'mobile.chat.exchange.continuingWith': 'Continues with',
  'mobile.chat.exchange.unavailableAgent': 'An agent that is no longer there',
  'mobile.chat.speaker.superseded': '{name} · message replaced',
});
